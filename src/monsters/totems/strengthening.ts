import { CommonData } from '../../core/CommonData';
import type { TotemAttr, TotemRecord } from '../../core/records';
import type { ConstantName } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import type { StrengtheningRow } from '../tables';
import { totemAttributes } from './attributes';

/** Offerings are only eaten, and worth what a constant says, by their sets. */
const offerings: Partial<Record<number, ConstantName>> = {
  96: 'GrayOblationExp',
  97: 'BlueOblationExp',
  98: 'PurpleOblationExp',
  99: 'OrangeOblationExp',
};

export function isOffering(totem: TotemRecord): boolean {
  return setOf(totem) in offerings;
}

/** Totems of a set make each other stronger. */
export function setOf({ TotemId }: TotemRecord): number {
  return tables.TotemData[TotemId]?.type ?? 0;
}

/** From 1, grey, to 5, orange. */
export function qualityOf({ TotemId }: TotemRecord): number {
  return tables.TotemData[TotemId]?.start ?? 0;
}

export function isAtLastLevel({ Level }: TotemRecord): boolean {
  return Level >= (levels().at(-1)?.level ?? Number.POSITIVE_INFINITY);
}

/** What a totem's level takes, and what it is worth to the one that eats it. */
export function levelRow(totem: TotemRecord): StrengtheningRow | undefined {
  return tables.TotemStrengtheningData[100 * qualityOf(totem) + totem.Level];
}

/** The experience that a totem gains from others, and the sun that it costs. */
export function worthOf(food: readonly TotemRecord[]): { experience: number; sun: number } {
  let [experience, sun] = [0, 0];
  for (const totem of food) {
    const row = levelRow(totem);
    const constant = offerings[setOf(totem)];
    experience += totem.Exp;
    experience += constant ? Number(CommonData.getConstantData(constant)) : (row?.wyjy ?? 0);
    sun += row?.sun ?? 0;
  }
  return { experience, sun };
}

/** The level that a totem has with so much experience in all. */
export function levelWith(totem: TotemRecord, experience: number): number {
  const quality = qualityOf(totem);
  let rest = experience;
  let reached = totem.Level;
  for (const { start, level, qhjy } of levels()) {
    if (start !== quality) continue;
    reached = level;
    if (rest < qhjy) break;
    rest -= qhjy;
  }
  return reached;
}

/** The level that a totem would reach by eating others. */
export function levelAfter(totem: TotemRecord, food: readonly TotemRecord[]): number {
  return levelWith(totem, totem.Exp + worthOf(food).experience);
}

/** Whether so much experience in all is more than the levels of a totem have room for. */
export function isTooMuch(totem: TotemRecord, experience: number): boolean {
  const own = levels().filter(({ start }) => start === qualityOf(totem));
  return experience >= own.reduce((sum, { qhjy }) => sum + qhjy, 0);
}

/** What an attribute of a totem amounts to at a level. */
export function amountAt({ TotemId }: TotemRecord, { TypeId }: TotemAttr, level: number): number {
  const row = tables.TotemData[TotemId];
  const column = totemAttributes[TypeId - 1]?.column;
  if (!row || !column) return 0;
  const grown = (first: number, growth: number) => Math.trunc(first) + Math.trunc(growth) * (level - 1);
  const [factor, more] = [row[`${column}Jc`], row[`${column}JcAdd`]];
  const amount = grown(row[column], row[`${column}Add`]) * (factor && more ? grown(factor, more) : 1);
  return amount / CommonData.getUpLevelAtt();
}

/** By quality, then by level. */
function levels(): StrengtheningRow[] {
  return allRows('TotemStrengtheningData');
}
