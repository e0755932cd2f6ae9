import type { EditBox } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { askToSpend } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { payIn } from '../../ui/boxes/pay-in';
import { refreshBars } from '../../ui/UIControls/bars';

declare module '../../core/panels' {
  interface Panels {
    changeName: changeName;
  }
}

declare module '../../core/records' {
  interface GameReplies {
    2057: PlayerRecord;
  }
}

/** What a new name costs, in diamonds. */
const PRICE = 100;

/** The player gives himself another name. */
export class changeName extends LayerCommon {
  newName!: EditBox;

  private page: { set_NickName(name: string): void } | null = null;
  private readonly renaming = new OneAtATime();

  initData(page: { set_NickName(name: string): void }): void {
    this.page = page;
  }

  changeNameBtn(): void {
    AudioMng.running.playButton();
    askToSpend(this, PRICE, 'rename', () => this.sure());
  }

  private sure(): void {
    if ((CommonData.getPlayerInfo()?.Money ?? 0) < PRICE) toast(this, phrase('Home_tribal_scene.ts26'));
    else this.renaming.run(() => this.rename());
  }

  private async rename(): Promise<void> {
    const NickName = Scut.Utils.encodeUtf8(this.newName.text);
    const { ErrorCode, Data: player } = await payIn(this, Scut.ask({ ActionId: 2057, NickName }));
    if (ErrorCode !== 0) return;
    refreshBars(player);
    if (!this.exists) return;
    this.page?.set_NickName(player.NickName);
    toast(this, phrase('Home_tribal_scene.ts25'));
    this.onClose();
  }

  close(): void {
    AudioMng.running.playCancel();
    this.onClose();
  }
}
