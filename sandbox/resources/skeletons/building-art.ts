/*
 * Composes the still pictures of buildings and their loose pieces as strings of SVG. Small helpers
 * return markup for a wall, roof, door, window or shadow, and the exported functions join them
 * inside the callback of `cutOut`. The order of joining is the order of painting, so what comes
 * later covers what came before. `outlined` wraps the shapes that share one contour, while doors
 * and windows bring their own strokes and are added after it.
 */
import { motif } from '../drawing';
import { blend, ink, sticker, type Tone, tones } from '../pictures/look';
import { totem } from '../pictures/nature';
import { cutOut, outlined } from './cut-outs';
import type { Drawing } from './rig';

/** A building stands on the lower edge of its drawing, in its middle. */
const width = 240;
const height = 230;
/**
 * Height of the pivot in the full-size drawings, not of the wall feet: those end at 210 or 212,
 * slightly above it.
 */
const floor = 222;

type Material = 'clay' | 'logs' | 'stone';

const materials: Record<Material, Tone> = {
  clay: { light: '#f0c48c', main: '#dca468', dark: '#b97c44', line: ink },
  logs: tones.wood,
  stone: { light: '#e2dccf', main: '#c0b7a8', dark: '#968b7c', line: ink },
};

/** A wall with its joints, as wide as twice `half`, up from `bottom`. */
function wall(x: number, bottom: number, half: number, high: number, material: Material): string {
  const { main, dark } = materials[material];
  // The wall tapers by 4 on each side towards the top. The clay hut, with x 120, bottom 210, half
  // 52 and high 56, runs from 68 to 172 at its foot and from 72 to 168 at y 154.
  const [left, top] = [x - half, bottom - high];
  const shape = `<path fill="${main}" d="M${left + 4} ${top}h${2 * half - 8}l4 ${high}h${-2 * half}z"/>`;
  // One row of joints for each full 15 units, spread evenly over the height: a wall of 56 gets
  // three. Below 15 there are none.
  const rows = Math.floor(high / 15);
  const joints = Array.from({ length: rows }, (_, row) => {
    const y = top + ((row + 0.5) * high) / rows;
    if (material === 'logs') return `M${left + 5} ${y}h${2 * half - 10}`;
    // Logs get one line along the wall. Clay and stone get two short dashes, shifted on every
    // other row so that the joints do not line up.
    const shift = row % 2 ? half * 0.5 : half * 0.9;
    return `M${left + shift} ${y}h14M${left + shift + half * 0.7} ${y + 5}h10`;
  });
  return (
    shape +
    `<path fill="${dark}" opacity=".45" d="M${left + 4} ${top}h10l-4 ${high}h-10z"/>` +
    `<path fill="none" stroke="${dark}" stroke-width="3" stroke-linecap="round" d="${joints.join('')}"/>`
  );
}

/** A pointed roof of straw or leaves with a ragged edge. */
function roof(x: number, bottom: number, half: number, high: number, { light, main, dark }: Tone): string {
  // The fringe is drawn with relative steps from the right corner back to the left, so its steps
  // must add up to the full width. For half 78 there are 9 points and 18 notches of about 8.67,
  // together 156. Each notch returns to the height at which it began.
  const points = Math.round(half / 9);
  const fringe = Array.from({ length: points * 2 }, (_, i) => {
    const step = half / points;
    return `l${-step / 2} ${i % 2 ? 9 : 7}l${-step / 2} ${i % 2 ? -9 : -7}`;
  });
  const straws = [-0.62, -0.3, 0.05, 0.38, 0.68].map(
    (share) => `M${x + share * half * 0.28} ${bottom - high * 0.74}L${x + share * half * 0.92} ${bottom - 8}`,
  );
  return (
    `<path fill="${main}" d="M${x - half} ${bottom}Q${x - half * 0.42} ${bottom - high * 0.5} ${x - 7} ${bottom - high}Q${x} ${bottom - high - 6} ${x + 7} ${bottom - high}Q${x + half * 0.42} ${bottom - high * 0.5} ${x + half} ${bottom}${fringe.join('')}z"/>` +
    `<path fill="${light}" opacity=".7" d="M${x + 2} ${bottom - high + 4}Q${x + half * 0.3} ${bottom - high * 0.5} ${x + half * 0.8} ${bottom - 6}L${x + half * 0.45} ${bottom - 4}Q${x + half * 0.14} ${bottom - high * 0.5} ${x + 2} ${bottom - high + 4}z"/>` +
    `<path fill="none" stroke="${dark}" stroke-width="3" stroke-linecap="round" d="${straws.join('')}"/>`
  );
}

