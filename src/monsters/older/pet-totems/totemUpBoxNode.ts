import { isSceneEnding, type Label, type Node, type Prefab } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { TotemRecord } from '../../../core/records';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { totemItem } from '../../../ui/cells/totemItem';
import type { attrUpLabel } from './attrUpLabel';
import { gainText } from './owned-totems';

declare module '../../../core/panels' {
  interface Panels {
    totemUpBoxNode: totemUpBoxNode;
  }
}

/** An attribute as it was. */
export interface AttributeBefore {
  name: string;
  value: string;
  typeId: number;
}

/** Tells what has become of a totem that was made stronger. */
export class totemUpBoxNode extends LayerCommon {
  oldLabel!: Label;
  newLabel!: Label;
  totemHead!: totemItem;
  /** Holds a line for each attribute, copies of `attrUpLabel`. */
  totemAttr!: Node;
  attrUpLabel!: Prefab;

  override onEnable(): void {
    AudioMng.running.playopen();
  }

  override onDisable(): void {
    if (!isSceneEnding()) AudioMng.running.playCancel();
  }

  /** `totems` are all of the player as they are now, and the first of the attributes is the main one. */
  initContent(
    totems: readonly TotemRecord[],
    before: TotemRecord,
    attributes: readonly AttributeBefore[],
  ): void {
    const now = totems.find(({ Id }) => Id === before.Id);
    this.oldLabel.text = `Lv.${before.Level}`;
    this.newLabel.text = now ? `Lv.${now.Level}` : '';
    this.totemAttr.destroyChildren();
    this.totemHead.node.active = now !== undefined;
    if (!now) return;
    this.totemHead.initData({ Id: now.TotemId, Level: now.Level });
    for (const [index, attribute] of attributes.entries()) this.addLine(now, attribute, index === 0);
  }

  close_curren_box(): void {
    this.onClose();
  }

  private addLine({ Item_FU }: TotemRecord, { name, value, typeId }: AttributeBefore, isMain: boolean): void {
    const line = this.attrUpLabel.create();
    const label = line.need<attrUpLabel>('attrUpLabel');
    const now = Item_FU.find(({ IsZhu, TypeId }) =>
      isMain ? IsZhu === 1 : IsZhu !== 1 && TypeId === typeId,
    );
    label.initData(name, value);
    if (now) label.set_label3_count(gainText(now));
    this.totemAttr.add(line);
  }
}
