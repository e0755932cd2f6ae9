import { fate, inOrderOf } from '../fate';
import { type Neighbour, neighbours } from '../neighbours';
import { groundIn, groundOf } from './ground-land';
import { longWalk, type Tile } from './ground-sites';
import { legionWith } from './memberships';
import type { Viewer } from './neighbours';

/*
 * Neighbours who walk over a legion's ground. Where they are follows from the time. Whoever is spoken to stands still for
 * a while.
 */

/** After so long others are there. */
const outing = 3 * 3600;
/** They go some steps, and rest as long. */
const secondsForStep = 6;
const run = 5;
const patience = 45;
/** Who was beaten comes back after so long. */
const flight = 1200;
/** Of the ground's own legion, and of others. */
const hosts = 3;
const guests = 4;

export interface Walker {
  id: number;
  /** Where he is, and before that the tiles from which he has come. */
  trail: Tile[];
}

export function walkersOn(viewer: Viewer): Walker[] {
  const ground = groundOf(viewer.player);
  const turn = Math.floor(viewer.time / outing);
  const luck = ({ id }: Neighbour) => fate('outing', ground, turn, id);
  const members = neighbours.filter(({ id, isGone }) => !isGone && legionWith(viewer, id));
  const all = inOrderOf(members, luck);
  const isHost = ({ id }: Neighbour) => legionWith(viewer, id)?.id === ground;
  return [...all.filter(isHost).slice(0, hosts), ...all.filter((one) => !isHost(one)).slice(0, guests)]
    .filter(({ id }) => !isAway(viewer, ground, id))
    .map(({ id }) => ({ id, trail: trailOf(viewer, ground, turn, id) }));
}

/** Somebody who was beaten goes home for a while. */
export function driveAway({ state, player, time }: Viewer, id: number): void {
  groundIn(state, groundOf(player)).back[nameOfWalker(id)] = time + flight;
}

export function isAway({ state, time }: Pick<Viewer, 'state' | 'time'>, ground: number, id: number): boolean {
  return (groundIn(state, ground).back[nameOfWalker(id)] ?? 0) > time;
}

/** Among the places of a ground. */
function nameOfWalker(id: number): string {
  return `neighbour ${id}`;
}

/** Keeps a neighbour where he is, so that a player can come to an end with him. */
export function holdWalker({ state, player, time }: Viewer, id: number): void {
  const ground = groundOf(player);
  const moment = momentOf({ state, player, time }, id);
  groundIn(state, ground).talks[id] = { moment, until: time + patience };
}

/** How long he has walked. */
function momentOf({ state, player, time }: Pick<Viewer, 'state' | 'player' | 'time'>, id: number): number {
  const talk = groundIn(state, groundOf(player)).talks[id];
  return talk ? talk.moment + Math.max(0, time - talk.until) : time;
}

/** He goes to and fro between two places. */
function trailOf(viewer: Viewer, ground: number, turn: number, id: number): Tile[] {
  const luck = (what: string) => fate(what, ground, turn, id);
  const way = longWalk(ground, luck('from'), luck('to'));
  const round = [...way, ...way.slice(1, -1).toReversed()];
  const moment = momentOf(viewer, id);
  const cycle = 2 * run * secondsForStep;
  const steps =
    run * Math.floor(moment / cycle) + Math.min(run, Math.floor((moment % cycle) / secondsForStep));
  const at = steps % round.length;
  return [...round.slice(at + 1), ...round.slice(0, at + 1)].toReversed();
}
