/*
 * Builds the stat sheet from the same `lines` that its component reads. Each line gets a row named
 * by its index, and `rows` finds it by that index, so a new line needs no change here beyond the
 * room it takes.
 */
import { Arrange, at } from '#engine';
import { Panel, Popup } from '../../ui/look';
import { growUpAttri } from '../../ui/monsters/growUpAttri';
import { GrowUpAttri } from '../../ui/monsters/growUpAttri.layout';
import { lines, monsterAttTip as MonsterAttTip } from './monsterAttTip';

/**
 * Two columns and their gap fill the grid exactly: 2 * 346 + 36 is 728.
 */
const WIDTH = 346;
const GAP = 36;

export function StatSheetPopup() {
  return (
    <Popup name="monsterAttTip">
      <MonsterAttTip
        boxNode={at('content')}
        rows={lines.map((_, index) => at(`content/lines/${index}`, growUpAttri))}
      />
      <Panel
        name="content"
        width={2 * WIDTH + GAP + 100}
        height={460}
        title={['详细属性', '詳細屬性', 'All attributes']}
      >
        <node name="lines" y={-14} width={2 * WIDTH + GAP} height={340}>
          <Arrange as="grid" gapX={GAP} gapY={10} />
          {lines.map((_, index) => (
            <GrowUpAttri name={String(index)} width={WIDTH} bare />
          ))}
        </node>
      </Panel>
    </Popup>
  );
}
