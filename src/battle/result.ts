import type { Component } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { tell } from '../core/ask';
import type { BattleKind, Ending } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import { isSessionLost } from '../core/net/session';
import type { BattleResultReply } from '../core/records';
import { toast } from '../core/toast';
import { tutorial } from '../core/tutorial';
import { celebrateLevel } from '../ui/rewards/celebrate';

/** The request for help with a locked button. */
const HELP_TIP = 2071;
/** Where the defeat box leads: the player can still choose another way. */
const JUMP = 2129;
/** After a refusal with this code the player decides when to leave. */
const STAY = 30000;

/** Seconds until the player leaves a battle whose result was refused, and one that was won and has a report of its own. */
const SECONDS_TO_LEAVE = 3;
const SECONDS_WITH_REPORT = 10;

/** Reports the end of a battle, tells the player, and leads back to where it began. */
export class BattleResult {
  private reply?: BattleResultReply | null;
  /** The player reads how it has ended, and leaves when he likes. */
  private hasBox = false;
  private readonly tips = new Map<number, string>();

  constructor(
    private readonly battle: Component,
    private readonly kind: BattleKind,
  ) {
    NewBattleNetWork.Instance.regErrorCallBack((code, info, _data, action) => {
      // Without a session the player is on his way to the login.
      const isNoEnd = action === HELP_TIP || action === JUMP || isSessionLost(code);
      if (code === STAY && !isNoEnd) {
        tell(battle, info, this.leave);
        return;
      }
      toast(battle, info);
      if (!isNoEnd) battle.after(SECONDS_TO_LEAVE, this.leave);
    });
  }

  /** Nothing more happens where the server refuses the result: then the player leaves. */
  async report(ending: Ending): Promise<void> {
    const isWin = ending.Result === 1;
    this.reply = await this.kind.report(ending);
    this.kind.onEnd?.(isWin, this.reply);
    if (this.reply === undefined) return;
    if (this.reply?.player) CommonData.setPlayerInfo(this.reply.player);
    if (this.battle.exists) this.show(isWin, ending.damage);
  }

  private show(isWin: boolean, damage: number): void {
    const { battle, kind, reply } = this;
    if (isWin) AudioMng.running.playWin();
    if (isWin && kind.hasReport) {
      battle.after(SECONDS_WITH_REPORT, this.leave);
      return;
    }
    this.hasBox = true;
    const box = `prefabs/${kind.resultBox ?? 'new'}${isWin ? 'Win' : 'Lose'}Box` as const;
    KovData.panelLoadFunc(battle, box, 'setCallBack', this.onBack);
    // Nobody beats a boss in one fight: what he has lost is what counts.
    KovData.panelLoadFunc(battle, box, 'open', { ...reply, bossDamage: kind.isBoss ? damage : 0 });
  }

  /** Tells what opens a locked button. Empty when the server does not say. */
  async tipFor(button: number): Promise<string> {
    const known = this.tips.get(button);
    if (known) return known;
    const tip = await NewBattleNetWork.Instance.asyncSend({ ActionId: HELP_TIP, Id: button });
    const text = typeof tip === 'string' ? tip : '';
    this.tips.set(button, text);
    return text;
  }

  private readonly onBack = async (): Promise<void> => {
    AudioMng.running.playButton();
    const { IsLvUp, Player, player = Player } = this.reply ?? {};
    // The tutorial goes on as soon as the player leaves.
    if (IsLvUp && player && !tutorial()?.isGuiding) await celebrateLevel(this.battle, player.Level);
    if (this.battle.exists) this.leave();
  };

  readonly leaveUnlessTold = (): void => {
    if (!this.hasBox) this.leave();
  };

  /** Where the next scene is refused, this comes again. */
  readonly leave = (): void => {
    NewBattleNetWork.Instance.hearErrors();
    if (this.kind.leave) this.kind.leave(this.reply);
    else CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  };
}
