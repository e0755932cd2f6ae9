import { Align, Arrange, at, Button, call, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { btLabelItem as MenuItem } from './btLabelItem';
import { btMenuLayer as Menu } from './btMenuLayer';

const [WIDTH, ENTRY] = [236, 50];

/** The node "btMenuLayer". It covers the screen, so that a touch beside the menu closes it; the menu hangs from its place. */
export function ActionMenu(place: Pick<NodeAttributes, 'x' | 'y'>) {
  return (
    <node name="btMenuLayer" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <Menu boxNode={at('list')} itemList={at('list')} prefabItem1={at('entry')} prefabItem2={at('line')} />
      <node name="list" anchorY={1} width={WIDTH} {...place}>
        <Sprite image="ui/board_selected" />
        <Arrange as="column" padding={8} fits />
      </node>
      <node name="entry" active={false} width={WIDTH - 16} height={ENTRY}>
        <MenuItem lable={at('name', Label)} />
        <Button click={[call(MenuItem, 'onClick')]} />
        <Text name="name" look="light" bold width={WIDTH - 36} height={34} />
      </node>
      <Picture
        name="line"
        image="ui/white"
        color="#d9a25c"
        opacity={110}
        active={false}
        width={WIDTH - 40}
        height={2}
      />
    </node>
  );
}
