import type { Component, Node, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { PetRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { gradesOf } from '../grades';

/** The marks of what a kind of monsters is like. */
export interface Traits extends Component {
  /** Grades of attack, health, physical and magic defence. */
  attrSpArray: Sprite[];
  /** The grades from the lowest on. */
  attrSpriteFrame: string[];
  /** How high it moves: one of these shows. */
  flyHeightSprite: Node[];
  /** All heights that it can attack. */
  attackHeightSprite: Node[];
  attackOrMagicSp: Sprite;
  /** Physical and magic. */
  attackOrMagicSpriteFrame: string[];
}

export function showTraits(marks: Traits, pet: PetRecord, withBound = false): void {
  const {
    fattack = 0,
    mattack = 0,
    hp = 0,
    fdef = 0,
    mdef = 0,
    flyheightype,
  } = tables.MonsterData[pet.MonsterId] ?? {};
  const [attack = 0, health = 0, wulify = 0, mofafy = 0] = [fattack || mattack, hp, fdef, mdef].map(shown);
  const grades = gradesOf({ attack, hp: health, wulify, mofafy }, withBound);
  for (const [index, mark] of marks.attrSpArray.entries()) {
    mark.image = marks.attrSpriteFrame[grades[index]! - 1] ?? '';
  }
  for (const [height, mark] of marks.flyHeightSprite.entries()) mark.active = height === flyheightype;
  for (const [height, mark] of marks.attackHeightSprite.entries())
    mark.active = height <= pet.AttackHeighType;
  marks.attackOrMagicSp.image = marks.attackOrMagicSpriteFrame[pet.FAttack > 0 ? 0 : 1] ?? '';
}

/** A value of the tables as players see it. */
function shown(value: number): number {
  return Math.floor(value / CommonData.getUpLevelAtt());
}

/** Attack, health, physical and magic defence. */
export function statsOf({ FAttack, MAttack, Hp, FDef, MDef }: PetRecord): number[] {
  return [FAttack || MAttack, Hp, FDef, MDef];
}

/** What totems add to them; the server's amounts are not always whole. */
export function gainsOf({ AddValueList }: PetRecord): number[] {
  const [hp = 0, attack = 0, fdef = 0, magic = 0, mdef = 0] = AddValueList;
  return [attack || magic, hp, fdef, mdef].map(Math.round);
}
