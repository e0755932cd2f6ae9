/*
 * Turns figures and pages into the texts that a Spine runtime reads: a skeleton with its clips as
 * JSON, and an atlas that tells where the regions lie on a page. `spineSkeleton` asks for the rig
 * once and takes everything from it: parts become slots with pictures or, where they bend, meshes,
 * and clips become timelines through `keys` and `curve`. The runtime matches attachments to
 * regions by name, so both must use the same names.
 */
import type { Page } from './page';
import {
  type Clip,
  type Drawing,
  eases,
  eventsOf,
  type Figure,
  fadeOf,
  middle,
  type Part,
  partsOf,
  type Rig,
  round,
  type Step,
  steps,
} from './rig';

/** Writes a figure as a Spine skeleton (JSON text). */
export function spineSkeleton(figure: Figure): string {
  const rig = figure.rig();
  const parts = partsOf(figure, rig);
  const [x, y, width, height] = rig.box;
  // Undefined fields drop out of the JSON, and the reader falls back to its defaults. Bones keep
  // the rig's order: Spine wants a parent before its children, and meshes refer to bones by their
  // place in this list.
  return JSON.stringify({
    skeleton: { spine: '4.3.0', x, y, width, height },
    bones: rig.bones.map(({ name, parent, x, y, turn, scale }) => ({
      name,
      parent,
      x,
      y,
      rotation: turn,
      scaleX: scale,
      scaleY: scale,
    })),
    slots: parts.map(({ name, bone, drawing, hidden }) => ({
      name,
      bone,
      attachment: hidden ? undefined : drawing,
    })),
    skins: [
      {
        name: 'default',
        attachments: Object.fromEntries(
          parts.map((part) => [
            part.name,
            Object.fromEntries(
              [part.drawing, ...(part.others ?? [])].map((drawing) => [
                drawing,
                attachment(rig, part, figure.drawings[drawing]),
              ]),
            ),
          ]),
        ),
      },
    ],
    events: Object.fromEntries(
      Object.values(rig.clips).flatMap((clip) => eventsOf(clip).map(({ name }) => [name, {}])),
    ),
    animations: Object.fromEntries(
      Object.entries(rig.clips).map(([name, clip]) => [name, animation(parts, clip)]),
    ),
  });
}

/** Writes the list of a page's regions (atlas text). */
export function spineAtlas(page: Page, file: string): string {
  const regions = Object.entries(page.regions).map(
    ([name, { x, y, width, height }]) => `${name}\nbounds:${x},${y},${width},${height}\n`,
  );
  // No blank line may come between the page's lines and its regions, since a blank line ends a
  // page.
  return `${file}\nsize:${page.width},${page.height}\nfilter:Linear,Linear\n${regions.join('')}`;
}

function attachment(rig: Rig, part: Part, drawing: Drawing) {
  return part.bendsTo ? bendingPicture(rig, part, part.bendsTo, drawing) : picture(part, drawing);
}

function picture(part: Part, drawing: Drawing) {
  const [x, y] = middle(part, drawing);
  const scale = part.scale ?? 1;
  return {
    x: round(x),
    y: round(y),
    rotation: part.turn,
    width: round(drawing.width * scale),
    height: round(drawing.height * scale),
  };
}

