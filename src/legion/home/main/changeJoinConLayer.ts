import type { EditBox, Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { GroupBasicData } from '../../records';

/** Says who can join the legion. */
export class changeJoinConLayer extends LayerCommon {
  editBoxLevel!: EditBox;
  editBoxCe!: EditBox;
  /** On while all can join who meet the conditions. */
  toggle!: Toggle;

  private readonly changes = new OneAtATime();

  initData({ JoinLv, JoinCE, Audit }: GroupBasicData): void {
    this.editBoxLevel.text = JoinLv;
    this.editBoxCe.text = JoinCE;
    this.toggle.on = Audit !== 1;
  }

  onClick(): void {
    if (this.changes.isBusy) return;
    AudioMng.running.playButton();
    const [JoinLv, JoinCE] = [this.editBoxLevel, this.editBoxCe].map(({ text }) => Number(text));
    const Audit = this.toggle.on ? 0 : 1;
    this.changes.run(() => Scut.send({ ActionId: 2115, JoinCE, Audit, JoinLv }));
    this.onClose();
  }
}
