import { Align, Arrange, at, Label, type NodeAttributes, prefab, Sprite } from '#engine';
import { Text } from '../../ui/look';
import { BattleHeader as Header } from './BattleHeader';

/** Lies along the upper edge of the screen. */
export function BattleHeader(place: NodeAttributes) {
  const name = { look: 'picture', size: 17, y: 24, width: 124, height: 46 } as const;
  return (
    <node width={960} height={100} {...place}>
      <Align left={0} right={0} top={0} />
      <Header
        attackerName={at('ownName', Label)}
        defenderName={at('enemyName', Label)}
        timelb={at('clock/time', Label)}
        leftDeadLayout={at('own')}
        rightDeadLayout={at('enemy')}
        headPrefab={prefab('prefabs/newBHeaderItem')}
      />
      <Heads name="own" left={8} />
      <Text name="ownName" x={-115} align="right" {...name} />
      <node name="clock" y={14} width={92} height={56}>
        <Sprite image="battle/clock" />
        <Text name="time" look="title" y={2} />
      </node>
      <Text name="enemyName" x={115} align="left" {...name} />
      <Heads name="enemy" right={8} />
    </node>
  );
}

function Heads({ name, ...edge }: { name: string; left?: number; right?: number }) {
  return (
    <node name={name} anchorX={edge.left === undefined ? 1 : 0} height={86}>
      <Align {...edge} top={3} />
      <Arrange fits />
    </node>
  );
}
