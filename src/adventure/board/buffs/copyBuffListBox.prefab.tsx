/*
 * Lays out a sideways list of active items together with the box that explains them. A tap on an
 * item runs `onClickItem`, which calls what the list logic has stored in `tapped`, and that opens
 * the box with the whole list. The box comes after the list among the children, so that it is
 * drawn above it.
 */
import { Align, at, Button, call, Label, prefab } from '#engine';
import type { CopyBuffEntry } from '../../../core/records';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { Box, Scroll, Text } from '../../../ui/look';
import { BuffInfoBox } from './copyBuffInfoBox.layout';
import { copyBuffItem as BuffItem } from './copyBuffItem';
import { copyBuffListBox as BuffListBox } from './copyBuffListBox';

/**
 * The board behind the list is larger by 24 and 12, which leaves a rim of 12 at the sides and 6
 * above and below.
 */
const [WIDTH, HEIGHT] = [420, 130];

export default (
  <node name="copyBuffListBox" width={960} height={640}>
    <BuffListBox
      buffScrollView={at('list/buffs', InfScrollView<CopyBuffEntry>)}
      buffInfoBoxNode={at('copyBuffInfoBox')}
    />
    <Align left={0} right={0} top={0} bottom={0} />
    <Box name="list" kind="board" width={WIDTH + 24} height={HEIGHT + 12}>
      <Scroll
        name="buffs"
        horizontal
        width={WIDTH}
        height={HEIGHT}
        list={[<InfScrollView itemTemplateNode={at('buff')} vertical={false} />, <Buff />]}
      />
    </Box>
    <BuffInfoBox />
  </node>
);

/**
 * At a width of 112, three whole items fit into 420; further ones are reached by scrolling.
 */
function Buff() {
  return (
    <node name="buff" active={false} width={112} height={HEIGHT}>
      <Button click={[call(BuffItem, 'onClickItem')]} />
      <BuffItem
        IconSp={at('icon')}
        nameLabel={at('name', Label)}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <node name="icon" y={12} />
      <Text name="name" look="light" size={16} y={-48} width={108} height={24} />
    </node>
  );
}
