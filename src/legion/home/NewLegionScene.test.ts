import { expect, test } from 'vitest';
import { findMember, join, leaderOf, leave } from '../../../sandbox/features/memberships';
import { arriveHome, comeBackAfter } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { Role } from '../records';
import type { mainLegion } from './main/mainLegion';

const [LIST, OWN, MEMBERS] = ['Canvas/joinLegion', 'Canvas/mainLegion/content', 'Canvas/memberLayer'];
const entry = (name: string) => `${OWN}/entries/${name}`;
const REMOVED = '您已被清理出兵团!';

const tribe = (player: Player) => player.world.state.players[0]!;
const legion = (player: Player) => player.world.state.legions[0]!;
const asked = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).length;

/** Comes to the legion's home, as a member of the first legion or without one. */
async function arriveInLegion(role?: number): Promise<Player> {
  const player = await arriveHome();
  tribe(player).person.Level = 30;
  if (role) {
    join(player.world.state, legion(player), tribe(player).id);
    findMember(legion(player), tribe(player).id)!.role = role;
  }
  const { Scut } = await import('../../core/net/Scut');
  const { CommonData } = await import('../../core/CommonData');
  const { Data: home } = await player.during(Scut.ask({ ActionId: 2001 }));
  CommonData.setPlayerInfo(home.Player);
  await player.opens('NewLegionScene');
  await player.until('a panel', () => player.isShown(role ? OWN : `${LIST}/box`));
  await player.wait(1);
  return player;
}

test('a member sees his legion, and comes back to it from its other panels', async () => {
  const player = await arriveInLegion(Role.member);
  expect(asked(player, 2103)).toBe(0);
  player.world.delay = 1;
  await player.tap(entry('members'));
  await player.tap(entry('members'));
  await player.until('the members', () => player.isShown(MEMBERS));
  expect(asked(player, 2107)).toBe(1);
  expect(player.isShown(OWN)).toBe(false);
  await player.tap('Canvas/back');
  expect(player.isShown(OWN)).toBe(true);

  player.world.delay = 0;
  await player.tap(entry('tasks'));
  await player.until('the tasks', () => player.isShown('Canvas/taskScene'));
  expect(player.isShown('Canvas/blackBg')).toBe(true);
  player.node('Canvas/taskScene').active = false;
  await player.wait(0.1);
  expect(player.isShown('Canvas/blackBg')).toBe(false);

  // Late replies open nothing that the player has closed.
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2247 }));
  await player.wait(1);
  expect(player.isShown('Canvas/LegionHelp')).toBe(false);
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
});

test('of two panels that open at once on a slow line, the one in front closes first', async () => {
  const player = await arriveInLegion(Role.member);
  player.world.delay = 1;
  await player.tap(entry('help'));
  await player.tap(entry('techs'));
  const shown = () => ['techScene', 'LegionHelp'].filter((panel) => player.isShown(`Canvas/${panel}`));
  await player.until('both', () => shown().length === 2);
  await player.tap('Canvas/back');
  expect(shown()).toEqual(['techScene']);
});

test('whoever closes the management before the list that he wanted has come is not shown it', async () => {
  const player = await arriveInLegion(Role.member);
  await player.tap(entry('manage'));
  await player.wait(0.5);
  const list = 'Canvas/mainLegion/viewContriLayer';
  player.world.delay = 1;
  await player.tap('贡献排行');
  await player.tap('Canvas/mainLegion/btManagerLayer/box/close');
  await player.wait(1.5);
  expect(player.isShown(list)).toBe(false);
  await player.tap(entry('manage'));
  await player.wait(0.5);
  await player.tap('贡献排行');
  await player.until('the list', () => player.isShown(list));
});

