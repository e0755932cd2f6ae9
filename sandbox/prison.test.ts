/*
 * Plays captures through a fresh world for each test and checks what captives bring: more output
 * from the building they work in, ransoms that arrive by mail, and freedom in the end. The helpers
 * wrap single requests of the player's line, while the tests also read and change `player`
 * directly, and the next reply shows the change. Time is in seconds and is moved on by adding to
 * `world.now`, so what happens over hours or days is seen at the next request.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Captive, LaborReply, PrisonReply, RansomEntry } from '../src/capture/prison/records';
import type { BuildingInfo, RedItems } from '../src/core/records';
import type { CampReply } from '../src/home/camp/records';
import { Building, type ConquerorRecord } from '../src/home/town/records';
import type { UpgradeQuote } from '../src/home/upgrade/records';
import type { MailRecord } from '../src/social/mail/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;

let world: TestWorld;
let player: Player;
let game: Line;

// The levels are pinned because the amounts expected below, such as 2800 coins in an hour from the
// sunflower, hold for buildings of level 1.
beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000, { developer: true });
  [player, game] = await world.enter('stone1', '阿石');
  for (const building of player.town.buildings) building.Level = 1;
});

/**
 * The console is not bound by the room in the prison: hunting stops at one captive when the prison
 * has level 1, but this can put forty in it.
 */
async function capture(...ids: number[]): Promise<void> {
  for (const id of ids) await game.ask(1000, { Cmd: `catch ${id}` });
}

const prison = () => game.ask<PrisonReply>(2029);
const employ = (CityId: number, ...ids: number[]) =>
  game.ask<LaborReply>(2024, { CityId, UserIds: JSON.stringify(ids) });
/**
 * A `UserId` of 0 stands for the whole prison: the list then shares out prices by number instead
 * of naming one captive.
 */
const askRansom = (UserId: number, ...list: RansomEntry[]) =>
  game.ask<PrisonReply>(2221, { UserId, RansomList: JSON.stringify(list) });
const mails = async (line = game) => (await line.ask<{ Items: MailRecord[] }>(1010, { Type: 1 })).Items;
const news = () => game.ask<RedItems>(2121);

test('a building with a captive gives more until his time is up', async () => {
  await capture(1, 2, 3);
  world.now += hour;
  // Emptied just before the work starts, so that what waits an hour later was all made with the
  // captive's help.
  await game.ask(2223, { Id: Building.sunflower });
  const research = async () => (await game.ask<UpgradeQuote>(2229, { Type: 1, TypeId: 1 })).BuildTime;
  const training = async () => (await game.ask<CampReply>(2007, { Id: Building.camp })).Produce;
  await game.ask(2008, { Id: Building.camp, MId: player.monsters.items[0]!.Id, Type: 1 });
  const before = [await research(), await training()];
  await employ(Building.sunflower, 1);
  await employ(Building.researchCentre, 2);
  await employ(Building.camp, 3);
  // Research gets faster by a divisor, rounded up to whole seconds, while the camp's output is
  // multiplied. Captives 2 and 3 account for one figure each.
  expect([await research(), await training()]).toEqual([Math.ceil(before[0]! / 1.1), before[1]! * 1.15]);

  world.now += hour;
  // 2800 * 1.15 is 3220. A precision of -1 allows a difference of less than 5, which leaves room
  // for rounding.
  expect((await news()).Coin).toBeCloseTo(2800 * 1.15, -1);
  await game.ask(2223, { Id: Building.sunflower });
  // The hour that follows the next collection straddles the end of his time: half an hour with him
  // gives 1400 * 1.15 = 1610, the half after it 1400, together 3010. A bonus for the whole hour,
  // or for none of it, would miss that.
  world.now = player.captives[0]!.end - hour / 2;
  await game.ask(2223, { Id: Building.sunflower });
  // He leaves in between.
  world.now += hour;
  expect((await news()).Coin).toBeCloseTo(1400 * 1.15 + 1400, -1);
  expect(player.captives).toEqual([]);
});

