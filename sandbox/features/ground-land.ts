import { isSameTile } from '../../src/engine/tiles/hexes';
import { Thing } from '../../src/legion/ground/records';
import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import type { Player, State } from '../state';
import { nameOf, type Site, sitesOf, type Tile } from './ground-sites';

/*
 * What has become of the things on the legions' grounds. All players of a server share them.
 */

declare module '../state' {
  interface State {
    /** By the legion. */
    grounds: Record<number, Ground>;
  }
}

export interface Ground {
  /** When what was beaten, opened or used up is there again, by its place. */
  back: Record<string, number>;
  /** What mines lacked at a time. They fill again. */
  dug: Record<string, { amount: number; time: number }>;
  /** Neighbours who have been spoken to: when their walk goes on, and from which moment of it. */
  talks: Record<number, { until: number; moment: number }>;
}

export const newState = (): Pick<State, 'grounds'> => ({ grounds: {} });

/** The legion on whose ground the player is. */
export function groundOf({ journey, person }: Player): number {
  return journey.ground || person.GroupId;
}

export function groundIn(state: State, ground: number): Ground {
  state.grounds[ground] ??= { back: {}, dug: {}, talks: {} };
  return state.grounds[ground];
}

/** The players on a tile of a legion's ground. */
export function playersOn({ players }: State, ground: number, tile: Tile): Player[] {
  return players.filter((player) => groundOf(player) === ground && isSameTile(player.journey, tile));
}

/** The places of the player's ground at which something stands now. */
export function presentSites({ state, player, time }: PlayerCall): Site[] {
  const ground = groundOf(player);
  const { back } = groundIn(state, ground);
  // Only a mine comes back where somebody stands, and a camp stays around its guests.
  const hasRoom = (site: Site) =>
    site.type === Thing.mine || playersOn(state, ground, site).every(({ journey }) => journey.camp === 0);
  return sitesOf(ground).filter((site) => (back[nameOf(site)] ?? 0) <= time && hasRoom(site));
}

/** What stands at a place of the player's ground now. */
export function findSite(call: PlayerCall, tile: Tile): Site | undefined {
  return presentSites(call).find((site) => isSameTile(site, tile));
}

/** Takes away what stands on a tile, for so many seconds. */
export function clearTile({ state, player, time }: PlayerCall, tile: Tile, seconds: number): void {
  groundIn(state, groundOf(player)).back[nameOf(tile)] = time + seconds;
}

/** Seconds go by for what comes back and fills again. */
export function hastenGrounds({ grounds }: State, seconds: number): void {
  for (const { back, dug } of Object.values(grounds)) {
    for (const name of Object.keys(back)) back[name]! -= seconds;
    for (const mine of Object.values(dug)) mine.time -= seconds;
  }
}

/** A number from 0 up to 1 for what stands at a place. What comes back there has another. */
export function luckOf({ state, player }: PlayerCall, what: string, tile: Tile): number {
  const ground = groundOf(player);
  const came = groundIn(state, ground).back[nameOf(tile)] ?? 0;
  return fate(what, ground, nameOf(tile), came);
}
