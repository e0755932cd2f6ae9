import { battleUnit, gainMonsterExperience, newMonster } from '../sandbox/features/monsters';
import { monsters } from '../sandbox/monsters';
import { kindOf } from '../sandbox/tables/bestiary';
import { relicSkills } from '../sandbox/tables/relic-skills';
import { range } from '../sandbox/tables/write';
import type { BattleUnitData } from '../src/core/records';
import { skillId } from '../src/core/tables/ids';
import { buffs, Referee } from './referee';
import { type Dice, diceOf, isAlive, openBattle, pass, playOut, startWithoutScreen } from './without-screen';

/*
 * Lets the monsters of the local world fight each other: everybody against everybody, and in teams that are drawn by
 * chance, with totems and relics. Tells what went wrong, and how often each one wins, so that the tables can be balanced.
 *
 * `npm run fights 300` plays only so many rounds of teams.
 */

const LEVEL = 20;
const STARS = 3;
const TEAM = 5;
/** Of totems. */
const SETS = 8;

const FRAME = 0.05;

/** Everybody hits, and all effects happen; or nobody, and none. */
const oddDice: Dice[] = [() => 0, () => 0.9999];

let dice = diceOf(1);
const errors = new Set<string>();
/** Each fault, and the first battle that had it. */
const faults = new Map<string, string>();
/** 1 for a victory, 0 for a defeat, one half when the time was up. */
const results = { duels: new Map<number, number[]>(), teams: new Map<number, number[]>() };

await startWithoutScreen(
  () => dice(),
  (error) => errors.add(error),
);
const rounds = Number(process.argv[3] ?? 0);
if (rounds === 0) await duels();
await teams(rounds || 100);
tell();
process.exit(faults.size > 0 ? 1 : 0);

/** With odd dice both change sides, and only faults count. */
async function duels(): Promise<void> {
  const all = [...monsters.keys()];
  for (const [index, own] of all.entries()) {
    for (const enemy of all.slice(index)) {
      note('duels', [own], [enemy], await fight([own], [enemy], diceOf(own + enemy)));
      for (const odd of oddDice) await fight([enemy], [own], odd);
    }
  }
}

/** Everybody who can be had as an adult fights once a round. */
async function teams(rounds: number): Promise<void> {
  const fighters = [...monsters.keys()].filter((id) => id < 30000);
  for (let round = 1; round <= rounds; round += 1) {
    const chance = diceOf(round);
    const draws = fighters.map((id) => ({ id, place: chance() }));
    const line = draws.sort((one, other) => one.place - other.place).map(({ id }) => id);
    for (let at = 0; at + 2 * TEAM <= line.length; at += 2 * TEAM) {
      const [own, enemies] = [line.slice(at, at + TEAM), line.slice(at + TEAM, at + 2 * TEAM)];
      note('teams', own, enemies, await fight(own, enemies, chance, true));
    }
  }
}

function note(kind: keyof typeof results, own: number[], enemies: number[], result: number): void {
  const list = results[kind];
  const add = (id: number, points: number) => list.set(id, [...(list.get(id) ?? []), points]);
  for (const id of own) add(id, result);
  for (const id of enemies) add(id, 1 - result);
}

async function fight(own: number[], enemies: number[], chance: Dice, isArmed = false): Promise<number> {
  dice = chance;
  const units = [...own, ...enemies].map(unit);
  if (isArmed) for (const one of units) one.TotemSkills = totems(chance);
  const [Items, others] = [units.slice(0, own.length), units.slice(own.length)];
  const HolyItems = isArmed ? { HolySkills: relics(chance), DHolySkills: relics(chance) } : undefined;
  const battle = await openBattle({ Items, RoundItems: [{ Items: others }], HolyItems });
  const { attacklist, defendlist } = battle;
  const referee = new Referee(battle);
  await playOut(battle, FRAME, (seconds) => referee.look(seconds));
  const result = (1 + Number(isAlive(attacklist)) - Number(isAlive(defendlist))) / 2;
  await referee.end(async () => {
    for (let seconds = 0; seconds < 3; seconds += FRAME) await pass(FRAME);
  });
  for (const fault of [...errors, ...referee.faults]) {
    if (!faults.has(fault)) faults.set(fault, `${own} against ${enemies}`);
  }
  errors.clear();
  return result;
}

function unit(kind: number, index: number): BattleUnitData {
  const monster = newMonster(index + 1, kind, STARS);
  gainMonsterExperience(monster, 1e9, LEVEL);
  return battleUnit(monster);
}

/** The bonuses of a whole set. */
function totems(chance: Dice): number[] {
  const set = Math.floor(SETS * chance());
  return range(3 * set + 1, 3 * set + 3);
}

/** Half of the relics. */
function relics(chance: Dice): number[] {
  return Object.keys(relicSkills).flatMap((base) => (chance() < 0.5 ? [skillId(Number(base))] : []));
}

function tell(): void {
  const print = (line: string) => process.stdout.write(`${line}\n`);
  for (const [fault, where] of faults) print(`FAULT ${fault} (${where})`);
  print(`${buffs.refused} of ${buffs.tried} buffs were refused`);
  const share = (list: number[] = []) => (100 * list.reduce((sum, one) => sum + one, 0)) / list.length;
  const rows = [...monsters.values()].map(({ id, name }) => {
    return { id, name: name[2], teams: share(results.teams.get(id)), duels: share(results.duels.get(id)) };
  });
  const known = rows.filter(({ teams, duels }) => teams >= 0 || duels >= 0);
  print('teams  duels');
  for (const { id, name, teams, duels } of known.sort((one, other) => other.teams - one.teams)) {
    const figures = [teams, duels].map((figure) => (figure >= 0 ? `${figure.toFixed(0)} %` : '').padStart(5));
    print(`${figures.join('  ')}  ${name} ${id}, ${kindOf(id).rarity}`);
  }
}
