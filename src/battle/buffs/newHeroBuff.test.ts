import { beforeEach, expect, test, vi } from 'vitest';
import { fighter, standInBattle } from '../../../test/battle';
import type { BuffConfig } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { Battle, Unit } from '../interfaces';
import { newHeroBuff } from './newHeroBuff';

const STUN = 1;

let battle: Battle;
let unit: Unit;
let told: string[];

beforeEach(() => {
  const stun = {
    isnegative: 1,
    ename: 'stars',
    height: 1,
    playtime: 0,
    textname: 'stun',
    icon: 's',
    rowid: 7,
  };
  Object.assign(tables, { battleBuffData: { [STUN]: stun } });
  battle = standInBattle();
  unit = fighter(battle, true, 10);
  told = [];
});

/** A buff that tells what happens to it. */
function put(name: string, config: Partial<BuffConfig> = {}): newHeroBuff {
  const whole = {
    Buffid: STUN,
    Lasttime: 300,
    Freshtype: 0,
    Stackvalue: 0,
    TriggerTime: 0,
    Value: 0,
    ...config,
  };
  const tell = (what: string) => () => void told.push(`${name} ${what}`);
  return new newHeroBuff(whole, unit, tell('starts'), tell('ends'), tell('acts'));
}

/** Ticks as the actor does; answers how many it took until no buff was left. */
function tickToEnd(most = 1000): number {
  let ticks = 0;
  for (; unit._bufflist.length > 0 && ticks < most; ticks += 1) {
    for (const buff of unit._bufflist.toReversed()) {
      if (buff.update()) unit._bufflist.splice(unit._bufflist.indexOf(buff), 1);
    }
  }
  return ticks;
}

test.each([
  [{ Lasttime: 300, TriggerTime: 10 }, 31, 3],
  [{ Lasttime: 0, TriggerTime: 10 }, 1, 0],
])('%j lasts %d ticks and acts %d times', (config, ticks, times) => {
  put('it', config);
  expect(tickToEnd()).toBe(ticks);
  expect(told).toEqual(['it starts', ...Array(times).fill('it acts'), 'it ends']);
  expect(battle.header.removeBuffToHead).toHaveBeenCalledExactlyOnceWith('s', unit, 7);
});

test('one that harms is shorter on who shakes it off', () => {
  unit.getNegativeBuffDisTime = () => 0.3;
  put('it');
  expect(tickToEnd()).toBe(22);
});

test('only so many run at once, and a refused one never does anything', () => {
  for (const name of ['one', 'two', 'three']) put(name, { Freshtype: 1, Stackvalue: 2 });
  const lone = put('lone', { Freshtype: 6 });
  lone.doPlayEnd();
  expect(told).toEqual(['one starts', 'two starts']);
  tickToEnd();
  put('lone', { Freshtype: 6 });
  expect(told.at(-1)).toBe('lone starts');
});

test('a second one begins the first anew, with its words but without a second icon', () => {
  put('one', { Freshtype: 2 });
  tickToEnd(20);
  put('two', { Freshtype: 2 });
  expect(tickToEnd()).toBe(31);
  expect(told).toEqual(['one starts', 'one ends']);
  expect(battle.header.addBuffToHead).toHaveBeenCalledTimes(1);
  expect(unit._armor.addBuffText).toHaveBeenCalledTimes(2);
});

test('who ends it early ends it once, with all it does', () => {
  const buff = put('it');
  Object.assign(buff, { ShieldValue: 50, DisGetHurt: 10, RefletEffet: true });
  buff.RefletEffet = false;
  buff.doPlayEnd();
  expect(told).toEqual(['it starts', 'it ends']);
  expect([buff.ShieldValue, buff.DisGetHurt, tickToEnd()]).toEqual([0, 0, 1]);
  expect(vi.mocked(unit._armor.addBuffEffect)).not.toHaveBeenCalled();
});
