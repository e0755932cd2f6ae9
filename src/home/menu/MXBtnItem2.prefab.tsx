import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { MXBtnItem2 as SlidingButton } from './MXBtnItem2';

export default (
  <node name="MXBtnItem2" anchorX={0} width={130} height={70}>
    <Sprite image="home/menu/drawer" />
    <SlidingButton icon={at('button/icon', Sprite)} nameOfBtn={at('button/name', Label)} />
    <node name="button" x={66} width={64} height={64}>
      <Button click={[call(SlidingButton, 'click_ok_button')]} />
      <Picture name="icon" y={6} width={48} height={48} />
      <Text name="name" look="picture" size={15} y={-22} width={64} height={20} />
    </node>
    <node name="handle" x={114} width={32} height={70}>
      <Button click={[call(SlidingButton, 'click_Node_button')]} />
      <Picture image="ui/arrow_right" width={24} height={24} />
    </node>
  </node>
);
