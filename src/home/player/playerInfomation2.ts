import type { Label, Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PlayerRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { explainItem } from '../../ui/information/while-held';
import { playerInfomation } from './playerInfomation';

declare module '../../core/panels' {
  interface Panels {
    playerInfomation2: playerInfomation2;
  }
}

/** An earlier kind, with four more currencies. A tap on the stamina opens its box, one on the head the settings. */
export class playerInfomation2 extends playerInfomation {
  userYongzhe!: Label;
  userLongjing!: Label;
  userClose!: Label;
  usertf!: Label;
  openYongqi!: Node;
  openClose!: Node;
  openLongjing!: Node;
  openYongzhe!: Node;

  override onLoad(): void {
    super.onLoad();
    explainItem(this.openYongqi, 10005, this.infoBox);
    explainItem(this.openClose, ItemId.friendship, this.infoBox);
    explainItem(this.openLongjing, 10012, this.infoBox);
    explainItem(this.openYongzhe, 10013, this.infoBox);
  }

  override set_user_info(player: PlayerRecord | null | undefined): void {
    if (!player) return;
    super.set_user_info(player);
    this.userYongzhe.text = player.Charm;
    this.userLongjing.text = player.DragonCoin;
    this.userClose.text = player.FriendlyValue;
    this.usertf.text = player.Valiant;
  }

  personSet(): void {
    const player = CommonData.getPlayerInfo();
    if (!player) return;
    AudioMng.running.playopen();
    this.set_hidden_thound_box();
    KovData.panelLoadFunc(this, 'prefabs/personSet', 'set_user_info', player);
  }

  protected override watchThunder(): void {
    this.openThunder.on('touchEnd', this.openThunderBox, this);
  }

  private openThunderBox(): void {
    AudioMng.running.playButton();
    const { node } = this.thunderBox;
    node.active = !node.active;
  }
}
