/*
 * Draws the buildings that have a single look, so their functions take no tier. They share the
 * plan of the tiered ones: a body string whose later pieces cover earlier ones, and a list of
 * moving parts with a place and a motion. Most of the shapes come from the masonry helpers, with
 * paths written out where a building needs its own outline. The conquered city is the exception,
 * as it takes a finished main city and adds to its body.
 */
import { motif } from '../../drawing';
import { blend, ink, tones } from '../../pictures/look';
import { totem } from '../../pictures/nature';
import { balloon } from '../balloon';
import { cutOut, outlined } from '../cut-outs';
import { banner, door, pane, post, roof, wall } from './masonry';
import { floats, spins } from './motions';
import { type Building, fire, flag, ground, set, thing, vapour } from './parts';
import { mainCity } from './works';

// What stands in the town from the first day and never changes.

/** Under a hat that never stands straight. */
export function magicCamp(): Building {
  const { light, main, dark } = tones.purple;
  // Joined after the wall, whose top at 148 disappears under the brim. The band is one curve
  // stroked 15 wide in ink and 9 wide in yellow, which leaves a rim of 3 on both sides.
  const hat =
    outlined(
      `<path fill="${main}" d="M26 150Q70 136 88 92Q98 60 150 34Q172 30 184 46Q160 46 152 66Q146 100 158 130Q180 146 214 150Q120 172 26 150z"/>`,
      ink,
    ) +
    `<path fill="${light}" opacity=".7" d="M44 148Q84 132 98 94Q106 64 144 44Q112 76 112 112Q108 138 84 152z"/><path fill="${dark}" opacity=".5" d="M150 66Q146 100 158 130Q180 146 214 150Q180 160 140 160Q132 110 150 66z"/>` +
    `<path d="M74 128Q116 142 156 126" stroke="${ink}" stroke-width="15" fill="none"/><path d="M74 128Q116 142 156 126" stroke="#ffcb3a" stroke-width="9" fill="none"/>`;
  return {
    body:
      wall(120, ground, 54, 62, 'clay') +
      hat +
      door(120, ground) +
      pane(84, 182) +
      pane(156, 182) +
      set('star', 118, 112, 24) +
      set('crescent-moon', 132, 84, 22),
    moving: [
      ...vapour(196, 176, '#d7a8ff'),
      thing('crystal-ball', 198, 214, 48),
      thing('sparkles', 180, 52, 34, floats(8, 12)),
      thing('candle', 38, 214, 36),
    ],
  };
}

/** A basket under a balloon, and a nest for those who fly by themselves. */
export function flyingCamp(): Building {
  // The post ends at 118 and the nest reaches down to 130, so it sits around the post and not on
  // its tip. The rope belongs to the still body and keeps its place while the balloon floats.
  return {
    body:
      wall(76, ground, 46, 50, 'logs') +
      roof(76, 166, 66, 62, tones.blue) +
      door(76, ground, 0.9) +
      post(202, ground, 92, 10) +
      set('empty-nest', 202, 130, 54) +
      set('wing', 76, 150, 34) +
      `<path d="M152 212V176" stroke="${ink}" stroke-width="5"/><path d="M152 212V176" stroke="#e0b96f" stroke-width="2.5"/>`,
    moving: [
      { drawing: balloon(tones.blue), x: 152, y: 180, motion: floats(9, 3), behind: true },
      thing('eagle', 200, 112, 50, floats(3, 4)),
      flag(76, 106, tones.blue, true),
    ],
  };
}

/** A cauldron of bronze above a fire that never goes out. */
export function furnace(): Building {
  // The definition has to go into the body along with the pot, because the bronze fill is used
  // there.
  const [definition, bronze] = blend('#ffc76a', '#a85a1c');
  // Called twice with one path, first wide in ink and then narrower in colour, so the ink is left
  // as an edge.
  const handles = (colour: string, wide: number) =>
    `<path fill="none" stroke="${colour}" stroke-width="${wide}" stroke-linecap="round" d="M40 90Q18 74 34 58M200 90Q222 74 206 58"/>`;
  // The lean shifts the foot sideways over a drop of 50, from 160 to the ground at 210. With x 66
  // and lean -8 the top spans 57 to 75 and the foot 53 to 67.
  const leg = (x: number, lean: number) =>
    outlined(`<path fill="#b96a26" d="M${x - 9} 160h18l${lean} 50h-14z"/>`, ink);
  const pot =
    leg(66, -8) +
    leg(174, 8) +
    outlined(`<path fill="${bronze}" d="M44 96H196Q206 168 120 182Q34 168 44 96z"/>`, ink) +
    '<path d="M58 108Q60 150 92 166" stroke="#fff0b8" stroke-width="8" stroke-linecap="round" fill="none" opacity=".8"/>' +
    outlined(`<rect x="34" y="84" width="172" height="18" rx="8" fill="#e8963a"/>`, ink) +
    `<ellipse cx="120" cy="86" rx="76" ry="9" fill="#7fe06a" stroke="${ink}" stroke-width="4"/><circle cx="98" cy="84" r="6" fill="#c8ffb0"/><circle cx="138" cy="87" r="8" fill="#c8ffb0"/>` +
    handles(ink, 15) +
    handles('#e8963a', 9);
  return {
    body: definition + pot + set('yin-yang', 120, 152, 40),
    moving: [fire(92, 216, 54), fire(148, 216, 54), fire(120, 218, 62), ...vapour(112, 70, '#c8ffb0')],
  };
}

