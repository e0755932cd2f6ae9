import { expect, test } from 'vitest';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import { FakeShell } from '../../../test/fake-shell';
import type { Player } from '../../../test/play';

const CENTRE = 'Canvas/activityCenterScene';
const TITLE = `${CENTRE}/panel/title/text`;

const CONTENT = 'scrollView/view/content';
/** In the bar above; it leads to the shop. */
const PLUS = `${CENTRE}/playerInfomationForGround/nodeList/playerShowItem/add`;
const BARGAINS = `${CENTRE}/panel/rightNode/9/${CONTENT}`;

/** Comes in from the town, at the page with the chests of the first days. */
async function enterCentre(player?: Player): Promise<Player> {
  player ??= await arriveHome();
  player.world.state.players[0]!.person.Level = 12;
  await player.tap('Canvas/loadNodeB/playerInfomationForMain/userHead/activities');
  await player.arrivesIn('activityCenterScene');
  await player.until('the chests', () => player.isShown(chest(1, 0)));
  await player.wait(0.1);
  return player;
}

const title = (player: Player) => player.texts(player.node(TITLE))[0];
const chest = (activity: number, row: number) =>
  `${CENTRE}/panel/rightNode/${activity}/${CONTENT}/${row}/${row % 2 ? 'right' : 'left'}/bxNode`;
const asked = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);

test('a player opens his chests, each once, however slow the line is', async () => {
  const player = await enterCentre();
  const tribe = player.world.state.players[0]!;
  const { Coin } = tribe.person;
  player.world.delay = 2;
  await player.tap(chest(1, 0));
  await player.tap(chest(1, 0));
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(asked(player, 2101)).toEqual([{ Id: '1001', ActId: '1' }]);
  expect(tribe.person.Coin).toBe(Coin + 5000);
  player.world.delay = 0;
  await player.wait(2);
  await player.tap('Canvas/loadNodeT/rewardedBox');
  await player.wait(1);
  await player.tap(chest(1, 0));
  await player.sees('已经领取过了');
  await player.tap(chest(1, 1));
  await player.sees('还未达成');
  expect(asked(player, 2101)).toHaveLength(1);
});

test('a chest opens also when the line broke and the player has turned to another page', async () => {
  const player = await enterCentre();
  player.world.offline = true;
  await player.tap(chest(1, 0));
  player.world.offline = false;
  await player.tap('等级之路');
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(player.world.state.players[0]!.activities.claimed).toEqual([1001]);
  await player.until('the page', () => title(player) === '等级之路');
});

test('whoever has gone on to the shop sees there what his chest has held', async () => {
  const player = await enterCentre();
  player.world.delay = 2;
  await player.tap(chest(1, 0));
  await player.tap(PLUS);
  await player.arrivesIn('NewShopScene');
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  const { CommonData } = await import('../../core/CommonData');
  expect(CommonData.getPlayerInfo()?.Coin).toBe(player.world.state.players[0]!.person.Coin);
});

test('the page that shows is that of the chosen activity, whatever comes late or is refused', async () => {
  const player = await enterCentre();
  player.world.delay = 2;
  await player.tap('等级之路');
  await player.tap('战力之路');
  await player.wait(0.5);
  expect(title(player)).toBe('七日好礼');
  await player.until('the page', () => title(player) !== '七日好礼');
  expect([title(player), player.isShown(chest(4, 0)), player.isShown(chest(3, 0))]).toEqual([
    '战力之路',
    true,
    false,
  ]);

  player.world.delay = 0;
  await player.wait(0.5);
  player.world.refuse(2065, '太忙了');
  await player.tap('等级之路');
  await player.sees('太忙了');
  await player.wait(0.5);
  expect(title(player)).toBe('战力之路');
  await player.tap('等级之路');
  await player.until('the page', () => title(player) === '等级之路');
});

test('a path goes on at the first chest that is still closed, and what was opened stays open', async () => {
  const player = await enterCentre();
  const tribe = player.world.state.players[0]!;
  tribe.person.Level = 30;
  tribe.activities.claimed = [3001, 3002, 3003, 3004, 3005];
  await player.tap('等级之路');
  await player.wait(0.5);
  await player.tap(chest(3, 5));
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(asked(player, 2101)).toEqual([{ Id: '3006', ActId: '3' }]);
  expect(player.node(`${chest(3, 4)}/bxSp`).need('Sprite')).toMatchObject({ image: 'hydbx/open3' });
});

test('a centre without activities asks for them again, after growing pauses', async () => {
  const player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  CommonData._actCenterIndex = 7;
  const Data = { Id: 0, Item: [], getGoods: [] };
  const empty = JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: 2065, Data });
  player.world.refuse(2065, '太忙了');
  await player.opens('activityCenterScene');
  await player.sees('太忙了');
  player.world.damage(2065, empty);
  await player.sees('现在没有活动');
  await player.wait(5);
  expect(asked(player, 2065)).toHaveLength(2);
  await player.until('the page', () => title(player) === '小额礼包');
  expect(player.texts()).not.toContain('现在没有活动');
  await player.wait(60);
  expect(asked(player, 2065)).toEqual([{ Id: '7' }, { Id: '7' }, { Id: '7' }]);

  // And then all of them end.
  for (let reply = 0; reply < 2; reply += 1) player.world.damage(2065, empty);
  await player.tap('等级之路');
  await player.sees('现在没有活动');
  expect(player.texts()).not.toContain('小额礼包');
});

