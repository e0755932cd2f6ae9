/*
 * Makes the signs and buttons around a battle by laying a motif over a disc or a slab, with one
 * picture for each state of a switch.
 */
import { ink, slab, sticker, type Tone, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** What stands around the field of a battle. */
export function pictures(): Pictures {
  return {
    'battle/energy': picture(48, 48, () => disc(tones.blue) + sticker('high-voltage', 9, 9, 30)),
    'battle/cost': picture(48, 48, () => disc(tones.blue)),
    'battle/fallen': picture(56, 56, () => sticker('skull', 5, 5, 46)),
    'battle/auto_off': button(tones.clay, sticker('robot', 17, 11, 42)),
    'battle/auto_on': button(tones.green, sticker('robot', 17, 11, 42)),
    'battle/speed_1': button(tones.clay, arrows(30)),
    'battle/speed_2': button(tones.orange, arrows(20, 40)),
    'battle/retreat': button(tones.clay, sticker('person-running', 17, 9, 42)),
    'battle/place': picture(116, 44, place),
    'battle/clock': picture(104, 64, () => slab(104, 64, 22, tones.wood)),
  };
}

/** Where a monster of the team can stand. */
function place(): string {
  // Drawn twice, the wide dark rim leaves 2 units on both sides of the pale one. The fill is laid
  // twice as well, so a quarter of opacity adds up to about .44.
  const rim = (colour: string, width: number) =>
    `<ellipse cx="58" cy="22" rx="52" ry="17" fill="#fff8e6" fill-opacity=".25" stroke="${colour}" stroke-width="${width}"/>`;
  const plus = 'M58 13V31M42 22H74';
  return (
    rim(ink, 7) +
    rim('#fff8e6', 3) +
    `<path d="${plus}" stroke="${ink}" stroke-width="11" stroke-linecap="round"/>` +
    `<path d="${plus}" stroke="#fff8e6" stroke-width="6" stroke-linecap="round"/>`
  );
}

/**
 * The largest circle comes first; the smaller ones leave rings 3 units wide.
 */
function disc({ light, main }: Tone): string {
  const circle = (radius: number, colour: string) =>
    `<circle cx="24" cy="24" r="${radius}" fill="${colour}"/>`;
  return circle(23, ink) + circle(20, light) + circle(17, main);
}

function button(tone: Tone, sign: string): Picture {
  return picture(76, 76, () => slab(76, 76, 26, tone) + sign);
}

/** One arrow to the right at each of these places. */
function arrows(...places: number[]): string {
  // An arrow is 18 wide, so arrows(30) covers 30 to 48 and arrows(20, 40) covers 20 to 58, both
  // centred on 39. All arrows share one path: the whole dark outline is painted before any pale
  // filling and cannot cover a neighbour.
  const path = places.map((x) => `M${x} 20L${x + 18} 33L${x} 46Z`).join('');
  return (
    `<path d="${path}" fill="${ink}" stroke="${ink}" stroke-width="9" stroke-linejoin="round"/>` +
    `<path d="${path}" fill="#fff8e6" stroke="#fff8e6" stroke-width="2.500" stroke-linejoin="round"/>`
  );
}
