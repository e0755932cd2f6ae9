import { type Button, Label, type Node, type Prefab, ProgressBar, RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { BoxLayer } from '../boxes/BoxLayer';
import { showHead } from '../cells/refill';
import { showTeam } from './team-cells';
import { tellAbout } from './tell-about';
import { showVipFrame } from './vip-frame';

declare module '../../core/panels' {
  interface Panels {
    hostToolBox: hostToolBox;
  }
}

/** Numbers of the panels above the monsters. */
const CAPTIVITY = 0;
const COST = 2;

/**
 * Another player, with buttons for what can be done: call `initData`, then `set_btn_count` and `set_all_btn_func`. The
 * functions close the box themselves where they want that.
 */
export class hostToolBox extends BoxLayer {
  titleLabel!: Label;
  header!: Sprite;
  namelabel!: Label;
  level!: Label;
  fightLabel!: Label;
  /** A countdown to the end of the player's captivity, plain words, or a cost. */
  allType: Node[] = [];
  /** Holds the cells of the monsters. */
  petLayout!: Node;
  /** Holds the buttons. */
  btnType!: Node;
  vipBg!: Sprite;
  vipLevel!: Label;
  /** The prefab with the factory of the cells. */
  itemFac!: Prefab;

  private player: RivalRecord | null = null;
  private actions: (() => void)[] = [];

  override onLoad(): void {
    super.onLoad();
    // Who loses a battle that begins here comes back to the home.
    CommonData._losebgScene = 3;
  }

  initData(title: string, player: RivalRecord, panel: number, hidesClose = false): void {
    this.show();
    this.bg.node.at('closeButton').active = !hidesClose;
    this.titleLabel.text = title;
    this.getNewUpdata(player, panel);
    for (const [index, node] of this.allType.entries()) node.active = index === panel;
  }

  getNewUpdata(player: RivalRecord, panel: number): void {
    this.player = player;
    showHead(this.header, player);
    this.namelabel.text = player.Name;
    this.level.text = `Lv.${player.Level}`;
    this.fightLabel.text = player.RivalCE;
    showVipFrame(this.vipBg, player.VipLv);
    this.vipLevel.text = player.VipLv;
    for (const cell of showTeam(this.petLayout, this.itemFac, player.pets))
      cell.set_finish_fun((id) => tellAbout(this, id));
    this.stopTimer(this.countDown);
    if (panel !== CAPTIVITY) return;
    this.showCaptivity(player.LeftTime);
    this.every(1, this.countDown);
  }

  /** One button for each caption. A caption can have colours. */
  set_btn_count(captions: readonly string[]): void {
    for (const [index, button] of this.btnType.children.entries()) {
      const caption = captions[index];
      button.active = caption !== undefined;
      if (caption === undefined) continue;
      const isRich = caption.includes('color');
      const [plain, rich] = [button.at('namelabel', Label), button.at('nameRichText', RichText)];
      (isRich ? rich : plain).text = caption;
      plain.node.active = !isRich;
      rich.node.active = isRich;
    }
  }

  /** What the buttons do, in their order. */
  set_all_btn_func(actions: (() => void)[]): void {
    this.actions = actions;
  }

  click_btn(_button: Button, index: string): void {
    this.actions[Number(index)]?.();
  }

  /** Tells the price on the cost panel. */
  set_value_fun(text: string | number): void {
    this.allType[COST]!.at('bottomBg/countLabel', Label).text = text;
  }

  close_btn(): void {
    this.stopTimer(this.countDown);
    this.leave();
  }

  private countDown(): void {
    const end = this.player?.LeftTime ?? 0;
    this.showCaptivity(end);
    if (end >= CommonData.get_server_CurTime()) return;
    this.close_btn();
    // The home shows who is captive.
    Scut.send({ ActionId: 2001 });
  }

  private showCaptivity(end = 0): void {
    const whole = Number(CommonData.getConstantData('Fulushijian'));
    const bar = this.allType[CAPTIVITY]!.at('gradeProgressBar', ProgressBar);
    bar.progress = 1 - CommonData.secondsUntil(end) / whole;
    bar.node.at('progressLabel', Label).text = CommonData.getTimeFormate(end);
  }
}
