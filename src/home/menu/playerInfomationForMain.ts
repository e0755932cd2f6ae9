import { type Node, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { headBarNoBorder } from '../../ui/UIControls/headBarNoBorder';
import { NewplayerHeadUI } from './NewplayerHeadUI';

declare module '../../core/panels' {
  interface Panels {
    playerInfomationForMain: playerInfomationForMain;
  }
}

/** Elsewhere it would lie over the way back. */
const SCENES = ['Home_tribal_scene', 'NewLegionGround'];

/** The top of the town and of the war map: who the player is and what he has. */
export class playerInfomationForMain extends headBarNoBorder {
  userHeadNode!: Node;

  override onInitData(player: PlayerRecord): void {
    this.show_HeadLayer(player);
    this.node.active = SCENES.includes(scenes.running.name);
  }

  show_HeadLayer(player: PlayerRecord): void {
    this.userHeadNode.need(NewplayerHeadUI).initData(player);
  }

  onShopClick(): void {
    CommonData.goToShop('coupons');
  }
}
