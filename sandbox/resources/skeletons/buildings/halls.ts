/*
 * Turns a tier into a building of two parts: a still body, which is one string of SVG markup, and
 * a list of pieces that move by themselves. Helpers return fragments that are joined with plus,
 * and since SVG paints in order, a later fragment covers an earlier one, so the order of the joins
 * is part of the drawing. Coordinates are absolute, y grows downwards and the walls rest on the
 * shared ground line at 210. The tier is compared with 1 and 3 but not checked, and nothing is
 * kept between calls.
 */
import { blend, ink, type Tone, tones } from '../../pictures/look';
import { cutOut, outlined } from '../cut-outs';
import { awning, banner, beam, door, palisade, pane, post, roof, wall } from './masonry';
import { floats, glows, spreads, swings } from './motions';
import { type Building, board, fire, flag, ground, set, thing } from './parts';

// Where the tribe trades, fights and wonders.

/** A stall with a striped cloth above its goods. */
export function shop(tier: number): Building {
  // On tier 1 the roof sits straight on the stall, at 118. Higher tiers put a storey between: its
  // wall runs from 106 up to 74, and the roof starts at 82, so it overlaps the wall by 8 and no
  // gap shows.
  const upper =
    tier === 1
      ? roof(120, 118, 66, 72, tones.green)
      : wall(120, 106, 46, 32, 'logs') +
        roof(120, 82, 66, 54, tones.green) +
        pane(100, 96, 7) +
        pane(140, 96, 7);
  // The counter is 36 high on ground 210, so its top is at 174. The goods end between 174 and 178
  // and are joined before the counter, which hides up to 4 units of their feet and makes them
  // stand behind it.
  const goods =
    set('red-apple', 70, 176, 26) +
    set('honey-pot', 98, 177, 30) +
    set('pineapple', 128, 178, 34) +
    set('amphora', 158, 178, 32) +
    set('gem-stone', 178, 174, 20);
  // The awning comes after the storey, the posts and the counter because it has to cover the
  // joints: it spans 104 to 138, while the posts end at 122 and the storey at 106 or 118.
  return {
    body:
      upper +
      `<path fill="#5a3118" stroke="${ink}" stroke-width="5" d="M52 118H188V190H52z"/><path fill="#ffb84a" opacity=".35" d="M58 140H182V180H58z"/>` +
      post(48, ground, 88, 10) +
      post(192, ground, 88, 10) +
      goods +
      wall(120, ground, 78, 36, 'logs') +
      awning(120, 104, 94, 34, ['#fff8e6', '#5fbf35']) +
      (tier === 3 ? set('red-paper-lantern', 40, 176, 30) + set('red-paper-lantern', 200, 176, 30) : ''),
    moving: [
      thing('basket', 206, 214, 44),
      thing('package', 32, 214, 40),
      board('money-bag', 120, 196, 0.62),
      ...(tier > 1 ? [flag(120, 34, tones.green, true)] : []),
    ],
  };
}

