/*
 * Lays out the filters of the monster list and the progress of the collection. Each toggle calls
 * the title component with its number as text, and the component hands on the newly filtered rows.
 */
import { at, call, Label, type NodeAttributes, ProgressBar, Sprite, type TextKey, Toggle } from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { Bar, Picture, Text } from '../../ui/look';
import { monsterMapTitleNode as Title } from './monsterMapTitleNode';

/**
 * The order has to match `KINDS` in monsterMapTitleNode.ts: 'Flying' has index 3, and `KINDS[3]`
 * lets through what has a `flyheightype` other than 0.
 */
const kinds: TextKey[] = [
  'PetScene.qbu',
  'PetScene.wuli',
  'PetScene.mofa',
  ['飞行', '飛行', 'Flying'],
  'PetScene.fy',
  'PetScene.sc',
  'PetScene.fz',
];

/** The kinds of monsters above their list; in the column at `column`, how they move and how many there are. */
export function MonsterMapTitle({ column, x = 0, y = 0 }: NodeAttributes & { column: number }) {
  // The heights have no `ToggleGroup`, so they switch independently, and all begin on like
  // `heights` in the component. They sit at y 66, 10 and -46, which leaves 8 between toggles of
  // 48.
  return (
    <node name="monsterMapTitle">
      <Title Pro={at('progress/bar', ProgressBar)} label_1={at('progress/share', Label)} />
      <ChoiceRow
        name="kinds"
        x={x}
        y={y}
        captions={kinds}
        choose={(kind) => call(Title, 'onClickToggle', kind)}
      />
      {[0, 1, 2].map((height) => (
        <node name={`height${height}`} x={column} y={66 - 56 * height} width={110} height={48}>
          <Sprite image="ui/tab_off" />
          <Toggle mark={at('mark')} on click={[call(Title, 'onClickSecondTypeBack', String(height))]} />
          <Picture name="mark" image="ui/tab_on" width={110} height={48} />
          <Picture image={`monsterFrame/MFFH_${height}`} y={2} width={36} height={36} />
        </node>
      ))}
      <node name="progress" x={column} y={-150}>
        <Text
          look="picture"
          size={18}
          y={34}
          width={130}
          height={28}
          textKey={['收集进度', '收集進度', 'Collected']}
        />
        <Bar name="bar" tone="green" width={126} />
        <Text name="share" look="picture" size={18} y={1} width={110} height={26} />
      </node>
    </node>
  );
}
