/*
 * Plays the legion boss through the requests of a client, in a world whose clock the tests move by
 * hand. Each test starts with a fresh world and a player who is already a member of the first
 * legion. A fight takes two requests, one to begin it and one to report the damage, and several
 * tests change the time or the legion between them. Prizes are read from the player's mails, and
 * some checks look straight into the world's state.
 */
import { beforeEach, expect, test } from 'vitest';
import type { BattleData, FormationData, GameReplies } from '../src/core/records';
import { Thing } from '../src/legion/ground/records';
import { join, leave } from './features/memberships';
import type { Line } from './line';
import { tilesWith } from './resources/maps/legion-ground';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;
/** Midnight in China. */
const midnight = Date.UTC(2027, 0, 1, 16) / 1000;

let world: TestWorld;
let player: Player;
let game: Line;

/** At ten in the morning. */
beforeEach(async () => {
  // The boss is there from one o'clock until midnight, so at ten he is present and neighbours have
  // had time to hurt him.
  world = new TestWorld(midnight + 10 * hour);
  [player, game] = await world.enter('stone1', '阿石');
  join(world.state, world.state.legions[0]!, player.id);
});

const boss = () => game.ask<GameReplies[2194]>(2194);
const map = () => game.ask<GameReplies[2179]>(2179);
const legion = () => game.ask<GameReplies[2106]>(2106, { GroupId: player.person.GroupId });
const isOnMap = async () => (await map()).Items.some(({ Type }) => Type === Thing.boss);
/**
 * Compares the English titles and leaves out mails about other things.
 */
const prizes = () =>
  player.messages.mails.map(({ title }) => title[2]).filter((title) => title.includes('Legion boss'));
/**
 * The request takes the ids as JSON text, not as an array.
 */
const team = () => JSON.stringify([player.monsters.items[0]!.Id]);

/**
 * Reports damage as the client does after a fight. The report needs the beginning before it: a
 * second one for the same fight is refused.
 */
async function hit(Damage: number): Promise<void> {
  await game.ask<BattleData>(2195, { X: 3, Y: 3, MIds: team() });
  await game.ask(2196, { Result: 0, Damage, X: 3, Y: 3 });
}

test('members hurt him over the day, and who strikes the last blow is paid for that too', async () => {
  const before = await boss();
  expect(before.Items.length).toBeGreaterThan(3);
  expect(before.CurHp).toBeLessThan(before.Hp);
  // The neighbours alone must not have brought him near his end by ten in the morning.
  expect(before.CurHp).toBeGreaterThan(before.Hp / 2);
  expect(await isOnMap()).toBe(true);
  const { Items, pets } = await game.ask<FormationData>(2066, { Type: 1 });
  expect(Items).toMatchObject([{ MonsterId: before.BossId }]);
  expect(pets.length).toBe(player.monsters.items.length);

  await hit(1000);
  // The latest hit stands last in the list.
  expect((await boss()).Items.at(-1)).toMatchObject({ Damage: 1000, Type: 1 });
  expect(prizes()).toEqual([]);
  // Nobody does more than he had left.
  await hit(before.Hp * 2);
  expect((await game.refusal(2194))[1]).toBe('首领现在不在');
  expect(await isOnMap()).toBe(false);
  expect(prizes().toSorted()).toEqual([
    'Legion boss: beaten',
    'Legion boss: the final blow',
    'Legion boss: your rank',
  ]);
  const { BossStartTimeStamp, BossEndTimeStamp } = await legion();
  expect(BossEndTimeStamp).toBe(0);

  // The next boss comes at the time that the legion named after the defeat, with full time ahead
  // and no hits.
  world.now = BossStartTimeStamp;
  expect(await boss()).toMatchObject({ Items: [], LastTimeStamp: world.now + 23 * hour });
  expect(prizes()).toHaveLength(3);
});

