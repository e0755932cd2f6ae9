import type { PurchasePrice } from '../../src/core/tables/rows';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { constant } from '../rows';
import { pay } from './goods';
import { playerRecord, purchasesAllowed } from './person';

const staminaBought = 120;

export const game: GameHandlers = {
  /** Buys stamina, or with `Type` 1 action points. */
  2053: ({ fields, player, time }) => {
    const { person } = player;
    if (fields.number('Type', 0) === 1) {
      if (person.BuyActiveCount >= purchasesAllowed(person, 'active'))
        throw new Refusal('今日购买已达到上限');
      pay(player, { Money: purchasePrice('Meirigoumaixingdonglixiaohao', person.BuyActiveCount + 1) });
      person.BuyActiveCount += 1;
      person.Active += Number(constant('goumaixingdongli'));
    } else {
      if (person.BuySpCount >= purchasesAllowed(person, 'stamina')) throw new Refusal('今日购买已达到上限');
      pay(player, { Money: purchasePrice('Meirigoumaitilixiaohao', person.BuySpCount + 1) });
      person.BuySpCount += 1;
      person.Sp += staminaBought;
    }
    return { player: playerRecord(player, time) };
  },

  /** Changes tickets into `Count` diamonds. */
  2256: ({ fields, player, time }) => {
    const diamonds = fields.number('Count');
    pay(player, { Ticket: diamonds * Number(constant('TicketExchangeDiamonds')) });
    player.person.Money += diamonds;
    return playerRecord(player, time);
  },
};

type PriceList =
  'Meirigoumaitilixiaohao' | 'Meirigoumaixingdonglixiaohao' | 'Daofengshangmorengoumaicishuxiaohao';

/** The price in diamonds of the day's n-th purchase; after the last row of the list it stays. */
export function purchasePrice(list: PriceList, purchase: number): number {
  const prices: PurchasePrice[] = JSON.parse(constant(list));
  const row = prices.find(({ frequency }) => frequency === purchase) ?? prices.at(-1);
  return row?.consume ?? 0;
}
