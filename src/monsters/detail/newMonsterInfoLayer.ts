import { Component } from '#engine';
import type { GoodsEntry, PetRecord, PlayerRecord, TotemRecord } from '../../core/records';

/** Shows one monster of the player after the other, and all that can make it stronger. */
export class newMonsterInfoLayer extends Component {
  initData(_all: readonly PetRecord[], _pet: PetRecord, _books: readonly GoodsEntry[]): void {}

  /** Shows all anew as the monsters are now. */
  updateLayer(_all: readonly PetRecord[], _player?: PlayerRecord): void {}

  /** The power of the monster has changed, and nothing else of any monster. */
  upOneDataLayer(_power: number, _player?: PlayerRecord): void {}
  upCE(_power: number): void {}

  setSkillBackData(_items: readonly PetRecord[], _books: readonly GoodsEntry[]): void {}
  reflashTotemList(_totems: readonly TotemRecord[], _refresh = true): void {}
}
