import type { Page } from './page';
import {
  type Clip,
  eases,
  eventsOf,
  type Figure,
  fadeOf,
  middle,
  type Part,
  partsOf,
  round,
  type Step,
  steps,
} from './rig';

/** The format counts in frames and has y pointing down. */
const frameRate = 60;

/** Writes a figure as a DragonBones skeleton with one armature (JSON text). */
export function dragonBonesSkeleton(figure: Figure, name: string): string {
  const rig = figure.rig();
  const parts = partsOf(figure, rig);
  const [x, y, width, height] = rig.box;
  const armature = {
    type: 'Armature',
    name,
    frameRate,
    aabb: { x, y: -y - height, width, height },
    bone: rig.bones.map(({ name, parent, x, y, turn, scale }) => ({
      name,
      parent,
      transform: place(x, y, turn, scale),
    })),
    slot: parts.map(({ name, bone, hidden }) => ({
      name,
      parent: bone,
      displayIndex: hidden ? -1 : 0,
    })),
    skin: [
      {
        slot: parts.map((part) => ({
          name: part.name,
          display: [
            {
              name: part.drawing,
              transform: place(...middle(part, figure.drawings[part.drawing]), part.turn, part.scale),
            },
          ],
        })),
      },
    ],
    animation: Object.entries(rig.clips).map(([name, clip]) => animation(parts, name, clip)),
  };
  return JSON.stringify({ name, version: '5.5', compatibleVersion: '5.5', frameRate, armature: [armature] });
}

/** Writes the list of a page's regions (JSON text). */
export function dragonBonesAtlas(page: Page, { density = 1 }: Figure, name: string, file: string): string {
  return JSON.stringify({
    name,
    imagePath: file,
    width: page.width,
    height: page.height,
    scale: density,
    SubTexture: Object.entries(page.regions).map(([name, region]) => ({ name, ...region })),
  });
}

function place(x = 0, y = 0, turn = 0, scale = 1) {
  return { x: round(x), y: round(-y), skX: -turn, skY: -turn, scX: scale, scY: scale };
}

function animation(parts: readonly Part[], name: string, clip: Clip) {
  const { length } = clip;
  return {
    name,
    duration: frame(length),
    playTimes: 0,
    frame: actions(clip),
    bone: Object.entries(clip.bones ?? {}).map(([name, { move, turn, size }]) => ({
      name,
      translateFrame:
        move && frames(steps(move, [0, 0], length), ([x, y]) => ({ x: round(x), y: round(-y) })),
      rotateFrame: turn && frames(steps(turn, [0], length), ([angle]) => ({ rotate: round(-angle) })),
      scaleFrame: size && frames(steps(size, [1, 1], length), ([x, y]) => ({ x: round(x), y: round(y) })),
    })),
    slot: parts.flatMap((part) => {
      const fade = fadeOf(clip, part);
      if (!fade) return [];
      const alpha = steps(fade, [part.hidden ? 0 : 1], length);
      return {
        name: part.name,
        displayFrame: [{ duration: frame(length), value: 0 }],
        colorFrame: frames(alpha, ([value]) => ({ value: { aM: Math.round(value * 100) } })),
      };
    }),
  };
}

function frame(time: number): number {
  return Math.round(time * frameRate);
}

function frames(list: readonly Step[], value: (values: readonly number[]) => object) {
  return list.map((step, index) => {
    const next = list[index + 1];
    const duration = next ? frame(next.time) - frame(step.time) : 0;
    const curve = eases[step.ease];
    const way = curve ? { curve } : { tweenEasing: step.ease === 'hold' ? undefined : 0 };
    return { duration, ...way, ...value(step.values) };
  });
}

function actions(clip: Clip) {
  const events = eventsOf(clip);
  if (events.length === 0) return undefined;
  const times = [0, ...events.map(({ time }) => time), clip.length];
  return times.slice(0, -1).map((time, index) => ({
    duration: frame(times[index + 1]) - frame(time),
    events: index > 0 ? [{ name: events[index - 1].name }] : undefined,
  }));
}
