import { beforeEach, expect, test } from 'vitest';
import { join } from '../../../../sandbox/features/memberships';
import type { Player as Tribe } from '../../../../sandbox/state';
import { bountyTasks } from '../../../../sandbox/tables/MissionData';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const PAGE = 'Canvas/associationScene/jttaskScene/panel';
const MISSION = `${PAGE}/mission1`;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players[0]!;
  tribe.person.Money = 500;
  join(state, state.legions[0]!, tribe.id);
  await player.opens('associationScene');
  await player.wait(0.5);
  await player.tap('赏金任务');
  await player.wait(0.5);
});

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('the player takes on a task, does it, and is rewarded with his helper', async () => {
  const mission = tribe.bounties.missions[0]!;
  const [task, other] = mission.tasks;
  await player.tap(`${MISSION}/info1/addNode`);
  await player.wait(0.5);
  expect(asked(2159).at(-1)).toMatchObject({ fields: { Id: String(mission.id), TaskId: String(task!.row) } });
  expect(player.texts(player.node(`${MISSION}/info1/infoNode`))).toContain(tribe.person.NickName);

  const { deed, target } = bountyTasks.get(task!.row)!;
  tribe.deeds.ever[deed] = (tribe.deeds.ever[deed] ?? 0) + target;
  other!.comes -= 24 * 3600;
  await player.tap('Canvas/associationScene/back');
  await player.tap('赏金任务');
  await player.wait(0.5);
  expect(player.isShown(`${MISSION}/rewardNode`)).toBe(false);
  await player.tap(`${MISSION}/rewardBtn`);
  await player.wait(1);
  expect(player.isShown('Canvas/loadNodeT/rewardedBox')).toBe(true);
  expect(tribe.bounties.missions).not.toContain(mission);
});

test('two quick taps pay for other missions once, at the price that was shown', async () => {
  const before = tribe.bounties.missions.map(({ id }) => id);
  await player.tap(`${PAGE}/refresh`);
  await player.tap(`${PAGE}/refresh`);
  await player.wait(1);
  expect([asked(2158).length, tribe.person.Money]).toEqual([1, 490]);
  expect(player.texts(player.node(`${PAGE}/refresh`))).toContain('20');
  expect(player.texts(player.node('Canvas/associationScene/playerInfomation'))).toContain('490');
  expect(tribe.bounties.missions.some(({ id }) => before.includes(id))).toBe(false);
});

test('who pays and does not hear of it sees the new price, and what he has left', async () => {
  player.world.delay = 0.2;
  await player.tap(`${PAGE}/refresh`);
  player.world.offline = true;
  await player.wait(0.4);
  Object.assign(player.world, { offline: false, delay: 0 });
  await player.tap('Canvas/associationScene/back');
  await player.tap('赏金任务');
  await player.wait(1);
  expect(tribe.person.Money).toBe(490);
  expect(player.texts(player.node(`${PAGE}/refresh`))).toContain('20');
  expect(player.texts(player.node('Canvas/associationScene/playerInfomation'))).toContain('490');
});

test('goods that both tasks bring are shown once', async () => {
  const { tables } = await import('../../../core/tables/tables');
  const { rewardsOf } = await import('./rewards');
  const row = tables.MissionData[5001]!;
  tables.MissionData[1] = { ...row, jl: '[{"Id":10001,"Count":5},{"Id":99731,"Count":1}]' };
  tables.MissionData[2] = { ...row, jl: '[{"Id":10001,"Count":7}]' };
  const tasks = [1, 2].map((TaskId) => ({
    TaskId,
    Process: 0,
    UserId: 0,
    Level: 0,
    Name: '',
    HeadId: 0,
    HeadPic: '',
  }));
  expect(rewardsOf(tasks)).toEqual([
    { Id: 10001, Count: 12 },
    { Id: 99731, Count: 1 },
  ]);
});
