import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { lastStep, positionAfter } from '../tables/NewUserGuidData';
import { give } from './goods';

declare module '../state' {
  interface Player {
    tutorial: Tutorial;
  }
}

export interface Tutorial {
  done: boolean;
  /** Where the player goes on when he comes back. */
  big: number;
  small: number;
  hasEgg: boolean;
}

export function newPlayer(): { tutorial: Tutorial } {
  return { tutorial: { done: false, big: 1, small: 1, hasEgg: false } };
}

/** What hatches from the first eggs. */
const eggs: Readonly<Record<number, number>> = { 320001: 7110023, 320002: 7110027, 320003: 7110026 };

export const game: GameHandlers = {
  /** A step has ended, in the tutorial or in a special one. */
  2068: ({ fields, player }) => {
    const next = positionAfter(fields.number('BigId'), fields.number('SmallId'));
    if (next) Object.assign(player.tutorial, next);
    player.person.GuideId = 0;
    return null;
  },

  /** The first egg hatches at once. */
  2128: ({ fields, state, player }) => {
    const monster = eggs[fields.number('Id')];
    if (!monster || player.tutorial.hasEgg) throw new Refusal('你已经有自己的蛋了');
    player.tutorial.hasEgg = true;
    give(state, player, [{ Id: monster, Count: 1 }]);
    return null;
  },

  /** Skips the rest of it. */
  2162: ({ player }) => {
    finishTutorial(player);
    return { CurBigStep: player.tutorial.big, CurSmallStep: player.tutorial.small };
  },
};

export function finishTutorial({ tutorial }: Player): void {
  Object.assign(tutorial, lastStep);
}
