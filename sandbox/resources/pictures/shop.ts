/*
 * Builds the shop's pictures as SVG markup joined from strings: a market backdrop, a shelf,
 * plates, a star, a stamp and awnings. The drawing functions go to picture or stretching together
 * with a size, so the coordinates inside them must suit that size. pictures() files the results
 * under names that begin with shop/. SVG paints in the order of the text, so backings and shadows
 * come before what covers them.
 */
import { blend, box, cream, ink, slab, sticker, type Tone, tones } from './look';
import { chance } from './nature';
import { type Picture, type Pictures, picture, stretching } from './picture';

const [width, height] = [1400, 640];

/** A market under an evening sky of lanterns, with stalls on both sides. */
function market(): string {
  const [boards, wall] = blend('#8a5a8f', '#e0895c');
  const [planks, floor] = blend('#c98a50', '#8a5228');
  const next = chance(31);
  const lines = Array.from({ length: 29 }, (_, i) => `M${i * 50} 0V470`).join('');
  // The floor's lines fan out to give depth, 90 apart at the top and 170 at the bottom. For i = 8
  // the line is upright at 700; for i = 9 it runs from 790 to 870.
  const cracks = Array.from(
    { length: 17 },
    (_, i) => `M${700 + (i - 8) * 90} 470L${700 + (i - 8) * 170} 640`,
  ).join('');
  const lantern = (x: number, y: number, size: number) =>
    `<circle cx="${x}" cy="${y + size / 2}" r="${size * 1.1}" fill="#ffd76a" opacity=".2"/>${sticker('red-paper-lantern', x - size / 2, y, size, ink, 2.5)}`;
  const rope = `<path d="M0 60Q175 130 350 70T700 70T1050 70T1400 60" fill="none" stroke="${ink}" stroke-width="5"/>`;
  const lanterns = Array.from({ length: 9 }, (_, i) => lantern(70 + i * 158, 78 + 14 * next(), 46)).join('');
  // Things stand 56 apart with their feet at y, and the board grows with their number: three of
  // them make 3 * 56 + 16 = 184.
  const shelf = (x: number, y: number, things: readonly string[]) =>
    `${things.map((name, i) => sticker(name, x + 6 + i * 56, y - 50, 50, ink, 2.5)).join('')}${box(x - 8, y - 2, things.length * 56 + 16, 15, 6, `fill="#c98d56" stroke="${ink}" stroke-width="4"`)}`;
  const thing = (name: string, x: number, y: number, size: number) =>
    `<ellipse cx="${x + size / 2}" cy="${y + size - 2}" rx="${size / 2}" ry="${size / 10}" fill="#000" opacity=".2"/>${sticker(name, x, y, size, ink, 3)}`;
  // The wall ends at 480 but the floor starts at 470, so the floor has to follow the wall; the
  // beam from 462 to 480 then hides the seam. What stands on the floor comes last.
  return (
    `${boards}${planks}<path d="M0 0H${width}V480H0Z" fill="${wall}"/><path d="${lines}" stroke="${ink}" stroke-width="4" opacity=".14"/>${rope}${lanterns}` +
    shelf(24, 260, ['honey-pot', 'amphora', 'teapot']) +
    shelf(24, 370, ['crystal-ball', 'bell', 'gem-stone']) +
    shelf(1200, 260, ['potted-plant', 'scroll', 'basket']) +
    shelf(
      1200,
      370,
      ['jar', 'old-key', 'compass'].filter((name) => name !== 'jar'),
    ) +
    `<path d="M0 470H${width}V640H0Z" fill="${floor}"/><path d="${cracks}" stroke="#6b3f1f" stroke-width="4" opacity=".4"/><path d="M0 462H${width}V480H0Z" fill="#7f4a26" stroke="${ink}" stroke-width="4"/>` +
    thing('raccoon', 262, 470, 138) +
    thing('money-bag', 226, 560, 62) +
    thing('package', 1090, 500, 110) +
    thing('balance-scale', 1230, 500, 110)
  );
}

