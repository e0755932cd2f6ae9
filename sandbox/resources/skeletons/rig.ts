/**
 * A figure made of cut-out drawings. Both skeleton formats are written from it.
 * Lengths are in screen units, y points up, angles are counter-clockwise degrees, times are in seconds.
 */
export interface Figure {
  drawings: Record<string, Drawing>;
  /** How much larger than its units the page is drawn, for figures that screens enlarge: 1 when left out. */
  density?: number;
  /** How the drawings hang together and move. */
  rig(): Rig;
}

export interface Rig {
  /** Left, bottom, width and height of the figure at rest, measured from its origin. */
  box: readonly [number, number, number, number];
  /** Parents stand before their children. */
  bones: readonly Bone[];
  /** From back to front. Those whose drawing the figure does not have are left out. */
  parts: readonly Part[];
  clips: Record<string, Clip>;
}

/** One cut-out. Its sizes are known before it is drawn, so an index needs no drawing. */
export interface Drawing {
  width: number;
  height: number;
  /** The point that lies on the bone, from the upper left corner. */
  pivot: readonly [x: number, y: number];
  /** A larger drawing on which it lies, and with which it bends. */
  on?: Drawing;
  draw(): string;
}

export interface Bone {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  turn?: number;
  scale?: number;
}

export interface Part {
  name: string;
  bone: string;
  drawing: string;
  x?: number;
  y?: number;
  turn?: number;
  scale?: number;
  /** Other drawings that code can put in its place, in the Spine format only. */
  others?: readonly string[];
  /** Shows only in clips that fade it in. */
  hidden?: true;
  /**
   * The drawing bends softly between its bone, at the lower edge, and this one, at the upper edge: in the Spine
   * format only.
   */
  bendsTo?: string;
}

export type Ease = keyof typeof eases;
export type PairKey = readonly [time: number, x: number, y: number, ease?: Ease];
export type NumberKey = readonly [time: number, value: number, ease?: Ease];

/** Writes a key: `at(0.2, 10, 0, 'faster')`. */
export function at<Key extends PairKey | NumberKey>(...key: Key): Key {
  return key;
}

/** Changes against the pose at rest. A track starts and ends at rest where it has no keys of its own there. */
export interface Track {
  move?: readonly PairKey[];
  turn?: readonly NumberKey[];
  size?: readonly PairKey[];
}

export interface Clip {
  length: number;
  bones?: Record<string, Track>;
  /** Opacity of the whole figure, 0 to 1. */
  fade?: readonly NumberKey[];
  /** Opacity of single parts. */
  fades?: Record<string, readonly NumberKey[]>;
  /** Tints the whole figure, in the Spine format only. */
  tint?: readonly (readonly [time: number, colour: string])[];
  /** When events fire: times by their names. */
  events?: Readonly<Record<string, readonly number[]>>;
}

/** All events of a clip in the order in which they fire. */
export function eventsOf({ events = {} }: Clip): { name: string; time: number }[] {
  return Object.entries(events)
    .flatMap(([name, times]) => times.map((time) => ({ name, time })))
    .sort((a, b) => a.time - b.time);
}

/** How a value gets from one key to the next: the two inner points of a curve from (0, 0) to (1, 1). */
export const eases = {
  smooth: [0.4, 0, 0.6, 1],
  faster: [0.5, 0, 0.9, 0.6],
  slower: [0.1, 0.4, 0.5, 1],
  beyond: [0.2, 0.9, 0.4, 1.5],
  even: null,
  hold: null,
} as const;

export interface Step {
  time: number;
  values: readonly number[];
  ease: Ease;
}

function step(key: PairKey | NumberKey, size: number): Step {
  const values = key.slice(1, 1 + size).map(Number);
  const ease = key[1 + size];
  return { time: key[0], values, ease: typeof ease === 'string' ? ease : 'smooth' };
}

/** The keys of a track from the first to the last moment of a clip. */
export function steps(
  keys: readonly (PairKey | NumberKey)[],
  rest: readonly number[],
  length: number,
): Step[] {
  const list = keys.map((key) => step(key, rest.length));
  if (list[0].time > 0) list.unshift({ time: 0, values: rest, ease: 'smooth' });
  if (list[list.length - 1].time < length) list.push({ time: length, values: rest, ease: 'smooth' });
  return list;
}

/** The parts of a rig that a figure has. */
export function partsOf({ drawings }: Figure, { parts }: Rig): Part[] {
  return parts.filter((part) => Object.hasOwn(drawings, part.drawing));
}

/** The figure with only some of its clips, and without the drawings that only the others show. */
export function withClips(figure: Figure, names: readonly string[]): Figure {
  const rig = figure.rig();
  const clips = Object.fromEntries(names.map((name) => [name, rig.clips[name]]));
  const parts = partsOf(figure, rig).filter(
    (part) => !part.hidden || Object.values(clips).some((clip) => clip.fades?.[part.name]),
  );
  return {
    ...figure,
    drawings: Object.fromEntries(parts.map(({ drawing }) => [drawing, figure.drawings[drawing]])),
    rig: () => ({ ...rig, parts, clips }),
  };
}

/** How a part fades in a clip: hidden ones only when they are named. */
export function fadeOf(clip: Clip, part: Part): readonly NumberKey[] | undefined {
  return clip.fades?.[part.name] ?? (part.hidden ? undefined : clip.fade);
}

/** Where the middle of a part's picture lies, seen from its bone. */
export function middle(part: Part, drawing: Drawing): [x: number, y: number] {
  const scale = part.scale ?? 1;
  const x = (drawing.width / 2 - drawing.pivot[0]) * scale;
  const y = (drawing.pivot[1] - drawing.height / 2) * scale;
  const angle = ((part.turn ?? 0) * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return [(part.x ?? 0) + x * cos - y * sin, (part.y ?? 0) + x * sin + y * cos];
}

/** Three decimals are finer than any eye: they keep the files small. */
export function round(value: number): number {
  return Math.round(value * 1000) / 1000;
}
