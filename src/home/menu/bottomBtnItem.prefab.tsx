import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { bottomBtnItem as BottomButton } from './bottomBtnItem';

export default (
  <node name="bottomBtnItem" width={78} height={80}>
    <BottomButton icon={at('icon', Sprite)} nameOfBtn={at('name', Label)} sp={at('sp')} />
    <Button click={[call(BottomButton, 'click_ok_button')]} />
    <Picture name="icon" y={11} width={56} height={56} />
    <Text name="name" look="picture" size={16} y={-25} width={78} height={22} />
    <RedDot name="sp" x={25} y={32} scale={0.85} />
  </node>
);
