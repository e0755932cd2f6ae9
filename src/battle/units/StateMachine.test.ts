/*
 * Fires events at machines put straight into a state, and checks what is refused and what the
 * entry handler is told.
 */
import { expect, test } from 'vitest';
import { newMonsterFsm } from './newMonsterFsm';
import type { State, StateEvent, StateMachine } from './StateMachine';

function inState(state: State): StateMachine {
  const machine = newMonsterFsm.initFsm();
  // Set directly, so no handler runs and no events have to lead there.
  machine.current = state;
  return machine;
}

test.each<[StateEvent, State]>([
  ['kill', 'none'],
  ['kill', 'relifeing'],
  ['kill', 'wining'],
  ['win', 'frozening'],
  ['lose', 'relifeing'],
  ['break', 'walking'],
  ['dizz', 'dizzing'],
  ['stoprelift', 'idle'],
])('%s does nothing to a unit that is %s', (event, state) => {
  const machine = inState(state);
  expect(machine.fire(event)).toBe(false);
  expect(machine.current).toBe(state);
});

test('whoever enters a state learns how, when the unit is in it already', () => {
  const machine = inState('attacking');
  const seen: unknown[] = [];
  machine.onbreaking = (...how) => seen.push(...how, machine.current);
  expect(machine.fire('break', 2)).toBe(true);
  // The last entry is `current` as the handler sees it: changed already.
  expect(seen).toEqual(['break', 'attacking', 'breaking', 2, 'breaking']);
});
