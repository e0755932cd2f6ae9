import { expect, test, vi } from 'vitest';
import { playerRecord } from '../../../sandbox/features/person';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import { FakeSharePlugin, FakeShell, FakeUserPlugin } from '../../../test/fake-shell';
import { type Player, startGame } from '../../../test/play';
import type { ReplyRecord } from '../records';

let shell: FakeShell;
let player: Player;

/** Starts the phone app with these files of its own. */
async function startApp(files: string[], system: FakeShell['system'] = 'android'): Promise<void> {
  shell = new FakeShell({ system, files });
  player = await startGame({ shell });
}

/** Closes the app and starts it again. */
async function restartApp(): Promise<void> {
  const { world, host } = player;
  player = await startGame({ shell, world, stored: Object.fromEntries(host.stored) });
}

/** Logs in and enters a server without the screens for it. */
async function enterGame(name = 'Tester'): Promise<void> {
  await player.opens('tavi_test1');
  const { Scut } = await import('../net/Scut');
  const { ScutPre } = await import('../net/ScutPre');
  const isKnown = player.world.state.accounts.some((account) => account.name === name);
  if (!isKnown) player.world.settle(name, 'tester', name);
  const login = await player.during(ScutPre.send({ ActionId: 1004, UserName: name, Pwd: 'tester' }));
  const { Token, ServerItem } = login.Data;
  const [{ ServerId, ServerUrl }] = ServerItem;
  Scut.setUrl(ServerUrl);
  const entry = await player.during(Scut.send({ ActionId: 1016, Token, ServerId }));
  Scut.Params.bind(entry.Data.UserId, entry.Data.SessionId);
}

/** The fields of all requests with this action. */
function asked(action: number): Record<string, string>[] {
  return player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
}

const store = async () => (await import('./apkSDK')).apkSDK.ins;

test.each([
  { files: ['16.txt', '3.txt', '0.txt'], system: 'android', channel: 3, calls: ['ORVKUtil.login()'] },
  { files: ['16.txt'], system: 'android', channel: 16, calls: ['QuickUtil.login()'] },
  { files: ['17.txt', '999.txt'], system: 'android', channel: null, calls: [] },
  { files: ['3.txt'], system: 'ios', channel: null, calls: [] },
] as const)(
  '$system with $files comes from the store $channel',
  async ({ files, system, channel, calls }) => {
    await startApp([...files], system);
    const apkSDK = await store();
    apkSDK.login();
    expect(apkSDK.QD).toBe(channel);
    expect(shell.calls).toEqual(calls);
  },
);

const REFUSED = '订单号错误';

test.each([
  { file: '3.txt', status: '0', confirmation: 'paid', result: true, toast: '支付成功' },
  { file: '3.txt', status: '1', confirmation: null, result: false, toast: '支付失败' },
  { file: '3.txt', status: '2', confirmation: null, result: false, toast: '审核中' },
  { file: '16.txt', status: '1', confirmation: 'paid', result: true, toast: '支付成功' },
  { file: '16.txt', status: '1', confirmation: 'refused', result: false, toast: '支付失败' },
])('$file reports $status, the server says $confirmation: $toast', async (given) => {
  const { file, status, confirmation, result, toast } = given;
  const isQuick = file === '16.txt';
  await startApp([file]);
  await enterGame();

  const purchase = (await store()).pay('1001');
  expect(await (await store()).pay('1002')).toBe(false);
  await player.sees('上一笔支付尚未完成');
  await player.until('the payment', () => shell.payments.length > 0);
  expect(shell.calls.at(-1)).toContain(isQuick ? 'QuickUtil.pay("V' : 'ORVKUtil.pay("V');

  if (confirmation === 'refused') player.world.refuse(isQuick ? 1051 : 1041, REFUSED);
  shell.endPayment(status);
  await player.sees(toast, 20);
  expect(await player.during(purchase)).toBe(result);
  if (isQuick && confirmation === 'refused') player.expectsError(REFUSED);
  // Stores repeat themselves, also with another word.
  if (result) shell.endPayment();
  await player.wait(1);
  expect(asked(1041).length + asked(1051).length).toBe(confirmation ? 1 : 0);
});

