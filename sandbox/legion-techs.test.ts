/*
 * Checks the techs of a legion: donating to them, what they add to the monsters of members, and
 * the recommendations that steer the neighbours. The player starts with known amounts in his
 * purse, so prices and rewards can be read from the difference. Where a test needs a certain
 * level, it writes the experience into the legion, which requires one request for the techs
 * beforehand.
 */
import { beforeEach, expect, test } from 'vitest';
import type { PetRecord } from '../src/core/records';
import { type LegionDonationReply, type LegionTechReply, Role } from '../src/legion/records';
import type { StatSheet } from '../src/monsters/records';
import { join, legionsAround } from './features/memberships';
import { addMonster } from './features/monsters';
import type { Line } from './line';
import { unitId } from './relics';
import type { Player } from './state';
import { topTechLevel } from './tables/GroupTecData';
import { techRowId } from './tables/NeiChengTecData';
import { TestWorld } from './test-world';

const hour = 3600;

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 4, 2) / 1000);
  [player, game] = await world.enter('stone1', '小石头');
  Object.assign(player.person, { Level: 20, Coin: 1_000_000, Money: 1000, LMCoin: 0 });
  join(world.state, legionsAround({ state: world.state, player })[0]!, player.id);
});

const techs = () => game.ask<LegionTechReply>(2171);
/**
 * `Type` is the tech and `Id` the way to pay. With 2 it takes 20 of `Money`.
 */
const donate = (Type: number, Id = 1) => game.ask<LegionDonationReply>(2175, { Type, Id });
const levelIn = ({ Items }: LegionTechReply, tech: number) => Items.find(({ TypeId }) => TypeId === tech)!;

test('donations are paid, counted and regained one by one', async () => {
  expect(await techs()).toMatchObject({ Count: 20, LeftTimeStamp: 0 });
  const { Player, GroupBasicData, ...reply } = await donate(1, 2);
  // From 1000 and 0 at the start: 20 paid, 30 earned.
  expect([Player.Money, Player.LMCoin, GroupBasicData.TecRed]).toEqual([980, 30, false]);
  expect(reply).toMatchObject({ Type: 2, Count: 19, LeftTimeStamp: world.now + hour });
  world.now += hour / 2;
  // The second donation does not restart the hour that the first began, so half of it is left.
  expect(await donate(1)).toMatchObject({ Count: 18, LeftTimeStamp: world.now + hour / 2 });
  world.now += hour / 2;
  // One has come back, 18 to 19, and the hour for the next begins.
  expect(await techs()).toMatchObject({ Count: 19, LeftTimeStamp: world.now + hour });

  for (let left = 19; left > 0; left -= 1) await donate(1);
  const { Coin } = player.person;
  expect(await game.refusal(2175, { Type: 1, Id: 1 })).toEqual([1, '捐献次数不足']);
  // A refused donation must cost nothing.
  expect(player.person.Coin).toBe(Coin);
});

test('a tech makes the monsters of members stronger, and at its top takes nothing more', async () => {
  const [pet] = player.monsters.items;
  const health = async () => (await game.ask<{ Hp: number }>(2212, { Id: pet!.Id })).Hp;
  const legion = legionsAround({ state: world.state, player })[0]!;
  // Asked for its effect: after it, `legion.techs` is there to be written to.
  await techs();
  // Starts both techs from nothing, so that `before` is health without their help.
  Object.assign(legion.techs!.experience, { 5: 0, 14: 0 });
  const before = await health();

  // Just below the last level, so that a single donation reaches it.
  legion.techs!.experience[14] = 20_990;
  expect(levelIn(await techs(), 14).Level).toBe(topTechLevel - 1);
  expect(levelIn(await donate(14), 14).Level).toBe(topTechLevel);
  expect(await health()).toBeGreaterThan(before);
  const { Coin, LMCoin } = player.person;
  expect(await game.refusal(2175, { Type: 14, Id: 1 })).toEqual([1, '该科技已满级']);
  // 19 of 20 are left: only the donation that was accepted has been counted.
  expect([player.person.Coin, player.person.LMCoin, (await techs()).Count]).toEqual([Coin, LMCoin, 19]);

  // Outside a legion the bonus goes, and health is exactly what it was.
  player.person.GroupId = 0;
  expect(await health()).toBe(before);
});

test('whatever makes monsters stronger leaves each its one kind of attack', async () => {
  const legion = legionsAround({ state: world.state, player })[0]!;
  await techs();
  Object.assign(legion.techs!.experience, { 1: 2000, 2: 2000, 15: 2000 });
  player.research.levels = { [techRowId(2, 1, 0)]: 10, [techRowId(2, 2, 0)]: 10 };
  player.relics.units = [unitId(3, 1, 0), unitId(3, 5, 0)];
  const [bear, medic] = [10001, 10009].map((kind) => addMonster(world.state, player, kind, 3));
  const attacks = async ({ Id }: PetRecord) => {
    const { FAttack, MAttack } = await game.ask<StatSheet>(2212, { Id });
    return [FAttack, MAttack];
  };
  // A tenth for research, 2.5% for the legion's tech, 1% for the relic, then 15 for its blessing and 20 for the relic.
  const raised = (attack: number) => Math.round(attack * 1.135 + 15 + 20);
  // An attack of 200 would become 200 × 1.135 + 35 = 262. The other kind has to stay 0: the fixed
  // 15 and 20 would turn it into 35 if they were added regardless.
  expect(await attacks(bear!)).toEqual([raised(bear!.FAttack), 0]);
  expect(await attacks(medic!)).toEqual([0, raised(medic!.MAttack)]);
});

test('leaders recommend two techs at most', async () => {
  const recommend = (Type: string) => game.refusal(2174, { Type });
  expect((await recommend('[1]'))[0]).toBe(1);
  // With this role he may recommend. The refusals below then come from the list itself: three
  // techs, and one that does not exist.
  legionsAround({ state: world.state, player })[0]!.members.find(({ id }) => id === player.id)!.role =
    Role.elite;
  expect((await recommend('[1,2,3]'))[0]).toBe(1);
  expect((await recommend('[99]'))[0]).toBe(1);
  expect((await game.ask<LegionTechReply>(2174, { Type: '[7,2]' })).TecRecoItems).toEqual([7, 2]);
  // An empty list takes the recommendations back.
  expect((await game.ask<LegionTechReply>(2174, { Type: '[]' })).TecRecoItems).toEqual([]);
});

test('neighbours donate too, for what the leaders recommend', async () => {
  const legion = legionsAround({ state: world.state, player })[0]!;
  await techs();
  legion.techs!.recommended = [9];
  // A copy, because the experience grows in place and would otherwise be compared with itself.
  const before = { ...legion.techs!.experience };
  world.now += 12 * hour;
  await techs();
  const raised = Object.entries(legion.techs!.experience).filter(
    ([tech, amount]) => amount > before[Number(tech)]!,
  );
  expect(raised.map(([tech]) => tech)).toEqual(['9']);
});
