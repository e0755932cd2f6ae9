import type { PlayerCall } from '../handlers';
import type { Fields } from '../protocol';
import type { Player } from '../state';
import type { Deed } from '../task-kinds';

declare module '../state' {
  interface Player {
    deeds: Deeds;
  }
}

export type Counts = Partial<Record<Deed, number>>;

interface Deeds {
  ever: Counts;
  /** Those of `day`. */
  today: Counts;
  day: number;
}

export const newPlayer = (): { deeds: Deeds } => ({ deeds: { ever: {}, today: {}, day: 0 } });

const once = (deed: Deed) => (): Counts => ({ [deed]: 1 });
const whenWon = (counts: Counts) => (fields: Fields) => (fields.number('Result') === 1 ? counts : {});
/** Buildings and techs can be had at once; without a `TypeId` the same request finishes what was begun before. */
const atOnce = (counts: Counts) => (fields: Fields) => (fields.number('TypeId', 0) ? counts : {});

/** What requests count as when they are answered. The features know nothing of it: new ones add theirs here. */
const counted: Partial<Record<number, (fields: Fields) => Counts>> = {
  2003: once('meals'),
  2005: once('constructions'),
  2008: (fields) => (fields.number('Type') === 1 ? { trainings: 1 } : {}),
  2009: atOnce({ constructions: 1 }),
  2012: once('rolls'),
  2019: whenWon({ victories: 1 }),
  2041: once('carvings'),
  2060: whenWon({ victories: 1, climbs: 1 }),
  2087: once('lessons'),
  2124: whenWon({ victories: 1 }),
  // Adventures are swept with a `Type`, floors of the tower without.
  2150: (fields) => (fields.has('Type') ? { sweeps: 1 } : { climbs: 1 }),
  2217: once('researches'),
  2218: atOnce({ researches: 1 }),
  2223: once('harvests'),
  2264: whenWon({ victories: 1 }),
  2267: (fields) => ({ sweeps: fields.number('Count') }),
};

export function hear({ player: { deeds }, fields }: PlayerCall, action: number): void {
  add(deeds, counted[action]?.(fields) ?? {});
}

/** To come home is the first deed of each day. */
export function letTimePass({ deeds, person }: Player): void {
  if (deeds.day === person.day) return;
  Object.assign(deeds, { day: person.day, today: {} });
  add(deeds, { visits: 1 });
}

function add({ ever, today }: Deeds, counts: Counts): void {
  for (const [name, count] of Object.entries(counts)) {
    const deed = name as Deed;
    ever[deed] = (ever[deed] ?? 0) + count;
    today[deed] = (today[deed] ?? 0) + count;
  }
}
