import type { GameHandlers } from '../handlers';

export interface Tutorial {
  done: boolean;
  big: number;
  small: number;
}

export function newTutorial(): Tutorial {
  return { done: false, big: 1, small: 1 };
}

export const tutorial: GameHandlers = {
  /** Skips the rest of it. */
  2162: ({ player }) => {
    player.tutorial = { done: true, big: 50, small: 1 };
    return { CurBigStep: 50, CurSmallStep: 1 };
  },
};
