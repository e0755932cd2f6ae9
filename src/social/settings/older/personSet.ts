import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { KovData } from '../../../core/KovData';
import type { PlayerRecord } from '../../../core/records';
import { AnySDK } from '../../../core/SDKs/AnySDK';
import type { headerSp } from '../../../ui/cells/headerSp';
import {
  areEffectsOn,
  askNotices,
  isMusicOn,
  notices,
  setEffects,
  setMusic,
  switchNotice,
} from '../preferences';

declare module '../../../core/panels' {
  interface Panels {
    personSet: personSet;
  }
}

/** The earlier settings, with the player's head and level above them. Only the older player panel opens them. */
export class personSet extends Component {
  headerSprite!: headerSp;
  lev!: Label;
  nickName!: Label;
  id!: Label;
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;
  /** Each has a "ui_icon_yes" and a "ui_icon_no": music, sound effects, and which notices are switched off. */
  switches: Node[] = [];

  override onLoad(): void {
    this.showNotices(askNotices());
  }

  override onEnable(): void {
    this.show(0, isMusicOn());
    this.show(1, areEffectsOn());
  }

  set_user_info(player: PlayerRecord): void {
    const { Level, NickName, UserId, Exp, NextExp } = player;
    this.headerSprite.initPhoto(player);
    this.lev.text = `Lv.${Level}`;
    this.set_NickName(NickName);
    this.id.text = `ID:${UserId}`;
    this.gradeProgressBar.progress = NextExp > 0 ? Exp / NextExp : 1;
    this.progressLabel.text = `${Exp}/${NextExp}`;
  }

  set_NickName(name: string): void {
    this.nickName.text = name;
  }

  choose1(): void {
    AudioMng.running.playButton();
    setMusic(!isMusicOn());
    this.show(0, isMusicOn());
  }

  choose2(): void {
    AudioMng.running.playButton();
    setEffects(!areEffectsOn());
    this.show(1, areEffectsOn());
  }

  choose3(): void {
    AudioMng.running.playButton();
    this.showNotices(switchNotice('Meal'));
  }

  choose4(): void {
    AudioMng.running.playButton();
    this.showNotices(switchNotice('Slave'));
  }

  changeName(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/changeName', null, this);
  }

  giftPackage(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/giftPackage', null);
  }

  onClickShare(): void {
    AnySDK.share();
  }

  close(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
  }

  /** At once as the player wants them, then as the server has answered. */
  private async showNotices(asked: Promise<unknown>): Promise<void> {
    this.markNotices();
    await asked;
    if (this.exists) this.markNotices();
  }

  private markNotices(): void {
    this.show(2, notices.flags?.Meal === 1);
    this.show(3, notices.flags?.Slave === 1);
  }

  private show(place: number, isYes: boolean): void {
    const node = this.switches[place];
    if (!node) return;
    node.at('ui_icon_yes').active = isYes;
    node.at('ui_icon_no').active = !isYes;
  }
}
