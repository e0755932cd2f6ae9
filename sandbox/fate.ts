import { createHash } from 'node:crypto';

/**
 * A number from 0 up to 1 that these alone decide. What neighbours do goes by it: it is the same whoever asks and however
 * often, and leaves the dice of battles and draws alone.
 */
export function fate(...causes: (string | number)[]): number {
  return createHash('md5').update(causes.join()).digest().readUInt32BE() / 2 ** 32;
}

/** Sorts by such numbers, the lowest first. To draw one takes far longer than to compare two, so each is drawn once. */
export function inOrderOf<Item>(items: readonly Item[], luck: (item: Item) => number): Item[] {
  const drawn = new Map(items.map((item) => [item, luck(item)]));
  return items.toSorted((one, other) => drawn.get(one)! - drawn.get(other)!);
}
