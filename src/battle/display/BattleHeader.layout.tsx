import { Align, Arrange, at, Label, type NodeAttributes, prefab, Sprite } from '#engine';
import { Text } from '../../ui/look';
import { BattleHeader as Header } from './BattleHeader';

/** Lies along the upper edge of the screen. */
export function BattleHeader(place: NodeAttributes) {
  return (
    <node width={960} height={100} {...place}>
      <Align left={0} right={0} top={0} />
      <Header
        attackerName={at('own/name', Label)}
        defenderName={at('enemy/name', Label)}
        timelb={at('clock/time', Label)}
        leftDeadLayout={at('own/heads')}
        rightDeadLayout={at('enemy/heads')}
        headPrefab={prefab('prefabs/newBHeaderItem')}
      />
      <Team name="own" left={8} />
      <node name="clock" y={14} width={92} height={56}>
        <Sprite image="battle/clock" />
        <Text name="time" look="title" y={2} />
      </node>
      <Team name="enemy" right={8} />
    </node>
  );
}

function Team({ name, ...edge }: { name: string; left?: number; right?: number }) {
  const isOwn = edge.left !== undefined;
  const side = isOwn ? -1 : 1;
  return (
    <node name={name} width={410} height={100}>
      <Align {...edge} top={0} />
      <node name="heads" x={205 * side} anchorX={isOwn ? 0 : 1} y={4} height={86}>
        <Arrange fits />
      </node>
      <Text
        name="name"
        look="picture"
        size={18}
        x={-150 * side}
        y={24}
        width={104}
        height={44}
        align={isOwn ? 'right' : 'left'}
      />
    </node>
  );
}
