import { expect, test } from 'vitest';
import type { Label, ProgressBar, Sprite } from '#engine';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { RedItems } from '../../core/records';
import type { mainUI_Scene } from './mainUI_Scene';
import { drawerRedValue, redValue } from './news';
import type { playerInfomationForMain } from './playerInfomationForMain';
import type { upBtnItem } from './upBtnItem';

const OVERLAY = 'Canvas/loadNodeB/UI_scene';
const BOARD = `${OVERLAY}/allButton`;
const DRAWER = `${OVERLAY}/slidingBtnNode`;
const MAIL = `${OVERLAY}/leftLayout/MXBtnItem2`;
const BAR = 'Canvas/loadNodeB/playerInfomationForMain';

/** A player in the town, in front of the menu that belongs to his level. */
async function atMenu(level = 1): Promise<Player> {
  const player = await arriveHome();
  const { person } = player.world.state.players[0]!;
  person.Level = level;
  const { CommonData } = await import('../../core/CommonData');
  if (level > 1) await player.during(CommonData.onNewShowNextScene('Home_tribal_scene'));
  await player.until('the menu', () => player.node(`${BOARD}/layout`).children.length > 0);
  // New buildings are shown one after the other.
  const news = 'Canvas/loadNode/bulidunlockNode';
  await player.until('the town', () => person.CityGuideItems.length === 0 && !player.isShown(news), 60);
  return player;
}

/** The menu hears of these news. */
async function hear(player: Player, news: Partial<RedItems>): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  const menu = player.component<mainUI_Scene>('Canvas/loadNodeB/mainUI_Scene', 'mainUI_Scene');
  const RedItems = { ...CommonData._redItems!, ...news };
  await player.during(menu.initData({ Player: CommonData.getPlayerInfo(), RedItems }));
  await player.wait(0.6);
}

test('a new player finds the first buttons where the tutorial looks for them', async () => {
  const player = await atMenu();
  const names = (path: string) => player.node(path).children.map((button) => player.texts(button).join());
  expect(names(`${BOARD}/layout1`)).toEqual(['冒险']);
  expect(names(`${BOARD}/layout`)).toEqual(['背包', '怪兽', '更多']);
  expect(
    player
      .node(BOARD)
      .children.map(({ name }) => name)
      .slice(2),
  ).toEqual(['layout', 'layout1', 'layout2']);

  await player.wait(1);
  await player.tap('签到');
  await player.sees('每日签到');
  await player.tap('Canvas/loadNode/SignInforTheMonth/bg/close');
  await player.tap('更多');
  await player.sees('礼包码');
});

test('the card of a neighbour asks him to be a friend', async () => {
  const player = await atMenu();
  const { Scut } = await import('../../core/net/Scut');
  Scut.send({ ActionId: 2076, Id: 1 });
  await player.sees('石拳酋长');
  await player.tap('添加好友');
  await player.sees('好友邀请已发送');
  expect(player.world.state.players[0]!.friends.asked).toMatchObject([{ id: 1 }]);
});

test('buttons tell what waits behind them, and go when their offer is over', async () => {
  const player = await atMenu(8);
  const firstRecharge = player.node(`${OVERLAY}/rightLayout`).children[0]!;
  const dotOn = (button: string) => player.isShown(`${button}/sp`);
  const [bag, drawer] = [`${BOARD}/layout/bottomBtnItem`, `${DRAWER}/handle`];
  const seen = () => [dotOn(bag), dotOn(drawer), firstRecharge.active, player.node(MAIL).x];

  // At this level gifts for new features wait.
  expect(player.isShown(`${OVERLAY}/NewFuncIntro/sprite`)).toBe(true);
  await hear(player, { BagRed: true, HasNewMail: true, IsWeekDate: true, FRecharge: 1, MainOpen: false });
  expect([...seen(), firstRecharge.at('sp').active]).toEqual([true, false, true, -30, true]);
  expect(player.isShown(`${OVERLAY}/NewFuncIntro/sprite`)).toBe(false);

  // The open drawer shows its buttons; the closed one says that there is something in it.
  await player.tap(`${drawer}/button`);
  await player.wait(0.4);
  expect(seen()).toEqual([true, true, true, -30]);
  expect(player.node(`${DRAWER}/nodeList`).worldBox.x).toBeGreaterThanOrEqual(960);

  const nothing = {
    BagRed: false,
    HasNewMail: false,
    IsWeekDate: false,
    IsHasNewDailyTask: false,
    IsNewActTask: false,
  };
  await hear(player, { ...nothing, FRecharge: 2 });
  expect(seen()).toEqual([false, false, false, -80]);
  await player.tap(`${MAIL}/handle`);
  await player.wait(0.6);
  expect(player.node(MAIL).x).toBe(-30);
});

