/*
 * Turns a tier into a building with two parts: a still body, which is one string of SVG, and a
 * list of moving drawings, each with its place and motion. Pieces from masonry and a few paths
 * drawn here are joined in order, and what comes later in the string is painted over what comes
 * before. So halls and towers at the back go first, and doors and signs go near the end. Where a
 * function tests for tiers 1 and 2, its last return serves whatever number is left. Nothing is
 * kept between calls.
 */
import { ink, type Tone, tones } from '../../pictures/look';
import { cutOut, motifCutOut, outlined } from '../cut-outs';
import {
  banner,
  beam,
  boulder,
  dome,
  door,
  logPile,
  palisade,
  pane,
  post,
  roof,
  tusk,
  wall,
} from './masonry';
import { floats, spins, spreads, swings } from './motions';
import { type Building, board, fire, flag, ground, type Moving, set, smoke, thing, vapour } from './parts';

// What the tribe lives on: these buildings grow with their level, in three tiers.

/** The hall of the tribe behind its arch of tusks. */
export function mainCity(tier: number): Building {
  // The tusks stand 46 to either side of the middle line, x 120. Each tier puts them last in its
  // body, so they are painted over the walls.
  const gateway = tusk(74, ground + 2, 0.9, -1) + tusk(166, ground + 2, 0.9, 1);
  // The two poles mirror each other about x 120 and cross. They go first in the body of tier 1, so
  // the roof is painted over them.
  const poles = beam(106, 74, 132, 40, 6) + beam(134, 74, 108, 40, 6);
  if (tier === 1) {
    return {
      body:
        poles +
        wall(120, ground, 62, 50, 'clay') +
        roof(120, 168, 94, 102, tones.red) +
        door(120, ground, 1.1) +
        pane(84, 188) +
        pane(156, 188) +
        gateway,
      moving: [...smoke(150, 92), board('crown', 120, 122)],
    };
  }
  if (tier === 2) {
    return {
      body:
        wall(120, 128, 42, 34, 'logs') +
        roof(120, 100, 64, 70, tones.red) +
        pane(102, 116, 7) +
        pane(138, 116, 7) +
        wall(120, ground, 78, 56, 'logs') +
        roof(120, 160, 102, 42, tones.red) +
        banner(58, 164, 34, tones.blue) +
        banner(182, 164, 34, tones.blue) +
        door(120, ground, 1.15) +
        gateway,
      moving: [flag(120, 36, tones.red, true), board('crown', 120, 146, 0.9)],
    };
  }
  // Called for x 36 and 204, which lie 84 to either side of the middle. The towers go between the
  // upper hall and the front hall, so the front hall covers them where they meet.
  const tower = (x: number) =>
    wall(x, ground, 22, 98, 'stone') +
    roof(x, 116, 33, 56, tones.gold) +
    pane(x, 146, 7) +
    banner(x, 160, 32, tones.blue);
  return {
    body:
      wall(120, 122, 42, 40, 'stone') +
      roof(120, 88, 64, 64, tones.red) +
      pane(102, 108, 7) +
      pane(138, 108, 7) +
      tower(36) +
      tower(204) +
      wall(120, ground, 68, 62, 'stone') +
      roof(120, 152, 86, 40, tones.red) +
      door(120, ground, 1.2) +
      gateway,
    moving: [
      flag(120, 28, tones.gold, true),
      flag(36, 64, tones.red, true),
      flag(204, 64, tones.red, true),
      board('crown', 120, 138, 0.9),
    ],
  };
}

