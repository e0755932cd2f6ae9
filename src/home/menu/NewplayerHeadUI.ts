import { Component, type Label, type ProgressBar, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import { showHead } from '../../ui/cells/refill';
import { showVipFrame } from '../../ui/information/vip-frame';

/** The player in the corner of the screen, with ways to more about him. */
export class NewplayerHeadUI extends Component {
  CE!: Label;
  Lv!: Label;
  /** Experience within the level. */
  skillProgerss!: ProgressBar;
  VipLvel!: Label;
  headPic!: Sprite;
  vipBgSp!: Sprite;

  initData(player: PlayerRecord): void {
    this.CE.text = CommonData.toThousands(player.CE);
    this.Lv.text = `LV.${player.Level}`;
    this.skillProgerss.progress = player.NextExp > 0 ? player.Exp / player.NextExp : 1;
    this.VipLvel.text = player.VipLv;
    showHead(this.headPic, player);
    showVipFrame(this.vipBgSp, player.VipLv);
  }

  onHeadClick(): void {
    const player = CommonData.getPlayerInfo();
    if (player) KovData.panelLoadFunc(this, 'prefabs/newPlayerInfoLayer', null, player);
  }

  onVipClick(): void {
    Scut.sendFrom(this, { ActionId: 2244 });
  }

  /** Leads to the activities. */
  onAClick(): void {
    CommonData._actCenterIndex = null;
    CommonData.onNewShowNextScene('activityCenterScene', true);
  }
}
