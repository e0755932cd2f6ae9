import { get_server_CurTime } from '../CommonData/time';

/** Seconds between the first two questions, and the most that lie between any two. */
const [SHORTEST, LONGEST] = [5, 300];

/**
 * When to ask the server for what comes after a moment: once that has passed, and then again only after growing pauses,
 * as long as the answer tells of no later one. Servers can be late, refuse, or be out of reach.
 */
export class Patience {
  private next = 0;
  private pause = SHORTEST;

  /**
   * Whether it is time to ask, which then counts as done. To be looked at every second or so. Moments are those of the
   * server's clock, in seconds.
   */
  isOver(moment: number, now = get_server_CurTime()): boolean {
    // The clock may have been put right.
    this.next = Math.min(this.next, now + this.pause);
    if (now < Math.max(moment, this.next)) return false;
    this.pause = moment < this.next ? Math.min(2 * this.pause, LONGEST) : SHORTEST;
    this.next = now + this.pause;
    return true;
  }
}