test('the game server hears of what is paid, and nothing is sold until it has, in no other scene either', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const apkSDK = await store();
  let refreshed = 0;
  const refresh = () => {
    refreshed += 1;
    return Scut.send({ ActionId: 2030 });
  };
  player.world.refuse(1041, REFUSED);
  const purchase = apkSDK.pay('1001', { collects: true, refresh });
  await player.until('the payment', () => shell.payments.length > 0);
  shell.endPayment();
  await player.wait(1);
  player.world.offline = true;
  await player.sees('订单不存在或者订单异常', 20);
  player.world.offline = false;
  await player.opens('TestData');
  expect(await apkSDK.pay('1001')).toBe(false);
  await player.sees('上一笔支付尚未完成');

  Scut.send({ ActionId: 2030 });
  expect(await player.during(purchase)).toBe(true);
  expect([asked(1040).length, asked(1041).length, asked(2258).length, refreshed]).toEqual([1, 2, 1, 1]);
});

test.each([
  ['whether an order is paid', 1041, false],
  ['how the page stands then', 2030, true],
] as const)(
  'a server that will not say %s closes the shops for a while only',
  async (_what, action, isPaid) => {
    await startApp(['3.txt']);
    await enterGame();
    const { Scut } = await import('../net/Scut');
    const apkSDK = await store();
    const purchase = apkSDK.pay('1001', { refresh: () => Scut.send({ ActionId: 2030 }) });
    await player.until('the payment', () => shell.payments.length > 0);
    shell.endPayment();
    for (let refusals = 1; refusals <= 5; refusals += 1) {
      player.world.refuse(action, REFUSED);
      await player.until('the question', () => asked(action).length === refusals, 50);
    }
    expect(await player.during(purchase)).toBe(isPaid);
    apkSDK.pay('1001');
    await player.until('the next payment', () => shell.payments.length === 2);
  },
);

test('what is paid is kept while the server fails for a quarter of an hour, and arrives then', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const apkSDK = await store();
  const refresh = () => Scut.send({ ActionId: 2030 });
  const playOn = async (minutes: number) => {
    for (let times = 0; times < 6 * minutes; times += 1) {
      await player.during(refresh());
      await player.wait(10);
    }
  };
  // Each question fails three times.
  for (let failures = 0; failures < 3 * 6; failures += 1) player.world.damage(1041, '', 500);

  const purchase = apkSDK.pay('50001', { isLimited: true, refresh });
  await player.until('the payment', () => shell.payments.length === 1);
  shell.endPayment();
  await playOn(5);
  expect(await player.during(purchase)).toBe(false);
  expect(asked(1041)).toHaveLength(15);

  // Funds stay closed, and coupons are for sale.
  for (const fund of ['50001', '50002'])
    expect(await apkSDK.pay(fund, { isLimited: true, refresh })).toBe(false);
  await player.sees('上一笔支付尚未完成');
  const coupons = apkSDK.pay('1001');
  await player.until('the store', () => shell.payments.length === 2);
  shell.endPayment('1');
  expect(await player.during(coupons)).toBe(false);

  const told = vi.spyOn(apkSDK, 'msgTips');
  apkSDK.resume();
  await playOn(10);
  expect(asked(1041)).toHaveLength(18);
  expect(told).not.toHaveBeenCalled();
  const { funds } = player.world.state.players[0]!;
  expect(funds.level).toBe(0);

  apkSDK.resume();
  apkSDK.resume();
  await player.sees('支付成功');
  expect(funds.level).toBe(1);
  await player.wait(5);
  apkSDK.resume();
  await player.wait(1);
  expect([asked(1041).length, asked(2258).length]).toEqual([20, 0]);
});

