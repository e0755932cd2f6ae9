import { clock, http, log } from '#engine';
import { phrase } from '../../texts/phrases';
import type { ReplyRecord, RequestRecord } from '../records';
import { LOST, NO_CODE } from './codes';
import type { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { logBody } from './secrets';
import { buildPack, isRecord, parseJson } from './Utils';

export type Receiver = (reply: ReplyRecord) => void;

/** What a request that the server cannot cope with may take: failures of the server itself, and of any kind. */
const [CRASHES, FAILURES] = [3, 6];
const CRASH = 500;

/** Seconds after which a try that is still on its way has failed: where others get through, and in any case. */
const [SLOW_TRY, LONGEST_TRY] = [10, 30];
/** Seconds that all others wait for one that is sent again. */
const HEAD_START = 5;
/** Seconds until what has failed goes out again by itself: at first, and at most while nothing gets through. */
const [PAUSE, LONGEST_PAUSE] = [3, 15];
/** Tries that may be on their way, of one request and of all: browsers have six connections to a server. */
const [MOST_TRIES, MOST_IN_ALL] = [2, 6];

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
  readonly start: number;
  isLong: boolean;
  /** Calls it off. */
  readonly way: AbortController;
  /** Lets those go on that wait for its end. */
  end(): void;
}

interface Request {
  readonly action: number;
  readonly body: string;
  /** Those that are on their way, the oldest first. */
  readonly tries: Set<Try>;
  /** Whether it has to arrive. Others are sent once. */
  readonly isAwaited: boolean;
  /** The latest try: null once that has failed, undefined until there is one. */
  latest?: Try | null;
  /** The player has got a later reply, and goes on without this one. */
  isLeft: boolean;
  crashes: number;
  failures: number;
  /** How many replies had come when its last failure was counted. */
  repliesAtFailure: number;
  readonly take: Receiver;
}

/**
 * Posts the requests of one client and hands their replies to its receiver. What the player waits for it keeps until
 * there is a reply, and posts it again as it was, so that the server can tell: before the next request, whenever any
 * reply comes, and when the player says so.
 */
export class Sender {
  /** All requests without a reply, the oldest first. */
  private readonly open = new Set<Request>();
  /** The one that the player waits for. */
  private last: Request | null = null;
  private replies = 0;
  private isInRound = false;
  private pause = PAUSE;
  /** Ends the pause that is on. */
  private endPause: (() => void) | null = null;

  constructor(private readonly line: Line) {}

  get isWaiting(): boolean {
    return this.last !== null && this.open.has(this.last);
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
    return new Promise((settle) => {
      const request: Request = {
        action,
        body,
        tries: new Set(),
        isAwaited,
        isLeft: false,
        crashes: 0,
        failures: 0,
        repliesAtFailure: this.replies,
        take(reply) {
          // Who waits for it goes on after the receiver, also if that fails.
          settle(reply);
          if (reply.ErrorCode !== LOST) receiver(reply);
        },
      };
      this.open.add(request);
      if (!isAwaited) {
        this.post(request);
        return;
      }
      this.last = request;
      this.line.indicator?.expect(this, () => this.last === request && this.isWaiting);
      this.goOn();
    });
  }

  /** Tries all again that has got no reply yet. The first reply counts. */
  reSend(): void {
    for (const request of this.open) if (request.isAwaited && request.latest) request.latest = null;
    this.goOn();
  }

  /** The session is over: nobody waits any more for what was asked in it. */
  forget(): void {
    for (const request of this.open) this.close(request, lostReply());
  }

  /** Sends what has failed again, one after the other, then what is new. */
  async goOn(): Promise<void> {
    if (this.isInRound) return;
    this.isInRound = true;
    this.endPause?.();
    this.endPause = null;
    const { replies } = this;
    const tried = new Set<Request>();
    const findNext = () => [...this.open].find((one) => one.latest === null && !tried.has(one));
    for (let next = findNext(); next; next = findNext()) {
      tried.add(next);
      await Promise.race([this.post(next), clock.wait(HEAD_START)]);
    }
    this.isInRound = false;
    for (const request of this.open) if (request.latest === undefined) this.post(request);
    // What has failed before something got through has another chance.
    if (this.replies > replies) this.goOn();
    else this.goOnSoon();
  }

