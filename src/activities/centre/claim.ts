import { Scut } from '../../core/net/Scut';
import { LOST } from '../../core/net/Sender';

/** Claims an entry of an activity. The screen around its page hears what that has brought. */
export async function claimEntry(Id: number, ActId: number): Promise<void> {
  const { ErrorCode } = await Scut.send({ ActionId: 2101, Id, ActId });
  // What the page shows is no longer so.
  if (ErrorCode !== 0 && ErrorCode !== LOST) askFor(ActId);
}

/** Asks how an activity stands. */
export function askFor(Id: number): void {
  Scut.send({ ActionId: 2065, Id });
}