/** Two log towers and a door of planks between them. */
export function gate(): Building {
  const tower = (x: number) =>
    wall(x, ground, 28, 112, 'logs') +
    roof(x, 104, 42, 58, tones.red) +
    pane(x, 130) +
    banner(x, 148, 40, tones.orange, 10);
  const { main, dark } = tones.bark;
  // A quadratic curve rises half as far as its control point, so the door, with sides up to 128
  // and a control 26 higher, peaks at 115. The seams are shorter towards the sides to stay under
  // that arch.
  return {
    body:
      outlined(`<path fill="${main}" d="M72 212v-84q48-26 96 0v84z"/>`, ink) +
      `<path fill="none" stroke="${dark}" stroke-width="3" d="M90 210v-88M108 210v-95M132 210v-95M150 210v-88"/><path stroke="${ink}" stroke-width="3.5" d="M120 212v-98"/><path d="M74 150H166M74 190H166" stroke="${ink}" stroke-width="9"/><path d="M74 150H166M74 190H166" stroke="#9aa5bd" stroke-width="5"/>` +
      tower(42) +
      tower(198) +
      set('skull', 120, 186, 46),
    moving: [flag(42, 50, tones.red, true), flag(198, 50, tones.red, true)],
  };
}

/**
 * Places the stones in mirrored pairs around the middle at 120: 36 and 204 are 84 away, 62 and 178
 * are 58 away. The remainder by 3 is zero for the first and the last, so the outer pair gets size
 * 32 and the inner pair 26.
 */
export function prayerTotem(): Building {
  const stones = [36, 62, 178, 204].map((x, i) => set('rock', x, 216, i % 3 ? 26 : 32));
  return { body: totem(120, 210, 0.88) + stones.join(''), moving: [fire(50, 200, 40), fire(190, 200, 40)] };
}

/** A ring of stones in which time turns. */
export function timeDoor(): Building {
  // Stones sit on a circle of radius 82 around 120, 126, in steps of an eleventh of a half turn.
  // The sine is subtracted because y grows downwards. Stone 1 has angle 0, which gives 38, 126 and
  // a turn of -90; at the top the turn would be 0, so the stones keep their feet towards the
  // middle.
  const stones = Array.from({ length: 13 }, (_, i) => {
    const angle = (Math.PI * (i - 1)) / 11;
    const [x, y] = [120 - 82 * Math.cos(angle), 126 - 82 * Math.sin(angle)];
    const turn = (angle * 180) / Math.PI - 90;
    return `<g transform="translate(${x} ${y}) rotate(${turn})">${outlined(`<rect x="-13" y="-17" width="26" height="34" rx="6" fill="${['#ddd5ea', '#bfb5d3', '#a79bc0'][i % 3]}"/>`, ink)}${i % 2 ? '<path d="M-4-6L4 0L-4 6" stroke="#7de8ff" stroke-width="4" fill="none" stroke-linecap="round" stroke-linejoin="round"/>' : '<circle r="4.5" fill="#7de8ff"/>'}</g>`;
  });
  // The disc has radius 72, while the stones reach inwards to 65, so its rim lies under them. The
  // motif is centred by 11 + 128 + 11 = 150, without which it would wobble as it spins.
  const vortex = cutOut(150, 150, [75, 75], () => {
    const [definition, fill] = blend('#c9a2ff', '#4b39c9');
    return `${definition}<circle cx="75" cy="75" r="72" fill="${fill}"/><g opacity=".85">${motif('cyclone', 11, 11, 128)}</g>`;
  });
  // Starts 2 below the ground and ends at 150. The feet are set at 38 and 202, which is 120 less
  // and plus the ring's radius of 82.
  const foot = (x: number) => wall(x, ground + 2, 20, 62, 'stone');
  return {
    body: `${stones.join('')}${foot(38)}${foot(202)}${outlined('<rect x="12" y="204" width="216" height="11" rx="5" fill="#bfb5d3"/>', ink)}`,
    moving: [
      { drawing: vortex, x: 120, y: 132, motion: spins(), behind: true },
      thing('game-die', 120, 50, 44, floats(6, 12)),
      fire(22, 150, 32),
      fire(218, 150, 32),
    ],
  };
}

/** The main city while strangers rule it. */
export function conquered(): Building {
  // The spread keeps the moving parts of the third tier. The new body must come after it, or the
  // old one would win, and the chains are added at the end so that they lie over the city.
  const hall = mainCity(3);
  return { ...hall, body: hall.body + set('chains', 92, 200, 36) + set('chains', 150, 200, 36) };
}
