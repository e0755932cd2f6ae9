/*
 * Shows a panel for one opened feature, plays its clip, hides itself and then calls back. An id
 * without a row, such as -1, hides icon and label, yet the clip still plays and the callback still
 * comes.
 */
import { type Clips, Component, type Label, type Sprite, type Touch } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';

/** Presents a feature that has opened. */
export class FuncShowNode extends Component {
  icon!: Sprite;
  /** Has the clip "ShowNode". */
  bg!: Clips;
  label!: Label;

  private func = (): void => {};

  override onLoad(): void {
    for (const kind of ['touchStart', 'touchEnd'] as const)
      this.node.on(kind, (touch: Touch) => touch.stop());
  }

  /** Calls back at its end. With -1 it shows no feature. */
  init(id: number, callback: () => void): void {
    const feature = tables.MainOpenData[id];
    this.node.active = true;
    this.func = callback;
    this.icon.node.active = feature !== undefined;
    this.label.node.active = feature !== undefined;
    if (feature) {
      KovData._set_loader_photo(this.icon, `LevelActivity/Icon/${feature.icon}`);
      this.label.text = CommonData.set_lg_func(feature.nameid);
    }
    this.after(0, this.play);
  }

  /**
   * Hides the node before it calls back, so that a callback may call `init` again at once without
   * its new presentation being hidden.
   */
  private async play(): Promise<void> {
    await this.bg.play('ShowNode');
    this.node.active = false;
    this.func();
  }
}
