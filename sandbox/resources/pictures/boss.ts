/*
 * Puts together the signs of the world boss lobby: two orange buttons and three bare motifs for
 * the last fight and its outcomes.
 */
import { slab, sticker, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/**
 * The motif has 15 units free on both sides but sits higher than the middle, with 11 above it and
 * 19 below.
 */
const button = (motif: string): Picture =>
  picture(72, 72, () => slab(72, 72, 24, tones.orange) + sticker(motif, 15, 11, 42));

/** The lobby of the world boss. */
export function pictures(): Pictures {
  return {
    'boss/rewards': button('wrapped-gift'),
    'boss/shop': button('shopping-bags'),
    'boss/last': picture(60, 60, () => sticker('crossed-swords', 5, 4, 50)),
    'boss/beaten': picture(120, 120, () => sticker('trophy', 10, 8, 100)),
    'boss/escaped': picture(120, 120, () => sticker('dashing-away', 10, 8, 100)),
  };
}
