/*
 * Draws a balloon in a given tone, while its basket is always the colour of wood.
 */
import { ink, type Tone, tones } from '../pictures/look';
import { cutOut, outlined } from './cut-outs';
import type { Drawing } from './rig';

/** A balloon with its basket, 150 high. It hangs on the lower edge of the basket. */
export function balloon({ light, main, dark }: Tone, stripe = '#fff8e6'): Drawing {
  const skin = 'M55 4C88 4 104 30 104 52C104 76 80 88 74 98H36C30 88 6 76 6 52C6 30 22 4 55 4z';
  // The ropes come first, so that the skin and the basket cover their ends: they run from 94 to
  // 122, the skin reaches down to 98 and the basket starts at 118.
  return cutOut(
    110,
    150,
    [55, 146],
    () =>
      `<path d="M36 94L44 122M74 94L66 122" stroke="${ink}" stroke-width="4"/>` +
      outlined(`<path fill="${main}" d="${skin}"/>`, ink) +
      `<path fill="${stripe}" d="M55 4C70 20 74 70 64 98H46C36 70 40 20 55 4z"/><path fill="${dark}" d="M55 4C88 4 104 30 104 52C104 76 80 88 74 98H68C90 60 84 24 55 4z"/>` +
      `<path d="M20 36Q26 18 42 12" stroke="${light}" stroke-width="7" stroke-linecap="round" fill="none"/>` +
      outlined(`<path fill="${tones.wood.main}" d="M38 118H72L68 144H42z"/>`, ink) +
      `<path d="M40 126H70M42 135H69" stroke="${tones.wood.dark}" stroke-width="3"/>`,
  );
}