/** A ring of stone arches. */
export function arena(tier: number): Building {
  // The sides rise by high minus wide and a half circle of radius wide closes the top, so high
  // must not be less than wide. For the entrance, 19 wide and 38 high at 214, the sides reach 195
  // and the crown 176.
  const opening = (x: number, y: number, wide: number, high: number) =>
    `<path fill="#4a2a3a" stroke="${ink}" stroke-width="3.5" d="M${x - wide} ${y}v${-high + wide}a${wide} ${wide} 0 0 1 ${2 * wide} 0v${high - wide}z"/>`;
  const { light, main, dark } = tones.parchment;
  const ring = outlined(
    `<path fill="${main}" d="M16 126Q16 100 120 96T224 126V192Q210 214 120 216T16 192z"/>`,
    ink,
  );
  const inside = `<ellipse cx="120" cy="122" rx="92" ry="21" fill="#b97f45" stroke="${ink}" stroke-width="4"/><ellipse cx="120" cy="128" rx="78" ry="14" fill="#f2d59a"/>`;
  const shade = `<path fill="${dark}" opacity=".7" d="M182 146Q214 140 224 126V192Q216 204 182 210z"/><path fill="${light}" opacity=".9" d="M16 126Q20 142 44 147V206Q20 198 16 192z"/>`;
  // The same curve is stroked twice, 9 wide in ink and then 5 wide in colour, which leaves a rim
  // of 2 on both sides. Change the two paths together.
  const belt = `<path d="M18 160Q60 178 120 178T222 160" stroke="${ink}" stroke-width="9" fill="none"/><path d="M18 160Q60 178 120 178T222 160" stroke="#e2563a" stroke-width="5" fill="none"/>`;
  // The feet follow the bulge of the ring, 198 at the outside and 206 further in. The gap between
  // 72 and 168 is left for the entrance, which is drawn last of the openings.
  const arches = [
    [40, 198, 10],
    [72, 206, 11],
    [168, 206, 11],
    [200, 198, 10],
  ].map(([x, y, wide]) => opening(x, y, wide, 28));
  const upper = [
    [36, 158, 8],
    [64, 166, 9],
    [94, 170, 9],
    [146, 170, 9],
    [176, 166, 9],
    [204, 158, 8],
  ].map(([x, y, wide]) => opening(x, y - 2, wide, 20));
  const flags = [
    flag(40, 104, tones.red, true),
    flag(120, 98, tones.blue, true),
    flag(200, 104, tones.red, true),
  ];
  // The floor is painted after the shade so that the shade does not darken it, and the openings
  // follow because they lie on the finished wall.
  return {
    body:
      ring +
      shade +
      inside +
      upper.join('') +
      belt +
      arches.join('') +
      opening(120, 214, 19, 38) +
      set('crossed-swords', 120, 178, 44),
    moving: [
      ...(tier === 1 ? flags : [...flags, flag(80, 100, tones.gold, true), flag(160, 100, tones.gold, true)]),
      ...(tier === 3 ? [fire(18, 212, 36), fire(222, 212, 36)] : []),
    ],
  };
}

/** A dish on a tower that listens for the eggs of far monsters. */
export function radar(tier: number): Building {
  // The point [62, 84] lies on the middle line of the foot, whose top runs from 54 to 70. The dish
  // is placed by it at 120, 100, on the plank between 98 and 110, and so rocks on its foot.
  const dish = cutOut(
    130,
    104,
    [62, 84],
    () =>
      outlined(`<path fill="${tones.wood.main}" d="M54 60h16l4 38H50z"/>`, ink) +
      outlined('<path fill="#e9f2ff" d="M8 18C30 74 84 84 122 46C104 18 44-6 8 18z"/>', ink) +
      '<path fill="#b9cbe8" d="M16 24C38 68 84 74 114 48C84 66 42 60 16 24z"/><path fill="#fff" opacity=".9" d="M26 20Q60 10 92 32Q56 22 30 30z"/>' +
      `<path d="M62 46L78 12" stroke="${ink}" stroke-width="8" stroke-linecap="round"/><path d="M62 46L78 12" stroke="#e3a565" stroke-width="4" stroke-linecap="round"/><circle cx="79" cy="11" r="8" fill="#ff5f4a" stroke="${ink}" stroke-width="3"/>`,
  );
  // One drawing serves for two waves. A wave lasts 1.1, so starts of 0.2 and 1.2 end at 1.3 and
  // 2.3, both within the round of 2.4; a start above 1.3 would run past its end.
  const waveOf = cutOut(
    90,
    90,
    [12, 78],
    () =>
      '<g fill="none" stroke="#fff" stroke-linecap="round" stroke-width="7"><path d="M22 44A34 34 0 0 1 46 68"/><path d="M26 18A60 60 0 0 1 72 64"/></g>',
  );
  // The wall ends at 168, or at 166 on tier 3, and the roof begins at 172, so both heights stay
  // covered. A wider hut needs a look at the roof's half width too, which is 72 or 80.
  const hut =
    tier === 3 ? wall(120, ground, 62, 44, 'stone') : wall(120, ground, 54, 42, tier === 1 ? 'clay' : 'logs');
  return {
    body:
      beam(64, ground, 104, 104, 9) +
      beam(176, ground, 136, 104, 9) +
      beam(76, 178, 164, 140, 6) +
      beam(164, 178, 76, 140, 6) +
      hut +
      roof(120, 172, tier === 1 ? 72 : 80, 38, tones.purple) +
      door(120, ground, 0.95) +
      pane(86, 192, 7) +
      pane(154, 192, 7) +
      `${outlined('<rect x="88" y="98" width="64" height="12" rx="4" fill="#c98d56"/>', ink)}`,
    moving: [
      { drawing: waveOf, x: 150, y: 40, motion: spreads(0.2), behind: true },
      { drawing: waveOf, x: 150, y: 40, motion: spreads(1.2), behind: true },
      { drawing: dish, x: 120, y: 100, motion: swings(9) },
      thing('egg', 198, 214, 46, swings(6)),
      ...(tier > 1 ? [thing('nest-with-eggs', 40, 214, 48)] : []),
    ],
  };
}

