/*
 * Plays through the legions of a local world by sending numbered requests as one or two players,
 * then checks replies, refusals, mail and the state behind them. The world, the first player and
 * his line are made anew before each test, and the helpers speak on that line unless they are
 * given another. Time stands in `world.now` and is moved by hand, so a test jumps ahead first and
 * then asks what has happened meanwhile. Some tests also write money, levels or terms straight
 * into the state to reach a case quickly.
 */
import { beforeEach, expect, test } from 'vitest';
import type { RedItems } from '../src/core/records';
import type { OlderLegionReply, OlderSettings } from '../src/legion/older/records';
import {
  type Applications,
  type Contribution,
  type GPItem,
  type GroupBasicData,
  type LegionList,
  type LegionNews,
  type LegionReply,
  Role,
} from '../src/legion/records';
import type { MailRecord } from '../src/social/mail/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const minute = 60;
const day = 86400;
/**
 * The numbers match the first five legions of `land` in `neighbours.ts`, in that order. The tests
 * count on their terms, such as level 12 for storm.
 */
const [valley, storm, stars, soup, moon] = [1, 2, 3, 4, 5];

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  // Two o'clock UTC is ten in the morning in China, which leaves fourteen hours until the day
  // changes there.
  world = new TestWorld(Date.UTC(2027, 0, 4, 2) / 1000);
  [player, game] = await enter('stone1');
});

async function enter(name: string): Promise<[Player, Line]> {
  const entered = await world.enter(name);
  // Writes into the person the pair already holds. Level 20 is above what the five legions ask,
  // the highest being 16, and the money pays for founding and changes.
  Object.assign(entered[0].person, { Level: 20, Money: 10_000 });
  return entered;
}

/**
 * Defaults are read at each call, so `game` is the line of the running test.
 */
const found = (line = game, GroupName = '石头军', AbbrName = '石头') =>
  line.ask<LegionReply>(2102, { AbbrName, GroupName, GroupDec: '欢迎', ImgId: 3 });
const join = (GroupId: number, line = game) => line.ask<LegionList>(2105, { GroupId });
/**
 * The id comes from `who`, not from the line, so an outsider can look at the first player's
 * legion.
 */
const look = (line = game, who = player) =>
  line.ask<LegionReply & OlderLegionReply>(2106, { GroupId: who.person.GroupId });
const members = (line = game) => line.ask<{ GPItem: GPItem[] }>(2107).then(({ GPItem }) => GPItem);
const isLit = (line = game) => line.ask<RedItems>(2121).then(({ Group }) => Group);
const titles = (line = game) =>
  line.ask<{ Items: MailRecord[] }>(1010, { Type: 1 }).then(({ Items }) => Items.map(({ Title }) => Title));
/**
 * Type picks what happens to the member: 1 removes him, 2 hands him the lead, 3 and 4 move him a
 * rank up or down, 5 takes the lead from him.
 */
const act = (line: Line, Id: number, Type: number) =>
  line.ask<{ GroupBasicData: GroupBasicData }>(2110, { Id, Type });

test('a legion that is open to all takes the player in, one that checks decides within minutes', async () => {
  expect((await join(valley)).Player.GroupId).toBe(valley);
  // Asking again for the legion he is in gets the same answer, while asking for a different one is
  // refused.
  expect((await join(valley)).Player.GroupId).toBe(valley);
  expect(await game.refusal(2105, { GroupId: stars })).toEqual([1, '您已经加入兵团了']);

  const [other, line] = await enter('stone2');
  // One below the 12 that storm asks for; soup takes level 1 but checks, so there he becomes an
  // applicant.
  other.person.Level = 11;
  expect(await line.refusal(2105, { GroupId: storm })).toEqual([1, '条件不足']);
  const { GroupItem, ApplyNum, Player } = await join(soup, line);
  expect([GroupItem[0]?.IsApply, ApplyNum, Player.GroupId, await isLit(line)]).toEqual([true, 1, 0, false]);
  // 2109 takes the application back, and its mark and the count go with it.
  const taken = await line.ask<LegionList>(2109, { GroupId: soup });
  expect([taken.GroupItem[0]?.IsApply, taken.ApplyNum]).toEqual([false, 0]);

  // With the first application withdrawn, the legion needs a new one to decide on.
  await join(soup, line);
  world.now += 5 * minute;
  expect(await isLit(line)).toBe(true);
  expect((await titles(line))[0]).toBe('欢迎加入兵团');
  expect(other.membership.isNew).toBe(true);
  // Looking at the legion clears `isNew`, so the flag has to be checked before this.
  expect((await look(line, other)).Role).toBe(Role.member);
  expect(other.membership.isNew).toBe(false);
});

