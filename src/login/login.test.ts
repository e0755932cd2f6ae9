import { describe, expect, test, vi } from 'vitest';
import { register } from '../../sandbox/features/accounts';
import { createRole } from '../../sandbox/features/roles';
import { arriveAtLogin, arriveHome, logIn } from '../../test/arrive-home';
import { FakeShell, FakeUserPlugin } from '../../test/fake-shell';
import { type Player, startGame } from '../../test/play';
import type { ChatMessage, ServerItem } from '../core/records';
import type { firstBG } from './firstBG';
import type { fourBG } from './fourBG';

const actions = ({ world }: Player) => world.requests.map((request) => request.ActionId);
const last = ({ world }: Player) => world.requests.at(-1);

/** Who the game takes its player for. */
async function nameOfPlayer(): Promise<string | undefined> {
  const { CommonData } = await import('../core/CommonData');
  return CommonData.getPlayerInfo()?.NickName;
}

const success = (action: number, data: string): string =>
  `{"ErrorCode":0,"ErrorInfo":"","ActionId":${action},"Data":${data}}`;

/** The server list of a login reply, shortened. */
function servers(...entries: [id: number, port: number][]): ServerItem[] {
  return entries.map(([ServerId, Port]) => ({ ServerId, Port, ServerName: `${ServerId}`, ServerUrl: '' }));
}

test('a new player registers, chooses a server, makes a role and comes home', async () => {
  const player = await startGame();
  await player.wait(0.5);
  expect(player.host.heard.map(({ url }) => url)).toEqual(['resources/audio/logoAudio.wav']);
  await player.arrivesIn('LogRegister');
  await player.sees('欢迎来到 Vellomar');
  await player.wait(0.3);
  expect(player.isShown('Canvas/NoticeLayer')).toBe(false);
  await player.tap('Canvas/loadNode/userAgreement/panel/agree');
  await player.wait(0.5);
  await player.tap('游戏小贴士');
  await player.sees('记得常回家收取');
  await player.tap('Canvas/NoticeLayer/panel/close');

  await player.tap('注册');
  await player.types('Canvas/scondBG/form/account', 'newcomer');
  await player.types('Canvas/scondBG/form/password', 'secret1');
  await player.types('Canvas/scondBG/form/again', 'secret1');
  await player.tap('确定');
  await player.sees('注册成功');
  await player.until('the login panel', () => player.isShown('Canvas/firstBG'));
  await player.tap('登录');
  await player.sees('1服 萌芽草原');

  await player.tap('开始游戏');
  await player.sees('请点击阅读隐私政策');
  expect(actions(player)).toEqual([1005, 1004]);
  await player.tap('Canvas/thirdBG/consent/privacy');
  expect([...player.host.frames]).toEqual(['privacy.html']);
  await player.tap('Canvas/thirdBG/webview/panel/close');
  expect([...player.host.frames]).toEqual([]);
  await player.tap('Canvas/thirdBG/consent/toggle');
  await player.tap('开始游戏');
  await player.sees('登录成功');
  await player.until('the role creation', () => player.isShown('Canvas/fourBG'));

  const name = player.component<fourBG>('Canvas/fourBG', 'fourBG').nameEditBox;
  await player.until('a name', () => name.text !== '');
  await player.tap('Canvas/fourBG/rightPlace/right');
  await player.types('Canvas/fourBG/name', '小火把&1');
  await player.tap('开启旅程');
  await player.sees('点击加速');
  expect(last(player)).toMatchObject({ ActionId: 1006, fields: { HeadId: '2', ServerId: '1' } });
  // The whole story takes half a minute; three times as fast it takes ten seconds.
  await player.tap('Canvas/loadNode/loginAction/story');
  expect(player.texts()).not.toContain('点击加速');
  await player.arrivesIn('Home_tribal_scene', 15);
  expect(await nameOfPlayer()).toBe('小火把&1');
});

test('what gets lost on the way to the first panel is fetched again', async () => {
  const { world } = await startGame();
  vi.spyOn(world, 'answer').mockRejectedValueOnce(new Error('no connection'));
  const player = await startGame({ world });
  const { scenes } = await import('#engine');
  vi.spyOn(scenes, 'load').mockRejectedValueOnce(new Error('no connection'));
  await player.arrivesIn('LogRegister');
  player.expectsError('no connection');
});

