import { log, scenes } from '#engine';
import { settings } from '../../settings';
import { phrase } from '../../texts/phrases';
import { type Owner, untilClosed } from '../common/dymaicLoader';
import type { PlayerRecord, ReplyRecord, RequestRecord } from '../records';
import { toast } from '../toast';
import { NO_CODE, NOT_SENT } from './codes';
import { Events } from './Events';
import { NewestPlayer } from './NewestPlayer';
import { Params } from './Params';
import type { RequestIndicator } from './RequestIndicator';
import { lostReply, type Receiver, Sender } from './Sender';
import { logRecord } from './secrets';
import { endSession } from './session';
import { type Server, shaperFor } from './shapes';
import * as Utils from './Utils';

interface Options {
  /** Whose replies it gets. */
  server: Server;
  /** Where requests go until `setUrl` says otherwise. The settings are read after the clients were made. */
  address(): string;
  /** The action that begins a session. None where all do. */
  entry?: number;
  indicator?: RequestIndicator;
}

type Reply<Replies, Action extends keyof Replies> = Promise<ReplyRecord<Replies[Action]>>;

/**
 * Speaks to one of the servers. A screen registers in its load step who gets which replies, then it sends:
 *
 *     Scut.events.add(2002, (roster) => this.show(roster));
 *     Scut.send({ ActionId: 2002 });
 *
 * The player is told why a request was refused. Who has more to do about it says so with `addErrorShow`.
 */
export class ServerClient<Replies> {
  readonly Params = new Params(() => this.sender.forget());
  readonly Utils = Utils;
  readonly events = new Events<Replies>((_code, text) => this.tell(text));
  readonly indicator: RequestIndicator | null;
  receiver: Receiver;
  /** How many requests were refused since the start. */
  refusals = 0;

  private readonly giveShape: ReturnType<typeof shaperFor>;
  private readonly entry: number | undefined;
  private address: () => string;
  private signKey = (): string => settings.signKey;
  private readonly sender = new Sender(this);
  private readonly players = new NewestPlayer();

  constructor({ server, address, entry, indicator }: Options) {
    this.giveShape = shaperFor(server);
    this.entry = entry;
    this.address = address;
    this.indicator = indicator ?? null;
    this.receiver = this.receive;
  }

  /**
   * Sends a record with the fields of the protocol in front. Its data go to the action's handler, or to `use` alone.
   * Settles with the reply, refusals included, once that or the error hook has run. A request without a reply goes out
   * again until there is one; see `LOST` for the end of a session.
   */
  send<Action extends keyof Replies & number>(
    record: RequestRecord<Action>,
    use?: (data: Replies[Action]) => void,
  ): Reply<Replies, Action> {
    if (!use) {
      return this.post(record, (reply) => {
        // Where nobody waits for the action that a server names, it means the one that it was asked for.
        if (!this.events.has(reply.ActionId)) reply.ActionId = record.ActionId;
        this.receiver(reply);
      });
    }
    return this.post(record, (reply) => {
      this.takeNote(reply, record.ActionId, true);
      if (reply.ErrorCode === 0) this.events.handOver(record.ActionId, use, reply.Data);
    });
  }

  /** For what only opens something: `use` or the action's handler gets the data unless the player has closed the asker. */
  sendFrom<Action extends keyof Replies & number>(
    asker: Owner,
    record: RequestRecord<Action>,
    use = (data: Replies[Action]): unknown => this.events.trigger(record.ActionId, data),
  ): Reply<Replies, Action> {
    const waiting = untilClosed(asker);
    return this.send(record, (data) => {
      if (waiting.exists) use(data);
    });
  }

  /**
   * For steps that follow each other: the caller waits for the reply, and the action's handler hears nothing of it.
   * Refusals still go to the error hook, unless the caller looks after them. What is asked again and again while the
   * player does something else is not `isAwaited`: it is sent once, nothing covers the game, nobody hears of a refusal,
   * and without a reply the caller gets `LOST`.
   */
  ask<Action extends keyof Replies & number>(
    record: RequestRecord<Action>,
    { isAwaited = true, showErrors = isAwaited }: { isAwaited?: boolean; showErrors?: boolean } = {},
  ): Reply<Replies, Action> {
    const take: Receiver = (reply) => this.takeNote(reply, record.ActionId, showErrors, isAwaited);
    return this.post(record, take, isAwaited);
  }

