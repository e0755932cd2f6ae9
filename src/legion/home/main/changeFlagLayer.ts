import type { Button, Label, ToggleGroup } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { GroupBasicData } from '../../records';

/** Gives the legion another flag. */
export class changeFlagLayer extends LayerCommon {
  /** A toggle for each flag, in their order. */
  flagList!: ToggleGroup;
  sun!: Label;
  btn!: Button;

  private _data: GroupBasicData | null = null;
  private readonly changes = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.sun.text = String(CommonData.getConstantData('Qizhixiugai'));
  }

  initData(legion: GroupBasicData): void {
    this._data = legion;
    this.flagList.chosen = legion.ImgId - 1;
    this.onClickToggle();
  }

  onClickToggle(): void {
    this.btn.interactable = this.getCheckIndex() !== this._data?.ImgId;
  }

  private getCheckIndex(): number {
    return this.flagList.chosen + 1;
  }

  onClick(): void {
    if (this.changes.isBusy) return;
    AudioMng.running.playButton();
    this.changes.run(() => Scut.send({ ActionId: 2170, ImgId: this.getCheckIndex() }));
    this.onClose();
  }
}
