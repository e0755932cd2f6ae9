import { afterEach, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { Component, clock, Node, type SceneName, scenes } from '#engine';
import { worldSettings, worldSignKey } from '../../../sandbox/settings';
import { jump } from '../../../sandbox/tables/SkipData';
import { World } from '../../../sandbox/world';
import { NodeHost } from '../../../test/node-host';
import { step } from '../../engine/frame';
import { logTo } from '../../engine/log';
import { isBusy } from '../../engine/platform/busy';
import { openLayer } from '../../engine/start';
import { applySettings } from '../../settings';
import type { loadingpre } from '../../ui/loading/loadingpre';
import { state } from '../CommonData/state';
import type { GameReplies } from '../records';
import { md5 } from './md5';
import { NewBattleNetWork } from './NewBattleNetWork';
import { Scut } from './Scut';
import { Scut2 } from './Scut2';
import { ScutPre } from './ScutPre';
import { ServerClient } from './ServerClient';

const ORIGIN = 'http://localhost';

let world: World;
/** Everything that was posted, decoded, and everything that was logged. */
let posted: string[];
/** What calls off each request that was posted. */
let ways: (AbortSignal | undefined)[];
let logged: string[];
/** What keeps a request from its server, at first nothing. */
let onItsWay: ((body: string) => Promise<void>) | null = null;
/** What the error hooks were told. */
let refused: unknown[][];

class Panel extends Component {}

const host = new NodeHost({
  now: () => Date.UTC(2027, 0, 1) + clock.time * 1000,
  random: () => 0.5,
  async request(method, url, body = '', { signal } = {}) {
    if (body) posted.push(decodeURIComponent(body));
    if (body) ways.push(signal);
    if (onItsWay) await onItsWay(decodeURIComponent(body));
    signal?.throwIfAborted();
    const reply = await world.answer({ method, path: new URL(url, ORIGIN).pathname, body, origin: ORIGIN });
    const text = async (): Promise<string> => String(reply.body);
    return { status: reply.status, text, bytes: async () => new TextEncoder().encode(await text()) };
  },
});

/** What every scene has of the nodes that clients look for. */
const plainScene = (
  <node>
    <node name="Canvas">
      <node name="loadNodeT">
        <node name="loading" />
      </node>
    </node>
  </node>
);

beforeAll(async () => {
  world = makeWorld();
  const scene = async () => ({ default: plainScene });
  await openLayer(host, {
    'Login.scene.tsx': scene,
    'Home.scene.tsx': scene,
    'NewLegionGround.scene.tsx': scene,
    'loadingpre.prefab.tsx': () => import('../../ui/loading/loadingpre.prefab'),
  });
});

beforeEach(async () => {
  applySettings(worldSettings(ORIGIN));
  posted = [];
  ways = [];
  logged = [];
  refused = [];
  const note = (...values: unknown[]): void => void logged.push(values.join(' '));
  logTo({ info: note, error: note });
  world = makeWorld();
  onItsWay = null;
  state._isLogin = false;
  state._isNeedGuid = false;
  await open('Home');
  for (const client of [Scut, ScutPre, Scut2]) {
    client.leave();
    client.events.clearAllAction();
    client.events.addErrorShow((...refusal) => void refused.push(refusal));
  }
});

/** What is still to come comes now, not in the next test. */
afterEach(() => wait(4));

function makeWorld(): World {
  const made = new World({ signKey: worldSignKey, now: host.now, random: host.random, wait: clock.wait });
  made.settle('player01', 'secret01', 'Mia');
  return made;
}

async function open(scene: string): Promise<void> {
  const opening = scenes.load(scene as SceneName);
  await wait(0.1);
  await opening;
}

async function wait(seconds: number): Promise<void> {
  for (let left = seconds; left > 1e-9; left -= 0.05) {
    for (let turn = 0; turn < 3 || isBusy(); turn += 1) await new Promise(setImmediate);
    step(0.05);
  }
  for (let turn = 0; turn < 3; turn += 1) await new Promise(setImmediate);
}

async function enterGame(): Promise<void> {
  const { Data: login } = await ScutPre.send({ ActionId: 1004, UserName: 'player01', Pwd: 'secret01' });
  Scut.setUrl(login.ServerItem[0]!.ServerUrl, Scut.receive);
  Scut.leave();
  const { Data: entry } = await Scut.send({ ActionId: 1016, Token: login.Token, ServerId: 1 });
  Scut.Params.bind(entry.UserId, entry.SessionId);
  state._isLogin = true;
}

describe('requests and replies', () => {
  test('a record travels as signed text, without what is no plain value', async () => {
    const client = new ServerClient<GameReplies>({
      server: 'game',
      address: () => `${ORIGIN}/game/Service.aspx`,
    });
    client.send({ ActionId: 2001, Type: 0, Name: '', Gone: null, Unset: undefined, Text: 'a&b', Is: true });
    const fields = 'MsgId=1&Sid=&Uid=0&St=st&ActionId=2001&Type=0&Name=&Text=a%26b&Is=true';
    expect(posted).toEqual([`?d=${fields}&sign=${md5(fields + worldSignKey)}`]);
    client.Params.bind(7, 'abc');
    client.send({ ActionId: 2001 });
    expect(posted[1]).toContain('MsgId=2&Sid=abc&Uid=7&St=st&ActionId=2001&sign=');
  });

  test('a reply goes to the latest handler of its action, or to who has asked for it alone', async () => {
    await enterGame();
    const heard: string[] = [];
    Scut.events.add(2001, () => heard.push('an earlier screen'));
    Scut.events.add(2001, (home) => heard.push(home.Player.NickName));
    const [{ Data }] = await Promise.all([Scut.ask({ ActionId: 2001 }), Scut.send({ ActionId: 2001 })]);
    expect(Data.Player.NickName).toBe('Mia');
    await Scut.send({ ActionId: 2001 }, () => heard.push('the caller'));
    expect(heard).toEqual(['Mia', 'the caller']);
  });

  test('a refusal only reaches the error hook', async () => {
    await enterGame();
    world.refuse(2001, '稍后再试', 77);
    Scut.events.add(2001, () => refused.push(['handler']));
    const reply = await Scut.send({ ActionId: 2001 });
    expect(reply.ErrorCode).toBe(77);
    expect(refused).toEqual([[77, '稍后再试', null, 2001]]);
  });

  test('a refusal goes to the panel that shows, then to the one below again', async () => {
    await enterGame();
    const heard: string[] = [];
    const open = (name: string): Node => {
      const panel = new Node(name);
      scenes.running.add(panel);
      Scut.events.addErrorShow(() => void heard.push(name), panel.attach(Panel));
      return panel;
    };
    const refuse = async (): Promise<void> => {
      world.refuse(2001, '稍后再试');
      await Scut.send({ ActionId: 2001 });
    };
    const [below, above] = [open('below'), open('above')];
    await refuse();
    above.active = false;
    await refuse();
    above.active = true;
    await refuse();
    above.destroy();
    await refuse();
    below.destroy();
    await refuse();
    expect([heard, refused.length]).toEqual([['above', 'below', 'above', 'below'], 1]);
  });

  test.each([
    ['no JSON', 'oops', 200, []],
    ['an empty text', '', 200, []],
    ['a failure of the server', '{"ErrorCode":0,"ActionId":2001}', 500, []],
    ['a list', '[]', 200, [[-1, '未知错误', null, 2001]]],
    ['no code', '{"ActionId":2001,"Data":3}', 200, [[-1, '未知错误', 3, 2001]]],
    ['a code in a text', '{"ErrorCode":"0","ErrorInfo":"?","ActionId":2001}', 200, [['0', '?', null, 2001]]],
    ['no reason', '{"ErrorCode":7,"ErrorInfo":null,"ActionId":2001}', 200, [[7, '未知错误', null, 2001]]],
  ])('%s in place of a reply calls no handler', async (_what, body, status, expected) => {
    await enterGame();
    Scut.events.add(2001, () => refused.push(['handler']));
    world.damage(2001, body, status);
    Scut.send({ ActionId: 2001 });
    await wait(0.1);
    expect(refused).toEqual(expected);
  });

  test('a handler that fails stops nobody, and the player hears of it', async () => {
    await enterGame();
    const fail = (): never => {
      throw new Error('broken');
    };
    Scut.events.add(2001, fail);
    for (const use of [undefined, fail]) {
      expect((await Scut.send({ ActionId: 2001 }, use)).ErrorCode).toBe(0);
    }
    expect(refused).toEqual(Array(2).fill([-1, '未知错误', null, 2001]));
    expect(logged.join()).toContain('broken');
  });

  test('the log holds no password, session, ticket or signature', async () => {
    await enterGame();
    world.damage(
      1016,
      '{"ErrorCode":5,"ErrorInfo":"no","ActionId":1016,"Data":{"SessionId":"s1","Token":"t1"}}',
    );
    await Scut.send({ ActionId: 1016, Token: 'ticket', ServerId: 1 });
    Scut.Instance().reSend();
    const log = logged.join('\n');
    expect(log).toContain('ActionId%3D1016%26Token%3D***%26ServerId%3D1%26sign%3D***');
    expect(log).toContain('receive error source:{"ErrorCode":5');
    const secrets = posted.flatMap((body) => [...body.matchAll(/(?:Sid|Pwd|Token|sign)=(\w[^&]*)/g)]);
    for (const secret of [...secrets.map((match) => match[1]!), 's1', 't1', 'player01']) {
      expect(log).not.toContain(secret);
    }
  });
});

describe('a request that gets no reply', () => {
  const stamina = (): number => world.state.players[0]!.person.BuySpCount;
  /** The actions that went out, in their order. */
  const sent = (): string[] => posted.map((body) => /ActionId=(\d+)/.exec(body)![1]!);

  test('goes out before the next one, is carried out once, and tells the player what it has brought', async () => {
    await enterGame();
    const bought: number[] = [];
    Scut.events.add(2053, ({ player }) => bought.push(player.BuySpCount));
    world.delay = 0.2;
    const purchase = Scut.send({ ActionId: 2053 });
    await wait(0.1);
    world.offline = true;
    await wait(0.2);
    Object.assign(world, { offline: false, delay: 0 });
    posted = [];
    await Promise.all([Scut.ask({ ActionId: 2001 }), Scut.ask({ ActionId: 2002 })]);
    expect(sent()).toEqual(['2053', '2001', '2002']);
    expect([(await purchase).ErrorCode, bought, stamina()]).toEqual([0, [1], 1]);
  });

  test.each([
    { isAwaited: false, order: ['2001', '2053', '2002'] },
    { isAwaited: true, order: ['2053', '2002', '2001'] },
  ])('is sent again in its turn with the next one (awaited: $isAwaited)', async ({ isAwaited, order }) => {
    await enterGame();
    world.offline = true;
    const lost = [Scut.ask({ ActionId: 2053 })];
    await wait(0.1);
    lost.push(Scut.ask({ ActionId: 2002 }) as never);
    await wait(0.1);
    world.offline = false;
    posted = [];
    expect((await Scut.ask({ ActionId: 2001 }, { isAwaited })).ErrorCode).toBe(0);
    await Promise.all(lost);
    expect(sent()).toEqual(order);
  });

  test('holds up the next one for five seconds at most', async () => {
    await enterGame();
    world.damage(2053, '', 502);
    const purchase = Scut.ask({ ActionId: 2053 });
    await wait(0.1);
    onItsWay = async (body) => {
      if (body.includes('ActionId=2053')) await clock.wait(600);
    };
    let seconds = 0;
    const start = clock.time;
    Scut.ask({ ActionId: 2001 }).then(() => {
      seconds = Math.round(clock.time - start);
    });
    await wait(31);
    expect([seconds, (await purchase).ErrorCode, refused.length]).toEqual([5, -1, 1]);
  });

  test.each([
    { seconds: 11, others: 'get through' },
    { seconds: 29, others: 'are silent' },
  ])('does not stay on a line that has swallowed it, where others $others', async ({ seconds, others }) => {
    await enterGame();
    onItsWay = () => clock.wait(600);
    const purchase = Scut.ask({ ActionId: 2053 });
    const poll = Scut.ask({ ActionId: 2002 }, { isAwaited: false });
    await wait(seconds);
    onItsWay = null;
    if (others === 'get through') await Scut.ask({ ActionId: 2001 }, { isAwaited: false });
    await wait(2);
    expect([(await purchase).ErrorCode, (await poll).ErrorCode, stamina()]).toEqual([0, -2, 1]);
  });

  test('leaves connections to others on a line that swallows everything for minutes', async () => {
    await enterGame();
    onItsWay = () => clock.wait(600);
    ways = [];
    const purchase = Scut.ask({ ActionId: 2053 });
    await wait(200);
    expect(ways.length).toBeGreaterThan(4);
    expect(ways.filter((way) => !way?.aborted)).toHaveLength(2);
    onItsWay = null;
    await wait(31);
    expect([(await purchase).ErrorCode, stamina()]).toEqual([0, 1]);
  });

  test('finds a connection when the player tries again, also where six others are lost', async () => {
    await enterGame();
    onItsWay = () => clock.wait(600);
    ways = [];
    for (let request = 0; request < 6; request += 1) Scut.ask({ ActionId: 2001 });
    await wait(6);
    Scut.Instance().reSend();
    await wait(1);
    expect(ways.map((way) => way?.aborted)).toEqual([true, ...Array(6).fill(false)]);
    Scut.leave();
  });

  test('gets its reply from a slow server, however often the player tries again', async () => {
    await enterGame();
    world.delay = 25;
    const purchase = Scut.ask({ ActionId: 2053 });
    await wait(6.5);
    for (let time = 0; time < 2; time += 1) {
      Scut.Instance().reSend();
      await wait(9.5);
    }
    world.delay = 0;
    expect([(await purchase).ErrorCode, stamina()]).toEqual([0, 1]);
  });

  test('goes out again by itself after growing pauses, and soon once something got through', async () => {
    await enterGame();
    const pausesDuring = async (seconds: number): Promise<number[]> => {
      const times: number[] = [];
      onItsWay = async () => {
        times.push(clock.time);
        throw new TypeError('Failed to fetch');
      };
      const purchase = Scut.ask({ ActionId: 2053 });
      await wait(seconds);
      onItsWay = null;
      await wait(16);
      expect((await purchase).ErrorCode).toBe(0);
      return times.slice(1).map((time, index) => Math.round(time - times[index]!));
    };
    expect(await pausesDuring(55)).toEqual([3, 6, 12, 15, 15]);
    expect(await pausesDuring(4)).toEqual([3]);
    expect(stamina()).toBe(2);
  });

  test('goes out again soon, also beside one that is swallowed', async () => {
    await enterGame();
    world.offline = true;
    const lost = [Scut.ask({ ActionId: 2053 }), Scut.ask({ ActionId: 2002 })];
    await wait(0.1);
    world.offline = false;
    world.damage(2053, '', 502);
    onItsWay = async (body) => {
      if (body.includes('ActionId=2002')) await clock.wait(600);
    };
    Scut.Instance().goOn();
    await wait(9);
    expect(stamina()).toBe(1);
    onItsWay = null;
    await wait(31);
    expect((await Promise.all(lost)).map(({ ErrorCode }) => ErrorCode)).toEqual([0, 0]);
  });

  test('is refused once where the server cannot cope with it, and all else goes on', async () => {
    await enterGame();
    for (let time = 0; time < 9; time += 1) world.damage(2053, '', 500);
    const purchase = Scut.ask({ ActionId: 2053 });
    for (let time = 0; time < 4; time += 1) {
      await wait(0.2);
      expect((await Scut.ask({ ActionId: 2001 })).ErrorCode).toBe(0);
    }
    expect((await purchase).ErrorCode).toBe(-1);
    expect(refused).toEqual([[-1, '服务器没有回应，请确认刚才的操作是否已生效', null, 2053]]);
    expect(sent().filter((action) => action === '2053')).toHaveLength(3);
  });

  test('is refused after six failures among the answers to others, and kept where nothing answers', async () => {
    await enterGame();
    onItsWay = async (body) => {
      if (body.includes('ActionId=2053')) throw new TypeError('Failed to fetch');
    };
    world.offline = true;
    const purchase = Scut.ask({ ActionId: 2053 });
    for (let time = 0; time < 9; time += 1) {
      await wait(0.1);
      Scut.Instance().reSend();
    }
    await wait(0.1);
    expect(refused).toEqual([]);
    world.offline = false;
    for (let time = 0; time < 7; time += 1) await Scut.ask({ ActionId: 2001 }, { isAwaited: false });
    expect((await purchase).ErrorCode).toBe(-1);
  });

  test('does not happen any more once the player has long gone on without it', async () => {
    await enterGame();
    onItsWay = async (body) => {
      if (body.includes('ActionId=2053')) await clock.wait(120);
    };
    const purchase = Scut.ask({ ActionId: 2053 });
    await wait(3);
    await Scut.ask({ ActionId: 2001 });
    await wait(30);
    expect((await purchase).ErrorCode).toBe(-1);
    onItsWay = null;
    await wait(90);
    await Scut.ask({ ActionId: 2001 });
    expect([stamina(), refused.length]).toEqual([0, 1]);
  });

  test('is over with the session', async () => {
    await enterGame();
    world.damage(2053, '', 502);
    const purchase = Scut.ask({ ActionId: 2053 });
    await wait(0.1);
    Scut.leave();
    posted = [];
    expect([(await purchase).ErrorCode, (await Scut.ask({ ActionId: 2001 })).ErrorCode]).toEqual([-2, -2]);
    expect([posted, stamina(), refused]).toEqual([[], 0, []]);
  });

  test('logs in with the latest try, as the server ends all other sessions', async () => {
    world.delay = 8;
    const login = ScutPre.send({ ActionId: 1004, UserName: 'player01', Pwd: 'secret01' });
    await wait(7);
    ScutPre.Instance().reSend();
    await wait(9);
    const { ServerItem, Token } = (await login).Data;
    world.delay = 0;
    Scut.setUrl(ServerItem[0]!.ServerUrl);
    expect((await Scut.send({ ActionId: 1016, Token, ServerId: 1 })).ErrorCode).toBe(0);
  });

  test('a late reply does not bring back old sums', async () => {
    await enterGame();
    const { Data: before } = await Scut.ask({ ActionId: 2001 });
    const numbersAsText = JSON.stringify(before).replace(/:(\d+)/g, ':"$1"');
    world.damage(2001, `{"ErrorCode":0,"ActionId":2001,"Data":${numbersAsText}}`);
    world.delay = 3;
    const home = Scut.ask({ ActionId: 2001 });
    const renamed = Scut.ask({ ActionId: 2057, NickName: '新名字' });
    await wait(1.5);
    world.delay = 0;
    const { Data: bought } = await Scut.ask({ ActionId: 2053 });
    await wait(2);
    const { Data: late } = await home;
    expect([late.Player, Scut.isOvertaken(late)]).toEqual([bought.player, true]);
    expect((await renamed).Data).toEqual(bought.player);
    expect(Scut.isOvertaken((await Scut.ask({ ActionId: 2001 })).Data)).toBe(false);
  });

  test('changes nothing about the player where it does not tell of him', async () => {
    await enterGame();
    const { Data: home } = await Scut.ask({ ActionId: 2001 });
    // The chat begins anew after the entry, and has no player to forget.
    Scut2.leave();
    for (const Player of [undefined, null, {}]) {
      world.damage(2001, JSON.stringify({ ErrorCode: 0, ActionId: 2001, Data: { ...home, Player } }));
      expect((await Scut.ask({ ActionId: 2001 })).Data.Player).toEqual(home.Player);
    }
    // This is whose altar the player looks at.
    const Player = { ...home.Player, UserId: 7, NickName: '邻居' };
    world.damage(2081, JSON.stringify({ ErrorCode: 0, ActionId: 2081, Data: { Player } }));
    await Scut.ask({ ActionId: 2081, UserId: 7 });
    world.damage(2001, JSON.stringify({ ErrorCode: 0, ActionId: 2001, Data: {} }));
    expect((await Scut.ask({ ActionId: 2001 })).Data.Player).toEqual(home.Player);
    // This answer is the player himself.
    await Scut.ask({ ActionId: 2057, NickName: '新名字' });
    // Only what he has asked for himself can have cost him something.
    for (const isAwaited of [false, true]) {
      world.damage(2001, JSON.stringify({ ErrorCode: 0, ActionId: 2001, Data: {} }));
      const { Player: same } = (await Scut.ask({ ActionId: 2001 }, { isAwaited })).Data;
      expect([same.NickName, Scut.isLeftOut(same)]).toEqual(['新名字', isAwaited]);
    }
  });

  test('tells the time only when it comes soon, and only to whose clock is more than a minute off', async () => {
    await enterGame();
    const differenceAfter = async (delay: number, difference: number) => {
      Object.assign(state, { _server_difference_Time: difference });
      world.delay = delay;
      const home = Scut.ask({ ActionId: 2001 });
      await wait(delay + 0.1);
      await home;
      return state._server_difference_Time;
    };
    expect(await differenceAfter(11, 7200)).toBe(7200);
    expect(await differenceAfter(0, 55)).toBe(55);
    expect(Math.abs((await differenceAfter(0, 7200))!)).toBeLessThan(2);
  });
});

describe('the end of a session', () => {
  test.each([
    { code: 10001, action: 2001, leaves: true, isLogin: false },
    { code: 10004, action: 2001, leaves: true, isLogin: false },
    { code: 10000, action: 2001, leaves: false, isLogin: true },
    { code: 77, action: 2001, leaves: false, isLogin: true },
    { code: 10001, action: 1004, leaves: false, isLogin: false },
    { code: 10000, action: 1008, isNew: true, leaves: true, isLogin: false },
    { code: 10000, action: 1005, isNew: true, leaves: false, isLogin: false },
  ] as const)('$code to $action: leaves $leaves', async ({ code, action, leaves, isLogin, ...more }) => {
    await enterGame();
    if ('isNew' in more) state._isLogin = false;
    world.refuse(action, '登录已失效', code);
    if (action === 2001) Scut.send({ ActionId: action });
    else ScutPre.send({ ActionId: action });
    await wait(2.8);
    expect([scenes.running.name, refused.length, state._isLogin]).toEqual(['Home', 1, isLogin]);
    await wait(0.5);
    expect(scenes.running.name).toBe(leaves ? 'Login' : 'Home');
  });

  test('leads back once, however many requests are refused', async () => {
    await enterGame();
    for (const action of [2001, 2002] as const) {
      world.refuse(action, '登录已失效', 10001);
      Scut.send({ ActionId: action });
      await wait(1);
    }
    await wait(1.5);
    expect(scenes.running.name).toBe('Login');
    await open('Home');
    await wait(2);
    expect(scenes.running.name).toBe('Home');
  });

  test('is over for who has logged in anew, whatever still comes of it', async () => {
    await enterGame();
    const heard: unknown[] = [];
    Scut.events.add(2001, (home) => heard.push(home));
    world.delay = 1;
    Scut.send({ ActionId: 2001 });
    world.refuse(2002, '登录已失效', 10001);
    Scut.send({ ActionId: 2002 });
    world.delay = 0;
    await enterGame();
    await wait(5);
    expect([heard, refused, state._isLogin, scenes.running.name]).toEqual([[], [], true, 'Home']);
  });

  test('on the chat server it only has the chat log in again', async () => {
    state._isLogin = true;
    Scut2._isLogin = true;
    world.refuse(3002, '登录已失效', 10001);
    Scut2.send({ ActionId: 3002, Channel: 2 });
    await wait(3.5);
    expect([Scut2._isLogin, state._isLogin, scenes.running.name]).toEqual([false, true, 'Home']);
  });
});

describe('the sign of a long wait', () => {
  /** What the player sees of it. */
  function shown(): string {
    const overlay = scenes.running.find('quanquan');
    if (!overlay?.active) return '';
    return ['monster', ...['dark', 'tip'].filter((name) => overlay.at(name).active)].join(' ');
  }

  async function watch(...times: number[]): Promise<string[]> {
    const seen: string[] = [];
    let now = 0;
    for (const time of times) {
      await wait(time - now);
      now = time;
      seen.push(shown());
    }
    return seen;
  }

  const tap = (method: 'onRestConnect' | 'onClose'): void =>
    scenes.running.at('quanquan').need<loadingpre>('loadingpre')[method]();

  test('a quick reply spares the player, a slow one ends the wait', async () => {
    await enterGame();
    Scut.send({ ActionId: 2001 });
    expect(await watch(1, 2)).toEqual(['', '']);
    world.delay = 2;
    Scut.send({ ActionId: 2001 });
    expect(await watch(1.4, 1.7, 2.2)).toEqual(['', 'monster', '']);
  });

  test('in the tutorial it comes at once', async () => {
    state._isNeedGuid = true;
    world.delay = 0.3;
    ScutPre.send({ ActionId: 1004, UserName: 'player01', Pwd: 'secret01' });
    expect(await watch(0.2, 0.4)).toEqual(['monster', '']);
  });

  test('a handler that sends on keeps it up', async () => {
    await enterGame();
    world.delay = 2;
    Scut.events.add(2001, () => void Scut.send({ ActionId: 2002 }));
    Scut.send({ ActionId: 2001 });
    expect(await watch(1.7, 2.2, 4.2)).toEqual(['monster', 'monster', '']);
  });

  test('without a connection the player can send the request again', async () => {
    world.offline = true;
    let isIn = false;
    ScutPre.events.add(1004, () => {
      isIn = true;
    });
    ScutPre.send({ ActionId: 1004, UserName: 'player01', Pwd: 'secret01' });
    expect(await watch(1.7, 4.2, 6.7)).toEqual(['monster', 'monster dark', 'monster dark tip']);
    tap('onRestConnect');
    expect(await watch(0.1, 9.8, 10.2)).toEqual(['monster dark', 'monster dark', 'monster dark tip']);
    world.offline = false;
    tap('onRestConnect');
    expect(await watch(0.2)).toEqual(['']);
    expect(isIn).toBe(true);
    expect(new Set(posted).size).toBe(1);
  });

  test('it ends with the reply to the last request, not with one to an earlier request', async () => {
    await enterGame();
    world.delay = 3;
    Scut.send({ ActionId: 2001 });
    await wait(2);
    world.delay = 4;
    Scut.send({ ActionId: 2002 });
    expect(await watch(0.9, 1.3, 3.9, 4.1)).toEqual(['monster', 'monster', 'monster dark', '']);
  });

  test('a purchase that is sent again is paid once, and the first reply counts', async () => {
    await enterGame();
    const bought: number[] = [];
    Scut.events.add(2053, ({ player }) => bought.push(player.BuySpCount));
    world.delay = 8;
    Scut.send({ ActionId: 2053 });
    await wait(7);
    tap('onRestConnect');
    await wait(10);
    expect([bought, shown()]).toEqual([[1], '']);
    expect(world.state.players[0]!.person.BuySpCount).toBe(1);
    expect(posted.at(-1)).toBe(posted.at(-2));
  });

  test('the player can give up', async () => {
    await enterGame();
    world.offline = true;
    Scut.send({ ActionId: 2001 });
    await wait(7);
    tap('onClose');
    await wait(2);
    expect([scenes.running.name, shown()]).toEqual(['Login', '']);
  });

  test('nobody sees what he does not wait for, and what he does goes out again by itself', async () => {
    await enterGame();
    const poll = (): Promise<{ ErrorCode: number }> => Scut.ask({ ActionId: 2002 }, { isAwaited: false });
    world.delay = 5;
    const late = poll();
    expect(await watch(3, 4.5)).toEqual(['', '']);
    await wait(1);
    expect((await late).ErrorCode).toBe(0);

    world.delay = 0;
    world.damage(2001, '', 502);
    world.damage(2002, '', 502);
    const awaited = Scut.ask({ ActionId: 2001 });
    await wait(1);
    const lost = poll();
    expect(await watch(1, 2.5)).toEqual(['monster', '']);
    expect([(await awaited).ErrorCode, (await lost).ErrorCode, shown()]).toEqual([0, -2, '']);
  });

  test('the war map asks for no help', async () => {
    await enterGame();
    await open('NewLegionGround');
    world.offline = true;
    Scut.send({ ActionId: 2001 });
    expect(await watch(7)).toEqual(['monster dark']);
    tap('onClose');
  });
});

describe('the requests of a battle', () => {
  const { Instance } = NewBattleNetWork;
  const ask = { ActionId: 2129, Id: jump.adventure } as const;

  /** The seconds after which each promise settles, and with what. */
  async function ends<T>(...works: Promise<T>[]): Promise<[seconds: number, result: T][]> {
    const start = clock.time;
    const all = works.map(async (work): Promise<[number, T]> => {
      const result = await work;
      return [Math.round((clock.time - start) * 10) / 10, result];
    });
    await wait(5);
    return Promise.all(all);
  }

  afterEach(() => Instance.unRegErrorCallback());

  test('a reply comes after two seconds at the earliest, a refusal at once', async () => {
    await enterGame();
    expect(await ends(Instance.asyncSend(ask))).toEqual([[2, true]]);
    world.delay = 3;
    expect(await ends(Instance.asyncSend(ask))).toEqual([[3, true]]);
    world.delay = 0;
    world.refuse(2129, '战斗已结束', 30000);
    Instance.regErrorCallBack((...refusal) => void refused.push(refusal));
    // A panel over the battle has a hook of its own.
    Scut.events.addErrorShow(() => {});
    expect(await ends(Instance.asyncSend(ask))).toEqual([[0, undefined]]);
    expect(refused).toEqual([[30000, '战斗已结束', null, 2129]]);
  });

  test('the next battle hears of its own refusals', async () => {
    await enterGame();
    await ends(Instance.asyncSend(ask));
    Instance.unRegErrorCallback();
    // The next scene begins without any hooks.
    Scut.events.clearAllAction();
    Instance.regErrorCallBack((code) => void refused.push([code]));
    world.refuse(2129, '战斗已结束', 30000);
    await ends(Instance.asyncSend(ask));
    expect(refused).toEqual([[30000]]);
  });

  test('each call gets its own reply, also when they overtake each other', async () => {
    await enterGame();
    world.delay = 3;
    world.refuse(2129, '稍后再试');
    const slow = Instance.asyncSend(ask);
    world.delay = 0;
    expect(await ends(slow, Instance.asyncSend(ask))).toEqual([
      [3, undefined],
      [2, true],
    ]);
  });

  test('a tip is not worth a second question', async () => {
    await enterGame();
    world.damage(2071, '', 502);
    expect(await ends(Instance.asyncSend({ ActionId: 2071, Id: 19 } as never))).toEqual([[0, undefined]]);
  });
});
