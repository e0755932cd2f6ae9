import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { pay } from './goods';

/** Sells more tries for today, by a row of `BuyCountData`. Each makes the next one dearer. */
export function buyTries(player: Player, row: number, tries: { bought: number }): void {
  const { buyUseDia, addDia, buyCount, buyLimit } = table('BuyCountData')[row]!;
  if (tries.bought >= buyLimit) throw new Refusal('今日购买次数已用完');
  let price = buyUseDia;
  for (let bought = tries.bought; bought < tries.bought + buyCount; bought++) price += addDia * bought;
  pay(player, { Money: price });
  tries.bought += buyCount;
}
