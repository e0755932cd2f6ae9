import { eliteStageId, isBossPlace, stageId } from '../../src/adventure/stages/places';
import type { EnemyTeamRow } from '../../src/adventure/stages/records';
import { bossOf } from './MonsterData';
import { type Chapter, chapters } from './stage-chapters';
import { totemSets } from './TotemData';
import { keyed, type Rows } from './write';

const placesInChapter = 9;

/** How many wait at each stage, in the first chapter and later; a boss counts as one of them. */
const crowds = {
  first: [2, 2, 2, 2, 3, 2, 3, 3, 2],
  later: [3, 3, 3, 3, 4, 2, 4, 4, 3],
};

export function newStageCopyZrData(): Rows<'newStageCopyZrData'> {
  return keyed(
    'zrId',
    chapters.flatMap((chapter, index) => [
      ...chapter.stages.map((_, at) => team(chapter, index + 1, at + 1)),
      ...chapter.bosses.map((_, at) => eliteTeam(chapter, index + 1, at + 1)),
    ]),
  );
}

function team(chapter: Chapter, number: number, place: number): EnemyTeamRow {
  const count = crowds[number === 1 ? 'first' : 'later'][place - 1]!;
  const others = followers(chapter, place, count);
  const kinds = isBossPlace(place) ? [bossOf(chapter.bosses[place / 3 - 1]!), ...others.slice(1)] : others;
  const way = placesInChapter * (number - 1) + place - 1;
  return row(stageId(number, place), kinds, levelAt(way), 1 + Math.floor((number - 1) / 3));
}

/** Enemies grow a little faster from stage to stage, as players do. */
function levelAt(way: number): number {
  return Math.min(100, 1 + Math.floor(0.45 * way + 0.0015 * way ** 2));
}

/** The elite side is that of a player who comes back two chapters later. All there wear four totems of one set. */
function eliteTeam(chapter: Chapter, number: number, boss: number): EnemyTeamRow {
  const kinds = [bossOf(chapter.bosses[boss - 1]!), ...followers(chapter, boss, 3)];
  const way = placesInChapter * (number + 1) + 3 * boss;
  const elite = row(eliteStageId(number, boss), kinds, levelAt(way), 1 + Math.floor(number / 3));
  const set = (number - 1) % totemSets.length;
  return { ...elite, tutenids: JSON.stringify([3 * set + 2]) };
}

function followers({ others }: Chapter, place: number, count: number): number[] {
  return Array.from({ length: count }, (_, at) => others[(place - 1 + at) % others.length]!);
}

function row(zrId: number, kinds: readonly number[], Level: number, Star: number): EnemyTeamRow {
  const [m1 = '', m2 = '', m3 = '', m4 = '', m5 = ''] = kinds.map((id) => JSON.stringify([{ id }]));
  return { zrId, m1, m2, m3, m4, m5, Level, Star: Math.min(Star, 6), tutenids: '' };
}
