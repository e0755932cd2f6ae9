/*
 * Computes the SVG markup for the pieces of a building from a few measures. Most helpers paint an
 * outlined main shape first and then lay light, shade or fine lines over it, so those extras must
 * stay inside the shape. Tops are found by subtracting the height from the lower edge, since y
 * grows downwards. The results are plain strings that callers join in painting order; only the
 * round board is a cut-out drawing with a point to hang by, meant for a moving part.
 */
import { ink, sticker, type Tone, tones } from '../../pictures/look';
import { cutOut, outlined } from '../cut-outs';
import type { Drawing } from '../rig';

// What buildings are put together from. Each piece is a shape with its shade and light; x is its middle, `bottom` its
// lower edge, `half` half its width.

export type Material = 'clay' | 'logs' | 'stone';

/**
 * Log walls share the wood tone with posts, beams and round boards, so a change to that tone shows
 * in all of them.
 */
const materials: Record<Material, Tone> = {
  clay: { light: '#f6d2a0', main: '#e4b078', dark: '#b97c44', line: ink },
  logs: tones.wood,
  stone: { light: '#ece6da', main: '#c6bdae', dark: '#968b7c', line: ink },
};

/** A wall that narrows a little towards its top, with its joints, light at the left and shade at the right. */
export function wall(x: number, bottom: number, half: number, high: number, material: Material): string {
  // There are at least two rows of joints, and one more for each further 15 units of height. A
  // wall 50 high gets 3 rows, in the middle of equal bands, at about 8, 25 and 42 below the top.
  const { light, main, dark } = materials[material];
  const [left, top] = [x - half, bottom - high];
  const rows = Math.max(2, Math.floor(high / 15));
  // Logs get one long line for each row. Clay and stone get two short dashes, shifted by 0.75 and
  // 0.4 of the half width in turn, so that the joints of neighbouring rows do not line up.
  const joints = Array.from({ length: rows }, (_, row) => {
    const y = top + ((row + 0.5) * high) / rows;
    if (material === 'logs') return `M${left + 6} ${y}h${2 * half - 12}`;
    const shift = half * (row % 2 ? 0.4 : 0.75);
    return `M${left + shift} ${y}h12M${left + shift + half * 0.65} ${y + 4}h9`;
  });
  // The foot is the full width and the top is 4 narrower at both ends, so a half width of 4 or
  // less leaves no top edge.
  return (
    outlined(`<path fill="${main}" d="M${left + 4} ${top}h${2 * half - 8}l4 ${high}h${-2 * half}z"/>`, ink) +
    `<path fill="${light}" opacity=".7" d="M${left + 4} ${top}h${half * 0.4}l-3 ${high}h${-half * 0.4 - 1}z"/>` +
    `<path fill="${dark}" opacity=".5" d="M${x + half * 0.62} ${top}h${half * 0.38 - 4}l4 ${high}h${-half * 0.38}z"/>` +
    `<path fill="none" stroke="${dark}" stroke-width="2.8" stroke-linecap="round" opacity=".8" d="${joints.join('')}"/>`
  );
}

