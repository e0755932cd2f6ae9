import { CommonData } from '../../core/CommonData';
import { Sale } from '../../core/common/Sale';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord, ReplyRecord } from '../../core/records';
import { refreshBars } from './bars';

/** Stamina and action points, which are sold wherever they run out. */
export const refills = new Sale(
  () => {
    const player = CommonData.getPlayerInfo();
    return `${player?.BuySpCount} ${player?.BuyActiveCount}`;
  },
  async () => {
    const { ErrorCode } = await hear(Scut.ask({ ActionId: 2052 }));
    return ErrorCode === 0;
  },
  () => CommonData.getPlayerInfo()?.TimeStamp ?? 0,
);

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
