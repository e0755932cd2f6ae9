import type { ToggleGroup } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { Scut } from '../../../core/net/Scut';
import type { GroupBasicData } from '../../records';
import { PaidEditor } from './PaidEditor';

/** Gives the legion another flag. */
export class changeFlagLayer extends PaidEditor {
  /** A toggle for each flag, in their order. */
  flagList!: ToggleGroup;

  protected readonly price = 'Qizhixiugai';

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
