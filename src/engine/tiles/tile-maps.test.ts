import { deflateSync } from 'node:zlib';
import { expect, test, vi } from 'vitest';
import { resources } from '../resources/resources';
import { tileMaps } from './tile-maps';

const bytes = Buffer.from(Uint32Array.of(1, 0, 4464, 3 | 0x80000000).buffer);
const tiles = [1, 0, 4464, 3];

async function open(layer: object): Promise<number[]> {
  const file = { width: 2, height: 2, tilesets: [], layers: [{ type: 'tilelayer', name: 'g1', ...layer }] };
  vi.spyOn(resources, 'loadJson').mockResolvedValueOnce(file);
  const map = await tileMaps.load(JSON.stringify(layer));
  return [...map.layers.get('g1')!.tiles];
}

test.each([
  ['plain', { data: [1, 0, 4464, 3 + 0x80000000] }],
  ['in base 64', { encoding: 'base64', data: bytes.toString('base64') }],
  ['packed', { encoding: 'base64', compression: 'zlib', data: deflateSync(bytes).toString('base64') }],
])('a layer is read %s, and the marks of turned tiles are left out', async (_name, layer) => {
  expect(await open(layer)).toEqual(tiles);
});

test('a layer that is packed otherwise is refused by its name', async () => {
  await expect(open({ encoding: 'base64', compression: 'zstd', data: '' })).rejects.toThrow('"g1"');
});
