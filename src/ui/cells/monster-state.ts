import { PetState } from '../../core/records';
import { phrase } from '../../texts/phrases';

/** What a monster is doing, from the `ST` of its record; empty while it is free. */
export function monsterState(state = 0): string {
  if (state === PetState.working) return phrase('Home_tribal_scene.xl');
  return state === PetState.defending ? phrase('AutoTrans.D3e36140') : '';
}
