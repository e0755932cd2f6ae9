/*
 * Plays whole battles in the running game and checks how they end: by waves, by time, by retreat,
 * by a draw and by a team that reaches nobody. Each test enters through enter or fight, then sets
 * fields of the living units or of the clock to force a situation quickly. The outcome is mostly
 * read from the requests that the test world has recorded, so a result that is reported twice
 * shows up as a second entry.
 */
import { beforeEach, expect, test } from 'vitest';
import { trialBattle } from '../../../sandbox/features/battle';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { BattleData } from '../../core/records';
import type { BattleLogic } from './BattleLogic';

/** The type of the developers' battles, and how they report their end. */
const TRIAL = { type: 9998, report: 2155 };

let player: Player;

// A new player for each test, so the recorded requests that results() counts come from one battle
// alone.
beforeEach(async () => {
  player = await arriveHome();
});

/** Begins a battle with so many waves of two. */
async function enter(
  type: number,
  waves = 1,
  change: (battle: BattleData) => void = () => {},
): Promise<BattleLogic> {
  const { CommonData } = await import('../../core/CommonData');
  const battleData = trialBattle([10001, 10002], [10035, 10036]);
  const [{ Items } = { Items: [] }] = battleData.RoundItems;
  // Each wave gets copies of the same units with their Ids moved by 10, so that no two waves share
  // an Id: 101 in the first wave is 111 in the second.
  battleData.RoundItems = Array.from({ length: waves }, (_, wave) => ({
    Items: Items.map((unit) => ({ ...unit, Id: unit.Id + 10 * wave })),
  }));
  change(battleData);
  CommonData.setBattleType(type);
  CommonData.setBattleData(battleData);
  CommonData.openScene('Battle');
  await player.arrivesIn('Battle');
  return player.component<BattleLogic>('Game', 'BattleLogic');
}

/** Comes back when both sides stand in their places. */
async function fight(waves?: number, change?: (battle: BattleData) => void): Promise<BattleLogic> {
  const battle = await enter(TRIAL.type, waves, change);
  // The clock stands at 0 during the first walk and is set when the last unit arrives, so a value
  // above 0 means that fighting has begun.
  await player.until('the battle', () => battle._timecount > 0, 20);
  return battle;
}

/** What the server was told of ends. */
function results(): unknown[] {
  const reports = player.world.requests.filter(({ ActionId }) => ActionId === TRIAL.report);
  return reports.map(({ fields }) => fields.Result);
}

test('the attackers meet the next wave as the last one has left them', async () => {
  const battle = await fight(2, ({ RoundItems }) => {
    // Nobody has to win against nobody.
    RoundItems.push({ Items: [] });
  });
  const { waves } = battle;
  const [first, second] = waves.attacklist.map(({ hero }) => hero._data);
  waves.attacklist[0]!.hero._hp = 321.5;
  waves.attacklist[1]!.hero._hp = 0.4;
  // The enemies fall at the next hit and have no attack, because the health expected below leaves
  // no room for damage taken in between.
  for (const { hero } of waves.defendlist) Object.assign(hero, { _hp: 1, _fattack: 0, _mattack: 0 });
  battle.addStarNum(true, 5);
  // With the clock put back to 50, a value above 50 can only come from the start of the next wave.
  battle._timecount = 50;
  await player.until('the walk', () => waves.defendlist.every(({ hero }) => hero._isdead), 30);
  const energy = battle.getStarNum(true);
  await player.until('the next wave', () => waves.isLast && battle._timecount > 50, 60);
  expect(waves.attacklist.map(({ hero }) => hero._data)).toEqual([first, second]);
  // Health is rounded down between waves, but a living unit keeps at least 1: 321.5 becomes 321
  // and 0.4 becomes 1.
  expect(waves.attacklist.map(({ hero }) => hero._hp)).toEqual([321, 1]);
  expect(waves.defendlist.map(({ hero }) => hero._data.Id).toSorted()).toEqual([111, 112]);
  expect([battle._timecount, battle.getStarNum(true), battle.getStarNum(false)]).toEqual([99, energy, 0]);
  expect([results(), player.isShown('Canvas/retreat')]).toEqual([[], false]);
});

