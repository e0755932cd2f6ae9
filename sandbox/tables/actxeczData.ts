/*
 * Gives each small pack a row under its own id, with its goods written as text.
 */
import { smallPacks } from '../packs';
import { goodsText, keyed, type Rows, type WriteText } from './write';

export function actxeczData(text: WriteText): Rows<'actxeczData'> {
  return keyed(
    'rowid',
    smallPacks.map(({ id, name, limit, price, goods }) => ({
      rowid: id,
      nameid: text(...name),
      limit,
      price,
      reward: goodsText(goods),
    })),
  );
}
