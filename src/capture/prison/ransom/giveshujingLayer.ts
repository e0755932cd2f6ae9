import type { Label, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import type { ConquerorRecord } from '../../../home/town/records';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';

declare module '../../../core/panels' {
  interface Panels {
    giveshujingLayer: giveshujingLayer;
  }
}

/** What the player has to pay for his own freedom. */
export class giveshujingLayer extends LayerCommon {
  titleLabel!: Label;
  icon!: Sprite;
  count!: Label;

  private readonly payments = new OneAtATime();

  initData({ AbbName = '', Name, RansomToolId, Ransom }: ConquerorRecord): void {
    if (RansomToolId === 0) {
      toast(this, phrase('AutoTrans.3dd4a10'));
      this.onClose();
      return;
    }
    this.titleLabel.text = CommonData.replaceStr(phrase(TITLE), `[${AbbName}]${Name}`);
    KovData._set_loader_photo(this.icon, `goods/ui_${RansomToolId}`);
    this.count.text = Ransom;
  }

  /** The home says what comes of it. */
  onClickOK(): void {
    AudioMng.running.playButton();
    this.onClose();
    this.payments.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2031, Id: CommonData._defendUserId });
      if (!this.exists) return;
      // He may have opened it again on a slow line.
      if (ErrorCode === 0) this.onClose();
      // He may be free already.
      else Scut.send({ ActionId: 2001 });
    });
  }
}

const TITLE = [
  '{0}设置了以下赎金,缴纳后即可释放',
  '{0}設定了以下贖金,繳納後即可釋放',
  '{0} asks for this ransom. Pay it, and you are free',
] as const;
