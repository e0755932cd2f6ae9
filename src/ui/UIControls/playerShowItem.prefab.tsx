import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { playerShowItem as PlayerShowItem } from './playerShowItem';

export default (
  <node name="playerShowItem" width={118} height={40}>
    <Sprite image="ui/pill" />
    <PlayerShowItem icon={at('icon', Sprite)} valueLabel={at('value', Label)} tBoxNode={at('tBoxNode')} />
    <node name="tBoxNode" x={-18} width={88} height={52} />
    <Picture name="icon" x={-45} width={42} height={42} />
    <Text name="value" look="picture" size={16} x={3} y={1} width={62} height={28} />
    <node name="add" x={46} width={36} height={52}>
      <Button click={[call(PlayerShowItem, 'onClickAdd')]} />
      <Picture image="ui/plus" width={26} height={26} />
    </node>
  </node>
);