test.each(['checks a payment while the app is closed', 'takes its time'])(
  'what the store tells late comes to the one who has paid, and to nobody else: it %s',
  async (why) => {
    const isClosed = why.includes('closed');
    await startApp(['3.txt']);
    await enterGame();
    const { Scut } = await import('../net/Scut');
    const fund = { isLimited: true, refresh: () => Scut.send({ ActionId: 2030 }) };
    (await store()).pay('50001', fund);
    await player.until('the payment', () => shell.payments.length === 1);
    const [order] = shell.payments;
    if (isClosed) {
      shell.endPayment('2');
      await player.sees('审核中');
    }
    expect(await (await store()).pay('50001', fund)).toBe(false);
    await player.sees('上一笔支付尚未完成');

    // Somebody else plays on the same phone. To him the fund is open.
    if (isClosed) await restartApp();
    await enterGame('Friend');
    const apkSDK = await store();
    apkSDK.pay('50001', { isLimited: true, refresh: async () => ({ ErrorCode: 0 }) as ReplyRecord });
    await player.until('his payment', () => shell.payments.length === 2);
    const told = vi.spyOn(apkSDK, 'msgTips');
    shell.endPayment('0', order);
    apkSDK.resume();
    await player.wait(20);
    expect(asked(1041)).toEqual([]);
    expect(told).not.toHaveBeenCalled();
    shell.endPayment('1');
    await player.sees('支付失败');

    if (isClosed) await restartApp();
    await enterGame();
    (await store()).resume();
    await player.sees('支付成功');
    // Stores repeat themselves.
    shell.endPayment('0', order);
    await player.wait(5);
    expect(asked(1041)).toEqual([{ OrderNo: order }]);
    const levels = player.world.state.players.map(({ funds }) => funds.level);
    expect(levels).toEqual([1, 0]);
  },
);

test('what was paid when the app closed comes the next day, once, also where the store never tells of it', async () => {
  await startApp(['3.txt']);
  await enterGame();
  (await store()).pay('50001', { isLimited: true, refresh: async () => ({ ErrorCode: 0 }) as ReplyRecord });
  await player.until('the payment', () => shell.payments.length === 1);
  await restartApp();
  player.leaves(25 * 3600);
  await enterGame();
  for (const _ of ['at home', 'back at home']) {
    (await store()).resume();
    await player.wait(5);
  }
  expect([player.world.state.players[0]!.funds.level, asked(1041).length]).toEqual([1, 1]);
});

test('money that the store tells of while the game asks at home about it comes once', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const purchase = apkSDK.pay('50001', {
    isLimited: true,
    refresh: async () => ({ ErrorCode: 0 }) as ReplyRecord,
  });
  await player.until('the payment', () => shell.payments.length === 1);
  (await import('../player-state')).forgetPlayer();
  await enterGame();
  const told = vi.spyOn(apkSDK, 'msgTips');
  player.world.delay = 2;
  apkSDK.resume();
  await player.wait(1);
  shell.endPayment();
  expect(await player.during(purchase)).toBe(true);
  expect(told.mock.calls).toEqual([['支付成功']]);
});

test('a failure that is told twice, without a number, leaves alone what is being checked', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const refresh = async () => ({ ErrorCode: 0 }) as ReplyRecord;
  apkSDK.pay('50001', { isLimited: true, refresh });
  await player.until('the payment', () => shell.payments.length === 1);
  shell.endPayment('2');
  await player.sees('审核中');
  apkSDK.pay('1001');
  await player.until('the other payment', () => shell.payments.length === 2);
  for (const _ of [1, 2]) shell.endPayment('1', '');
  await player.sees('支付失败');
  expect(await apkSDK.pay('50001', { isLimited: true, refresh })).toBe(false);
  shell.endPayment('0', shell.payments[0]);
  await player.sees('支付成功');
  // Money has the last word, also where the store has spoken of a failure.
  shell.endPayment('0', shell.payments[1]);
  await player.until('the question', () => asked(1041).some(({ OrderNo }) => OrderNo === shell.payments[1]));
});

test('a phone that has no room for notes gets what it has paid for', async () => {
  await startApp(['3.txt']);
  await enterGame();
  player.host.store.set = () => {
    throw new Error('no room');
  };
  (await store()).pay('1001');
  await player.until('the payment', () => shell.payments.length > 0);
  shell.endPayment('2');
  await player.sees('审核中');
  shell.endPayment();
  await player.sees('支付成功');
  player.expectsError('no room');
});

