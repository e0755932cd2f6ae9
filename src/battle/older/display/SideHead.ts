/*
 * Fills the header from what it is told and keeps no totals: the health is summed anew from the
 * units at each call, while marks of the fallen pile up in their row.
 */
import { Component, type Label, type Node, type Prefab, type ProgressBar, type Sprite } from '#engine';
import type { HeadRecord } from '../../../core/KovData/pictures';
import { showHead } from '../../../ui/cells/refill';
import type { Actor } from '../interfaces';
import { monsterDeadItem } from './monsterDeadItem';

/** One side of the battle: who fights, how much health all of his monsters have left, and who has fallen. */
export class SideHead extends Component {
  nameLabel!: Label;
  levelLabel!: Label;
  head!: Sprite;
  hpBar!: ProgressBar;
  hpLabel!: Label;
  deadLayout!: Node;
  deadItem!: Prefab;

  setPlayer(name: string, level: number, head: HeadRecord): void {
    this.nameLabel.text = name;
    this.levelLabel.text = `Lv${level}`;
    showHead(this.head, head);
  }

  /**
   * Needs the dead in the list, too, or the full amount would shrink with them. Units with 30 of
   * 100 and -5 of 100 give a bar of 30 / 200 = 0.15.
   */
  showHealth(actors: readonly Actor[]): void {
    const left = sum(actors.map(({ hero }) => Math.max(0, hero._hp)));
    const all = sum(actors.map(({ hero }) => hero._data.hp));
    // No units would mean 0 / 0, which is NaN.
    this.hpBar.progress = all > 0 ? left / all : 0;
    this.hpLabel.text = String(Math.floor(left));
  }

  addDead(monster: number, isAttack: boolean): void {
    const node = this.deadItem.create();
    this.deadLayout.add(node);
    node.need(monsterDeadItem).initData(monster, isAttack);
  }
}

function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}
