import { beforeEach, expect, test } from 'vitest';
import type { BladeArenaInfo, BladeRankingInfo, BladeRecordRow } from '../src/arena/blade/records';
import type { BattleResultReply, FormationData } from '../src/core/records';
import type { RankingReply } from '../src/rankings/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const day = 86_400;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1, 12) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

const look = (line = game) => line.ask<BladeArenaInfo>(2237);

async function fight(line: Line, Id: number, Result: 0 | 1): Promise<BattleResultReply> {
  const meeting = await line.ask<FormationData & { BattleId: number }>(2118, { Id, Type: 1 });
  const MIds = JSON.stringify([meeting.pets[0]!.Id]);
  await line.ask(2119, { Id, Type: 1, BattleId: meeting.BattleId, MIds });
  return line.ask(2241, { Id, Result });
}

test('whoever wins every fight is first after some days, and never for long', async () => {
  const powers = [(await look()).Items.at(-1)!.CE];
  const places: number[] = [];
  for (let date = 0; date < 21; date += 1) {
    for (let arena = await look(); arena.LeftCount > 0 && arena.Rank > 1; arena = await look()) {
      await fight(game, arena.Items[0]!.UserId, 1);
      powers.push(arena.Items[0]!.CE);
    }
    world.now += day;
    places.push((await look()).Rank);
  }
  expect(powers[0]).toBeLessThan(6000);
  expect(Math.max(...powers)).toBeGreaterThan(65_000);
  expect(player.blade.best).toBe(1);
  // On some mornings there is somebody to be challenged again.
  expect(new Set(places.slice(7).map((place) => place === 1))).toEqual(new Set([true, false]));
});

test('two players fight for a place: both hear of it, and only the end of a fight costs a try', async () => {
  const [other, line] = await world.enter('stone2', '阿木');
  const { Rank } = await look();
  expect((await look(line)).Rank).toBe(Rank + 1);
  expect(await fight(line, player.id, 1)).toMatchObject({ BeforeRank: Rank + 1, EndRank: Rank });
  expect(await line.refusal(2241, { Id: player.id, Result: 1 })).toEqual([1, '战斗已经结束']);
  expect(await game.ask<BladeRecordRow[]>(2240)).toMatchObject([{ Name: '阿木', Result: 0, Rank: -1 }]);

  await game.ask(2118, { Id: other.id, Type: 1 });
  expect((await look()).LeftCount).toBe(5);
  expect(await fight(game, other.id, 0)).toMatchObject({ BeforeRank: Rank + 1, EndRank: Rank + 1 });
  expect(await look()).toMatchObject({ LeftCount: 4, Rank: Rank + 1 });
  expect(await game.refusal(2123, { Id: other.id })).toEqual([1, '对手的名次已经变化，请重新选择对手']);
});

test('a neighbour has the same level here as on the leaderboards', async () => {
  await look();
  const { Items } = await game.ask<BladeRankingInfo>(2238);
  const { LevelItems } = await game.ask<RankingReply>(2075, { Id: 2 });
  const levels = new Map(Items.map(({ UserId, Level }) => [UserId, Level]));
  expect(LevelItems?.map(({ UserId = 0 }) => levels.get(UserId))).toEqual(
    LevelItems?.map(({ Level }) => Level),
  );
});
