import { createHash } from 'node:crypto';
import type { LoginReply, ReplyRecord, RequestRecord, SessionRecord } from '../src/core/records';
import type { World } from './world';

export const testKey = '0123456789abcdef0123456789abcdef';

type Fields = Omit<RequestRecord, 'ActionId'>;

/** Speaks to one of a world's servers as the client does, so that tests can ask it things. */
export class Line {
  private session: SessionRecord = { UserId: 0, SessionId: '' };
  private MsgId = 0;

  constructor(
    private readonly world: Pick<World, 'answer'>,
    private readonly server: 'login' | 'game' | 'chat',
    private readonly language?: string,
  ) {}

  /** The body of a new request. */
  encode(ActionId: number, fields: Fields = {}, key = testKey): string {
    const { UserId, SessionId } = this.session;
    const record = { MsgId: ++this.MsgId, Sid: SessionId, Uid: UserId, St: 'st', ActionId, ...fields };
    const pairs = Object.entries(record).map(([name, value]) => `${name}=${value}`);
    const text = pairs.join('&');
    const digest = createHash('md5').update(text).update(key).digest('hex');
    return `?d=${encodeURIComponent(`${text}&sign=${digest}`)}`;
  }

  async post<Data = unknown>(body: string): Promise<ReplyRecord<Data>> {
    const { language } = this;
    const path = `/${this.server}/Service.aspx`;
    const reply = await this.world.answer({ method: 'POST', path, body, language });
    return JSON.parse(String(reply.body));
  }

  /** The `Data` of a request that is to succeed. */
  async ask<Data = unknown>(ActionId: number, fields?: Fields): Promise<Data> {
    const reply = await this.post<Data>(this.encode(ActionId, fields));
    if (reply.ErrorCode !== 0) throw new Error(`${ActionId} was refused: ${reply.ErrorInfo}`);
    return reply.Data;
  }

  /** Asks for a session and speaks in it from then on. */
  async open<Data extends SessionRecord>(ActionId: number, fields: Fields): Promise<Data> {
    const data = await this.ask<Data>(ActionId, fields);
    this.session = { UserId: data.UserId, SessionId: data.SessionId };
    return data;
  }

  /** Code and text with which a request is refused; code 0 when it is not. */
  async refusal(ActionId: number, fields?: Fields): Promise<[code: number, text: string]> {
    const { ErrorCode, ErrorInfo } = await this.post(this.encode(ActionId, fields));
    return [ErrorCode, ErrorInfo];
  }
}

/** Logs in and enters the first server. */
export async function enterGame(world: Pick<World, 'answer'>, UserName: string, Pwd: string): Promise<Line> {
  const { Token } = await new Line(world, 'login').open<LoginReply>(1004, { UserName, Pwd });
  const game = new Line(world, 'game');
  await game.open(1016, { Token, ServerId: 1 });
  return game;
}