/** Cloth in stripes over a stall, with a wavy edge. */
function awning({ light, main, dark, line }: Tone): Picture {
  // The width must be a multiple of the stripe for the flaps to fill it. 760 / 40 = 19 is odd, so
  // both ends show the main colour.
  const [wide, stripe] = [760, 40];
  return picture(wide, 64, () => {
    const flap = (i: number, colour: string) =>
      `<path d="M${i * stripe} 8H${(i + 1) * stripe}V44A${stripe / 2} 16 0 0 1 ${i * stripe} 44Z" fill="${colour}" stroke="${line}" stroke-width="3"/>`;
    const flaps = Array.from({ length: wide / stripe }, (_, i) => flap(i, i % 2 ? cream : main)).join('');
    return (
      `<path d="M4 46H${wide - 4}V56H4Z" fill="#2b1206" opacity=".25"/>${flaps}<path d="M0 34H${wide}V44H0Z" fill="${dark}" opacity=".16"/>` +
      `${box(1, 2, wide - 2, 13, 6, `fill="${tones.wood.main}" stroke="${ink}" stroke-width="3"`)}<path d="M10 6H${wide - 10}" stroke="${light}" stroke-width="2.5" opacity=".6"/>`
    );
  });
}

/** The board that goods stand on. What lies above it is free. */
function shelf(): string {
  // The boxes overlap and the later cover the earlier. What stays in sight is light from 46 to 48,
  // main to 52, dark to 56 and ink to 58, with the shadow below.
  const { light, main, dark } = tones.wood;
  return (
    box(0, 46, 64, 18, 0, 'fill="#2b1206" opacity=".25"') +
    box(0, 44, 64, 14, 0, `fill="${ink}"`) +
    box(0, 46, 64, 10, 0, `fill="${dark}"`) +
    box(0, 46, 64, 6, 0, `fill="${main}"`) +
    box(0, 46, 64, 2, 0, `fill="${light}"`)
  );
}

/** A star that catches the eye. */
function badge(): string {
  const { main, dark, line } = tones.red;
  const points = Array.from({ length: 28 }, (_, i) => {
    // Even points lie 31 from the centre and odd ones 26, which makes 14 tips. Point 0 falls on
    // 32.0 1.0, straight up, and point 7 on 58.0 32.0, to the right.
    const [angle, length] = [(i * Math.PI) / 14, i % 2 ? 26 : 31];
    return `${(32 + length * Math.sin(angle)).toFixed(1)} ${(32 - length * Math.cos(angle)).toFixed(1)}`;
  });
  const star = `M${points.join('L')}Z`;
  return `<path d="${star}" fill="${dark}" stroke="${line}" stroke-width="3" stroke-linejoin="round"/><circle cx="32" cy="31" r="24" fill="${main}"/>`;
}

/** A stamp without its word. */
function soldOut(): string {
  return (
    box(2, 2, 136, 48, 12, `fill="${cream}" opacity=".92"`) +
    box(4, 4, 132, 44, 10, `fill="none" stroke="${tones.red.dark}" stroke-width="5"`) +
    box(10, 10, 120, 32, 6, `fill="none" stroke="${tones.red.dark}" stroke-width="2"`)
  );
}

/** The cloth of each shop, by the server's number of it. */
const cloths: Tone[] = [
  tones.gold,
  tones.green,
  tones.red,
  tones.orange,
  tones.blue,
  tones.steel,
  tones.steel,
  tones.purple,
];

/**
 * A tone's place in cloths becomes the number in the name, from awning_0 in gold to awning_7 in
 * purple, so moving an entry recolours other shops.
 */
export function pictures(): Pictures {
  return {
    'shop/market': picture(width, height, market),
    'shop/shelf': stretching(64, 64, 8, 24, shelf),
    'shop/price': stretching(120, 40, 20, 16, () => slab(120, 40, 14, tones.bark)),
    'shop/badge': picture(64, 64, badge),
    'shop/sold_out': stretching(140, 52, 20, 20, soldOut),
    ...Object.fromEntries(cloths.map((tone, shop) => [`shop/awning_${shop}`, awning(tone)])),
  };
}
