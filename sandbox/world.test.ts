import { beforeEach, describe, expect, test } from 'vitest';
import {
  type BagContent,
  type BattleData,
  type BuildingInfo,
  type ChannelOrder,
  type EnterServerReply,
  ErrorCode,
  type LoginReply,
  type PlayerRecord,
  type RosterReply,
} from '../src/core/records';
import { addTotem } from './features/totems';
import { enterGame, Line } from './line';
import { monsters } from './monsters';
import { developerAccount } from './settings';
import { readState } from './state';
import { jump } from './tables/SkipData';
import { floors } from './tables/tower-floors';
import { TestWorld } from './test-world';
import { ConnectionLost } from './world';

const start = Date.UTC(2024, 4, 1, 10) / 1000;

let kept: string | null;
let world: TestWorld;

const newWorld = (developer = false) =>
  new TestWorld(start, {
    developer,
    load: () => (kept === null ? null : readState(kept)),
    save: (text) => {
      kept = text;
    },
  });

beforeEach(() => {
  kept = null;
  world = newWorld();
});

/** Lines to it go on after a restart. */
const server: Pick<TestWorld, 'answer'> = { answer: (request) => world.answer(request) };

const enter = () => enterGame(world, 'stone1', 'secret1');

describe('the protocol', () => {
  test('takes only what is signed with the key, whole and unchanged', async () => {
    const line = new Line(world, 'login');
    const account = { UserName: 'stone1', Pwd: 'secret1' };
    const good = line.encode(1005, account);
    for (const bad of [
      line.encode(1005, account, 'another key'),
      good.replace('stone1', 'stone2'),
      good.slice(3),
      good.slice(0, 60),
      '?d=%',
      '',
    ]) {
      expect(await line.post(bad)).toMatchObject({ ErrorCode: 1, Data: null });
    }
    expect(world.state.accounts).toHaveLength(0);
    expect(await line.post(good)).toMatchObject({ ErrorCode: 0, ActionId: 1005 });
  });

  test('tells a stranger, a lost session and a second login apart', async () => {
    world.settle('stone1', 'secret1', '阿石');
    expect((await new Line(world, 'game').refusal(2001))[0]).toBe(ErrorCode.notLoggedIn);

    const first = await enter();
    const second = await enter();
    expect((await first.refusal(2001))[0]).toBe(ErrorCode.loggedInElsewhere);
    await second.ask(2001);
    world.endSessions();
    expect((await second.refusal(2001))[0]).toBe(ErrorCode.sessionLost);
  });

  test('carries a request out once, however often it arrives', async () => {
    const [player, game] = await world.enter('stone1', '阿石');
    const before = player.person.Money;
    const body = game.encode(2053);
    const first = await game.post(body);
    const paid = before - player.person.Money;
    expect(paid).toBeGreaterThan(0);
    expect(await game.post(body)).toEqual(first);
    expect(player.person.Money).toBe(before - paid);

    for (let request = 0; request < 40; request++) await game.ask(4001);
    expect(await game.post(body)).toMatchObject({ ErrorCode: 1, ErrorInfo: '请求已过期' });
  });
});

describe('accounts', () => {
  test('are registered once and opened with their password', async () => {
    const line = new Line(world, 'login');
    await line.ask(1005, { UserName: 'stone1', Pwd: 'secret1' });
    expect(await line.refusal(1005, { UserName: 'stone1', Pwd: 'other12' })).toEqual([1, '账号已存在']);
    expect(await line.refusal(1005, { UserName: '__proto__', Pwd: 'secret1' })).toEqual([
      1,
      '账号只能含有字母或者数字',
    ]);
    for (const wrong of [
      { UserName: 'stone1', Pwd: 'secret2' },
      { UserName: 'nobody', Pwd: 'secret1' },
      {},
    ]) {
      expect(await line.refusal(1004, wrong)).toEqual([1, '账号或密码错误']);
    }

    const login = await line.open<LoginReply>(1004, { UserName: 'stone1', Pwd: 'secret1' });
    expect(login).toMatchObject({ UserName: 'stone1', Pwd: 'secret1', MyServer: [], LastLoginServer: 1 });
    expect(new Set(login.ServerItem.map((server) => server.Port))).toEqual(new Set([1001, 2001]));
    expect(kept).toContain('stone1');
    expect(kept).not.toContain('secret1');
    expect(JSON.stringify(world.requests)).not.toContain('secret1');
  });

  test.each([
    [1008, { ExId: '__proto__', OtherInfo: '%7B%7D' }, { ExId: '' }],
    [1009, { accountid: 'a1', sessionid: 's1' }, { accountid: 'a1', sessionid: '' }],
    [1012, { PlayerId: 'p1', Ts: '1', PlayerLevel: 1, GameSign: 'c2lnbg==' }, { PlayerId: 'p1' }],
    [1015, { QUid: 'q1', Token: 't1' }, { Token: 't1' }],
  ])('come from a channel by %i, the same one each time', async (action, good, bad) => {
    const line = new Line(world, 'login');
    const first = await line.open<LoginReply>(action, good);
    expect(first.UserName).toBeUndefined();
    expect((await line.open(action, good)).UserId).toBe(first.UserId);
    expect(await line.refusal(action, bad)).toEqual([1, '渠道验证失败']);
  });
});

