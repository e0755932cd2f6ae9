import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Node, scenes } from '#engine';
import { playerRecord } from '../../../sandbox/features/person';
import { emptyScene } from '../../../test/empty-scene';
import { enterWorld } from '../../../test/enter-world';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { forgetPlayer } from '../../core/player-state';
import type { PlayerRecord } from '../../core/records';
import { celebrate } from './celebrate';

const REWARDS = 'Canvas/loadNodeT/rewardedBox';
const LEVEL_UP = 'Canvas/loadNode/levelUpItem';

let player: Player;
let record: PlayerRecord;

beforeAll(async () => {
  const names = ['Home_tribal_scene', 'Elsewhere', 'NewBattle', 'LogRegister'];
  player = await openStage(Object.fromEntries(names.map((name) => [`${name}.scene.tsx`, emptyScene])));
  record = playerRecord(await enterWorld(player), 0);
});

beforeEach(async () => {
  forgetPlayer();
  CommonData._playerInfo = record;
  await player.opens('Elsewhere');
});

const goods = (Count: number) => [{ Id: 10004, Count }];
const rewards = () => (player.isShown(REWARDS) ? player.texts(player.node(REWARDS)).join() : '');
const closeRewards = async () => {
  await player.wait(1);
  await player.tapAt(480, 20);
  await player.wait(0.5);
};

// The first test, as the file of the box comes only once.
test('what a row of a list has brought shows also where the list is filled anew before the box has come', async () => {
  const row = new Node('row');
  scenes.running.add(row);
  celebrate(row, goods(111));
  row.destroy();
  await player.wait(1);
  expect(rewards()).toContain('111');
});

test('who has received several things sees one after the other, and then his new level', async () => {
  celebrate(scenes.running, goods(111), { IsLvUp: true, Player: { ...record, Level: 7 } });
  celebrate(scenes.running, goods(222));
  await player.wait(1);
  expect(rewards()).toContain('111');
  await closeRewards();
  expect([rewards(), player.isShown(LEVEL_UP)]).toEqual(['', true]);
  await player.wait(2);
  await player.tap(LEVEL_UP);
  await player.wait(1);
  expect(rewards()).toContain('222');
  await closeRewards();
  expect([rewards(), player.isShown(LEVEL_UP)]).toEqual(['', false]);
});

test('a victory that has brought a new level, but no goods, shows no empty box to whoever has left', async () => {
  celebrate({ exists: false }, [], { IsLvUp: true, Player: { ...record, Level: 7 } });
  await player.wait(1);
  expect([rewards(), player.isShown(LEVEL_UP)]).toEqual(['', true]);
});

test('what has come while the player was leaving shows once more in the next scene, unless he has seen it', async () => {
  celebrate(scenes.running, goods(111));
  celebrate(scenes.running, goods(222), { IsLvUp: true, Player: { ...record, Level: 7 } });
  await player.wait(1);
  await closeRewards();
  await player.opens('Home_tribal_scene');
  await player.wait(1);
  expect(rewards()).toContain('222');
  await closeRewards();
  await player.opens('Elsewhere');
  celebrate(scenes.running, goods(333));
  await player.wait(2.5);
  expect([rewards(), player.isShown(LEVEL_UP)]).toEqual(['', true]);
  await player.tap(LEVEL_UP);
  await player.wait(1);
  expect([rewards(), player.isShown(LEVEL_UP)]).toEqual([expect.stringContaining('333'), false]);
});

test('a page that has ended does not go on when the player sees elsewhere what it has brought', async () => {
  const goOn = vi.fn();
  celebrate(scenes.running, goods(111)).then(goOn);
  celebrate(scenes.running, goods(222)).then(goOn);
  await player.wait(1);
  await closeRewards();
  expect(goOn).toHaveBeenCalledTimes(1);
  await player.opens('Home_tribal_scene');
  await player.wait(1);
  expect(rewards()).toContain('222');
  await closeRewards();
  expect([rewards(), goOn.mock.calls.length]).toEqual(['', 1]);
});

test('nothing that was asked for elsewhere stands in the way of a battle: it comes afterwards', async () => {
  const page = scenes.running;
  await player.opens('NewBattle');
  celebrate(page, goods(111));
  await player.wait(1);
  expect(rewards()).toBe('');
  await player.opens('Home_tribal_scene');
  await player.wait(1);
  expect(rewards()).toContain('111');
});

test('who plays next does not see what the last player has received', async () => {
  celebrate(scenes.running, goods(111));
  await player.wait(1);
  await player.opens('LogRegister');
  await player.wait(1);
  expect(rewards()).toBe('');
  forgetPlayer();
  await player.opens('Home_tribal_scene');
  await player.wait(1);
  expect(rewards()).toBe('');
});

test('no box closes by itself behind the loading panel', async () => {
  player.world.delay = 8;
  player.world.refuse(2001, '服务器繁忙');
  CommonData.onNewShowNextScene('Home_tribal_scene');
  await player.wait(0.5);
  celebrate(scenes.running, goods(111));
  await player.until('the refusal', () => !player.isShown('Canvas/loadNodeT/loading'));
  player.world.delay = 0;
  await player.wait(1);
  expect(rewards()).toContain('111');
  await player.wait(7);
  expect(rewards()).toBe('');
});
