import type { RedItems } from '../../core/records';

/** What a red value says of a button. Only some buttons can hide. */
export const RedValue = { none: 0, dot: 1, hidden: 2 } as const;

/** The news that each feature of the menu has, by its `gotoScene`. Buttons without any here have no red dots. */
const flags: Partial<Record<number, keyof RedItems>> = {
  2: 'IsHecDb',
  3: 'FriendRed',
  5: 'IsHasNewMainTask',
  9: 'PVP',
  10: 'IsNewActTask',
  11: 'IsWeekDate',
  13: 'HasNewMail',
  15: 'Group',
  19: 'BagRed',
  23: 'IsHasNewDailyTask',
  24: 'WellAct',
  26: 'Fund',
};

/** Offers that come to an end; their news are red values themselves. */
const offers: Partial<Record<number, 'FRecharge' | 'DateAct' | 'ServerAct'>> = {
  12: 'FRecharge',
  16: 'DateAct',
  34: 'ServerAct',
};

export function redValue(feature: number, news: RedItems): number {
  const offer = offers[feature];
  if (offer) return news[offer];
  const flag = flags[feature];
  return flag && news[flag] ? RedValue.dot : RedValue.none;
}

/** The drawer tells some news in its own way: its offers stay, and a fund shows from when there is one. */
export function drawerRedValue(feature: number, news: RedItems): number {
  if (feature === 3) return news.Wish ? RedValue.dot : RedValue.none;
  if (feature === 12) return news.FRecharge ? RedValue.dot : RedValue.none;
  if (feature === 16 || feature === 34) return RedValue.none;
  if (feature !== 26) return redValue(feature, news);
  return [RedValue.hidden, RedValue.none, RedValue.dot][news.Fund] ?? RedValue.none;
}
