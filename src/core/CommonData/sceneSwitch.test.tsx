import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { clock, type SceneName, scenes } from '#engine';
import { successText } from '../../../sandbox/protocol';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../CommonData';
import { Scut } from '../net/Scut';
import { ScutPre } from '../net/ScutPre';
import { Canvas } from '../scene';

const LOADING = 'Canvas/loadNodeT/loading';
const scene = async () => ({
  default: (
    <node>
      <Canvas />
    </node>
  ),
});

let player: Player;

beforeAll(async () => {
  const names = ['Login', 'Home_tribal_scene', 'BagScene', 'NewPetScene', 'Copy', 'NewBattle', 'arena'];
  player = await openStage({
    ...Object.fromEntries(names.map((name) => [`${name}.scene.tsx`, scene])),
    'Broken.scene.tsx': () => Promise.reject(new Error('no connection')),
  });
  player.world.settle('player01', 'secret01', 'Mia');
  const account = { ActionId: 1004, UserName: 'player01', Pwd: 'secret01' } as const;
  const { Data: login } = await player.during(ScutPre.send(account));
  Scut.setUrl(login.ServerItem[0]!.ServerUrl);
  const entry = await player.during(Scut.send({ ActionId: 1016, Token: login.Token, ServerId: 1 }));
  Scut.Params.bind(entry.Data.UserId, entry.Data.SessionId);
  CommonData._isLogin = true;
});

beforeEach(async () => {
  await open('Home_tribal_scene');
  CommonData._sceneNetData = null;
  Object.assign(player.host, { phoneBrowser: null });
  player.world.requests.length = 0;
});

async function open(name: string): Promise<void> {
  await player.opens(name);
}

async function change(name: SceneName, push?: boolean): Promise<void> {
  await player.during(CommonData.onNewShowNextScene(name, push));
  expect(player.scene).toBe(name);
}

/** What the servers were asked since the test began. */
function sent(): unknown[] {
  return player.world.requests.map(({ ActionId, fields }) => ({ ActionId, ...fields }));
}

describe('a scene switch', () => {
  test('brings what the new scene begins with, and no handler of the old one', async () => {
    const handler = vi.fn();
    Scut.events.add(2168, handler);
    await change('BagScene');
    expect(sent()).toEqual([{ ActionId: 2168, Type: '0' }]);
    expect(CommonData._sceneNetData).toHaveProperty('Player.NickName', 'Mia');
    await player.during(Scut.send({ ActionId: 2168, Type: 0 }));
    expect(handler).not.toHaveBeenCalled();
  });

  test('shows the loading picture only to those who have to wait', async () => {
    player.world.delay = 1;
    const switching = CommonData.onNewShowNextScene('BagScene');
    await player.wait(0.25);
    expect(player.texts(player.node(LOADING))).toEqual([]);
    await player.wait(0.25);
    expect(player.texts(player.node(LOADING))).toContain('L');
    player.world.delay = 0;
    await player.during(switching);
  });

  test('hides the loading picture until the board is known', async () => {
    CommonData._curEnterCopyId = 1;
    player.world.delay = 1;
    const switching = CommonData.onNewShowNextScene('Copy');
    await player.wait(0.5);
    expect([player.isShown(LOADING), player.isShown(`${LOADING}/content`)]).toEqual([true, false]);
    player.world.delay = 0;
    await player.during(switching);
    expect(sent()).toEqual([{ ActionId: 2011, Id: '1' }]);
  });

  test('goes to the battle by its old name, and asks nothing for scenes that begin with nothing', async () => {
    CommonData.onShowNextScene('Battle');
    await player.arrivesIn('NewBattle');
    expect(CommonData.getNextScene()).toBe('NewBattle');
    expect(sent()).toEqual([]);
  });

  test('that is refused leaves everything as it was', async () => {
    const [hook, handler, arrived] = [vi.fn(), vi.fn(), vi.fn()];
    Scut.events.addErrorShow(hook);
    Scut.events.add(2168, handler);
    player.world.refuse(2168, '背包整理中');
    CommonData.onNewShowNextScene('BagScene').then(arrived);
    await player.wait(1);
    expect(hook).toHaveBeenCalledWith(expect.any(Number), '背包整理中', null, 2168);
    expect(player.isShown(LOADING)).toBe(false);

    // The scene's own request is its own again, and does not complete the switch.
    await player.during(Scut.send({ ActionId: 2168, Type: 0 }));
    await player.wait(1);
    expect(handler).toHaveBeenCalledOnce();
    expect(arrived).not.toHaveBeenCalled();
    expect(player.scene).toBe('Home_tribal_scene');
    await change('BagScene');
  });

  test('goes on when another request is refused meanwhile', async () => {
    player.world.delay = 0.5;
    const switching = CommonData.onNewShowNextScene('BagScene');
    await player.wait(0.1);
    player.world.delay = 0;
    player.world.refuse(2129, '稍后再试');
    Scut.events.addErrorShow(() => {});
    await player.during(Scut.send({ ActionId: 2129, Id: 1 }));
    expect(player.isShown(LOADING)).toBe(true);
    await player.during(switching);
    expect(player.scene).toBe('BagScene');
  });

  test('that is replaced by another leads nowhere, however late its scene comes in', async () => {
    vi.spyOn(scenes, 'preload').mockReturnValueOnce(clock.wait(0.5));
    CommonData.onShowNextScene('arena');
    await player.wait(0.1);
    player.world.delay = 1;
    const switching = CommonData.onNewShowNextScene('BagScene');
    await player.wait(0.9);
    expect(player.scene).toBe('Home_tribal_scene');
    player.world.delay = 0;
    await player.during(switching);
    expect(player.scene).toBe('BagScene');
  });

  test('that is answered with nothing to show leads nowhere, and the player is told', async () => {
    const hook = vi.fn();
    Scut.events.addErrorShow(hook);
    player.world.damage(2168, successText(2168, null));
    await player.during(Promise.race([CommonData.onNewShowNextScene('BagScene'), clock.wait(1)]));
    expect(hook).toHaveBeenCalledWith(expect.any(Number), '未知错误', null, 2168);
    expect([player.scene, player.isShown(LOADING)]).toEqual(['Home_tribal_scene', false]);
    player.expectsError('the reply to 2168 could not be used');
  });

  test.each([
    ['through the loading panel', CommonData.onShowNextScene],
    ['without it', CommonData.openScene],
  ])('%s leads nowhere without its scene, and the player is told why', async (_way, leaveFor) => {
    leaveFor('NotYet' as SceneName);
    await player.sees('敬请期待');
    leaveFor('Broken' as SceneName);
    await player.sees('网络异常，请重试');
    player.expectsError('Broken');
    expect(player.isShown(LOADING)).toBe(false);
  });
});

