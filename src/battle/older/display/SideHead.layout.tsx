/*
 * Builds the header of one side: name, level, head, health bar, a row of energy signs and a row
 * for the fallen. One layout serves both sides, since a sign that depends on `side` turns each
 * offset from the middle around. The head component reaches its nodes by path, while the energy
 * row carries a component of its own.
 */
import { Align, Arrange, at, Label, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Box, Picture, Text } from '../../../ui/look';
import { SideHead as Head } from './SideHead';
import { starItem as StarItem } from './starItem';

/** The most energy that a row shows. */
const STARS = 20;

/** "LeftUI" or "RightUI": one side of the battle in its corner of the screen. The right one is its mirror image. */
export function SideHead({ side }: { side: 'Left' | 'Right' }) {
  // The head at -145 * way lies at -145 on the left and at 145 on the right. As `scaleX` it also
  // flips the energy row, so that its signs run inwards from the head on both sides.
  const way = side === 'Left' ? 1 : -1;
  // The anchor pins the outer end of the row of the fallen at x -184 or 184, so that it grows
  // inwards.
  const [align, anchorX] = side === 'Left' ? (['left', 0] as const) : (['right', 1] as const);
  return (
    <node name={`${side}UI`} width={370} height={150}>
      <Align {...{ [align]: 8 }} top={6} />
      <node name={`${side}HeadUI`} width={370} height={150}>
        <Head
          nameLabel={at('name', Label)}
          levelLabel={at('level', Label)}
          head={at('head', Sprite)}
          hpBar={at('health', ProgressBar)}
          hpLabel={at('health/text', Label)}
          deadLayout={at('dead')}
          deadItem={prefab('prefabs/monsterDeadItem')}
        />
        <Box kind="board" width={280} height={84} x={40 * way} y={31} />
        <Picture image="ui/frame_head" x={-145 * way} y={31} width={78} height={78} />
        <Picture name="head" x={-145 * way} y={31} width={64} height={64} />
        <Text
          name="name"
          look="picture"
          size={18}
          align={align}
          x={10 * way}
          y={57}
          width={190}
          height={24}
        />
        <Text name="level" look="picture" size={16} x={142 * way} y={57} width={60} height={24} />
        <Bar
          name="health"
          tone={side === 'Left' ? 'green' : 'red'}
          x={36 * way}
          y={32}
          width={256}
          height={24}
        >
          <Text name="text" look="picture" size={16} />
        </Bar>
        <node name="starItem" x={-90 * way} y={8} scaleX={way}>
          <StarItem starNode={at('.')} />
          {Array.from({ length: STARS }, (_, index) => (
            <Picture image="battle/energy" x={6 + 12.5 * index} width={16} height={16} />
          ))}
        </node>
        <node name="dead" anchorX={anchorX} x={-184 * way} y={-38} height={44}>
          <Arrange gapX={4} fits />
        </node>
      </node>
    </node>
  );
}
