import { at, Button, call, DragonBones, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { BossCountdown } from './BossCountdown';
import { upBtnItem as SideButton } from './upBtnItem';

export default (
  <node name="upBtnItem" width={76} height={76} anchorY={1}>
    <SideButton
      icon={at('icon', Sprite)}
      nameOfBtn={at('name', Label)}
      sp={at('sp')}
      xuanzhang={at('xuanzhang')}
    />
    <Button click={[call(SideButton, 'click_ok_button')]} />
    <Picture image="home/menu/plate" y={-30} width={62} height={62} />
    <Picture name="icon" y={-28} width={46} height={46} />
    <node name="xuanzhang" active={false}>
      <BossCountdown
        openOrFinesh={at('state', Label)}
        time={at('time', Label)}
        dragonBones={at('boss', DragonBones)}
      />
      <node name="boss" y={-28} scale={0.8}>
        <DragonBones />
      </node>
      <Text name="state" look="picture" size={14} y={-84} width={90} height={18} />
      <Text name="time" look="picture" size={14} y={-100} width={90} height={18} />
    </node>
    <Picture name="bg" image="ui/pill" y={-63} width={76} height={24} />
    <Text name="name" look="picture" size={14} y={-62} width={68} height={20} />
    <RedDot name="sp" x={24} y={-8} scale={0.85} />
  </node>
);
