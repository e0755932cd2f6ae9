export type BoardState =
  /** Until the board is there, and for good once its boss is beaten. */
  | 'none'
  | 'idle'
  /** The dice roll. */
  | 'shaizing'
  | 'walking'
  /** The player is asked for the way at a fork. */
  | 'choosing'
  /** Something happens on the tile under the figure. */
  | 'triggering'
  | 'quickFighting';

/** What can happen on the board: in which states, and what it is in then. */
const events = {
  init: { from: ['none'], to: 'idle' },
  shaizi: { from: ['idle'], to: 'shaizing' },
  /** Goes on with steps that something has interrupted. */
  continue: { from: ['idle'], to: 'walking' },
  stopshaizi: { from: ['shaizing'], to: 'walking' },
  choose: { from: ['walking'], to: 'choosing' },
  stopchoose: { from: ['choosing'], to: 'walking' },
  trigger: { from: ['walking'], to: 'triggering' },
  stoptrigger: { from: ['triggering'], to: 'idle' },
  /** Goes on walking from another tile. */
  trans: { from: ['triggering'], to: 'walking' },
  poweroff: { from: ['shaizing'], to: 'idle' },
  quickFight: { from: ['idle', 'triggering'], to: 'quickFighting' },
  fightOver: { from: ['quickFighting'], to: 'idle' },
} satisfies Record<string, { from: BoardState[]; to: BoardState }>;

export type BoardEvent = keyof typeof events;

/** What the board is doing, and what begins with each state. */
export class gridfsm {
  current: BoardState = 'none';

  constructor(private readonly entered: Partial<Record<BoardState, () => void>>) {}

  is(state: BoardState): boolean {
    return this.current === state;
  }

  /** Answers whether it happened; in a state that does not allow it nothing changes. */
  fire(event: BoardEvent): boolean {
    const { from, to } = events[event];
    const allowed: readonly BoardState[] = from;
    if (!allowed.includes(this.current)) return false;
    this.current = to;
    this.entered[to]?.();
    return true;
  }
}
