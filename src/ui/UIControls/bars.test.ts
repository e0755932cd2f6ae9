import { expect, test, vi } from 'vitest';
import { nextDay } from '../../../sandbox/features/person';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import type { headBarNoBorder } from './headBarNoBorder';

const BAR = 'Canvas/loadNodeB/headBarNoBorder';
const PROMPT = 'Canvas/loadNodeT/PromptBox';

test('stamina is bought from the bar, unless the server refuses or the day has no more', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  const tribe = CommonData.getPlayerInfo()!;
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/headBarNoBorder', null, tribe));
  await player.wait(1.5);
  const amounts = () => player.texts(player.node(`${BAR}/layoutNode`));
  expect(amounts()).toEqual(['5K', '2K', '2K', '102/102', '300', '0']);

  const more = player.node(`${BAR}/layoutNode`).children[3]!.at('add');
  const buy = async (): Promise<void> => {
    await player.tap(more);
    await player.sees('是否花费60钻石购买120点体力？今日还可以购买3次。');
    await player.wait(0.3);
    await player.tap(`${PROMPT}/bg/type1/confirm`);
  };
  player.world.refuse(2053, '钻石不足');
  await buy();
  await player.sees('钻石不足');
  expect(amounts()[3]).toBe('102/102');
  await player.wait(1);

  await buy();
  await player.until('the stamina', () => amounts()[3] === '222/102');
  expect(amounts()[4]).toBe('240');
  expect(CommonData.getPlayerInfo()?.BuySpCount).toBe(1);

  const spent = { ...tribe, BuySpCount: 3 };
  player.component<headBarNoBorder>(BAR, 'headBarNoBorder').initData(spent);
  await player.wait(0.3);
  await player.tap(more);
  await player.sees('今日购买已达到上限');
  expect(player.isShown(`${PROMPT}/bg/type1`)).toBe(false);
});

test('stamina costs what the question says, whatever becomes of the purchase before', async () => {
  const player = await arriveHome();
  const { person } = player.world.state.players[0]!;
  person.Money = 1000;
  const more = player.node('Canvas/loadNodeB/playerInfomationForMain/layoutNode').children[3]!.at('add');
  const price = () => /花费(\d+)钻石/.exec(player.texts(player.node(PROMPT)).join())?.[1];
  const ask = async (): Promise<string | undefined> => {
    await player.tap(more);
    await player.wait(0.4);
    return player.isShown(PROMPT) ? price() : undefined;
  };
  const agree = async (): Promise<void> => {
    await player.tap(`${PROMPT}/bg/type1/confirm`);
    await player.wait(0.4);
  };

  player.world.delay = 1;
  expect(await ask()).toBe('60');
  await agree();
  expect(await ask()).toBeUndefined();
  await player.wait(1);
  expect(await ask()).toBe('80');

  // It was carried out, but the player hears nothing of it, and at first not how things stand.
  player.world.delay = 0;
  player.world.refuse(2053, '服务器没有回应', -1);
  player.world.refuse(2052, '请稍后再试');
  person.BuySpCount = 2;
  await agree();
  expect(await ask()).toBe('100');
  await agree();
  expect([person.BuySpCount, person.Money]).toEqual([3, 840]);
});

test('stamina costs what the question says also where the answer to a purchase leaves out the player', async () => {
  const player = await arriveHome();
  const { person } = player.world.state.players[0]!;
  const more = player.node('Canvas/loadNodeB/playerInfomationForMain/layoutNode').children[3]!.at('add');
  await player.tap(more);
  await player.sees('是否花费60钻石');
  await player.wait(0.4);
  Object.assign(person, { BuySpCount: 1, Money: 240 });
  player.world.damage(2053, '{"ErrorCode":0,"ActionId":2053,"Data":{}}');
  await player.tap(`${PROMPT}/bg/type1/confirm`);
  await player.wait(1);
  expect(player.texts()).toContain('240');
  await player.tap(more);
  await player.sees('是否花费80钻石');
});