test('a refusal shows a leader who is still there, and what he may still do', async () => {
  const player = await arriveInLegion(Role.leader);
  legion(player).applicants = [50, 53].map((id) => ({ id, time: tribe(player).person.RoleCTime }));
  await player.tap(entry('manage'));
  await player.tap('审核申请');
  await player.sees('蘑菇博士');
  legion(player).applicants.shift();
  player.world.refuse(2112, '申请已失效');
  await player.tap('同意');
  await player.until('the next one', () => !player.texts().includes('蘑菇博士'));
  expect(player.texts()).toContain('沙漠之花');
  await player.tap('Canvas/mainLegion/checkApplyLayer/box/close');
  await player.wait(0.5);
  expect(player.isShown(`${entry('manage')}/red`)).toBe(true);
  legion(player).applicants = [];
  await player.tap('审核申请');
  await player.until('no dot', () => !player.isShown(`${entry('manage')}/red`));
  await player.tap('Canvas/mainLegion/checkApplyLayer/box/close');
  await player.wait(0.5);
  await player.tap('Canvas/mainLegion/btManagerLayer/box/close');
  await player.wait(0.5);

  await player.tap(entry('members'));
  await player.sees('溪边洗脚');
  await player.tap('溪边洗脚');
  await player.tap('管理');
  findMember(legion(player), tribe(player).id)!.role = Role.member;
  await player.tap('请出兵团');
  await player.wait(1);
  await player.tap('磨坊大叔');
  await player.wait(0.5);
  expect(player.texts()).not.toContain('管理');
});

test('whoever leaves his legion is not told that others have thrown him out', async () => {
  const player = await arriveInLegion(Role.member);
  const { CommonData } = await import('../../core/CommonData');
  await player.tap(entry('manage'));
  await player.tap('退出兵团');
  await player.sees('是否要退出兵团呢？');
  await player.tap('确定');
  await player.until('the list', () => player.isShown(LIST));
  await player.wait(1);
  expect([CommonData._GroupId, CommonData.getPlayerInfo()?.GroupId]).toEqual([0, 0]);
  expect(player.component<never>('Canvas/mainLegion', 'mainLegion')).toMatchObject({ _data: null });
  expect(player.texts()).not.toContain(REMOVED);
});

test('who leads by now without knowing it does not end his legion by leaving it', async () => {
  const player = await arriveInLegion(Role.member);
  await player.tap(entry('manage'));
  await player.tap('退出兵团');
  findMember(legion(player), tribe(player).id)!.role = Role.leader;
  await player.tap('确定');
  await player.sees('解散兵团');
  expect(player.texts()).not.toContain('退出兵团');
  expect(tribe(player).person.GroupId).toBe(legion(player).id);
});

test('who has got another rank meanwhile finds it in the list of members, and all that it allows', async () => {
  const player = await arriveInLegion(Role.member);
  findMember(legion(player), tribe(player).id)!.role = Role.officer;
  await player.tap(entry('members'));
  await player.tap('溪边洗脚');
  await player.tap('管理');
  await player.sees('请出兵团');
  await player.tapAt(20, 20);
  await player.tapAt(20, 20);
  leaderOf(legion(player))!.role = Role.officer;
  findMember(legion(player), tribe(player).id)!.role = Role.leader;
  await player.tap('Canvas/back');
  await player.sees('团长: 小石头');
});

test('a member who was thrown out meanwhile is told so, and led home', async () => {
  const player = await arriveHome();
  join(player.world.state, legion(player), tribe(player).id);
  const { Scut } = await import('../../core/net/Scut');
  const { CommonData } = await import('../../core/CommonData');
  const { Data: home } = await player.during(Scut.ask({ ActionId: 2001 }));
  CommonData.setPlayerInfo(home.Player);
  leave(player.world.state, legion(player), tribe(player).id);
  await player.opens('NewLegionScene');
  await player.sees(REMOVED);
  await player.tap('确定');
  await player.arrivesIn('Home_tribal_scene');
});

test('a member who is thrown out while he looks at the others learns it from his next tap that fails', async () => {
  const player = await arriveInLegion(Role.officer);
  await player.tap(entry('members'));
  await player.until('the members', () => player.isShown(MEMBERS));
  leave(player.world.state, legion(player), tribe(player).id);
  for (const tap of [`${MEMBERS}/leader`, '管理', '取代团长']) await player.tap(tap);
  await player.sees(REMOVED);
  expect([player.isShown(MEMBERS), player.isShown(LIST)]).toEqual([false, true]);
});

