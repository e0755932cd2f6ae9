import { at, Label, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { headerSp } from '../../ui/cells/headerSp';
import { VipHead } from '../../ui/information/VipHead';
import { Text } from '../../ui/look';
import { PersonCard as Card } from './PersonCard';

/** Stands at the left end of a row, with the name in its upper line. */
export function PersonCard({ nameWidth, ...place }: NodeAttributes & { nameWidth: number }) {
  return (
    <node name="person" {...place}>
      <Card
        head={at('head/header', headerSp)}
        labelname={at('name', Label)}
        vipSprite={at('head/vipBg', Sprite)}
        labelvip={at('head/vip/level', Label)}
      />
      <VipHead name="head" scale={0.68} y={4} />
      <Text name="name" bold size={20} anchorX={0} x={52} y={26} width={nameWidth} height={28} align="left" />
    </node>
  );
}

/** A number with its name in front; the number stands in "value". */
export function Fact({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return (
    <node {...place}>
      <Text look="note" size={16} anchorX={0} width={56} height={24} align="left" textKey={textKey} />
      <Text name="value" bold size={18} anchorX={0} x={58} width={82} height={24} align="left" />
    </node>
  );
}

/** When somebody was last seen: the colours of that are made for dark ground. Its "text" is rich. */
export function Seen(place: NodeAttributes) {
  return (
    <node name="seen" width={104} height={26} {...place}>
      <Sprite image="ui/pill" />
      <Text name="text" rich look="light" size={15} y={1} width={92} height={22} />
    </node>
  );
}
