export type State =
  /** Until the battle begins. */
  | 'none'
  | 'idle'
  | 'walking'
  | 'attacking'
  /** Comes back to life at 0 health; no blow reaches it. */
  | 'relifeing'
  | 'confusing'
  | 'breaking'
  | 'dizzing'
  | 'frozening'
  /** Strikes back with an animation that nothing interrupts. */
  | 'beskilling'
  | 'dead'
  | 'wining'
  | 'losing';

const free: State[] = ['idle', 'walking', 'attacking'];
const fighting: State[] = [...free, 'dizzing', 'confusing', 'breaking', 'beskilling'];

/** What can happen to a unit: in which states, and what it is in then. */
const events = {
  init: { from: ['none'], to: 'idle' },
  walk: { from: ['idle'], to: 'walking' },
  stopwalk: { from: ['walking'], to: 'idle' },
  attack: { from: ['idle'], to: 'attacking' },
  stopattack: { from: ['attacking'], to: 'idle' },
  relife: { from: free, to: 'relifeing' },
  stoprelift: { from: ['relifeing'], to: 'idle' },
  confuse: { from: free, to: 'confusing' },
  confuserecover: { from: ['confusing'], to: 'idle' },
  break: { from: ['idle', 'attacking'], to: 'breaking' },
  breakcover: { from: ['breaking'], to: 'idle' },
  dizz: { from: free, to: 'dizzing' },
  dizzrecover: { from: ['dizzing'], to: 'idle' },
  frozen: { from: free, to: 'frozening' },
  frozencover: { from: ['frozening'], to: 'idle' },
  beskill: { from: free, to: 'beskilling' },
  beskillcover: { from: ['beskilling'], to: 'idle' },
  kill: { from: [...fighting, 'frozening'], to: 'dead' },
  win: { from: fighting, to: 'wining' },
  lose: { from: fighting, to: 'losing' },
} satisfies Record<string, { from: State[]; to: State }>;

export type StateEvent = keyof typeof events;

/** `breakKind` is what "break" was fired with: how the unit was hit. */
type Enter = (event: StateEvent, from: State, to: State, breakKind: number) => void;

/** What a unit is doing. Its actor says what happens when it enters a state. */
export class StateMachine {
  current: State = 'none';

  onidle?: Enter;
  onwalking?: Enter;
  onattacking?: Enter;
  onconfusing?: Enter;
  onbreaking?: Enter;
  ondizzing?: Enter;
  onfrozening?: Enter;
  ondead?: Enter;
  onwining?: Enter;
  onlosing?: Enter;

  is(state: State): boolean {
    return this.current === state;
  }

  can(event: StateEvent): boolean {
    const from: readonly State[] = events[event].from;
    return from.includes(this.current);
  }

  /** Answers whether it happened; in a state that does not allow it nothing changes. */
  fire(event: StateEvent, breakKind = 0): boolean {
    if (!this.can(event)) return false;
    const from = this.current;
    this.current = events[event].to;
    this.entered()?.(event, from, this.current, breakKind);
    return true;
  }

  private entered(): Enter | undefined {
    switch (this.current) {
      case 'none':
      case 'relifeing':
      case 'beskilling':
        return undefined;
      default:
        return this[`on${this.current}`];
    }
  }
}
