import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

async function open(
  panel: 'newPersonSet' | 'personSet' | 'giftPackage' | 'newPlayerInfoLayer',
): Promise<void> {
  const { KovData } = await import('../../core/KovData');
  const { CommonData } = await import('../../core/CommonData');
  const { scenes } = await import('#engine');
  KovData.panelLoadFunc(scenes.running, `prefabs/${panel}`, null, CommonData.getPlayerInfo()!);
  await player.wait(0.5);
}

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('the switches of music and effects are kept, and those of notices follow the server', async () => {
  await open('newPersonSet');
  await player.sees('ID:');
  await player.tap('Canvas/loadNode/newPersonSet/box/rows/music/switch');
  expect(player.host.store.get('choose1')).toBe('1');
  const stamina = 'Canvas/loadNode/newPersonSet/box/rows/stamina/switch';
  expect(player.texts(player.node(stamina))).toEqual(['开']);
  await player.tap(stamina);
  await player.wait(0.5);
  expect(player.texts(player.node(stamina))).toEqual(['关']);
  player.world.refuse(1015, '稍后再试');
  await player.tap(stamina);
  await player.sees('稍后再试');
  await player.tap(stamina);
  await player.wait(0.5);
  expect(player.texts(player.node(stamina))).toEqual(['开']);
  expect(sent(1015).at(-1)?.fields).toEqual({ Meal: '0', Slave: '0' });
});

test('the notices of another account on this phone are not taken over', async () => {
  player.host.store.set('Meal', '1');
  player.host.store.set('Slave', '1');
  player.world.refuse(1015, '稍后再试');
  await open('newPersonSet');
  await player.sees('稍后再试');
  await player.tap('Canvas/loadNode/newPersonSet/box/rows/stamina/switch');
  await player.wait(0.5);
  expect(player.world.state.players[0]!.settings.notices).toEqual({ Meal: 1, Slave: 0 });
});

test('two quick taps in the earlier settings leave a notice as it was', async () => {
  await open('personSet');
  player.world.delay = 1;
  const notice = 'Canvas/loadNode/personSet/box/choose3';
  await player.tap(notice);
  expect(player.isShown(`${notice}/ui_icon_yes`)).toBe(true);
  await player.tap(notice);
  await player.wait(3);
  expect(player.isShown(`${notice}/ui_icon_yes`)).toBe(false);
  expect(player.world.state.players[0]!.settings.notices.Meal).toBe(0);
});

test('a new name is paid once, however often the player taps on a slow line', async () => {
  const tribe = player.world.state.players[0]!;
  tribe.person.Money = 250;
  await open('newPlayerInfoLayer');
  await player.tap('改名');
  await player.types('Canvas/loadNode/changeName/box/name', '山里 的猎手');
  player.world.delay = 2;
  for (let tap = 0; tap < 2; tap += 1) {
    await player.tap('Canvas/loadNode/changeName/box/ok');
    await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
    await player.wait(0.5);
  }
  await player.sees('修改名字成功');
  expect([sent(2057).length, tribe.person.NickName, tribe.person.Money]).toEqual([1, '山里 的猎手', 150]);
  expect(player.texts(player.node('Canvas/loadNode/newPlayerInfoLayer/box/page/player'))).toContain(
    '山里 的猎手',
  );
});

test('a gift code is good once', async () => {
  await open('giftPackage');
  await player.types('Canvas/loadNode/giftPackage/box/code', 'sunflower8');
  await player.tap('确定');
  await player.sees('恭喜获得');
  await player.tapAt(480, 320);
  await player.wait(2);
  await player.tap('Canvas/loadNode/giftPackage/box/ok');
  await player.sees('兑换码已经使用过了');
});
