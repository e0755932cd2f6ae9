import type { Label, Node, Prefab, Sprite, Toggle } from '#engine';
import type { RivalRecord } from '../../core/records';
import { BoxLayer } from '../boxes/BoxLayer';
import type { headerSp } from '../cells/headerSp';
import { showTeam } from './team-cells';
import { showVipFrame } from './vip-frame';

declare module '../../core/panels' {
  interface Panels {
    userInfomationBox: userInfomationBox;
  }
}

/** Another player with up to so many monsters of the line-up. */
const MOST_MONSTERS = 5;

/** Another player, with one button whose use the opener decides. */
export class userInfomationBox extends BoxLayer {
  levelLabel!: Label;
  nameLabel!: Label;
  fightLabel!: Label;
  headerSp!: headerSp;
  /** Holds the cells of the monsters. */
  monsterList!: Node;
  vipBg!: Sprite;
  vipLevel!: Label;
  /** Without a line-up and with one. */
  lineUpStateToggle: Toggle[] = [];
  /** The prefab with the factory of the cells. */
  itemFactory!: Prefab;

  button!: Node;

  private action: (() => void) | null = null;
  private closed: (() => void) | null = null;

  initData(player: RivalRecord): void {
    this.show();
    this.fightLabel.text = player.RivalCE;
    this.nameLabel.text = player.Name;
    this.levelLabel.text = player.Level;
    this.headerSp.initPhoto(player);
    this.vipLevel.text = player.VipLv;
    showVipFrame(this.vipBg, player.VipLv);
    this.lineUpStateToggle[player.pets ? 1 : 0]!.on = true;
    showTeam(this.monsterList, this.itemFactory, player.pets?.slice(0, MOST_MONSTERS));
  }

  /** What the button does, once the box has gone. With null there is none. */
  set_click_btn(action: (() => void) | null): void {
    this.action = action;
    this.button.active = action !== null;
  }

  /** Runs when the player closes the box without using the button. */
  setCloseFunc(closed: (() => void) | null): void {
    this.closed = closed;
  }

  click_btn(): void {
    this.leave(() => this.action?.());
  }

  override onClose(): void {
    if (this.isLeaving) return;
    this.leave();
    this.closed?.();
  }
}
