import type { GoodsEntry, PetRecord } from '../../src/core/records';
import type { StarEnergy } from '../../src/core/tables/rows';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { constant, table } from '../rows';
import { give } from './goods';
import { gainMonsterExperience, letGo, ownBooks, ownedMonster, roster } from './monsters';

const mostStars = 6;

/** The book that a skill's levels come back as, one for each. */
const book = 20101;

export const game: GameHandlers = {
  /** The monster `PetId` eats those of `Ids`, which are of its kind or have as many stars, for their stars. */
  2004: ({ fields, state, player, time }) => {
    const eater = ownedMonster(player, fields.number('PetId'));
    const food = [...new Set(fields.numbers('Ids'))].map((id) => ownedMonster(player, id));
    if (food.length === 0) throw new Refusal('请选择要吞噬的怪兽');
    if (eater.Star >= mostStars || !food.every((pet) => canEat(eater, pet))) {
      throw new Refusal('无法吞噬该怪兽');
    }
    eater.StarEnergy += food.reduce((sum, { Star }) => sum + energyOf(Star), 0);
    while (eater.Star < mostStars && eater.StarEnergy >= energyOf(eater.Star)) {
      eater.StarEnergy -= energyOf(eater.Star);
      eater.Star += 1;
    }
    if (eater.Star === mostStars) eater.StarEnergy = 0;
    const cap = table('PlayerLevData')[player.person.Level]?.monlv ?? eater.Level;
    gainMonsterExperience(
      eater,
      food.reduce((sum, { Exp }) => sum + Exp, 0),
      Math.max(cap, eater.Level),
    );
    letGo(player, food);
    const getGoods = booksOf(food);
    give(state, player, getGoods);
    const SkillBookItems = getGoods.length > 0 ? ownBooks(player) : undefined;
    return { ...roster(player, time), getGoods, SkillBookItems };
  },
};

function canEat(eater: PetRecord, pet: PetRecord): boolean {
  const isFood = pet.MonsterId === eater.MonsterId || pet.Star === eater.Star;
  return isFood && pet !== eater && !pet.IsLock && pet.ST === 0;
}

/** What takes a monster from so many stars to the next, and what one with so many gives. */
function energyOf(star: number): number {
  const needs: StarEnergy[] = JSON.parse(constant('xingjiduiyingnengliang'));
  return needs.find(({ Star }) => Star === star)?.energy ?? 0;
}

function booksOf(food: readonly PetRecord[]): GoodsEntry[] {
  const skills = food.flatMap(({ Skill1Id, Skill2Id, Skill3Id }) => [Skill1Id, Skill2Id, Skill3Id]);
  const Count = skills.reduce((sum, id) => sum + Math.max(0, (id % 10) - 1), 0);
  return Count > 0 ? [{ Id: book, Count }] : [];
}
