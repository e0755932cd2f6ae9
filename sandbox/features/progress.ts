/*
 * Tells how far a player has come with a task, given the number of its kind. One map, filled when
 * the module loads, leads from kinds to measures: standings are read from the player's present
 * state, deeds from the counts that the caller hands in. A kind that is not in the map is taken
 * for a stage to be won.
 */
import { BOSS_STAGE } from '../../src/adventure/stages/records';
import type { PetRecord } from '../../src/core/records';
import { Building } from '../../src/home/town/records';
import { table } from '../rows';
import type { Player } from '../state';
import { stageJumps } from '../tables/SkipData';
import { type Counts, type Deed, deeds, type Standing, standings } from '../task-kinds';
import { findBuilding } from './buildings';

const standingOf: Record<Standing, (player: Player) => number> = {
  mainCity: (player) => findBuilding(player, Building.mainCity).Level,
  buildings: ({ town }) => sum(town.buildings.map(({ Level }) => Level)),
  playerLevel: ({ person }) => person.Level,
  monsterLevel: ({ monsters }) => highest(monsters.items.map(({ Level }) => Level)),
  monsterStars: ({ monsters }) => highest(monsters.items.map(({ Star }) => Star)),
  monsterKinds: ({ monsters }) => new Set(monsters.items.map(({ MonsterId }) => MonsterId)).size,
  skillLevel: ({ monsters }) => highest(monsters.items.flatMap(skillsOf)),
  totemLevel: ({ totems }) => highest(totems.map(({ Level }) => Level)),
  techs: ({ research }) => sum(Object.values(research.levels)),
  stars: starsOf,
  floors: ({ towers }) => sum(towers.climbs.map(({ cleared }) => cleared)),
  adventures: ({ board }) => board.cleared.length,
};

/**
 * Deeds are entered after standings, so they would win if both used the same id.
 */
const kinds = new Map<number, (player: Player, counts: Counts) => number>();
for (const [name, { id }] of Object.entries(standings)) kinds.set(id, standingOf[name as Standing]);
for (const [name, { id }] of Object.entries(deeds))
  kinds.set(id, (_player, counts) => counts[name as Deed] ?? 0);

/** How far a player has come with tasks of the kind `typeid`, if their deeds are counted so. */
export function progressIn(player: Player, typeid: number, counts: Counts): number {
  // A stage gives 1 or 0, by whether it has an entry in `stars`: kind `stageJumps` + 7 looks for
  // key 7.
  const measure = kinds.get(typeid);
  if (measure) return measure(player, counts);
  // The other kinds are stages to be won, which are numbered like the jumps to them.
  return typeid - stageJumps in player.stages.stars ? 1 : 0;
}

/**
 * Only boss stages count; a stage without a row is left out.
 */
function starsOf({ stages }: Player): number {
  const rows = table('newStageCopyDetailData');
  const bosses = Object.entries(stages.stars).filter(([id]) => rows[Number(id)]?.Type === BOSS_STAGE);
  return sum(bosses.map(([, stars]) => stars));
}

/**
 * The last digit of a skill id is its level: 3024 gives 4, and 0 gives 0.
 */
function skillsOf({ Skill1Id, Skill2Id, Skill3Id }: PetRecord): number[] {
  return [Skill1Id, Skill2Id, Skill3Id].map((skill) => skill % 10);
}

function sum(numbers: readonly number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}

/**
 * The leading 0 is the answer for an empty list, where `Math.max` alone would give -Infinity.
 */
function highest(numbers: readonly number[]): number {
  return Math.max(0, ...numbers);
}
