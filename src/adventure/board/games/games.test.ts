import { beforeAll, expect, test } from 'vitest';
import { type Node, scenes } from '#engine';
import { emptyScene } from '../../../../test/empty-scene';
import { openStage, type Player } from '../../../../test/play';
import { KovData } from '../../../core/KovData';
import { tables, whenTablesAreLoaded } from '../../../core/tables/tables';

const BUN = 'Canvas/loadNode/eatBaozi';
const SUNS = 'Canvas/loadNode/sunCollect';

let player: Player;

beforeAll(async () => {
  player = await openStage({ 'Board.scene.tsx': emptyScene });
  await player.during(whenTablesAreLoaded());
  tables.ConstantData.yangguangshangxian = { EnvValue: '10' };
  await player.opens('Board');
});

const read = (path: string) => player.texts(player.node(path))[0];

test('only taps while the bun is there count, until the score has passed its limit', async () => {
  const open = () => KovData.panelLoadFunc(scenes.running, 'prefabs/eatBaozi', 'initData', 3);
  let eaten = open();
  await player.wait(0.1);
  await player.tapAt(480, 400);
  expect(read(`${BUN}/score`)).toBe('0');
  await player.tap(`${BUN}/start/button`);
  expect(read(`${BUN}/time`)).toBe('9');
  for (let tap = 0; tap < 3; tap += 1) await player.tapAt(480, 400);
  expect(player.texts(player.node(`${BUN}/numbers`))).toContain('+3');
  expect(player.isShown(`${BUN}/score/full`)).toBe(false);
  for (let tap = 0; tap < 5; tap += 1) await player.tapAt(100 + 50 * tap, 300);
  expect(read(`${BUN}/score`)).toBe('12');
  expect(player.isShown(`${BUN}/score/full`)).toBe(true);
  await player.wait(9);
  expect(read(`${BUN}/time`)).toBe('0');
  expect(await player.during(eaten)).toBe(4);
  expect(player.isShown(BUN)).toBe(false);

  eaten = open();
  await player.wait(0.1);
  expect([read(`${BUN}/score`), read(`${BUN}/time`)]).toEqual(['0', '10']);
  await player.tap(`${BUN}/start/button`);
  expect(await player.during(eaten)).toBe(0);
});

test('suns fall, are caught, or melt away on the ground', async () => {
  const open = () => KovData.panelLoadFunc(scenes.running, 'prefabs/sunCollect', 'initData', 0);
  const suns = () => player.node(`${SUNS}/suns`).children.filter(({ name }) => name === 'sun');
  const caught = open();
  await player.wait(0.1);
  await player.tap(`${SUNS}/start/button`);
  const seen = new Set<Node>();
  let taken = 0;
  for (let passed = 0; passed < 9.8; passed += 0.1) {
    for (const sun of suns()) seen.add(sun);
    const low = suns().find(({ y }) => Math.abs(y) < 150);
    if (low && taken < 5) {
      const { x, y } = low.toWorld();
      await player.tapAt(x, y);
      taken += 1;
    }
    await player.wait(0.1);
  }
  expect(seen.size).toBe(55);
  const melted = [...seen].filter((sun) => !sun.exists).length - taken;
  expect(melted).toBeGreaterThan(10);
  expect(await player.during(caught)).toBe(5);

  open();
  await player.wait(1);
  expect(player.node(`${SUNS}/suns`).children).toEqual([]);
});
