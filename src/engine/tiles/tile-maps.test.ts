import { deflateSync, gzipSync } from 'node:zlib';
import { expect, test, vi } from 'vitest';
import { Picture } from '../resources/picture';
import { resources } from '../resources/resources';
import { type TileMapData, tileMaps } from './tile-maps';

const bytes = Buffer.from(Uint32Array.of(1, 0, 4464, 3 | 0x80000000).buffer);
const tiles = [1, 0, 4464, 3];

function open(more: object): Promise<TileMapData> {
  const file = { orientation: 'hexagonal', width: 2, height: 2, tilesets: [], layers: [], ...more };
  vi.spyOn(resources, 'loadJson').mockResolvedValueOnce(file);
  return tileMaps.load(`maps/land/${JSON.stringify(more).replaceAll('/', '')}`);
}

const layer = (more: object = {}) => ({ type: 'tilelayer', name: 'g1', data: [0, 0, 0, 0], ...more });

test.each([
  ['plain', { data: [1, 0, 4464, 3 + 0x80000000] }],
  ['in base 64', { encoding: 'base64', data: bytes.toString('base64') }],
  ['packed', { encoding: 'base64', compression: 'zlib', data: deflateSync(bytes).toString('base64') }],
  ['packed by gzip', { encoding: 'base64', compression: 'gzip', data: gzipSync(bytes).toString('base64') }],
])('a layer is read %s, and the marks of turned tiles are left out', async (_name, packed) => {
  const { layers } = await open({ layers: [layer(packed)] });
  expect([...layers.get('g1')!.tiles]).toEqual(tiles);
});

test.each([
  ['not of hexagons', { orientation: 'isometric' }],
  ['endless', { infinite: true }],
  ['"grass.tsj" is not embedded', { tilesets: [{ firstgid: 1, source: 'grass.tsj' }] }],
  [
    '"trees" has no picture',
    { tilesets: [{ firstgid: 1, name: 'trees', columns: 0, tiles: [{ id: 0, image: 'oak.png' }] }] },
  ],
  [
    '"grass" was written by an old editor',
    { tilesets: [{ name: 'grass', image: 'grass.png', tiles: { 0: {} } }] },
  ],
  [
    '"way" was written by an old editor',
    { tilesets: [{ name: 'way', image: 'way.png', tileproperties: {} }] },
  ],
  ['"all" is of the kind "group"', { layers: [{ type: 'group', name: 'all', layers: [layer()] }] }],
  ['two layers are called "g1"', { layers: [layer(), layer()] }],
  ['"g1" is packed', { layers: [layer({ encoding: 'base64', compression: 'zstd', data: '' })] }],
])('what cannot be shown is refused by its name: %s', async (fault, file) => {
  await expect(open(file)).rejects.toThrow(fault);
});

test('layers can be moved, and pictures lie in other folders', async () => {
  const loadPicture = vi.spyOn(resources, 'loadPicture').mockResolvedValueOnce(new Picture('', '', 1, 1));
  const { layers, groups } = await open({
    tilesets: [{ firstgid: 1, image: '../../pictures/./grass.png' }],
    layers: [
      layer({ offsetx: 10, offsety: -20 }),
      { type: 'objectgroup', name: 'g1', offsetx: 10, objects: [{ name: 'boss', x: 5, y: 5 }] },
    ],
  });
  expect(loadPicture).toHaveBeenCalledWith('pictures/grass');
  expect(layers.get('g1')!.offset).toEqual({ x: 10, y: -20 });
  expect(groups.get('g1')).toEqual([{ name: 'boss', x: 15, y: 5 }]);
});
