import { Align, Arrange, at, Button, call, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, RedDot, Text } from '../../ui/look';
import { gameUIToRigthUP as ButtonStrip } from './gameUIToRigthUP';
import { HeadTailBtn as StripButton } from './HeadTailBtn';

/** A strip of buttons at the right edge, for screens with room for one. It begins pushed back. */
export function SideStrip(place: NodeAttributes) {
  return (
    <node height={92} {...place}>
      <Align right={55} />
      <Strip />
    </node>
  );
}

function Strip() {
  return (
    <node name="gameUIToRigthUP">
      <ButtonStrip headBtn={at('headBtn')} nodeList={at('nodeList')} />
      <node name="nodeList" anchorX={0} height={92}>
        <Arrange as="row" fits />
      </node>
      <node name="headBtn" active={false} width={128} height={92}>
        <StripButton
          icon={at('icon', Sprite)}
          nameOfBtn={at('name', Label)}
          sp={at('sp')}
          btn1_1={at('head')}
          btn3_1={at('tail')}
          spriteLabel={at('more', Label)}
        />
        <Button click={[call(StripButton, 'click_ok_button')]} />
        <Picture name="icon" y={12} width={60} height={60} />
        <Text name="more" look="picture" size={15} y={40} width={80} height={20} />
        <Text name="name" look="picture" size={17} y={-28} width={80} height={24} />
        <RedDot name="sp" x={28} y={34} />
        <Knob name="head" x={-48} turn={1} />
        <Knob name="tail" x={48} turn={-1} />
      </node>
    </node>
  );
}

function Knob({ turn, ...place }: NodeAttributes & { turn: number }) {
  return (
    <node width={32} height={84} {...place}>
      <Button click={[call(StripButton, 'click_ok_button2')]} />
      <Picture image="home/menu/handle" scaleX={turn} width={32} height={62} />
      <Picture image="home/menu/arrow" scaleX={turn} width={18} height={33} />
    </node>
  );
}