/** Tents and targets behind a fence of logs. */
export function trainingCamp(tier: number): Building {
  // A tent is a triangle with its tip at `high` above the ground and its foot `half` to each side
  // of x. All other measures are fractions of these two, so a tent of any size keeps its looks.
  const tent = (x: number, half: number, high: number) => {
    const top = ground - high;
    // The numbers `from` and `to` are shares of `half`, from -1 at the left foot to 1 at the
    // right. With x 120 and half 78, 0.42 to 0.72 gives a foot from 152.76 to 176.16. As the
    // stripe shares the tip of the tent, it stays on the cloth as long as both shares lie within
    // -1 and 1.
    const stripe = (from: number, to: number, colour: string) =>
      `<path fill="${colour}" d="M${x} ${top}L${x + half * from} ${ground}H${x + half * to}z"/>`;
    // The poles come first so that the cloth covers their lower ends. Stripes follow the outlined
    // cloth, because an outline painted after them would cut across them, and the dark opening
    // with its turned-back flap lies on top.
    return (
      beam(x - 9, top - 12, x + 4, top + 8, 5) +
      beam(x + 9, top - 12, x - 4, top + 8, 5) +
      outlined(`<path fill="#ffa23a" d="M${x} ${top}L${x + half} ${ground}H${x - half}z"/>`, ink) +
      stripe(-0.72, -0.42, '#fff3d6') +
      stripe(0.42, 0.72, '#fff3d6') +
      stripe(0.72, 1, '#d9741c') +
      `<path fill="#54270f" stroke="${ink}" stroke-width="3" stroke-linejoin="round" d="M${x} ${top + high * 0.34}L${x + half * 0.34} ${ground}H${x - half * 0.34}z"/><path fill="#ffc56a" stroke="${ink}" stroke-width="3" stroke-linejoin="round" d="M${x} ${top + high * 0.34}L${x - half * 0.34} ${ground}H${x - half * 0.6}z"/>`
    );
  };
  // Made once for all tiers. The higher ones copy it with another x, so drawing, size and swing
  // stay the same.
  const target = thing('bullseye', 196, 212, 56, swings(5));
  if (tier === 1)
    return {
      body: palisade(14, 72, ground, 40) + palisade(170, 228, ground, 40) + tent(120, 78, 104),
      moving: [target, ...smoke(124, 92)],
    };
  if (tier === 2) {
    return {
      body:
        palisade(8, 232, ground - 8, 60) +
        tent(72, 56, 108) +
        tent(156, 66, 134) +
        set('crossed-swords', 156, 116, 34),
      moving: [flag(156, 74, tones.red, true), thing('long-drum', 26, 212, 44), { ...target, x: 212 }],
    };
  }
  const side = (x: number) => wall(x, ground, 24, 86, 'stone') + palisade(x - 26, x + 26, 130, 20);
  return {
    body:
      wall(120, ground - 6, 84, 66, 'stone') +
      palisade(40, 200, 142, 18) +
      tent(120, 72, 150) +
      side(32) +
      side(208) +
      set('crossed-swords', 120, 104, 38) +
      banner(32, 140, 36, tones.orange, 11) +
      banner(208, 140, 36, tones.orange, 11),
    moving: [flag(120, 56, tones.red, true), thing('long-drum', 66, 214, 44), { ...target, x: 178 }],
  };
}

