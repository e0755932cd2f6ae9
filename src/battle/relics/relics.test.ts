import { beforeEach, expect, test, vi } from 'vitest';
import { fighter, rolls, standInBattle } from '../../../test/battle';
import type { SkillRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { Battle, Unit } from '../interfaces';
import { BattleHolySkillsMng } from './BattleHolySkills';

let battle: Battle;
let own: Unit;
let enemy: Unit;

beforeEach(() => {
  battle = standInBattle();
  own = fighter(battle, true, 10);
  enemy = fighter(battle, false, 50, { fattack: 200, fdef: 300, mdef: 400, attackspeed: 2, walkspeed: 1 });
  // Every chance comes true.
  rolls(0, 0, 0, 0, 0);
});

/** The own side's relics; each waits for so many hundredths of a second. */
function relics(waits: Record<number, number>): BattleHolySkillsMng {
  const buff = { Buffid: 1, Lasttime: 100, Freshtype: 0, Stackvalue: 0, TriggerTime: 0, Value: 50 };
  const buffs = JSON.stringify([buff, buff, buff, buff]);
  const rows = Object.entries(waits).map(([kind, Triggervalue]): [string, Partial<SkillRow>] => {
    const triggervalue = Triggervalue ? JSON.stringify([{ Triggervalue }]) : '';
    const row = { skilltype: Number(kind), value: 30, tripro: 50, buffaddvalue: buffs, buffsubvalue: buffs };
    return [kind, { ...row, triggervalue }];
  });
  Object.assign(tables, { monsterNewSkillData: Object.fromEntries(rows), battleBuffData: {} });
  return new BattleHolySkillsMng(battle, true, [...Object.keys(waits).map(Number), 404]);
}

function tick(side: BattleHolySkillsMng, times: number): void {
  for (let count = 0; count < times; count += 1) side.triggerByTime();
}

function valuesOf({ AttackValue, _attackspeed, _walkspeed, _fdef, _mdef, _hp }: Unit): number[] {
  return [AttackValue, _attackspeed, _walkspeed, _fdef, _mdef, _hp];
}

test.each([
  [10007, [100, 3, 1.5, 300, 400, 1000]],
  [10008, [200, 2, 1, 150, 200, 970]],
  [10009, [200, 2, 1, 300, 400, 970]],
  [10011, [100, 3, 1, 150, 200, 1000]],
])('relic %d strikes once, at its time, and gives back what it took', (kind, struck) => {
  const before = valuesOf(enemy);
  const side = relics({ [kind]: 155 });
  tick(side, 15);
  expect(valuesOf(enemy)).toEqual(before);
  tick(side, 20);
  expect(valuesOf(enemy)).toEqual(struck);
  expect(enemy._armor._fsm.is('frozening')).toBe(kind === 10009);
  for (const buff of enemy._bufflist) buff.doPlayEnd();
  expect(valuesOf(enemy)).toEqual([...before.slice(0, 5), struck[5]]);
  expect(enemy._armor._fsm.current).toBe('idle');
});

test('a relic shields its own side, and the bar goes when none waits any more', () => {
  const side = relics({ 10010: 50, 10007: 100 });
  tick(side, 5);
  expect([own, enemy].map(({ _bufflist }) => _bufflist[0]?.DisGetHurt)).toEqual([50, undefined]);
  expect(battle.HolySkillEffectMng.removeBar).not.toHaveBeenCalled();
  tick(side, 5);
  expect(battle.HolySkillEffectMng.removeBar).toHaveBeenCalledExactlyOnceWith(true);
});

test('the first unit to fall may rise again, and that was the only chance', () => {
  const side = relics({ 10012: 0 });
  tick(side, 500);
  side.triggerByDead(own);
  expect(own._armor._fsm.current).toBe('idle');

  const effect = { playOnceAndCallback: vi.fn(), playOnce() {}, playForever() {}, clear() {} };
  vi.mocked(own._armor.addBuffEffect).mockReturnValue(effect);
  own._hp = 0;
  side.triggerByDead(own);
  expect(own._armor._fsm.current).toBe('relifeing');
  effect.playOnceAndCallback.mock.lastCall?.[0]();
  expect([own._hp, own._armor._fsm.current]).toEqual([300, 'idle']);

  own._hp = 0;
  side.triggerByDead(own);
  expect(own._armor._fsm.current).toBe('idle');
});
