import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RequestRecord } from '../../../core/records';

/** Monsters to choose from, a line-up, to send a team, to call it back. */
type TeamAction = 2182 | 2183 | 2184 | 2209;

/** Sends what the player wants of his teams: the next wish counts once he has seen what came of the last one. */
export class TeamRequests {
  /** Brings the window up to date, with this team in the panels. Nobody waits for that. */
  refresh: (TeamId: number) => Promise<unknown> = async () => {};
  /** Shows where a team is after all, in the window and beside the map. */
  correct: (TeamId: number) => Promise<unknown> = async () => {};

  private outcome: Promise<unknown> | null = null;
  private readonly requests = new OneAtATime(DOUBLE_TAP);

  get isBusy(): boolean {
    return this.requests.isBusy;
  }

  send(record: RequestRecord<TeamAction>, onRefused?: () => Promise<unknown>): Promise<void> {
    return this.requests.run(async () => {
      this.outcome = null;
      const { ErrorCode } = await Scut.send(record);
      await (ErrorCode === 0 ? this.outcome : onRefused?.());
    });
  }

  /** For who hears the replies: what one of them leads to belongs to the same wish. */
  follow(outcome: Promise<unknown>): void {
    this.outcome = outcome;
  }
}
