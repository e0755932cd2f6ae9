import type { Clip, Drawing, Ease, Figure, NumberKey, PairKey, Rig, Track } from './rig';

/** How a picture of an effect stands at a moment. */
export interface Pose {
  x?: number;
  y?: number;
  /** Degrees, counter-clockwise. */
  turn?: number;
  size?: number | readonly [width: number, height: number];
  alpha?: number;
  /** How it gets to the next moment. */
  ease?: Ease;
}

export type Moment = readonly [time: number, pose: Pose];

/** A picture in an effect, seen from its first moment to its last. What a moment leaves out stays as it was. */
export interface Sprite {
  drawing: string;
  moments: readonly Moment[];
}

export interface Scene {
  length: number;
  sprites: readonly Sprite[];
  events?: Clip['events'];
}

type WholePose = Required<Omit<Pose, 'size'>> & { size: readonly [number, number] };
type WholeMoment = readonly [time: number, pose: WholePose];

export function sprite(drawing: string, ...moments: Moment[]): Sprite {
  return { drawing, moments };
}

/** As many as wanted; the share runs from 0 to just below 1. */
export function several(count: number, make: (share: number, index: number) => Sprite): Sprite[] {
  return Array.from({ length: count }, (_, index) => make(index / count, index));
}

/**
 * A picture that goes the same way in every round of a loop, a share of the round later than others.
 * Here the moments are shares of a round too, from 0 to 1.
 */
export function streaming(drawing: string, length: number, later: number, ...moments: Moment[]): Sprite {
  const round = carryOn(moments).map(([share, pose]): WholeMoment => [(share + later) * length, pose]);
  const split = round.findIndex(([time]) => time > length + 0.002);
  if (split < 0) return sprite(drawing, ...round);
  // The loop begins in the middle of its way.
  const cut = between(round[split - 1], round[split], length);
  const first = round.slice(split).map(([time, pose]): WholeMoment => [time - length - 0.001, pose]);
  return sprite(drawing, [0, cut], ...first, ...round.slice(0, split), [length, cut]);
}

/** A figure made of pictures that come, move and go. The first drawings lie behind the others. */
export function effectFigure(
  drawings: Record<string, Drawing>,
  scenes: Record<string, Scene>,
  box: Rig['box'] = [-60, -60, 120, 120],
): Figure {
  const names = Object.keys(drawings);
  const counts = names.map((name) =>
    Math.max(
      ...Object.values(scenes).map(({ sprites }) => sprites.filter((one) => one.drawing === name).length),
    ),
  );
  const parts = names.flatMap((name, at) =>
    Array.from({ length: counts[at] }, (_, index) => ({ name: `${name}${index}`, drawing: name })),
  );
  return {
    drawings,
    rig: () => ({
      box,
      bones: [{ name: 'root' }, ...parts.map(({ name }) => ({ name, parent: 'root' }))],
      parts: parts.map(({ name, drawing }) => ({ name, bone: name, drawing, hidden: true as const })),
      clips: Object.fromEntries(Object.entries(scenes).map(([name, scene]) => [name, clipOf(scene)])),
    }),
  };
}

function clipOf({ length, sprites, events }: Scene): Clip {
  const used: Record<string, number> = {};
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (const { drawing, moments } of sprites) {
    const index = used[drawing] ?? 0;
    used[drawing] = index + 1;
    const whole = spanning(carryOn(moments), length);
    const name = `${drawing}${index}`;
    fades[name] = whole.map(([time, { alpha, ease }]) => [time, alpha, ease === 'beyond' ? 'slower' : ease]);
    bones[name] = {
      move: changing(
        whole.map(([time, { x, y, ease }]): PairKey => [time, x, y, ease]),
        [0, 0],
      ),
      turn: changing(
        whole.map(([time, { turn, ease }]): NumberKey => [time, turn, ease]),
        [0],
      ),
      size: changing(
        whole.map(([time, { size, ease }]): PairKey => [time, ...size, ease]),
        [1, 1],
      ),
    };
  }
  return { length, bones, fades, events };
}

function carryOn(moments: readonly Moment[]): WholeMoment[] {
  let last: WholePose = { x: 0, y: 0, turn: 0, size: [1, 1], alpha: 1, ease: 'even' };
  return moments.map(([time, { size, ease = 'even', ...pose }]) => {
    last = { ...last, ...pose, ease, ...(size !== undefined && { size: pair(size) }) };
    return [time, last];
  });
}

function pair(size: number | readonly [number, number]): readonly [number, number] {
  return typeof size === 'number' ? [size, size] : size;
}

/** Moments at the very beginning and end too: there is nothing to see before the first one and after the last. */
function spanning(moments: readonly WholeMoment[], length: number): WholeMoment[] {
  const whole = [...moments];
  const [[start, first], [end, last]] = [whole[0], whole[whole.length - 1]];
  if (start > 0) whole.unshift([0, { ...first, alpha: 0, ease: 'hold' }]);
  if (end < length) whole.push([end + 0.001, { ...last, alpha: 0 }]);
  return whole;
}

function between([from, a]: WholeMoment, [to, b]: WholeMoment, time: number): WholePose {
  const share = (time - from) / (to - from);
  const mix = (one: number, other: number) => one + share * (other - one);
  return {
    x: mix(a.x, b.x),
    y: mix(a.y, b.y),
    turn: mix(a.turn, b.turn),
    size: [mix(a.size[0], b.size[0]), mix(a.size[1], b.size[1])],
    alpha: mix(a.alpha, b.alpha),
    ease: 'even',
  };
}

/** Nothing for a value that stays as it is at rest. */
function changing<Key extends PairKey | NumberKey>(keys: Key[], rest: readonly number[]): Key[] | undefined {
  return keys.some((key) => rest.some((value, at) => key[at + 1] !== value)) ? keys : undefined;
}
