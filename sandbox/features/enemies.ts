import type { BattleUnitData, EnemyRecord, PetRecord } from '../../src/core/records';
import { battleUnit, gainMonsterExperience, newMonster } from './monsters';

/** A monster that belongs to nobody and stands in a player's way. */
export interface Enemy {
  id: number;
  star: number;
  level: number;
  /** Level of its skills. */
  skill?: number;
  /** Totem skills. */
  totems?: number[];
}

/** They have ids below 0, as no monster of a player has. */
export function grown(enemies: readonly Enemy[]): PetRecord[] {
  return enemies.map(({ id, star, level, skill = 1 }, at) => {
    const monster = newMonster(-1 - at, id, star);
    gainMonsterExperience(monster, 1e9, level);
    for (const slot of ['Skill1Id', 'Skill2Id', 'Skill3Id'] as const)
      if (monster[slot]) monster[slot] += skill - 1;
    return monster;
  });
}

/** What the player hears of them before the battle. */
export function enemyBriefing(enemies: readonly Enemy[]): { Items: EnemyRecord[]; RivalCE: number } {
  const monsters = grown(enemies);
  return {
    Items: monsters.map(({ MonsterId, Level, Hp }) => ({ MonsterId, Level, Hp })),
    RivalCE: monsters.reduce((sum, { CE }) => sum + CE, 0),
  };
}

export function enemyUnits(enemies: readonly Enemy[]): BattleUnitData[] {
  return grown(enemies).map((monster, at) => ({
    ...battleUnit(monster),
    TotemSkills: enemies[at]!.totems ?? [],
  }));
}
