import type { Node } from '../tree/node';
import { curveOf, type Ease } from './ease';
import { type Changing, mix } from './mix';

/** What a node looks like at some moments: seconds from the start of a clip, as `{ 0: {...}, 0.25: {...} }`. */
export type Keys = Record<number, Changing<Node> & { ease?: Ease }>;

/** One field of one node through a clip. */
interface Track {
  path: string;
  field: string;
  /** In the order of their times. `curve` is the way from the key before. */
  keys: { time: number; value: unknown; curve: (progress: number) => number }[];
}

/** A motion that is known from its first to its last moment, so that it can be entered anywhere and run backwards. */
export interface Clip {
  name: string;
  /** In seconds. */
  length: number;
  loop: boolean;
  tracks: readonly Track[];
}

interface ClipOptions {
  /** Whether it begins again at its end, without end. */
  loop?: boolean;
  /** Keys of nodes below, by their paths. */
  below?: Record<string, Keys>;
}

/** Writes a clip: `clip('appear', { 0: { scale: 0 }, 0.2: { scale: 1, ease: 'backOut' } })`. */
export function clip(name: string, keys: Keys, { loop = false, below = {} }: ClipOptions = {}): Clip {
  const tracks = Object.entries({ '.': keys, ...below }).flatMap(([path, own]) => readTracks(path, own));
  const length = Math.max(0, ...tracks.map((track) => track.keys.at(-1)?.time ?? 0));
  return { name, length, loop, tracks };
}

function readTracks(path: string, keys: Keys): Track[] {
  const tracks = new Map<string, Track>();
  const moments = Object.entries(keys).map(([time, fields]) => ({ time: Number(time), fields }));
  for (const { time, fields } of moments.sort((one, other) => one.time - other.time)) {
    const { ease, ...values } = fields;
    for (const [field, value] of Object.entries(values)) {
      const track = tracks.get(field) ?? { path, field, keys: [] };
      tracks.set(field, track);
      track.keys.push({ time, value, curve: curveOf(ease) });
    }
  }
  return [...tracks.values()];
}

/** Gives a node, and those below it, the look they have at a moment of a clip. */
export function pose(node: Node, { tracks }: Clip, time: number): void {
  for (const { path, field, keys } of tracks) {
    const target = node.find(path);
    if (target) Reflect.set(target, field, valueAt(keys, time));
  }
}

/** Before the first key and after the last one a field keeps their values. */
function valueAt(keys: Track['keys'], time: number): unknown {
  const next = keys.findIndex((key) => key.time > time);
  const to = keys.at(next);
  const from = keys[next - 1];
  if (!to || !from) return to?.value;
  return mix(from.value, to.value, to.curve((time - from.time) / (to.time - from.time)));
}
