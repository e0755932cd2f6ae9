import {
  Arrange,
  at,
  Button,
  type Children,
  call,
  Label,
  type NodeAttributes,
  ScrollView,
  Sprite,
} from '#engine';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { Choices } from '../../../ui/lists/drop-downs';
import { selectTypeBox } from '../../../ui/lists/selectTypeBox';
import { Box, Picture, Scroll, Text } from '../../../ui/look';
import { FilteredList, type Kind } from './FilteredList';

const WIDTH = 440;
const ROW = { width: 412, height: 105 };
const GAP = 6;

/** What a `FilteredList` has in its layout. */
export const listFields = {
  scrollView: at('scrollView', ScrollView),
  petTableViewCell: at('row'),
  allKind: at('allKind'),
  classificationLabel: at('kind/label', Label),
  countLabel: at('count', Label),
  selectTypeBox: at('selectTypeBox', selectTypeBox),
};

/** The card of a `FilteredList`: rows of four cells. `children` begin with the component of the list. */
export function FilteredCard<Entry>({
  kinds,
  row,
  children,
  ...place
}: NodeAttributes & {
  kinds: readonly Kind<Entry>[];
  /** The component of a row, and what its cells are copies of. */
  row: Children;
  children: Children;
}) {
  return (
    <Box width={WIDTH} height={510} {...place}>
      {children}
      <node name="kind" x={-136} y={212} width={140} height={48}>
        <Sprite image="ui/button_blue" />
        <Button click={[call(FilteredList, 'all_type_button')]} />
        <Text
          name="label"
          look="button"
          size={20}
          x={-12}
          y={3}
          width={80}
          height={28}
          textKey={kinds[0]!.caption}
        />
        <Picture image="ui/arrow_up" x={46} y={3} angle={180} width={20} height={20} />
      </node>
      <Text name="count" align="right" size={20} x={70} y={214} width={260} height={30} />
      <Scroll y={-30} width={ROW.width} height={390} />
      <node name="allKind" active={false} y={147}>
        {kinds.map(({ filters }, kind) => (
          <ChoiceRow
            name={String(kind)}
            active={false}
            captions={['PetScene.qbu', ...filters.map(({ caption }) => caption)]}
            choose={(filter) => call(FilteredList, 'chooseFilter', filter)}
            size={[(ROW.width - GAP * filters.length) / (filters.length + 1), 40]}
          />
        ))}
      </node>
      <node name="row" active={false} {...ROW}>
        {row}
        <Arrange gapX={GAP} />
      </node>
      <Choices count={4} width={150} x={-136} y={186} />
    </Box>
  );
}
