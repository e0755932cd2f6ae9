import { clock, http, log } from '#engine';
import { phrase } from '../../texts/phrases';
import { Latest } from '../common/Latest';
import type { ReplyRecord, RequestRecord } from '../records';
import { NO_CODE } from './Events';
import type { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { logBody } from './secrets';
import { buildPack, isRecord, parseJson } from './Utils';

export type Receiver = (reply: ReplyRecord) => void;

/**
 * The code that a caller gets in place of a reply when the session is over, or when nobody waited for it and none came.
 * After it there is nothing to ask.
 */
export const LOST = -2;

/** Whether a reply says no, or nothing for good. A page that still exists then asks how things stand. */
export function isRefusal(code: number): boolean {
  return code !== 0 && code !== LOST;
}

/** What a request that the server cannot cope with may take: failures of the server itself, and of any kind. */
const [CRASHES, FAILURES] = [3, 6];
const CRASH = 500;

/** Seconds after which a try that is still on its way will not arrive, if others were answered meanwhile. */
const LONGEST_TRY = 30;

/** What a sender needs of its client. */
export interface Line {
  readonly _url: string;
  readonly _signKey: string;
  readonly receiver: Receiver;
  readonly Params: Params;
  /** None where nobody waits for the replies. */
  readonly indicator: RequestIndicator | null;
}

/** What a server or a gateway has said; without a reply where that was of no use, or nothing at all. */
interface Answer {
  reply: ReplyRecord | null;
  status: number;
}

/** One try to get a request through. */
interface Try {
  /** How many replies had come when it began. */
  readonly replies: number;
  isLong: boolean;
  /** Lets those go on that wait for its end. */
  end(): void;
}

/** A request, until its reply is there. */
interface Request {
  readonly action: number;
  readonly body: string;
  /** Whether it has to arrive. Others are sent once. */
  readonly isAwaited: boolean;
  /** Only while this session goes on does the reply matter. */
  session: number;
  isAnswered: boolean;
  /** The latest try: null once that has failed, undefined until there is one. */
  latest?: Try | null;
  /** The player has got a later reply, and goes on without this one. */
  isLeft: boolean;
  crashes: number;
  failures: number;
  /** How many replies had come when its last failure was counted. */
  repliesAtFailure: number;
  take: Receiver;
}

/**
 * Posts the requests of one client and hands their replies to its receiver. What the player waits for it keeps until
 * there is a reply, and posts it again as it was, so that the server can tell: before the next request, whenever any
 * reply comes, and when the player says so.
 */
export class Sender {
  /** All requests without a reply, the oldest first. */
  private open: Request[] = [];
  /** The one that the player waits for. */
  private last: Request | null = null;
  private replies = 0;
  /** A round posts again what has failed. */
  private readonly rounds = new Latest();
  private isInRound = false;
  /** What has had its try since the latest reply. */
  private readonly tried = new Set<Request>();

  constructor(private readonly line: Line) {}

  get isWaiting(): boolean {
    const { last } = this;
    return last !== null && !last.isAnswered && this.isCurrent(last);
  }

  /**
   * Posts an extended record, or a text as it is. Settles with the reply once the receiver has had it. A request that
   * never gets one, though others do, counts as refused; see also `LOST`. One that no player waits for shows no
   * indicator.
   */
  send(
    record: RequestRecord | string = '',
    receiver = this.line.receiver,
    isAwaited = true,
  ): Promise<ReplyRecord> {
    const [action, body] = typeof record === 'string' ? [0, record] : [record.ActionId, this.encode(record)];
    this.forgetOldSessions();
    return new Promise((settle) => {
      const request: Request = {
        action,
        body,
        isAwaited,
        session: this.line.Params.session,
        isAnswered: false,
        isLeft: false,
        crashes: 0,
        failures: 0,
        repliesAtFailure: this.replies,
        take(reply) {
          if (reply.ErrorCode !== LOST) receiver(reply);
          settle(reply);
        },
      };
      this.open.push(request);
      if (!isAwaited) {
        this.post(request);
        return;
      }
      this.last = request;
      this.line.indicator?.expect(this, () => this.last === request && this.isWaiting);
      this.goOn();
    });
  }

  /** The player wants to try again. The first reply counts. */
  reSend(): void {
    const { last, line } = this;
    if (!last || !this.isWaiting) return;
    // Outside of a session it may log in twice, and only the last login lives.
    if (line.Params.getUserId() === 0) {
      line.Params.reset();
      last.session = line.Params.session;
    }
    for (const request of this.open) if (request.isAwaited && request.latest) request.latest = null;
    this.tried.clear();
    this.goRound();
  }

  private encode(request: RequestRecord): string {
    const body = buildPack(request, this.line._signKey);
    logBody('param=', body);
    return body;
  }

  private isCurrent({ session }: Request): boolean {
    return session === this.line.Params.session;
  }

  // What is sent when

  private goOn(): void {
    if (!this.isInRound) this.goRound();
  }

  /** What has failed goes first, one after the other, then what is new. */
  private async goRound(): Promise<void> {
    const isNewest = this.rounds.begin();
    this.isInRound = true;
    for (let next = this.nextFailed; next; next = this.nextFailed) {
      this.tried.add(next);
      await this.post(next);
      if (!isNewest()) return;
    }
    this.isInRound = false;
    for (const request of this.open) if (request.latest === undefined) this.post(request);
  }

  private get nextFailed(): Request | undefined {
    this.forgetOldSessions();
    return this.open.find(
      (request) => request.isAwaited && request.latest === null && !this.tried.has(request),
    );
  }

  /** Settles when there is a reply, or when this try has failed. */
  private post(request: Request): Promise<void> {
    logBody('', request.body);
    const { session } = request;
    return new Promise((end) => {
      const latest: Try = { replies: this.replies, isLong: false, end };
      request.latest = latest;
      const stopWatch = clock.after(LONGEST_TRY, () => {
        latest.isLong = true;
        this.dropHanging();
      });
      const hear = ({ reply, status }: Answer): void => {
        stopWatch();
        this.forgetOldSessions();
        // One of an earlier session says nothing about the request.
        if (request.isAnswered || session !== request.session) return;
        if (reply) this.answer(request, reply);
        else this.fail(request, latest, status);
      };
      this.exchange(request.body).then(hear).finally(end);
    });
  }

  // What comes of it

  private answer(request: Request, reply: ReplyRecord): void {
    this.replies += 1;
    this.tried.clear();
    this.close(request, reply);
    this.dropHanging();
    this.goOn();
  }

  /** Where it was the latest one, the player no longer waits for those before it. */
  private close(request: Request, reply: ReplyRecord): void {
    if (request.isAnswered) return;
    request.isAnswered = true;
    this.open = this.open.filter((other) => other !== request);
    if (request === this.last) for (const other of this.open) other.isLeft = true;
    request.take(reply);
    request.latest?.end();
    this.line.indicator?.onReply();
  }

  private fail(request: Request, which: Try, status: number): void {
    if (!request.isAwaited) {
      this.close(request, lostReply());
      return;
    }
    if (status === CRASH) request.crashes += 1;
    // On a dead line a failure says nothing about the request.
    if (this.replies > request.repliesAtFailure) request.failures += 1;
    request.repliesAtFailure = this.replies;
    if (request.latest === which) request.latest = null;
    if (request.crashes >= CRASHES || request.failures >= FAILURES) this.refuse(request);
  }

  /** Where others get through, a try that takes very long has failed; what the player has forgotten is not to happen. */
  private dropHanging(): void {
    this.forgetOldSessions();
    for (const request of this.open) {
      const { latest } = request;
      if (!latest?.isLong || latest.replies === this.replies) continue;
      if (request.isLeft && request.isAwaited) this.refuse(request);
      else this.fail(request, latest, 0);
      latest.end();
      this.goOn();
    }
  }

  private refuse(request: Request): void {
    const ErrorInfo = phrase([
      '服务器没有回应，请确认刚才的操作是否已生效',
      '伺服器沒有回應，請確認剛才的操作是否已生效',
      'The server did not answer. Please check whether your last action took effect.',
    ]);
    this.close(request, { ErrorCode: NO_CODE, ErrorInfo, ActionId: request.action, Data: null });
  }

  private forgetOldSessions(): void {
    for (const request of this.open) if (!this.isCurrent(request)) this.close(request, lostReply());
  }

  private async exchange(body: string): Promise<Answer> {
    let status = 0;
    try {
      const answer = await http.post(this.line._url, body);
      status = answer.status;
      const text = status >= 200 && status < 400 ? await answer.text() : '';
      if (text) return { reply: readReply(text), status };
      log.info(`a request was answered with status ${status} and nothing to read`);
    } catch (error) {
      log.info('a request got no reply', error);
    }
    return { reply: null, status };
  }
}

function lostReply(): ReplyRecord {
  return { ErrorCode: LOST, ErrorInfo: '', ActionId: 0, Data: null };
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
