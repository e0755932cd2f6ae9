import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { bottomBtnItem as BottomButton } from './bottomBtnItem';

export default (
  <node name="bottomBtnItem" width={84} height={92}>
    <BottomButton icon={at('icon', Sprite)} nameOfBtn={at('name', Label)} sp={at('sp')} />
    <Button click={[call(BottomButton, 'click_ok_button')]} />
    <Picture name="icon" y={12} width={68} height={68} />
    <Text name="name" look="picture" size={18} y={-29} width={84} height={24} />
    <RedDot name="sp" x={30} y={38} />
  </node>
);