describe('what the login panels refuse', () => {
  test.each([
    ['', '', '账号不能为空'],
    ['chief', '', '密码不能为空'],
    ['abc', 'secret1', '账号只能含有字母或者数字'],
    ['a'.repeat(33), 'secret1', '账号只能含有字母或者数字'],
    ['chief', 'sec ret', '密码只能含有字母或者数字'],
    ['chief', 'wrong1', '账号或密码错误'],
  ])('a login as "%s" with "%s"', async (account, password, text) => {
    const player = await arriveAtLogin();
    await player.types('Canvas/firstBG/WSK/account', account);
    await player.types('Canvas/firstBG/WSK/password', password);
    await player.tap('登录');
    await player.sees(text);
    expect(player.isShown('Canvas/thirdBG')).toBe(false);
  });

  test.each([
    ['abc', 'secret1', 'secret1', '账号不能小于6位或者大于16位'],
    ['newcomer', 'secret1', '', '确认密码不能为空'],
    ['newcomer', 'short', 'short', '密码不能小于6位或者大于16位'],
    ['newcomer', 'secret1', 'secret2', '密码与确认密码不一致'],
    ['新来的玩家们', 'secret1', 'secret1', '账号只能含有字母或者数字'],
    ['newcomer', 'secret!', 'secret!', '密码只能含有字母或者数字'],
    ['chief01', 'secret1', 'secret1', '账号已存在'],
  ])('a registration of "%s" with "%s" and "%s"', async (account, password, again, text) => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    await player.tap('注册');
    await player.types('Canvas/scondBG/form/account', account);
    await player.types('Canvas/scondBG/form/password', password);
    await player.types('Canvas/scondBG/form/again', again);
    await player.tap('确定');
    await player.sees(text);
    await player.wait(2);
    expect(player.isShown('Canvas/scondBG')).toBe(true);
  });
});

test('a registration whose reply gets lost has worked', async () => {
  const player = await arriveAtLogin();
  await player.tap('注册');
  for (const box of ['account', 'password', 'again']) {
    await player.types(`Canvas/scondBG/form/${box}`, 'secret1');
  }
  player.world.delay = 1;
  await player.tap('确定');
  player.world.offline = true;
  await player.wait(2);
  player.world.offline = false;
  await player.sees('注册成功');
  expect(actions(player)).toEqual([1005, 1005]);
});

test('a player who goes back at once after registering finds the form as it was', async () => {
  const player = await arriveAtLogin();
  await player.tap('注册');
  for (const box of ['account', 'password', 'again']) {
    await player.types(`Canvas/scondBG/form/${box}`, 'secret1');
  }
  player.world.refuse(1005, '注册人数过多');
  await player.tap('确定');
  await player.sees('注册人数过多');
  player.world.delay = 0.3;
  await player.tap('确定');
  await player.tap('确定');
  await player.sees('注册成功');
  await player.wait(0.5);
  expect(player.texts()).toContain('注册成功');
  expect(actions(player)).toEqual([1005, 1005]);
  await player.tap('返回');
  expect(player.component<firstBG>('Canvas/firstBG', 'firstBG').accountBox.text).toBe('secret1');
  await player.tap('注册');
  await player.wait(2);
  expect(player.isShown('Canvas/scondBG')).toBe(true);
});

test('a login that comes late leaves those alone who have turned to the registration', async () => {
  const player = await arriveAtLogin();
  player.world.settle('chief01', 'secret1', '小石头');
  await player.types('Canvas/firstBG/WSK/account', 'chief01');
  await player.types('Canvas/firstBG/WSK/password', 'secret1');
  player.world.delay = 1;
  await player.tap('登录');
  await player.tap('注册');
  await player.wait(1.5);
  expect(player.isShown('Canvas/thirdBG')).toBe(false);
});

test('an account is filled in as it was registered, whatever the player does before the answer', async () => {
  const player = await arriveAtLogin();
  const register = async (account: string) => {
    await player.tap('注册');
    for (const box of ['account', 'password', 'again']) {
      await player.types(`Canvas/scondBG/form/${box}`, account);
    }
    player.world.delay = 1;
    await player.tap('确定');
    player.world.delay = 0;
  };
  const { accountBox, passwordBox } = player.component<firstBG>('Canvas/firstBG', 'firstBG');
  await register('secret1');
  await player.tap('返回');
  await player.sees('注册成功');
  expect([accountBox.text, passwordBox.text]).toEqual(['secret1', 'secret1']);
  await register('secret2');
  await player.types('Canvas/scondBG/form/account', 'another');
  await player.until('the login', () => player.isShown('Canvas/firstBG'));
  expect([accountBox.text, passwordBox.text]).toEqual(['secret2', 'secret2']);
});

