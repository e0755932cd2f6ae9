/*
 * Builds the strip of the team at the left edge: a drawer with a tab, a list, and one hidden cell
 * that the logic copies into the list. List and drawer are siblings, because the logic slides each
 * to an `x` of its own. The drawer is anchored at its right end, so its `x` tells how far it
 * reaches in.
 */
import { Align, Arrange, at, Button, call, Label, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Text } from '../../../ui/look';
import { copyLineUpBox as LineUpLogic } from './copyLineUpBox';
import { monItem as MonItem } from './monItem';

const HEIGHT = 104;

/** The drawer comes from beyond the edge of the screen, so that its places begin there. */
const BEYOND = 100;

/**
 * An `x` in here is 100 more than on the screen: the list, at 120 when out, begins 20 inside, and
 * the drawer, at 150 when away, still shows 50.
 */
export function LineUpStrip() {
  return (
    <node name="copyLineUpBox" anchorX={0} height={HEIGHT}>
      <Align left={-BEYOND} bottom={122} />
      <LineUpLogic
        monList={at('monList')}
        monItem={at('monItem')}
        bgNode={at('drawer')}
        popBtn={at('drawer/pop/arrow')}
      />
      <node name="drawer" active={false} anchorX={1} width={620} height={HEIGHT}>
        <Sprite image="ui/board" />
        <node name="pop" x={-26} width={56} height={HEIGHT}>
          <Button click={[call(LineUpLogic, 'onClickPop')]} />
          <node name="arrow" width={34} height={34}>
            <Sprite image="ui/arrow_left" />
          </node>
        </node>
      </node>
      <node name="monList" anchorX={0} y={9} height={HEIGHT}>
        <Arrange gapX={4} scaled fits />
      </node>
      <node name="monItem" active={false} width={96} height={HEIGHT}>
        <MonItem
          itemFac={prefab('prefabs/CharacterFactoryItem')}
          progressBar={at('health', ProgressBar)}
          progressValue={at('health/share', Label)}
        />
        <Bar name="health" width={94} height={22} y={-54} tone="red">
          <Text name="share" look="picture" size={16} />
        </Bar>
      </node>
    </node>
  );
}
