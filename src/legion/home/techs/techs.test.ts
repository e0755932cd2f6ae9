import { beforeEach, expect, test } from 'vitest';
import { join, legionsAround } from '../../../../sandbox/features/memberships';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { Label } from '../../../engine/widgets/Label';
import { Role } from '../../records';
import type { NewLegionScene } from '../NewLegionScene';

const TECHS = 'Canvas/techScene';
const DETAIL = `${TECHS}/techContriLayer`;
const PICKER = `${TECHS}/suggestLayer`;
const FIRST = `${DETAIL}/box/donations/list/donation`;

let player: Player;
let tribe: Tribe;
let scene: NewLegionScene;

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const left = () => player.node(`${DETAIL}/box/donations/left`).need<Label>('Label').text;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  Object.assign(tribe.person, { Coin: 100_000, Money: 1000 });
  const legion = legionsAround({ state: player.world.state, player: tribe })[0]!;
  join(player.world.state, legion, tribe.id, Role.elite);
  await player.during((await import('../../../core/net/Scut')).Scut.send({ ActionId: 2001 }));
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewLegionScene');
  await player.arrivesIn('NewLegionScene');
  scene = player.component('Canvas', 'NewLegionScene');
  await player.until('the legion', () => scene.mainLegion._data !== null);
});

async function lookAt(tech: string): Promise<void> {
  scene.onClickTech();
  await player.sees(tech);
  await player.wait(0.5);
  await player.tap(tech);
  await player.wait(0.5);
}

test.each([0, 1])(
  'a member donates, once for two quick taps, and sees what it brings: answers take %d s',
  async (delay) => {
    await lookAt('百炼刀锋');
    expect(left()).toBe('当前可捐献次数:20');
    player.world.delay = delay;
    await player.tap(FIRST);
    await player.tap(FIRST);
    await player.sees('兵团科技+10');
    player.world.delay = 0;
    await player.wait(2);
    expect(player.texts()).not.toContain('兵团科技+10');
    expect([sent(2175).length, tribe.person.Coin]).toEqual([1, 97_000]);
    expect(left()).toMatch(/^当前可捐献次数:19\(00:59:5\d后可恢复1次\)$/);
  },
);

test('what is left shows also where the answer to a donation leaves out the player', async () => {
  const { Scut } = await import('../../../core/net/Scut');
  await lookAt('百炼刀锋');
  const { Data } = await player.during(Scut.ask({ ActionId: 2175, Type: 1, Id: 1 }));
  player.world.damage(
    2175,
    JSON.stringify({ ErrorCode: 0, ActionId: 2175, Data: { ...Data, Player: null } }),
  );
  tribe.person.Coin = 357;
  await player.tap(FIRST);
  await player.sees('357');
});

test('what a donation has brought rises from its own tech only', async () => {
  await lookAt('百炼刀锋');
  player.world.delay = 2;
  await player.tap(FIRST);
  await player.tap(`${DETAIL}/box/close`);
  await player.wait(0.3);
  await player.tap('秘法传承');
  await player.wait(2);
  expect(left()).toMatch(/^当前可捐献次数:19/);
  expect(player.texts()).not.toContain('兵团科技+10');
});

test.each([
  [2, 0.1, 1],
  [2, 0.5, 1],
  [12, 0.25, 10],
  [8, 0.4, 7],
])('of %d taps, one each %d s, those count that come after half a second: %d', async (taps, pace, count) => {
  await lookAt('百炼刀锋');
  player.world.delay = 0.1;
  await player.tapsOn(FIRST, taps, pace);
  expect(sent(2175)).toHaveLength(count);
});

test('a tech that others have completed meanwhile takes nothing, and shows that', async () => {
  await lookAt('百炼刀锋');
  const legion = player.world.state.legions.find(({ id }) => id === tribe.person.GroupId)!;
  legion.techs!.experience[1] = 1_000_000;
  await player.tap(FIRST);
  await player.sees('该科技已满级');
  await player.sees('已满级');
  expect([player.isShown(FIRST), tribe.person.Coin]).toEqual([false, 100_000]);
});

test('a regained donation is asked for once, and after a refusal again in growing pauses', async () => {
  const { CommonData } = await import('../../../core/CommonData');
  tribe.donationsFull = CommonData.get_server_CurTime() + 20;
  await lookAt('百炼刀锋');
  expect(left()).toMatch(/^当前可捐献次数:19/);
  player.world.refuse(2171, '服务器繁忙');
  await player.wait(20);
  expect(sent(2171).length).toBe(2);
  expect(left()).toMatch(/^当前可捐献次数:19/);
  await player.wait(6);
  expect(left()).toBe('当前可捐献次数:20');
  await player.wait(30);
  expect(sent(2171).length).toBe(3);
});

test('leaders recommend two techs, which then come first', async () => {
  scene.onClickTech();
  await player.sees('百炼刀锋');
  await player.wait(0.5);
  await player.tap(`${TECHS}/box/suggest`);
  await player.wait(0.5);
  for (const tech of ['百炼刀锋', '秘法传承', '坚盾之墙']) await player.tap(tech);
  await player.sees('最多选中两个科技');
  for (const tech of ['百炼刀锋', '坚盾之墙']) await player.tap(tech);
  await player.tap(`${PICKER}/box/confirm`);
  await player.sees('推荐科技');
  expect(sent(2174).at(-1)?.fields.Type).toBe('[2,3]');
  expect(player.isShown(PICKER)).toBe(false);
});
