import { clock } from '#engine';
import { hearServerTime } from '../CommonData/time';
import type { PlayerRecord } from '../records';
import { letStandIn } from './shapes';
import { isRecord } from './Utils';

/** Where no player is expected in a reply, his numbers can be text. */
type Raw = { readonly [field in 'UserId' | 'TimeStamp']?: unknown };
type Telling = { [field in (typeof FIELDS)[number]]?: PlayerRecord };

/** Where replies tell of the player himself. */
const FIELDS = ['Player', 'player'] as const;

/** Seconds after which a reply no longer tells the time: the server may have written it long ago. */
const PROMPT = 10;

/**
 * The player as the server told of him last. Replies can overtake each other, and an old record would bring back old
 * sums and prices.
 */
export class NewestPlayer {
  private newest: PlayerRecord | null = null;
  private told = 0;
  /** Replies that told of him as he was before. */
  private readonly overtaken = new WeakSet<object>();
  /** Records of him after which a reply has left him out. */
  private readonly leftOut = new WeakSet<PlayerRecord>();

  /** To be called when a request leaves. What it gives brings the reply's data up to date before anybody else reads them. */
  expect(): (data: unknown) => unknown {
    const { told } = this;
    const asked = clock.now();
    return (data) => {
      if (!isRecord(data)) return data;
      const isPrompt = Math.abs(clock.now() - asked) <= 1000 * PROMPT;
      const renew = (player: Record<string, unknown>): unknown => {
        if (this.isAnother(player)) return player;
        // Without another reply in between, the server's clock may have been put right.
        if (told !== this.told && this.newest && isOlder(player, this.newest)) return this.newest;
        if (isPrompt) hearServerTime(Number(player.TimeStamp));
        return player;
      };
      if (isPlayer(data)) return renew(data);
      for (const field of FIELDS) {
        const player = data[field];
        if (!isRecord(player)) continue;
        data[field] = renew(player);
        if (data[field] !== player) this.overtaken.add(data);
      }
      return data;
    };
  }

  /** `isAwaited` says whether the player has asked for it: he may have bought something. */
  remember(data: unknown, isAwaited: boolean): void {
    if (!isRecord(data)) return;
    const { Player, player }: Telling = data;
    const record = Player ?? player ?? (isPlayer(data) ? data : null);
    if (!record?.TimeStamp || this.isAnother(record)) return;
    if (record === this.newest) {
      // Unless the reply was only late, it has left him out, and nobody knows what it would have told.
      if (isAwaited && !this.overtaken.has(data)) this.leftOut.add(record);
      return;
    }
    this.newest = record;
    this.told += 1;
    // A reply that does not tell of him changes nothing about him.
    letStandIn('PlayerRecord', record);
  }

  /** Another one may come. Clients whose servers tell of no player have none to forget. */
  forget(): void {
    if (this.newest) letStandIn('PlayerRecord', null);
    this.newest = null;
  }

  isOvertaken(data: object): boolean {
    return this.overtaken.has(data);
  }

  isLeftOut(player: PlayerRecord): boolean {
    return this.leftOut.has(player);
  }

  /** Replies about a friend's altar tell of him in the same place. */
  private isAnother({ UserId }: Raw): boolean {
    return this.newest !== null && Number(UserId) !== Number(this.newest.UserId);
  }
}

/** Some replies are nothing but the player himself. */
function isPlayer(data: object): data is PlayerRecord {
  return ['UserId', 'NickName', 'TimeStamp'].every((field) => field in data);
}

function isOlder(one: Raw, other: Raw): boolean {
  return Number(one.TimeStamp) < Number(other.TimeStamp);
}
