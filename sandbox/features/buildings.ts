import type { BuildingInfo } from '../../src/core/records';
import { Building, type BuildingRow } from '../../src/home/town/records';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player } from '../state';
import { buildingRowId } from '../tables/MainCityData';
import { privilegeOf } from './privileges';
import type { Work } from './works';

declare module '../state' {
  interface Player {
    town: Town;
  }
}

export interface Town {
  buildings: BuildingInfo['Items'];
  construction: Construction | null;
}

export interface Construction extends Work {
  building: number;
  /** What the player has asked his legion for. */
  help: Help | null;
}

interface Help {
  legion: number;
  /** When he has asked. */
  time: number;
  /** So many can help. */
  most: number;
  /** Players and neighbours. */
  helpers: number[];
}

/** Buildings that stand broken until the main city has grown to a level. */
export const repairs: ReadonlyMap<number, number> = new Map([
  [Building.camp, 2],
  [Building.researchCentre, 3],
]);

export function newPlayer(): { town: Town } {
  const firstRows = allRows('MainCityData').filter(({ level }) => level === 1);
  const buildings = firstRows.map(({ typeid, xzLevel }) => ({
    Id: typeid,
    Level: xzLevel === 1 && !repairs.has(typeid) ? 1 : 0,
  }));
  return { town: { buildings, construction: null } };
}

export function findBuilding({ town }: Player, id: number): BuildingInfo['Items'][number] {
  const building = town.buildings.find(({ Id }) => Id === id);
  if (!building) throw new Refusal('没有这个建筑');
  return building;
}

/** What a building's level brings. One that is still broken or locked brings nothing. */
export function buildingRow(player: Player, id: number): BuildingRow | undefined {
  return rowAt(id, findBuilding(player, id).Level);
}

export function rowAt(id: number, level: number): BuildingRow | undefined {
  return table('MainCityData')[buildingRowId(id, level)];
}

/** The last seconds of a construction or a research, which main city and VIP level make free. */
export function freeSeconds(player: Player): number {
  return (buildingRow(player, Building.mainCity)?.FreeTime ?? 0) + 60 * privilegeOf(player.person, 'free');
}

/** While a construction is not free yet, each legion of the player can be asked for the help that it still takes. */
export function canAskForHelp(player: Player, time: number): boolean {
  const { construction } = player.town;
  const { GroupId } = player.person;
  if (!construction || !GroupId || construction.help?.legion === GroupId) return false;
  return !isFullyHelped(construction) && time < construction.end - freeSeconds(player);
}

export function isFullyHelped({ help }: Construction): boolean {
  return Boolean(help && help.helpers.length >= help.most);
}
