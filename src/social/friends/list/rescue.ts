import { duel } from '../../../capture/team/duel';
import type { Owner } from '../../../core/common/dymaicLoader';
import { rescueBattle } from '../../rescue.battle';

/** Lets the player choose who fights the captor of a friend. */
export function rescue(owner: Owner, friend: number): Promise<void> {
  return duel(owner, { Id: friend, meeting: 0, fight: 3, battle: rescueBattle.type });
}
