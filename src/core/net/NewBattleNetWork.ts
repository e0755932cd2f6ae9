import { clock, log } from '#engine';
import type { GameReplies, RequestRecord } from '../records';
import type { ErrorShow } from './Events';
import { Scut } from './Scut';
import { logRecord } from './secrets';

/** The end of a battle is not to rush past the player. */
const SHORTEST_WAIT_SECONDS = 2;

type ErrorCallback = (ErrorCode: number, ErrorInfo: string, Data: unknown) => void;

/** The requests of a battle, as calls to wait for. */
export class NewBattleNetWork {
  static readonly Instance = new NewBattleNetWork();

  private _errorCallback: ErrorCallback | null = null;
  private _isErrorInit = false;

  /** Settles with the reply's data, at the earliest two seconds from now; at once with nothing when it is refused. */
  async asyncSend<Action extends keyof GameReplies>(
    record: RequestRecord<Action>,
  ): Promise<GameReplies[Action] | undefined> {
    const earliest = clock.time + SHORTEST_WAIT_SECONDS;
    if (!this._isErrorInit) {
      Scut.events.addErrorShow(this.doErrorCallback);
      this._isErrorInit = true;
    }
    const { ErrorCode, Data } = await Scut.ask(record);
    if (ErrorCode !== 0) return undefined;
    const left = earliest - clock.time;
    if (left >= 0) {
      log.info('Time:Left', Math.round(left * 1000));
      await clock.wait(left);
    }
    return Data;
  }

  /** Says who tells the player why a request was refused. */
  regErrorCallBack(callback: ErrorCallback): void {
    this._errorCallback = callback;
  }

  /** To be called when the battle ends: the next one has its own. */
  unRegErrorCallback(): void {
    this._errorCallback = null;
    this._isErrorInit = false;
  }

  /** The game client's error hook during a battle. */
  private readonly doErrorCallback: ErrorShow = (code, text, data) => {
    const callback = this._errorCallback ?? this.defaultErrorCallback;
    callback(code, text, data);
  };

  private defaultErrorCallback(...refusal: Parameters<ErrorCallback>): void {
    logRecord('', refusal);
  }
}
