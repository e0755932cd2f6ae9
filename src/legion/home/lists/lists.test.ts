import { beforeEach, expect, test } from 'vitest';
import {
  findMember,
  join,
  type Legion,
  legionsAround,
  type Member,
} from '../../../../sandbox/features/memberships';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { type Contribution, type GPItem, Role } from '../../records';
import type { memberLayer } from './memberLayer';
import type { viewContriLayer } from './viewContriLayer';

const MAIN = 'Canvas/mainLegion';
const MEMBERS = 'Canvas/memberLayer';
const MEMBER = `${MEMBERS}/btBtnLayer`;
const APPLICATIONS = `${MAIN}/checkApplyLayer`;

let player: Player;
let tribe: Tribe;
let legion: Legion;
let me: Member;

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players[0]!;
  legion = legionsAround({ state, player: tribe })[0]!;
  join(state, legion, tribe.id);
  me = findMember(legion, tribe.id)!;
});

async function enter(): Promise<void> {
  await player.opens('NewLegionScene');
  await player.until('the legion', () => player.isShown(`${MAIN}/content`));
}

async function openMembers(): Promise<void> {
  await player.tap('成员');
  await player.until('the members', () => player.isShown(`${MEMBERS}/list/scrollView`));
  await player.wait(1.2);
}

/** What the rows of a list say, from the top. */
function rows(scrollView: string): string[][] {
  const { children } = player.node(`${scrollView}/view/content`);
  return children
    .filter(({ shown }) => shown)
    .toSorted((one, other) => other.y - one.y)
    .map((row) => player.texts(row));
}

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

const count = (role: number) => legion.members.filter((member) => member.role === role).length;

/** The player leads, and the leader before him is a member like others. */
function lead(): void {
  for (const member of legion.members) if (member.role === Role.leader) member.role = Role.member;
  me.role = Role.leader;
}

test('a new member looks around, and cannot take the place of a leader who is there', async () => {
  await enter();
  await openMembers();
  expect(rows(`${MEMBERS}/list/scrollView`)).toHaveLength(legion.members.length - 1);
  await player.tap('职位');
  await player.wait(1.2);
  expect(rows(`${MEMBERS}/list/scrollView`)[0]).toContain('官员');

  await player.tap('官员');
  expect(player.isShown(`${MEMBER}/box/head`)).toBe(true);
  expect(player.isShown(`${MEMBER}/box/manage`)).toBe(false);
  await player.tapAt(6, 300);
  expect(player.isShown(MEMBER)).toBe(false);

  await player.tap(`${MEMBERS}/leader`);
  await player.tap('管理');
  expect(player.texts(player.node(`${MEMBER}/btMenuLayer/list`))).toEqual(['取代团长']);
  await player.tap('取代团长');
  expect(player.isShown(MEMBER)).toBe(false);
  await player.sees('七天');
});

test('a leader promotes a member by one rank on a slow line, and hands over only when he says so', async () => {
  lead();
  await enter();
  await openMembers();
  const promotion = ['成员', '管理', '提升职务'];
  const elites = count(Role.elite);
  player.world.delay = 2;
  for (const tap of [...promotion, ...promotion]) await player.tap(tap);
  await player.wait(5);
  player.world.delay = 0;
  expect(sent(2110)).toHaveLength(1);
  expect(count(Role.elite)).toBe(elites + 1);

  await player.tap('精英');
  await player.tap('管理');
  await player.tap('团长转让');
  await player.sees('确认要将军团长转让给');
  await player.tap('取消');
  await player.wait(0.5);
  expect(sent(2110)).toHaveLength(1);
  await player.tap('团长转让');
  await player.tap('确定');
  await player.wait(1);
  expect(me.role).not.toBe(Role.leader);
});

test('a late reply closes the menu for a rank that the member no longer has', async () => {
  lead();
  await enter();
  await openMembers();
  player.world.delay = 1;
  for (const tap of ['成员', '管理', '提升职务', '成员', '管理']) await player.tap(tap);
  expect(player.isShown(MEMBER)).toBe(true);
  await player.wait(2);
  expect(player.isShown(MEMBER)).toBe(false);
});

test('a double tap takes in one applicant, not the next one too', async () => {
  lead();
  legion.applicants = [5, 6, 7].map((id) => ({ id: id + 40, time: legion.time }));
  await enter();
  await player.tap('管理');
  await player.tap('审核申请');
  await player.until('the applications', () => player.isShown(APPLICATIONS));
  await player.tapsOn('同意', 2, 0.2);
  expect(sent(2112)).toHaveLength(1);
  await player.wait(1);
  expect(rows(`${APPLICATIONS}/box/scrollView`)).toHaveLength(2);
  await player.tap('全部拒绝');
  await player.until('the end of the list', () => !player.isShown(APPLICATIONS));
});

test('tells when members were last there', async () => {
  await enter();
  await openMembers();
  const list = player.component<memberLayer>(MEMBERS, 'memberLayer');
  const { CommonData } = await import('../../../core/CommonData');
  const now = CommonData.get_server_CurTime();
  const away = [-60, 300, 301, 3600, 3601, 86400, 86401];
  const member = { Name: '', CE: 0, Role: 104, Sxe: 0, AdvenId: 1, HeadPic: '', HeadId: 1 };
  list.initData(
    away.map(
      (seconds, UserId): GPItem => ({ ...member, UserId, Level: 9 - UserId, EndAccessTime: now - seconds }),
    ),
    104,
  );
  expect(rows(`${MEMBERS}/list/scrollView`).map((texts) => texts.at(-1))).toEqual([
    '在线',
    '在线',
    '5分钟前',
    '60分钟前',
    '1小时前',
    '24小时前',
    '1天前',
  ]);
});

test('ranks members by what they gave today, this week or ever, and by all of it where that is the same', async () => {
  await enter();
  const panel = `${MAIN}/viewContriLayer`;
  player.node(panel).active = true;
  const list = player.component<viewContriLayer>(panel, 'viewContriLayer');
  const given = (UserId: number, DayConb: number, WeekConb: number, TotalConb: number): Contribution => {
    return { UserId, NickName: '', DayConb, WeekConb, TotalConb };
  };
  list.initData([given(1, 5, 50, 100), given(2, 5, 20, 2000), given(tribe.id, 7, 20, 30)]);
  const names = () => list.currentArray.map(({ UserId }) => UserId);
  const place = () => player.texts(player.node(`${panel}/box/own/rank`));
  expect([names(), place()]).toEqual([[tribe.id, 2, 1], ['1']]);
  await player.wait(0.5);
  await player.tap('本周贡献');
  expect([names(), place()]).toEqual([[1, 2, tribe.id], ['3']]);

  list.initData([given(1, 9, 1, 9), given(2, 1, 9, 9)]);
  expect([names(), place()]).toEqual([[2, 1], ['未获得积分暂无排名']]);
});
