import { openSlots } from '../../src/capture/prison/labour/slots';
import { findPlayer } from '../players';
import { constant, table } from '../rows';
import type { Player, State } from '../state';
import { buffOfWorkers, workplaces } from '../tables/AllBuffData';
import { findBuilding } from './buildings';

/* Captives who work in a building make it give more. */

declare module '../state' {
  interface Player {
    /** Whom the player has caught, the newest last. */
    captives: CaptiveState[];
  }
}

/** Somebody in the prison: a neighbour or another player. */
export interface CaptiveState {
  id: number;
  start: number;
  end: number;
  /** The type of the building in which he works, or 0. */
  building: number;
  /** What he has to pay, or 0 of nothing. */
  ransom: { item: number; count: number };
  /** When he pays it; 0 while nobody knows. */
  paysAt: number;
}

export const newPlayer = () => ({ captives: [] });

export function release(state: State, player: Player, captive: CaptiveState): void {
  const other = findPlayer(state, captive.id);
  if (other?.captivity?.conqueror === player.id) other.captivity = null;
  player.captives = player.captives.filter((one) => one !== captive);
}

export function workersIn({ captives }: Player, building: number): CaptiveState[] {
  return captives.filter((captive) => captive.building === building);
}

/** How many can work in each building. */
export function workSlots({ person }: Player): number {
  return openSlots(JSON.parse(constant('Gongzuocaowei')), person.Level);
}

/** How many more can work in a building; nobody can in one that is still broken. */
export function freeSlots(player: Player, building: number): number {
  if (!workplaces.has(building) || !findBuilding(player, building).Level) return 0;
  return Math.max(0, workSlots(player) - workersIn(player, building).length);
}

/** The effect that the workers of a building have: a row of `AllBuffData`. */
export function buffOf(player: Player, building: number): number | undefined {
  const workers = workersIn(player, building).length;
  const kind = workplaces.get(building)?.kind;
  return kind && workers ? buffOfWorkers(kind, workers) : undefined;
}

/** How much faster a building works by them: 0.1 is a tenth. */
export function workBonus(player: Player, building: number): number {
  const buff = buffOf(player, building);
  return (buff ? (table('AllBuffData')[buff]?.value ?? 0) : 0) / 1000;
}
