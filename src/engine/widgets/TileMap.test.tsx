import { beforeAll, expect, test, vi } from 'vitest';
import { resources, Sprite, TileMap } from '#engine';
import { collectGarbage } from '../../../test/collect-garbage';
import { openStage, type Player } from '../../../test/play';
import { tileMaps } from '../tiles/tile-maps';
import { advanceClock } from '../time/clock';

let player: Player;
let map: TileMap;

beforeAll(async () => {
  player = await openStage({
    'Land.scene.tsx': async () => ({
      default: (
        <node>
          <node name="board" x={480} y={320} width={960} height={640}>
            <TileMap path="tileMap/ground" />
          </node>
        </node>
      ),
    }),
    'Coast.scene.tsx': async () => ({
      default: (
        <node>
          <node name="board" width={960} height={640}>
            <TileMap path="hexmap/ground" />
          </node>
          <Sprite image="ui/battle" />
        </node>
      ),
    }),
  });
  await player.opens('Land');
  map = player.node('board').need(TileMap);
});

test('only what is in sight is drawn, and a little more', async () => {
  await player.wait(0.1);
  const { drawn } = map;
  expect(drawn.right - drawn.left).toBeLessThan(map.columns + 6);
  map.node.x += 40;
  await player.wait(0.1);
  expect(map.drawn).toBe(drawn);
  map.node.x -= 900;
  await player.wait(0.1);
  expect(map.drawn.left).toBeGreaterThan(drawn.left);
});

test('places and cells find each other, and what the editor has placed stands on its cell', () => {
  const tile = { x: 3, y: 3 };
  expect(map.tileAt(map.placeOf(tile))).toEqual(tile);
  const boss = map.objects('citys').find(({ name }) => name === 'boss');
  expect(map.tileAt(boss!.place)).toEqual(tile);
});

test('tiles can be changed, and none lies beyond the edges', () => {
  const barrier = map.layer('barrier');
  const tile = { x: 0, y: 0 };
  expect(barrier.get(tile)).toBeGreaterThan(0);
  barrier.set(tile, 0);
  expect(barrier.get(tile)).toBe(0);
  barrier.set({ x: -1, y: 0 }, 5);
  expect(barrier.get({ x: -1, y: 0 })).toBe(0);
});

test('a scene whose land does not come is not opened without it, and can be tried again', async () => {
  vi.spyOn(resources, 'loadJson').mockRejectedValueOnce(new Error('a gap in the line'));
  await expect(player.opens('Coast')).rejects.toThrow('a gap in the line');
  expect(player.scene).toBe('Land');
});

test('a map is there also where the rest of its scene is on its way for minutes', async () => {
  const load = resources.loadPicture;
  let arrive = (): void => {};
  const gap = new Promise<void>((end) => (arrive = end));
  vi.spyOn(resources, 'loadPicture').mockImplementation(async (path) => {
    if (path === 'ui/battle') await gap;
    return load(path);
  });
  const opening = player.opens('Coast');
  await vi.waitFor(() => expect(tileMaps.get('hexmap/ground')).not.toBeNull(), 30_000);
  advanceClock(180);
  await collectGarbage();
  arrive();
  await opening;
  expect(player.node('board').need(TileMap).columns).toBeGreaterThan(0);
});
