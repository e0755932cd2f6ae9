import { Component, type Label, type Node, type ProgressBar, type Sprite, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { askInLayout } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { toast } from '../../core/toast';
import { chooseRoom } from '../../shops/rooms';
import { phrase } from '../../texts/phrases';
import { showHead } from '../../ui/cells/refill';
import type { playerInfoBox } from '../../ui/information/playerInfoBox';
import { explainItem, whileHeld } from '../../ui/information/while-held';
import { addBar } from '../../ui/UIControls/bars';
import { buyRefill, refills } from '../../ui/UIControls/refills';
import type { StaminaCountdown } from './StaminaCountdown';

/** The layout of the question in the prompt box. */
const STAMINA = 8;

/** The adventure board: nothing may come in between while a move is under way. */
interface Board extends Component {
  /** None before the board has come. */
  _fsm: { is(state: string): boolean } | null;
}

/** The player and what he has, on the adventure board and on other older screens. */
export class playerInfomation extends Component {
  headerSprite!: Sprite;
  userName!: Label;
  userLevel!: Label;
  battleLabel!: Label;
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;
  userDiamond!: Label;
  userSun!: Label;
  spLabel!: Label;
  maxSpLabel!: Label;
  /** Where a finger asks what this is. */
  openDiamond!: Node;
  openCoin!: Node;
  openThunder!: Node;
  /** The answers: a text, and when the stamina is back. */
  infoBox!: playerInfoBox;
  thunderBox!: StaminaCountdown;

  private player: PlayerRecord | null = null;

  override onLoad(): void {
    explainItem(this.openDiamond, ItemId.diamonds, this.infoBox);
    explainItem(this.openCoin, ItemId.sun, this.infoBox);
    this.watchThunder();
    addBar(this);
    this.every(1, this.showStamina);
  }

  refresh(player: PlayerRecord): void {
    this.set_user_info(player);
  }

  set_user_info(player: PlayerRecord | null | undefined): void {
    if (!player) return;
    const { Exp, NextExp } = player;
    this.player = player;
    showHead(this.headerSprite, player);
    this.userName.text = player.NickName;
    this.userLevel.text = player.Level;
    this.battleLabel.text = player.CE;
    this.gradeProgressBar.progress = NextExp > 0 ? Exp / NextExp : 1;
    this.progressLabel.text = `${Exp}/${NextExp}`;
    this.userDiamond.text = player.Money;
    this.userSun.text = player.Coin;
    this.maxSpLabel.text = player.MaxSp;
    this.showStamina();
    this.thunderBox.show(player);
    CommonData._costMonenyPower = player.BuySpCount;
  }

  private showStamina(): void {
    if (this.player) this.spLabel.text = CommonData.staminaOf(this.player);
  }

  /** What opens and closes the box that tells when the stamina is back. */
  protected watchThunder(): void {
    const showStamina = (isShown: boolean) => () => {
      this.thunderBox.node.active = isShown;
    };
    whileHeld(this.openThunder, showStamina(true), showStamina(false));
  }

  get_user_level(): string {
    return this.userLevel.text;
  }

  get_user_sun(): string {
    return this.userSun.text;
  }

  set_hidden_thound_box(): void {
    this.thunderBox.node.active = false;
  }

  /** Offers stamina for diamonds. */
  addThunder(): void {
    if (this.isMoveUnderWay()) return;
    AudioMng.running.playButton();
    this.set_hidden_thound_box();
    refills.offer(this, () => {
      const price = 60 + 20 * CommonData._costMonenyPower;
      askInLayout(this, STAMINA, [price], () => {
        if (Number(this.userDiamond.text) < price) toast(this, phrase('playerInfomation.ts5'));
        else buyRefill();
      });
    });
  }

  addCoin(): void {
    this.openShop('goodsRoom');
  }

  addDiamond(): void {
    this.openShop('diamondRoom');
  }

  private openShop(room: Parameters<typeof chooseRoom>[0]): void {
    if (this.isMoveUnderWay()) return;
    AudioMng.running.playButton();
    chooseRoom(room);
    CommonData.onNewShowNextScene('ShopScene');
  }

  private isMoveUnderWay(): boolean {
    const { running } = scenes;
    if (running.name !== 'Copy' || !running.find('Canvas/bg')?.active) return false;
    const state = running.at('Game').get<Board>('CopyLogic2')?._fsm;
    return state ? !state.is('idle') && !state.is('none') : false;
  }
}