function door(x: number, bottom: number): string {
  return (
    `<path fill="${tones.bark.dark}" stroke="${ink}" stroke-width="3" d="M${x - 15} ${bottom}v-26a15 15 0 0 1 30 0v26z"/>` +
    `<path fill="#ffc95e" opacity=".55" d="M${x - 8} ${bottom}v-24a8 8 0 0 1 16 0v24z"/>`
  );
}

function pane(x: number, y: number): string {
  return `<circle cx="${x}" cy="${y}" r="8" fill="#ffd76a" stroke="${ink}" stroke-width="3"/><path stroke="${ink}" stroke-width="2" d="M${x - 8} ${y}h16M${x} ${y - 8}v16"/>`;
}

/** The shadow that a building throws on whatever ground it stands. */
function plot(): string {
  // Where the two ellipses overlap the shadow is denser, about 0.33 in opacity against 0.2 at the
  // rim. It goes first in the markup so that the building covers it.
  return '<ellipse cx="120" cy="211" rx="104" ry="13" fill="#3d2a12" opacity=".2"/><ellipse cx="120" cy="211" rx="84" ry="9" fill="#3d2a12" opacity=".16"/>';
}

/** A house of the tribe: a clay hut, a log house with an upper floor, a stone hall with two towers. */
export function house(tier: number, tone: Tone): Drawing {
  return cutOut(width, height, [width / 2, floor], () => {
    // Tiers 1 and 2 are matched by number, and any other value gives the stone hall. Roofs start a
    // few units below the top of their walls, such as 160 over a wall that ends at 154, so no gap
    // opens between them.
    const ground = 210;
    if (tier === 1) {
      const shapes = wall(120, ground, 52, 56, 'clay') + roof(120, 160, 78, 92, tone);
      return plot() + outlined(shapes, ink) + door(120, ground);
    }
    if (tier === 2) {
      // The upper floor is painted first, and the lower roof, which spans y 108 to 156, then hides
      // the foot of its wall at 126.
      const upper = wall(120, 126, 34, 30, 'logs') + roof(120, 98, 54, 66, tone);
      const lower = wall(120, ground, 64, 58, 'logs') + roof(120, 156, 90, 48, tone);
      return (
        plot() +
        outlined(upper, ink) +
        outlined(lower, ink) +
        door(120, ground) +
        pane(82, 184) +
        pane(158, 184)
      );
    }
    // The towers keep gold roofs whatever the `tone`. They are painted between the upper and the
    // lower hall, whose wall from 58 to 182 overlaps their inner edges.
    const tower = (x: number) => wall(x, ground, 21, 92, 'stone') + roof(x, 122, 32, 56, tones.gold);
    const upper = wall(120, 122, 38, 34, 'stone') + roof(120, 90, 60, 66, tone);
    const lower = wall(120, ground, 62, 60, 'stone') + roof(120, 154, 78, 44, tone);
    return (
      plot() +
      outlined(upper, ink) +
      outlined(tower(42) + tower(198), ink) +
      outlined(lower, ink) +
      door(120, ground) +
      [pane(84, 184), pane(156, 184), pane(42, 150), pane(198, 150)].join('')
    );
  });
}

/** One or more drawings of the set on the ground: [name, x of the middle, side, height above the ground]. */
export function group(...things: [name: string, x: number, size: number, raised?: number][]): Drawing {
  return cutOut(width, height, [width / 2, floor], () => {
    // `x` is the middle of a thing, so half its size is taken off for the left edge. With size 100
    // and nothing raised the top is at 118 and the lowest 6 units reach below the line at 212.
    // Things given later cover earlier ones.
    const drawn = things.map(([name, x, size, raised = 0]) =>
      sticker(name, x - size / 2, 212 - size * 0.94 - raised, size, ink, 3),
    );
    return plot() + drawn.join('');
  });
}

export function totemPole(): Drawing {
  return cutOut(width, height, [width / 2, floor], () => plot() + totem(120, 212, 0.92));
}

