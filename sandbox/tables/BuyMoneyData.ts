/*
 * Picks the items with ids up to 1100 and writes each through `itemRow`, keyed by its `Id`.
 */
import { items } from '../items';
import { itemRow } from './PropsItemsData';
import { keyed, type Rows, type WriteText } from './write';

/** What real money buys. */
export function BuyMoneyData(text: WriteText): Rows<'BuyMoneyData'> {
  const bought = [...items.values()].filter(({ id }) => id <= 1100);
  return keyed(
    'Id',
    bought.map((item) => itemRow(text, item)),
  );
}
