/*
 * Builds the arena's pictures: a numbered emblem for each tier, a motif on a coloured slab, and
 * plain signs that differ in motif and size.
 */
import { ink, slab, sticker, type ToneName, tones } from './look';
import { type Pictures, picture } from './picture';

const sign = (name: string, size: number) => picture(size, size, () => sticker(name, 4, 3, size - 8, ink, 3));

/** The emblems of the tiers, from the first one up. */
const tiers: readonly [tone: ToneName, sign: string][] = [
  ['clay', 'crossed-swords'],
  ['steel', 'shield'],
  ['gold', 'trophy'],
  ['purple', 'crescent-moon'],
  ['red', 'crown'],
];

export function pictures(): Pictures {
  // The place in the list gives the number, counted from 1: clay becomes arena/tier_1 and red
  // arena/tier_5. A tier put in between renumbers those after it.
  const emblems = tiers.map(([tone, name], index) => [
    `arena/tier_${index + 1}`,
    picture(100, 100, () => slab(100, 100, 46, tones[tone]) + sticker(name, 21, 18, 58)),
  ]);
  return {
    ...Object.fromEntries(emblems),
    'arena/power': sign('crossed-swords', 48),
    'arena/streak': sign('fire', 72),
    'arena/crown': sign('crown', 110),
    'arena/blade': sign('dagger', 180),
    'arena/legions': sign('shield', 180),
  };
}
