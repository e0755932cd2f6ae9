import { expect, test } from 'vitest';
import { allRows } from '../../sandbox/rows';
import type { Player as Tribe } from '../../sandbox/state';
import { arriveHome } from '../../test/arrive-home';
import { centre } from '../../test/eyes';
import { FakeShell } from '../../test/fake-shell';
import { comeToMidnight } from '../../test/midnight';
import type { Device, Player } from '../../test/play';
import type { ShopName } from '../core/CommonData/shop';
import type { ShopPage } from './ShopPage';

const SHOP = 'Canvas/NewShopScene';
const DIALOG = `${SHOP}/newInfoRmation`;
const BUY = `${DIALOG}/box/buy`;
const FOOT = `${SHOP}/shopLayer/stall/foot`;
const BACK = 'Canvas/loadNodeB/headBarTemplate1/back_BT';
const REWARD = 'Canvas/loadNodeT/rewardedBox';

let player: Player;
let tribe: Tribe;

async function settle(device?: Device): Promise<void> {
  player = await arriveHome(device);
  tribe = player.world.state.players[0]!;
  Object.assign(tribe.person, { Coin: 100_000, Money: 1000, FriendlyValue: 500, DFCoin: 500, LMCoin: 500 });
  const { Scut } = await import('../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2001 }));
}

/** Goes to a shop as other screens lead there. */
async function enter(shop: ShopName): Promise<void> {
  const { CommonData } = await import('../core/CommonData');
  CommonData.goToShop(shop);
  await player.arrivesIn('NewShopScene');
  await player.wait(0.5);
}

const tab = (index: number, page = 'shopLayer') => player.tap(`${SHOP}/${page}/tabs/${index}`);
const goods = (page = 'shopLayer') => player.component<ShopPage>(`${SHOP}/${page}`, 'ShopPage').currentArray;
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);

async function closeReward(): Promise<void> {
  await player.until('the reward', () => player.isShown(REWARD));
  await player.wait(1);
  await player.tapAt(480, 320);
  await player.until('the end of the reward', () => !player.isShown(REWARD));
}

test('an afternoon in the general store: some wood, then all of it', async () => {
  await settle();
  await player.tap('Canvas/Home_amphibious_scene/view/contentFirst/8');
  await player.arrivesIn('NewShopScene');
  await player.sees('木材');
  await player.wait(0.1);
  const { Price = 0, Count = 0, BuyLimit = 0 } = goods()[0] ?? {};
  const { Coin, Wood } = { ...tribe.person };

  await player.tap('木材');
  await player.wait(0.3);
  await player.tap(`${DIALOG}/box/amount/add`);
  await player.tap(BUY);
  await closeReward();
  expect([tribe.person.Coin, tribe.person.Wood]).toEqual([Coin - 2 * Price, Wood + 2 * Count]);
  await player.sees(`2/${BuyLimit}`);

  await player.tap('木材');
  await player.wait(0.3);
  await player.types(`${DIALOG}/box/amount/count`, '99');
  await player.tap(BUY);
  await closeReward();
  expect(tribe.person.Wood).toBe(Wood + BuyLimit * Count);

  await player.tap('木材');
  await player.wait(0.3);
  expect(player.isShown(DIALOG)).toBe(false);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
});

test('new goods are free once; a tap too many at the same place pays nothing', async () => {
  await settle();
  await enter('general');
  const before = goods().map(({ GoodsId }) => GoodsId);
  const { x, y } = player.node(`${FOOT}/free`).toScreen();
  await player.tapAt(x, y);
  await player.tapAt(x, y);
  await player.wait(0.3);
  await player.tapAt(x, y);
  await player.wait(0.3);
  expect(goods().map(({ GoodsId }) => GoodsId)).not.toEqual(before);
  expect([sent(2233).length, tribe.person.Money]).toEqual([1, 1000]);
  await player.tap(`${FOOT}/paid`);
  await player.wait(0.1);
  await player.tap(`${FOOT}/paid`);
  await player.wait(0.3);
  expect(tribe.person.Money).toBe(980);
});

test('a double tap on goods shows them, and buys nothing', async () => {
  await settle();
  await enter('general');
  // The button that buys comes up where these lie.
  const shelves = player.node(`${SHOP}/shopLayer/stall/scrollView/view/content`);
  const { x, y } = centre(shelves.children[1]!.children[1]!);
  await player.tapAt(x, y);
  await player.wait(0.1);
  await player.tapAt(x, y);
  await player.wait(0.3);
  expect([player.isShown(DIALOG), sent(2232)]).toEqual([true, []]);
});

