import type { PlayerCall } from '../handlers';
import type { Fields } from '../protocol';
import type { Player } from '../state';
import type { Counts, Deed } from '../task-kinds';
import { features } from '.';

declare module '../state' {
  interface Player {
    deeds: Deeds;
  }
}

interface Deeds {
  ever: Counts;
  /** Those of `day`. */
  today: Counts;
  day: number;
}

export const newPlayer = (): { deeds: Deeds } => ({ deeds: { ever: {}, today: {}, day: 0 } });

export function hear({ player, fields }: PlayerCall, action: number): void {
  for (const counts of deedsIn(fields, action)) add(player.deeds, counts);
}

/** What a request counts as, once it is carried out. */
export function deedsIn(fields: Fields, action: number): Counts[] {
  return features.flatMap((feature) => feature.deeds?.[action]?.(fields) ?? []);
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
