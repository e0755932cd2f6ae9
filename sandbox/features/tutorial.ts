import type { GameHandlers } from '../handlers';

declare module '../state' {
  interface Player {
    tutorial: Tutorial;
  }
}

export interface Tutorial {
  done: boolean;
  big: number;
  small: number;
}

export function newPlayer(): { tutorial: Tutorial } {
  return { tutorial: { done: false, big: 1, small: 1 } };
}

export const game: GameHandlers = {
  /** Skips the rest of it. */
  2162: ({ player }) => {
    player.tutorial = { done: true, big: 50, small: 1 };
    return { CurBigStep: 50, CurSmallStep: 1 };
  },
};
