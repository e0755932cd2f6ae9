import type { BuffConfig } from '../../core/tables/rows';
import type { Unit } from '../interfaces';
import type { StateEvent } from '../units/StateMachine';
import { lasting } from './lasting';

// What takes a unit out of the fight for as long as a buff lasts. Nothing happens to one whose state does not allow it.

/** `trigger` happens again and again while it lasts. */
export function stun(target: Unit, config: BuffConfig | undefined, trigger?: (value: number) => void): void {
  hold(target, config, 'dizz', 'dizzrecover', trigger);
}

export function freeze(target: Unit, config: BuffConfig | undefined): void {
  hold(target, config, 'frozen', 'frozencover');
}

/** It walks wherever it looks. */
export function confuse(target: Unit, config: BuffConfig | undefined): void {
  if (hold(target, config, 'confuse', 'confuserecover')) target._armor.confuseMove();
}

/** It turns its back on a unit and strays. `trigger` happens also to one whose state does not allow that. */
export function scare(
  target: Unit,
  by: Unit,
  config: BuffConfig | undefined,
  trigger?: (value: number) => void,
): void {
  const { _armor: actor } = target;
  lasting(target, config, {
    begin() {
      if (!actor._fsm.fire('confuse')) return;
      actor.resetDirByBool(!by._armor.isreverse);
      actor.confuseMove();
    },
    trigger,
    end: () => void actor._fsm.fire('confuserecover'),
  });
}

function hold(
  target: Unit,
  config: BuffConfig | undefined,
  begin: StateEvent,
  end: StateEvent,
  trigger?: (value: number) => void,
): boolean {
  const { _fsm } = target._armor;
  if (!config || !_fsm.fire(begin)) return false;
  const buff = lasting(target, config, { trigger, end: () => void _fsm.fire(end) });
  // Another one of its kind may have refused it.
  if (buff?._isend) _fsm.fire(end);
  return !buff?._isend;
}