  private encode(request: RequestRecord): string {
    const body = buildPack(request, this.line._signKey);
    logBody('param=', body);
    return body;
  }

  /** Settles when there is a reply, or when this try has failed. */
  private post(request: Request): Promise<void> {
    logBody('', request.body);
    return new Promise((end) => {
      const way = new AbortController();
      const latest: Try = { replies: this.replies, start: clock.time, isLong: false, way, end };
      request.latest = latest;
      this.makeRoom(request);
      request.tries.add(latest);
      const stopWatch = clock.after(LONGEST_TRY, () => {
        latest.isLong = true;
        this.dropHanging();
        this.goOn();
      });
      const hear = ({ reply, status }: Answer): void => {
        stopWatch();
        request.tries.delete(latest);
        if (way.signal.aborted || !this.open.has(request)) return;
        if (reply) this.answer(request, reply);
        else this.fail(request, latest, status);
        this.goOnSoon();
      };
      this.exchange(request.body, way.signal).then(hear).finally(end);
    });
  }

  /**
   * Calls off a try for the next one, which would otherwise wait for a connection behind those that are lost. The server
   * has the same reply for all, so the first one goes on where it may only be slow; but whoever logs in twice has only the
   * session of the later login.
   */
  private makeRoom({ tries }: Request): void {
    const most = this.line.Params.getUserId() === 0 ? 1 : MOST_TRIES;
    const inAll = [...this.open].reduce((sum, one) => sum + one.tries.size, 0);
    if (tries.size === 0 || (tries.size < most && inAll < MOST_IN_ALL)) return;
    const all = [...tries];
    const one = all.find(({ isLong }) => isLong) ?? all.at(-1)!;
    tries.delete(one);
    one.way.abort();
  }

  // What comes of it

  private answer(request: Request, reply: ReplyRecord): void {
    this.replies += 1;
    this.pause = PAUSE;
    this.close(request, reply);
    this.dropHanging();
    this.goOn();
  }

  /** Where it was the latest one, the player no longer waits for those before it. */
  private close(request: Request, reply: ReplyRecord): void {
    this.open.delete(request);
    if (request === this.last) for (const other of this.open) other.isLeft = other.isAwaited;
    request.latest?.end();
    for (const { way } of request.tries) way.abort();
    this.line.indicator?.onReply();
    request.take(reply);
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
    which.end();
    if (request.crashes >= CRASHES || request.failures >= FAILURES) this.refuse(request);
  }

  /** Sends again after a pause what has failed, unless something gives the occasion before. */
  private goOnSoon(): void {
    const hasFailed = [...this.open].some(({ latest }) => latest === null);
    if (!hasFailed || this.isInRound || this.endPause) return;
    this.endPause = clock.after(this.pause, () => {
      this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
      this.goOn();
    });
  }

  /** What takes too long is tried again, but refused where the player has gone on: it is not to happen long after. */
  private dropHanging(): void {
    for (const request of this.open) {
      const { latest, isLeft } = request;
      if (!latest) continue;
      const isOvertaken = latest.replies < this.replies;
      const isSlow = isOvertaken && clock.time - latest.start > SLOW_TRY;
      if (!isLeft && (latest.isLong || isSlow)) this.fail(request, latest, 0);
      else if (isLeft && latest.isLong && isOvertaken) this.refuse(request);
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

  private async exchange(body: string, signal: AbortSignal): Promise<Answer> {
    let status = 0;
    try {
      const answer = await http.post(this.line._url, body, { signal });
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

export function lostReply(): ReplyRecord {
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