/** A pointed roof of straw with a ragged edge. */
export function roof(
  x: number,
  bottom: number,
  half: number,
  high: number,
  { light, main, dark }: Tone,
): string {
  // One tooth for about 9 units of width. A half width of 66 gives 7, so 14 teeth of 9.43 add up
  // to 132 and end exactly at the left corner. Below 4.5 the count is 0 and the edge is straight.
  const points = Math.round(half / 9);
  const fringe = Array.from({ length: points * 2 }, (_, i) => {
    const step = half / points;
    return `l${-step / 2} ${i % 2 ? 9 : 7}l${-step / 2} ${i % 2 ? -9 : -7}`;
  });
  // Runs from the left eave over a blunt tip, 14 wide, to the right eave. The fringe then leads
  // back to the left, which is why its steps are negative.
  const outline = `M${x - half} ${bottom}Q${x - half * 0.42} ${bottom - high * 0.5} ${x - 7} ${bottom - high}Q${x} ${bottom - high - 6} ${x + 7} ${bottom - high}Q${x + half * 0.42} ${bottom - high * 0.5} ${x + half} ${bottom}${fringe.join('')}z`;
  // Both ends of a straw scale with its share, by 0.28 near the tip and 0.92 near the eave, so the
  // straws fan out. They stop 8 above the edge.
  const straws = [-0.62, -0.3, 0.05, 0.38, 0.68].map(
    (share) => `M${x + share * half * 0.28} ${bottom - high * 0.74}L${x + share * half * 0.92} ${bottom - 8}`,
  );
  return (
    outlined(`<path fill="${main}" d="${outline}"/>`, ink) +
    `<path fill="${light}" opacity=".75" d="M${x - 4} ${bottom - high + 4}Q${x - half * 0.36} ${bottom - high * 0.5} ${x - half * 0.86} ${bottom - 5}L${x - half * 0.5} ${bottom - 3}Q${x - half * 0.18} ${bottom - high * 0.5} ${x - 4} ${bottom - high + 4}z"/>` +
    `<path fill="${dark}" opacity=".45" d="M${x + 5} ${bottom - high + 3}Q${x + half * 0.42} ${bottom - high * 0.5} ${x + half} ${bottom}L${x + half * 0.56} ${bottom + 2}Q${x + half * 0.26} ${bottom - high * 0.5} ${x + 5} ${bottom - high + 3}z"/>` +
    `<path fill="none" stroke="${dark}" stroke-width="2.8" stroke-linecap="round" opacity=".8" d="${straws.join('')}"/>`
  );
}

/**
 * Drawn around the middle of its sill and then scaled and moved, so the foot stays at the given
 * point for any size. At size 1 it is 32 wide and 43 high; the ink line scales along.
 */
export function door(x: number, bottom: number, size = 1): string {
  return (
    `<g transform="translate(${x} ${bottom}) scale(${size})"><path fill="${tones.bark.dark}" stroke="${ink}" stroke-width="3.5" stroke-linejoin="round" d="M-16 0v-27a16 16 0 0 1 32 0v27z"/>` +
    '<path fill="#ffc95e" opacity=".75" d="M-9 0v-25a9 9 0 0 1 18 0v25z"/><path fill="#fff0a8" opacity=".8" d="M-5 0v-21a5 5 0 0 1 10 0v21z"/></g>'
  );
}

/**
 * Here x and y are the centre and size is the radius, unlike the pieces that are placed by their
 * lower edge.
 */
export function pane(x: number, y: number, size = 8): string {
  return `<circle cx="${x}" cy="${y}" r="${size}" fill="#ffd76a" stroke="${ink}" stroke-width="3"/><path stroke="${ink}" stroke-width="2" d="M${x - size} ${y}h${2 * size}M${x} ${y - size}v${2 * size}"/>`;
}

/**
 * The light strip takes the left 35 percent of the width, so 3.5 of a post 10 wide.
 */
export function post(x: number, bottom: number, high: number, wide = 9, tone: Tone = tones.wood): string {
  return (
    outlined(
      `<rect x="${x - wide / 2}" y="${bottom - high}" width="${wide}" height="${high}" rx="3" fill="${tone.main}"/>`,
      ink,
    ) +
    `<rect x="${x - wide / 2}" y="${bottom - high}" width="${wide * 0.35}" height="${high}" rx="1.5" fill="${tone.light}" opacity=".8"/>`
  );
}

