import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { newMxBtnItem as DrawerButton } from './newMxBtnItem';

export default (
  <node name="newMxBtnItem" width={76} height={84}>
    <DrawerButton icon={at('icon', Sprite)} nameOfBtn={at('name', Label)} sp={at('sp')} />
    <Button click={[call(DrawerButton, 'click_ok_button')]} />
    <Picture name="icon" y={12} width={58} height={58} />
    <Text name="name" look="picture" size={17} y={-28} width={76} height={24} />
    <RedDot name="sp" x={26} y={34} />
  </node>
);
