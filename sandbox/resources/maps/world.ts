import { deflateSync } from 'node:zlib';
import { type MapFile, tilesets } from './drawn-map';
import { groundAt, worldShape } from './world-ground';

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
