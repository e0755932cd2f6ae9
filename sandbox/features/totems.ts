import type { PetRecord, TotemAttr, TotemRecord } from '../../src/core/records';
import type { TotemRow } from '../../src/core/tables/rows';
import { table } from '../rows';
import type { Player, State } from '../state';
import { raisedBy } from '../tables/TutenSkillData';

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
type TotemStat = (typeof totemStats)[number];

/** The attributes of totems, from 1 on: their columns in `TotemData`, and what they raise. "JC" is a percentage. */
const attributes: readonly [column: keyof TotemRow, raises: TotemStat | 'Attack'][] = [
  ['attack', 'Attack'],
  ['attackJC', 'Attack'],
  ['fdef', 'FDef'],
  ['fdefJC', 'FDef'],
  ['mdef', 'MDef'],
  ['mdefJC', 'MDef'],
  ['hp', 'Hp'],
  ['hpJC', 'Hp'],
  ['sbi', 'Miss'],
  ['mzhong', 'Hit'],
  ['bji', 'Crit'],
  ['bjijc', 'Critdamage'],
  ['rxing', 'Tenacity'],
  ['xxue', 'Suckblood'],
  ['pjia', 'Breakarmor'],
  ['ctuo', 'Penetration'],
  ['gdan', 'Block'],
  ['jsu', 'Overspeed'],
];

export function newPlayer(): Pick<Player, 'totems'> {
  return { totems: [] };
}

/** The main attribute of a totem by the place that it fits: attack, both defences, health, critical hits, haste. */
const mainAttributes = [1, 3, 5, 7, 11, 18];

export function addTotem(state: State, player: Player, TotemId: number): TotemRecord {
  const row = table('TotemData')[TotemId]!;
  const TypeId = mainAttributes[row.location - 1]!;
  const [column] = attributes[TypeId - 1]!;
  const totem = {
    Id: ++state.lastId,
    TotemId,
    MonsterId: 0,
    Level: 1,
    Exp: 0,
    CurExp: 0,
    Item_FU: [{ TypeId, Value: Number(row[column]) / 100, IsZhu: 1 }],
  };
  player.totems.push(totem);
  return totem;
}

/** Some of every set. The first monsters of the tribe wear one whole set, and two halves. */
export function equip(state: State, player: Player): void {
  for (const { Id, type, start } of Object.values(table('TotemData')).flatMap((row) => row ?? [])) {
    if (start === 3 || type > 90) addTotem(state, player, Id);
  }
  const [first, second] = player.monsters.items;
  for (const totem of player.totems.slice(0, 6)) if (first) wear(first, totem);
  for (const totem of player.totems.slice(9, 15)) if (second) wear(second, totem);
}

function wear(pet: PetRecord, totem: TotemRecord): void {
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
  return player.monsters.items.map((pet) => {
    const added = addedByTotems(player, pet);
    return { ...pet, State: pet.ST, AddValueList: totemStats.map((stat) => added[stat]) };
  });
}

/** What a monster's totems and their sets add to it. All but the first five are percents. */
export function addedByTotems(player: Player, pet: PetRecord): Record<TotemStat, number> {
  const added = Object.fromEntries(totemStats.map((stat) => [stat, 0])) as Record<TotemStat, number>;
  const base: Partial<typeof added> = pet;
  const own = wornBy(player, pet).flatMap(({ Item_FU }): Pick<TotemAttr, 'TypeId' | 'Value'>[] => Item_FU);
  for (const { TypeId, Value } of [...own, ...bonusesOf(player, pet).flatMap(raisedBy)]) {
    const [column, raises] = attributes[TypeId - 1]!;
    const stat = raises === 'Attack' ? (pet.FAttack > 0 ? 'FAttack' : 'MAttack') : raises;
    added[stat] += column.endsWith('JC') ? ((base[stat] ?? 0) * Value) / 100 : Value;
  }
  return added;
}
