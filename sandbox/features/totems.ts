import type { PetRecord, TotemAttr, TotemRecord } from '../../src/core/records';
import type { TotemRow } from '../../src/core/tables/rows';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { raisedBy } from '../tables/TutenSkillData';
import { amountAt, attributesOf, isPercentage } from '../tables/totem-attributes';
import { evolved, powerIn } from './paths';

declare module '../state' {
  interface Player {
    totems: TotemRecord[];
  }
}

/** What totems add to, in the order of `AddValueList`. */
const totemStats = [
  'Hp',
  'FAttack',
  'FDef',
  'MAttack',
  'MDef',
  'Miss',
  'Hit',
  'Crit',
  'Critdamage',
  'Tenacity',
  'Suckblood',
  'Breakarmor',
  'Penetration',
  'Block',
  'Overspeed',
] as const;
type MonsterStat = (typeof totemStats)[number];

/** What each attribute of a totem raises, from `TypeId` 1 on. */
const raised: readonly (MonsterStat | 'Attack')[] = [
  'Attack',
  'Attack',
  'FDef',
  'FDef',
  'MDef',
  'MDef',
  'Hp',
  'Hp',
  'Miss',
  'Hit',
  'Crit',
  'Critdamage',
  'Tenacity',
  'Suckblood',
  'Breakarmor',
  'Penetration',
  'Block',
  'Overspeed',
];

export function newPlayer(): Pick<Player, 'totems'> {
  return { totems: [] };
}

export function addTotem(state: State, player: Player, TotemId: number): TotemRecord {
  const types = attributesOf(table('TotemData')[TotemId]!);
  const totem: TotemRecord = {
    Id: ++state.lastId,
    TotemId,
    MonsterId: 0,
    Level: 1,
    Exp: 0,
    CurExp: 0,
    Item_FU: types.map((TypeId, index) => ({ TypeId, Value: 0, IsZhu: index === 0 ? 1 : 0 })),
  };
  gainTotemExperience(totem, 0);
  player.totems.push(totem);
  player.bag.unseenTotems.push(totem.Id);
  return totem;
}

/** Adds experience, which raises the level and all that the totem does. What the last level has no use for is lost. */
export function gainTotemExperience(totem: TotemRecord, amount: number): void {
  const row = table('TotemData')[totem.TotemId]!;
  const levels = allRows('TotemStrengtheningData').filter(({ start }) => start === row.start);
  const needs = levels.slice(0, -1).map(({ qhjy }) => qhjy);
  totem.Exp = Math.min(
    totem.Exp + amount,
    needs.reduce((sum, need) => sum + need, 0),
  );
  totem.CurExp = totem.Exp;
  totem.Level = 1;
  for (const need of needs) {
    if (totem.CurExp < need) break;
    totem.CurExp -= need;
    totem.Level += 1;
  }
  for (const attribute of totem.Item_FU) attribute.Value = amountAt(row, attribute.TypeId, totem.Level);
}

/** Some of every set, fine ones of two, and food. The first monsters of the tribe wear one whole set, and two halves. */
export function equip(state: State, player: Player): void {
  const kinds = allRows('TotemData');
  const add = (isWanted: (row: TotemRow) => boolean): TotemRecord[] =>
    kinds.filter(isWanted).map(({ Id }) => addTotem(state, player, Id));
  const good = add(({ start, type }) => start === 3 && type < 90);
  for (const [index, totem] of good.entries()) gainTotemExperience(totem, 70 * (index % 7) ** 2);
  add(({ start, type }) => start === 5 && (type === 4 || type === 7));
  add(({ start }) => start === 1);
  for (let more = 0; more < 3; more += 1) add(({ Id }) => isOffering(Id));
  const [first, second] = player.monsters.items;
  for (const totem of good.slice(0, 6)) if (first) wear(first, totem);
  for (const totem of good.slice(9, 15)) if (second) wear(second, totem);
}

export function isOffering(TotemId: number): boolean {
  return (table('TotemData')[TotemId]?.type ?? 0) > 90;
}

/** Puts a totem into its place, where the monster wears none. */
export function wear(pet: PetRecord, totem: TotemRecord): void {
  const place = table('TotemData')[totem.TotemId]?.location ?? 1;
  pet.TotenList[place - 1] = totem.Id;
  totem.MonsterId = pet.Id;
}

function wornBy({ totems }: Player, { TotenList }: PetRecord): TotemRecord[] {
  return totems.filter(({ Id }) => TotenList.includes(Id));
}

/** The kinds of the totems that a monster wears. */
export function kindsOf(player: Player, pet: PetRecord): number[] {
  return wornBy(player, pet).map(({ TotemId }) => TotemId);
}

/** The ids of the bonuses that a monster has because it wears several totems of a set. */
export function bonusesOf(player: Player, pet: PetRecord): number[] {
  const sets = kindsOf(player, pet).map((kind) => table('TotemData')[kind]?.type);
  const bonuses = Object.values(table('TutenSkillData')).flatMap((row) => row ?? []);
  return bonuses
    .filter(({ type, count }) => sets.filter((set) => set === type).length >= count)
    .map(({ Id }) => Id);
}

/** The player's monsters as replies tell them. */
export function petRecords(player: Player): PetRecord[] {
  return player.monsters.items.map((pet) => petRecord(player, pet));
}

export function petRecord(player: Player, pet: PetRecord): PetRecord {
  const record = { ...evolved(player, pet), State: pet.ST };
  if (pet.TotenList.every((id) => id === 0)) return record;
  const added = addedByTotems(player, record);
  const AddValueList = totemStats.map((stat) => added[stat]);
  const percents = AddValueList.slice(5).reduce((sum, rate) => sum + rate, 0);
  return { ...record, AddValueList, CE: Math.round(record.CE + powerIn(added) + 5 * percents) };
}

/** What a monster's totems and their sets add to it. All but the first five are percents. */
export function addedByTotems(player: Player, pet: PetRecord): Record<MonsterStat, number> {
  const added = Object.fromEntries(totemStats.map((stat) => [stat, 0])) as Record<MonsterStat, number>;
  const base: Partial<typeof added> = pet;
  const own = wornBy(player, pet).flatMap(({ Item_FU }): Pick<TotemAttr, 'TypeId' | 'Value'>[] => Item_FU);
  for (const { TypeId, Value } of [...own, ...bonusesOf(player, pet).flatMap(raisedBy)]) {
    const raises = raised[TypeId - 1]!;
    const stat = raises === 'Attack' ? (pet.FAttack > 0 ? 'FAttack' : 'MAttack') : raises;
    added[stat] += isPercentage(TypeId) ? ((base[stat] ?? 0) * Value) / 100 : Value;
  }
  return added;
}
