import { type Goods, goodsText, type Words } from './write';

/**
 * What the tables tell of an activity. A file of the folder `activities` exports one as `activity`; it is found there.
 * What players have reached of it, a file of `sandbox/features/` tells in its `activities`.
 */
export interface ActivityPlan {
  /** One of `Activity`. */
  id: number;
  name: Words;
  tag: keyof typeof tags;
  /** They become the rows of `actKData` from `firstEntry(id)` on. */
  entries?: readonly EntryPlan[];
}

/** The fields of a row of `actKData`; what is missing is empty. */
export interface EntryPlan {
  /** The goal, in words. */
  words?: Words;
  /** The group of a prize or a chest. */
  type?: number;
  /** The day of a sign-in, or the place of a prize on its wheel. */
  place?: number;
  /** What the goal asks for. */
  amount?: number;
  goods?: Goods;
  /** A prize of a wheel, in place of `goods`. */
  prize?: { Item: number; Count: number };
  vipLevel?: number;
}

/** The kinds of tags in the list of activities. */
export const tags = { permanent: 1, plain: 3, beginners: 4 } as const;

const files = import.meta.glob<{ activity: ActivityPlan }>('./activities/*.ts', { eager: true });

export const plans: readonly ActivityPlan[] = Object.values(files).map(({ activity }) => activity);

const idsForEach = 1000;

export function firstEntry(activity: number): number {
  return idsForEach * activity + 1;
}

/** The activity that an entry belongs to. */
export function activityOf(entry: number): number {
  return Math.floor(entry / idsForEach);
}

export function rewardText({ goods = {}, prize }: EntryPlan): string {
  return prize ? JSON.stringify(prize) : goodsText(goods);
}
