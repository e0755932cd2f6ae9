import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import type { contentFirst } from './contentFirst';
import { offerAt } from './marks';

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
const RING = 'Canvas/loadNodeB/UI_scene/middlebutton';
const SIGN = `${TOWN}/buliding`;

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

/** What the game asks the server for, as a screen would. */
async function send(record: { ActionId: 2001 | 2005 | 2217 } & Record<string, number>): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send(record));
  await player.wait(0.1);
}

const actions = (): unknown[] => player.world.requests.map(({ ActionId }) => ActionId);

test('a player looks round in the town', async () => {
  const town = player.node(TOWN);
  const middle = town.x;
  expect(player.texts()).toEqual(expect.arrayContaining(['LV.1主城', '商店']));

  // The ring opens over a building, and the town stays where it is while it is open.
  await player.tap(`${TOWN}/1`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  expect(player.texts(player.node(RING))).toEqual(['查看', '升级']);
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBe(middle);
  expect(player.isShown(RING)).toBe(false);

  // The drag on open ground has closed the ring, so the next one moves the town, and the hills behind it a little.
  const hills = player.node('Canvas/Home_amphibious_scene/view/bg3').x;
  await player.drag(`${TOWN}/front`, -200, 0);
  expect(town.x).toBeLessThan(middle - 150);
  expect(player.node('Canvas/Home_amphibious_scene/view/bg3').x).toBeLessThan(hills);

  await player.wait(2);
  await player.tap(`${TOWN}/15`);
  await player.sees('该建筑需要零件进行修复');
  expect(player.component<ScrollView>('Canvas/Home_amphibious_scene', 'ScrollView').draggable).toBe(true);

  // A building at the edge of the screen comes closer, so that its whole ring can be reached.
  town.x = 940 - player.node(`${TOWN}/12`).x;
  await player.tap(`${TOWN}/12`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  const { x, width } = player.node(`${RING}/button1`).worldBox;
  expect(x + width).toBeLessThanOrEqual(960);
  expect(player.errors).toEqual([]);
});

test('of two fingers on two buildings one leads, and one that has left its building does not tap it', async () => {
  const { touchStart, touchMove, touchEnd } = await import('../../engine/touch/fingers');
  const place = (building: number) => player.node(`${TOWN}/${building}`).toWorld(0, 40);
  const [sunflower, city] = [place(12), place(1)];
  touchStart(1, sunflower.x, sunflower.y);
  touchStart(2, city.x, city.y);
  touchEnd(2, city.x, city.y);
  expect(player.isShown(RING)).toBe(false);
  touchEnd(1, sunflower.x, sunflower.y);
  await player.wait(0.3);
  expect(player.node(RING).toWorld().x).toBeCloseTo(place(12).x);

  touchStart(1, city.x, city.y);
  await player.wait(0.1);
  expect(player.isShown(RING)).toBe(false);
  touchMove(1, city.x, city.y - 100);
  touchMove(1, city.x, city.y);
  touchEnd(1, city.x, city.y);
  await player.wait(0.3);
  expect(player.isShown(RING)).toBe(false);
});

test('a jump from elsewhere leads to a building and taps it', async () => {
  const { MissionCommon } = await import('../../core/MissionCommon');
  const { tables } = await import('../../core/tables/tables');
  const sunflower = Object.values(tables.SkipData).find((row) => row?.jmId === 44);
  await player.during(MissionCommon.goToScene(sunflower?.id ?? 0));
  await player.until('the ring', () => player.isShown(RING));
  expect(player.node(`${TOWN}/12`).toWorld().x).toBeCloseTo(480);
});

test('a jump to a building hides nothing that the player has received while it was on its way', async () => {
  const { MissionCommon } = await import('../../core/MissionCommon');
  const { tables } = await import('../../core/tables/tables');
  const { celebrate, celebrateLevel } = await import('../../ui/rewards/celebrate');
  const { scenes } = await import('#engine');
  const [level, rewards] = ['Canvas/loadNode/levelUpItem', 'Canvas/loadNodeT/rewardedBox'];
  const sunflower = Object.values(tables.SkipData).find((row) => row?.jmId === 44);
  player.world.delay = 1;
  MissionCommon.goToScene(sunflower?.id ?? 0);
  player.world.delay = 0;
  celebrateLevel(scenes.running, 7);
  celebrate(scenes.running, [{ Id: 10004, Count: 5 }]);
  await player.until('the ring', () => player.isShown(RING));
  expect(player.isShown(level)).toBe(true);
  await player.wait(2);
  await player.tap(level);
  await player.until('the next one', () => player.isShown(rewards));
});

test('a building rises under its sign, and its last seconds are free', async () => {
  await send({ ActionId: 2005, Id: 1 });
  await send({ ActionId: 2001 });
  const { LeftTime } = (await import('../../core/CommonData')).CommonData.getBuildingInfo() ?? {
    LeftTime: 0,
  };
  expect(player.texts(player.node(SIGN))).toEqual(['正在建造中', `00:00:${LeftTime + 1}`]);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(false);
  await player.until('the free mark', () => player.isShown(`${TOWN}/1/freeSpeed`), 60);
  expect(player.texts(player.node(SIGN))).toContain('lv.2主城');

  await player.tap(`${TOWN}/1/freeSpeed`);
  expect(player.world.requests.find(({ ActionId }) => ActionId === 2009)).toMatchObject({
    fields: { TypeId: '0', IsShow: '1' },
  });
  await player.sees('LV.2主城');
  expect(player.isShown(SIGN)).toBe(false);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(false);
  // It has repaired the training camp.
  await player.sees('点击任意区域关闭');
  expect(player.errors).toEqual([]);
});

test('a free finish that is refused brings the town up to date', async () => {
  // Also when the player has looked at buildings before.
  await player.tap(`${TOWN}/1`);
  await player.until('the ring', () => player.isShown(RING));
  await player.wait(0.3);
  await player.tap('查看');
  await player.tap('Canvas/loadNode/newCityBulidScene/building/content/closeBtn');
  await send({ ActionId: 2005, Id: 1 });
  await send({ ActionId: 2001 });
  await player.until('the free mark', () => player.isShown(`${TOWN}/1/freeSpeed`), 60);
  player.world.refuse(2009, '请稍后再试');
  await player.tap(`${TOWN}/1/freeSpeed`);
  await player.sees('请稍后再试');
  expect(actions().slice(-3)).toEqual([2009, 2001, 2121]);
  expect(player.isShown(`${TOWN}/1/freeSpeed`)).toBe(true);
});

test('the sign of a research goes when the server has finished it too', async () => {
  const asked = () => actions().filter((action) => action === 2001).length;
  // The game counts whole seconds, and by now the next one.
  await player.wait((1.6 - ((player.host.now() / 1000) % 1)) % 1);
  const end = Math.floor(player.host.now() / 1000) + 10;
  player.world.state.players[0]!.research.running = { branch: 1, tech: 1, seconds: 10, end };
  await send({ ActionId: 2001 });
  const before = asked();
  expect(player.isShown(`${TOWN}/buliding2`)).toBe(true);
  await player.wait(13);
  expect([player.isShown(`${TOWN}/buliding2`), asked() - before]).toEqual([false, 1]);
});

test('what ends while the server refuses shows as soon as it answers', async () => {
  const end = Math.floor(player.host.now() / 1000) + 5;
  player.world.state.players[0]!.research.running = { branch: 1, tech: 1, seconds: 5, end };
  await send({ ActionId: 2001 });
  const { CommonData } = await import('../../core/CommonData');
  player.world.refuse(2001, '请稍后再试');
  await player.wait(9);
  expect(CommonData.getBuildingInfo()?.TecLeftTime).toBe(end);
  await player.wait(5);
  expect(CommonData.getBuildingInfo()?.TecLeftTime).toBe(0);
});

test.each(['construction', 'research'])('a %s that ends late is asked for less and less', async (what) => {
  const asked = () => actions().filter((action) => action === 2001).length;
  const { town, research, world } = { ...player.world.state.players[0]!, world: player.world };
  const start = Math.floor(player.host.now() / 1000);
  let isLate = true;
  // It goes on promising the next second.
  const work = {
    seconds: 10,
    get end(): number {
      return isLate ? Math.max(start + 5, world.state.clock.latest + 1) : start + 5;
    },
  };
  if (what === 'construction') town.construction = Object.assign(work, { building: 1, help: null });
  else research.running = Object.assign(work, { branch: 1, tech: 1 });
  await send({ ActionId: 2001 });
  const before = asked();
  await player.wait(60);
  expect(asked() - before).toBe(4);

  // What else the player does asks, too, and none of that is asked twice in the end.
  for (let time = 0; time < 5; time += 1) {
    await send({ ActionId: 2001 });
    await player.wait(3);
  }
  isLate = false;
  await player.wait(300);
  const then = asked();
  expect([town.construction, research.running]).toEqual([null, null]);
  await player.wait(600);
  expect(asked()).toBe(then);
});

test('a phone whose clock is set while the game runs follows that of the server again', async () => {
  const asked = () => actions().filter((action) => action === 2001).length;
  const end = Math.floor(player.host.now() / 1000) + 600;
  player.world.state.players[0]!.research.running = { branch: 1, tech: 1, seconds: 600, end };
  await send({ ActionId: 2001 });
  const before = asked();
  player.leaves(10, 3000);
  await player.wait(20);
  player.leaves(10, -7200);
  await player.wait(20);
  expect(player.texts(player.node(`${TOWN}/buliding2`)).at(-1)).toMatch(/^00:09:0/);
  expect(asked() - before).toBe(2);
});

test('what has gathered is collected with a tap', async () => {
  const bubble = player.node(`${TOWN}/12/sunSprite`);
  await player.until('the sun', () => bubble.shown);
  const tribe = player.world.state.players[0]!;
  const { Coin } = tribe.person;
  player.world.refuse(2223, '请稍后再试');
  await player.tap(bubble);
  await player.sees('请稍后再试');
  expect([bubble.shown, tribe.person.Coin]).toEqual([true, Coin]);
  await player.tap(bubble);
  expect([bubble.shown, tribe.person.Coin > Coin]).toEqual([false, true]);
  // The store fills while the player stays.
  await player.until('more sun', () => bubble.shown, 300);
});

test.each([2001, 2121])('town and menu come although the server has refused %d twice', async (action) => {
  await player.opens('RadarScanning');
  for (const why of ['请稍后再试', '服务器繁忙']) player.world.refuse(action, why);
  await player.opens('Home_tribal_scene');
  await player.until('the menu', () => player.node('Canvas').getAllBelow('MXBtnItem').length > 0, 20);
});

test('nobody waits for the question what is ready, and it comes again where it got no answer', async () => {
  const asked = () => actions().filter((action) => action === 2121).length;
  await player.wait(170);
  const before = asked();
  player.world.offline = true;
  await player.wait(40);
  expect(player.texts().join()).not.toContain('重试');
  player.world.offline = false;
  await player.wait(100);
  expect(asked()).toBe(before);
  await player.wait(60);
  expect(asked()).toBe(before + 1);
});

test('the legion helps with a construction when it is asked to', async () => {
  const { town, person } = player.world.state.players[0]!;
  const end = player.host.now() / 1000 + 3600;
  town.construction = { building: 13, seconds: 3600, end, help: null };
  person.GroupId = 1;
  await send({ ActionId: 2001 });
  await player.wait(5);
  const mark = `${TOWN}/13/freeSpeed`;
  player.node(TOWN).x = 0;
  expect(player.isShown(mark)).toBe(true);
  await player.tap(mark);
  await player.wait(0.1);
  expect(player.isShown(mark)).toBe(false);
  player.leaves(600);
  await send({ ActionId: 2001 });
  await player.wait(0.1);
  expect(player.isShown(mark)).toBe(false);
  expect(player.texts(player.node(SIGN)).at(-1)).toMatch(/^00:4/);
});

test('a home of which the server leaves out the roses is shown all the same', async () => {
  const { CommonData } = await import('../../core/CommonData');
  const Data = { ...CommonData.getBuildingInfo(), FlowerPlayItems: null };
  player.world.damage(2001, JSON.stringify({ ErrorCode: 0, ActionId: 2001, Data }));
  CommonData._isNeedGuid = false;
  CommonData.onShowNextScene('Home_tribal_scene');
  await player.sees('LV.1主城');
});

test('new buildings are presented one after the other', async () => {
  player.world.state.players[0]!.person.CityGuideItems = [13, 4];
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onShowNextScene('Home_tribal_scene');
  await player.sees('点击任意区域关闭(3)');
  const popup = player.node('Canvas/loadNode/bulidunlockNode');
  expect(player.texts(popup)).toContain('伐木场');
  // The first one goes by itself, the second with a tap.
  await player.wait(4.5);
  expect(player.texts(popup)).toContain('训练营');
  await player.tap(popup);
  await player.until('the town', () => !popup.shown);
  const seen = player.world.requests.filter(({ ActionId }) => ActionId === 2259);
  expect(seen.map(({ fields }) => fields.CityId)).toEqual(['13', '4']);
  expect(player.world.state.players[0]!.person.CityGuideItems).toEqual([]);
});

test('a new building waits until the player has done what he is at', async () => {
  const { person } = player.world.state.players[0]!;
  const { KovData } = await import('../../core/KovData');
  const canvas = player.node('Canvas');
  const news = 'Canvas/loadNode/bulidunlockNode';
  const waitsFor = async (what: string, leave: () => void): Promise<void> => {
    person.CityGuideItems = [16];
    await send({ ActionId: 2001 });
    await player.wait(6);
    expect(player.isShown(news), what).toBe(false);
    leave();
    await player.until('the tower', () => player.isShown(news));
    await player.tap(news);
    await player.until('the town', () => !player.isShown(news));
  };

  await player.tap(`${TOWN}/1`);
  await player.until('the ring', () => player.isShown(RING));
  await waitsFor('the ring over a building', () => {
    player.node(RING).active = false;
  });
  for (const panel of ['SignInforTheMonth', 'rankingScene', 'checkBox'] as const) {
    KovData.panelLoadFunc(canvas, `prefabs/${panel}`, null).catch(() => {});
    await player.until(panel, () => player.isShown(`Canvas/loadNode/${panel}`));
    await waitsFor(panel, () => {
      player.node(`Canvas/loadNode/${panel}`).active = false;
    });
  }

  // On a slow line a page may still be on its way.
  person.CityGuideItems = [16];
  await send({ ActionId: 2001 });
  player.world.delay = 6;
  KovData.panelLoadFunc(canvas, 'prefabs/testBuidingData', 'openUpgradeLayer', 1, 1);
  await player.wait(5.5);
  expect(player.isShown(news)).toBe(false);
});

test('in the town of a friend only the marks can be tapped', async () => {
  const town = player.component<contentFirst>(TOWN, 'contentFirst');
  const { CommonData } = await import('../../core/CommonData');
  const { cityItem } = await import('./cityItem');
  CommonData._defendUserId = 7;
  for (const building of town.cityList) {
    const entry = building.get(cityItem)?.get_type();
    if (entry) building.need(cityItem).initAllContent(entry, true);
  }
  town.initCurrenScene(true, true, 1, undefined, 1, 0, 0);
  player.world.requests.length = 0;
  await player.tap(`${TOWN}/12`);
  await player.tap(`${TOWN}/4/helpingSprite`);
  await player.tap(`${TOWN}/1/helpingSprite`);
  expect(player.isShown(`${TOWN}/5/helpingSprite`)).toBe(false);
  expect(player.world.requests.map(({ ActionId, fields }) => ({ ActionId, ...fields }))).toMatchObject([
    { ActionId: 2046, FriendId: '7', Id: '4' },
    { ActionId: 2047, Id: '7' },
  ]);

  // What the friend builds has nothing to do with the player's own construction.
  const own = CommonData.getBuildingInfo()!;
  Object.assign(own, { BuildId: 13, LeftTime: 500 });
  town.open_bulid_scene(1, '', player.node(`${TOWN}/1`));
  await player.wait(2.5);
  expect(own).toMatchObject({ BuildId: 13, LeftTime: 500 });
  expect(actions()).toContain(2045);
});

test('a strolling monster can be picked up, and falls back onto its road', async () => {
  const monster = player.node(TOWN).children.find(({ name }) => name === 'monster')!;
  player.node(TOWN).x = Math.min(0, 480 - monster.x);
  const road = monster.y;
  await player.drag(monster, 30, 120);
  expect(monster.y).toBeGreaterThan(road + 80);
  await player.wait(2);
  expect(monster.y).toBe(road);
  expect(player.errors).toEqual([]);
});

test('a mark offers only what is free by its own time', () => {
  const home = { BuildId: 15, State: 0, LeftFreeTimeStamp: 100, LeftFreeTimeStamp2: 200 };
  const offers = (building: number, now: number, change = {}) =>
    offerAt(building, { ...home, ...change } as Parameters<typeof offerAt>[1], now);
  expect([offers(15, 99), offers(15, 100), offers(12, 300)]).toEqual([null, 'construction', null]);
  expect(offers(15, 200, { LeftFreeTimeStamp: 0 })).toBe('research');
  expect(offers(15, 99, { State: 1 })).toBe('help');
  expect(offers(15, 200, { State: 1, BuildId: 1 })).toBe('research');
  expect(offers(12, 200, { BuildId: 12, LeftFreeTimeStamp: 0 })).toBe(null);
});
