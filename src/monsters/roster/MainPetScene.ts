import { Component } from '#engine';
import type { GoodsEntry, PetRecord } from '../../core/records';

/** The monsters that the player owns, to look at or to sell. */
export class MainPetScene extends Component {
  setAllMonster(_list: readonly PetRecord[], _books?: readonly GoodsEntry[]): void {}
  setRedItem(_ids: readonly number[]): void {}
  show_HongDian(_on: boolean): void {}
  setSkillBackData(_items: readonly PetRecord[], _books: readonly GoodsEntry[]): void {}
  /** All monsters, with one of them as it is now. */
  getAllList(_pet: PetRecord | undefined): readonly PetRecord[] {
    return [];
  }
  resetAllData(_list?: readonly PetRecord[]): void {}
  onScrollToTop(): void {}
  seed2002(): void {}
}
