import { Building } from '../../src/home/town/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { constant, table } from '../rows';
import type { Player } from '../state';
import { buildingRow } from './buildings';
import { statisticsOf } from './statistics';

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
}

export const newPlayer = () => ({ captives: [] });

export const game: GameHandlers = {
  /** With a kind of `Work` puts a captive to it, else tells the player's statistics. */
  2030: (call) => (call.fields.has('Work') ? putToWork(call) : statisticsOf(call.player)),
};

/** How many captives can be detained. */
export function prisonPlaces(player: Player): number {
  return buildingRow(player, Building.prison)?.maxitem ?? 0;
}

/** Those who do not work take the places. */
export function hasRoom(player: Player): boolean {
  return player.captives.filter(({ building }) => !building).length < prisonPlaces(player);
}

/** Whoever is caught stays for as long as every captivity takes. */
export function imprison(player: Player, id: number, time: number): void {
  const end = time + Number(constant('Fulushijian'));
  player.captives.push({ id, start: time, end, building: 0, ransom: { item: 0, count: 0 } });
}

/** Nobody has been caught yet. */
function putToWork({ fields }: PlayerCall): [] {
  fields.number('Id');
  if (!table('slaves')[fields.number('Work')]) throw new Refusal('没有这种工作');
  return [];
}