test.each(['before', 'after'])(
  'what is paid %s the session ends comes at the next login, once',
  async (moment) => {
    shell = new FakeShell();
    player = await arriveHome({ shell });
    shell.files.add('3.txt');
    const [tribe] = player.world.state.players;
    const refresh = async () => ({ ErrorCode: 0 }) as ReplyRecord;
    (await store()).pay('1001', { collects: true, refresh });
    await player.until('the payment', () => shell.payments.length > 0);
    // Without the store he logs in by his name.
    shell.files.clear();
    if (moment === 'before') {
      player.world.offline = true;
      shell.endPayment();
      await player.wait(1);
      player.world.offline = false;
    } else {
      await player.opens('tavi_test1');
      (await import('../net/Scut')).Scut.leave();
      shell.endPayment();
      await player.sees('订单不存在或者订单异常');
      await player.opens('Login');
    }
    await comeBackAfter(player, 24);
    await player.wait(60);
    expect(tribe.person.Ticket).toBe(0);
    // Who else plays on this phone has paid for nothing.
    const { paidOrders } = await import('./paid-orders');
    expect([tribe.id, tribe.id + 1].map((id) => paidOrders.of(id).length)).toEqual([1, 0]);

    shell.files.add('3.txt');
    await player.opens('Home_tribal_scene');
    await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
    const { Ticket } = tribe.person;
    expect(Ticket).toBeGreaterThan(0);
    await player.opens('Home_tribal_scene');
    await player.wait(5);
    expect([tribe.person.Ticket, asked(2258).length]).toEqual([Ticket, 1]);
  },
);

test('an order that comes when the player has left is not paid', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  player.world.delay = 5;
  const left = apkSDK.pay('1001');
  await player.wait(1);
  await player.opens('TestData');
  const present = apkSDK.pay('1001');
  expect(await player.during(left)).toBeUndefined();
  await player.until('the payment', () => shell.payments.length > 0);
  await player.wait(10);
  expect(shell.payments).toHaveLength(1);
  shell.endPayment();
  expect(await player.during(present)).toBe(true);
});

test('until the page knows of a purchase, nothing else can be bought', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const apkSDK = await store();
  const got: unknown[] = [];
  Scut.events.add(2258, (goods) => got.push(goods));
  const refresh = () => Scut.send({ ActionId: 2030 });

  player.world.refuse(2030, 'not now');
  const purchase = apkSDK.pay('1001', { collects: true, refresh });
  await player.until('the payment', () => shell.payments.length > 0);
  shell.endPayment();
  await player.sees('not now');
  expect(await apkSDK.pay('1001', { refresh })).toBe(false);
  await player.sees('上一笔支付尚未完成');

  expect(await player.during(purchase)).toBe(true);
  expect(got).toHaveLength(1);
  expect(asked(2258)).toHaveLength(1);
  expect(asked(2030)).toHaveLength(2);
  expect(asked(1040)).toHaveLength(1);
});

test('a store that answers late, or never, keeps only the scene waiting, and what is paid arrives', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const apkSDK = await store();
  const refreshed: string[] = [];
  const buy = (product: string) =>
    apkSDK.pay(product, {
      collects: true,
      refresh: () => {
        refreshed.push(product);
        return Scut.send({ ActionId: 2030 });
      },
    });

  const first = buy('1001');
  await player.until('the payment', () => shell.payments.length === 1);
  await player.wait(60);
  expect(await buy('1002')).toBe(false);

  await player.opens('TestData');
  const second = buy('1002');
  await player.until('the other payment', () => shell.payments.length === 2);
  const [late, present] = shell.payments;
  shell.endPayment('0', late);
  expect(await player.during(first)).toBe(true);
  expect(refreshed).toEqual(['1001']);
  expect(await buy('1003')).toBe(false);

  // A number that nobody knows is about the payment that waits.
  shell.endPayment('1', late);
  shell.endPayment('1', 'S77');
  expect(await player.during(second)).toBe(false);
  expect(asked(1041)).toEqual([{ OrderNo: late }]);
  expect(asked(2258)).toHaveLength(1);
  expect(present).not.toBe(late);
});

test('a store that never answers closes the scene for ten minutes, and what it says later counts', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const silent = apkSDK.pay('1001');
  await player.until('the payment', () => shell.payments.length === 1);
  player.leaves(590);
  expect(await apkSDK.pay('1002')).toBe(false);
  player.leaves(10);
  const next = apkSDK.pay('1002');
  await player.until('the next payment', () => shell.payments.length === 2);
  shell.endPayment('0', shell.payments[0]);
  expect(await player.during(silent)).toBe(true);
  expect(await apkSDK.pay('1003')).toBe(false);
  shell.endPayment('1');
  expect(await player.during(next)).toBe(false);
});