test('a founder finds members on his first day, and chooses them', async () => {
  player.person.Money = 499;
  expect((await game.refusal(2102, { AbbrName: 'a', GroupName: 'b', ImgId: 1 }))[0]).toBe(1);
  // Founding costs 500. The 600 leave 100 further down, which also shows that the three refusals
  // took no money.
  player.person.Money = 600;
  const refusalOf = async (GroupName: string, AbbrName: string) =>
    (await game.refusal(2102, { AbbrName, GroupName, ImgId: 1 }))[1];
  expect([
    await refusalOf('山谷兄弟会', 'a'),
    await refusalOf('九个汉字的兵团名称', 'a'),
    await refusalOf('b', ''),
  ]).toEqual(['兵团名称已被使用', '兵团名称太长', '请输入兵团简称']);
  const legion = await found();
  expect(legion).toMatchObject({ GroupName: '石头军', GroupAddName: '石头', ImgId: 3, Role: Role.leader });
  expect([player.person.Money, legion.CurNum, legion.ApplyRed]).toEqual([100, 1, false]);

  world.now += 30 * minute;
  expect([await isLit(), (await look()).ApplyRed]).toEqual([true, true]);
  const { GAItem } = await game.ask<Applications>(2111);
  expect(GAItem.length).toBeGreaterThanOrEqual(3);
  // One applicant is turned down with Type 0 and the rest are taken in with Type 1. Both times the
  // ids travel as JSON text.
  const [unwanted, ...others] = GAItem.map(({ UserId }) => UserId);
  await game.ask(2112, { Id: `[${unwanted}]`, Type: 0 });
  const rest = await game.ask<Applications>(2112, { Id: JSON.stringify(others), Type: 1 });
  expect([rest.GAItem, (await look()).ApplyRed]).toEqual([[], false]);
  expect((await members()).map(({ UserId }) => UserId)).toEqual([player.id, ...others]);
  // An answer uses the application up, so a second one for the same applicant finds nothing to
  // decide.
  expect(await game.refusal(2112, { Id: `[${others[0]}]`, Type: 1 })).toEqual([1, '申请已经失效']);
});

test('an invited player can join whatever the legion asks of others, and its list says so', async () => {
  const legion = world.state.legions.find(({ id }) => id === valley)!;
  // Puts a new object in place instead of writing into the old one, so anything else that refers
  // to the old terms keeps its values. Level 99 is out of reach for a player of level 20.
  legion.terms = { ...legion.terms, level: 99 };
  const { GroupItem } = await game.ask<LegionList>(2103);
  expect(GroupItem.find(({ GroupId }) => GroupId === valley)?.JoinType).toBe(0);
  expect((await join(valley)).Player.GroupId).toBe(valley);
});

test('a player who leads has nobody invited who does not meet his terms', async () => {
  const [friend, line] = await enter('stone2');
  // Keeps the other legions from inviting the friend, so that an invitation can be traced to the
  // player's legion. It runs before the founding and leaves that legion's terms alone.
  for (const legion of world.state.legions) legion.terms = { ...legion.terms, isChecked: true };
  await found();
  const invitation = () => line.ask<RedItems>(2121).then(({ GroupInvite }) => GroupInvite?.Id);
  await game.ask(2115, { JoinCE: 0, Audit: 0, JoinLv: friend.person.Level + 1 });
  expect(await invitation()).toBeUndefined();
  // The friend has level 20: a bound of 21 kept him out, and a bound of 20 is met.
  await game.ask(2115, { JoinCE: 0, Audit: 0, JoinLv: friend.person.Level });
  expect(await invitation()).toBe(player.person.GroupId);
});

