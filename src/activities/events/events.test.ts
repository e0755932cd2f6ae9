import { beforeEach, expect, test, vi } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const MAP = 'Canvas/loadNode/huodLayer';
const TABS = 'Canvas/loadNode/activityType2';
const WHEELS = `${TABS}/box/pages/actRouletteLayer`;
const CARDS = `${TABS}/box/pages/actMingYunLayer`;
const STAMINA = 'Canvas/loadNode/actChiJiLayer';
const REWARD = 'Canvas/loadNodeT/rewardedBox';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players.find(({ person }) => person.NickName === '小石头')!;
  tribe.person.Level = 5;
  await comeBackAfter(player, 1);
  await player.until('the menu', () => player.texts().includes('限时活动'));
  await player.wait(0.2);
  tribe.stamina.spent = 200;
});

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const openMap = async (): Promise<void> => {
  await player.tap('限时活动');
  await player.until('the map', () => player.isShown(MAP));
  await player.wait(0.3);
};
const visit = async (event: string): Promise<void> => {
  await openMap();
  await player.tap(`${MAP}/box/${event}`);
  await player.wait(0.5);
};
const text = (path: string) => player.texts(player.node(path))[0];
const closeReward = async (): Promise<void> => {
  await player.until('the reward', () => player.isShown(REWARD), 20);
  await player.until('its end', () => !player.isShown(REWARD), 20);
};
const lights = (wheel: string) =>
  player
    .node(`${WHEELS}/${wheel}/places`)
    .children.filter((place) => place.at('xuanz').active)
    .map(({ name }) => name);
const left = (wheel: string) => text(`${WHEELS}/${wheel}/spin/left/number`);

test('the map tells when the events take place, and of two quick taps on it the last one counts', async () => {
  await openMap();
  expect(text(`${MAP}/box/time`)).toBe('活动时间:2027-01-01 - 2027-01-06 ');
  player.world.delay = 0.4;
  await player.tap(`${MAP}/box/stamina`);
  await player.tap(`${MAP}/box/wheels`);
  await player.wait(1.5);
  player.world.delay = 0;
  expect([TABS, STAMINA].map((panel) => player.isShown(panel))).toEqual([true, false]);
  expect(text(`${WHEELS}/time`)).toBe('活动时间:2027-01-01 - 2027-01-06 ');
  expect([left('wheel1'), left('wheel2')]).toEqual(['3', '1']);
  await player.tap(`${TABS}/box/close`);

  // Whoever still has the map open when the events end is told so.
  const Data = { Id: 0, Item: [], getGoods: [] };
  for (const [isle, words] of [
    ['fateCards', '现在没有活动'],
    ['stamina', '活动已经结束'],
  ] as const) {
    player.world.damage(2065, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2065, Data }));
    await player.tap(`${MAP}/box/${isle}`);
    await player.sees(words);
    expect([TABS, STAMINA].some((panel) => player.isShown(panel))).toBe(false);
  }
});

test('of two events that the player taps only the last one comes up, however long their pictures take', async () => {
  await openMap();
  const { clock } = await import('#engine');
  const { dymaicLoader } = await import('../../core/common/dymaicLoader');
  const { instance } = dymaicLoader;
  const load = instance.asyncLoadPrefabEx.bind(instance);
  vi.spyOn(instance, 'asyncLoadPrefabEx').mockImplementation(async (path, owner) => {
    if (path.includes('activityType2')) await clock.wait(1);
    return load(path, owner);
  });
  await player.tap(`${MAP}/box/wheels`);
  await player.wait(0.2);
  await player.tap(`${MAP}/box/stamina`);
  await player.wait(2);
  expect([TABS, STAMINA].map((panel) => player.isShown(panel))).toEqual([false, true]);
});

test('a wheel stops at the prize that was drawn, and a second tap spends no other spin', async () => {
  await visit('wheels');
  player.world.delay = 0.3;
  await player.tap(`${WHEELS}/wheel1/spin`);
  await player.tap(`${WHEELS}/wheel1/spin`);
  await player.tap(`${WHEELS}/wheel2/spin`);
  await player.wait(0.5);
  player.world.delay = 0;
  await player.wait(0.5);
  await player.tap(`${WHEELS}/wheel2/spin`);
  expect(asked(2268)).toHaveLength(1);
  // The town knows of the prize while the wheel still turns.
  expect(asked(2001).length).toBeGreaterThan(0);
  expect(left('wheel1')).toBe('3');

  // The player looks at the cards meanwhile. The spin is taken off once.
  await player.tap('命运塔牌');
  await player.wait(1);
  await player.tap('冒险的馈赠');
  expect(left('wheel1')).toBe('2');
  await closeReward();
  expect(left('wheel1')).toBe('2');
  const [first] = lights('wheel1');
  expect(lights('wheel1')).toHaveLength(1);

  // One without an interruption, to the place that the server names.
  const Data = { ActId: 1, Id: 12, GetGoods: [{ Id: 10004, Count: 5 }] };
  player.world.damage(2268, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2268, Data }));
  await player.tap(`${WHEELS}/wheel1/spin`);
  await closeReward();
  expect([first === undefined, lights('wheel1'), left('wheel1')]).toEqual([false, ['12'], '1']);
});