/** A cave with bars before it. */
export function dungeon(tier: number): Building {
  const rock: Tone = { light: '#b9b3c9', main: '#8d87a3', dark: '#5f5a78', line: ink };
  // The second path is the lit part within the first. The darker side and the cracks are added
  // afterwards in the dark tone of the same rock, so a new colour for `rock` changes them as well.
  const mound =
    boulder(
      'M14 212L24 158L52 116L96 84L142 80L186 108L214 154L228 212z',
      'M24 158L52 116L96 84L142 80L118 104L84 118L58 150z',
      rock,
    ) +
    `<path fill="${rock.dark}" opacity=".45" d="M186 108L214 154L228 212H182L196 160z"/><path d="M44 176L60 168M170 128L184 138M36 196L50 192M186 182L200 176" stroke="${rock.dark}" stroke-width="4" stroke-linecap="round"/>`;
  // Each bar is one line drawn twice: 8 wide in ink, then 4 wide in grey, which leaves an edge of
  // 2 on both sides.
  const bars = [98, 113, 128, 143].map(
    (x) =>
      `<path d="M${x} 142V210" stroke="${ink}" stroke-width="8"/><path d="M${x} 142V210" stroke="#b9c3d6" stroke-width="4"/>`,
  );
  // Painted from the back to the front: the dark hole, a faint glow within it, the bars, and last
  // the crossbar that runs over them.
  const mouth = `<path fill="#2a1630" stroke="${ink}" stroke-width="5" stroke-linejoin="round" d="M80 212V166A40 40 0 0 1 160 166V212z"/><path fill="#ff9a3c" opacity=".3" d="M94 212V170A26 26 0 0 1 146 170V212z"/>${bars.join('')}<path d="M82 174H158" stroke="${ink}" stroke-width="9"/><path d="M82 174H158" stroke="#9aa5bd" stroke-width="5"/>`;
  const frame = beam(76, 208, 78, 136, 11) + beam(164, 208, 162, 136, 11) + beam(66, 132, 174, 132, 12);
  if (tier === 1)
    return {
      body: mound + mouth + set('skull', 120, 138, 46),
      moving: [fire(46, 214, 34), thing('bone', 196, 214, 34)],
    };
  if (tier === 2) {
    return {
      body:
        mound +
        mouth +
        frame +
        palisade(4, 48, ground + 2, 46) +
        palisade(192, 236, ground + 2, 46) +
        set('skull', 120, 140, 52),
      moving: [fire(62, 148, 34), fire(178, 148, 34), flag(142, 84, tones.purple, true)],
    };
  }
  // The keep goes before the mound in the body. Its foot is at y 100 while the hill reaches up to
  // about 82 there, so the rock hides the foot and the keep seems to stand behind it.
  const keep = wall(120, 100, 36, 44, 'stone') + roof(120, 62, 50, 44, tones.purple) + pane(120, 82, 8);
  const side = (x: number) => wall(x, ground, 22, 78, 'stone') + roof(x, 136, 32, 44, tones.steel);
  return {
    body:
      keep +
      mound +
      mouth +
      frame +
      side(35) +
      side(205) +
      set('skull', 120, 140, 54) +
      set('chains', 60, 176, 32) +
      set('chains', 180, 176, 32),
    moving: [fire(66, 146, 32), fire(174, 146, 32), flag(120, 24, tones.purple, true)],
  };
}

/** Sunflowers with faces in a bed of planks. */
export function sunflowers(tier: number): Building {
  const bed = `<path fill="#7a4a26" stroke="${ink}" stroke-width="4" d="M44 196Q120 186 196 196L190 206H50z"/>${palisade(40, 200, ground + 4, 14)}`;
  // Every flower shares the foot line y 204 and the same swing. The number `start` differs from
  // flower to flower and goes straight to `swings`.
  const flower = (x: number, size: number, alive: boolean, start: number): Moving => ({
    drawing: motifCutOut(alive ? 'living-sunflower' : 'sunflower', size),
    x,
    y: 204,
    motion: swings(4, start),
    behind: true,
  });
  // The order matters, because the tier takes flowers from the front of this list: none at tier 1,
  // the right one at tier 2, both at tier 3. Tiers must start at 1, since a tier of 0 would make
  // it slice(0, -1) and bring one flower back.
  const small = [flower(182, 96, false, 0.5), flower(62, 92, false, 0.9)];
  const bee: Moving = {
    drawing: motifCutOut('honeybee', 30, { pivot: [0.5, 0.5] }),
    x: 190,
    y: 78,
    motion: floats(18, 14),
  };
  const glow: Moving = {
    drawing: motifCutOut('sparkles', 40, { dark: '#a5610a', pivot: [0.5, 0.5] }),
    x: 54,
    y: 70,
    motion: spreads(0.4),
  };
  // The big flower grows by 10 with each tier: 136, 146, 156.
  return {
    body: bed,
    moving: [
      ...small.slice(0, tier - 1),
      flower(120, 126 + 10 * tier, true, 0),
      ...(tier > 1 ? [bee] : []),
      ...(tier > 2 ? [glow] : []),
    ],
  };
}

