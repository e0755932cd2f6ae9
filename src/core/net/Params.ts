import type { RequestRecord } from '../records';
import { extend } from './Utils';

/** What a client adds to each of its requests. */
export class Params {
  /** The record that was extended last. */
  _p: RequestRecord | null = null;
  private _packNumber = 0;
  private _uid = 0;
  private _sid = '';
  private readonly _st = 'st';
  /** Counts the sessions. */
  session = 0;
  /** Whether the player has logged out, and not in again. */
  isOver = false;

  constructor(private readonly onNewSession: () => void) {}

  /** Puts the protocol's fields in front of a record's own. */
  extend(record: RequestRecord): RequestRecord {
    this._packNumber += 1;
    const envelope = { MsgId: this._packNumber, Sid: this._sid, Uid: this._uid, St: this._st };
    this._p = extend(envelope, record);
    return this._p;
  }

  /** The session that all later requests belong to. With an impossible one, each of them would be refused. */
  bind(userId = 0, sessionId = ''): void {
    if (!Number.isSafeInteger(userId) || userId < 0) throw new Error('this is no session');
    this.session += 1;
    this.isOver = userId === 0 && (this.isOver || this._uid > 0);
    this._uid = userId;
    this._sid = sessionId;
    this.onNewSession();
  }

  reset(): void {
    this.bind();
  }

  getUserId(): number {
    return this._uid;
  }
}