test.each([
  ['null'],
  ['{"UserId":"x","SessionId":"x","ServerItem":[],"MyServer":[]}'],
  ['{"UserId":3,"SessionId":{},"ServerItem":[],"MyServer":[]}'],
])('a login answered with %s leads nowhere, and the next one in', async (data) => {
  const player = await arriveAtLogin();
  player.world.settle('chief01', 'secret1', '小石头');
  player.world.damage(1004, success(1004, data));
  await player.types('Canvas/firstBG/WSK/account', 'chief01');
  await player.types('Canvas/firstBG/WSK/password', 'secret1');
  await player.tap('登录');
  await player.sees('未知错误');
  player.expectsError('the reply to 1004 could not be used');
  expect(player.isShown('Canvas/thirdBG')).toBe(false);
  await player.tap('登录');
  await player.sees('1服 萌芽草原');
});

test('the agreement opens again after it was closed with two taps', async () => {
  const player = await startGame();
  await player.arrivesIn('LogRegister');
  await player.wait(0.3);
  await player.tap('Canvas/loadNode/userAgreement/panel/agree');
  await player.tap('Canvas/loadNode/userAgreement/panel/agree');
  await player.until('the notices', () => player.isShown('Canvas/NoticeLayer'));
  await player.tap('Canvas/NoticeLayer/panel/close');
  player.world.settle('chief01', 'secret1', '小石头');
  await logIn(player, 'chief01', 'secret1');
  await player.tap('Canvas/thirdBG/consent/agreement');
  await player.wait(1);
  expect(player.isShown('Canvas/loadNode/userAgreement')).toBe(true);
});