test('nobody buys old goods while new ones are on their way', async () => {
  await settle();
  await enter('general');
  player.world.delay = 1;
  await player.tap(`${FOOT}/free`);
  await player.tap('木材');
  expect(player.isShown(DIALOG)).toBe(true);
  await player.wait(1.2);
  expect(player.isShown(DIALOG)).toBe(false);
});

test('diamonds are spent after a question, and once, however often a player taps on a slow line', async () => {
  await settle();
  await enter('mall');
  await player.tap('建材礼包');
  await player.wait(0.3);
  const { Price = 0 } = goods('rmbShopLayer')[0] ?? {};
  await player.tap(`${DIALOG}/box/amount/add`);
  expect(player.texts(player.node(BUY))).toContain(String(2 * Price));
  await player.tap(BUY);
  await player.sees(`确定要消耗 ${2 * Price} 钻石？`);
  await player.tap(`${DIALOG}/spendMoneyMindBox/content/noMind`);
  player.world.delay = 2;
  await player.tap(`${DIALOG}/spendMoneyMindBox/content/ok`);
  await player.tap(BUY);
  await player.tap(BUY);
  await closeReward();
  await player.wait(3);
  expect([tribe.person.Money, sent(2232).length]).toEqual([1000 - 2 * Price, 1]);
});

test.each([
  { scene: 'Home_tribal_scene', seconds: 0.5 },
  { scene: 'NewArena', seconds: 2 },
] as const)('who is on his way to $scene, or there, sees what he has bought', async ({ scene, seconds }) => {
  await settle();
  await enter('general');
  await player.tap('木材');
  await player.wait(0.3);
  player.world.delay = seconds;
  await player.tap(BUY);
  const { CommonData } = await import('../core/CommonData');
  CommonData.onNewShowNextScene(scene);
  await player.arrivesIn(scene);
  await closeReward();
  await player.wait(5);
  expect(player.isShown(REWARD)).toBe(false);
});

test('what is bought while another shop is still to come is bought where it stands', async () => {
  await settle();
  await enter('general');
  const { Price = 0, GoodsId } = goods()[0] ?? {};
  player.world.delay = 2;
  await tab(1);
  await tab(3);
  await player.tap('木材');
  await player.tap(BUY);
  await closeReward();
  await player.wait(3);
  expect(sent(2232)).toEqual([{ Type: '2', GoodsId: String(GoodsId), Count: '1' }]);
  expect(tribe.person.Coin).toBe(100_000 - Price);
  expect(player.texts(player.node(SHOP))).toContain('高级技能书');
});

test('a refusal leaves the player where he is, with a way out and another try', async () => {
  await settle();
  player.world.refuse(2231, '请先加入兵团');
  await enter('legion');
  await player.sees('请先加入兵团');
  await tab(2);
  await player.sees('基因');
  player.world.refuse(2231, 'not now');
  await tab(1);
  await player.sees('not now');
  await player.tap('基因');
  await player.wait(0.3);
  await player.tap(BUY);
  await player.sees('请先加入兵团');
  expect(sent(2232)).toMatchObject([{ Type: '4' }]);

  await player.tap(`${DIALOG}/box/close`);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
});

test('what is left shows also where the answer to a purchase leaves out the player', async () => {
  await settle();
  await enter('general');
  await player.tap('木材');
  await player.wait(0.3);
  const Data = { Items: goods(), getGoods: [] };
  player.world.damage(2232, JSON.stringify({ ErrorCode: 0, ActionId: 2232, Data }));
  tribe.person.Coin = 357;
  await player.tap(BUY);
  await player.sees('357');
});

test('an offer that was sold out elsewhere closes with its refusal, any other one stays', async () => {
  await settle();
  await enter('general');
  player.world.refuse(2233, 'no new goods');
  await player.tap(`${FOOT}/free`);
  await player.sees('no new goods');
  await player.tap('木材');
  await player.wait(0.3);
  await player.tap(`${DIALOG}/box/amount/add`);
  player.world.refuse(2232, 'not now');
  await player.tap(BUY);
  await player.sees('not now');
  await player.wait(0.5);
  expect(player.texts(player.node(`${DIALOG}/box/amount/count`))).toEqual(['2']);
  const { GoodsId, BuyLimit } = goods()[0]!;
  tribe.shops.bought[Math.floor(GoodsId / 1000)] = { period: String(tribe.person.day), count: BuyLimit };
  await player.tap(BUY);
  await player.sees('今日购买次数已用完');
  await player.wait(0.5);
  await player.sees(`${BuyLimit}/${BuyLimit}`);
  expect(player.isShown(DIALOG)).toBe(false);
});

