import type { PetRecord } from '../records';
import type { MonsterRow } from './rows';

/** Items that the player's own record counts. Some monsters have the same numbers. */
export const ItemId = {
  diamonds: 10001,
  stamina: 10002,
  sun: 10004,
  friendship: 10008,
  wood: 10014,
  stone: 10015,
  activity: 10016,
  allianceCoins: 10018,
  bladeCoins: 10020,
  genes: 10023,
  coupons: 10024,
} as const;

// Ids that tell something by their digits.

/** A monster as an item: a 7, the digit of its stars, and its own id. */
export function monsterItem(MonsterId: number, stars: number): number {
  return Number(`7${stars}${MonsterId}`);
}

/** The monster that an item is; zeros for all other items. */
export function readMonsterItem(id: number | string): Pick<PetRecord, 'MonsterId' | 'Star'> {
  const [kind, stars, ...monster] = String(id);
  if (kind !== '7') return { MonsterId: 0, Star: 0 };
  return { MonsterId: Number(monster.join('')), Star: Number(stars) };
}

/** A skill at one of its levels: its base id with one more digit, so 1000101 at level 3 is 10001013. 0 is none. */
export function skillId(base: number, level = 1): number {
  return base && 10 * base + level;
}

/** All that monsters of a kind can do. */
export function skillIdsOf(
  { skill1id = 0, skill2id = 0, skill3id = 0 }: Partial<MonsterRow> = {},
  level = 1,
): Pick<PetRecord, 'Skill1Id' | 'Skill2Id' | 'Skill3Id'> {
  return {
    Skill1Id: skillId(skill1id, level),
    Skill2Id: skillId(skill2id, level),
    Skill3Id: skillId(skill3id, level),
  };
}
