import type { PlayerRecord } from '../records';
import { isRecord } from './Utils';

type Telling = { [field in (typeof FIELDS)[number]]?: PlayerRecord };

/** Where replies tell of the player himself. */
const FIELDS = ['Player', 'player'] as const;

/**
 * The player as the server told of him last. Replies can overtake each other, and an old record would bring back old
 * sums and prices.
 */
export class NewestPlayer {
  private newest: PlayerRecord | null = null;
  private told = 0;
  private readonly overtaken = new WeakSet<object>();

  /** To be called when a request leaves. What it gives is to look through the reply's data before anybody else does. */
  expect(): (data: unknown) => void {
    const { told } = this;
    return (data) => {
      const { newest } = this;
      // Without another reply in between, the server's clock may have been put right.
      if (!newest || told === this.told || !isRecord(data)) return;
      for (const field of FIELDS) {
        const player = data[field];
        if (!isRecord(player) || player.UserId !== newest.UserId) continue;
        if (Number(player.TimeStamp) >= newest.TimeStamp) continue;
        data[field] = newest;
        this.overtaken.add(data);
      }
    };
  }

  remember(data: unknown): void {
    if (!isRecord(data)) return;
    const { Player, player }: Telling = data;
    const record = Player ?? player;
    if (!record?.TimeStamp) return;
    this.newest = record;
    this.told += 1;
  }

  isOvertaken(data: object): boolean {
    return this.overtaken.has(data);
  }
}