test('the ten minutes are those of the server, however the player sets the clock of his phone', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const fund = { isLimited: true, refresh: () => Scut.send({ ActionId: 2001 }) };
  (await store()).pay('50001', fund);
  await player.until('the payment', () => shell.payments.length === 1);
  for (const ahead of [1800, -1800]) {
    player.leaves(20, ahead);
    await player.during(fund.refresh());
    expect(await player.during((await store()).pay('50001', fund))).toBe(false);
  }
  player.leaves(560);
  (await store()).pay('50001', fund);
  await player.until('the next payment', () => shell.payments.length === 2);
});

test('money without a number is for the payment that waits, also where an earlier one has come without a word', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const fund = { isLimited: true, refresh: async () => ({ ErrorCode: 0 }) as ReplyRecord };
  apkSDK.pay('50001', fund);
  await player.until('the payment', () => shell.payments.length === 1);
  player.leaves(660);
  const present = apkSDK.pay('50002', fund);
  await player.until('the next payment', () => shell.payments.length === 2);
  const order = player.world.state.orders.at(-1)!;
  const { playerId } = order;
  order.playerId = -1;
  shell.endPayment('0', '');
  await player.wait(3);
  // The game server hears of the money last.
  order.playerId = playerId;
  expect(await player.during(present)).toBe(true);
});

test('a failure is told to nobody who has begun another purchase meanwhile, nor to another player', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const told = vi.spyOn(apkSDK, 'msgTips');
  apkSDK.pay('1001');
  await player.until('the payment', () => shell.payments.length === 1);
  player.leaves(660);
  apkSDK.pay('1001');
  await player.until('the next payment', () => shell.payments.length === 2);
  const [earlier, present] = shell.payments;
  shell.endPayment('1', earlier);
  await player.wait(1);
  expect(told).not.toHaveBeenCalled();
  shell.endPayment('1', present);
  await player.sees('支付失败');

  apkSDK.pay('1001');
  await player.until('the last payment', () => shell.payments.length === 3);
  (await import('../player-state')).forgetPlayer();
  await enterGame('Friend');
  shell.endPayment('1');
  await player.wait(1);
  expect(told).toHaveBeenCalledTimes(1);
});

test('without an order there is no payment', async () => {
  await startApp(['3.txt']);
  player.world.offline = true;
  const purchase = (await store()).pay('1001');
  await player.sees('请求超时', 20);
  expect(await player.during(purchase)).toBe(false);
  expect(shell.calls.join()).not.toContain('pay');
  player.expectsError('The world is offline');
});

test('a purchase leaves the refusals of other requests to the screen, and keeps its own', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const { Scut } = await import('../net/Scut');
  const told: string[] = [];
  Scut.events.addErrorShow((_code, text) => told.push(text));

  player.world.refuse(2129, 'not now');
  player.world.refuse(1040, 'no such product');
  const purchase = (await store()).pay('1001');
  Scut.send({ ActionId: 2129, Id: 1 });
  expect(await player.during(purchase)).toBe(false);
  await player.sees('支付失败');
  expect(told).toEqual(['not now']);
  player.expectsError('no such product');
});

test('the store logs the player in, out and in as somebody else', async () => {
  await startApp(['16.txt']);
  await player.arrivesIn('LogRegister');
  shell.answer('quickSDK', 'LOGIN', 'me', 'secret1');
  await player.wait(0.4);
  expect(asked(1015)).toEqual([]);
  await player.wait(0.2);
  expect(asked(1015)).toEqual([{ QUid: 'me', Token: 'secret1' }]);

  await player.opens('tavi_test1');
  shell.answer('quickSDK', 'LOGINOUT');
  await player.arrivesIn('LogRegister');
  expect(shell.calls).toEqual(['QuickUtil.login()', 'QuickUtil.login()']);

  shell.answer('quickSDK', 'SWITCHLOGIN', 'you', 'secret2');
  await player.wait(2.1);
  expect(asked(1015)[1]).toEqual({ QUid: 'you', Token: 'secret2' });
  expect(player.log.join()).not.toContain('secret');

  shell.answer('quickSDK', 'NEWS', 'x');
  player.expectsError('sdk回调未找到');
});

test('the store hears about the role', async () => {
  await startApp(['16.txt']);
  await enterGame();
  const role = player.world.state.players[0];
  (await store()).setUserInfo(playerRecord(role, 0), true, 4);
  const [call] = shell.calls;
  expect(call).toMatch(/^QuickUtil.outInGame/);
  expect(JSON.parse(JSON.parse(call.slice(call.indexOf('(') + 1, -1)))).toMatchObject({
    playerName: 'Tester',
    serverName: '服务器1',
    roleSex: '男',
    sceneValue: '3',
  });
});

