import { copy, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { FeatureRow } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import { funcItem } from './funcItem';
import { LevelUpBox } from './LevelUpBox';

declare module '../../core/panels' {
  interface Panels {
    levelUpItem: levelUpItem;
  }
}

/** The popup cannot be closed before the player has seen what it shows, in seconds. */
const STAYS = 2;
/** Given as the level of features that no level opens. */
const NEVER = 999;

/** Celebrates a new level of the player, and tells what it brings. */
export class levelUpItem extends LevelUpBox {
  /** The old level. */
  lv1!: Label;
  // Before, an arrow, and after: stamina, the most monsters to keep, and the most in a formation.
  sp1!: Label;
  spNode!: Node;
  sp2!: Label;
  mLimit1!: Label;
  mLimitNode!: Node;
  mLimit2!: Label;
  mUp1!: Label;
  mUpNode!: Node;
  mUp2!: Label;
  /** Holds the features, copies of `perfabItem`. */
  layout!: Node;
  /** Shows when no feature is left to open. */
  allhasDone!: Node;
  perfabItem!: Node;
  bottomBgNode!: Node;
  touchMask!: Node;

  override setData(newLevel: number, stamina = CommonData.getPlayerInfo()?.Sp ?? 0): void {
    const level = Math.max(2, newLevel);
    const last = tables.PlayerLevData[level - 1];
    const row = tables.PlayerLevData[level];
    const places = CommonData.getMonsterBoxNum;
    this.appear();
    this.springUp(this.bottomBgNode, 0.8);
    this.keepOpen();
    this.lv1.text = `Lv.${level - 1}`;
    this.lv2.text = `Lv.${level}`;
    compare(this.sp1, this.spNode, this.sp2, Math.max(0, stamina - (last?.getsp ?? 0)), stamina);
    compare(this.mLimit1, this.mLimitNode, this.mLimit2, last?.putlimit ?? 0, row?.putlimit ?? 0);
    compare(this.mUp1, this.mUpNode, this.mUp2, places(level - 1), places(level));
    this.showFeatures(level);
  }

  override onClickTest(): void {
    this.setData(71, 100);
  }

  private keepOpen(): void {
    this.touchMask.active = true;
    this.stopTimer(this.letGo);
    this.after(STAYS, this.letGo);
  }

  private letGo(): void {
    this.touchMask.active = false;
  }

  /** Those that the level opens; where it opens none, the next ones. */
  private showFeatures(level: number): void {
    const features = allRows('MainOpenData');
    const opened = features.filter(({ openlev }) => openlev === level);
    const coming = features.filter(({ openlev }) => openlev > level && openlev < NEVER);
    coming.sort((one, other) => one.openlev - other.openlev);
    this.layout.destroyChildren();
    for (const feature of opened) this.addFeature(feature, false);
    if (opened.length === 0) for (const feature of coming.slice(0, 3)) this.addFeature(feature, true);
    this.allhasDone.active = this.layout.children.length === 0;
  }

  private addFeature({ rowid }: FeatureRow, isLocked: boolean): void {
    const item = copy(this.perfabItem);
    item.active = true;
    item.need(funcItem).setData(rowid, isLocked);
    this.layout.add(item);
  }
}

/** What has not changed is shown once, without an arrow. */
function compare(first: Label, arrow: Node, second: Label, before: number, after: number): void {
  const hasChanged = after !== before;
  first.text = before;
  second.text = after;
  arrow.active = hasChanged;
  second.node.active = hasChanged;
}
