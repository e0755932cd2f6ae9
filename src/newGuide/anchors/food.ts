import { type Component, scenes } from '#engine';
import type { totemLevelUp } from '../../monsters/totems/totemLevelUp';
import type { levupLayer } from '../../ui/monsters/levupLayer';
import { LEVEL_UP, STRENGTHENING } from './paths';

/** How many monsters, or totems, the player could still choose from when a step began. */
export const offered = { monsters: Number.NaN, totems: Number.NaN };

/** NaN, which is neither more nor less than anything, while nothing is offered. */
export function countOffered(food: keyof typeof offered): number {
  const list =
    food === 'monsters'
      ? findPanel<levupLayer>(LEVEL_UP, 'levupLayer')?.currentArray
      : findPanel<totemLevelUp>(STRENGTHENING, 'totemLevelUp')?.allList;
  return list?.length ?? Number.NaN;
}

function findPanel<Panel extends Component>(path: string, name: string): Panel | null {
  return scenes.running.find(path)?.get<Panel>(name) ?? null;
}
