import { askInLayout } from '../../core/ask';
import type { Owner } from '../../core/common/dymaicLoader';

declare module '../../core/tables/rows' {
  interface Tables {
    BuyCountData: TriesRow;
  }
}

/** What tries cost. The rows 1 to 3 are the towers, 4 is the arena. */
export interface TriesRow {
  /** Diamonds for the first ones, and what each one bought adds. */
  buyUseDia: number;
  addDia: number;
  /** How many there are in a purchase, and how many can be bought. */
  buyCount: number;
  buyLimit: number;
}

/** Layout of the question: a price, and how many tries there are for it. */
const PURCHASE = 15;

/** Tells the player what more tries cost, and buys them if he agrees. */
export function offerTries(owner: Owner, row: TriesRow, bought: number, buy: () => void): void {
  // Whoever has bought all that there are hears why from the server.
  if (bought >= row.buyLimit) {
    buy();
    return;
  }
  askInLayout(owner, PURCHASE, [priceAfter(bought, row), row.buyCount], buy);
}

/** Each try that was bought makes the next one dearer. */
function priceAfter(bought: number, { buyUseDia, addDia, buyCount }: TriesRow): number {
  return buyUseDia + addDia * (buyCount * bought + (buyCount * (buyCount - 1)) / 2);
}