test('captives pay a ransom or serve their time while the player is away, and mails tell of it', async () => {
  await capture(...Array.from({ length: 40 }, (_, index) => index + 1));
  const entry = (TypeId: number, Index: number, Num: number) => ({ TypeId, Index, Num });
  await askRansom(40, entry(2, 1, 1));
  // Captive 40 already has his price and keeps it, although the middle entry asks for nobody. Of
  // the other 39, 19 get the first price, and the last entry takes the 20 who remain, not the 30
  // it names.
  const { SlaveItems } = await askRansom(0, entry(1, 0, 19), entry(2, 1, 0), entry(3, 2, 30));
  const asked = (item: number) => SlaveItems.filter(({ RansomToolId }) => RansomToolId === item);
  expect([10014, 10004, 10015].map((item) => asked(item).length)).toEqual([19, 1, 20]);

  const count = (item: number, letters: MailRecord[]) =>
    letters.filter(({ Tools }) => Tools.some(({ Id }) => Id === item)).length;
  world.now += 4 * hour;
  const early = await mails();
  world.now += 20 * hour;
  const all = await mails();
  // The cheaper it is, the more of them pay, and the sooner.
  expect(count(10014, early)).toBeGreaterThan(5);
  expect(count(10014, all)).toBeGreaterThan(14);
  expect(count(10015, all)).toBeLessThan(8);
  const paid = all.filter(({ Title }) => Title === '赎金送到了').length;
  const gone = all.find(({ Title }) => Title === '地牢空出来了');
  // Those who served their time share one mail that lists them, divided by "、", while each ransom
  // has a mail of its own. Together they must account for all 40: nobody is lost and nobody leaves
  // twice.
  expect(gone?.Content.split('、')).toHaveLength(40 - paid);
  expect((await prison()).SlaveItems).toEqual([]);

  // Ransoms lie in the mails until these are collected, so the wood rises by 500 for each of them
  // in one go.
  const { Wood } = player.person;
  await game.ask(2090, { Type: 1 });
  expect(player.person.Wood).toBe(Wood + 500 * count(10014, all));
});

test('captives work where there is room for them', async () => {
  expect((await news()).Prison).toBe(false);
  await capture(1, 2, 3, 4, 5, 6, 7);
  expect((await news()).Prison).toBe(true);
  const refusals: [fields: object, text: string][] = [
    [{ CityId: Building.quarry, UserIds: '[]' }, '请选择空闲的俘虏'],
    [{ CityId: Building.quarry, UserIds: '[8]' }, '请选择空闲的俘虏'],
    [{ CityId: Building.quarry, UserIds: '[1,2]' }, '这里没有空闲的岗位'],
    [{ CityId: Building.shop, UserIds: '[1]' }, '这里没有空闲的岗位'],
  ];
  // The quarry has one place at this point, so two captives at once are refused although one would
  // fit. Number 8 was never caught.
  for (const [fields, text] of refusals) expect(await game.refusal(2024, { ...fields })).toEqual([1, text]);

  await employ(Building.quarry, 5);
  // A `CityId` of 0 fills the free places by itself. Captive 5 is in the quarry already, 1 to 4
  // take the four other places, and 6 and 7 stay idle.
  const { CityItems = [], WorkLimit } = await game.ask<LaborReply>(2024, { CityId: 0 });
  expect(CityItems.map(({ Items }) => Items?.SlaveWorkItem.length)).toEqual([1, 1, 1, 1, 1]);
  expect(WorkLimit).toBe(5);
  expect((await game.ask<Captive[]>(2026)).map(({ UserId }) => UserId)).toEqual([6, 7]);
  // Nobody can be put to work any more, so nothing calls for the player.
  expect((await news()).Prison).toBe(false);
  expect(await game.refusal(2024, { CityId: 0 })).toEqual([1, '这里没有空闲的岗位']);

  // A higher player level opens more places, so the two idle captives call for attention again
  // without a new capture.
  player.person.Level = 15;
  expect((await news()).Prison).toBe(true);
  await game.ask(2027, { UserId: 6 });
  expect(await game.refusal(2027, { UserId: 6 })).toEqual([1, '他已经自由了']);
  // Without a `UserId` everybody is let go, those at work included.
  await game.ask(2027);
  expect((await prison()).SlaveItems).toEqual([]);
});

test('another player loses his freedom until he pays, takes revenge or is let go', async () => {
  const [other, line] = await world.enter('river1', '小河');
  const conqueror = async () => (await line.ask<BuildingInfo>(2001)).SlaveOwner?.Name;
  await capture(other.id);
  expect(await conqueror()).toBe('阿石');
  expect(await line.refusal(2031, { Id: player.id })).toEqual([1, '对方当前没有设置赎金']);
  await askRansom(other.id, { TypeId: 1, Index: 0, Num: 1 });
  expect(await line.ask<ConquerorRecord>(2034)).toMatchObject({ RansomToolId: 10014, Ransom: 500 });
  // He pays what he was told, whatever comes to his captor's mind.
  await expect(askRansom(other.id, { TypeId: 1, Index: 2, Num: 1 })).rejects.toThrow('赎金已经定好了');
  const { Wood } = other.person;
  await line.ask(2031, { Id: player.id });
  expect(other.person.Wood).toBe(Wood - 500);
  expect(await conqueror()).toBeUndefined();
  expect((await prison()).SlaveItems).toEqual([]);
  expect((await mails())[0]).toMatchObject({ Tools: [{ Id: 10014, Count: 500 }] });

  await capture(other.id);
  await game.ask(2027);
  expect(await conqueror()).toBeUndefined();

  // The third way out is revenge: the captive fights his captor with his own monsters, and a
  // reported victory empties the captor's prison.
  await capture(other.id);
  const Mids = JSON.stringify([other.monsters.items[0]!.Id]);
  await line.ask(2025, { Id: player.id, Mids });
  await line.ask(2028, { Id: player.id, Result: 1 });
  expect((await prison()).SlaveItems).toEqual([]);
});