test('players share a legion, in which each may do what his rank allows', async () => {
  await found();
  const [friend, line] = await enter('stone2');
  await join(player.person.GroupId, line);
  // Joining a player's legion only files an application here; the leader's answer makes the friend
  // a member.
  await game.ask(2112, { Id: `[${friend.id}]`, Type: 1 });
  const roles = async () => {
    const all = await members();
    // Picks both by id, so the result is [player, friend] in whatever order the list comes;
    // undefined means not a member.
    return [player, friend].map(({ id }) => all.find(({ UserId }) => UserId === id)?.Role);
  };

  // One set of fields serves all five actions because rank decides. The number goes into the
  // message to tell which round failed.
  for (const action of [2111, 2112, 2115, 2116, 2170]) {
    expect(await line.refusal(action, { Id: '[]', ImgId: 2 }), String(action)).toEqual([1, '没有权限']);
  }
  expect(await line.refusal(2110, { Id: player.id, Type: 1 })).toEqual([1, '没有权限']);
  expect(await line.refusal(2110, { Id: player.id, Type: 5 })).toEqual([1, '团长离开七天后才能取代']);
  await act(game, friend.id, 3);
  expect(await roles()).toEqual([Role.leader, Role.elite]);
  await act(game, friend.id, 3);
  expect(await roles()).toEqual([Role.leader, Role.officer]);
  // Type 3 ends at officer, after two steps from member; it does not give away the lead.
  expect(await game.refusal(2110, { Id: friend.id, Type: 3 })).toEqual([1, '没有权限']);
  await act(game, friend.id, 4);
  expect(await roles()).toEqual([Role.leader, Role.elite]);
  expect(await game.refusal(2110, { Id: player.id, Type: 2 })).toEqual([1, '您已经是团长了']);
  // The reply describes whoever asked: he is an officer now, and the friend leads.
  expect((await act(game, friend.id, 2)).GroupBasicData).toMatchObject({
    Role: Role.officer,
    LeaderName: 'stone2',
  });

  await act(line, player.id, 1);
  expect([player.person.GroupId, (await titles())[0]]).toEqual([0, '您离开了兵团']);
  expect(await game.refusal(2107)).toEqual([1, '请先加入兵团']);
});

test('only a leader who has been away for a week can be replaced', async () => {
  await join(stars);
  // The leader comes first in this list. Here he is neighbour 17, the one marked as gone, so his
  // place is free at once.
  const [{ UserId = 0 } = {}] = await members();
  expect((await act(game, UserId, 5)).GroupBasicData).toMatchObject({
    Role: Role.leader,
    LeaderName: 'stone1',
  });
  expect((await members()).filter(({ Role: role }) => role === Role.leader)).toHaveLength(1);

  const [friend, line] = await enter('stone2');
  await join(stars, line);
  // Exactly seven days are enough.
  world.now += 7 * day;
  await act(line, player.id, 5);
  expect((await titles())[0]).toBe('您不再是团长了');
  // Whoever is replaced falls to plain member, while a leader who hands over stays on as officer.
  expect((await look()).Role).toBe(Role.member);
  expect(friend.person.GroupId).toBe(stars);
});

test('flag and name cost something only when they change', async () => {
  await found();
  const name = { AbbrName: '火', GroupName: '火把' };
  const price = async (action: number, fields: object) => {
    const before = player.person.Money;
    await game.ask(action, { ...fields });
    return before - player.person.Money;
  };
  // The items are awaited from left to right, so the second call sends the name the first has just
  // paid for.
  expect([await price(2116, name), await price(2116, name)]).toEqual([300, 0]);
  expect([await price(2170, { ImgId: 5 }), await price(2170, { ImgId: 5 })]).toEqual([200, 0]);
  await game.ask(2114, { Type: 1, Content: '公告' });
  await game.ask(2114, { Type: 2, Content: '宣言' });
  await game.ask(2115, { JoinCE: 500, Audit: 0, JoinLv: 30 });
  const legion = { GroupName: '火把', ImgId: 5, Dec: '宣言', JoinLv: 30, JoinCE: 500, Audit: 0 };
  expect(await look()).toMatchObject({ ...legion, GroupNotice: '公告' });
  const [, stranger] = await enter('stone2');
  // The stranger asks for the same id, but notice and news are for members and come back empty.
  expect(await look(stranger)).toMatchObject({ ...legion, GroupNotice: '', Dynamic: '' });
});

test('whoever leaves is not invited on the same day, and a leader leaves nothing behind', async () => {
  const invitation = () => game.ask<RedItems>(2121).then(({ GroupInvite }) => GroupInvite?.Id);
  expect(await invitation()).toBe(valley);
  await join(valley);
  // Without an Id, 2108 dissolves the legion, which takes a leader. With his own Id a member
  // leaves.
  expect(await game.refusal(2108)).toEqual([1, '没有权限']);
  await game.ask(2108, { Id: player.id });
  expect([player.person.GroupId, await invitation()]).toEqual([0, undefined]);
  world.now += day;
  expect(await invitation()).toBe(valley);

  await found();
  const id = player.person.GroupId;
  const [friend, line] = await enter('stone2');
  await join(id, line);
  await game.ask(2112, { Id: `[${friend.id}]`, Type: 1 });
  await game.ask(2108);
  expect([friend.person.GroupId, (await titles(line))[0]]).toEqual([0, '兵团解散了']);
  // The id of a dissolved legion is still recognised and gets a text of its own.
  expect(await line.refusal(2105, { GroupId: id })).toEqual([1, '兵团已经解散了']);
});

