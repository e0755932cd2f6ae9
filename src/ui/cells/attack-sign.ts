import type { MonsterRow } from '../../core/tables/rows';

/** Which of two signs, physical and magic, a monster carries. Those that fly attack in one of these ways too. */
export function attackSign(monster: MonsterRow | undefined, signs: readonly string[]): string {
  return signs[monster?.fattack === 0 ? 1 : 0] ?? '';
}