test('at midnight other goods come, also while the player looks at something else', async () => {
  await settle();
  await enter('general');
  for (let hour = 0; hour < 4; hour += 1) player.leaves(3400);
  await player.tap('木材');
  await player.wait(0.3);
  const before = goods().map(({ GoodsId }) => GoodsId);
  player.leaves(1000);
  await player.wait(1.5);
  expect(player.isShown(DIALOG)).toBe(false);
  expect(goods().map(({ GoodsId }) => GoodsId)).not.toEqual(before);
});

test('who looks at an offer can go on until its day is over, also with a clock that is ahead', async () => {
  await settle();
  await enter('general');
  comeToMidnight(player);
  player.leaves(0, 45);
  await player.tap('木材');
  await player.wait(25);
  expect(player.isShown(DIALOG)).toBe(true);
  await player.wait(60);
  expect(player.isShown(DIALOG)).toBe(false);
});

test('the stranger on the board waits while the player looks into other shops', async () => {
  await settle();
  const tiles = allRows('CopyGridData').filter(({ mapid }) => mapid === 3);
  const stranger = tiles.find(({ type }) => type === 5)!;
  const way = [2, 1].map(
    (steps) => tiles.find(({ posx, posy }) => posx === stranger.posx - steps && posy === stranger.posy)!.Id,
  );
  Object.assign(tribe.board, { copy: 3, position: way[1], path: way, done: way });
  const { CommonData } = await import('../core/CommonData');
  CommonData._curEnterCopyId = 3;
  CommonData.onNewShowNextScene('Copy');
  await player.arrivesIn('Copy');
  await player.until('the board', () => !player.isShown('Canvas/CopyShowLayer'));
  await player.tap('Canvas/btnLayer/btn/diceBtn');
  await player.tap('Canvas/boxLayer/universalDiceBox/bg/one/face1');
  await player.arrivesIn('NewShopScene');
  await player.sees('神秘商店');
  expect(player.isShown(`${FOOT}/free`) || player.isShown(`${FOOT}/next`)).toBe(false);
  const offers = goods().map(({ GoodsId }) => GoodsId);
  expect(offers).toHaveLength(6);

  await player.tap(`${SHOP}/shopLayer/stall/scrollView/view/content/shelf/card`);
  await player.wait(0.3);
  await player.tap(BUY);
  await closeReward();
  expect([sent(2073).length, goods()[0]?.BuyCount]).toEqual([2, 1]);

  // He may not answer; what was paid is gone from the bar all the same.
  const { Coin, Money } = tribe.person;
  player.world.refuse(2073, 'not now');
  await player.tap(player.node(`${SHOP}/shopLayer/stall/scrollView/view/content/shelf`).children[1]!);
  await player.wait(0.3);
  await player.tap(BUY);
  await closeReward();
  const paid = CommonData.getPlayerInfo();
  expect([paid?.Coin, paid?.Money]).toEqual([tribe.person.Coin, tribe.person.Money]);
  expect([paid?.Coin, paid?.Money]).not.toEqual([Coin, Money]);

  await player.tap('Canvas/loadNodeB/headBarTemplate1/layoutNode/playerShowItem/add');
  await player.sees('精英商城');
  await player.wait(1);
  await player.tap(BACK);
  await player.sees('神秘商店');
  expect(goods().map(({ GoodsId }) => GoodsId)).toEqual(offers);
  await player.tap(BACK);
  await player.arrivesIn('Copy');
});

test('coupons for real money come with their bonus', async () => {
  const shell = new FakeShell();
  await settle({ shell });
  shell.files.add('3.txt');
  await enter('coupons');
  await player.tap('1280点券');
  await player.until('the store', () => shell.payments.length > 0);
  expect(player.isShown(DIALOG)).toBe(false);
  await player.tap('1280点券');
  shell.endPayment();
  await closeReward();
  await player.wait(1);
  expect([tribe.person.Ticket, shell.payments.length, sent(2258).length]).toEqual([1408, 1, 1]);
  const { CommonData } = await import('../core/CommonData');
  expect(CommonData.getPlayerInfo()?.Ticket).toBe(1408);
});
