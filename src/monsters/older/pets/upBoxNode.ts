/*
 * Fills a box with a monster's level or stars and its stats from before and after a gain.
 * rightUpBoxBG calls initData first and then hands set_isUpLevel_box a callback, which runs on
 * closing and lets the next box appear.
 */
import type { Label, Node, Sprite } from '#engine';
import type { PetRecord } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import type { MEitem } from '../../../ui/cells/MEitem';
import { lightStars } from '../../../ui/cells/stars';
import { fillIcon } from './fill-icon';
import { showTraits, statsOf, type Traits } from './traits';

declare module '../../../core/panels' {
  interface Panels {
    upBoxNode: upBoxNode;
  }
}

/** What the box tells of. */
export const Change = { level: 2, star: 3 } as const;

/** Compares a monster before and after it has gained levels or stars. */
export class upBoxNode extends BoxLayer implements Traits {
  titleLabel!: Label;
  petIcon!: MEitem;
  levelUpNode!: Node;
  agoLabel!: Label;
  resultLabel!: Label;
  moonStarNode!: Node;
  itemLightLayout!: Node;
  itemLightLayout2!: Node;
  /** Attack, health, physical and magic defence. */
  valuesBefore: Label[] = [];
  valuesAfter: Label[] = [];
  attrSpArray: Sprite[] = [];
  attrSpriteFrame: string[] = [];
  flyHeightSprite: Node[] = [];
  attackHeightSprite: Node[] = [];
  attackOrMagicSp!: Sprite;
  attackOrMagicSpriteFrame: string[] = [];

  private whenClosed = (): void => {};

  initData(change: number, before: PetRecord, after: PetRecord): void {
    // Any value other than Change.star is shown as a gain of levels.
    const isStar = change === Change.star;
    this.show();
    // Drops the callback of an earlier showing. One that was set before initData would be lost
    // too, and whoever waits for it would wait forever.
    this.whenClosed = () => {};
    this.titleLabel.text = phrase(isStar ? 'PetScene.sjts' : 'PetScene.djts');
    this.levelUpNode.active = !isStar;
    this.moonStarNode.active = isStar;
    // Levels and stars are both filled in whatever the change, since only the active node of the
    // two is seen.
    this.agoLabel.text = `Lv.${before.Level}`;
    this.resultLabel.text = `Lv.${after.Level}`;
    lightStars(this.itemLightLayout, before.Star);
    lightStars(this.itemLightLayout2, after.Star);
    fillIcon(this.petIcon, after);
    const [old, gained] = [statsOf(before), statsOf(after)];
    for (const [stat, label] of this.valuesBefore.entries()) label.text = old[stat]!;
    for (const [stat, label] of this.valuesAfter.entries()) label.text = gained[stat]!;
    // The marks are those of the monster before the gain, while the icon above shows it after.
    showTraits(this, before, true);
  }

  /** What is to happen when the player has closed the box. */
  set_isUpLevel_box(whenClosed: () => void): void {
    this.whenClosed = whenClosed;
  }

  close_button_click(): void {
    // Ignores further clicks while the box is leaving, so that they do not run the callback again.
    if (this.isLeaving) return;
    this.leave();
    this.whenClosed();
  }
}
