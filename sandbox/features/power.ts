/*
 * Adds up a player's combat power from monsters, buildings and learned techs. The three parts stay
 * apart until `totalPower` joins them, and `powerOf` works them out anew at each call.
 */
import { table } from '../rows';
import type { Player } from '../state';
import { buildingRowId } from '../tables/MainCityData';
import { learned } from './techs';
import { petRecords } from './totems';

/** What a tribe's combat power is made of. */
export interface Power {
  monsters: number;
  buildings: number;
  research: number;
}

export function totalPower({ monsters, buildings, research }: Power): number {
  return monsters + buildings + research;
}

export function powerOf(player: Player): Power {
  // A building whose id and level have no row adds 0.
  const rows = table('MainCityData');
  const sum = (powers: number[]) => powers.reduce((total, power) => total + power, 0);
  return {
    monsters: sum(petRecords(player).map(({ CE }) => CE)),
    buildings: sum(player.town.buildings.map(({ Id, Level }) => rows[buildingRowId(Id, Level)]?.CE ?? 0)),
    research: sum(learned(player).map(({ addce }) => addce)),
  };
}
