import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { MXBtnItem as MenuButton } from './MXBtnItem';

export default (
  <node name="MXBtnItem" width={124} height={124}>
    <Sprite image="home/menu/plate_big" />
    <MenuButton icon={at('icon', Sprite)} nameOfBtn={at('name', Label)} sp={at('sp')} />
    <Button click={[call(MenuButton, 'click_ok_button')]} />
    <Picture name="icon" y={10} width={90} height={90} />
    <Picture image="ui/pill" y={-45} width={122} height={38} />
    <Text name="name" look="picture" size={23} y={-43} width={110} height={32} />
    <RedDot name="sp" x={44} y={46} />
  </node>
);
