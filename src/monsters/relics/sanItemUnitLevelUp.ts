import { isSceneEnding, type Label, type Node } from '#engine';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { RelicAttributes } from './RelicAttributes';
import type { RelicCosts } from './RelicCosts';
import type { RelicCost } from './records';
import { attributesOf, nextLevel, type Relic, unitName } from './relic';
import type { sanItemDetail } from './sanItemDetail';
import type { sanItemMain } from './sanItemMain';

/** The dialog in which the units of a relic rise. It borrows the relic from the screen. */
export class sanItemUnitLevelUp extends LayerCommon {
  main!: sanItemMain;
  detail!: sanItemDetail;
  /** Holds the relic meanwhile. */
  sanItemDetailCopy!: Node;
  sanItemUnitNameLabel!: Label;
  attributes!: RelicAttributes;
  costs!: RelicCosts;

  private home: Node | null = null;

  open(relic: Relic, place: number, costs: readonly RelicCost[]): void {
    const { detail, node } = this;
    node.active = true;
    this.home ??= detail.node.parent;
    if (detail.node.parent !== this.sanItemDetailCopy) this.sanItemDetailCopy.add(detail.node);
    detail.point(place);
    const { unit } = relic.slots[place - 1]!;
    this.sanItemUnitNameLabel.text = unitName(unit);
    this.sanItemUnitNameLabel.color = relic.color;
    this.costs.initData(costs);
    const risen = attributesOf(nextLevel(unit));
    const lines = relic.slots
      .filter(({ state }) => state !== 'locked')
      .flatMap((slot) =>
        attributesOf(slot.unit).map((now) => ({
          now,
          next: slot.unit === unit ? risen.find(({ id }) => id === now.id) : undefined,
        })),
      );
    this.attributes.initData(lines);
  }

  onClickLevelUp(): void {
    this.main.raiseUnit();
  }

  onClickClose(): void {
    this.node.active = false;
  }

  override onDisable(): void {
    if (isSceneEnding()) return;
    this.main.forgetPrice();
    this.detail.point(null);
    this.home?.add(this.detail.node);
  }
}
