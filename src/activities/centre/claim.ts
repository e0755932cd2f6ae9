import { Scut } from '../../core/net/Scut';

/** Claims an entry of an activity. The screen around its page hears what that has brought. */
export async function claimEntry(Id: number, ActId: number): Promise<void> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2101, Id, ActId });
  if (ErrorCode === 0) Scut.events.trigger(2101, Data);
  // What the page shows is no longer so.
  else askFor(ActId);
}

/** Asks how an activity stands. */
export function askFor(Id: number): void {
  Scut.send({ ActionId: 2065, Id });
}
