import { enterGame, type Line, testKey } from './line';
import type { Player } from './state';
import { World, type WorldOptions } from './world';

/** A world of a test's own: its clock stands still until the test moves it. */
export class TestWorld extends World {
  private readonly clock: { now: number };

  constructor(now: number, options: Partial<Omit<WorldOptions, 'now' | 'wait'>> = {}) {
    const clock = { now };
    const wait = async (seconds: number) => {
      clock.now += seconds;
    };
    super({ signKey: testKey, random: () => 0, ...options, now: () => clock.now * 1000, wait });
    this.clock = clock;
  }

  /** Seconds since 1970. */
  get now(): number {
    return this.clock.now;
  }

  set now(time: number) {
    this.clock.now = time;
  }

  /** Somebody who has settled there and is in the game, and his line to it. */
  async enter(account: string, name = account): Promise<[Player, Line]> {
    const player = this.settle(account, 'secret1', name);
    return [player, await enterGame(this, account, 'secret1')];
  }
}