test('a new player finds a server and a name, settles, and is still there after a restart', async () => {
  world.settle('elder1', 'secret1', '阿石');
  const line = new Line(server, 'login');
  await line.ask(1005, { UserName: 'stone1', Pwd: 'secret1' });
  const { Token } = await line.open<LoginReply>(1004, { UserName: 'stone1', Pwd: 'secret1' });

  const game = new Line(server, 'game');
  expect(await game.refusal(1016, { Token, ServerId: 3 })).toEqual([1, '服务器爆满，请选择其他服务器']);
  expect((await game.refusal(1016, { Token: '', ServerId: 1 }))[0]).toBe(ErrorCode.sessionLost);
  const entered = await game.open<EnterServerReply>(1016, { Token, ServerId: 1 });
  expect(entered).toMatchObject({ IsNeedGuid: 1, Big: 1, Small: 1 });
  expect(entered.Player).toBeUndefined();
  expect(await game.refusal(2001)).toEqual([1, '请先创建角色']);

  const { Name } = await game.ask<{ Name: string }>(1007);
  for (const [name, reason] of [
    ['', '请输入昵称'],
    [' 阿石 ', '昵称已被使用'],
    ['一二三四五六七', '名字太长'],
    ['a\u0007b', '名字含有不能使用的字符'],
  ]) {
    expect(await game.refusal(1006, { NickName: encodeURIComponent(name), HeadId: 1 })).toEqual([1, reason]);
  }
  expect(await game.refusal(1006, { NickName: 'Bo', HeadId: 99 })).toEqual([1, '没有这个角色']);
  const fields = { NickName: encodeURIComponent(Name), HeadId: 2, ServerId: 1 };
  expect(await game.ask(1006, fields)).toMatchObject({ NickName: Name, AdvenId: 2, Level: 1 });
  expect((await game.refusal(1006, fields))[0]).toBe(ErrorCode.hasRole);
  await game.ask(2162, { BigId: 1, SmallId: 1 });

  world = newWorld();
  expect(await game.ask(2001)).toMatchObject({ Player: { NickName: Name, RoleCTime: world.now }, Stage: 1 });
  const again = await line.open(1004, { UserName: 'stone1', Pwd: 'secret1' });
  expect(again).toMatchObject({ MyServer: [1], LastLoginServer: 1 });
});

test.each([
  ['zh', /^1服/, /快乐/],
  ['zh-tw', /^1服/, /快樂/],
  ['en', /^1 \w/, /^\w+$/],
])('notices, servers and proposed names are in the language %s', async (language, server, proposed) => {
  const { body } = await world.answer({
    method: 'GET',
    path: '/houtai/public/api/demo',
    body: '',
    language,
  });
  expect(/\p{Script=Han}/u.test(String(body))).toBe(language !== 'en');
  const login = new Line(world, 'login', language);
  await login.ask(1005, { UserName: 'stone1', Pwd: 'secret1' });
  const { Token, ServerItem } = await login.open<LoginReply>(1004, { UserName: 'stone1', Pwd: 'secret1' });
  expect(ServerItem[0]!.ServerName).toMatch(server);
  const game = new Line(world, 'game', language);
  await game.open<EnterServerReply>(1016, { Token, ServerId: 1 });
  const { Name } = await game.ask<{ Name: string }>(1007);
  expect(Name).toMatch(proposed);
  await game.ask(1006, { NickName: encodeURIComponent(Name), HeadId: 1 });
});

test('stamina comes back with time and can be bought a few times a day', async () => {
  const [player, game] = await world.enter('stone1', '阿石');
  player.person.Sp -= 10;
  world.now += 500;
  const { Player } = await game.ask<BuildingInfo>(2001);
  expect(Player.MaxSp - Player.Sp).toBe(8);
  expect(Player.NextSpRecoverTime - Player.TimeStamp).toBe(220);
  expect(Player.AllSpRecoverTime - Player.TimeStamp).toBe(220 + 7 * 240);

  player.person.Money = 10000;
  const bought = () => game.ask<{ player: PlayerRecord }>(2053);
  expect((await bought()).player.Sp).toBe(Player.Sp + 120);
  for (let more = 1; more < Player.BuySpMaxCount; more++) await bought();
  expect(await game.refusal(2053)).toEqual([1, '今日购买已达到上限']);
  expect((await game.ask<{ player: PlayerRecord }>(2053, { Type: 1 })).player.Active).toBeGreaterThan(100);

  world.now += 86400;
  expect((await bought()).player.BuySpCount).toBe(1);
  player.person.Money = 0;
  expect(await game.refusal(2053)).toEqual([1, '钻石不足']);

  player.person.Ticket = 1000;
  expect((await game.ask<PlayerRecord>(2256, { Count: 5 })).Money).toBe(5);
  expect(await game.refusal(2256, { Count: 1e9 })).toEqual([1, '点券不足']);
  expect((await game.refusal(2256, { Count: -5 }))[0]).toBe(1);
});

