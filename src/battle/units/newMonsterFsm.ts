/*
 * Creates the units of a battle and the state machines that go with them. A unit's class is found
 * by the boneid in its record, among modules that are loaded eagerly, and the plain newHero serves
 * where there is none. The event table says from which states an event may lead to another.
 */
import type { BattleMonsterData } from '../../core/CommonData/state';
import type { Actor } from '../interfaces';
import { newHero } from './newHero';
import { commonEvents, free, type State, type StateEvents, StateMachine } from './StateMachine';

type HeroClass = new () => newHero;

/** The monsters that fight in ways of their own, by the names of their files. */
const files = import.meta.glob<Record<string, HeroClass>>(['../heroes/newHero*.ts', '!**/*.test.ts'], {
  eager: true,
});

/** Skeletons that fight like another one. */
const alike: Partial<Record<number, number>> = { 30002: 30001, 30003: 30001 };

const fighting: State[] = [...free, 'dizzing', 'confusing', 'breaking', 'beskilling'];

const events: StateEvents = {
  ...commonEvents,
  break: { from: ['idle', 'attacking'], to: 'breaking' },
  breakcover: { from: ['breaking'], to: 'idle' },
  frozen: { from: free, to: 'frozening' },
  frozencover: { from: ['frozening'], to: 'idle' },
  beskill: { from: free, to: 'beskilling' },
  beskillcover: { from: ['beskilling'], to: 'idle' },
  kill: { from: [...fighting, 'frozening'], to: 'dead' },
  win: { from: fighting, to: 'wining' },
  lose: { from: fighting, to: 'losing' },
};

/** What every unit of a battle begins with. */
export const newMonsterFsm = {
  initFsm(): StateMachine {
    return new StateMachine(events);
  },

  createHero(data: BattleMonsterData, isAttack: boolean, cell: number, actor: Actor): newHero {
    const name = `newHero${alike[data.boneid] ?? data.boneid}`;
    // A boneid of 30002 looks up newHero30001, in the file and the export of that name.
    const Hero = files[`../heroes/${name}.ts`]?.[name] ?? newHero;
    const hero = new Hero();
    hero.init(data, isAttack, cell, actor);
    return hero;
  },
};
