/*
 * Gathers the clips a monster can play under the names they are called by. The shared tables for
 * gaits, moves, fates and entries are merged by bone id and gait. For walkers, each clip then
 * passes through withShadow, which derives a shadow track from the mover's path.
 */
import { entries, fallFromTheSky, fates } from './motions/fates';
import { flies, type Gait, gaits, waiting } from './motions/gaits';
import { movesOf } from './motions/moves';
import type { Clip, Track } from './rig';

/** The shadow follows over the ground and shrinks under a jump. */
function withShadow(clip: Clip): Clip {
  const moves = clip.bones?.mover?.move;
  // Without a path of the mover there is nothing to follow, so the clip comes back as it is.
  if (!moves) return clip;
  // Time and ease are kept, so the shadow moves in step with the mover. A height of 34 gives a
  // size of 0.83; at 260 the sum would be -0.3, so 0.2 is the floor.
  const shadow: Track = {
    move: moves.map(([time, x, , ease]) => [time, x, 0, ease]),
    size: moves.map(([time, , y, ease]) => [time, ...twice(Math.max(0.2, 1 - y / 200)), ease]),
  };
  // Copies the clip, because the tables hand the same clip objects to many monsters.
  return { ...clip, bones: { ...clip.bones, shadow } };
}

function twice(value: number): [number, number] {
  return [value, value];
}

/** All clips of a monster. */
export function clipsOf(bone: number, gait: Gait, entry?: keyof typeof entries): Record<string, Clip> {
  // From 0.85 to 1.2 times the usual pace.
  const pace = 0.85 + ((bone * 7) % 8) / 20;
  // Later spreads win: `die` of a flyer must stand after `fates` to replace the tumble there. For
  // a walker the spread of `false` adds nothing.
  const clips: Record<string, Clip> = {
    wait: waiting(gait, pace),
    walk: gaits[gait],
    ...movesOf(bone),
    ...fates,
    ...(flies(gait) && { die: fallFromTheSky }),
    opening1: entries[entry ?? (flies(gait) ? 'glides' : 'drops')],
  };
  // Flyers get no shadow drawing in monsterFigure either.
  if (flies(gait)) return clips;
  return Object.fromEntries(Object.entries(clips).map(([name, clip]) => [name, withShadow(clip)]));
}
