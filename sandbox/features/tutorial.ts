import { readMonsterItem } from '../../src/core/tables/ids';
import { Building } from '../../src/home/town/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { firstDraw, firstReward, lastStep, positionAfter } from '../tables/NewUserGuidData';
import { repair } from '../tables/SpUserGuidData';
import { give } from './goods';
import { addMonster } from './monsters';
import { playerRecord } from './person';
import { hasStoryReward } from './tasks';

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
  /** The building whose unlocking a special tutorial is about to show, or 0. */
  shows: number;
}

export function newPlayer(): { tutorial: Tutorial } {
  return { tutorial: { done: false, big: 1, small: 1, hasEgg: false, shows: 0 } };
}

/** What hatches from the first eggs, and what it eats. */
const eggs: Readonly<Record<number, number>> = { 320001: 7110023, 320002: 7110027, 320003: 7110026 };
const snowballs = { Id: 7210051, Count: 3 };

/** Those who join the tribe. They come with the egg: who has any monster has had his egg. */
const companions = [7110001, 7110002, 7110003, 7110009, 7110013].map((Id) => ({ Id, Count: 1 }));

/** Repairs the research centre, as the special tutorial behind the first one shows. */
const researchPart = { Id: 800002, Count: 1 };

export const game: GameHandlers = {
  2052: ({ player, time }) => ({ player: playerRecord(player, time) }),
  2152: () => null,

  /** A step has ended, in the tutorial or in a special one. */
  2068: ({ fields, state, player }) => {
    const { tutorial, person } = player;
    const next = positionAfter(fields.number('BigId'), fields.number('SmallId'));
    person.GuideId = 0;
    if (!next || tutorial.done) return null;
    const { hasPlayed, ...position } = next;
    Object.assign(tutorial, position);
    if (!hasPlayed) {
      if (tutorial.done) finishTutorial(state, player);
      return null;
    }
    give(state, player, [researchPart]);
    person.GuideId = repair;
    tutorial.shows = Building.researchCentre;
    return null;
  },

  /** The first egg hatches at once. */
  2128: ({ fields, state, player }) => {
    const monster = eggs[fields.number('Id')];
    if (!monster || player.tutorial.hasEgg) throw new Refusal('你已经有自己的蛋了');
    player.tutorial.hasEgg = true;
    give(state, player, [...companions, snowballs]);
    const { MonsterId, Star } = readMonsterItem(monster);
    const { CE } = addMonster(state, player, MonsterId, Star);
    return { GetGoods: [{ Id: monster, Count: 1, CE }] };
  },

  /** Skips the rest of it. */
  2162: ({ state, player }) => {
    finishTutorial(state, player);
    return { CurBigStep: player.tutorial.big, CurSmallStep: player.tutorial.small };
  },
};

export function letTimePass(player: Player): void {
  const { tutorial, person } = player;
  // Whoever has taken it already, and left before the tutorial knew, would look for it for ever.
  if (isAt(tutorial, firstReward) && !hasStoryReward(player)) pass(tutorial, firstReward);
  // Nobody is to pay for the egg that the tutorial shows him.
  if (isAtFirstDraw(tutorial)) person.Libattery = Math.max(1, person.Libattery);
}

/** An egg has hatched. Whoever leaves now need not do so again when he comes back, and gets no other battery. */
export function passFirstDraw({ tutorial }: Player): void {
  if (isAtFirstDraw(tutorial)) pass(tutorial, firstDraw);
}

export function isAtFirstDraw(tutorial: Tutorial): boolean {
  return isAt(tutorial, firstDraw);
}

interface Part {
  big: number;
  small: number;
}

function isAt({ done, big, small }: Tutorial, part: Part): boolean {
  return !done && big === part.big && small === part.small;
}

function pass(tutorial: Tutorial, { big, small }: Part): void {
  Object.assign(tutorial, positionAfter(big, small));
}

/** Whoever wants no tutorial gets no egg, but he has to have a team. */
export function finishTutorial(state: State, player: Player): void {
  const { tutorial } = player;
  Object.assign(tutorial, lastStep);
  if (!tutorial.hasEgg) give(state, player, companions);
  tutorial.hasEgg = true;
}

/** Tells whether a tutorial shows that a building opens. It does so once, and not where the player was ahead of it. */
export function isShown({ tutorial, person }: Player, building: number): boolean {
  if (!tutorial.done) return true;
  if (tutorial.shows !== building) return false;
  const hasBegun = person.GuideId === 0;
  tutorial.shows = 0;
  person.GuideId = 0;
  return hasBegun;
}
