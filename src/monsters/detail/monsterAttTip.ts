/*
 * Holds the list of stats and fills the sheet from it. Each entry of `lines` pairs a title with a
 * function that reads its value from the reply; `initData` walks the list and writes title, value
 * and, where there is a `whole`, the percentage into the row of the same index. The layout makes
 * its rows from this list too, so its order is the order on screen.
 */
import type { TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { growUpAttri } from '../../ui/monsters/growUpAttri';
import type { StatSheet } from '../records';

interface Line {
  name: TextKey;
  read(sheet: StatSheet): number;
  /** What stands for the whole of a chance or a factor, which is then told in percent too. */
  whole?: number;
}

/**
 * Attack shows the magic value whenever that is above zero, and the physical one otherwise.
 */
export const lines: readonly Line[] = [
  { name: 'PetScene.sm', read: ({ Hp }) => Hp },
  { name: 'PetScene.gj', read: ({ MAttack, FAttack }) => (MAttack > 0 ? MAttack : FAttack) },
  { name: 'PetScene.wf', read: ({ FDef }) => FDef },
  { name: 'PetScene.mk', read: ({ MDef }) => MDef },
  { name: 'AutoTrans.D3003019', read: ({ Crit }) => Crit, whole: 10000 },
  { name: 'AutoTrans.D3003020', read: ({ Critdamage }) => Critdamage, whole: 1000 },
  { name: 'AutoTrans.D3003017', read: ({ Breakarmor }) => Breakarmor, whole: 10000 },
  { name: 'AutoTrans.D3003016', read: ({ Penetration }) => Penetration, whole: 10000 },
  { name: 'AutoTrans.D3003022', read: ({ Overspeed }) => Overspeed, whole: 10000 },
  { name: 'AutoTrans.D3003015', read: ({ Tenacity }) => Tenacity, whole: 10000 },
  { name: 'AutoTrans.D3003018', read: ({ Block }) => Block, whole: 10000 },
  { name: 'AutoTrans.3dc04a0', read: ({ Miss }) => Miss, whole: 10000 },
  { name: 'AutoTrans.D3003014', read: ({ Hit }) => Hit, whole: 10000 },
  { name: 'AutoTrans.D3003021', read: ({ Suckblood }) => Suckblood },
  { name: 'AutoTrans.D3003024', read: ({ FuZhong }) => FuZhong },
  { name: 'AutoTrans.D3003013', read: ({ AttackSpeed }) => AttackSpeed },
];

/** Tells all that a monster can do. */
export class monsterAttTip extends LayerCommon {
  /** One for each of `lines`. */
  rows: growUpAttri[] = [];

  initData(sheet: StatSheet): void {
    this.node.active = true;
    for (const [index, { name, read, whole }] of lines.entries()) {
      const value = read(sheet);
      // A `Crit` of 250 with a whole of 10000 gives (2.50%). Values of zero or less, and stats
      // without a whole, get an empty text.
      const percent = whole && value > 0 ? `(${((value / whole) * 100).toFixed(2)}%)` : '';
      this.rows[index]!.initData2(`${phrase(name)}:`, value, percent);
    }
  }
}
