import { animate, forever, type Label, type Node, type Spine, stopMotions, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { closingHint } from '../../ui/rewards/closing-hint';
import { buildingRow, nextToPresent } from './buildings';

declare module '../../core/panels' {
  interface Panels {
    bulidunlockNode: bulidunlockNode;
  }
}

/** After so many seconds it closes by itself. */
const PATIENCE = 3;

/** Presents a building that stands for the first time, and then the next one. */
export class bulidunlockNode extends LayerCommon {
  nameLabel!: Label;
  /** What the building is good for. */
  label!: Label;
  spine!: Spine;
  bgSp!: Node;
  tipsLabel!: Label;

  /** The building that shows; null while the popup is on its way out. */
  private building: number | null = null;
  private secondsLeft = 0;

  override onEnable(): void {
    stopMotions(this.bgSp);
    this.bgSp.angle = 0;
    animate(
      this.bgSp,
      forever(to(5, { angle: -360 }), () => (this.bgSp.angle = 0)),
    );
  }

  initData(id: number, level: number): void {
    const { boxNode } = this;
    if (boxNode) {
      stopMotions(boxNode);
      boxNode.scale = 0.6;
      animate(boxNode, to(0.2, { scale: 1 }, 'backOut'));
    }
    this.building = id;
    this.nameLabel.text = CommonData.set_lg_func(buildingRow(id, level)?.NameId ?? 0);
    this.label.text = CommonData.set_lg_func(buildingRow(id, 1)?.dissId ?? 0);
    KovData._set_loader_building(this.spine, id, level);
    this.secondsLeft = PATIENCE;
    this.stopTimer(this.countDown);
    this.every(1, this.countDown);
    this.countDown();
  }

  override onClose(): void {
    if (this.building !== null) this.leave(this.building);
  }

  private countDown(): void {
    if (this.secondsLeft < 0) {
      this.onClose();
      return;
    }
    this.tipsLabel.text = closingHint(this.secondsLeft);
    this.secondsLeft -= 1;
  }

  private async leave(id: number): Promise<void> {
    this.building = null;
    this.stopTimer(this.countDown);
    if (this.boxNode) await animate(this.boxNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 0 }));
    const announced = CommonData.getPlayerInfo()?.CityGuideItems ?? [];
    if (announced.includes(id)) announced.splice(announced.indexOf(id), 1);
    Scut.send({ ActionId: 2259, CityId: id });
    const next = nextToPresent();
    if (next === undefined) this.node.active = false;
    else this.initData(next, 1);
  }
}
