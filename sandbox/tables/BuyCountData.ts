import { towers } from './tower-floors';
import type { Rows } from './write';

/** What more tries of the towers cost. */
export function BuyCountData(): Rows<'BuyCountData'> {
  const row = { buyUseDia: 20, addDia: 5, buyCount: 3, buyLimit: 15 };
  return Object.fromEntries(towers.map((_, index) => [index + 1, row]));
}
