import { towers } from './tower-floors';
import type { Rows } from './write';

/** The row of the arena. */
export const arenaTries = 4;

/** What more tries cost: those of the towers, and those of the arena. */
export function BuyCountData(): Rows<'BuyCountData'> {
  const row = { buyUseDia: 20, addDia: 5, buyCount: 3, buyLimit: 15 };
  return {
    ...Object.fromEntries(towers.map((_, index) => [index + 1, row])),
    [arenaTries]: { buyUseDia: 20, addDia: 10, buyCount: 1, buyLimit: 10 },
  };
}
