import { at, type NumberKey, type Track } from '../rig';

/** The time in which everything at a building comes back to where it was. */
export const round = 2.4;

/** A movement of a part, and how it fades meanwhile. */
export interface Motion {
  track: Track;
  fade?: readonly NumberKey[];
}

/** To and fro by so many degrees, as hanging boards do. */
export function swings(degrees: number, start = 0): Motion {
  const first = start % round;
  if (first === 0) return { track: { turn: [at(0, -degrees), at(round / 2, degrees), at(round, -degrees)] } };
  return { track: { turn: [at(0, 0), at(first, degrees), at(first + round / 2, -degrees), at(round, 0)] } };
}

export function spins(turns = -1): Motion {
  const steps = 4 * Math.abs(turns);
  const keys = Array.from({ length: steps + 1 }, (_, i) =>
    at((round * i) / steps, (360 * turns * i) / steps, 'even'),
  );
  return { track: { turn: keys } };
}

/** A flag in the wind. */
export const waves: Motion = {
  track: {
    size: [at(0.6, 0.88, 1.05), at(1.2, 1, 1), at(1.8, 0.88, 1.05)],
    turn: [at(0.9, 5), at(1.8, -3)],
  },
};

/** Up and down, with a little turn, and perhaps to the side. */
export function floats(height: number, turn = 0, across = 0): Motion {
  const track: Track = { move: [at(round / 2, across, height)] };
  if (turn) track.turn = [at(round * 0.25, turn), at(round * 0.75, -turn)];
  return { track };
}

/** Light that swells and fades. */
export const glows: Motion = {
  track: { size: [at(0.6, 0.88, 0.88), at(1.2, 1.04, 1.04), at(1.8, 0.9, 0.9)] },
};

/** A flame, or anything else that cannot stand still. */
export const flickers: Motion = {
  track: {
    size: [
      at(0.3, 0.9, 1.12),
      at(0.6, 1.06, 0.94),
      at(0.95, 0.92, 1.1),
      at(1.3, 1.05, 0.95),
      at(1.7, 0.9, 1.12),
      at(2.05, 1.04, 0.96),
    ],
  },
};

/** Rises, spreads and dissolves, beginning somewhere in the round. */
export function rises(start: number, across: number, height: number): Motion {
  const end = start + 1.4;
  return {
    track: {
      move: [at(start, 0, 0, 'even'), at(end, across, height)],
      size: [at(start, 0.5, 0.5), at(end, 1.3, 1.3), at(round, 1.3, 1.3)],
    },
    fade: [
      at(0, 0),
      ...(start > 0 ? [at(start, 0)] : []),
      at(start + 0.3, 0.9),
      at(end, 0),
      ...(end < round ? [at(round, 0)] : []),
    ],
  };
}

/** Spreads like a wave in the air. */
export function spreads(start: number): Motion {
  const end = start + 1.1;
  return {
    track: { size: [at(start, 0.3, 0.3, 'slower'), at(end, 1, 1), at(round, 1, 1)] },
    fade: [
      at(0, 0),
      ...(start > 0 ? [at(start, 0)] : []),
      at(start + 0.15, 0.9),
      at(end, 0),
      ...(end < round ? [at(round, 0)] : []),
    ],
  };
}
