import { monsters } from '../../monsters';
import { gear } from './gear';
import { monsterFigure } from './monster';
import { type Figure, withClips } from './rig';

/** The little monster that walks while players wait. */
export function walkerFigure(): Figure {
  const monster = monsters.get(10025)!;
  return withClips(monsterFigure(monster, gear[monster.boneid]), ['walk']);
}
