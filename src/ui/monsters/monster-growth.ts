import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { allRows, tables } from '../../core/tables/tables';

/** How far a monster has come. */
export interface Standing {
  level: number;
  /** Experience within the level, and what the level needs; both are 0 at the last one. */
  experience: number;
  need: number;
  isLast: boolean;
}

/** What all the experience that a monster has gathered makes of it. */
export function standingOf(experience: number): Standing {
  let rest = experience;
  for (const row of allRows('MonsterUpgradeData')) {
    const { level, exp } = row;
    if (isLastLevel(level)) return { level, experience: 0, need: 0, isLast: true };
    if (rest < exp) return { level, experience: rest, need: exp, isLast: false };
    rest -= exp;
  }
  return { level: 1, experience: rest, need: 0, isLast: false };
}

/** How much of the way to the next level lies behind the monster, from 0 to 1. */
export function shareOf({ experience, need, isLast }: Standing): number {
  return isLast ? 1 : experience / need;
}

export function isLastLevel(level: number): boolean {
  return !tables.MonsterUpgradeData[level + 1];
}

/** The highest level that the player's monsters can reach now. */
export function getMMaxLv(): number {
  const level = CommonData.getPlayerInfo()?.Level;
  const row = allRows('PlayerLevData').find((row) => row.rowid === level);
  return row?.monlv ?? Number.POSITIVE_INFINITY;
}

export interface Attributes {
  attack: number;
  hp: number;
  /** Against physical and against magic attacks. */
  fdef: number;
  mdef: number;
}

/** What a monster has at a level, without its totems; at level 0 that from which it grows. */
export function attributesAt(
  { MonsterId, Star }: Pick<PetRecord, 'MonsterId' | 'Star'>,
  level: number,
): Attributes {
  const row = tables.MonsterData[MonsterId];
  if (!row) return { attack: 0, hp: 0, fdef: 0, mdef: 0 };
  const grow = allRows('MonsterGrowData').find(
    (growth) => growth.MonsterId === MonsterId && growth.Star === Star,
  );
  const at = (base: number, growth = 0, factor: number): number =>
    Math.floor(base + ((level * growth) / 10000) * factor);
  const shown = (hundredths: number): number => Math.floor(hundredths / CommonData.getUpLevelAtt());
  return {
    attack: shown(
      at(row.fattack, grow?.FAStarAdd, row.fattacklvadd) + at(row.mattack, grow?.MAStarAdd, row.mattacklvadd),
    ),
    hp: shown(at(row.hp, grow?.HpStarAdd, row.hplvadd)),
    fdef: shown(at(row.fdef, grow?.FDStarAdd, row.fdeflvadd)),
    mdef: shown(at(row.mdef, grow?.MDStarAdd, row.mdeflvadd)),
  };
}
