import { scenes } from '#engine';
import { Scut } from '../../core/net/Scut';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';

/** Claims an entry of an activity. The player sees what that has brought wherever he is by then. */
export async function claimEntry(Id: number, ActId: number): Promise<void> {
  const page = scenes.running;
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2101, Id, ActId });
  if (ErrorCode !== 0) {
    // What the page shows is no longer so.
    askFor(ActId);
    return;
  }
  celebrate(page, Data.getGoods, Data);
  if (!Data.Player) askForSums();
  // It also tells how the activity stands now.
  Scut.events.trigger(2065, Data);
}

/** Asks how an activity stands. The screen around its page hears the answer. */
export function askFor(Id: number): void {
  Scut.send({ ActionId: 2065, Id });
}
