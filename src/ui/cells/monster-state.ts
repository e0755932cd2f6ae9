import { phrase } from '../../texts/phrases';

/** What a monster is doing, from the `ST` of its record; empty while it is free. */
export function monsterState(state = 0): string {
  if (state === 2) return phrase('Home_tribal_scene.xl');
  return state === 3 ? phrase('AutoTrans.D3e36140') : '';
}