test('back buttons lead along the scenes that were left', async () => {
  const back = () => change(CommonData.goBackSceneName(), false);
  await change('BagScene');
  await change('NewPetScene');
  expect(CommonData._gobackSceneName).toEqual(['Home_tribal_scene', 'BagScene']);
  await change('NewPetScene');
  await back();
  expect(player.scene).toBe('BagScene');
  expect(CommonData.getHaveBcakScene()).toBe(false);
  await back();
  expect(player.scene).toBe('Home_tribal_scene');
});

test.each([
  ['by a switch', () => change('Home_tribal_scene')],
  ['without the loading panel', () => open('Home_tribal_scene')],
])('whoever comes home %s finds no way back to an earlier walk', async (_way, goHome) => {
  await change('BagScene');
  await change('NewPetScene');
  await goHome();
  await change('arena');
  expect(CommonData.goBackSceneName()).toBe('Home_tribal_scene');
});

/** Leaves the way back as it is. */
async function jump(name: SceneName): Promise<void> {
  CommonData.onShowNextScene(name);
  await player.arrivesIn(name);
}

test.each([
  { fight: change, leave: change },
  { fight: change, leave: jump },
  { fight: jump, leave: change },
  { fight: jump, leave: jump },
])(
  'a way back past a battle leads to where that began ($fight.name, $leave.name)',
  async ({ fight, leave }) => {
    await change('arena');
    await fight('NewBattle');
    await leave('BagScene');
    expect(CommonData.goBackSceneName()).toBe('arena');
    await change('arena', false);
    expect(CommonData.goBackSceneName()).toBe('Home_tribal_scene');
  },
);

test('a jump to the scene that back buttons would lead to leaves a way on from there', async () => {
  await change('arena');
  await change('BagScene');
  await jump('arena');
  expect(CommonData.goBackSceneName()).toBe('Home_tribal_scene');
});

test('what has grown old in the background is renewed once', async () => {
  for (let load = 0; load < 3; load += 1) CommonData.initBackGroundFunction();
  player.leaves(200);
  player.leaves(600);
  expect(sent()).toEqual([{ ActionId: 2001 }]);
  await open('arena');
  player.leaves(600);
  expect(sent()).toEqual([{ ActionId: 2001 }]);
  player.leaves(7200);
  await player.arrivesIn('Login');
});

test('only browsers on phones report how long they loaded', async () => {
  const report = () => {
    player.world.requests.length = 0;
    for (const seconds of [3, 5]) CommonData.addLoadingTime(seconds, 'Login');
    CommonData.addLoadingTime(2, 'BagScene');
    CommonData.seed4001_2();
    CommonData.seed4001_2();
    return sent();
  };
  expect(report()).toEqual([]);
  Object.assign(player.host, { phoneBrowser: 'other' });
  expect(report()).toEqual([
    { ActionId: 4001, Time: '5', Des: 'Login' },
    { ActionId: 4001, Time: '2', Des: 'BagScene' },
  ]);
});
