import { http, log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { ReplyRecord, RequestRecord } from '../records';
import { NO_CODE } from './Events';
import type { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { logBody, logRecord } from './secrets';
import { buildPack, parseJson } from './Utils';

export type Receiver = (reply: ReplyRecord) => void;

/** The code that a caller gets in place of a reply when his request got lost and nobody will send it again. */
export const LOST = -2;

/** What a sender needs of its client. */
export interface Line {
  readonly _url: string;
  readonly _signKey: string;
  readonly receiver: Receiver;
  readonly Params: Params;
  readonly indicator: RequestIndicator | null;
  /** Whether replies to what was asked in a session still matter. */
  isConcernedBy(session: number): boolean;
}

/** A request that waits for its reply. */
interface Waiting {
  take: Receiver;
  isLost: boolean;
  /** Lets the caller go on without a reply. */
  giveUp(): void;
}

/** Posts the requests of one client and hands their replies to its receiver. */
export class Sender {
  /** The only one that the player can have sent again. */
  private last: Waiting = { take() {}, isLost: false, giveUp() {} };

  constructor(private readonly line: Line) {}

  /**
   * Posts an extended record, or a text as it is. Settles with the reply once the receiver has had it; where
   * none comes, with the one to `reSend`, or with the code `LOST` when another request has taken its place.
   */
  send(request: RequestRecord | string = '', receiver = this.line.receiver): Promise<ReplyRecord> {
    const body = typeof request === 'string' ? request : this.encode(request);
    this.line.indicator?.showLoading(true);
    return new Promise((settle) => {
      if (this.last.isLost) this.last.giveUp();
      this.last = {
        take(reply) {
          receiver(reply);
          settle(reply);
        },
        isLost: false,
        giveUp: () => settle({ ErrorCode: LOST, ErrorInfo: '', ActionId: 0, Data: null }),
      };
      this.post(body, this.last);
    });
  }

  /**
   * Posts the client's last record again, as a new request. Should the first one be answered after all, both replies
   * count: the server has carried out both.
   */
  reSend(): void {
    const { Params } = this.line;
    if (!Params._lastData) return;
    // Who is not in the game yet asks for a session, and of several only the last one lives.
    if (Params.getUserId() === 0) Params.reset();
    logRecord('', Params._lastData);
    this.post(this.encode(Params.extend(Params._lastData)), this.last);
  }

  private encode(request: RequestRecord): string {
    const body = buildPack(request, this.line._signKey);
    logBody('param=', body);
    return body;
  }

  private async post(body: string, request: Waiting): Promise<void> {
    logBody('', body);
    const { session } = this.line.Params;
    request.isLost = false;
    const reply = await this.exchange(body);
    request.isLost = reply === null;
    if (reply === null) {
      if (request !== this.last) request.giveUp();
    } else if (this.line.isConcernedBy(session)) request.take(reply);
  }

  /** Null where there is no reply that could be used: the player can send the request again. */
  private async exchange(body: string): Promise<ReplyRecord | null> {
    try {
      const answer = await http.post(this.line._url, body);
      const text = answer.status >= 200 && answer.status < 400 ? await answer.text() : '';
      if (text) return readReply(text);
      log.info(`a request was answered with status ${answer.status} and nothing to read`);
    } catch (error) {
      log.info('a request got no reply', error);
    }
    return null;
  }
}

/** A reply that lacks its code counts as a refusal. */
function readReply(text: string): ReplyRecord {
  const parsed = parseJson(text);
  const reply = isRecord(parsed) ? parsed : {};
  return {
    ...reply,
    ErrorCode: reply.ErrorCode ?? NO_CODE,
    ErrorInfo: reply.ErrorInfo ?? phrase('AutoTrans.D38c47a0'),
    ActionId: reply.ActionId ?? 0,
    Data: reply.Data ?? null,
  };
}

function isRecord(value: unknown): value is Partial<ReplyRecord> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
