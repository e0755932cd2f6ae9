import { beforeEach, expect, test } from 'vitest';
import type { ProgressBar, Sprite } from '#engine';
import type { Prayer } from '../../../sandbox/features/altars';
import { befriend, part } from '../../../sandbox/features/friendships';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const ALTAR = 'Canvas/RobParkingScene';
const PANEL = `${ALTAR}/edge/friendListBox`;
const OFFERING = `${ALTAR}/offering`;
const OK = 'Canvas/loadNodeT/PromptBox/bg/type2/ok';
const [MOON, POTTER, FARMER] = [2, 3, 4];
const hour = 3600;

let player: Player;
let tribe: Tribe;

const now = () => Math.floor(player.host.now() / 1000);

/** Whose monster prays where; it has made half of its 120 sun. */
function prayer(seat: number, owner: number, eaters: number[] = []): Prayer {
  const since = { start: now() - 3 * hour, sun: 120 };
  return { seat, owner, monster: 900 + seat, kind: 10001, star: 1, level: 9, ...since, eaters };
}

function settle(host: number, prayers: Prayer[], toppled: number[] = []): void {
  player.world.state.altars[host] = { time: now(), prayers, toppled, offering: null, news: [] };
}

/** Puts an offering on an altar that lasts for so long. */
function offer(host: number, seconds: number): void {
  const offering = { id: 1, item: 511101, end: now() + seconds, earned: 0, time: now() };
  player.world.state.altars[host]!.offering = offering;
}

/** Friends with altars of their own, and one of the player's that has grown to five seats. */
beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  for (const building of tribe.town.buildings) building.Level = 10;
  for (const id of [MOON, POTTER, FARMER]) {
    befriend(player.world.state, tribe, id);
    settle(id, []);
  }
  settle(tribe.id, []);
});

async function arrive(): Promise<void> {
  await player.opens('RobParkingScene');
  await player.wait(0.5);
}

const seats = () => player.node(`${ALTAR}/seats/view/content`).children;
/** What can be done at each seat, by its icon. */
const offers = () =>
  seats().map((seat) => {
    const icon = seat.at('spIconBG');
    return icon.active ? icon.at('icon').need<Sprite>('Sprite').image.replace('altar/', '') : '';
  });
const host = () => player.texts(player.node(`${ALTAR}/host/name`))[0];
const act = (seat: number) => player.tap(seats()[seat - 1]!.at('spIconBG'));
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);

/** Through the side panel, which covers some of the seats. */
async function visit(...names: string[]): Promise<void> {
  await player.tap(`${PANEL}/handle`);
  await player.wait(0.6);
  for (const name of names) await player.tap(name);
  await player.tap(`${PANEL}/handle`);
  await player.wait(0.6);
}

test('at home the player sends a monster away, and restores a seat', async () => {
  settle(tribe.id, [prayer(2, MOON), prayer(5, POTTER)], [3]);
  await arrive();
  expect(offers()).toEqual(['', 'expel', 'restore', '', 'expel']);
  expect(player.texts(seats()[1])).toEqual(['月牙姑娘', 'Lv.9', '60']);

  await act(2);
  await player.sees('驱逐');
  await player.wait(0.5);
  await player.tap('取消');
  await player.wait(0.5);
  expect(sent(2083)).toEqual([]);
  await act(2);
  await player.wait(0.5);
  await player.tap('确定');
  await player.sees('踢人成功');
  await player.wait(0.5);
  expect(offers()).toEqual(['', '', 'restore', '', 'expel']);

  await act(3);
  await player.wait(5);
  expect(offers()).toEqual(['', '', '', '', 'expel']);
  expect(seats()[2]!.at('progressBar').need<ProgressBar>('ProgressBar').progress).toBeCloseTo(0.5, 1);
  await player.wait(7);
  expect(sent(2085)).toEqual([{ SeatId: '3', UserId: String(tribe.id) }]);
  expect(seats()[2]!.at('taizi').need<Sprite>('Sprite').image).toBe('altar/pedestal');

  // Wider windows leave the seats in front of the altar.
  const { fitScreen } = await import('../../engine/screen');
  fitScreen(1600, 640);
  expect(seats()[2]!.toWorld().x).toBeCloseTo(player.node(OFFERING).toWorld().x);
});

