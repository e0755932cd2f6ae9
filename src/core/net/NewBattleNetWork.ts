import { clock, log } from '#engine';
import type { GameReplies, RequestRecord } from '../records';
import { LOST } from './codes';
import type { ErrorShow } from './Events';
import { Scut } from './Scut';
import { logRecord } from './secrets';

/** The end of a battle is not to rush past the player. */
const SHORTEST_WAIT_SECONDS = 2;

/** Nothing depends on this request: it asks for a line of help. */
const HELP_TIP: number = 2071;

/** The requests of a battle, as calls to wait for. */
export class NewBattleNetWork {
  static readonly Instance = new NewBattleNetWork();

  private _errorCallback: ErrorShow | null = null;
  private _isErrorInit = false;

  /**
   * Settles with the reply's data, at the earliest two seconds from now, help at once; with nothing when it is refused.
   */
  async asyncSend<Action extends keyof GameReplies>(
    record: RequestRecord<Action>,
  ): Promise<GameReplies[Action] | undefined> {
    const isAwaited = record.ActionId !== HELP_TIP;
    const earliest = clock.time + (isAwaited ? SHORTEST_WAIT_SECONDS : 0);
    if (!this._isErrorInit) this.hearErrors();
    const { ErrorCode, ErrorInfo, Data } = await Scut.ask(record, { showErrors: false, isAwaited });
    if (ErrorCode !== 0) {
      // A panel over the battle may have put its own hook in place of the battle's, which leads out of it.
      if (ErrorCode !== LOST) this.doErrorCallback(ErrorCode, ErrorInfo, Data, record.ActionId);
      return undefined;
    }
    const left = earliest - clock.time;
    if (left >= 0) {
      log.info('Time:Left', Math.round(left * 1000));
      await clock.wait(left);
    }
    return Data;
  }

  /** Says who tells the player why a request was refused. */
  regErrorCallBack(callback: ErrorShow): void {
    this._errorCallback = callback;
  }

  /** Makes it the game client's error hook, also where a panel over the battle has put its own in place. */
  hearErrors(): void {
    Scut.events.addErrorShow(this.doErrorCallback);
    this._isErrorInit = true;
  }

  /** To be called when the battle ends: the next one has its own. */
  unRegErrorCallback(): void {
    this._errorCallback = null;
    this._isErrorInit = false;
  }

  /** The game client's error hook during a battle. */
  private readonly doErrorCallback: ErrorShow = (...refusal) => {
    const callback = this._errorCallback ?? this.defaultErrorCallback;
    callback(...refusal);
  };

  private defaultErrorCallback(...refusal: Parameters<ErrorShow>): void {
    logRecord('', refusal);
  }
}
