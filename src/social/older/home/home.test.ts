import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const HOME = 'Canvas/firendHomeScene';
const LIST = `${HOME}/edge/friends`;
const ACTIONS = `${HOME}/home_amphibious_scene/view/contentFirst/friendNode/actions`;
const CONFIRM = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const owner = () => player.texts(player.node(`${HOME}/edge/owner`));
const rows = () => player.node(`${LIST}/scrollView/view/content`).children;

beforeEach(async () => {
  player = await arriveHome();
  tribe().friends.all = [1, 2, 3].map((id) => ({ id, close: 10 * id, dates: 0, flowers: 0 }));
  await player.opens('GoodFriendHome');
  await player.sees('3/50');
  await player.wait(2);
});

test('whoever is tapped gets a visit, and where he refuses it the player stays', async () => {
  expect(owner()).toContain('石拳酋长');
  await player.tap(rows()[0]!);
  expect(sent(2045)).toHaveLength(1);
  await player.tap(rows()[1]!);
  expect(owner()).toContain('月牙姑娘');
  tribe().friends.all.pop();
  await player.tap(rows()[2]!);
  await player.sees('他已经不是您的好友了');
  const { CommonData } = await import('../../../core/CommonData');
  expect([owner().includes('月牙姑娘'), CommonData._defendUserId]).toEqual([true, 2]);
});

test('a friend gets flowers at the price shown, once for each tap on a slow line', async () => {
  tribe().person.Money = 200;
  await player.tap(`${ACTIONS}/flowers`);
  await player.wait(1);
  player.world.delay = 1;
  const store = 'Canvas/loadNode/flowerStore/bg/flowers';
  await player.tap(`${store}/1/send`);
  await player.tap(`${store}/1/send`);
  await player.sees('已送');
  await player.tap(`${store}/2/send`);
  await player.tap(CONFIRM);
  await player.wait(3);
  expect(sent(2070)).toHaveLength(2);
  expect(player.texts(player.node('Canvas/loadNode/flowerStore/bg/money'))).toEqual(['150']);
});

test('on a slow line, too, flowers are for the friend whom the player visits now', async () => {
  const store = 'Canvas/loadNode/flowerStore/bg';
  await player.tap(`${ACTIONS}/flowers`);
  await player.wait(1);
  await player.tap(`${store}/close`);
  await player.wait(1);
  await player.tap(rows()[1]!);
  await player.wait(1);
  player.world.delay = 2;
  await player.tap(`${ACTIONS}/flowers`);
  await player.wait(0.8);
  await player.tap(`${store}/flowers/1/send`);
  await player.until('the present', () => sent(2070).length > 0);
  expect(sent(2070)[0]?.fields.UserId).toBe('2');
});

test('a date is counted down, and the list asked once when it is over, however late', async () => {
  tribe().person.FriendlyValue = 100;
  await player.tap(`${ACTIONS}/date`);
  await player.wait(1);
  const kinds = player.node('Canvas/FriendWorkSelectBox/bg/scrollView/view/content').children;
  expect(player.texts(kinds[1]!)).toContain('友情值20解锁');
  await player.tap(kinds[0]!.at('start/ok'));
  await player.sees('00:00:5');
  expect(player.isShown(ACTIONS)).toBe(false);
  await player.tap('删除');
  await player.sees('您与其他好友正处于约会中');
  const before = sent(2039).length;
  player.leaves(200);
  await player.wait(5);
  expect([sent(2039).length - before, player.isShown(ACTIONS)]).toEqual([1, true]);
});

test('at the end of a date the player stays with that friend, also where the list was refused first', async () => {
  const end = Math.floor(player.host.now() / 1000) + 15;
  tribe().dates.current = { friend: 2, kind: 1, end };
  await player.opens('GoodFriendHome');
  await player.sees('3/50');
  await player.wait(2);
  await player.tap(rows()[1]!);
  await player.sees('00:00:0');
  player.world.refuse(2039, '稍后再试');
  await player.until('the end', () => player.isShown(ACTIONS), 30);
  expect(owner()).toContain('月牙姑娘');
  expect(player.texts()).not.toContain('稍后再试');
});

test('help makes the construction of a friend faster, and brings the two closer', async () => {
  const { CommonData } = await import('../../../core/CommonData');
  const friend = player.world.settle('grass1', 'secret1', '小草');
  const end = CommonData.get_server_CurTime() + 3600;
  friend.town.construction = { building: 1, seconds: 3600, end, help: null };
  tribe().friends.all = [{ id: friend.id, close: 0, dates: 0, flowers: 0 }];
  await player.opens('GoodFriendHome');
  await player.sees('00:59:');
  await player.wait(2);
  await player.tap(`${HOME}/home_amphibious_scene/view/contentFirst/1/helpingSprite`);
  await player.sees('建筑加速成功,增加5亲密度');
  await player.sees('00:54:');
  expect([friend.town.construction.end, player.texts(rows()[0]!)]).toEqual([
    end - 300,
    expect.arrayContaining(['5']),
  ]);
});

test('the captor of a friend is met over his main city, and fought for him', async () => {
  const friend = player.world.settle('grass1', 'secret1', '小草');
  friend.captivity = { conqueror: 1, end: 4e9, revengeDay: 0 };
  tribe().friends.all = [{ id: friend.id, close: 0, dates: 0, flowers: 0 }];
  await player.opens('GoodFriendHome');
  await player.sees('1/50');
  await player.wait(2);
  await player.tap(`${HOME}/home_amphibious_scene/view/contentFirst/1/host`);
  await player.tap('查看');
  await player.wait(1);
  const team = 'Canvas/loadNode/MosterDoubtful/box';
  await player.tap(player.node(`${team}/list/scrollView/view/content`).children[0]!.children[0]!);
  await player.tap(`${team}/fight`);
  await player.tap(CONFIRM);
  await player.sees('撤退');
  const { CommonData } = await import('../../../core/CommonData');
  expect([CommonData._defendUserId, tribe().rescues.rival]).toEqual([friend.id, 1]);
});
