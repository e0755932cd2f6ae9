import { at, type PairKey } from './rig';

/** A movement over the ground. */
export interface Way {
  move: PairKey[];
  size: PairKey[];
}

/** Seconds of one hop. */
const hopTime = 0.26;

/** Hops over the ground from one place to another, squashed at every landing. */
export function hops(start: number, from: number, to: number, count: number): Way {
  const move: PairKey[] = [at(0, from, 0, 'hold')];
  const size: PairKey[] = [];
  const step = (to - from) / count;
  for (let hop = 0; hop < count; hop++) {
    const [time, x] = [start + hop * hopTime, from + hop * step];
    move.push(at(time, x, 0, 'slower'), at(time + hopTime / 2, x + step / 2, 60, 'faster'));
    size.push(at(time, 1.14, 0.84), at(time + hopTime * 0.4, 0.94, 1.08));
  }
  const end = start + count * hopTime;
  return { move: [...move, at(end, to, 0)], size: [...size, at(end, 1.16, 0.82), at(end + 0.1, 1, 1)] };
}

/** A jump for joy on the spot, and a small one after it: 0.9 s. */
export function jumps(start: number, x = 0): Way {
  return {
    move: [
      at(start, x, 0, 'slower'),
      at(start + 0.2, x, 56, 'faster'),
      at(start + 0.42, x, 0, 'slower'),
      at(start + 0.58, x, 22, 'faster'),
      at(start + 0.74, x, 0),
    ],
    size: [
      at(start + 0.02, 1.1, 0.88),
      at(start + 0.14, 0.94, 1.08),
      at(start + 0.44, 1.12, 0.86),
      at(start + 0.58, 0.97, 1.04),
      at(start + 0.76, 1.06, 0.94),
      at(start + 0.88, 1, 1),
    ],
  };
}