test('on a slow line the player can do something else before he has an answer', async () => {
  settle(tribe.id, [prayer(1, MOON)], [2]);
  await arrive();
  player.world.delay = 3;
  await act(2);
  await act(1);
  await player.wait(0.5);
  await player.tap('确定');
  await player.wait(7);
  expect([sent(2085), sent(2083)]).toEqual([[expect.anything()], [expect.anything()]]);
  expect(offers()).toEqual(['', '', '', '', '']);
});

test('with friends the player feeds monsters until a seat topples, and takes his own back', async () => {
  const own = { ...prayer(3, tribe.id), monster: tribe.monsters.items[0]!.Id };
  settle(MOON, [prayer(1, POTTER), prayer(2, FARMER, [POTTER, MOON]), own]);
  await arrive();
  await visit('月牙姑娘');
  expect(host()).toBe('月牙姑娘');
  expect(offers()).toEqual(['feed', 'feed', 'take_back', '', '']);

  await act(1);
  await player.sees('再喂食2次');
  await player.wait(0.5);
  await player.tap(OK);
  await player.wait(0.5);
  expect(offers()).toEqual(['', 'feed', 'take_back', '', '']);

  const sun = tribe.person.Coin;
  await act(2);
  await player.sees('恭喜获得12阳光');
  expect(offers()).toEqual(['', 'restore', 'take_back', '', '']);
  expect(tribe.person.Coin - sun).toBe(12);
  await player.wait(0.5);
  await player.tap(OK);
  await player.wait(0.5);

  const moon = player
    .node(`${PANEL}/friends/scrollView/view/content`)
    .children.find((row) => player.texts(row).includes('月牙姑娘'))!;
  expect(moon.at('own').active).toBe(true);
  await act(3);
  await player.sees('是否立刻结束祈愿');
  await player.wait(0.5);
  await player.tap('确定');
  await player.wait(0.5);
  expect(moon.at('own').active).toBe(false);
  expect(offers()).toEqual(['', 'restore', 'place', 'place', 'place']);
});