/** A saw under a roof of planks, and logs waiting for it. */
export function lumberYard(tier: number): Building {
  // The pivot is the centre of the disc, so the blade turns on its axle. The tips of the teeth
  // reach 32 from there, and with an outline of 2.5 they end at 34.5, just inside the cut-out's
  // 35. The feet of the teeth lie within the disc's radius of 25, so no gap shows between them.
  const blade = cutOut(70, 70, [35, 35], () => {
    const teeth = Array.from(
      { length: 14 },
      (_, i) => `<path d="M35 3L43 12H31z" transform="rotate(${(i * 360) / 14} 35 35)"/>`,
    );
    return `${outlined(`<g fill="#c9d3e4">${teeth.join('')}<circle cx="35" cy="35" r="25"/></g>`, ink)}<circle cx="35" cy="35" r="21" fill="#e9eff8"/><path d="M20 28A16 16 0 0 1 34 18" stroke="#fff" stroke-width="5" stroke-linecap="round" fill="none"/><circle cx="35" cy="35" r="6" fill="#e2563a" stroke="${ink}" stroke-width="3"/>`;
  });
  const { light, main, dark } = tones.wood;
  // Six slanting boards fill a width of 2 * half around x 112. With half 78 each is 26 wide.
  const planks = (top: number, half: number) => {
    const boards = Array.from({ length: 6 }, (_, i) => {
      const step = (2 * half) / 6;
      const x = 112 - half + i * step;
      // The lengths run 38, 41, 44 and start again, which gives the ragged lower edge. The shadow
      // below ends at 28 + 10 = 38, the length of the shortest board, so it does not hang below
      // any of them.
      return `<path fill="${i % 2 ? main : light}" d="M${x + 8} ${top}h${step}l-6 ${38 + (i % 3) * 3}h${-step}z"/>`;
    });
    return (
      outlined(boards.join(''), ink) +
      `<path fill="${dark}" opacity=".3" d="M${112 - half + 4} ${top + 28}h${2 * half}l-2 10h${-2 * half}z"/>`
    );
  };
  const bench = `${outlined(`<rect x="52" y="176" width="120" height="14" rx="5" fill="${main}"/>`, ink)}${post(64, ground, 22, 9)}${post(158, ground, 22, 9)}`;
  // The log lies from y 154 to 178 and the bench begins at 176, so they overlap by 2 and no gap
  // shows. Its left end is at x 92, where the blade turns.
  const log = `${outlined('<rect x="92" y="154" width="86" height="24" rx="11" fill="#8a552c"/>', ink)}<circle cx="168" cy="166" r="10" fill="#f0c48a" stroke="${ink}" stroke-width="3"/><path d="M106 162H146M112 170H150" stroke="#5f3718" stroke-width="3" stroke-linecap="round"/>`;
  const shed = post(44, ground, 96, 10) + post(176, ground, 96, 10);
  const sawing: Moving = { drawing: blade, x: 92, y: 168, motion: spins(-3) };
  // Each puff is copied with `behind` set. Without `as const` the type of that field would widen
  // from true to boolean inside `map`.
  const dust = vapour(92, 158, '#f2cf92').map((puff) => ({ ...puff, behind: true as const }));
  const axe = set('axe', 30, 196, 34) + logPile(26, ground + 4, 1, 14);
  if (tier === 1)
    return {
      body: shed + planks(104, 78) + bench + log + logPile(206, ground + 2, 2, 12) + axe,
      moving: [...dust, sawing],
    };
  // The house stands at the back: it goes before the shed and the planks, which are painted over
  // its foot.
  const house =
    tier === 2
      ? wall(150, 122, 38, 40, 'logs') + roof(150, 90, 54, 52, tones.orange) + pane(150, 104, 8)
      : wall(120, 122, 62, 44, 'logs') +
        roof(120, 86, 78, 58, tones.orange) +
        pane(92, 102, 8) +
        pane(148, 102, 8);
  // The smoke moves with the house, 22 to the right of its middle at tier 2 (150 to 172) and 36 at
  // tier 3 (120 to 156). Shift both together.
  return {
    body:
      house + shed + planks(112, 84) + bench + log + logPile(204, ground + 2, tier === 2 ? 2 : 3, 11) + axe,
    moving: [
      ...dust,
      sawing,
      ...smoke(tier === 2 ? 172 : 156, 56),
      ...(tier === 3 ? [flag(120, 32, tones.green, true)] : []),
    ],
  };
}