/** Three trials, one above the other. */
export function trialTower(tier: number): Building {
  // The ledge starts 7 above the wall and is 11 high, so it overlaps the wall by 4. The next step
  // stands at bottom minus high minus 6, one unit into the ledge: 210 - 50 - 6 gives 154, and 154
  // - 42 - 6 gives 106. Whoever changes a height must move the steps, panes, roof and flag above
  // it.
  const step = (bottom: number, half: number, high: number, cloth: Tone) =>
    wall(120, bottom, half, high, 'stone') +
    outlined(
      `<rect x="${120 - half - 5}" y="${bottom - high - 7}" width="${2 * half + 10}" height="11" rx="4" fill="#e2dccf"/>`,
      ink,
    ) +
    banner(120 - half * 0.58, bottom - high + 8, high * 0.55, cloth, 7) +
    banner(120 + half * 0.58, bottom - high + 8, high * 0.55, cloth, 7);
  // Used twice with opposite signs for the sideways way, 16 and -18, so the two clouds drift
  // against each other.
  const mist = cutOut(
    96,
    34,
    [48, 17],
    () =>
      '<path fill="#fff" opacity=".9" d="M10 28a9 9 0 0 1 2-17 14 14 0 0 1 24-5 16 16 0 0 1 27 2 12 12 0 0 1 21 8 7 7 0 0 1 0 12z"/>',
  );
  return {
    body:
      step(ground, 52, 50, tones.green) +
      door(120, ground, 1) +
      step(154, 40, 42, tones.blue) +
      pane(120, 136, 8) +
      step(106, 29, 34, tones.orange) +
      pane(120, 92, 7) +
      roof(120, 70, 46, 56, tones.purple),
    moving: [
      flag(120, 20, tones.purple, true),
      { drawing: mist, x: 66, y: 112, motion: floats(2, 0, 16) },
      { drawing: mist, x: 186, y: 152, motion: floats(3, 0, -18) },
      ...(tier > 1 ? [fire(52, 214, 38), fire(188, 214, 38)] : [thing('hourglass-not-done', 190, 214, 42)]),
    ],
  };
}

/** A platform on stilts from which one sees the ocean. */
export function lookout(tier: number): Building {
  // Eight rungs, 12 apart, from 200 up to 116, which keeps them between the ends of the rails at
  // 210 and 104.
  const rungs = Array.from({ length: 8 }, (_, i) => `M112 ${200 - i * 12}H132`).join('');
  // No fill has to be switched off here, since each stretch is a single straight line and encloses
  // nothing.
  const ladder = `<path d="M112 210V104M132 210V104${rungs}" stroke="${ink}" stroke-width="8"/><path d="M112 210V104M132 210V104${rungs}" stroke="#e3a565" stroke-width="4"/>`;
  const glass = cutOut(
    70,
    34,
    [14, 24],
    () =>
      `${outlined(`<path fill="${tones.gold.main}" d="M6 18L50 6L54 18L10 30z"/><path fill="${tones.wood.main}" d="M48 3L62 0L66 18L54 22z" transform="translate(0 3)"/>`, ink)}`,
  );
  // The plank covers 106 to 119 and is joined after the posts and the palisade, so it hides the
  // lower 6 units of the pointed logs, which end at 112.
  return {
    body:
      beam(66, ground, 82, 108, 10) +
      beam(174, ground, 158, 108, 10) +
      beam(72, 180, 164, 138, 6) +
      beam(168, 180, 76, 138, 6) +
      ladder +
      post(78, 104, 46, 8) +
      post(162, 104, 46, 8) +
      palisade(66, 174, 112, 22) +
      outlined('<rect x="60" y="106" width="120" height="13" rx="4" fill="#c98d56"/>', ink) +
      roof(120, 60, 66, 46, tier === 3 ? tones.gold : tones.green),
    moving: [
      { drawing: glass, x: 148, y: 84, motion: swings(6) },
      flag(120, 20, tones.green, true),
      thing('potted-plant', 198, 214, 44),
      thing('scroll', 40, 212, 36),
    ],
  };
}

