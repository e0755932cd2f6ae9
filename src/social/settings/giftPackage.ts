import type { EditBox } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { celebrate } from '../../ui/rewards/celebrate';

declare module '../../core/panels' {
  interface Panels {
    giftPackage: giftPackage;
  }
}

declare module '../../core/records' {
  interface GameReplies {
    2156: { Player: PlayerRecord; Items: GoodsEntry[] };
  }
}

/** Changes a gift code into goods. */
export class giftPackage extends LayerCommon {
  codeEdit!: EditBox;

  private readonly exchanges = new OneAtATime();

  initData(): void {}

  onOK(): void {
    AudioMng.running.playButton();
    this.exchanges.run(async () => {
      const SNCode = Scut.Utils.encodeUtf8(this.codeEdit.text);
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2156, SNCode });
      if (ErrorCode !== 0) return;
      await celebrate(this, Data.Items, Data);
    });
  }

  close(): void {
    AudioMng.running.playCancel();
    this.onClose();
  }
}
