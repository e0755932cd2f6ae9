/*
 * Follows the daily life of a legion: activity tasks with their chests, help with constructions,
 * and donations that the news reports. Neighbours act as the clock moves, so the tests set the
 * time forward and then ask again instead of playing the others. Some situations are written
 * straight into the state, above all a legion with few members and constructions under way.
 * Refusals are compared with their code and text.
 */
import { beforeEach, expect, test } from 'vitest';
import type { BuildingInfo, GameReplies } from '../src/core/records';
import { Building } from '../src/home/town/records';
import { Role } from '../src/legion/records';
import { join, type Legion, leave, newMember } from './features/memberships';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;
/** Ten in the morning in China. */
const morning = Date.UTC(2027, 0, 1, 2) / 1000;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(morning);
  [player, game] = await world.enter('stone1', '阿石');
});

/**
 * Looks the legion up anew on each call, so it also finds one that `found` has added.
 */
const legion = (id: number) => world.state.legions.find((one) => one.id === id)!;
const tasks = () => game.ask<GameReplies[2177]>(2177);
const open = (Id: number) => game.ask<GameReplies[2178]>(2178, { Id });
const help = () => game.ask<GameReplies[2245]>(2245);

/** A legion of the player and some neighbours, founded this morning. */
function found(...neighbours: number[]): void {
  // The copy is shallow. Members, applicants and news get new arrays, since adding to them would
  // otherwise change legion 1 as well.
  const founded: Legion = { ...legion(1), id: 99, experience: 0, members: [], applicants: [], news: [] };
  world.state.legions.push(founded);
  join(world.state, founded, player.id, Role.leader);
  founded.members.push(...neighbours.map((id) => newMember(id)));
}

test('a founder with three members opens the first chest on his first day, and nobody opens one twice', async () => {
  found(2, 3, 4);
  const before = await tasks();
  expect(await game.refusal(2178, { Id: 1005 })).toEqual([1, '活跃度还不够']);
  await game.ask(2005, { Id: Building.mainCity });
  const after = await tasks();
  // This one request is worth 3 points of activity.
  expect(after.CurActive - before.CurActive).toBe(3);
  // Eight hours give the three neighbours time to add what the first chest still needs.
  world.now += 8 * hour;
  const { getGoods, BoxItems } = await open(1001);
  expect(getGoods.length).toBeGreaterThan(0);
  expect(BoxItems.map(({ IsReward }) => IsReward)).toEqual([true, false, false, false, false]);
  expect(legion(99).experience).toBeGreaterThan(0);

  // The next legion does not pay for it again.
  leave(world.state, legion(99), player.id);
  expect(await game.refusal(2178, { Id: 1001 })).toEqual([1, '请先加入兵团']);
  join(world.state, legion(2), player.id);
  // The opened chest is remembered with the player, so it shows as taken in a legion that he has
  // just joined.
  expect((await tasks()).BoxItems[0]?.IsReward).toBe(true);
  expect(await game.refusal(2178, { Id: 1001 })).toEqual([1, '奖励已经领取过了']);
});

test('a day in a legion leaves something to do, and midnight begins it anew', async () => {
  join(world.state, legion(1), player.id);
  // Goes to the last minute of the legion's day. The 120 seconds added below lead one minute into
  // the next.
  world.now = (await tasks()).NextTimeStamp - 60;
  const { CurActive, ActiveMax, Items } = await tasks();
  expect(CurActive / ActiveMax).toBeGreaterThan(0.6);
  expect(CurActive).toBeLessThan(ActiveMax);
  expect(Items.every(({ Progress }) => Progress > 0)).toBe(true);
  await open(1001);
  world.now += 120;
  const next = await tasks();
  expect(next.CurActive).toBeLessThan(30);
  expect(next.BoxItems[0]?.IsReward).toBe(false);
  expect(await game.refusal(2178, { Id: 1002 })).toEqual([1, '活跃度还不够']);
});