test('members give every day, and some come and go', async () => {
  await join(valley);
  const news = () => game.ask<{ Items: LegionNews[] }>(2173).then(({ Items }) => Items);
  const given = async () => {
    const { Items } = await game.ask<{ Items: Contribution[] }>(2176);
    return Items.reduce((sum, { DayConb }) => sum + DayConb, 0);
  };
  const names = async () => (await members()).map(({ Name }) => Name).toSorted();
  const [before, first] = [await given(), await names()];
  // From ten to noon in China, so no midnight sets the sum back between the two readings.
  world.now += 2 * 3600;
  expect(await given()).toBeGreaterThan(before);
  expect((await news())[0]?.Content).toContain('捐献');
  const seen = new Set<string>();
  for (let days = 0; days < 7; days += 1) {
    world.now += day;
    for (const name of await names()) seen.add(name);
  }
  expect([...seen].filter((name) => !first.includes(name)).length).toBeGreaterThan(0);
  expect(first.filter((name) => !seen.has(name)).length + (await names()).length).toBeGreaterThan(5);
  // Midnight in China.
  world.now = Math.ceil(world.now / day) * day + 16 * 3600;
  // The loop ends at 04:00 UTC; rounding up gives the next UTC midnight, and 16 hours more make
  // 00:00 in China. That very second already belongs to the new day.
  expect(await given()).toBe(0);
});

test('after weeks away all is in bounds, and the player still has his place', async () => {
  await found();
  world.now += 40 * day;
  const { GAItem } = await game.ask<Applications>(2111);
  expect(GAItem.length).toBeGreaterThan(2);
  // However long nobody answers, no more than ten applications wait.
  expect(GAItem.length).toBeLessThanOrEqual(10);
  // He keeps the lead although he was away for far more than seven days.
  expect((await look()).Role).toBe(Role.leader);
  await game.ask(2108);
  await join(valley);
  world.now += 40 * day;
  const { Items } = await game.ask<{ Items: LegionNews[] }>(2173);
  expect(Items.length).toBeGreaterThan(10);
  expect(Items.length).toBeLessThanOrEqual(50);
  expect(await look()).toMatchObject({ Role: Role.member });
});

test('the older association has the same legions, with roles of its own', async () => {
  const { GroupItem } = await game.ask<LegionList>(2103, { PageIndex: 1 });
  expect(GroupItem.map(({ GroupId }) => GroupId)).toContain(moon);
  await game.ask(2102, { GroupName: '老朋友', GroupNotice: '你好' });
  // Founding costs 300 here, against 500 in the newer form.
  expect(player.person.Money).toBe(9700);
  const { GroupBasicItem } = await game.ask<OlderLegionReply>(2106);
  expect(GroupBasicItem).toMatchObject([{ GroupName: '老朋友', GroupNotice: '你好', Role: 2, CurNum: 1 }]);
  const [friend, line] = await enter('stone2');
  await join(player.person.GroupId, line);
  await game.ask(2112, { Id: friend.id, Type: 1 });
  expect((await members()).map(({ Role: role }) => role)).toEqual([2, 0]);
  // Here a leader cannot dissolve a legion that still has other members; the newer form sends them
  // away with a mail.
  expect((await game.refusal(2108))[1]).toBe('先转让团长或请出所有成员');
  const { GSItem } = await game.ask<OlderSettings>(2115, { GroupNotice: '再见', JoinType: 0, JoinLv: 9 });
  expect(GSItem).toMatchObject([{ GroupNotice: '再见', JoinType: 0, JoinLv: 9 }]);
  const { GPItem } = await game.ask<{ GPItem: GPItem[] }>(2109, { Id: friend.id });
  // In this form 2109 hands over the lead instead of withdrawing an application. Leader is 2,
  // officer 1 and member 0, and the founder keeps his first place in the list.
  expect(GPItem.map(({ Role: role }) => role)).toEqual([1, 2]);
  // After 2001 the same line gets the newer role values again, for the same two members.
  await game.ask(2001);
  expect((await members()).map(({ Role: role }) => role)).toEqual([Role.officer, Role.leader]);
});
