import { duel } from '../../../capture/team/duel';
import type { Owner } from '../../../core/common/dymaicLoader';
import { rescueBattle } from '../../rescue.battle';

/** Lets the player choose who fights the captor of a friend. See `duel` for `refresh`. */
export function rescue(owner: Owner, friend: number, refresh: () => void): Promise<void> {
  return duel(owner, { Id: friend, meeting: 0, fight: 3, battle: rescueBattle.type }, refresh);
}