/** A beam from one point to another. */
export function beam(x1: number, y1: number, x2: number, y2: number, wide = 8): string {
  // One path is stroked three times: ink 5 wider than the beam, then wood, then a thin light line
  // moved up. The round ends reach beyond the given points by half the stroke, 7.5 for a beam 10
  // wide.
  const d = `d="M${x1} ${y1}L${x2} ${y2}" stroke-linecap="round" fill="none"`;
  return `<path ${d} stroke="${ink}" stroke-width="${wide + 5}"/><path ${d} stroke="${tones.wood.main}" stroke-width="${wide}"/><path ${d} stroke="${tones.wood.light}" stroke-width="${wide * 0.3}" transform="translate(0 ${-wide * 0.22})"/>`;
}

/** Pointed logs side by side. */
export function palisade(from: number, to: number, bottom: number, high: number): string {
  // The width is rounded to a whole number of logs near 13 wide, and the step is then stretched to
  // fill it. From 66 to 174 this gives 8 logs of 13.5. The minimum of one avoids a division by
  // zero.
  const count = Math.max(1, Math.round((to - from) / 13));
  const step = (to - from) / count;
  const logs = Array.from({ length: count }, (_, i) => {
    const [x, top] = [from + i * step, bottom - high - (i % 2) * 4];
    return `<path fill="${i % 2 ? '#c98d56' : '#b87a44'}" d="M${x} ${bottom}V${top + 8}L${x + step / 2} ${top}L${x + step} ${top + 8}V${bottom}z"/>`;
  });
  // Seams lie only between logs, so there is one fewer than logs, and none for a single log.
  const lines = Array.from(
    { length: count - 1 },
    (_, i) => `M${from + (i + 1) * step} ${bottom}V${bottom - high + 8}`,
  );
  return (
    outlined(logs.join(''), ink) +
    `<path stroke="${ink}" stroke-width="2" opacity=".6" d="${lines.join('')}"/><path stroke="${tones.rope.line}" stroke-width="6" d="M${from} ${bottom - high * 0.42}H${to}"/><path stroke="${tones.rope.main}" stroke-width="3" d="M${from} ${bottom - high * 0.42}H${to}"/>`
  );
}

/** A striped cloth with scallops along its edge. */
export function awning(
  x: number,
  top: number,
  half: number,
  drop: number,
  colours: readonly [string, string],
): string {
  // An odd count gives both outer stripes the first colour.
  const count = 7;
  const step = (2 * half) / count;
  // The upper edge is drawn in to 84 percent around the middle, so the stripes spread downwards.
  // The arc runs from right to left and bulges below the drop, by about 12 for a half width of 94.
  const stripes = Array.from({ length: count }, (_, i) => {
    const [left, inner] = [x - half + i * step, x - half * 0.84 + i * step * 0.84];
    return `<path fill="${colours[i % 2]}" d="M${inner} ${top}h${step * 0.84}L${left + step} ${top + drop}a${step / 2} ${step / 2.2} 0 0 1 ${-step} 0z"/>`;
  });
  return (
    outlined(stripes.join(''), ink) +
    `<path d="M${x - half * 0.8} ${top + 4}H${x + half * 0.8}" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5"/><path fill="#000" opacity=".1" d="M${x - half} ${top + drop * 0.7}H${x + half}V${top + drop}H${x - half}z"/>`
  );
}

export function dome(
  x: number,
  bottom: number,
  half: number,
  high: number,
  { light, main, dark }: Tone,
): string {
  // The second half uses S, which mirrors the last control point, so the two halves meet at the
  // top without a kink.
  const shape = `M${x - half} ${bottom}C${x - half} ${bottom - high * 1.1} ${x - half * 0.5} ${bottom - high} ${x} ${bottom - high}S${x + half} ${bottom - high * 1.1} ${x + half} ${bottom}z`;
  return (
    outlined(`<path fill="${main}" d="${shape}"/>`, ink) +
    `<path fill="${dark}" opacity=".5" d="M${x + half * 0.4} ${bottom}C${x + half * 0.5} ${bottom - high * 0.7} ${x + half * 0.3} ${bottom - high * 0.95} ${x} ${bottom - high}C${x + half * 0.5} ${bottom - high} ${x + half} ${bottom - high * 1.1} ${x + half} ${bottom}z"/>` +
    `<path fill="none" stroke="${light}" stroke-width="6" stroke-linecap="round" d="M${x - half * 0.72} ${bottom - high * 0.4}Q${x - half * 0.62} ${bottom - high * 0.82} ${x - half * 0.22} ${bottom - high * 0.86}"/>`
  );
}