test('each place makes its own of the news', () => {
  const quiet = { FRecharge: 0, DateAct: 0, ServerAct: 0, Fund: 0 } as RedItems;
  const values = (feature: number, news: Partial<RedItems>) =>
    [redValue, drawerRedValue].map((rule) => rule(feature, { ...quiet, ...news }));
  expect(values(3, { FriendRed: true })).toEqual([1, 0]);
  expect(values(3, { Wish: true })).toEqual([0, 1]);
  expect(values(12, { FRecharge: 2 })).toEqual([2, 1]);
  expect(values(16, { DateAct: 2 })).toEqual([2, 0]);
  expect([0, 1, 2].map((Fund) => values(26, { Fund }))).toEqual([
    [0, 2],
    [1, 0],
    [1, 1],
  ]);
  expect(values(1, {})).toEqual([0, 0]);
});

test('whoever has no legion stays at home, and whoever is too young for one hears it', async () => {
  const player = await atMenu(28);
  await player.tap('兵团战场');
  await player.sees('请先加入兵团!');
  const { CommonData } = await import('../../core/CommonData');
  CommonData.getPlayerInfo()!.Level = 3;
  const legion = player.node(`${BOARD}/layout`).children.find((button) => player.texts(button)[0] === '兵团');
  await player.tap(legion!);
  await player.sees('您的等级未到达7级，无法进入');
});

test('the world boss opens and closes by the clock', async () => {
  const player = await atMenu();
  const { CommonData } = await import('../../core/CommonData');
  const { loadPrefab } = await import('#engine');
  const button = (await player.during(loadPrefab('prefabs/upBtnItem'))).create();
  player.node('Canvas').add(button);
  Object.assign(CommonData, { _bossState: 1, _timeforBossBattle: 61, _timeforBossBattleEnd: 302 });
  button.need<upBtnItem>('upBtnItem').init(17, CommonData._redItems!);
  const sign = () => player.texts(button.at('xuanzhang'));

  await player.wait(1.1);
  expect(sign()).toEqual(['距离开始', '00:01:00']);
  await player.wait(1);
  expect(sign()).toEqual(['距离开始', '00 :00 :59']);
  await player.wait(59);
  expect(sign()).toEqual(['距离结束', '00:05:01']);
  expect(button.at('xuanzhang/time').get<Label>('Label')?.color).toBe('#81ff3d');
  await player.wait(1);
  expect(button.at('xuanzhang/time').get<Label>('Label')?.color).toBe('#cb2d2d');
  // What comes then the server tells, though not at once.
  await player.wait(298);
  player.world.refuse(2001, '请稍后再试');
  await player.wait(3);
  expect(sign()).toEqual(['距离结束', '00 :00 :00']);
  await player.wait(5);
  expect(sign()).toEqual(['距离结束', expect.stringMatching(/^23:4/)]);
});

test('the bar at the top knows the player, and leads to his VIP level', async () => {
  const player = await atMenu();
  await hear(player, {});
  const { CommonData } = await import('../../core/CommonData');
  const bar = player.component<playerInfomationForMain>(BAR, 'playerInfomationForMain');
  bar.show_HeadLayer({
    ...CommonData.getPlayerInfo()!,
    CE: 1234567,
    Level: 12,
    Exp: 30,
    NextExp: 120,
    VipLv: 7,
  });
  await player.wait(0.1);
  const head = player.node(`${BAR}/userHead`);
  expect(player.texts(head)).toEqual(['1,234,567', 'LV.12', 'VIP', '7']);
  expect(head.at('experience').get<ProgressBar>('ProgressBar')?.progress).toBe(0.25);
  expect(head.at('head/player/vipBg').get<Sprite>('Sprite')?.image).toBe('vipBg/huiyundt_2');
  await player.tap(head.at('vip'));
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2244 });
  await player.sees('1级会员特权');
});
