import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { TaskBtn } from './TaskBtn';
import type { TaskState } from './TaskState';

const BUTTON = 'Canvas/loadNodeB/UI_scene/TaskBtn';
const PANEL = 'Canvas/loadNode/MainTaskmissionScene';
const REWARD = 'Canvas/loadNodeT/rewardedBox';
const CLAIM_ALL = `${PANEL}/bg/otherBorad/borad2/btnState/1/checkmark/Button`;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players.find(({ person }) => person.NickName === '小石头')!;
  await player.until('the story button', () => player.isShown(`${BUTTON}/Btn`));
});

const openPanel = async (): Promise<void> => {
  await player.tap(`${BUTTON}/Btn`);
  await player.until('the panel', () => player.isShown(PANEL));
  await player.wait(0.5);
};
const rows = () => player.node(`${PANEL}/bg/scrollview/view/content`).children;
const titles = () => rows().flatMap((row) => (row.shown ? [player.texts(row)[0]] : []));
const requests = () => player.world.requests.map(({ ActionId }) => ActionId);
/** Wins the first chapter but for what the player has to claim. */
const finishChapter = (): void => {
  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 2;
  tribe.monsters.items[0]!.Level = 2;
  Object.assign(tribe.stages.stars, { 1011: 3, 1013: 1 });
  Object.assign(tribe.deeds.ever, { rolls: 2, harvests: 3 });
};

test('the first task is done by raising the main city, is paid, and gives way to the next', async () => {
  expect(player.texts(player.node(BUTTON))).toEqual(['第1章', '被偷走的蛋(0/6)']);
  expect(player.isShown(`${BUTTON}/Btn/sp`)).toBe(false);
  await openPanel();
  expect(titles().slice(0, 2)).toEqual(['主城升到2级', '一只怪兽升到2级']);

  // "Go" leads to the building.
  await player.tap(rows()[0]!.at('buttonType/type2/gotoBtn'));
  await player.until('the ring of the main city', () =>
    player.isShown('Canvas/loadNodeB/UI_scene/middlebutton'),
  );
  expect(player.isShown(PANEL)).toBe(false);
  expect(requests()).toContain(2096);

  tribe.town.buildings.find(({ Id }) => Id === 1)!.Level = 2;
  await openPanel();
  await player.tap(rows()[0]!.at('buttonType/type3/button'));
  await player.until('the reward', () => player.isShown(REWARD));
  expect(tribe.tasks.claimed).toEqual([101]);
  await player.wait(1);
  await player.tapAt(480, 20);
  await player.wait(0.5);
  expect([titles()[0], titles().at(-1)]).toEqual(['一只怪兽升到2级', '主城升到2级']);
  expect(player.isShown(PANEL)).toBe(true);
  await player.tap(`${PANEL}/bg/close`);
  await player.wait(0.5);
  expect(player.texts(player.node(BUTTON))).toEqual(['第1章', '被偷走的蛋(1/6)']);
});

test('a whole chapter is claimed at once, and the next one begins', async () => {
  finishChapter();
  await openPanel();
  player.world.refuse(2051, '服务器繁忙');
  await player.tap(CLAIM_ALL);
  await player.sees('服务器繁忙');
  // The refused claim is forgotten: the next one, of a single task, leaves the panel open.
  await player.tap(rows()[0]!.at('buttonType/type3/button'));
  await player.until('the reward', () => player.isShown(REWARD));
  await player.wait(7);
  expect([player.isShown(REWARD), player.isShown(PANEL)]).toEqual([false, true]);

  const before = requests().length;
  await player.tap(CLAIM_ALL);
  await player.until('the new level', () => player.isShown('Canvas/loadNode/levelUpItem'));
  expect(player.isShown(PANEL)).toBe(true);
  await player.wait(3);
  player.world.delay = 0.4;
  await player.tapAt(480, 20);
  await player.until('the town', () => !player.isShown('Canvas/loadNode/levelUpItem'));
  expect(requests().slice(before)).toEqual(expect.arrayContaining([2051, 2096, 2001]));
  // Whoever wants to see the next chapter at once is ahead of the server's answer.
  expect(player.texts(player.node(BUTTON))[0]).toBe('第1章');
  await openPanel();
  await player.wait(1);
  const texts = player.texts(player.node(PANEL));
  expect(texts).toEqual(expect.arrayContaining(['草原上的蛋壳', '主城升到3级']));
  expect(player.texts(player.node(BUTTON))[0]).toBe('第2章');
});

test('a panel whose list was refused can be left, and one that ends with its scene asks for nothing', async () => {
  player.world.refuse(2050, '服务器繁忙');
  await openPanel();
  await player.sees('服务器繁忙');
  await player.tap(`${PANEL}/bg/close`);
  await player.wait(0.3);
  expect(player.isShown(PANEL)).toBe(false);

  await openPanel();
  const before = requests().length;
  await player.opens('BagScene');
  expect(requests().slice(before)).not.toContain(2096);
});

test('the button tells how the chapter stands', async () => {
  const button = player.component<TaskBtn>(BUTTON, 'TaskBtn');
  const state = button.stateNode.need<TaskState>('TaskState');
  const told = (State: number) => {
    state.setState({ Section: 200, State, Process: 1, ProcessValue: 6, RewardRed: false });
    return [player.texts(player.node(BUTTON))[1], state.body.grey];
  };
  expect([0, 1, 2].map(told)).toEqual([
    ['领主3级开启', true],
    ['草原上的蛋壳(1/6)', false],
    ['草原上的蛋壳{完成}', false],
  ]);
});