test('time never goes back, whatever happens to the clock of the machine', async () => {
  const player = world.settle('stone1', 'secret1', '阿石');
  const game = await enterGame(server, 'stone1', 'secret1');
  const day = 86400;
  const time = async () => (await game.ask<BuildingInfo>(2001)).Player.TimeStamp;
  world.now += day;
  expect(await time()).toBe(start + day);
  player.person.Sp -= 10;
  world.now -= day;
  expect(await time()).toBe(start + day);
  world.now += 480;
  expect(await time()).toBe(start + day + 480);
  expect(player.person.Sp).toBe(102 - 8);

  // Also after a restart, until the clock has caught up.
  world = newWorld();
  expect(await time()).toBe(start + day + 480);
  world.now += 2 * day;
  expect(await time()).toBe(start + 2 * day);
  // One that was slow for a moment does not hasten the world.
  world.now -= day;
  await time();
  world.now += day;
  expect(await time()).toBe(start + 2 * day);
});

test('who chooses no food is told so, and it counts as no meal', async () => {
  const [player, game] = await world.enter('stone1', '阿石');
  const [pet] = player.monsters.items;
  const totem = addTotem(world.state, player, 90131);
  const choose = (what: string) => [1, `请选择要吞噬的${what}`];
  expect(await game.refusal(2003, { PetId: pet!.Id, Ids: '[]' })).toEqual(choose('怪兽'));
  expect(await game.refusal(2004, { PetId: pet!.Id, Ids: '[]' })).toEqual(choose('怪兽'));
  expect(await game.refusal(2041, { TotemId: totem.Id, Ids: '[]' })).toEqual(choose('图腾'));
  expect(player.deeds.today).toEqual({ visits: 1 });
});

test('scenes get the reply that they open with', async () => {
  const [, game] = await world.enter('stone1', '阿石');
  const roster = await game.ask<RosterReply>(2002);
  expect(roster.Items.map((monster) => monster.MonsterId)).toEqual([10001, 10002, 10003, 10009, 10013]);
  expect(roster.Items.every((monster) => monster.Hp > 0 && monster.FAttack + monster.MAttack > 0)).toBe(true);
  expect(roster.RedItems).toHaveLength(5);
  expect(roster.Player?.CE).toBeGreaterThan(0);
  expect((await game.ask<RosterReply>(2002, { ItemList: '[-1]' })).RedItems).toEqual([]);

  const bag = await game.ask<BagContent>(2168, { Type: 0 });
  expect(bag.GoodsItems.map(({ GoodsItems }) => GoodsItems.map((item) => item.Id))).toEqual([
    [20401, 20501, 800008],
    [20101],
    [],
  ]);
  expect(bag).toMatchObject({
    AllRed: true,
    ToolRed: true,
    StuffRed: true,
    TotemRed: true,
    Resource: false,
  });
  for (const action of [2010, 2011, 2260]) await game.ask(action);
  expect(await game.refusal(2011, { Id: 99999 })).toEqual([1, '关卡不存在']);

  expect(await game.ask(2129, { Id: jump.bag })).toBe(true);
  expect(await game.refusal(2129, { Id: 99999 })).toEqual([1, '功能还未开启']);
});

test('a jump leads only to what has opened for the player', async () => {
  const [player, game] = await world.enter('stone1', '阿石');
  const at = async (Level: number, ...ways: (keyof typeof jump)[]) => {
    player.person.Level = Level;
    const refusals: string[] = [];
    for (const way of ways) refusals.push((await game.refusal(2129, { Id: jump[way] }))[1]);
    return refusals;
  };
  expect(await at(3, 'tower', 'friends', 'legion', 'warMap')).toEqual([
    '4级开启',
    '6级开启',
    '7级开启',
    '7级开启',
  ]);
  expect(await game.refusal(2064, { Id: floors[0]!.id })).toEqual([1, '试炼塔还没有开启']);
  expect(await at(7, 'friends', 'legion', 'warMap')).toEqual(['', '', '请先加入兵团']);
  expect(await at(7, 'radar', 'arena', 'altar', 'worldBoss')).toEqual([
    '8级开启',
    '9级开启',
    '18级开启',
    '22级开启',
  ]);
  const repaired = ['camp', 'techCentre'] as const;
  expect(await at(22, ...repaired)).toEqual(['训练营还没有修复', '科研中心还没有修复']);
  for (const building of player.town.buildings) building.Level ||= 1;
  const opened = ['radar', 'tower', 'arena', 'altar', 'worldBoss'] as const;
  expect(await at(22, ...repaired, ...opened)).toEqual(['', '', '', '', '', '', '']);
  await game.ask(2064, { Id: floors[0]!.id });
});

