import { expect, test } from 'vitest';
import { arriveHome, comeBackAfter } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const VISITOR = 'Canvas/Home_amphibious_scene/view/contentFirst/lingqutili';
const ROSES = 'Canvas/loadNode/flowerBox';
const INVITATION = 'Canvas/loadNode/groupInvite';

/** What the tribe of the running game is known by in the world. */
const tribe = (player: Player) => player.world.state.players[0]!;

/** The town hears anew what is going on. */
async function refresh(player: Player): Promise<void> {
  const { Scut } = await import('../../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2001 }));
  await player.wait(1);
}

test('the stamina of the monthly card comes by balloon, once', async () => {
  const player = await arriveHome();
  tribe(player).visitors.cardEnd = player.host.now() / 1000 + 86400;
  await refresh(player);
  expect(player.isShown(VISITOR)).toBe(true);
  expect(player.isShown(`${VISITOR}/tili`)).toBe(false);
  await player.wait(5);
  player.world.refuse(2094, '今天已经领取过了');
  await player.tap(`${VISITOR}/tili`);
  await player.sees('今天已经领取过了');
  expect(player.isShown(`${VISITOR}/tili`)).toBe(true);
  await player.tap(`${VISITOR}/tili`);
  await player.sees('成功领取体力60点');
  await player.wait(6);
  const { y } = player.node(VISITOR);
  expect(y).toBeGreaterThan(640);

  tribe(player).visitors.staminaDay = 0;
  await refresh(player);
  expect(player.node(VISITOR).y).toBe(y);
});

test('whoever has gone to another scene reads there what the balloon has brought', async () => {
  const player = await arriveHome();
  tribe(player).visitors.cardEnd = player.host.now() / 1000 + 86400;
  await refresh(player);
  await player.wait(5);
  const { CommonData } = await import('../../../core/CommonData');
  player.world.delay = 2;
  await player.tap(`${VISITOR}/tili`);
  player.world.delay = 0;
  CommonData.onNewShowNextScene('BagScene');
  await player.arrivesIn('BagScene');
  await player.sees('成功领取体力60点');
  expect(CommonData.getPlayerInfo()?.Sp).toBe(tribe(player).person.Sp);
});

test('a visitor whose stamina has come without an answer leaves', async () => {
  const player = await arriveHome();
  tribe(player).visitors.cardEnd = player.host.now() / 1000 + 86400;
  await refresh(player);
  await player.wait(5);
  const { person, visitors } = tribe(player);
  for (let time = 0; time < 3; time += 1) player.world.damage(2094, '', 500);
  await player.tap(`${VISITOR}/tili`);
  Object.assign(visitors, { staminaDay: person.day });
  await player.sees('服务器没有回应');
  await player.wait(1);
  expect(player.isShown(`${VISITOR}/tili`)).toBe(false);
});

test('a visitor who comes at the last moment turns round on his way', async () => {
  const player = await arriveHome();
  const { CommonData } = await import('../../../core/CommonData');
  const { getTili } = await import('./getTili');
  const home = CommonData.getBuildingInfo()!;
  player
    .node(VISITOR)
    .need(getTili)
    .show_mc({ ...home, MCEndTimeStamp: home.TimeStamp + 2 });
  await player.wait(8);
  expect(player.isShown(`${VISITOR}/tili`)).toBe(false);
  expect(player.node(VISITOR).y).toBeGreaterThan(640);
});

test('what waits for a player comes one after the other', async () => {
  const player = await arriveHome();
  tribe(player).visitors.roses = [{ HeadId: 1, HeadPic: '', GoodsId: 4001, Id: 7, Name: '小花', Num: 1 }];
  tribe(player).person.CityGuideItems = [4];
  await comeBackAfter(player, 24);
  const [days, building] = ['Canvas/loadNodeT/VIPExpLayer', 'Canvas/loadNode/bulidunlockNode'];
  const shown = () => [days, ROSES, building].filter((popup) => player.isShown(popup));
  await player.wait(5);
  expect(shown()).toEqual([ROSES]);
  await player.tap(`${ROSES}/bg/ok`);
  await player.wait(5);
  expect(shown()).toEqual([days]);
  await player.tap(`${days}/box/close`);
  await player.wait(2);
  expect(shown()).toEqual([building]);
});

test('roses are shown one after the other until the player has thanked for all', async () => {
  const player = await arriveHome();
  const gift = { HeadId: 1, HeadPic: '', GoodsId: 4001 };
  tribe(player).visitors.roses = [
    { ...gift, Id: 7, Name: '<b>小花', Num: 1 },
    { ...gift, Id: 8, Name: '阿力', Num: 3 },
  ];
  // They do not disturb the tutorial.
  const { CommonData } = await import('../../../core/CommonData');
  CommonData._isNeedGuid = true;
  await refresh(player);
  expect(player.isShown(ROSES)).toBe(false);
  CommonData._isNeedGuid = false;
  await refresh(player);
  const shown = () => player.texts(player.node(ROSES)).join('|');
  expect(shown()).toContain('<b>小花 送给你 9 朵 玫瑰');
  expect(shown()).not.toContain('x1');
  await player.tap(`${ROSES}/bg/ok`);
  await player.wait(1);
  expect(shown()).toContain('阿力 送给你 9 朵 玫瑰');
  expect(shown()).toContain('x3');
  await player.tap(`${ROSES}/bg/ok`);
  await player.wait(1);
  expect(player.isShown(ROSES)).toBe(false);
  expect(tribe(player).visitors.roses).toEqual([]);
});

test('a legion invites, and takes no for an answer', async () => {
  const player = await arriveHome();
  tribe(player).person.Level = 7;
  await refresh(player);
  await player.sees('【山谷】山谷兄弟会');
  await player.tap('拒绝');
  expect(player.isShown(INVITATION)).toBe(false);
  await refresh(player);
  expect(player.isShown(INVITATION)).toBe(false);

  tribe(player).membership.refusalDay = 0;
  await refresh(player);
  await player.tap('加入');
  await player.sees('您已加入兵团');
  await player.wait(1);
  expect(player.isShown(INVITATION)).toBe(false);
  const { CommonData } = await import('../../../core/CommonData');
  expect(CommonData.getPlayerInfo()?.GroupId).toBe(1);
});

test('an invitation waits for the end of a tutorial, and lies below the panel that the player is at', async () => {
  const player = await arriveHome();
  const { GuideMgr } = await import('../../../newGuide/GuideMgr');
  const { person, stamina } = tribe(player);
  person.Level = 7;
  stamina.spent = 200;
  GuideMgr.ins!.isGuiding = true;
  await refresh(player);
  expect(player.texts()).not.toContain('【山谷】山谷兄弟会');
  GuideMgr.ins!.isGuiding = false;
  await player.sees('【山谷】山谷兄弟会');

  const { KovData } = await import('../../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/huodLayer', null));
  await player.tap('Canvas/loadNode/huodLayer/box/wheels');
  await player.wait(0.5);
  await refresh(player);
  await player.tap('Canvas/loadNode/activityType2/box/pages/actRouletteLayer/wheel1/spin');
  await player.wait(1);
  expect(player.world.requests.some(({ ActionId }) => ActionId === 2268)).toBe(true);
});

test('an invitation comes back to a player who could not join', async () => {
  const player = await arriveHome();
  tribe(player).person.Level = 7;
  await refresh(player);
  await player.sees('【山谷】山谷兄弟会');
  player.world.refuse(2105, '兵团已满');
  await player.tap('加入');
  await player.sees('兵团已满');
  await player.wait(1);
  await player.tap('加入');
  await player.sees('您已加入兵团');
});

test('dates are for players from level 8 on', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../../core/KovData');
  const { CommonData } = await import('../../../core/CommonData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/yuehuiActivity', null));
  await player.tap('前往');
  await player.sees('功能还未开启');
  CommonData.getPlayerInfo()!.Level = 8;
  await player.tap('前往');
  await player.arrivesIn('NewGoodFirends');
  await player.until('the dates', () => player.world.requests.some(({ ActionId }) => ActionId === 2045));
});
