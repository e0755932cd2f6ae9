import { Arrange, at, type Children, Label, ScrollView } from '#engine';
import { leftRect } from '../../ui/lists/leftRect';
import { Tabs } from '../../ui/lists/leftRect.layout';
import { Box, Picture, Scroll, Text } from '../../ui/look';

/** The middle of the column of tabs and buttons beside the cards. */
export const COLUMN = -411;

const GAP = 4;
const WIDTH = 5 * 160 + 4 * GAP;
const HEIGHT = 570;
/** The frame of a card that is chosen goes beyond the card. */
const FRAME = 6;

/** What a `CardGrid` has in its layout. */
export const gridFields = {
  scrollView: at('scrollView', ScrollView),
  petTableViewCell: at('row'),
  leftRect: at('leftRect', leftRect),
  countLabel: at('count/label', Label),
  nothing: at('nothing'),
  spacing: GAP,
  // The last cards can be moved above the bar at the foot.
  margins: [10, 76] as const,
};

/** Tabs, and the cards beside them. `row` is the component of a row of cards, `children` begin with that of the list. */
export function CardGrid({
  name,
  active = true,
  row,
  children,
}: {
  name: string;
  active?: boolean;
  row: Children;
  children: Children;
}) {
  return (
    <node name={name} active={active} width={960} height={640}>
      <Scroll x={68} y={-34} width={WIDTH + 2 * FRAME} height={HEIGHT} />
      <Tabs x={COLUMN} y={250} scale={0.82} />
      <Box name="count" kind="box_dark" x={COLUMN} y={-184} width={124} height={36}>
        <Picture image="monsterFrame/MFFH_0" x={-46} width={28} height={28} />
        <Text name="label" look="picture" size={18} x={14} width={86} height={26} />
      </Box>
      <node name="row" active={false} width={WIDTH} height={200}>
        {row}
        <Arrange gapX={GAP} />
      </node>
      {children}
      <Text
        name="nothing"
        active={false}
        look="picture"
        size={24}
        x={68}
        width={WIDTH}
        height={40}
        textKey={['这里还没有东西', '這裡還沒有東西', 'Nothing here yet']}
      />
    </node>
  );
}
