import { enemiesOn, floors } from './tower-floors';
import type { Rows } from './write';

export function TestTowerMonsterData(): Rows<'TestTowerMonsterData'> {
  const rows = floors.flatMap((floor) =>
    enemiesOn(floor).map(({ id, star, level }) => ({ zrid: floor.id, monsterId: id, star, level })),
  );
  return Object.fromEntries(rows.entries());
}
