import { Component } from '#engine';
import type { GoodsEntry, PetRecord } from '../../core/records';

export interface SkillTabData {
  info: PetRecord;
  /** The player's books. */
  skillBook: readonly GoodsEntry[];
  /** The place of the skill to show, 0 to 2; without it the one shown last. */
  selectSkillId?: number;
}

/** The skills of a monster, and the books that it learns from. */
export class monsterSkill extends Component {
  initData(_data: SkillTabData): void {}
}
