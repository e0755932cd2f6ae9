import type { PetRecord } from '../../src/core/records';
import type { DeedCounters, GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { give, takeItems } from './goods';
import { ownBooks, ownedMonster, skillBooks } from './monsters';
import { playerRecord } from './person';
import { petRecord } from './totems';
import { makeWish } from './wishes';

const slots = [
  ['Skill1Id', 'Skill1Exp'],
  ['Skill2Id', 'Skill2Exp'],
  ['Skill3Id', 'Skill3Exp'],
] as const;

export const game: GameHandlers = {
  /**
   * The skill `SkillId`, 1 to 3, of the monster `PetId` learns from `Count` books of the kind `Id`. With a `DebrisId`
   * instead the player wishes for these fragments.
   */
  2087: (call) => {
    const { fields, player, time } = call;
    if (fields.has('DebrisId')) return makeWish(call);
    const pet = ownedMonster(player, fields.number('PetId'));
    const [Id, Count] = [fields.number('Id'), fields.number('Count')];
    const slot = slots[fields.number('SkillId') - 1];
    if (!slot || !canRise(pet[slot[0]])) throw new Refusal('无法升级');
    const experience = Count * (table('PropsItemsData')[Id]?.value1 ?? 0);
    if (experience === 0) throw new Refusal('无此物品');
    takeItems(player, [{ Id, Count }]);
    learn(pet, slot, experience);
    return {
      Player: playerRecord(player, time),
      Items: [petRecord(player, pet)],
      SkillBookItems: ownBooks(player),
    };
  },
};

export const deeds: DeedCounters = {
  2087: (fields) => (fields.has('DebrisId') ? {} : { lessons: 1 }),
};

/** What the last level has no use for is lost. */
function learn(pet: PetRecord, [id, exp]: (typeof slots)[number], experience: number): void {
  pet[exp] += experience;
  while (canRise(pet[id])) {
    const need = table('monsterNewSkillData')[pet[id]]?.NeedExp ?? 0;
    if (pet[exp] < need) return;
    pet[exp] -= need;
    pet[id] += 1;
  }
  pet[exp] = 0;
}

/** A slime that stands for a monster of any kind. */
const joker = 30002;

/**
 * The skill, 1 to 3, learns from monsters of the same kind: each level takes some. Returns those that were eaten; the
 * others stay.
 */
export function teach(pet: PetRecord, skill: number, food: readonly PetRecord[]): PetRecord[] {
  const slot = slots[skill - 1];
  const isKin = food.every(({ MonsterId }) => MonsterId === pet.MonsterId || MonsterId === joker);
  if (!slot || !isKin) throw new Refusal('无法吞噬该怪兽');
  const [id, exp] = slot;
  const costOf = () => table('monsterNewSkillData')[pet[id]]?.CostMonster ?? 0;
  let eaten = 0;
  while (canRise(pet[id]) && eaten + costOf() <= food.length) {
    eaten += costOf();
    pet[id] += 1;
  }
  if (eaten === 0) throw new Refusal('无法升级');
  if (!canRise(pet[id])) pet[exp] = 0;
  return food.slice(0, eaten);
}

function canRise(skill: number): boolean {
  return table('monsterNewSkillData')[skill]?.IsLevUp === 1;
}

export function equip(state: State, player: Player): void {
  const counts = [255, 40, 6];
  give(
    state,
    player,
    skillBooks.map((Id, index) => ({ Id, Count: counts[index]! })),
  );
}
