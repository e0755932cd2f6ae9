import { Align, at, Button, call, Label, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { LegionMap } from '../map/LegionMap';
import { infoLayer as InfoLayer } from './infoLayer';

export function MineBubble() {
  return (
    <node name="infoLayer" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <InfoLayer
        map={at('/Canvas/map', LegionMap)}
        infoNode={at('bubble')}
        balloon={at('bubble/balloon')}
        icon={at('bubble/icon', Sprite)}
        label={at('bubble/amount', Label)}
        actionIcon={at('bubble/work/icon', Sprite)}
        actionLabel={at('bubble/work/text', Label)}
        spriteframes={['tileMap/ui_icon_caiji', 'ui/battle']}
      />
      {/* The point of the balloon stands out from it, above or below. */}
      <node name="bubble" width={250} height={154} anchorX={0.1} anchorY={0}>
        <Picture name="balloon" image="ui/bubble" x={100} width={250} height={176} />
        <Picture name="icon" x={30} y={108} width={80} height={72} />
        <Text name="amount" look="heading" x={142} y={110} width={130} height={40} />
        <Choice name="about" x={42} button="0" image="ui/magnifier" textKey={['情报', '情報', 'Info']} />
        <Choice name="work" x={158} button="1" image="tileMap/ui_icon_caiji" textKey="AutoTrans.3ce7518" />
      </node>
    </node>
  );
}

function Choice({
  button,
  image,
  textKey,
  ...place
}: NodeAttributes & { button: string; image: string; textKey: TextKey }) {
  return (
    <node y={40} width={108} height={56} {...place}>
      <Sprite image="ui/button_green" />
      <Button click={[call(InfoLayer, 'onClickBtn', button)]} />
      <Picture name="icon" image={image} x={-32} y={4} width={32} height={32} />
      <Text name="text" look="button" size={19} x={16} y={4} width={60} height={30} textKey={textKey} />
    </node>
  );
}
