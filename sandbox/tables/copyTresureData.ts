import { keyed, type Rows } from './write';

const diamonds = 2;

/** What the treasure box of an adventure offers, and the diamonds for one of each. */
const prices: Record<number, number> = { 900001: 30, 900002: 20, 900003: 15, 900004: 20, 900005: 25 };

export function copyTresureData(): Rows<'copyTresureData'> {
  const rows = Object.entries(prices).map(([id, price]) => ({
    itemid: Number(id),
    currencytype: diamonds,
    price,
  }));
  return keyed('itemid', rows);
}