describe('entering a server', () => {
  test('the list holds the servers of this kind of client, and is for all where it names none', async () => {
    const player = await arriveAtLogin();
    const panel = player.component<firstBG>('Canvas/firstBG', 'firstBG');
    const ids = (list: ServerItem[]) => panel.bindindServerData(list).map(({ ServerId }) => ServerId);
    expect(ids(servers([1, 1001], [2, 2001], [3, 1001]))).toEqual([2]);
    expect(ids(servers([0, 0], [0, 0], [4, 1001], [5, 0]))).toEqual([4, 5]);
  });

  test('a full server is refused, and another one can be chosen', async () => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    await player.tap('更换');
    expect(player.texts()).not.toContain('2服 篝火山谷');
    await player.tap('全部');
    expect(player.texts()).not.toContain('测试服');
    await player.tap('3服 图腾高地（爆满）');
    await player.tap('开始游戏');
    await player.sees('服务器爆满');
    await player.tap('更换');
    await player.tap('1服 萌芽草原');
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('one that names no session lets nobody in, and the next try does', async () => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    for (const session of ['{"SessionId":"x"}', '{"UserId":3}', '{"UserId":-3,"SessionId":"x"}']) {
      player.world.damage(1016, success(1016, session));
      await player.tap('开始游戏');
      await player.sees('未知错误');
      await player.wait(2);
      expect(player.isShown('Canvas/fourBG')).toBe(false);
      player.expectsError('the reply to 1016 could not be used');
    }
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('two taps enter it once, however slow it is', async () => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    player.world.delay = 0.5;
    await player.tap('开始游戏');
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
    expect(actions(player).slice(0, 4)).toEqual([1004, 1016, 2001, 2121]);
  });

  test('who loses patience and asks again gets in, though both requests are answered', async () => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    player.world.delay = 8;
    await player.tap('开始游戏');
    await player.sees('重试');
    player.world.delay = 1.5;
    await player.tap('重试');
    await player.arrivesIn('Home_tribal_scene');
    await player.wait(4);
    expect(player.scene).toBe('Home_tribal_scene');
  });

  test('nobody changes accounts on the way in, and a late reply leads nobody back who has given up', async () => {
    const player = await arriveAtLogin();
    register(player.world.state, 'newcomer', 'secret1');
    await logIn(player, 'newcomer', 'secret1');
    player.world.delay = 8;
    await player.tap('开始游戏');
    await player.tap('切换账号');
    expect(player.isShown('Canvas/thirdBG')).toBe(true);
    await player.sees('退出登录');
    await player.tap('退出登录');
    player.world.delay = 0;
    await player.wait(15);
    expect([player.scene, player.isShown('Canvas/fourBG')]).toEqual(['LogRegister', false]);
  });

  test('a server chosen on the way into another one changes nothing', async () => {
    const player = await arriveAtLogin();
    register(player.world.state, 'newcomer', 'secret1');
    await logIn(player, 'newcomer', 'secret1');
    player.world.delay = 1;
    await player.tap('开始游戏');
    await player.tap('更换');
    await player.tap('全部');
    await player.tap('2服 篝火山谷');
    expect(player.texts()).toContain('1服 萌芽草原');
    await player.until('the role creation', () => player.isShown('Canvas/fourBG'));
    await player.wait(1.2);
    await player.tap('开启旅程');
    expect(last(player)).toMatchObject({ ActionId: 1006, fields: { ServerId: '1' } });
  });

  test('who agrees can go on, also where the device keeps nothing', async () => {
    const player = await arriveAtLogin({ stored: { autoUserAgreement: '0' } });
    player.host.store.set = () => {
      throw new Error('full');
    };
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    await player.tap('Canvas/thirdBG/consent/toggle');
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
    player.expectsError('the device refuses its store');
  });

  /** An hour later somebody plays on the same phone, perhaps the same player. */
  async function playsLater(player: Player, account: string, password: string): Promise<void> {
    player.leaves(3600);
    await player.arrivesIn('LogRegister');
    await player.until('the notices', () => player.isShown('Canvas/NoticeLayer'));
    await player.tap('Canvas/NoticeLayer/panel/close');
    await logIn(player, account, password);
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
    await player.wait(0.5);
  }

  test('another player has nothing of what the last one was, heard and had left to walk', async () => {
    const player = await arriveHome();
    const { Scut2 } = await import('../core/net/Scut2');
    const { CommonData } = await import('../core/CommonData');
    CommonData.setMessageCache([{} as ChatMessage]);
    CommonData._copyLeftStep = 3;
    await playsLater(player, 'chief01', 'secret1');
    expect([CommonData.getMessageCache(), CommonData._copyLeftStep]).toEqual([[], 3]);
    const other = player.world.settle('chief02', 'secret2', '大石头');
    other.person.VipLv = 5;
    await playsLater(player, 'chief02', 'secret2');
    expect(await nameOfPlayer()).toBe('大石头');
    expect(player.node('Canvas/loadNodeT').children).toEqual([]);
    expect([Scut2.Params.getUserId(), CommonData._copyLeftStep]).toEqual([other.id, 0]);
  });

  test('a new player begins at the first chapter where the last one was further on', async () => {
    const player = await arriveHome();
    const { KovData } = await import('../core/KovData');
    const { MissionCommon } = await import('../core/MissionCommon');
    const first = player.world.state.players[0]!;
    first.person.Level = 4;
    for (let stage = 1011; stage <= 1019; stage += 1) first.stages.stars[stage] = 3;
    await player.tap('冒险');
    await player.arrivesIn('newStateCopy');
    await player.wait(0.5);
    await player.tap('低语森林');
    await player.until('the chapter', () => player.isShown('Canvas/lands/normal/2'));
    KovData._towerPage = 2;
    MissionCommon._smallSceneId = 1021;

    player.world.settle('chief02', 'secret2', '大石头');
    await playsLater(player, 'chief02', 'secret2');
    expect([KovData._towerPage, MissionCommon._smallSceneId]).toEqual([undefined, null]);
    await player.tap('冒险');
    await player.arrivesIn('newStateCopy');
    await player.wait(0.5);
    expect(player.isShown('Canvas/chapterChooseLayer')).toBe(true);
    expect(player.world.requests.at(-1)?.ActionId).toBe(2260);
  });

  test('a name that is taken is refused, and one who has a role already goes home', async () => {
    const player = await arriveAtLogin();
    player.world.settle('chief01', 'secret1', '小石头');
    const { world } = player;
    register(world.state, 'newcomer', 'secret1');
    await logIn(player, 'newcomer', 'secret1');
    // A name that got lost on its way is none.
    world.damage(1007, '{"ErrorCode":0,"ActionId":1007,"Data":{}}');
    await player.tap('开始游戏');
    await player.until('the role creation', () => player.isShown('Canvas/fourBG'));
    await player.wait(0.2);
    await player.tap('开启旅程');
    // Beside the hint in the empty field.
    const asks = () => player.texts().filter((text) => text === '请输入昵称').length;
    await player.until('the question for a name', () => asks() === 2);
    await player.types('Canvas/fourBG/name', '小石头');
    await player.tap('开启旅程');
    await player.sees('昵称已被使用');
    await player.types('Canvas/fourBG/name', '\ud83d');
    await player.tap('开启旅程');
    await player.sees('文字中有无法发送的字符');
    // Six Chinese signs are wide enough.
    for (const text of ['一二三四五六', '一二三四五六七']) await player.types('Canvas/fourBG/name', text);
    expect(player.texts()).toContain('一二三四五六');

    // Tapped twice, the dice are thrown once; when they fail they can be thrown again.
    const thrown = actions(player).length;
    world.refuse(1007, '名字用完了');
    await player.tap('Canvas/fourBG/dice');
    await player.sees('名字用完了');
    await player.tap('Canvas/fourBG/dice');
    expect(actions(player).slice(thrown)).toEqual([1007, 1007]);

    // Made on another device in the meantime.
    const newcomer = world.state.players.find(({ person }) => person.NickName === '');
    if (newcomer) createRole(world.state, newcomer, '大脚印', 1, 0);
    await player.tap('开启旅程');
    await player.arrivesIn('Home_tribal_scene');
    expect(await nameOfPlayer()).toBe('大脚印');
  });

  test('who throws the dice while the role gets lost on its way has made it', async () => {
    const player = await arriveAtLogin();
    register(player.world.state, 'newcomer', 'secret1');
    await logIn(player, 'newcomer', 'secret1');
    await player.tap('开始游戏');
    await player.until('the role creation', () => player.isShown('Canvas/fourBG'));
    await player.wait(0.2);
    player.world.offline = true;
    await player.tap('开启旅程');
    await player.tap('Canvas/fourBG/dice');
    await player.sees('重试');
    player.world.offline = false;
    await player.tap('重试');
    await player.until('the story', () => player.isShown('Canvas/loadNode/loginAction'));
  });

  test('a lost connection is taken up again, also in English', async () => {
    const player = await arriveAtLogin({ stored: { language: '2' } });
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    player.world.offline = true;
    await player.tap('Start Game');
    await player.sees('Network problem, please try again');
    player.world.offline = false;
    await player.tap('Try Again');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('a session that is lost leads back to the login, where the next one begins', async () => {
    const player = await arriveHome();
    player.world.endSessions();
    const { Scut } = await import('../core/net/Scut');
    // What the game asks of its own accord ends it, too, and the player is told why he has to leave.
    Scut.ask({ ActionId: 2121 }, { isAwaited: false });
    await player.sees('登录已失效，请重新登录');
    // What is lost on the way out is nobody's concern any more.
    await player.wait(2.5);
    player.world.damage(2002, '');
    Scut.send({ ActionId: 2002 });
    await player.arrivesIn('Login', 5);
    await player.wait(7);
    expect(player.texts()).not.toContain('重试');
    await player.arrivesIn('LogRegister');
    await player.until('the notices', () => player.isShown('Canvas/NoticeLayer'));
    await player.tap('Canvas/NoticeLayer/panel/close');
    await logIn(player, 'chief01', 'secret1');
    await player.tap('开始游戏');
    await player.arrivesIn('Home_tribal_scene');
  });
});

test('the language is chosen for all screens, and kept', async () => {
  const player = await arriveAtLogin({ stored: { language: 'nonsense' } });
  expect(player.texts()).toContain('请输入账号');
  await player.tap('Canvas/firstBG/language');
  await player.wait(0.3);
  await player.tap('English');
  expect(player.texts()).toEqual(expect.arrayContaining(['Enter your account', 'Log In', 'Language']));
  expect(player.host.stored.get('language')).toBe('2');
  // Outside the box.
  await player.tapAt(480, 20);
  await player.wait(0.5);
  expect(player.isShown('Canvas/loadNode/languageBox')).toBe(false);
  await player.tap('Register');
  expect(player.texts()).toContain('Enter the password again');
});

describe('on phones', () => {
  test('the app keeps the password, and fills it in', async () => {
    const shell = new FakeShell({ system: 'ios' });
    const player = await arriveHome({ shell });
    expect(shell.protectedTexts.get('PassWord')).toBe('secret1');
    expect([...player.host.stored.values()]).not.toContain('secret1');

    const again = await arriveAtLogin({
      shell,
      stored: Object.fromEntries(player.host.stored),
      world: player.world,
    });
    await again.tap('登录');
    await again.until('the server choice', () => again.isShown('Canvas/thirdBG'));
  });

  test('without a key store the player types the password', async () => {
    const refuse = (): never => {
      throw new Error('broken');
    };
    const shell = Object.assign(new FakeShell(), { secrets: { get: refuse, set: refuse, remove: refuse } });
    const player = await arriveAtLogin({ shell, stored: { UserName: 'chief01' } });
    expect(player.texts()).toContain('请输入账号');
    player.world.settle('chief01', 'secret1', '小石头');
    await logIn(player, 'chief01', 'secret1');
    player.expectsError('the device refuses its store');
  });

  test('who has an account with WeChat needs no other, where the app has WeChat', async () => {
    const shell = new FakeShell();
    const stranger = await arriveAtLogin({ shell });
    expect(stranger.texts()).not.toContain('微信登录');
    shell.userPlugin = new FakeUserPlugin('me', '{"nickname":"a&b"}');
    const player = await arriveAtLogin({ shell });
    await player.tap('微信登录');
    shell.userPlugin.tell('success', '');
    await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
    const OtherInfo = encodeURIComponent('{"nickname":"a&b"}');
    expect(last(player)).toMatchObject({ ActionId: 1008, fields: { ExId: 'me', OtherInfo } });
  });

  test('the store that the app comes from logs in, and changes accounts', async () => {
    const shell = new FakeShell({ files: ['5.txt', '999.txt'] });
    const player = await arriveAtLogin({ shell });
    expect(player.isShown('Canvas/firstBG/WSK')).toBe(false);
    expect(shell.calls).toContain('ORVKUtil.login()');
    shell.answer('orvSDK', 'LOGIN', 'somebody', 'a session');
    await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
    expect(player.isShown('Canvas/thirdBG/switchButton')).toBe(false);
    await player.tap('更换');
    await player.tap('全部');
    expect(player.texts()).toContain('测试服');
    await player.tap('1服 萌芽草原');
    await player.tap('开始游戏');
    await player.sees('登录成功');
    expect(player.world.requests.find(({ ActionId }) => ActionId === 1016)).toMatchObject({
      fields: { QDId: '5', DeviceType: '2', ServerId: '1' },
    });
  });

  test.each([
    { event: 'LOGIN', late: 'the answer' },
    { event: 'SWITCHLOGIN', late: 'the answer' },
    { event: 'LOGIN', late: 'the tables' },
    { event: 'SWITCHLOGIN', late: 'the tables' },
  ])('the way into a game ends with a $event of the store before $late', async ({ event, late }) => {
    const shell = new FakeShell({ files: ['16.txt'] });
    const player = await arriveAtLogin({ shell });
    shell.answer('quickSDK', 'LOGIN', 'somebody', 'a session');
    await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
    if (late === 'the answer') player.world.delay = 5;
    else {
      const { clock } = await import('#engine');
      const tables = await import('../core/tables/tables');
      vi.spyOn(tables, 'whenTablesAreLoaded').mockReturnValueOnce(clock.wait(5));
    }
    await player.tap('开始游戏');
    player.world.delay = 0;
    shell.answer('quickSDK', event, 'somebody else', 'a session');
    await player.wait(8);
    expect(['thirdBG', 'fourBG'].map((panel) => player.isShown(`Canvas/${panel}`))).toEqual([true, false]);
    const { Scut } = await import('../core/net/Scut');
    expect(Scut.Params.getUserId()).toBe(0);
  });

  test('a store that logs in once more disturbs nobody who makes his role', async () => {
    const shell = new FakeShell({ files: ['16.txt'] });
    const player = await arriveAtLogin({ shell });
    shell.answer('quickSDK', 'LOGIN', 'somebody', 'a session');
    await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
    await player.tap('开始游戏');
    await player.until('the role creation', () => player.isShown('Canvas/fourBG'));
    shell.answer('quickSDK', 'LOGIN', 'somebody', 'another session');
    await player.wait(1);
    expect(player.isShown('Canvas/thirdBG')).toBe(false);
    await player.tap('开启旅程');
    await player.tap('Canvas/loadNode/loginAction/skip');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('some stores are seen first, while the logo plays', async () => {
    const player = await startGame({ shell: new FakeShell({ files: ['16.txt'] }) });
    await player.wait(1.8);
    expect(player.isShown('Canvas/store')).toBe(true);
    await player.wait(0.4);
    expect(player.isShown('Canvas/store')).toBe(false);
    expect(player.isShown('Canvas/curtain')).toBe(true);
    await player.arrivesIn('LogRegister');
  });
});