test('a refused spin costs nothing, and a wheel without spins cannot be turned', async () => {
  await visit('wheels');
  player.world.refuse(2268, '服务器繁忙');
  await player.tap(`${WHEELS}/wheel2/spin`);
  await player.sees('服务器繁忙');
  expect([left('wheel2'), lights('wheel2')]).toEqual(['1', []]);
  await player.tap(`${WHEELS}/wheel2/spin`);
  await closeReward();
  expect(left('wheel2')).toBe('0');
  await player.tap(`${WHEELS}/wheel2/spin`);
  await player.wait(0.5);
  expect(asked(2268)).toHaveLength(2);
});

test('whoever leaves while a wheel turns sees at once what he has won, also on a slow line', async () => {
  await visit('wheels');
  await player.tap(`${WHEELS}/wheel2/spin`);
  await player.wait(2);
  await player.tap(`${TABS}/box/close`);
  await player.wait(0.2);
  expect([player.isShown(TABS), player.isShown(REWARD)]).toEqual([false, true]);
  await closeReward();

  await player.tap(`${MAP}/box/wheels`);
  await player.wait(0.5);
  expect([left('wheel2'), lights('wheel2').length]).toEqual(['0', 1]);
  player.world.delay = 1;
  await player.tap(`${WHEELS}/wheel1/spin`);
  await player.tap(`${TABS}/box/close`);
  await player.wait(1.2);
  expect(player.isShown(REWARD)).toBe(true);
  await closeReward();

  player.world.delay = 2;
  await player.tap(`${MAP}/box/wheels`);
  await player.until('the wheels', () => player.isShown(WHEELS));
  await player.tap(`${WHEELS}/wheel1/spin`);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.goToShop('mall');
  await player.arrivesIn('NewShopScene');
  await player.until('the prize', () => player.isShown(REWARD));
  await closeReward();

  player.world.delay = 0;
  tribe.stamina.spent = 1000;
  await player.opens('Home_tribal_scene');
  await visit('wheels');
  await player.tap(`${WHEELS}/wheel1/spin`);
  await player.wait(2);
  expect(player.isShown(REWARD)).toBe(false);
  CommonData.goToShop('mall');
  await player.arrivesIn('NewShopScene');
  await player.until('the prize', () => player.isShown(REWARD));
});

test('the tabs have red dots until the last spin, and until the cards lie open', async () => {
  const dots = () => player.node(`${TABS}/box/tabs`).children.map((tab) => tab.at('dot').active);
  tribe.stamina.spent = 60;
  await visit('wheels');
  expect(dots()).toEqual([true, true]);
  await player.tap(`${WHEELS}/wheel1/spin`);
  await closeReward();
  expect(dots()).toEqual([false, true]);
  await player.tap(`${TABS}/box/close`);
  await player.tap(`${MAP}/box/fateCards`);
  await player.wait(0.5);
  expect(dots()).toEqual([false, true]);
  await player.tap(`${CARDS}/hidden/reveal`);
  await player.wait(4);
  expect(dots()).toEqual([false, false]);
});

test('after a refusal the events show how they stand', async () => {
  await visit('wheels');
  tribe.events.used = [200, 200];
  await player.tap(`${WHEELS}/wheel1/spin`);
  await player.sees('抽奖次数不足，多消耗体力可以获得');
  await player.wait(0.5);
  expect([left('wheel1'), left('wheel2')]).toEqual(['0', '0']);

  await player.tap(`${TABS}/box/close`);
  await player.tap(`${MAP}/box/stamina`);
  await player.wait(0.5);
  const rewards = () => player.texts(player.node(`${STAMINA}/panel/scrollView`));
  expect(rewards()).toContain('领取');
  tribe.activities.claimed = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
  await player.tap('领取');
  await player.wait(0.5);
  expect(rewards()).not.toContain('领取');

  // Then they end.
  player.world.refuse(2101, '活动已经结束');
  const Data = { Id: 0, Item: [], getGoods: [] };
  player.world.damage(2065, JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2065, Data }));
  await player.tap(player.node(`${STAMINA}/panel/server/chests`).children[0]!);
  await player.until('the end', () => !player.isShown(STAMINA));
});

