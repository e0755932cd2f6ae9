/*
 * Joins the groups of monsters into one lookup and follows evolution back to its start.
 */
import { monsters } from '../../monsters';
import { defenders } from './defenders';
import { fighters } from './fighters';
import type { Kind } from './kind';
import { others } from './others';
import { shooters } from './shooters';
import { supporters } from './supporters';

/**
 * A number that stands in two groups keeps the later one.
 */
const kinds: Record<number, Kind> = { ...defenders, ...fighters, ...shooters, ...supporters, ...others };

export function kindOf(monster: number): Kind {
  const kind = kinds[monster];
  if (!kind) throw new Error(`The bestiary does not tell of monster ${monster}.`);
  return kind;
}

/** The first form of a monster's line: all forms of it are one race. */
export function firstForm(monster: number): number {
  // `next` points only forward, so this searches for the monster that leads here. A circle of
  // `next` would never end.
  const earlier = [...monsters.keys()].find((id) => kindOf(id).next === monster);
  return earlier ? firstForm(earlier) : monster;
}
