import { clock, log, scenes, store } from '#engine';
import { Latest } from '../../core/common/Latest';
import { Scut } from '../../core/net/Scut';
import { ofPlayer } from '../../core/player-state';
import type { ChatMessage } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';

declare module '../../core/records' {
  interface GameReplies {
    /** Who the players `UIds` are that somebody has talked with in private. */
    2250: ChatContact[];
  }
}

/** The histories that the device keeps. Chats have other numbers for their channels. */
export const History = { system: 0, world: 1, legion: 2, private: 3 } as const;

export type PublicHistory = 0 | 1 | 2;

/** A message as the device keeps it. */
export interface StoredMessage extends Omit<ChatMessage, 'HeadPic'> {
  HeadPic: string | null;
  /** What is shown of it. */
  Msg: string;
  /** Server time at which it came. */
  Time: number;
  /** The player has written it. */
  isSelf?: boolean;
}

/** Begins a private talk in which nothing was said yet. */
type StartMark = Pick<ChatMessage, 'ToUserId'>;

/** Somebody the player has talked with in private. */
export interface PrivateChatTitle {
  /** The key of the talk. */
  TitleId: string;
  UserId: number;
  /** The device's time of the last message, in milliseconds. */
  Time: number;
  HaveNew: number;
}

const KEYS = ['xitong', 'word', 'bintuan', 'siliaoList'] as const;
export const MESSAGES_KEPT = 40;
const PRIVATE_KEPT = 25;

/** The chats of each player, kept on the device. */
class ChatHistory {
  private readonly selection = ofPlayer(
    class {
      /** Whose talk shows first when the private chat opens; 0 for nobody's. */
      partner = 0;
    },
  );
  private readonly openings = new Latest();

  get_setnewPrivate(): number {
    return this.selection.partner;
  }

  set_setnewPrivate(partner: number): void {
    this.selection.partner = partner;
  }

  /** The oldest first; contacts in the order in which they came. */
  getCharData(type: PublicHistory, user: number): StoredMessage[];
  getCharData(type: typeof History.private, user: number): PrivateChatTitle[];
  getCharData(type: number, user: number): unknown[] {
    return readList(`${KEYS[type]}_${user}`);
  }

  /** What was said to one player and by him. */
  getSiLiaoData(user: number, partner: number): StoredMessage[] {
    return readList<StoredMessage | StartMark>(talkKey(user, partner)).filter(isMessage);
  }

  /** What was said last in private, by whom and to whom ever. */
  getLastPrivate(user: number): StoredMessage | undefined {
    const talks = this.getCharData(History.private, user).map(({ UserId }) =>
      this.getSiLiaoData(user, UserId),
    );
    const last = talks.flatMap((talk) => talk.at(-1) ?? []);
    return last.sort((one, other) => one.Time - other.Time || one.Id - other.Id).at(-1);
  }

  addCharType(type: number, message: StoredMessage, user: number): void {
    if (type === History.private) {
      const { UserId, ToUserId } = message;
      this.addPrivate(message, user, ToUserId === user ? UserId : ToUserId);
    } else {
      const key = `${KEYS[type]}_${user}`;
      write(key, [...readList(key), message].slice(-MESSAGES_KEPT));
    }
    this.addMsgNum(type, user);
  }

  private addPrivate(entry: StoredMessage | StartMark, user: number, partner: number): void {
    const TitleId = talkKey(user, partner);
    const contacts = this.getCharData(History.private, user);
    let contact = contacts.find((one) => one.TitleId === TitleId);
    if (!contact) {
      contact = { TitleId, UserId: partner, Time: 0, HaveNew: 0 };
      contacts.push(contact);
    }
    contact.Time = clock.now();
    if (entry.ToUserId !== user) contact.HaveNew += 1;
    write(`${KEYS[History.private]}_${user}`, contacts);
    write(TitleId, newest([...readList<StoredMessage | StartMark>(TitleId), entry]));
  }

  /** Counts what was ever stored. */
  private addMsgNum(type: number, user: number): void {
    const key = `msgnum_${user}`;
    const counts = readList<number | null>(key);
    counts[type] = (counts[type] ?? 0) + 1;
    write(key, counts);
  }

  /** Forgets a contact and all that was said. */
  deleteCharData(user: number, partner: number): void {
    const contacts = this.getCharData(History.private, user);
    write(
      `${KEYS[History.private]}_${user}`,
      contacts.filter(({ UserId }) => UserId !== partner),
    );
    store.remove(talkKey(user, partner));
    if (this.get_setnewPrivate() === partner) this.set_setnewPrivate(0);
  }

  /** Begins a private talk, or goes on with one. The scene's chat opens it with the answer to 2250. */
  create_NewPrivateChar(user: number, partner: number): void {
    this.addPrivate({ ToUserId: partner }, user, partner);
    this.addMsgNum(History.private, user);
    this.set_setnewPrivate(partner);
    if (this.seedPrivateCharInfo(user)) return;
    const kept = ['已加入私聊列表，请到好友界面聊天', '已加入私聊列表，請到好友介面聊天'] as const;
    toast(scenes.running, phrase([...kept, 'Added to your private chats. Talk in the friends screen.']));
  }

  /** The same with whoever has written a message, or to whom the player has written it. */
  answer(user: number, { UserId, ToUserId }: Pick<ChatMessage, 'UserId' | 'ToUserId'>): void {
    const partner = UserId === user ? ToUserId : UserId;
    if (partner) this.create_NewPrivateChar(user, partner);
  }

  /**
   * Asks who the contacts are by now, and the scene's chat opens with them. Tells whether it did: not without contacts,
   * nor where no chat waits for it.
   */
  seedPrivateCharInfo(user: number): boolean {
    const contacts = this.getCharData(History.private, user).sort((one, other) => one.Time - other.Time);
    const ids = contacts.map(({ UserId }) => UserId).filter(Boolean);
    if (ids.length === 0 || !Scut.events.has(2250)) return false;
    const isNewest = this.openings.begin();
    const scene = scenes.running;
    Scut.send({ ActionId: 2250, UIds: JSON.stringify(ids) }, (people) => {
      if (isNewest() && scene.exists) Scut.events.trigger(2250, people);
    });
    return true;
  }

  /** The player has turned to something else: what has not opened by now stays closed. */
  stayClosed(): void {
    this.openings.forget();
  }
}

export const CharUtility = new ChatHistory();

function talkKey(user: number, partner: number): string {
  return `${user}_siliao_${partner}`;
}

function isMessage(entry: StoredMessage | StartMark): entry is StoredMessage {
  return 'Msg' in entry;
}

/** Marks make room before messages do. */
function newest(talk: (StoredMessage | StartMark)[]): (StoredMessage | StartMark)[] {
  const marks = talk.filter((entry) => !isMessage(entry)).slice(0, Math.max(0, talk.length - PRIVATE_KEPT));
  return talk.filter((entry) => !marks.includes(entry)).slice(-PRIVATE_KEPT);
}

function readList<Entry>(key: string): Entry[] {
  try {
    const list: unknown = JSON.parse(store.get(key) ?? '[]');
    if (Array.isArray(list)) return list;
  } catch (error) {
    log.info(`what the device kept under "${key}" cannot be read`, error);
  }
  return [];
}

function write(key: string, list: unknown[]): void {
  store.set(key, JSON.stringify(list));
}