test('whoever topples a seat, and leaves before he knows, sees elsewhere what he has got', async () => {
  settle(MOON, [prayer(2, FARMER, [POTTER, MOON])]);
  await arrive();
  await visit('月牙姑娘');
  player.world.delay = 2;
  await act(2);
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.until('the sun', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(player.texts(player.node('Canvas/loadNodeT/rewardedBox'))).toContain('12');
});

test('slow lines and refusals never lead the player to the wrong altar', async () => {
  settle(MOON, [prayer(1, FARMER)]);
  settle(POTTER, [prayer(1, FARMER), prayer(2, MOON)]);
  await arrive();
  await visit('月牙姑娘');

  // He stays where he is, and feeds whom he sees.
  player.world.refuse(2081, '他已经不是您的好友了');
  await visit('老陶匠');
  expect(host()).toBe('月牙姑娘');
  player.world.refuse(2082, '你已经喂过这只怪兽了');
  await act(1);
  await player.sees('你已经喂过这只怪兽了');
  expect(player.texts().join()).not.toContain('喂食成功');
  expect(offers()[0]).toBe('feed');

  // He taps twice, and is with somebody else when he hears of it.
  await player.tap(`${PANEL}/handle`);
  await player.wait(0.6);
  player.world.delay = 0.5;
  await act(1);
  await act(1);
  player.world.delay = 0.1;
  await player.tap('老陶匠');
  await player.sees('喂食成功');
  expect(sent(2082).map(({ UserId }) => UserId)).toEqual([String(MOON), String(MOON)]);
  expect(host()).toBe('老陶匠');
  expect(offers()).toEqual(['feed', 'feed', 'place', 'place', 'place', 'place']);
  await player.wait(0.5);
  await player.tap(OK);
  await player.wait(0.5);

  // The altar that he wanted last is the one that he gets.
  player.world.delay = 1;
  await player.tap('月牙姑娘');
  player.world.delay = 0.1;
  await player.tap(`${ALTAR}/host/mine`);
  await player.wait(2);
  expect(host()).toBe('小石头');
  expect(player.isShown(`${ALTAR}/host/mine`)).toBe(false);
});

test('an offering counts down while the player is away, and when it is over he hears so', async () => {
  settle(tribe.id, [prayer(1, MOON), prayer(2, POTTER)]);
  offer(tribe.id, 3725);
  await arrive();
  const time = () => player.texts(player.node(`${OFFERING}/timer`))[0];
  expect(time()).toBe('01:02:05');
  await player.hold(OFFERING, async () => {
    expect(player.texts(player.node(`${ALTAR}/infoNode`))).toEqual(['300', '/小时', ' +', '40%']);
  });
  expect(player.isShown(`${ALTAR}/infoNode`)).toBe(false);
  player.leaves(3000);
  await player.wait(1.1);
  expect(time()).toBe('00:12:04');

  // The server refuses to tell at first: the game does not press it.
  const asked = sent(2071).length;
  for (let refusals = 0; refusals < 3; refusals += 1) player.world.refuse(2071, '服务器繁忙');
  player.leaves(720);
  await player.wait(14);
  expect(sent(2071)).toHaveLength(asked + 2);
  await player.wait(40);
  expect(sent(2071)).toHaveLength(asked + 4);
  expect(player.texts(player.node(OFFERING))).toEqual(['空闲']);
  await player.wait(60);
  expect(sent(2071)).toHaveLength(asked + 4);
});

test('an offering whose answer got lost shows on the altar', async () => {
  tribe.bag.items.push({ Id: 511101, Count: 1 });
  await arrive();
  await player.tap(`${OFFERING}/plus`);
  await player.wait(0.5);
  offer(tribe.id, 60);
  player.world.refuse(2078, '服务器没有回应', -1);
  await player.tap('装备');
  await player.wait(0.5);
  expect(player.isShown(`${OFFERING}/timer`)).toBe(true);
  expect(player.texts()).not.toContain('装备');
});

test('an offering shows soon also where the altar would not tell of it at first', async () => {
  tribe.bag.items.push({ Id: 511101, Count: 1 });
  await arrive();
  await player.tap(`${OFFERING}/plus`);
  await player.wait(0.5);
  player.world.refuse(2071, '服务器繁忙');
  await player.tap('装备');
  await player.until('the offering', () => player.isShown(`${OFFERING}/timer`), 10);
});

test('an altar on the screen is never older than ten minutes, and whoever is shown out is at home', async () => {
  await arrive();
  await player.tap(`${ALTAR}/edge/news`);
  await player.sees('没有任何信息');
  await player.tap(`${ALTAR}/chatRecordBox/bg/close`);
  await player.wait(0.5);
  await visit('月牙姑娘');
  expect(offers()).toEqual(['place', 'place', 'place', 'place', 'place']);
  settle(MOON, [prayer(2, POTTER)]);
  await player.wait(500);
  expect(offers()[1]).toBe('place');
  player.leaves(100);
  await player.wait(1.5);
  expect(offers()[1]).toBe('feed');

  part(player.world.state, tribe, MOON);
  await act(2);
  await player.sees('他已经不是您的好友了');
  await player.until('his own altar', () => host() === '小石头');
  const friends = player.texts(player.node(`${PANEL}/friends`));
  expect([friends.includes('老陶匠'), friends.includes('月牙姑娘')]).toEqual([true, false]);
});

test('the countdown of an altar ends with it', async () => {
  offer(MOON, 60);
  await arrive();
  await visit('月牙姑娘');
  expect(player.isShown(`${OFFERING}/timer`)).toBe(true);
  await player.tap(`${ALTAR}/host/mine`);
  await player.wait(0.5);
  const asked = player.world.requests.length;
  await player.wait(90);
  expect(player.world.requests).toHaveLength(asked);
  expect(host()).toBe('小石头');
});
