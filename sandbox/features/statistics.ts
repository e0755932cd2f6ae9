import type { StatisticsEntry } from '../../src/home/menu/records';
import type { Player } from '../state';
import { statistics } from '../tables/InformationData';
import { effects } from '../tables/NeiChengTecData';
import { powerOf } from './power';
import { bonusOf, learned } from './techs';

/** What the tribe has come to, and what research adds to it in percent. */
export function statisticsOf(player: Player): StatisticsEntry[] {
  const power = powerOf(player);
  const sum = (levels: number[]) => levels.reduce((total, level) => total + level, 0);
  const names = Object.keys(effects) as (keyof typeof effects)[];
  return [
    { Id: statistics.monsterPower, Count: power.monsters },
    { Id: statistics.buildingPower, Count: power.buildings },
    { Id: statistics.researchPower, Count: power.research },
    ...names.map((name) => ({ Id: effects[name].kind, Count: percent(bonusOf(player, name)) })),
    { Id: statistics.buildingLevels, Count: sum(player.town.buildings.map(({ Level }) => Level)) },
    { Id: statistics.researchLevels, Count: sum(learned(player).map(({ level }) => level)) },
    { Id: statistics.monsters, Count: player.monsters.items.length },
  ];
}

/** With one decimal at most. */
function percent(share: number): number {
  return Math.round(share * 1000) / 10;
}
