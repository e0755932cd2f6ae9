import type { Label } from '#engine';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';

declare module '../../core/panels' {
  interface Panels {
    VIPExpLayer: VIPExpLayer;
  }
}

interface VipDays {
  /** Days in a row on which the player has come, and what he gains by it today and tomorrow. */
  Day: number;
  CurExp: number;
  NextExp: number;
}

/** Tells once a day what the player gains by coming every day. */
export class VIPExpLayer extends LayerCommon {
  label1!: Label;
  label3!: Label;
  label4!: Label;

  initData({ Day, CurExp, NextExp }: VipDays): void {
    this.node.active = true;
    this.label1.text = phrase([`连续登入第${Day}日`, `連續登入第${Day}日`, `Day ${Day} in a row`]);
    this.label3.text = phrase([`${CurExp}点会员经验`, `${CurExp}點會員經驗`, `${CurExp} VIP experience`]);
    this.label4.text = phrase([
      `明日登入可获得${NextExp}点经验`,
      `明日登入可獲得${NextExp}點經驗`,
      `Come back tomorrow for ${NextExp}`,
    ]);
  }

  onBtnClick(): void {
    Scut.sendFrom(this, { ActionId: 2244 });
    this.onClose();
  }
}