/** Ends of logs, piled up. */
export function logPile(x: number, bottom: number, wide: number, radius = 11): string {
  // Here wide counts logs, not units. Rows shrink by one, so 3 gives 3, 2 and 1. A row rises by
  // 1.74 radii, close to the square root of 3, so round ends rest in the hollows below.
  const rows = Array.from({ length: wide }, (_, row) =>
    Array.from({ length: wide - row }, (_, i) => {
      const [cx, cy] = [x + (i - (wide - row - 1) / 2) * radius * 2, bottom - radius - row * radius * 1.74];
      return `<circle cx="${cx}" cy="${cy}" r="${radius}" fill="#8a552c"/><circle cx="${cx}" cy="${cy}" r="${radius * 0.74}" fill="#f0c48a"/><circle cx="${cx}" cy="${cy}" r="${radius * 0.4}" fill="none" stroke="#b9773c" stroke-width="2"/>`;
    }).join(''),
  ).join('');
  // The ends are painted once more over their outlined copy, so they lie on top of it.
  return outlined(rows, ink) + rows;
}

/** A boulder through some points, lit from above. */
export function boulder(points: string, lit: string, tone: Tone = materials.stone): string {
  // Both strings are complete path data in absolute coordinates, so the boulder has no place or
  // size of its own to set.
  return (
    outlined(`<path fill="${tone.main}" d="${points}"/>`, ink) +
    `<path fill="${tone.light}" opacity=".85" d="${lit}"/>`
  );
}

/** A tusk that curves up from the ground, to the left or to the right. */
export function tusk(x: number, bottom: number, size: number, side: 1 | -1): string {
  // A negative scale mirrors the drawing. The tip lies at -38, -76 from the foot, so side 1 curves
  // to the left and -1 to the right.
  return `<g transform="translate(${x} ${bottom}) scale(${side * size} ${size})">${outlined('<path fill="#fff3d8" d="M-9 0C-4-34-22-62-38-76C-8-68 16-38 11 0z"/>', ink)}<path fill="#e2c99a" d="M3 0C4-30-12-58-30-72C-6-62 14-34 11 0z"/><path d="M-10-4H12M-9-14H12" stroke="${tones.red.main}" stroke-width="5"/></g>`;
}

/** A cloth that hangs down a wall. */
export function banner(x: number, top: number, long: number, { light, main }: Tone, half = 9): string {
  // The lower edge rises by 8 in the middle, which cuts the swallow tail; the corners hang the
  // full length.
  return `${outlined(
    `<path fill="${main}" d="M${x - half} ${top}h${2 * half}v${long}l${-half}-8l${-half} 8z"/>`,
    ink,
  )}<path fill="${light}" opacity=".8" d="M${x - half + 2} ${top}h4v${long - 4}l-4 3z"/>`;
}

/** A round board with a sign on it, to hang by its upper edge. */
export function roundBoard(name: string, size = 1): Drawing {
  // The hanging point is 6 from the top and the centre of the disc at 34, a distance of 28 times
  // the size. The swinging board subtracts just that from its y, so changing one number here means
  // changing it there too.
  const { light, main } = tones.wood;
  return cutOut(64 * size, 64 * size, [32 * size, 6 * size], () => {
    const rim = outlined(`<circle cx="32" cy="34" r="26" fill="${main}"/>`, ink);
    return `<g transform="scale(${size})">${rim}<circle cx="32" cy="34" r="21" fill="${light}"/>${sticker(name, 16, 18, 32, ink, 2)}</g>`;
  });
}