/** A hill of rock with a mine, a cart, and a crane that lifts the blocks. */
export function quarry(tier: number): Building {
  const hill =
    boulder(
      'M12 212L22 164L52 128L84 118L112 88L150 84L184 116L208 152L226 212z',
      'M22 164L52 128L84 118L112 88L150 84L126 108L100 132L66 140L44 172z',
    ) +
    '<path fill="#7d7366" opacity=".4" d="M184 116L208 152L226 212H176L192 164z"/><path d="M44 196L58 190M160 118L172 128M196 190L206 184" stroke="#7d7366" stroke-width="4" stroke-linecap="round"/>';
  // The T command mirrors the curve before it, so the right half of the arch matches the left. The
  // two props cover its edges, and the lintel comes last to cover their tops.
  const mine = `<path fill="#3a2118" stroke="${ink}" stroke-width="4" d="M74 212V172Q74 148 102 148T130 172V212z"/>${beam(72, 210, 74, 154, 10)}${beam(132, 210, 130, 154, 10)}${beam(64, 150, 140, 150, 11)}`;
  const rails = `<path d="M60 214L220 216" stroke="${ink}" stroke-width="8" stroke-linecap="round"/><path d="M60 214L220 216" stroke="#9aa5bd" stroke-width="4" stroke-linecap="round"/>`;
  // The wheels reach down to y 50 + 8 = 58 and the pivot lies just above, at 56. Set down at y
  // 216, the cart therefore stands on the rails, which run from y 214 to 216. The stones are drawn
  // before the box, so its front hides their lower edge.
  const cart = cutOut(
    74,
    62,
    [37, 56],
    () =>
      `${outlined('<path fill="#d9d4cb" d="M14 22L22 8L38 4L54 9L62 22z"/>', ink)}<path fill="#fff" opacity=".6" d="M22 8L38 4L32 16L18 18z"/>${outlined(`<path fill="${tones.wood.main}" d="M6 20H68L62 46H12z"/>`, ink)}<path d="M8 28H66M11 38H63" stroke="${tones.wood.dark}" stroke-width="2.5"/><circle cx="22" cy="50" r="8" fill="#7b87a5" stroke="${ink}" stroke-width="3.5"/><circle cx="53" cy="50" r="8" fill="#7b87a5" stroke="${ink}" stroke-width="3.5"/>`,
  );
  // The pivot is near the upper end of the rope, so the block swings from there.
  const block = cutOut(
    44,
    80,
    [22, 4],
    () =>
      `<path d="M22 2V40" stroke="${ink}" stroke-width="6"/><path d="M22 2V40" stroke="#e0b96f" stroke-width="3"/>${outlined('<path fill="#c6bdae" d="M6 42H38V72H6z"/>', ink)}<path fill="#ece6da" d="M6 42H38L32 50H6z"/><path d="M22 42V72" stroke="#e0b96f" stroke-width="4"/>`,
  );
  // Mast, arm and strut. The arm ends at 118, 58 and the block hangs from 122, 62, so whoever
  // moves the arm must move `lifted` too.
  const crane = beam(186, 208, 178, 74, 11) + beam(180, 78, 118, 58, 9) + beam(180, 112, 142, 68, 6);
  const crystals = set('gem-stone', 44, 160, 26) + set('gem-stone', 206, 172, 24);
  const cartMoving: Moving = { drawing: cart, x: 166, y: 216, motion: floats(2, 1.5) };
  if (tier === 1) return { body: hill + mine + rails + set('pick', 40, 214, 40), moving: [cartMoving] };
  const lifted: Moving = { drawing: block, x: 122, y: 62, motion: swings(6) };
  if (tier === 2)
    return { body: hill + mine + crane + rails + set('pick', 36, 214, 40), moving: [lifted, cartMoving] };
  // First in the body, so the hill covers the foot of the house: that is at y 140, and the slope
  // passes x 60 at about 125.
  const house = wall(60, 140, 30, 38, 'stone') + roof(60, 108, 44, 46, tones.gold) + pane(60, 124, 7);
  return {
    body: house + hill + mine + crane + rails + crystals + set('pick', 36, 214, 40),
    moving: [...smoke(82, 76), lifted, cartMoving, flag(60, 66, tones.gold, true)],
  };
}

