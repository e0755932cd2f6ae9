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
  /** Held where it is. */
  | 'catching'
  | 'dead'
  | 'wining'
  | 'losing';

export type StateEvent =
  | 'init'
  | 'walk'
  | 'stopwalk'
  | 'attack'
  | 'stopattack'
  | 'relife'
  | 'stoprelift'
  | 'confuse'
  | 'confuserecover'
  | 'break'
  | 'breakcover'
  | 'dizz'
  | 'dizzrecover'
  | 'frozen'
  | 'frozencover'
  | 'beskill'
  | 'beskillcover'
  | 'catch'
  | 'catchrecover'
  | 'kill'
  | 'win'
  | 'lose';

/** What can happen to a unit: in which states, and what it is in then. */
export type StateEvents = Partial<Record<StateEvent, { from: readonly State[]; to: State }>>;

export const free: readonly State[] = ['idle', 'walking', 'attacking'];

/** What can happen to the units of every battle. */
export const commonEvents: StateEvents = {
  init: { from: ['none'], to: 'idle' },
  walk: { from: ['idle'], to: 'walking' },
  stopwalk: { from: ['walking'], to: 'idle' },
  attack: { from: ['idle'], to: 'attacking' },
  stopattack: { from: ['attacking'], to: 'idle' },
  relife: { from: free, to: 'relifeing' },
  stoprelift: { from: ['relifeing'], to: 'idle' },
  confuse: { from: free, to: 'confusing' },
  confuserecover: { from: ['confusing'], to: 'idle' },
  dizz: { from: free, to: 'dizzing' },
  dizzrecover: { from: ['dizzing'], to: 'idle' },
};

/** `breakKind` is what "break" was fired with: how the unit was hit. */
type Enter = (event: StateEvent, from: State, to: State, breakKind: number) => void;

/** What a unit is doing. Its actor says what happens when it enters a state. */
export class StateMachine {
  current: State = 'none';

  constructor(private readonly events: StateEvents) {}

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
    return this.events[event]?.from.includes(this.current) ?? false;
  }

  /** Answers whether it happened; in a state that does not allow it nothing changes. */
  fire(event: StateEvent, breakKind = 0): boolean {
    const change = this.events[event];
    if (!change || !this.can(event)) return false;
    const from = this.current;
    this.current = change.to;
    this.entered()?.(event, from, this.current, breakKind);
    return true;
  }

  private entered(): Enter | undefined {
    switch (this.current) {
      case 'none':
      case 'relifeing':
      case 'beskilling':
      case 'catching':
        return undefined;
      default:
        return this[`on${this.current}`];
    }
  }
}
