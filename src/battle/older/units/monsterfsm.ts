import type { BattleMonsterData } from '../../../core/CommonData/state';
import { type State, type StateEvents, StateMachine } from '../../units/StateMachine';
import { HeroClose } from './HeroClose';
import type { monsterItem } from './monsterItem';

const free: State[] = ['idle', 'walking', 'attacking'];
const ended: State[] = ['dead', 'wining', 'losing'];
const all: State[] = ['none', ...free, 'relifeing', 'dizzing', 'confusing', 'catching', ...ended];

const events: StateEvents = {
  init: { from: ['none'], to: 'idle' },
  walk: { from: ['idle'], to: 'walking' },
  stopwalk: { from: ['walking'], to: 'idle' },
  attack: { from: ['idle'], to: 'attacking' },
  stopattack: { from: ['attacking'], to: 'idle' },
  relife: { from: free, to: 'relifeing' },
  stoprelift: { from: ['relifeing'], to: 'idle' },
  dizz: { from: free, to: 'dizzing' },
  dizzrecover: { from: ['dizzing'], to: 'idle' },
  confuse: { from: free, to: 'confusing' },
  confuserecover: { from: ['confusing'], to: 'idle' },
  catch: { from: free, to: 'catching' },
  catchrecover: { from: ['catching'], to: 'idle' },
  kill: { from: [...free, 'dizzing', 'confusing'], to: 'dead' },
  win: { from: all, to: 'wining' },
  lose: { from: all, to: 'losing' },
};

/** What every unit of the older battle begins with. */
export const monsterfsm = {
  init(): StateMachine {
    return new StateMachine(events);
  },

  createHero(data: BattleMonsterData, isAttack: boolean, cell: number, actor: monsterItem): HeroClose {
    const hero = new HeroClose();
    hero.init(data, isAttack, cell, actor);
    return hero;
  },
};
