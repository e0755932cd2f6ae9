import type { EditBox, Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';

/** Changes the notice (0) or the declaration (1) of the legion. */
export class changeNoticeLayer extends LayerCommon {
  title!: Label;
  editBox!: EditBox;

  private type = 0;
  private readonly changes = new OneAtATime();

  initData(type: number, text: string): void {
    this.type = type;
    this.title.text = phrase(type === 0 ? 'associationScene.ggxg' : 'associationScene.xgxg');
    this.editBox.text = text;
  }

  onClick(): void {
    if (this.changes.isBusy) return;
    AudioMng.running.playButton();
    const { type } = this;
    const { text } = this.editBox;
    if (text.trim() === '') {
      toast(this, phrase('AutoTrans.3db9278'));
      return;
    }
    this.changes.run(() => this.change(type, text));
    this.onClose();
  }

  private async change(type: number, text: string): Promise<void> {
    const Content = Scut.Utils.encodeUtf8(text);
    const { ErrorCode } = await Scut.send({ ActionId: 2114, Type: type + 1, Content });
    if (ErrorCode === 0 || !this.exists || this.node.active) return;
    // The player gets back what he has typed.
    this.node.active = true;
    this.initData(type, text);
  }
}
