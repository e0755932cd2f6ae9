import { NO_CODE } from '../../core/net/codes';
import type { ReplyRecord } from '../../core/records';
import { askForSums } from '../UIControls/bars';

interface Popup {
  readonly exists: boolean;
  onClose(): void;
}

/**
 * Waits for the answer to what the player pays for in a popup. Without one he may have paid all the same: the popup
 * closes, and the bar above shows what he has left. Whoever opens it again sees how things stand.
 *
 *     this.purchases.run(() => payIn(this, Scut.send({ ActionId: 2175, Id: donation })));
 */
export async function payIn<Data>(
  popup: Popup,
  paying: Promise<ReplyRecord<Data>>,
): Promise<ReplyRecord<Data>> {
  const reply = await paying;
  if (reply.ErrorCode === NO_CODE && popup.exists) {
    popup.onClose();
    askForSums();
  }
  return reply;
}