test('the centre begins with what the server tells of, also where packs come with every reply', async () => {
  const player = await arriveHome();
  const { Scut } = await import('../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2065, Id: 9 }));
  const { Data: days } = await player.during(Scut.ask({ ActionId: 2065, Id: 1 }));
  const packs = Data.Item.find(({ Id }) => Id === 9)?.Act8Item;
  const none = { Items: [], HotItems: [] };
  const Item = days.Item.map((entry) => ({ ...entry, Act8Item: entry.Id === 9 ? packs : none }));
  const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2065, Data: { ...days, Item } };
  player.world.damage(2065, JSON.stringify(reply));
  await enterCentre(player);
  expect(title(player)).toBe('七日好礼');
});

test('when an activity has ended, the centre goes on with another one', async () => {
  const player = await enterCentre();
  const { deeds, activities } = player.world.state.players[0]!;
  deeds.ever.visits = 8;
  activities.claimed = [1, 2, 3, 4, 5, 6, 7].map((day) => 1000 + day);
  await player.tap(chest(1, 0));
  await player.sees('活动已经结束');
  await player.until('another page', () => title(player) === '等级之路');
  expect(player.texts(player.node(`${CENTRE}/${CONTENT}`))).not.toContain('七日好礼');
});

test('a phone buys a pack once for two taps, and the page counts it', async () => {
  const shell = new FakeShell();
  const player = await enterCentre(await arriveHome({ shell }));
  shell.files.add('3.txt');
  await player.tap('小额礼包');
  await player.sees('0/2');
  const card = player.node(`${CENTRE}/panel/rightNode/7/${CONTENT}`).children[1]!;
  await player.tap(card.at('buy'));
  await player.tap(card.at('buy'));
  await player.until('the payment', () => shell.payments.length > 0);
  const tribe = player.world.state.players[0]!;
  const { Libattery } = tribe.person;
  shell.endPayment();
  await player.sees('1/2');
  expect(asked(player, 1040)).toEqual([{ ProductId: '7002' }]);
  expect(tribe.person.Libattery).toBe(Libattery + 2);
});

test('a bargain costs the diamonds that it shows, once', async () => {
  const player = await enterCentre();
  const tribe = player.world.state.players[0]!;
  tribe.person.Money = 1000;
  await player.tap('限定礼包');
  await player.sees('热销');
  await player.tap('成长');
  await player.wait(0.1);

  const buy = async () => {
    await player.tap(player.node(BARGAINS).children[0]!.at('buy'));
    await player.sees('120 钻石？');
    await player.wait(0.5);
    await player.tap('确定');
  };
  await buy();
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect([asked(player, 2101), tribe.person.Money]).toEqual([[{ Id: '9001', ActId: '9' }], 880]);
  // The player stays at the tab that he has chosen.
  expect(player.texts(player.node(BARGAINS))).toContain('勤学礼包');
  expect(player.node(BARGAINS).children[0]!.at('mask').shown).toBe(true);
});

test('when the time of a bargain is over, nobody pays for it any more', async () => {
  const player = await arriveHome();
  // On Friday evening, a minute before midnight.
  await comeBackAfter(player, 4 - 1 / 60);
  await enterCentre(player);
  await player.tap('限定礼包');
  await player.sees('热销');
  await player.tap('综合');
  await player.wait(0.1);
  const [pack] = player.node(BARGAINS).children;
  expect(player.texts(pack)).toContain('建材礼包');

  player.world.delay = 3;
  await player.until('the end', () => pack!.at('mask').shown, 60);
  await player.until('the next list', () => !player.texts(player.node(BARGAINS)).includes('建材礼包'));
  // At the end of the bargain, and as a new day has begun.
  expect(asked(player, 2065)).toHaveLength(4);
  expect(asked(player, 2101)).toEqual([]);
});

test('when the week of the little packs is over, they close until the server tells of the next one', async () => {
  const player = await enterCentre();
  const { tables } = await import('../../core/tables/tables');
  const { clock } = await import('#engine');
  const row = Object.values(tables.actZX2Data).find((one) => one?.actid === 701)!;
  const { enddate } = row;
  row.enddate = 25569 + (clock.now() / 1000 + 4 + 8 * 3600) / 86400;
  await player.tap('小额礼包');
  await player.sees('剩余时间');
  player.world.delay = 2;
  const card = () => player.node(`${CENTRE}/panel/rightNode/7/${CONTENT}`).children[0]!;
  await player.until('the end', () => card().at('mask').shown);
  await player.until('the next week', () => !card().at('mask').shown);
  expect(player.texts()).not.toContain('剩余时间');
  await player.wait(10);
  expect(asked(player, 2065)).toHaveLength(3);
  row.enddate = enddate;
});

test('whoever goes to the shop comes back to the page that he has left', async () => {
  const player = await enterCentre();
  const goAndComeBack = async (way: string): Promise<void> => {
    await player.tap(way);
    await player.arrivesIn('NewShopScene');
    const back = 'Canvas/loadNodeB/headBarTemplate1/back_BT';
    await player.until('the way back', () => player.isShown(back));
    await player.tap(back);
    await player.arrivesIn('activityCenterScene');
    await player.until('the page', () => title(player) !== '活动中心');
  };
  await player.tap('每日充值');
  await player.sees('去充值');
  await goAndComeBack('去充值');
  expect(title(player)).toBe('每日充值');

  // The bar above leads there, too.
  await player.tap('限定礼包');
  await player.sees('热销');
  await goAndComeBack(PLUS);
  expect(title(player)).toBe('限定礼包');
});
