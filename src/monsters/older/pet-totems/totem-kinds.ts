/*
 * Sets out how the list of free totems can be narrowed down and ordered. `totemPetBG` takes
 * `totemKinds` as its choices and compares the index of the chosen one with `BY_SET` to pick the
 * order, so that constant must follow when the entries move.
 */
import type { TextKey } from '#engine';
import type { Filter, Kind } from '../pets/FilteredList';
import type { OwnedTotem } from './owned-totems';

const places = [1, 2, 3, 4, 5, 6];
const qualities: readonly [quality: number, caption: TextKey][] = [
  [5, 'PetScene.wxin'],
  [4, 'PetScene.ssxin'],
  [3, 'PetScene.sxin'],
  [2, 'PetScene.exin'],
  [1, 'PetScene.yxin'],
];

/** The last of `totemKinds` filters nothing: it stands the totems by their sets. */
export const BY_SET = 3;

/** What the player can narrow his totems down by. */
export const totemKinds: readonly Kind<OwnedTotem>[] = [
  { caption: 'PetScene.dj', filters: [] },
  {
    caption: 'PetScene.xj',
    filters: qualities.map(([quality, caption]) => ({ caption, fits: ({ start }) => start === quality })),
  },
  {
    caption: 'PetScene.wz',
    filters: places.map((place): Filter<OwnedTotem> => {
      // A digit reads the same in all three languages.
      const caption = String(place);
      return { caption: [caption, caption, caption], fits: ({ location }) => location === place };
    }),
  },
  { caption: 'PetScene.lx', filters: [] },
];

/** The strongest first. */
export function byLevel(one: OwnedTotem, other: OwnedTotem): number {
  // Each later rule counts only when the one before gives 0: at equal levels, five stars come
  // before three.
  return other.Level - one.Level || other.start - one.start || one.type - other.type;
}

export function bySet(one: OwnedTotem, other: OwnedTotem): number {
  return one.type - other.type || one.location - other.location;
}