/** A temple for things of old. */
export function relics(tier: number): Building {
  const { light, main, dark } = { light: '#fffdf2', main: '#efe6d2', dark: '#c9b994' };
  const slab = (y: number, half: number) =>
    outlined(
      `<rect x="${120 - half}" y="${y}" width="${2 * half}" height="13" rx="4" fill="${main}"/>`,
      ink,
    ) +
    `<rect x="${120 - half + 3}" y="${y + 1}" width="${2 * half - 6}" height="4" rx="2" fill="${light}"/>`;
  // The shaft runs from 112 to 188. The capital reaches down to 114 and the upper slab begins at
  // 186, so both ends are overlapped by 2.
  const pillar = (x: number) =>
    outlined(`<path fill="${main}" d="M${x - 9} 188V112H${x + 9}V188z"/>`, ink) +
    `<path fill="${dark}" opacity=".7" d="M${x + 3} 112h6v76h-6z"/><path d="M${x - 4} 118V184" stroke="${light}" stroke-width="4"/>` +
    outlined(`<rect x="${x - 13}" y="104" width="26" height="10" rx="3" fill="${tones.gold.main}"/>`, ink);
  // The first string from blend goes into the markup by itself and the second is the fill of the
  // shape, so the two belong in the same drawing.
  const crystal = cutOut(56, 72, [28, 36], () => {
    const [definition, fill] = blend('#d6fff8', '#2fb4d8');
    return `${definition}${outlined(`<path fill="${fill}" d="M28 4L50 26L28 68L6 26z"/>`, '#0f4f74')}<path fill="#fff" opacity=".7" d="M28 4L18 26L6 26zM28 4L38 26L18 26z"/><path fill="#1c86b4" opacity=".4" d="M38 26H50L28 68z"/>`;
  });
  // The circle finds its gradient by id, so the name in the url must match. Ids hold for a whole
  // SVG document, not just for this drawing.
  const halo = cutOut(
    130,
    130,
    [65, 65],
    () =>
      '<radialGradient id="halo"><stop stop-color="#c9fff4" stop-opacity=".95"/><stop offset="1" stop-color="#6fe0f0" stop-opacity="0"/></radialGradient><circle cx="65" cy="65" r="64" fill="url(#halo)"/>',
  );
  // The gable peaks at 58 on tier 1 and at 46 above that. The flag stands at 50 and comes only
  // with the higher gable, where its foot is hidden; over the low one it would hang 8 units in the
  // air.
  return {
    body:
      `<path fill="#3b4f7c" d="M52 110H188V190H52z"/>` +
      pillar(52) +
      pillar(188) +
      pillar(86) +
      pillar(154) +
      outlined(`<path fill="${tones.gold.main}" d="M22 104L120 ${tier === 1 ? 58 : 46}L218 104z"/>`, ink) +
      `<path fill="${tones.gold.light}" d="M46 98L120 64L194 98z" opacity=".8"/>` +
      set('eye', 120, 98, 30) +
      slab(186, 84) +
      slab(198, 98) +
      (tier === 3 ? set('amphora', 24, 214, 42) + set('amphora', 216, 214, 42) : ''),
    moving: [
      {
        drawing: halo,
        x: 120,
        y: 150,
        motion: glows,
      },
      { drawing: crystal, x: 120, y: 148, motion: floats(7) },
      ...(tier > 1 ? [flag(120, 50, tones.gold, true)] : []),
    ],
  };
}
