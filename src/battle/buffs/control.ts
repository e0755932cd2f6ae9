import type { BuffConfig } from '../../core/tables/rows';
import type { Unit } from '../interfaces';
import type { StateEvent } from '../units/StateMachine';
import { newHeroBuff } from './newHeroBuff';

// What takes a unit out of the fight for as long as a buff lasts. Nothing happens to one whose state does not allow it.

export function stun(target: Unit, config: BuffConfig): void {
  hold(target, config, 'dizz', 'dizzrecover');
}

export function freeze(target: Unit, config: BuffConfig): void {
  hold(target, config, 'frozen', 'frozencover');
}

/** It walks wherever it looks. */
export function confuse(target: Unit, config: BuffConfig): void {
  if (hold(target, config, 'confuse', 'confuserecover')) target._armor.confuseMove();
}

function hold(target: Unit, config: BuffConfig, begin: StateEvent, end: StateEvent): boolean {
  const { _fsm } = target._armor;
  if (!_fsm.fire(begin)) return false;
  const buff = new newHeroBuff(config, target, null, () => _fsm.fire(end));
  // Another one of its kind may have refused it.
  if (buff._isend) _fsm.fire(end);
  return !buff._isend;
}
