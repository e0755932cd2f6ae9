import type { BattleMonsterData } from '../../../core/CommonData/state';
import { commonEvents, free, type State, type StateEvents, StateMachine } from '../../units/StateMachine';
import { HeroClose } from './HeroClose';
import type { monsterItem } from './monsterItem';

const ended: State[] = ['dead', 'wining', 'losing'];
const all: State[] = ['none', ...free, 'relifeing', 'dizzing', 'confusing', 'catching', ...ended];

const events: StateEvents = {
  ...commonEvents,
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
