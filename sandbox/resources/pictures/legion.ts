import { banner, beam, palisade, post } from '../skeletons/buildings/masonry';
import { icon } from './items';
import { blend, box, ink, sticker, tones } from './look';
import { cloud, hills, mountain, pine, sky } from './nature';
import { type Pictures, picture, stretching } from './picture';

// The home of a legion: a long hall of wood, and the signs of what its members do there.

const [width, height] = [1400, 640];

/** The hall in the evening: trophies and banners in the light of lanterns. */
function hall(): string {
  const [timber, wall] = blend('#8f5227', '#b9713a');
  const [boards, floor] = blend('#a5622f', '#6d3a1a');
  const logs = Array.from({ length: 11 }, (_, i) => `M0 ${60 + i * 42}H${width}`).join('');
  const planks = Array.from(
    { length: 19 },
    (_, i) => `M${700 + (i - 9) * 80} 500L${700 + (i - 9) * 150} ${height}`,
  ).join('');
  const lantern = (x: number) =>
    `<circle cx="${x}" cy="160" r="150" fill="#ffd76a" opacity=".13"/><circle cx="${x}" cy="160" r="80" fill="#ffd76a" opacity=".22"/>` +
    `<path d="M${x} 0V130" stroke="${ink}" stroke-width="6"/>${sticker('red-paper-lantern', x - 38, 118, 76, ink, 3)}`;
  const pillar = (x: number) =>
    post(x, 520, 520, 34) + beam(x, 110, x + 66, 44, 15) + beam(x, 110, x - 66, 44, 15);
  return (
    `${timber}${boards}<path d="M0 0H${width}V500H0Z" fill="${wall}"/>` +
    `<path d="${logs}" stroke="#6b3818" stroke-width="5" opacity=".55"/><path d="${logs}" transform="translate(0 5)" stroke="#e0a066" stroke-width="2.5" opacity=".4"/>` +
    `<path d="M0 500H${width}V${height}H0Z" fill="${floor}"/><path d="${planks}" stroke="#4f2810" stroke-width="4" opacity=".5"/>` +
    box(-10, 488, width + 20, 20, 4, `fill="#7a4320" stroke="${ink}" stroke-width="4"`) +
    box(-10, 30, width + 20, 26, 4, `fill="#8d5226" stroke="${ink}" stroke-width="4"`) +
    [330, 1070].map((x) => banner(x, 56, 250, tones.red, 40)).join('') +
    [250, 700, 1150].map(lantern).join('') +
    [150, 1250].map(pillar).join('') +
    sticker('shield', 40, 200, 84, ink, 4) +
    sticker('bow-and-arrow', 1280, 200, 84, ink, 4) +
    sticker('amphora', 20, 420, 110, ink, 4) +
    sticker('long-drum', 1280, 425, 105, ink, 4)
  );
}

/** What an entry of the hall stands on: a sign of wood that hangs from the beam above. */
function entry() {
  const { light, main, dark, line } = tones.wood;
  return stretching(
    120,
    112,
    24,
    24,
    () =>
      box(2, 6, 116, 104, 20, 'fill="#1d0c04" opacity=".35"') +
      box(2, 1, 116, 104, 20, `fill="${line}"`) +
      box(5, 4, 110, 98, 17, `fill="${light}"`) +
      box(7, 7, 106, 95, 15, `fill="${main}"`) +
      box(12, 72, 96, 26, 11, `fill="${dark}"`),
  );
}

/** The legion's base outside, where the boss comes in the evening. */
function base(): string {
  const [wide, high] = [460, 136];
  return (
    `<clipPath id="card">${box(5, 5, wide - 10, high - 12, 15, '')}</clipPath>` +
    box(0, 3, wide, high - 3, 20, 'fill="#1d0c04" opacity=".35"') +
    box(0, 0, wide, high - 3, 20, `fill="${ink}"`) +
    `<g clip-path="url(#card)">${sky(wide, high, ['#5b3a86', '#e0677a', '#ffc27a'])}` +
    cloud(330, 34, 0.4) +
    mountain(352, 104, 0.5, '#8d5c93') +
    hills(wide, high, 84, 8, 5, ['#7f9a4c', '#4f7436']) +
    [170, 206, 424, 450].map((x, i) => pine(x, 108 + (i % 2) * 6, 0.5)).join('') +
    palisade(-6, wide + 6, 140, 26) +
    `</g>${sticker('ogre', 18, 14, 104, ink, 4)}` +
    box(3, 3, wide - 6, high - 9, 17, `fill="none" stroke="${tones.wood.main}" stroke-width="5"`)
  );
}

export function pictures(): Pictures {
  const signs = {
    techs: 'alembic',
    tasks: 'clipboard',
    help: 'handshake',
    shop: 'shopping-bags',
    manage: 'gear',
    edit: 'pencil',
    // What it takes to run the legion, by the last digits of the right.
    right_1: 'inbox-tray',
    right_8: 'bookmark-tabs',
    right_9: 'triangular-flag',
    right_10: 'name-badge',
    right_12: 'bomb',
    right_13: 'door',
    right_19: 'scroll',
    right_20: 'trophy',
  };
  return {
    ...Object.fromEntries(Object.entries(signs).map(([name, motif]) => [`legion/${name}`, icon(motif)])),
    'legion/members': picture(
      80,
      80,
      () => sticker('troll', 4, 8, 44) + sticker('prince', 32, 8, 44) + sticker('person-elf', 15, 22, 52),
    ),
    'legion/hall': picture(width, height, hall),
    'legion/base': picture(460, 136, base),
    'legion/entry': entry(),
  };
}
