import { Sale } from '../../core/common/Sale';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord, ReplyRecord } from '../../core/records';
import { refreshBars } from './bars';

/** Stamina and action points, which are sold wherever they run out. The day of the first purchase is not known yet. */
export const refills = new Sale(async () => {
  const { ErrorCode } = await hear(Scut.ask({ ActionId: 2052 }));
  return ErrorCode === 0;
}, Number.POSITIVE_INFINITY);

/** Buys stamina, or with `Type` 1 action points. */
export function buyRefill(Type?: 1): Promise<void> {
  return refills.buy(() => hear(Scut.ask({ ActionId: 2053, Type })));
}

/** What the player has by now, and has bought today. */
async function hear(asking: Promise<ReplyRecord<{ player: PlayerRecord }>>): Promise<ReplyRecord> {
  const reply = await asking;
  if (reply.ErrorCode === 0) refreshBars(reply.Data.player);
  return reply;
}
