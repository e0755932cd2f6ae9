import type { Label, Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { ransomTiers, tierCaptions } from './tiers';

/** The ransom of one captive: the player chooses a resource, and how much of it. Both stay chosen for the next one. */
export class shujinConfig extends LayerCommon {
  /** What the tiers ask. */
  labelList!: Label[];

  private resource = 0;
  private tier = 0;
  private _callback: (type: number, tier: number) => void = () => {};

  override onLoad(): void {
    super.onLoad();
    this.updateLabel(this.resource);
  }

  setCallBack(callback: (type: number, tier: number) => void): void {
    this._callback = callback;
  }

  updateLabel(resource: number): void {
    for (const [tier, caption] of tierCaptions(ransomTiers(resource)).entries())
      this.labelList[tier]!.text = caption;
  }

  onClickToggle(_toggle: Toggle, resource: string): void {
    this.resource = Number(resource);
    this.updateLabel(this.resource);
  }

  onClickToggle2(_toggle: Toggle, tier: string): void {
    this.tier = Number(tier);
  }

  onClickOK(): void {
    AudioMng.running.playButton();
    this._callback(this.resource + 1, this.tier);
    this.onClose();
  }
}