  /** Whether the player whom a reply tells of has changed since the server wrote it: all else in it may be old, too. */
  isOvertaken(data: object): boolean {
    return this.players.isOvertaken(data);
  }

  /** Whether a later reply has left out the player, so that he may have changed since this record of him. */
  isLeftOut(player: PlayerRecord): boolean {
    return this.players.isLeftOut(player);
  }

  private post<Action extends keyof Replies & number>(
    record: RequestRecord<Action>,
    receiver: Receiver,
    isAwaited = true,
  ): Reply<Replies, Action> {
    if (!Utils.canTravel(Utils.urlEncode(record))) return refuseText() as Reply<Replies, Action>;
    // After a logout the server would only say that nobody is logged in.
    if (this.Params.isOver && this.entry && record.ActionId !== this.entry)
      return Promise.resolve(lostReply()) as Reply<Replies, Action>;
    const renew = this.players.expect();
    const take: Receiver = (reply) => {
      reply.Data = renew(reply.Data);
      receiver(reply);
    };
    return this.Instance().send(this.Params.extend(record), take, isAwaited) as Reply<Replies, Action>;
  }

  /** Posts records that `Params` has extended, and the last one again. */
  Instance(): Sender {
    return this.sender;
  }

  setUrl(address: string, receiver: Receiver = this.receive): void {
    this.address = () => address;
    this.receiver = receiver;
  }

  setSignKey(key: string): void {
    this.signKey = () => key;
  }

  get _url(): string {
    return this.address();
  }

  get _signKey(): string {
    return this.signKey();
  }

  /** Ends the session. Nobody waits any more for what was asked in it. */
  leave(): void {
    this.Params.reset();
    this.players.forget();
  }

  /** Gives a reply to whom it concerns. */
  readonly receive = (reply: ReplyRecord): void => {
    this.takeNote(reply, reply.ActionId, true);
    if (reply.ErrorCode === 0) this.events.trigger(reply.ActionId, reply.Data);
  };

  /** What a reply means whoever gets its data. */
  private takeNote(reply: ReplyRecord, action: number, showErrors: boolean, isAwaited = true): void {
    if (reply.ErrorCode === 0) this.shape(reply, action, isAwaited);
    if (reply.ErrorCode === 0) return;
    this.refusals += 1;
    logRecord('receive error source:', reply);
    if (showErrors) this.events.showError(reply.ErrorCode, reply.ErrorInfo, reply.Data, reply.ActionId);
    this.onRefused(reply);
  }

  /** Screens can count on the types of what they get: a reply that is not like that is as good as a refusal. */
  private shape(reply: ReplyRecord, action: number, isAwaited: boolean): void {
    try {
      reply.Data = this.giveShape(action, reply.Data);
      this.players.remember(reply.Data, isAwaited);
    } catch (error) {
      log.error(`the reply to ${action} could not be used`, error);
      Object.assign(reply, { ErrorCode: NO_CODE, ErrorInfo: phrase('AutoTrans.D38c47a0'), Data: null });
    }
  }

  /** Tells why a request was refused where no panel does. */
  protected tell(why: string): void {
    toast(scenes.running, why);
  }

  /** What a refusal means beyond the request. */
  protected onRefused(reply: ReplyRecord): void {
    endSession(reply);
  }
}

async function refuseText(): Promise<ReplyRecord> {
  const ErrorInfo = phrase([
    '文字中有无法发送的字符，请修改后再试',
    '文字中有無法傳送的字元，請修改後再試',
    'This text has a character that cannot be sent. Please change it',
  ]);
  toast(scenes.running, ErrorInfo);
  return { ErrorCode: NOT_SENT, ErrorInfo, ActionId: 0, Data: null };
}