test('bosses can be fought, and have the names of their kinds', async () => {
  const [player, game] = await world.enter('stone1', '阿石');
  Object.assign(player.stages.stars, { 1011: 3, 1012: 3 });
  await game.ask(2262, { Id: 1013 });
  const MIds = JSON.stringify(player.monsters.items.slice(0, 3).map(({ Id }) => Id));
  const battle = await game.ask<BattleData>(2263, { MIds });
  expect(battle.Name).toBe(monsters.get(battle.HeadId!)?.name[0]);
});

test('a tribe that an older world has kept gets what is new since', async () => {
  await world.enter('stone1', '阿石');
  const older = (name: string, value: unknown) => (['Money', 'bag'].includes(name) ? undefined : value);
  kept = JSON.stringify(world.state, older);
  world = newWorld();
  expect(world.state.players[0]).toMatchObject({
    person: { NickName: '阿石', Money: 300 },
    bag: { items: [] },
  });
});

test('purchases are confirmed to their buyer, and goods are given once', async () => {
  const [, game] = await world.enter('stone1', '阿石');
  const [, other] = await world.enter('stone2', '阿木');
  for (const [order, confirm] of [
    [1040, 1041],
    [1050, 1051],
  ]) {
    const { OrderId } = await game.ask<ChannelOrder>(order, { ProductId: 1001 });
    expect(await game.ask(confirm, { OrderNo: OrderId })).toBe('1');
    expect(await other.ask(confirm, { OrderNo: OrderId })).toBe('0');
    expect(await game.refusal(order, { ProductId: '../1' })).toEqual([1, '商品不存在']);
  }
  expect(await game.ask(1014, { OrderInfo: 'receipt' })).toBeNull();
  expect(await game.ask(2243, { GoodsId: 1001, OrderId: 'h1' })).toMatchObject({ OrderId: 'h1' });
  expect(await game.ask(2243, { GoodsId: 1001, OrderId: 'h1' })).toEqual({ OrderId: 'h1', getGoods: [] });
  expect(await game.refusal(2243, { GoodsId: 5, OrderId: 'h2' })).toEqual([1, '订单不存在']);
});

test('the console listens to developers only', async () => {
  const player = world.settle('stone1', 'secret1', '阿石');
  const other = world.settle('stone2', 'secret2', '阿木');
  const stranger = await enter();
  expect(await stranger.refusal(1000, { Cmd: 'give%2010001%20500' })).toEqual([1, '没有权限']);
  expect(await stranger.refusal(1001, { UserId: other.id })).toEqual([1, '没有权限']);

  world = newWorld(true);
  await new Line(world, 'login').ask(1004, developerAccount);
  const game = await enter();
  await game.ask(1000, { Cmd: 'give%2010001%20500' });
  const { Player } = await game.ask<BuildingInfo>(2001);
  expect(Player.Money).toBe(player.person.Money + 500);
  const battle = await game.ask<BattleData>(1000, { Cmd: 'fight%2010001%2010004%2C10005' });
  expect(battle.RoundItems[0].Items.map((unit) => unit.MonsterId)).toEqual([10004, 10005]);
  expect((await game.refusal(1000, { Cmd: 'dance' }))[0]).toBe(1);
  await game.open(1001, { UserId: other.id });
  expect(await game.ask(2001)).toMatchObject({ Player: { NickName: '阿木' } });
});

test('a test can make the world misbehave', async () => {
  const [, game] = await world.enter('stone1', '阿石');
  world.refuse(2001, '服务器维护中', 7);
  world.damage(2001, '<html>', 502);
  expect(await game.refusal(2001)).toEqual([7, '服务器维护中']);
  const raw = { method: 'POST', path: '/game/Service.aspx', body: game.encode(2001) };
  expect(await world.answer(raw)).toMatchObject({ status: 502, body: '<html>' });
  await game.ask(2001);

  world.delay = 3;
  await game.ask(2001);
  expect(world.now).toBe(start + 3);
  world.offline = true;
  await expect(game.ask(2001)).rejects.toThrow(ConnectionLost);
  expect(world.requests.at(-1)).toMatchObject({ server: 'game', ActionId: 2001, fields: {} });
});
