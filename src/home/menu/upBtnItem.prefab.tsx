import { at, Button, call, DragonBones, Label, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { BossCountdown } from './BossCountdown';
import { upBtnItem as SideButton } from './upBtnItem';

export default (
  <node name="upBtnItem" width={84} height={92}>
    <SideButton
      icon={at('icon', Sprite)}
      nameOfBtn={at('name', Label)}
      sp={at('sp')}
      xuanzhang={at('xuanzhang')}
    />
    <Button click={[call(SideButton, 'click_ok_button')]} />
    <Picture image="home/menu/plate" y={8} width={76} height={76} />
    <Picture name="icon" y={10} width={58} height={58} />
    <node name="xuanzhang" active={false}>
      <BossCountdown
        openOrFinesh={at('state', Label)}
        time={at('time', Label)}
        dragonBones={at('boss', DragonBones)}
      />
      <node name="boss" y={10}>
        <DragonBones />
      </node>
      <Text name="state" look="picture" size={15} y={-50} width={96} height={20} />
      <Text name="time" look="picture" size={15} y={-67} width={96} height={20} />
    </node>
    <Picture name="bg" active={false} y={-31} width={84} height={28} />
    <Text name="name" look="picture" size={17} y={-30} width={80} height={24} />
    <RedDot name="sp" x={28} y={36} />
  </node>
);
