import { deflateSync } from 'node:zlib';
import type { HexShape } from '../../../src/engine/tiles/hexes';
import { type MapFile, tilesets } from './drawn-map';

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

export function maps(): Record<string, () => MapFile> {
  return {
    'hexmap/ground': () =>
      world('world_ground.png', 'g1', groundAt, 6, { 0: { stop: true }, 5: { stop: true } }),
    'hexmap/grid': () => world('world_grid.png', 'grid', () => 0),
    'hexmap/fog': () => world('world_fog.png', 'fog', () => 0),
  };
}

function world(
  image: string,
  name: string,
  tileAt: (x: number, y: number) => number,
  tilecount = 1,
  properties: Record<number, Record<string, boolean>> = {},
): MapFile {
  const { width, height } = worldShape;
  const { file, first } = tilesets([
    { image, tilewidth: 68, tileheight: 60, tilecount, tileoffset: { x: -2, y: 2 }, properties },
  ]);
  const tiles = new Uint32Array(width * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) tiles[y * width + x] = first[0]! + tileAt(x, y);
  }
  const data = deflateSync(new Uint8Array(tiles.buffer)).toString('base64');
  return {
    ...worldShape,
    orientation: 'hexagonal',
    tilesets: file,
    layers: [{ type: 'tilelayer', name, visible: true, encoding: 'base64', compression: 'zlib', data }],
  };
}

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

function groundAt(x: number, y: number): number {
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
