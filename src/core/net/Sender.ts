import { http, log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { ReplyRecord, RequestRecord } from '../records';
import { NO_CODE } from './Events';
import type { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { logBody } from './secrets';
import { buildPack, isRecord, parseJson } from './Utils';

export type Receiver = (reply: ReplyRecord) => void;

/** The code that a caller gets in place of a reply when his request got lost and nobody will send it again. */
export const LOST = -2;

/** What a sender needs of its client. */
export interface Line {
  readonly _url: string;
  readonly _signKey: string;
  readonly receiver: Receiver;
  readonly Params: Params;
  /** None where nobody waits for the replies. */
  readonly indicator: RequestIndicator | null;
}

/** A request, until its reply is there. */
interface Request {
  readonly body: string;
  /** Only while this session goes on does the reply matter. */
  session: number;
  isAnswered: boolean;
  take: Receiver;
  /** Lets the caller go on without a reply. */
  giveUp(): void;
}

/** Posts the requests of one client and hands their replies to its receiver. */
export class Sender {
  /** The request that was sent last: the one that the player waits for, and can have sent again. */
  private last: Request | null = null;
  private readonly lost = new Set<Request>();

  constructor(private readonly line: Line) {}

  get isWaiting(): boolean {
    const { last, line } = this;
    return last !== null && !last.isAnswered && last.session === line.Params.session;
  }

  /**
   * Posts an extended record, or a text as it is. Settles with the reply once the receiver has had it; where
   * none comes, with the one to `reSend`, or with the code `LOST` when another request has taken its place or the
   * session is over. One that no player waits for shows no indicator and takes no other one's place.
   */
  send(
    record: RequestRecord | string = '',
    receiver = this.line.receiver,
    isAwaited = true,
  ): Promise<ReplyRecord> {
    const body = typeof record === 'string' ? record : this.encode(record);
    return new Promise((settle) => {
      const request: Request = {
        body,
        session: this.line.Params.session,
        isAnswered: false,
        take(reply) {
          receiver(reply);
          settle(reply);
        },
        giveUp: () => settle({ ErrorCode: LOST, ErrorInfo: '', ActionId: 0, Data: null }),
      };
      if (isAwaited) {
        this.last = request;
        this.giveUpLost();
        this.line.indicator?.expect(this, () => this.last === request && this.isWaiting);
      }
      this.post(request);
    });
  }

  /** Posts the last request again, as it was, so that the server can tell. The first reply counts. */
  reSend(): void {
    const { last, line } = this;
    if (!last || !this.isWaiting) return;
    // Outside of a session it may log in twice, and only the last login lives.
    if (line.Params.getUserId() === 0) {
      line.Params.reset();
      last.session = line.Params.session;
    }
    this.post(last);
  }

  private encode(request: RequestRecord): string {
    const body = buildPack(request, this.line._signKey);
    logBody('param=', body);
    return body;
  }

  private async post(request: Request): Promise<void> {
    logBody('', request.body);
    const { session } = request;
    this.lost.delete(request);
    const reply = await this.exchange(request.body);
    if (request.isAnswered || session !== request.session) return;
    if (reply && session === this.line.Params.session) {
      request.isAnswered = true;
      request.take(reply);
      this.line.indicator?.onReply();
    } else this.lost.add(request);
    if (reply || !this.isWaiting) this.giveUpLost();
  }

  /** Lets those go on whose requests nobody will send again. Some ask anew at once: on a dead line they have to wait. */
  private giveUpLost(): void {
    for (const request of this.lost) {
      if (request === this.last && this.isWaiting) continue;
      this.lost.delete(request);
      request.giveUp();
    }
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
  const reply: Partial<ReplyRecord> = isRecord(parsed) ? parsed : {};
  return {
    ...reply,
    ErrorCode: reply.ErrorCode ?? NO_CODE,
    ErrorInfo: typeof reply.ErrorInfo === 'string' ? reply.ErrorInfo : phrase('AutoTrans.D38c47a0'),
    ActionId: reply.ActionId ?? 0,
    Data: reply.Data ?? null,
  };
}