test('a fight that begins before he leaves counts, and only the rank is paid for a boss who got away', async () => {
  const { BossEndTimeStamp } = await legion();
  expect(BossEndTimeStamp).toBe(midnight + 24 * hour);
  await hit(500);
  // The fight begins ten seconds before the end and is reported fifty seconds after it.
  world.now = BossEndTimeStamp - 10;
  await game.ask(2195, { X: 3, Y: 3, MIds: team() });
  world.now += 60;
  expect(await isOnMap()).toBe(false);
  // The rank is not paid while the fight is still open, so its damage can count: 500 and 700 make
  // 1200.
  expect(prizes()).toEqual([]);
  await game.ask(2196, { Result: 0, Damage: 700, X: 3, Y: 3 });
  expect(world.state.legionBosses[player.person.GroupId]!.hits).toContainEqual({
    id: player.id,
    damage: 1200,
  });
  expect(prizes()).toEqual(['Legion boss: your rank']);
  expect((await game.refusal(2196, { Result: 0, Damage: 700, X: 3, Y: 3 }))[1]).toBe('战斗已经结束');
});

test('who stands in his place when he comes is put beside it', async () => {
  world.now = midnight + 24 * hour + 60;
  // While he is away his place is free, so the player can be put there.
  const [place] = tilesWith('B');
  Object.assign(player.journey, place);
  expect(await map()).toMatchObject({ X: place!.x, Y: place!.y });
  // Now it is a minute past one, and he has come.
  world.now += hour;
  const { X, Y, Items } = await map();
  expect(tilesWith('Bb')).not.toContainEqual({ x: X, y: Y });
  expect(tilesWith('.,:')).toContainEqual({ x: X, y: Y });
  expect(Items.filter(({ Type }) => Type === Thing.boss)).toHaveLength(1);
});

test('who changes his legion is paid by one boss a day', async () => {
  const { state } = world;
  const [first, second] = state.legions;
  await hit(500);
  leave(state, first!, player.id);
  join(state, second!, player.id);
  // The new legion's boss can be looked at; only preparing and beginning a fight are refused.
  expect((await boss()).CurHp).toBeGreaterThan(0);
  for (const request of [2066, 2195])
    expect((await game.refusal(request, { Type: 1, MIds: team() }))[1]).toBe(
      '今天已经为别的兵团出战过了，明天再来',
    );
  world.now += 24 * hour;
  await hit(500);
  // The one mail is for yesterday's boss. Today's has been hit too, but has not left yet.
  expect(prizes()).toEqual(['Legion boss: your rank']);
});

test('a fight counts for the boss against whom it has begun, also when the player has to leave meanwhile', async () => {
  const { state } = world;
  const [first, second] = state.legions;
  await hit(500);
  await game.ask(2195, { X: 3, Y: 3, MIds: team() });
  leave(state, first!, player.id);
  join(state, second!, player.id);
  expect((await boss()).Items.map(({ Type }) => Type)).not.toContain(1);
  await game.ask(2196, { Result: 0, Damage: 700, X: 3, Y: 3 });
  const damageIn = (legion: number) =>
    state.legionBosses[legion]!.hits.find(({ id }) => id === player.id)?.damage;
  // Both hits, 500 and 700, are with the first legion, and the second has no entry for the player.
  expect([damageIn(first!.id), damageIn(second!.id)]).toEqual([1200, undefined]);
  // The legion is no more when he is paid.
  state.legions = state.legions.filter((legion) => legion !== first);
  world.now += 24 * hour;
  await boss();
  expect(prizes()).toEqual(['Legion boss: your rank']);
});

test('a fight that was given up at once makes the next boss no easy prey', async () => {
  const { Hp } = await boss();
  await hit(1);
  world.now += 24 * hour;
  // Yesterday's damage of 1 must not shrink the next boss to a tenth or less.
  expect((await boss()).Hp).toBeGreaterThan(Hp / 10);
});
