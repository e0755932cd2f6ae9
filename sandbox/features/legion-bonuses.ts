import { table } from '../rows';
import type { Player } from '../state';
import { type Improvement, legionTechRowId, legionTechs } from '../tables/GroupTecData';

declare module '../state' {
  interface Player {
    /** Levels of his legion's techs, by their ids; none while he is in no legion. */
    legionTechs: Record<number, number>;
  }
}

export const newPlayer = (): Pick<Player, 'legionTechs'> => ({ legionTechs: {} });

/** What his legion's techs add to something for a member: thousandths, or a plain number for a blessing. */
export function legionBonus({ legionTechs: levels }: Player, improvement: Improvement): number {
  const tech = legionTechs.find(({ improves }) => improves === improvement);
  return (tech && table('GroupTecData')[legionTechRowId(tech.id, levels[tech.id] ?? 0)]?.effect) ?? 0;
}