test('answers that overtake each other are no reason to ask for the sums again', async () => {
  const player = await arriveHome();
  const { Scut } = await import('../../core/net/Scut');
  const { askForSums } = await import('./bars');
  const { world } = player;
  const questions = () => world.requests.filter(({ ActionId }) => ActionId === 2052).length;
  await player.wait(1);
  const before = questions();
  world.delay = 3;
  askForSums();
  await player.wait(1.5);
  world.delay = 0;
  await player.during(Scut.ask({ ActionId: 2053 }));
  await player.wait(5);
  expect(questions() - before).toBe(1);
});

test.each([50, -50])(
  'stamina costs what the question says, also just after midnight on a phone that is %d s ahead',
  async (ahead) => {
    const player = await arriveHome();
    const untilMidnight = () => {
      const now = player.host.now() / 1000 - player.clockAhead;
      return nextDay(now) - now;
    };
    const { person } = player.world.state.players[0]!;
    Object.assign(person, { Money: 1000, BuySpCount: 2 });
    await comeBackAfter(player, untilMidnight() / 3600 - 0.1);
    await player.wait(1);
    const more = player.node('Canvas/loadNodeB/playerInfomationForMain/layoutNode').children[3]!.at('add');
    const price = () => /花费(\d+)钻石/.exec(player.texts(player.node(PROMPT)).join())?.[1];
    const agree = async (): Promise<void> => {
      await player.tap(`${PROMPT}/bg/type1/confirm`);
      await player.wait(0.5);
    };

    player.leaves(untilMidnight() - 3, ahead);
    await player.tap(more);
    await player.wait(0.5);
    expect(price()).toBe('100');
    await player.wait(3);
    await agree();
    expect([price(), person.Money]).toEqual(['60', 1000]);
    await agree();
    expect([player.isShown(PROMPT), person.Money]).toEqual([false, 940]);
  },
);

test('after a purchase the way back is still that of the screen', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  const { buyRefill, refills } = await import('./refills');
  const open = KovData.panelLoadFunc;
  const canvas = player.node('Canvas');
  let steps = 0;
  await player.during(open(canvas, 'prefabs/headBarTemplate1', null, CommonData.getPlayerInfo()!));
  await player.during(open(canvas, 'prefabs/headBarTemplate1', '_setClickFunc', () => (steps += 1)));
  await player.during(refills.offer(canvas, buyRefill));
  await player.until('the stamina', () => CommonData.getPlayerInfo()?.BuySpCount === 1);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  expect([steps, player.scene]).toEqual([1, 'Home_tribal_scene']);
});

test('what the player wants from the bar also opens where a shop fills that anew meanwhile', async () => {
  const player = await arriveHome();
  const { clock } = await import('#engine');
  const { CommonData } = await import('../../core/CommonData');
  const { dymaicLoader } = await import('../../core/common/dymaicLoader');
  const { instance } = dymaicLoader;
  const load = instance.asyncLoadPrefabEx.bind(instance);
  player.world.delay = 1;
  CommonData.goToShop('mall');
  await player.arrivesIn('NewShopScene');
  await player.wait(0.5);
  vi.spyOn(instance, 'asyncLoadPrefabEx').mockImplementationOnce(async (...panel) => {
    await clock.wait(2);
    return load(...panel);
  });
  await player.tap(player.node('Canvas/loadNodeB/headBarTemplate1/layoutNode').children[3]!.at('add'));
  await player.until('the exchange', () => player.isShown('Canvas/loadNode/exchangeMoneyNode'), 5);
});

test('the bar reaches across the screen, also among the nodes of a screen', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  const { fitScreen } = await import('../../engine/screen');
  const tribe = CommonData.getPlayerInfo()!;
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/headBarNoBorder', null, tribe));
  const bar = player.node(BAR);
  const { Node } = await import('#engine');
  const holder = new Node();
  player.node('Canvas').add(holder);
  holder.add(bar);
  fitScreen(1280, 640);
  expect([bar.width, bar.worldBox]).toEqual([1280, { x: 0, y: 576, width: 1280, height: 64 }]);
});
