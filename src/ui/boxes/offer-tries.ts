import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';

declare module '../../core/tables/rows' {
  interface Tables {
    BuyCountData: TriesRow;
  }
}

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
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'AccordingContent', 1);
  KovData.panelLoadFunc(
    owner,
    'prefabs/PromptBox',
    'textType',
    PURCHASE,
    priceAfter(bought, row),
    row.buyCount,
  );
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'set_call_func', buy);
  KovData.panelLoadFunc(owner, 'prefabs/PromptBox', 'set_cancel_func', null);
}

/** Each try that was bought makes the next one dearer. */
function priceAfter(bought: number, { buyUseDia, addDia, buyCount }: TriesRow): number {
  return buyUseDia + addDia * (buyCount * bought + (buyCount * (buyCount - 1)) / 2);
}