test('the fate cards turn over, pay, and lead to what they ask for', async () => {
  const buttons = () => ['card1', 'card2'].map((card) => text(`${CARDS}/tasks/${card}/button`));
  await visit('fateCards');
  player.world.refuse(2269, '服务器繁忙');
  await player.tap(`${CARDS}/hidden/reveal`);
  await player.sees('服务器繁忙');
  await player.wait(3);
  // Refused cards lie face down again.
  expect([player.isShown(`${CARDS}/hidden`), player.isShown(`${CARDS}/tasks`)]).toEqual([true, false]);

  Object.assign(tribe.deeds.today, { victories: 9, rolls: 20, constructions: 5, sweeps: 5 });
  await player.tap(`${TABS}/box/close`);
  await player.tap(`${MAP}/box/fateCards`);
  await player.wait(0.5);
  await player.tap(`${CARDS}/hidden/ball`);
  await player.tap(`${CARDS}/hidden/ball`);
  await player.until('the cards', () => player.isShown(`${CARDS}/tasks`));
  // What the buttons are for is not to be seen yet.
  const { x, y } = player.node(`${CARDS}/tasks/card1/button`).toWorld();
  await player.tapAt(x, y);
  await player.wait(4);
  expect([asked(2269).length, asked(2101).length]).toEqual([2, 0]);
  expect(buttons()).toEqual(['领取', '去完成']);

  await player.tap(`${CARDS}/tasks/card1/chest`);
  await player.sees('宝箱');
  await player.wait(0.5);
  await player.tap('Canvas/loadNode/hydBxAwardBox/box/close');
  await player.wait(0.5);
  player.world.delay = 0.3;
  await player.tap('领取');
  await player.tap('领取');
  player.world.delay = 0;
  await closeReward();
  expect(asked(2101)).toHaveLength(1);
  expect(buttons()).toEqual(['已完成', '去完成']);

  await player.tap('去完成');
  await player.until('the way there', () => !player.isShown(TABS));
});

test('each event shows all of it also where the server tells only of the one that it was asked for', async () => {
  const { Scut } = await import('../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2065, Id: 10 }));
  const Item = Data.Item.map((entry) => ({ ...entry, CurActItem: [], DishItem: [] }));
  const tellLess = () => {
    const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2065, Data: { ...Data, Item } };
    player.world.damage(2065, JSON.stringify(reply));
  };
  tellLess();
  await visit('wheels');
  player.world.delay = 1;
  await player.tap('命运塔牌');
  await player.wait(0.3);
  // They stay open also where the answer comes after this, and knows nothing of it.
  await player.tap(`${CARDS}/hidden/reveal`);
  await player.wait(5);
  player.world.delay = 0;
  expect(player.texts(player.node(`${CARDS}/tasks`))).toContain('去完成');

  await player.tap(`${TABS}/box/close`);
  tellLess();
  await player.tap(`${MAP}/box/fateCards`);
  await player.wait(0.5);
  await player.tap('冒险的馈赠');
  await player.wait(0.5);
  expect([left('wheel1'), left('wheel2')]).toEqual(['3', '1']);
});

test('the chests of the whole server open for everybody, and a refused one closes again', async () => {
  await visit('stamina');
  const chests = () => player.node(`${STAMINA}/panel/server/chests`).children;
  const looks = () =>
    chests().map(
      (chest) => ['locked', 'claimable', 'claimed'].filter((look) => chest.at(`${look}/checkmark`).shown)[0],
    );
  expect(looks()).toEqual(['claimable', 'locked', 'locked', 'locked', 'locked']);
  player.world.refuse(2101, '服务器繁忙');
  await player.tap(chests()[0]!);
  await player.sees('服务器繁忙');
  expect(looks()[0]).toBe('claimable');
  await player.tap(chests()[0]!);
  await closeReward();
  expect(looks()[0]).toBe('claimed');
  await player.tap(chests()[1]!);
  await player.sees('全服消耗体力达到18000可领取');
  await player.wait(0.5);
  await player.tap('Canvas/loadNode/hydBxAwardBox/box/close');
  await player.wait(0.5);

  await player.tap('领取');
  await closeReward();
  expect(player.texts(player.node(`${STAMINA}/panel/scrollView`))).not.toContain('领取');
  await player.tap(`${STAMINA}/panel/close`);
  await player.wait(0.3);
  expect(player.isShown(STAMINA)).toBe(false);
});
