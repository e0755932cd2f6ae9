import type { PetRecord } from '../../src/core/records';
import type { DeedCounters, GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { pay } from './goods';
import { gainMonsterExperience, letGo, ownedMonster, roster } from './monsters';
import { teach } from './skill-books';

/** The slime that is made to be eaten, and what one star of it is worth. */
const slime = 30003;
const slimeExperience = 2000;

export const game: GameHandlers = {
  /** The monster `PetId` eats those of `Ids`: for levels, or for its skill `SkillId`, the first one being 1. */
  2003: ({ fields, player, time }) => {
    const eater = ownedMonster(player, fields.number('PetId'));
    const food = [...new Set(fields.numbers('Ids'))].map((id) => ownedMonster(player, id));
    if (food.length === 0) throw new Refusal('请选择要吞噬的怪兽');
    if (food.some((pet) => pet === eater || pet.IsLock || pet.ST !== 0)) throw new Refusal('无法吞噬该怪兽');
    if (fields.has('SkillId')) {
      letGo(player, teach(eater, fields.number('SkillId'), food));
      return roster(player, time);
    }
    const eaten = { ...eater };
    gainMonsterExperience(
      eaten,
      food.reduce((sum, pet) => sum + worthOf(pet), 0),
    );
    const cap = table('PlayerLevData')[player.person.Level]?.monlv ?? 0;
    if (eaten.Level > Math.max(cap, eater.Level)) throw new Refusal('超过等级上限');
    pay(player, { Coin: food.reduce((sum, pet) => sum + mealOf(pet).sun, 0) });
    Object.assign(eater, eaten);
    letGo(player, food);
    return roster(player, time);
  },
};

export const deeds: DeedCounters = {
  2003: () => ({ meals: 1 }),
};

function mealOf({ MonsterId }: PetRecord): { exp: number; sun: number } {
  const rarity = table('MonsterData')[MonsterId]?.pro ?? 0;
  return table('MonsterEatData')[rarity + 1] ?? { exp: 0, sun: 0 };
}

function worthOf(pet: PetRecord): number {
  if (pet.MonsterId === slime) return pet.Exp + slimeExperience * 2 ** (pet.Star - 1);
  return pet.Exp + (pet.Star >= 2 ? pet.Star * mealOf(pet).exp : 0);
}
