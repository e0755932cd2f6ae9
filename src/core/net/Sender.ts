import { http, log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { ReplyRecord, RequestRecord } from '../records';
import { NO_CODE } from './Events';
import type { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { logBody, logRecord } from './secrets';
import { buildPack, parseJson } from './Utils';

export type Receiver = (reply: ReplyRecord) => void;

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

/** Posts the requests of one client and hands their replies to its receiver. */
export class Sender {
  /** Who gets the reply to the last request. */
  private takeLast: Receiver = () => {};

  constructor(private readonly line: Line) {}

  /**
   * Posts an extended record, or a text as it is. Settles with the reply once the receiver has had it; where
   * none comes, with the one to `reSend`.
   */
  send(request: RequestRecord | string = '', receiver = this.line.receiver): Promise<ReplyRecord> {
    const body = typeof request === 'string' ? request : this.encode(request);
    this.line.indicator?.showLoading(true);
    return new Promise((settle) => {
      this.takeLast = (reply) => {
        receiver(reply);
        settle(reply);
      };
      this.post(body, this.takeLast);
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
    this.post(this.encode(Params.extend(Params._lastData)), this.takeLast);
  }

  private encode(request: RequestRecord): string {
    const body = buildPack(request, this.line._signKey);
    logBody('param=', body);
    return body;
  }

  private async post(body: string, take: Receiver): Promise<void> {
    logBody('', body);
    const { session } = this.line.Params;
    const reply = await this.exchange(body);
    if (reply && this.line.isConcernedBy(session)) take(reply);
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