test('members help with a construction one after the other, and not beyond its end', async () => {
  join(world.state, legion(1), player.id);
  // The world gets this very object, so `construction.end` below shows what the help has taken
  // off.
  const construction = {
    building: Building.quarry,
    seconds: 10 * hour,
    end: world.now + 10 * hour,
    help: null,
  };
  player.town.construction = construction;
  await game.ask(2246);
  const counts: number[] = [];
  for (let minute = 0; minute < 12; minute += 1) {
    world.now += 60;
    counts.push((await help()).SelfItems[0]!.CurCount);
  }
  const { MaxCount } = (await help()).SelfItems[0]!;
  // The count has to grow in several steps over the twelve minutes and not jump to its end at
  // once.
  expect(new Set(counts).size).toBeGreaterThan(3);
  expect(counts.at(-1)).toBe(MaxCount);
  // Each help takes off 720 seconds, a fiftieth of the 36000 that the construction lasts. The end
  // is a point in time, so the minutes that have passed do not enter.
  expect(morning + 10 * hour - construction.end).toBe(MaxCount * 720);
  // A second request, after a lost reply, changes nothing; nor does another legion help beyond that.
  await game.ask(2246);
  expect((await help()).SelfItems[0]!.CurCount).toBe(MaxCount);
  leave(world.state, legion(1), player.id);
  join(world.state, legion(2), player.id);
  expect((await help()).SelfItems).toEqual([]);
  expect((await game.ask<BuildingInfo>(2001)).State).toBe(0);
  expect(await game.refusal(2246)).toEqual([1, '盟友已经帮助过了']);
});

test('one or two members ask for help at a time, and the dot goes out when the player has helped', async () => {
  join(world.state, legion(1), player.id);
  const dot = async () => (await game.ask<GameReplies[2106]>(2106, { GroupId: 1 })).HelpRed;
  for (let turn = 0; turn < 12; turn += 1) {
    const { Items } = await help();
    expect([1, 2]).toContain(Items.length);
    expect(await dot()).toBe(true);
    await game.ask(2247, { UserId: Items[0]!.UserId });
    const [first] = (await help()).Items;
    expect(first).toEqual({ ...Items[0], IsHelp: true, CurCount: Items[0]!.CurCount + 1 });
    // Without a `UserId` it helps whoever is left. The first one, already helped, must not be
    // counted twice.
    await game.ask(2247);
    expect((await help()).Items[0]).toEqual(first);
    expect(await dot()).toBe(false);
    // Two hours later others ask, so the dot lights up again in the next turn.
    world.now += 2 * hour;
  }
});

test('players of a legion help each other', async () => {
  const friend = world.settle('stone2', 'secret2', '阿木');
  found();
  join(world.state, legion(99), friend.id);
  const end = world.now + hour;
  // `most` is 1, so a single helper uses up the request.
  const asked = { legion: 99, time: world.now, most: 1, helpers: [] };
  friend.town.construction = { building: Building.quarry, seconds: hour, end, help: asked };
  expect((await help()).Items).toMatchObject([{ UserId: friend.id, CurCount: 0, IsHelp: false }]);
  await game.ask(2247);
  await game.ask(2247);
  // A fiftieth of 3600 seconds is 72. It is taken off once, although the player has sent his help
  // twice.
  expect(friend.town.construction.end).toBe(end - 72);
  expect((await help()).Items).toMatchObject([{ CurCount: 1, IsHelp: true }]);
});

test('each donation that the news tells of counts for the task', async () => {
  join(world.state, legion(1), player.id);
  const donations = async () => (await tasks()).Items.find(({ TaskId }) => TaskId === 2)!.Progress;
  const news = () => legion(1).news.filter(({ words }) => words[2].includes('donated')).length;
  const before = { news: news(), donations: await donations() };
  // The news also tells of donations that the task does not count. That is why the growth of both
  // is compared below, not the totals.
  expect(before.donations).toBeLessThan(before.news);
  world.now += 8 * hour;
  const more = (await donations()) - before.donations;
  expect(more).toBeGreaterThan(3);
  expect(more).toBe(news() - before.news);
});
