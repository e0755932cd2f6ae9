import type { RedItems } from '../../core/records';
import { Feature } from './features';

/** What a red value says of a button. Only some buttons can hide. */
export const RedValue = { none: 0, dot: 1, hidden: 2 } as const;

/** The news that each feature of the menu has, by its `gotoScene`. Buttons without any here have no red dots. */
const flags: Partial<Record<number, keyof RedItems>> = {
  [Feature.monsters]: 'IsHecDb',
  [Feature.friends]: 'FriendRed',
  [Feature.achievements]: 'IsHasNewMainTask',
  [Feature.arena]: 'PVP',
  [Feature.activities]: 'IsNewActTask',
  [Feature.signIn]: 'IsWeekDate',
  [Feature.mail]: 'HasNewMail',
  [Feature.legion]: 'Group',
  [Feature.bag]: 'BagRed',
  [Feature.missions]: 'IsHasNewDailyTask',
  [Feature.welfare]: 'WellAct',
  [Feature.funds]: 'Fund',
};

/** Offers that come to an end; their news are red values themselves. */
const offers: Partial<Record<number, 'FRecharge' | 'DateAct' | 'ServerAct'>> = {
  [Feature.firstRecharge]: 'FRecharge',
  [Feature.dates]: 'DateAct',
  [Feature.event]: 'ServerAct',
};

export function redValue(feature: number, news: RedItems): number {
  const offer = offers[feature];
  if (offer) return news[offer];
  const flag = flags[feature];
  return flag && news[flag] ? RedValue.dot : RedValue.none;
}

/** The drawer tells some news in its own way: its offers stay, and a fund shows from when there is one. */
export function drawerRedValue(feature: number, news: RedItems): number {
  if (feature === Feature.friends) return news.Wish ? RedValue.dot : RedValue.none;
  if (feature === Feature.firstRecharge) return news.FRecharge ? RedValue.dot : RedValue.none;
  if (feature === Feature.dates || feature === Feature.event) return RedValue.none;
  if (feature !== Feature.funds) return redValue(feature, news);
  return [RedValue.hidden, RedValue.none, RedValue.dot][news.Fund] ?? RedValue.none;
}