/** An observatory with bubbling glasses. */
export function researchCentre(tier: number): Building {
  const material = tier === 1 ? 'clay' : tier === 2 ? 'logs' : 'stone';
  const base = ground;
  // The height of the main wall's upper edge. Ledge, dome, slit, telescope and flag are all placed
  // from it, so this one number raises them together.
  const top = tier === 1 ? 150 : 128;
  // The pivot is near the narrow end of the tube, so the wide end moves most when it swings. The
  // shift by 4 brings the upper corner of the front ring from y -2 to 2, inside the cut-out.
  const telescope = cutOut(
    92,
    56,
    [20, 40],
    () =>
      `${outlined(`<path fill="${tones.gold.main}" d="M10 30L66 6L74 24L18 46z"/><path fill="${tones.wood.main}" d="M62 4L78 -2L88 20L72 28z" transform="translate(0 4)"/>`, ink)}<path d="M22 32L62 14" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7"/>`,
  );
  const gear = motifCutOut('gear', 38, { pivot: [0.5, 0.5] });
  const side = (x: number) =>
    wall(x, base, 24, 52, material) + dome(x, 160, 28, 32, tones.purple) + pane(x, 182, 7);
  // No side tower at tier 1, one on the right at tier 2, and at tier 3 one on each side, 82 from
  // the middle.
  const sides = tier === 1 ? '' : tier === 2 ? side(196) : side(38) + side(202);
  // The wall is made 2 higher than base - top, so it ends behind the ledge, which covers 6 above
  // and below `top`. The slit follows the dome because it is painted on it.
  return {
    body:
      sides +
      wall(120, base, 54, base - top + 2, material) +
      outlined(
        `<rect x="58" y="${top - 6}" width="124" height="12" rx="5" fill="${tones.wood.main}"/>`,
        ink,
      ) +
      dome(120, top - 6, 56, 62, tones.blue) +
      `<path fill="#1c2c5c" stroke="${ink}" stroke-width="3.5" stroke-linejoin="round" d="M122 ${top - 8}V${top - 58}Q146 ${top - 54} 158 ${top - 34}V${top - 8}z"/>` +
      door(120, base, 1) +
      pane(86, base - 34, 7) +
      (tier > 1 ? pane(154, base - 52, 7) + pane(86, base - 60, 7) : ''),
    moving: [
      { drawing: telescope, x: 132, y: top - 18, motion: swings(5) },
      { drawing: gear, x: 154, y: base - 24, motion: spins(1) },
      ...vapour(34, 168, '#a6f0b4'),
      thing('alembic', 34, 214, 50, swings(2)),
      ...(tier === 3 ? [flag(120, top - 64, tones.blue, true)] : []),
    ],
  };
}
