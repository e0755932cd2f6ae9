import { type Component, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import type { BattleResultReply } from '../core/records';
import { phrase } from '../texts/phrases';
import { tell } from '../ui/boxes/ask';
import { toast } from '../ui/boxes/toast';
import { type Ending, reportOf } from './reports';

declare module '../core/records' {
  interface GameReplies {
    /** What opens the locked button `Id` of a battle. */
    2071: string;
  }
}

const WORLD_BOSS = 10;
const BLADE_ARENA = 12;

/** The request for help with a locked button. */
const HELP_TIP = 2071;
/** After a refusal with this code the player decides when to leave. */
const STAY = 30000;

/** Seconds until the player leaves a battle whose result was refused, and one with a boss that is beaten. */
const SECONDS_TO_LEAVE = 3;
const SECONDS_WITH_BOSS = 5;

/** Reports the end of a battle, tells the player, and leads back to where it began. */
export class BattleResult {
  /** There is room for another captive. */
  private canCatchMore = false;
  /** What a rescue has done for a friendship. */
  private closeness = 0;
  private readonly tips = new Map<number, string>();

  constructor(
    private readonly battle: Component,
    private readonly type: number,
  ) {
    NewBattleNetWork.Instance.regErrorCallBack((code, info, _data, action) => {
      if (code === STAY && action !== HELP_TIP) {
        tell(battle, info, this.leave);
        return;
      }
      toast(battle, info);
      if (action !== HELP_TIP) battle.after(SECONDS_TO_LEAVE, this.leave);
    });
  }

  /** Nothing more happens where the server refuses the result: then the player leaves. */
  async report(ending: Ending): Promise<void> {
    const { type, battle } = this;
    const { isWin } = ending;
    if (type === 1 && !isWin) CommonData._copyLeftStep = 0;
    if (type === 9 && !isWin) CommonData._daozeLoseResult = true;
    const record = reportOf(type, ending);
    const reply = record && (await NewBattleNetWork.Instance.asyncSend(record));
    if (!reply) return;
    if ('IsDie' in reply) CommonData._isAllMonsterDie = reply.IsDie;
    if ('SlaveId' in reply) this.countCaptives(reply);
    if ('Close' in reply) this.closeness = reply.Close;
    if (reply.player) CommonData.setPlayerInfo(reply.player);
    if (battle.exists) this.show(isWin, reply);
  }

  private show(isWin: boolean, reply: BattleResultReply): void {
    const { type, battle } = this;
    if (isWin) battle.node.need(AudioMng).playWin();
    if (isWin && type === WORLD_BOSS) {
      // The report of the fight tells how it went.
      battle.after(SECONDS_WITH_BOSS, this.leave);
      return;
    }
    const box = `prefabs/${type === BLADE_ARENA ? 'rank' : 'new'}${isWin ? 'Win' : 'Lose'}Box` as const;
    KovData.panelLoadFunc(battle, box, 'setCallBack', this.onBack);
    KovData.panelLoadFunc(battle, box, 'open', reply);
  }

  private countCaptives(reply: { CurPrison: number; LeftCount: number; SlaveId: number }): void {
    const radar = CommonData._catchArray;
    radar.CurPrison = reply.CurPrison;
    radar.LeftCount = reply.LeftCount;
    this.canCatchMore = reply.CurPrison < CommonData._fengbeiLevel && reply.LeftCount > 0;
    const caught = radar.Items?.findIndex(({ UserId }) => UserId === reply.SlaveId) ?? -1;
    if (this.canCatchMore && caught >= 0) radar.Items?.splice(caught, 1);
  }

  /** Tells what opens a locked button. Empty when the server does not say. */
  async tipFor(button: number): Promise<string> {
    const known = this.tips.get(button);
    if (known) return known;
    const text = (await NewBattleNetWork.Instance.asyncSend({ ActionId: HELP_TIP, Id: button })) ?? '';
    this.tips.set(button, text);
    return text;
  }

  private readonly onBack = (): void => {
    this.battle.node.need(AudioMng).playButton();
    this.leave();
  };

  /** Where the next scene is refused, this comes again. */
  readonly leave = (): void => {
    NewBattleNetWork.Instance.hearErrors();
    switch (this.type) {
      case 1:
      case 9:
      case 12:
      case 13:
        CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
        break;
      case 4:
        this.leaveForFriends();
        break;
      case 5:
      case 6:
      case 7:
        CommonData.openScene('TestTowerScene');
        break;
      case 8:
        CommonData.openScene('arena');
        break;
      case 10:
        CommonData.onShowNextScene('BossBattle');
        break;
      case 11:
        CommonData.onShowNextScene('NewLegionGround');
        break;
      default:
        if (this.canCatchMore) CommonData.openScene('RadarScanning');
        else CommonData.onShowNextScene('Home_tribal_scene');
    }
  };

  private async leaveForFriends(): Promise<void> {
    await CommonData.openScene('NewGoodFirends');
    if (this.closeness > 0) {
      toast(scenes.running, phrase('Copy.saveOK').replace('%s', String(this.closeness)));
    }
  }
}
