import { expect, test, vi } from 'vitest';
import { join } from '../sandbox/features/memberships';
import { arriveHome } from './arrive-home';

/** What comes by itself. */
const NEWS = ['lowPromptBox', 'VIPExpLayer', 'groupInvite', 'bulidunlockNode'];

/** Where each button of the main menu leads: the scene, and the panels over it. Files and replies come so late. */
async function tour(delay: number): Promise<string[][]> {
  const player = await arriveHome();
  const { world } = player;
  const tribe = world.state.players[0]!;
  tribe.person.Level = 60;
  join(world.state, world.state.legions[0]!, tribe.id);
  const { clock } = await import('#engine');
  const { dymaicLoader } = await import('../src/core/common/dymaicLoader');
  const { MXBtnItem } = await import('../src/home/menu/MXBtnItem');
  const { instance } = dymaicLoader;
  const load = instance.asyncLoadPrefabEx.bind(instance);
  vi.spyOn(instance, 'asyncLoadPrefabEx').mockImplementation(async (...panel) => {
    await clock.wait(world.delay);
    return load(...panel);
  });
  const buttons = () =>
    player
      .node('Canvas')
      .getAllBelow(MXBtnItem)
      .filter(({ node }) => node.shown);
  const panels = () => {
    const layers = ['loadNode', 'loadNodeT'].flatMap((name) => player.node('Canvas').find(name) ?? []);
    return layers.flatMap(({ children }) => children.filter(({ active }) => active));
  };

  const goHome = async (): Promise<void> => {
    world.delay = 0;
    await player.opens('Home_tribal_scene');
    await player.wait(2);
    for (const panel of panels()) panel.active = false;
  };

  await goHome();
  const places: string[][] = [];
  for (const index of buttons().keys()) {
    world.delay = delay;
    await player.tap(buttons()[index]!.node);
    await player.wait(6);
    places.push([player.scene, ...panels().flatMap(({ name }) => (NEWS.includes(name) ? [] : name))]);
    await goHome();
  }
  return places;
}

test('on a slow line all buttons of the main menu lead to the same as on a quick one', async () => {
  const places = await tour(0);
  expect(places.length).toBeGreaterThan(20);
  expect(await tour(1)).toEqual(places);
});

test('what opens before its answer says that it is loading, and nothing that turns out to be false', async () => {
  const player = await arriveHome();
  const { world } = player;
  const { town, camp, monsters } = world.state.players[0]!;
  town.buildings.find(({ Id }) => Id === 4)!.Level = 3;
  camp.trainees = [monsters.items[0]!.Id];
  const { clock, scenes } = await import('#engine');
  const { KovData } = await import('../src/core/KovData');
  const wordsAt = async (open: () => unknown): Promise<string[][]> => {
    world.delay = 0;
    await player.opens('Home_tribal_scene');
    await player.wait(2);
    world.delay = 1.4;
    await player.during(Promise.all([open(), clock.wait(1)]));
    const early = player.texts();
    await player.wait(3);
    const late = player.texts();
    return [early.filter((text) => !late.includes(text)), late.filter((text) => text === '加载中...')];
  };
  const loading = [['加载中...'], []];
  const openCalendar = () => void KovData.panelLoadFunc(scenes.running, 'prefabs/SignInforTheMonth', null);
  expect(await wordsAt(openCalendar)).toEqual(loading);
  for (const scene of ['NewShopScene', 'BossBattle']) {
    expect([scene, ...(await wordsAt(() => player.opens(scene)))]).toEqual([scene, ...loading]);
  }
  expect(await wordsAt(() => player.opens('petWorkScene'))).toEqual([[], []]);
  expect(player.isShown('Canvas/shelf/kelingqu')).toBe(true);
});
