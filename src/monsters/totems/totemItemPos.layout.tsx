import { at, Button, call, HitArea, Label, type NodeAttributes, type Point, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { totemItemPos as TotemItemPos } from './totemItemPos';

export const totemPlaces = [1, 2, 3, 4, 5, 6];

const SIZE = 132;
/** From the middle of the ring to that of a place. */
const RADIUS = 99;
/** A place in the ring's upper part: wide outside, narrow inside. */
const SHAPE: readonly Point[] = [
  { x: -50, y: 42 },
  { x: 50, y: 42 },
  { x: 30, y: -44 },
  { x: -30, y: -44 },
];

/**
 * The ring of the six places, by their names "1" to "6", the first one on top and the others clockwise. `mark` is
 * the picture of the marks that they can have.
 */
export function TotemRing({ mark = 'ui/plus', ...place }: NodeAttributes & { mark?: string }) {
  return (
    <node width={2 * RADIUS + SIZE} height={2 * RADIUS + SIZE} {...place}>
      {totemPlaces.map((number) => (
        <TotemPlace number={number} mark={mark} {...turned({ x: 0, y: RADIUS }, number)} />
      ))}
    </node>
  );
}

function TotemPlace({ number, mark, ...place }: NodeAttributes & { number: number; mark: string }) {
  const wedge = `tutengIcon/tutengdi_${number}`;
  const size = 0.62 * SIZE;
  return (
    <node name={String(number)} width={SIZE} height={SIZE} {...place}>
      <HitArea points={SHAPE.map((corner) => turned(corner, number))} />
      <Button click={[call(TotemItemPos, 'onClick')]} />
      <TotemItemPos
        totemRect={at('rect')}
        totemIcon={at('rect/frame', Sprite)}
        picImg={at('rect/picture', Sprite)}
        levelLabel={at('rect/level', Label)}
        boxSpriteFrame={[1, 2, 3, 4].map((quality) => `${wedge}_${quality}`)}
      />
      <Picture name="ground" image={wedge} width={SIZE} height={SIZE} opacity={110} />
      <node name="rect" active={false}>
        <Picture name="frame" width={SIZE} height={SIZE} />
        <Picture name="picture" width={size} height={size} angle={-60 * (number - 1)} />
        <Text name="level" look="picture" y={-26} width={60} height={24} />
      </node>
      <Picture name="ui_icon_add" active={false} image={mark} x={26} y={22} width={34} height={34} />
    </node>
  );
}

/** A point of the first place, turned to another one. */
function turned({ x, y }: Point, number: number): Point {
  const angle = ((number - 1) * Math.PI) / 3;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { x: x * cos + y * sin, y: y * cos - x * sin };
}