test('time that runs out is on the side of the enemy, whatever happens after it', async () => {
  const battle = await fight();
  await player.tap('撤退');
  await player.sees('战斗未结束');
  // The next tick brings the clock to 0 while the question about the retreat is still open. The
  // result must be reported once, and the question must vanish with it.
  battle._timecount = 1;
  await player.until('the result', () => results().length > 0);
  for (const { hero } of battle.waves.defendlist) Object.assign(hero, { _isdead: true });
  battle.onHeroDead(false, 10035);
  battle.onSurrender();
  await player.until('the box', () => player.isShown('Canvas/loadNode/newLoseBox'));
  expect([results(), player.isShown('Canvas/loadNodeT/PromptBox')]).toEqual([['0'], false]);
});

test('who retreats before the battle keeps the energy that he came with', async () => {
  await enter(1, 1, (battle) => {
    battle.Energy = 7;
  });
  await player.tap('撤退');
  await player.sees('战斗未结束');
  await player.tap('确定');
  // No tick has come during the walk, so nothing was regained and the reported energy is exactly
  // 7.
  await player.until('the result', () => player.world.requests.at(-1)?.ActionId === 2019);
  expect(player.world.requests.at(-1)?.fields).toMatchObject({ Result: '0', Energy: '7' });
});

test('what was paid for a star skill that has not struck comes back at a retreat', async () => {
  const battle = await enter(1);
  await player.until('the battle', () => battle._timecount > 0, 20);
  battle.addStarNum(true, 20);
  // Read back instead of assumed to be 20, because this is the amount that the refund has to
  // restore.
  const energy = battle.getStarNum(true);
  await player.wait(0.2);
  await player.tap(player.node('Canvas/ControlNode/middle').children.at(-1)!);
  expect(battle.getStarNum(true)).toBeLessThan(energy);
  await player.tap('撤退');
  await player.sees('战斗未结束');
  await player.tap('确定');
  await player.until('the result', () => player.world.requests.at(-1)?.ActionId === 2019);
  expect(player.world.requests.at(-1)?.fields).toMatchObject({ Result: '0', Energy: String(energy) });
});

test('who falls together with the last enemy has lost', async () => {
  const battle = await fight();
  for (const { hero } of battle.waves.all) Object.assign(hero, { _isdead: true });
  battle.onHeroDead(false, 10035);
  // The second death arrives when the battle is already over and must not report again. The wait
  // leaves time for a late report to show.
  battle.onHeroDead(true, 10001);
  await player.wait(3);
  expect(results()).toEqual(['0']);
});

test('a team that can reach nobody is told so, and loses once', async () => {
  const battle = await fight(1, ({ Items }) => {
    for (const unit of Items) unit.AttackHeighType = 0;
  });
  for (const { hero } of battle.waves.defendlist) Object.assign(hero, { _flyheightype: 2 });
  await player.sees('攻击不到对方怪物判定失败');
  // The message comes first and the defeat about two seconds later, so nothing may be reported
  // yet. The wait of 5 then covers the delay.
  expect(results()).toEqual([]);
  await player.wait(5);
  expect(results()).toEqual(['0']);
});

test('a star skill is paid for, announced, and strikes; a clock that stands goes on standing', async () => {
  const battle = await fight();
  const [unit] = battle.waves.attacklist;
  battle.addStarNum(true, 20);
  await player.wait(0.2);
  // The buttons stand in reverse order of the units, so the last one belongs to the first
  // attacker.
  const button = player.node('Canvas/ControlNode/middle').children.at(-1)!;
  await player.tap(button);
  expect([unit!.hero._preStarSkill, battle.getStarNum(true) < 20]).toEqual([true, true]);
  await player.until('the banner', () => player.isShown('Canvas/bg/monsterShowSkillItem'), 30);
  for (const { hero } of battle.waves.defendlist) hero._hp = 1;
  await player.until('the end', () => results().length > 0, 60);
  const time = battle._timecount;
  // Changing the speed sets running timers anew. After the end it must not bring the stopped clock
  // back to life.
  await player.tap('加速');
  await player.wait(2);
  expect([results(), battle._timecount]).toEqual([['1'], time]);
});