test('payments in the Huawei store wait until the game server has confirmed them', async () => {
  await startApp([]);
  const { HuaweiSDK } = await import('./HuaweiSDK');
  expect(HuaweiSDK.getPayList()).toBeNull();
  shell.answer('HuaweiSDK', 'ORDERID', '7', '1001');
  shell.answer('HuaweiSDK', 'ORDERID', '7', '1001');
  shell.answer('HuaweiSDK', 'ORDERID', '8', '1002');
  HuaweiSDK.delPayListItem(8);
  expect(HuaweiSDK.getPayList()).toHaveLength(2);
  HuaweiSDK.CheckOrder('7', '1001');
  expect(shell.calls).toEqual(['HuaweiSDKUtil.CheckOrder("7",1001)']);
  shell.answer('HuaweiSDK', 'PAYFAIL', '7', 'no money');
  expect(HuaweiSDK.getPayList()).toEqual([]);

  shell.answer('HuaweiSDK', 'PAY', 'V1', '1001');
  await player.wait(0.6);
  expect(asked(2243)).toEqual([{ GoodsId: '1001', OrderId: 'V1' }]);
});

test('a logout in the Huawei store leads back to the login form', async () => {
  await startApp([]);
  await player.arrivesIn('LogRegister');
  player.node('Canvas/firstBG').active = false;
  player.node('Canvas/thirdBG').active = true;
  shell.answer('HuaweiSDK', 'LOGOUT');
  await player.wait(0.6);
  expect(player.isShown('Canvas/firstBG')).toBe(true);
  expect(player.isShown('Canvas/thirdBG')).toBe(false);

  await player.opens('tavi_test1');
  shell.answer('HuaweiSDK', 'LOGOUT');
  await player.arrivesIn('LogRegister');
});

test.each([
  { system: 'ios', seconds: 0, picture: 'monster_icon127.jpg' },
  { system: 'android', seconds: 3, picture: '/data/app/temp.png' },
] as const)('who has logged in with WeChat can share on $system', async ({ system, seconds, picture }) => {
  await startApp([], system);
  const { AnySDK } = await import('./AnySDK');
  const user = new FakeUserPlugin('me', '{}');
  const share = new FakeSharePlugin();
  Object.assign(shell, { userPlugin: user, sharePlugin: share });
  const logins: string[] = [];
  AnySDK.login((id, info) => logins.push(id, info));
  user.tell('cancel', '');
  AnySDK.share();
  await player.wait(4);
  expect(share.shared).toEqual([]);

  user.tell('success', '');
  expect(logins).toEqual(['me', '{}']);
  const { KovData } = await import('../KovData');
  await player.opens('tavi_test1');
  for (const plugin of [null, share]) {
    shell.sharePlugin = plugin;
    await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/moreMoreLayer', 'initData'));
    expect(player.texts().includes('分享')).toBe(plugin !== null);
  }
  await player.tapsOn('分享', 2, 0.2);
  await player.wait(seconds + 0.1);
  expect(share.shared).toMatchObject([{ mediaType: '2', shareTo: '1', thumbImage: picture }]);
});

test.each([
  ['the iOS app', { shell: new FakeShell({ system: 'ios' }) }, null, '这里无法购买'],
  ['the browser of an iPhone', {}, 'ios', '这里无法购买'],
  ['another browser', {}, null, '请在手机应用中购买'],
])('who cannot buy in %s is sent only to an app that sells', async (_where, device, phoneBrowser, answer) => {
  player = await startGame(device);
  Object.assign(player.host, { phoneBrowser });
  expect(await (await store()).pay('1001')).toBe(false);
  await player.sees(answer);
});

test('receipts of the App Store go to the game server, failures nowhere', async () => {
  await startApp([], 'ios');
  await enterGame();
  shell.callGame('AnySDK', 'onAppStorePayResult', 'error');
  shell.callGame('AnySDK', 'onAppStorePayResult', 'the receipt');
  await player.wait(0.1);
  expect(asked(1014)).toEqual([{ OrderInfo: 'the receipt' }]);
  expect(player.log.join()).not.toContain('receipt');
});

