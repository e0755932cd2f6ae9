import type { HexShape } from '../../../src/engine/tiles/hexes';

/** The hexagons of the world map stand on an edge. */
export const worldShape: HexShape = {
  width: 1200,
  height: 1200,
  tilewidth: 64,
  tileheight: 56,
  hexsidelength: 32,
  staggeraxis: 'x',
  staggerindex: 'odd',
};

/** Places in the picture of the ground. Water and rocks stop everybody. */
const ground = { water: 0, sand: 1, grass: 2, meadow: 3, wood: 4, rock: 5 };

/** Hills and valleys from waves of several lengths. */
function heightAt(x: number, y: number): number {
  const wave = (length: number, turn: number) =>
    Math.sin((x * Math.cos(turn) + y * Math.sin(turn)) / length + 3 * Math.sin(turn * 7));
  return (
    wave(61, 0.4) +
    wave(47, 1.9) +
    0.7 * wave(23, 2.8) +
    0.5 * wave(13, 0.9) +
    0.35 * wave(6, 2.2) +
    0.2 * wave(3, 4)
  );
}

/** The tile of a column and a row. */
export function groundAt(x: number, y: number): number {
  const { width, height } = worldShape;
  // People begin on a meadow.
  const fromMiddle = Math.hypot(x - width / 2, y - height / 2);
  if (fromMiddle < 14) return fromMiddle < 9 ? ground.meadow : ground.grass;
  const level = heightAt(x, y);
  if (level < -1.5) return ground.water;
  if (level < -1.2) return ground.sand;
  if (level > 2.2) return ground.rock;
  if (level > 1.3) return ground.wood;
  return level > 0.2 ? ground.grass : ground.meadow;
}
