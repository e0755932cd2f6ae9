/*
 * Shows what a relic's next level brings and costs, and hands the tap on to the main panel. That
 * panel opens it once the price is there, and after a success asks for the next price and opens it
 * again.
 */
import type { Label, RichText, Sprite } from '#engine';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { showPicture } from '../../ui/cells/refill';
import type { RelicCosts } from './RelicCosts';
import type { RelicCost } from './records';
import type { Relic } from './relic';
import type { sanItemMain } from './sanItemMain';

/** The dialog in which a relic breaks through to its next level. */
export class sanItemCombine extends LayerCommon {
  main!: sanItemMain;
  iconSp!: Sprite;
  nameLabel!: Label;
  levelLabel!: Label;
  desLabel!: RichText;
  /** The skill as it is, and as it will be. */
  effectDesLabel!: RichText;
  nextEffectDesLabel!: RichText;
  costs!: RelicCosts;

  open(relic: Relic, costs: readonly RelicCost[]): void {
    this.node.active = true;
    showPicture(this.iconSp, relic.picture);
    this.nameLabel.text = relic.name;
    this.nameLabel.color = relic.color;
    this.levelLabel.text = `+${relic.level}`;
    this.desLabel.text = relic.about;
    this.effectDesLabel.text = relic.skillText();
    this.nextEffectDesLabel.text = relic.skillText(relic.level + 1);
    this.costs.initData(costs);
  }

  onClickCombine(): void {
    this.main.breakThrough();
  }

  onClickClose(): void {
    this.node.active = false;
  }

  /**
   * Runs however the dialog goes out of sight, so that a price still on its way does not open it
   * again.
   */
  override onDisable(): void {
    this.main.forgetPrice();
  }
}