/** A mesh of a few rows: the lower ones hang on the part's bone, the upper ones on the bone it bends to. */
function bendingPicture(rig: Rig, part: Part, bendsTo: string, drawing: Drawing) {
  const [columns, rows] = [2, 6];
  // Drawings count y downwards, Spine upwards. With a pivot of [15, 10], a height of 46 and no
  // offset, the top is at 10 and the bottom at -36.
  const [left, top] = [-drawing.pivot[0] + (part.x ?? 0), drawing.pivot[1] + (part.y ?? 0)];
  const whole = drawing.on ?? drawing;
  const above = whole.pivot[1] - drawing.pivot[1];
  const lower = boneAt(rig, part.bone);
  const upper = boneAt(rig, bendsTo);
  const uvs: number[] = [];
  const vertices: number[] = [];
  const triangles: number[] = [];
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const [u, v] = [column / columns, row / rows];
      const [x, y] = [left + u * drawing.width, top - v * drawing.height];
      const depth = (above + v * drawing.height) / whole.height;
      // Falls smoothly from 1 at the top of the whole drawing to 0 at its bottom, so a piece that
      // lies on another bends along with it. With `above` 20, a height of 20 and a whole of 100, v
      // = 0.5 gives a depth of 0.3 and a share of 0.784.
      const share = round((1 - depth) ** 2 * (1 + 2 * depth));
      uvs.push(round(u), round(v));
      // First the number of bones, then index, x, y and weight for each. Both positions mean the
      // same point at rest: y = 5 on a lower bone at 10 is y = -25 on an upper one at 40.
      vertices.push(2, lower.index, round(x), round(y), round(1 - share));
      vertices.push(upper.index, round(x + lower.x - upper.x), round(y + lower.y - upper.y), share);
      if (row === rows || column === columns) continue;
      const corner = row * (columns + 1) + column;
      // A row has 3 points, so corner 3 gives the triangles 3, 4, 6 and 4, 7, 6.
      triangles.push(corner, corner + 1, corner + columns + 1);
      triangles.push(corner + 1, corner + columns + 2, corner + columns + 1);
    }
  }
  return { type: 'mesh', uvs, vertices, triangles, width: drawing.width, height: drawing.height };
}

/** Where a bone stands at rest. The bones that meshes hang on are neither turned nor scaled. */
function boneAt(rig: Rig, name: string): { index: number; x: number; y: number } {
  const index = rig.bones.findIndex((bone) => bone.name === name);
  const { parent, x = 0, y = 0 } = rig.bones[index];
  if (!parent) return { index, x, y };
  const below = boneAt(rig, parent);
  return { index, x: below.x + x, y: below.y + y };
}

function animation(parts: readonly Part[], clip: Clip) {
  const bones: Record<string, object> = {};
  for (const [name, { move, turn, size }] of Object.entries(clip.bones ?? {})) {
    // Spine adds moves and turns to the resting pose but multiplies sizes by it, hence rest values
    // of 0 and of 1.
    bones[name] = {
      translate: move && keys(steps(move, [0, 0], clip.length), ['x', 'y']),
      rotate: turn && keys(steps(turn, [0], clip.length), ['value']),
      scale: size && keys(steps(size, [1, 1], clip.length), ['x', 'y']),
    };
  }
  const slots: Record<string, object> = {};
  for (const part of parts) {
    const fade = fadeOf(clip, part);
    // A hidden part without a fade stays empty in this clip. One with a fade gets its drawing from
    // the start, and its alpha rests at 0.
    if (part.hidden && !fade) continue;
    slots[part.name] = {
      attachment: part.hidden && [{ name: part.drawing }],
      alpha: fade && keys(steps(fade, [part.hidden ? 0 : 1], clip.length), ['value']),
      rgb: clip.tint?.map(([time, color]) => ({ time, color })),
    };
  }
  const events = eventsOf(clip);
  return { slots, bones, events: events.length > 0 ? events : undefined };
}

function keys(list: readonly Step[], names: readonly string[]) {
  return list.map((step, index) => {
    const key: Record<string, unknown> = { time: round(step.time) };
    names.forEach((name, at) => {
      key[name] = round(step.values[at]);
    });
    // A key's curve describes the way to the next key, so the last one has none.
    const next = list[index + 1];
    if (next) key.curve = curve(step, next);
    return key;
  });
}

/** A curve's inner points in times and values, one pair of points for each value. */
function curve(from: Step, to: Step): 'stepped' | number[] | undefined {
  if (from.ease === 'hold') return 'stepped';
  const points = eases[from.ease];
  if (!points) return undefined;
  const span = to.time - from.time;
  // Spine wants real times and values here, not shares of the way. Points of [0.25, 0, 0.75, 1]
  // between 0.2 s and 0.6 s, with a value going from 10 to 30, give 0.3, 10, 0.5, 30.
  return from.values.flatMap((start, at) => {
    const way = to.values[at] - start;
    return [
      from.time + points[0] * span,
      start + points[1] * way,
      from.time + points[2] * span,
      start + points[3] * way,
    ].map(round);
  });
}