test('a game server that hears of the money later than the app is asked again, and nothing is paid twice', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  const terms = { isLimited: true, refresh: async () => ({ ErrorCode: 0 }) as never };
  const purchase = apkSDK.pay('1001', terms);
  await player.until('the payment', () => shell.payments.length > 0);
  const order = player.world.state.orders.at(-1)!;
  const { playerId } = order;
  order.playerId = -1;
  shell.endPayment('0');
  await player.until('the question', () => asked(1041).length === 1);
  await player.wait(1);
  expect(await apkSDK.pay('1001', terms)).toBe(false);
  order.playerId = playerId;
  expect(await player.during(purchase)).toBe(true);
  expect(asked(1041).length).toBe(2);
});

test('money that comes after a failure arrives also where the game server hears of it last', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const purchase = (await store()).pay('1001');
  await player.until('the payment', () => shell.payments.length > 0);
  shell.endPayment('1');
  expect(await player.during(purchase)).toBe(false);
  const order = player.world.state.orders.at(-1)!;
  const { playerId } = order;
  order.playerId = -1;
  shell.endPayment('0');
  await player.wait(2);
  order.playerId = playerId;
  await player.sees('支付成功');
});

test.each(['the order', 'its own'])(
  'a store that speaks of a failure, then of money, by the number of %s: the goods come, and the page shows it',
  async (whose) => {
    await startApp(['3.txt']);
    await enterGame();
    const { Scut } = await import('../net/Scut');
    const refresh = vi.fn(() => Scut.send({ ActionId: 2030 }));
    const purchase = (await store()).pay('50001', { isLimited: true, refresh });
    await player.until('the payment', () => shell.payments.length > 0);
    const number = whose === 'the order' ? shell.payments[0] : 'S77';
    shell.endPayment('1', number);
    expect(await player.during(purchase)).toBe(false);
    // Stores repeat themselves.
    for (const status of ['1', '0', '0']) shell.endPayment(status, number);
    await player.sees('支付成功');
    await player.wait(5);
    expect([player.world.state.players[0]!.funds.level, asked(1041).length]).toEqual([1, 1]);
    expect(refresh).toHaveBeenCalledTimes(1);
  },
);

test('money that comes while the game server looks for what the store calls a failure counts', async () => {
  await startApp(['16.txt']);
  await enterGame();
  const purchase = (await store()).pay('1001');
  await player.until('the payment', () => shell.payments.length > 0);
  const order = player.world.state.orders.at(-1)!;
  const { playerId } = order;
  order.playerId = -1;
  player.world.delay = 3;
  shell.endPayment('1');
  await player.wait(1);
  shell.endPayment('0');
  order.playerId = playerId;
  expect(await player.during(purchase)).toBe(true);
  expect(asked(1051)).toHaveLength(2);
});

test('a store that writes "null" in place of any order ends each payment', async () => {
  await startApp(['3.txt']);
  await enterGame();
  const apkSDK = await store();
  for (const [earlier, status] of ['1', '1', '0', '0'].entries()) {
    const purchase = apkSDK.pay('1001');
    await player.until('the payment', () => shell.payments.length > earlier);
    shell.endPayment(status, 'null');
    expect(await player.during(purchase)).toBe(status === '0');
  }
});

test('what a store says of a payment that nobody knows any more is not about another one of last week', async () => {
  const lastWeek = Date.UTC(2026, 11, 25);
  const order = { id: 'V1', player: 1, product: '1001', time: lastWeek, status: '1' };
  player = await startGame({ stored: { storeOrders: JSON.stringify([order]) } });
  const { orders } = await import('./orders');
  expect(orders.hear('S99', '0')).toBeUndefined();
  expect(orders.hear('V1', '0')).toMatchObject({ id: 'V1', status: '0' });
});

test('a store that says nothing closes the funds for ten minutes, one that checks a payment for a day', async () => {
  player = await startGame();
  const { orders } = await import('./orders');
  const isOpenAfter = (seconds: number): boolean => {
    player.leaves(seconds);
    return orders.areOpen(1);
  };
  orders.note('V1', 1, '50001');
  expect([isOpenAfter(590), isOpenAfter(10)]).toEqual([true, false]);
  orders.hear('V1', '2');
  expect([isOpenAfter(3600), isOpenAfter(86400)]).toEqual([true, false]);
});
