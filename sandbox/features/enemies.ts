import type { BattleData, BattleUnitData, EnemyRecord, PetRecord } from '../../src/core/records';
import { monsters } from '../monsters';
import { wordsIn } from '../protocol';
import { bossOf } from '../tables/MonsterData';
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

/** The strongest gives them its name in battle. Without one, that of the last rival would stay. */
export function leaderOf(
  enemies: readonly Enemy[],
  language?: string,
): Pick<BattleData, 'Name' | 'Level' | 'HeadId'> {
  const [leader] = grown(enemies).sort((one, other) => other.CE - one.CE);
  const { MonsterId, Level } = leader!;
  // A boss has the name and the head of its plain twin.
  const { id, name } = [...monsters.values()].find((one) => [one.id, bossOf(one.id)].includes(MonsterId))!;
  return { Name: wordsIn(language, name), Level, HeadId: id };
}

export function enemyUnits(enemies: readonly Enemy[]): BattleUnitData[] {
  return grown(enemies).map((monster, at) => ({
    ...battleUnit(monster),
    TotemSkills: enemies[at]!.totems ?? [],
  }));
}
