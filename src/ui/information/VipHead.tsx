import { type NodeAttributes, Sprite } from '#engine';
import { headerSp as HeaderSp } from '../cells/headerSp';
import { colors, Picture, Text } from '../look';

/**
 * The head of a player ("header") in the ring of the VIP level ("vipBg"), with the level itself below
 * ("vip/level").
 */
export function VipHead(place: NodeAttributes) {
  return (
    <node width={130} height={130} {...place}>
      <node name="header" width={84} height={84}>
        <Sprite />
        <HeaderSp />
      </node>
      <Picture name="vipBg" />
      <node name="vip" y={-56} width={84} height={30}>
        <Sprite image="ui/pill" />
        <Text look="picture" size={16} x={-14} text="VIP" />
        <Text name="level" look="picture" size={17} color={colors.gold} x={18} width={30} height={24} />
      </node>
    </node>
  );
}
