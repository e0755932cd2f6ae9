import { createHash, randomUUID } from 'node:crypto';
import { ErrorCode, type GoodsEntry, type ReplyRecord, type SessionRecord } from '../src/core/records';
import { LANGUAGES, type Words } from '../src/texts/section';
import { refusals } from './refusals';

/** What the server will not do, and why, in words for the player. */
export class Refusal extends Error {
  readonly words: Words;

  constructor(
    text: keyof typeof refusals | Words,
    readonly code: number = 1,
  ) {
    const words: Words = typeof text === 'string' ? [text, ...refusals[text]] : text;
    super(words[0]);
    this.words = words;
  }
}

/** Only a client that is out of order gets to see this. */
export function wrongField(name: string): Refusal {
  return new Refusal([`参数错误：${name}`, `參數錯誤：${name}`, `Wrong field: ${name}`]);
}

export interface ServerRequest {
  MsgId: number;
  Sid: string;
  Uid: number;
  ActionId: number;
  fields: Fields;
}

/** The fields of a request. They come from outside: every reader checks what it hands on. */
export class Fields {
  constructor(private readonly values: ReadonlyMap<string, string>) {}

  has(name: string): boolean {
    return this.values.has(name);
  }

  /** A text. The client percent-encodes what a player typed. */
  text(name: string, maxLength = 100): string {
    const value = decode(this.values.get(name) ?? '');
    if (value.length > maxLength) throw new Refusal('内容太长');
    return value;
  }

  /** A whole number of 0 or more; `absent` stands in for a field that was not sent. */
  number(name: string, absent?: number): number {
    const value = this.values.get(name);
    if (value === undefined && absent !== undefined) return absent;
    const number = Number(value);
    if (!value || !Number.isSafeInteger(number) || number < 0) throw wrongField(name);
    return number;
  }

  /** A list of whole numbers, sent as its JSON text. An absent one is empty. */
  numbers(name: string): number[] {
    const numbers = this.list(name).map(Number);
    if (!numbers.every(Number.isSafeInteger)) throw wrongField(name);
    return numbers;
  }

  /** A list of goods, sent as its JSON text. Equal ones come as a single entry. */
  goods(name: string): GoodsEntry[] {
    const counts = new Map<number, number>();
    for (const entry of this.list<Partial<GoodsEntry>>(name)) {
      const { Id, Count } = entry ?? {};
      if (!Number.isSafeInteger(Id) || !Number.isSafeInteger(Count) || !Id || !Count || Count < 0) {
        throw wrongField(name);
      }
      counts.set(Id, (counts.get(Id) ?? 0) + Count);
    }
    return [...counts].map(([Id, Count]) => ({ Id, Count }));
  }

  /** A list of anything, sent as its JSON text. An absent one is empty. */
  list<Entry>(name: string): (Entry | null)[] {
    const text = this.values.get(name) ?? '[]';
    // Texts in a list can be encoded once more: they must not break it.
    const list = parse(text) ?? parse(decode(text));
    if (!Array.isArray(list)) throw wrongField(name);
    return list;
  }

  entries(): [name: string, value: string][] {
    return [...this.values];
  }
}

const envelope = ['MsgId', 'Sid', 'Uid', 'St', 'ActionId'];

/** Reads "?d=" and the signed fields behind it. */
export function readRequest(body: string, signKey: string): ServerRequest {
  const signed = body.startsWith('?d=') ? decode(body.slice(3)) : '';
  const end = signed.lastIndexOf('&sign=');
  if (end < 0) throw new Refusal('无法识别的请求');
  const text = signed.slice(0, end);
  if (signed.slice(end + '&sign='.length).toLowerCase() !== md5(text + signKey))
    throw new Refusal('签名错误');

  const values = new Map(text.split('&').map(splitField));
  const all = new Fields(values);
  return {
    MsgId: all.number('MsgId'),
    Sid: all.text('Sid'),
    Uid: all.number('Uid'),
    ActionId: all.number('ActionId'),
    fields: new Fields(new Map([...values].filter(([name]) => !envelope.includes(name)))),
  };
}

export function successText(ActionId: number, Data: unknown): string {
  return replyText({ ErrorCode: ErrorCode.none, ErrorInfo: '', ActionId, Data });
}

export function refusalText(ActionId: number, { code, words }: Refusal, language?: string): string {
  return replyText({ ErrorCode: code, ErrorInfo: wordsIn(language, words), ActionId, Data: null });
}

export function wordsIn(language = 'zh', words: Words): string {
  const languages: readonly string[] = LANGUAGES;
  return words[languages.indexOf(language)] ?? words[0];
}

/** The sessions of one server. A user has one at a time: a new login ends the earlier one. */
export class Sessions {
  private readonly answered = new Map<string, Answered>();

  /** `open` is part of the world's state, so that sessions outlive a restart. */
  constructor(private readonly open: SessionRecord[]) {}

  start(UserId: number): SessionRecord {
    this.end(UserId);
    const session = { UserId, SessionId: randomUUID() };
    this.open.push(session);
    return session;
  }

  has(UserId: number): boolean {
    return this.open.some((session) => session.UserId === UserId);
  }

  check(UserId: number, SessionId: string): void {
    if (!SessionId) throw new Refusal('请先登录', ErrorCode.notLoggedIn);
    const session = this.open.find((candidate) => candidate.UserId === UserId);
    if (!session) throw new Refusal('登录已失效，请重新登录', ErrorCode.sessionLost);
    if (session.SessionId !== SessionId) throw new Refusal('账号已在别处登录', ErrorCode.loggedInElsewhere);
  }

  /** The requests of a session that were answered already. */
  answeredIn(SessionId: string): Answered {
    const answered = this.answered.get(SessionId) ?? new Answered();
    this.answered.set(SessionId, answered);
    return answered;
  }

  end(UserId: number): void {
    const index = this.open.findIndex((session) => session.UserId === UserId);
    if (index < 0) return;
    const [session] = this.open.splice(index, 1);
    this.answered.delete(session.SessionId);
  }

  endAll(): void {
    this.open.length = 0;
    this.answered.clear();
  }
}

const repliesKept = 30;

/** A request that arrives twice is carried out once and gets the same reply again. */
class Answered {
  private readonly replies = new Map<number, string>();
  private newest = 0;

  find(MsgId: number): string | undefined {
    const reply = this.replies.get(MsgId);
    if (reply === undefined && MsgId <= this.newest - repliesKept) throw new Refusal('请求已过期');
    return reply;
  }

  keep(MsgId: number, reply: string): void {
    this.newest = Math.max(this.newest, MsgId);
    this.replies.set(MsgId, reply);
    for (const old of this.replies.keys()) if (old <= this.newest - repliesKept) this.replies.delete(old);
  }
}

function splitField(field: string): [name: string, value: string] {
  const at = field.indexOf('=');
  return at < 0 ? [field, ''] : [field.slice(0, at), field.slice(at + 1)];
}

function replyText(reply: ReplyRecord): string {
  return JSON.stringify(reply);
}

function md5(text: string): string {
  return createHash('md5').update(text).digest('hex');
}

/** Undoes percent-encoding; a text that was not encoded stays as it is. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