/** Two log towers and a door of planks between them. */
export function gate(): Drawing {
  return cutOut(width, height, [width / 2, floor], () => {
    const tower = (x: number) => wall(x, 212, 27, 118, 'logs') + roof(x, 100, 42, 56, tones.red);
    const { main, dark } = tones.bark;
    // The door is an arch from x 74 to 166, and the joints follow its curve: 88 long near the
    // sides, 96 further in and 98 for the seam in the middle.
    const planks = `<path fill="${main}" d="M74 212v-84q46-26 92 0v84z"/>`;
    const joints = `<path fill="none" stroke="${dark}" stroke-width="3" d="M92 210v-88M109 210v-96M131 210v-96M148 210v-88"/><path stroke="${ink}" stroke-width="3" d="M120 212v-98"/>`;
    return (
      plot() +
      outlined(planks, ink) +
      joints +
      sticker('skull', 96, 134, 48, ink, 2.5) +
      outlined(tower(46) + tower(194), ink) +
      pane(46, 150) +
      pane(194, 150)
    );
  });
}

/** A ring of stones that stands open. */
export function arch(): Drawing {
  return cutOut(width, height, [width / 2, floor], () => {
    const { light, main, dark } = materials.stone;
    const stones = Array.from({ length: 13 }, (_, i) => {
      const angle = (Math.PI * (i - 1)) / 11;
      // The stones sit on a circle of radius 82 around (120, 128), turned so that their long side
      // points to its centre. Stone 1 has angle 0, which puts it at (38, 128) with a turn of -90.
      const [x, y] = [120 - 82 * Math.cos(angle), 128 - 82 * Math.sin(angle)];
      const turn = (angle * 180) / Math.PI - 90;
      return `<rect x="-14" y="-17" width="28" height="34" rx="6" fill="${[light, main, dark][i % 3]}" transform="translate(${x} ${y}) rotate(${turn})"/>`;
    });
    const feet = `<path fill="${main}" d="M20 212v-66h36v66zM184 212v-66h36v66z"/>`;
    return plot() + outlined(feet + stones.join(''), ink);
  });
}

/** What turns in the arch of the time door. */
export function vortex(): Drawing {
  // The pivot is the centre of the disc, so it spins in place. Its radius of 72 exceeds the
  // opening of 65 that the stones of the arch leave, 82 less half a stone.
  return cutOut(150, 150, [75, 75], () => {
    const [definition, fill] = blend('#c9a2ff', '#4b39c9');
    return `${definition}<circle cx="75" cy="75" r="72" fill="${fill}"/><g opacity=".85">${motif('cyclone', 11, 11, 128)}</g>`;
  });
}

/** A round board that tells what a building is for. */
export function board(name: string): Drawing {
  // The pivot is close to the upper rim, so the board hangs from there. The sticker of 32 at (16,
  // 18) is centred on the disc at (32, 34).
  return cutOut(64, 64, [32, 6], () => {
    const { light, main } = tones.wood;
    return (
      outlined(`<circle cx="32" cy="34" r="26" fill="${main}"/>`, ink) +
      `<circle cx="32" cy="34" r="21" fill="${light}"/>${sticker(name, 16, 18, 32, ink, 2)}`
    );
  });
}

/** On a pole that stands on the tip of a roof. */
export function flag({ main, dark }: Tone): Drawing {
  // The pivot is at the foot of the pole, so the flag is placed and turned from there. The shaded
  // fold is added after `outlined` and gets no contour.
  return cutOut(58, 58, [7, 54], () =>
    outlined(
      `<path fill="${main}" d="M7 7q22-6 44 2l-10 11 10 13q-22 6-44 0z"/><path fill="${tones.wood.main}" d="M5 5h5v50h-5z"/>`,
      ink,
    ).concat(`<path fill="${dark}" opacity=".5" d="M10 25q20 6 34 1l6 7q-20 5-40 0z"/>`),
  );
}

export function smoke(): Drawing {
  return cutOut(
    44,
    40,
    [22, 20],
    () =>
      '<path fill="#fff" opacity=".85" d="M10 32a9 9 0 0 1-2-17 11 11 0 0 1 19-8 10 10 0 0 1 12 12 8 8 0 0 1-3 13z"/>',
  );
}
