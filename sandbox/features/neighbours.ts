import type { BattleUnitData, PetRecord, RivalRecord } from '../../src/core/records';
import { fate, inOrderOf } from '../fate';
import type { PlayerCall } from '../handlers';
import { monsters } from '../monsters';
import { type Neighbour, neighbours } from '../neighbours';
import { wordsIn } from '../protocol';
import { allRows, table } from '../rows';
import type { Player } from '../state';
import { grown } from './enemies';
import { legionName } from './memberships';
import { battleUnit } from './monsters';
import { type Power, totalPower } from './power';
import { openPlaces } from './teams';

/*
 * The tribes that nobody plays, as a player meets them. They keep up with him, so that there are always some whom he can
 * beat and some whom he cannot, and they live by the clock: nothing of them is kept.
 */

/** Who meets them, and when. Their names are in his language. */
export type Viewer = Pick<PlayerCall, 'state' | 'player' | 'time' | 'language'>;

const day = 86400;

export function findNeighbour(id: number): Neighbour | undefined {
  return neighbours.find((neighbour) => neighbour.id === id);
}

export function neighbourRecord(viewer: Viewer, id: number): RivalRecord | undefined {
  const { player, language } = viewer;
  const neighbour = findNeighbour(id);
  if (!neighbour) return;
  const { name, head } = neighbour;
  return {
    UserId: id,
    Name: wordsIn(language, name),
    AbbName: legionName(viewer, id, language),
    Level: levelOf(neighbour, player),
    RivalCE: totalPower(neighbourPower(viewer, id)),
    VipLv: 0,
    HeadId: head,
    HeadPic: '',
    pets: teamOf(neighbour, player).map(({ MonsterId, Star, Level }) => ({ MonsterId, Star, Level })),
  };
}

/** A neighbour's monsters, ready for battle. */
export function neighbourUnits({ player }: Viewer, id: number): BattleUnitData[] {
  const neighbour = findNeighbour(id);
  return neighbour ? teamOf(neighbour, player).map(battleUnit) : [];
}

/** When a neighbour was in the game last: it is now while he is there. */
export function lastSeen({ id, isGone }: Neighbour, time: number): number {
  if (isGone) return time - 9 * day;
  const rhythm = Math.round(3600 * (3 + 20 * fate('rhythm', id)));
  const stay = rhythm / 6;
  const sinceArrival = (time + rhythm * fate('arrival', id)) % rhythm;
  return Math.floor(time - Math.max(0, sinceArrival - stay));
}

/**
 * So many neighbours whom the player comes across. After `seconds` he meets others, so that whoever was turned away or
 * forgotten comes again.
 */
export function passersBy(
  viewer: Viewer,
  count: number,
  seconds: number,
  isMeant: (neighbour: Neighbour) => boolean = () => true,
): RivalRecord[] {
  const turn = Math.floor(viewer.time / seconds);
  const meant = neighbours.filter((neighbour) => !neighbour.isGone && isMeant(neighbour));
  return inOrderOf(meant, ({ id }) => fate('meeting', viewer.player.id, turn, id))
    .slice(0, count)
    .map(({ id }) => neighbourRecord(viewer, id)!);
}

/**
 * The moments after `since`, up to now, at which a neighbour does something that he does once in `seconds`. After a long
 * absence only the last day counts.
 */
export function momentsOf(
  { id, isGone }: Neighbour,
  deed: string,
  since: number,
  now: number,
  seconds: number,
): number[] {
  if (isGone) return [];
  const from = Math.max(since, now - day);
  const moments: number[] = [];
  for (let turn = Math.floor(from / seconds); turn * seconds <= now; turn += 1) {
    const moment = Math.floor((turn + fate(deed, id, turn)) * seconds);
    if (moment > from && moment <= now) moments.push(moment);
  }
  return moments;
}

// How strong they are

const topLevel = 80;

/** Each has what players of his level usually have, more of the one and less of the other. */
export function neighbourPower({ player }: Viewer, id: number): Power {
  const neighbour = findNeighbour(id);
  if (!neighbour) return { monsters: 0, buildings: 0, research: 0 };
  const level = levelOf(neighbour, player);
  return {
    monsters: teamOf(neighbour, player).reduce((sum, { CE }) => sum + CE, 0),
    buildings: Math.round(zealOf(id, 'mainCity') * usualTown(level)),
    research: Math.round((zealOf(id, 'research') * level ** 3) / 40),
  };
}

/** How much more, or less, than others he cares for something. */
export function zealOf(id: number, what: string): number {
  return 0.75 + 0.5 * fate('zeal', what, id);
}

/** The power of a town whose buildings have come half as far as its chief. */
function usualTown(level: number): number {
  const height = Math.max(1, Math.round(0.45 * level));
  const rows = allRows('MainCityData').filter((row) => row.level === height);
  return rows.reduce((sum, { CE }) => sum + CE, 0);
}

/** The weakest have about half of the player's level, the strongest a quarter more. */
export function levelOf(neighbour: Neighbour, { person }: Player): number {
  const strength = 0.55 + 0.7 * neighbourShare(neighbour);
  return Math.min(topLevel, Math.max(1, Math.round(strength * (person.Level + 2) - 1)));
}

function teamOf(neighbour: Neighbour, player: Player): PetRecord[] {
  return teamAt(neighbour, levelOf(neighbour, player));
}

/** How many of the others are weaker, from 0 to 1. */
export function neighbourShare({ id }: Neighbour): number {
  return ((7 * id) % neighbours.length) / neighbours.length;
}

type Fancier = Pick<Neighbour, 'id' | 'favourite'>;

/** As players of such a level have them: their monsters run ahead of them, and gain stars and skills on the way. */
export function teamAt(neighbour: Fancier, level: number): PetRecord[] {
  const monsterLevel = Math.min(table('PlayerLevData')[level]!.monlv, Math.round(level + level ** 2 / 140));
  const star = 1 + Math.floor(level / 25);
  const skill = Math.min(5, 1 + Math.floor(level / 7));
  const team = kindsOf(neighbour)
    .slice(0, openPlaces(level))
    .map((id) => ({ id, star, level: monsterLevel, skill }));
  return grown(team);
}

/** The favourite, and others that can fight beside it. */
function kindsOf({ id, favourite }: Fancier): number[] {
  const rows = table('MonsterData');
  const races = new Set<number>();
  const all = [...monsters.keys()].filter((kind) => kind < 30000);
  return [favourite, ...all.map((_, step) => all[(7 * id + 11 * step) % all.length]!)].filter((kind) => {
    const { raceType } = rows[kind]!;
    const isNew = !races.has(raceType);
    races.add(raceType);
    return isNew;
  });
}
