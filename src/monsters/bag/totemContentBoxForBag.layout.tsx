/*
 * Lays out the popup that describes one totem: its cell and name at the top, and below them a
 * scrolled column of attribute lines and three texts about the set. The box is bound to its nodes
 * by path, so a name changed in the panel must change in the `at` paths too. `as` puts another
 * class in the place of the usual box.
 */
import { Arrange, at, type Children, call, Label, prefab, ScrollView } from '#engine';
import { Panel, Popup, Scroll, Text } from '../../ui/look';
import { totemContentBoxForBag as ContentBox } from './totemContentBoxForBag';

const WIDTH = 400;
const INK = '#383636';

/** `children` stand below the text. */
export function TotemContentBox({
  as: Box = ContentBox,
  children,
}: {
  as?: typeof ContentBox;
  children?: Children;
}) {
  // Half of the room that children need. With them the panel grows from 520 to 608 while totem,
  // name and scroll view move up by 44, so 88 more come free at the bottom.
  const lift = children ? 44 : 0;
  return (
    <Popup name="totemContentBox">
      <Box
        boxNode={at('box')}
        prefabItem={prefab('prefabs/CharacterFactoryItem')}
        totemNode={at('box/totem')}
        totemName={at('box/name', Label)}
        attrLayout={at('box/scrollView/view/content/attributes')}
        attrLabel={prefab('prefabs/attrLabel')}
        suiLable1={at('box/scrollView/view/content/two', Label)}
        suiLable2={at('box/scrollView/view/content/four', Label)}
        suiLable3={at('box/scrollView/view/content/six', Label)}
        scrollView={at('box/scrollView', ScrollView)}
      />
      <Panel name="box" width={500} height={520 + 2 * lift} close={call(ContentBox, 'onClose')}>
        <node name="totem" x={-140} y={160 + lift} />
        <Text name="name" look="heading" align="left" x={64} y={160 + lift} width={270} height={80} />
        <Scroll width={WIDTH} height={310} y={lift - 70}>
          <Arrange as="column" gapY={10} fits />
          <node name="attributes" x={-WIDTH / 2 + 120}>
            <Arrange as="column" gapY={2} fits />
          </node>
          {['two', 'four', 'six'].map((name) => (
            <Text name={name} size={20} color={INK} align="left" width={WIDTH} />
          ))}
        </Scroll>
        {children}
      </Panel>
    </Popup>
  );
}
