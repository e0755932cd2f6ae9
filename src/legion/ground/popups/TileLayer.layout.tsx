import { at, type Call, type Children, Label, RichText, ScrollView, type TextKey } from '#engine';
import { Box, Panel, Scroll, Text } from '../../../ui/look';
import { mineTableViewCell as Row } from './mineTableViewCell';
import { PERSON, Person } from './person.layout';

const HEIGHT = 268;

/** What the layouts of both popups tell their classes. */
export const placeParts = {
  boxNode: at('box'),
  spawnCount: 5,
  spacing: 6,
  scrollView: at('box/list/scrollView', ScrollView),
  petTableViewCell: at('box/row'),
  labelMineName: at('box/place/name', Label),
  richtext1: at('box/place/first', RichText),
  richtext2: at('box/place/second', RichText),
  labeltip: at('box/list/nobody'),
};

/** A place with its picture and facts, and below it the list of those who are there. */
export function PlacePanel({
  title,
  close,
  list,
  nobody,
  caption,
  children,
}: {
  title: TextKey;
  close: Call;
  /** What stands over the list, and in an empty one. */
  list: TextKey;
  nobody: TextKey;
  /** What the bars of its rows show. */
  caption: TextKey;
  children: Children;
}) {
  const fact = { rich: true, look: 'light', size: 20, height: 28, align: 'left' } as const;
  return (
    <Panel name="box" y={-10} width={790} height={576} title={title} close={close}>
      <Box name="place" kind="board" y={166} width={PERSON.width + 20} height={136}>
        <Text name="name" look="title" size={24} x={0} y={40} width={330} height={36} align="left" />
        <Text name="first" {...fact} x={0} y={6} width={330} />
        <Text name="second" {...fact} x={220} y={6} width={230} />
        {children}
      </Box>
      <Text look="heading" size={22} y={76} width={500} height={32} textKey={list} />
      <Box name="list" kind="box_dark" y={-80} width={PERSON.width + 20} height={HEIGHT + 12}>
        <Scroll width={PERSON.width + 10} height={HEIGHT} />
        <Text name="nobody" look="note" size={22} active={false} width={500} height={40} textKey={nobody} />
      </Box>
      <node name="row" active={false} {...PERSON}>
        <Row prefabItem={at('item')} />
        <Person active={false} caption={caption} />
      </node>
    </Panel>
  );
}