test('a member whose legion has ended meanwhile looks for another one after his next tap', async () => {
  const player = await arriveInLegion(Role.member);
  const { state } = player.world;
  // A busy server has made him doubt it before.
  for (const action of [2107, 2106]) player.world.refuse(action, '服务器繁忙');
  await player.tap(entry('members'));
  await player.wait(1);
  expect(player.isShown(OWN)).toBe(true);
  leave(state, legion(player), tribe(player).id);
  state.legions.shift();
  await player.tap(entry('members'));
  await player.until('the list', () => player.isShown(`${LIST}/box`));
});

test('a leader who has been replaced meanwhile loses the buttons that he may not use any more', async () => {
  const player = await arriveInLegion(Role.leader);
  const { applicants, members } = legion(player);
  applicants.push({ id: 45, time: legion(player).time });
  await player.tap(entry('manage'));
  await player.tap('审核申请');
  await player.sees('全部同意');
  members.at(-1)!.role = Role.member;
  await player.tap('全部同意');
  await player.sees('退出兵团');
  expect(player.texts()).not.toContain('全部同意');
  expect(player.texts()).not.toContain('审核申请');
});

test.each(['refused', 'damaged', 'lost'])(
  'a player taken in while he looks for a legion gets there after a %s request',
  async (fault) => {
    const player = await arriveInLegion();
    join(player.world.state, legion(player), tribe(player).id);
    if (fault === 'refused') player.world.refuse(2105, '您已经加入兵团了');
    if (fault === 'damaged') player.world.damage(2105, '{"ErrorCode":0,"Data":5}');
    player.world.offline = fault === 'lost';
    const { Scut } = await import('../../core/net/Scut');
    Scut.send({ ActionId: 2105, GroupId: 1 });
    await player.wait(0.5);
    player.world.offline = false;
    if (fault === 'lost') Scut.send({ ActionId: 2104, GroupIdName: '' });
    await player.until('his legion', () => player.isShown(OWN));
    if (fault === 'damaged') player.expectsError('2105');
    if (fault !== 'lost') expect(asked(player, 2103)).toBe(2);
  },
);

test('what fills a panel is asked again when another request has taken its place', async () => {
  const player = await arriveInLegion(Role.member);
  const { Scut } = await import('../../core/net/Scut');
  await player.opens('Home_tribal_scene');
  player.world.offline = true;
  await player.opens('NewLegionScene');
  await player.wait(0.5);
  expect(player.isShown(OWN)).toBe(false);
  player.world.offline = false;
  await player.during(Scut.ask({ ActionId: 2173 }));
  await player.until('his legion', () => player.isShown(OWN));
});

test('a server that keeps refusing the legion is not asked for ever, and the way back is open', async () => {
  const player = await arriveInLegion(Role.member);
  await player.opens('Home_tribal_scene');
  for (let time = 0; time < 5; time += 1) player.world.refuse(2106, '服务器繁忙');
  const before = asked(player, 2106);
  await player.opens('NewLegionScene');
  await player.wait(3);
  expect(asked(player, 2106) - before).toBe(2);
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
});

test('the boss comes while the player looks on, also where the server does not tell of it at once', async () => {
  const player = await arriveInLegion(Role.member);
  const panel = () => player.node('Canvas/mainLegion').need<mainLegion>('mainLegion');
  const now = () => player.host.now() / 1000;
  await comeBackAfter(player, (panel()._data!.BossStartTimeStamp - 30 - now()) / 3600);
  await player.opens('NewLegionScene');
  await player.sees('距离开始');
  player.world.refuse(2106, '服务器繁忙');
  await player.wait(panel()._data!.BossStartTimeStamp - now() + 1);
  expect(player.texts()).toContain('00:00:00');
  await player.sees('距离结束');
  expect(player.texts()).not.toContain('服务器繁忙');
});
