import { beforeEach, expect, test } from 'vitest';
import { fighter, rolls, run, skills, standInBattle } from '../../../test/battle';
import { tables } from '../../core/tables/tables';
import type { Battle, Unit } from '../interfaces';
import { fixedHurt } from '../records';

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  // Every chance comes true.
  rolls(0, 0, 0, 0, 0, 0, 0, 0, 0);
});

function totem(id: number): { totemlist: number[] } {
  const config = { Buffid: 1, Lasttime: 100, Freshtype: 0, Stackvalue: 0, TriggerTime: 5, Value: 20 };
  const buff = JSON.stringify([config]);
  const row = { pro: 50, trivalue: 40, addvalue: 50, buffaddvalue: buff, buffsubvalue: buff };
  // Replaces the whole table, so only the last id has a row; skills built before keep theirs. The
  // row names no effect, so each skill acts at once.
  Object.assign(tables, { TutenSkillData: { [id]: row } });
  return { totemlist: [id] };
}

/** A blow of 100, critical when it is to be. */
function hit(attacker: Unit, target: Unit, fields = {}): void {
  target.subHp({ ...fixedHurt(100, attacker), ...fields });
}

function tick(unit: Unit, times: number): void {
  for (let count = 0; count < times; count += 1) for (const buff of unit._bufflist) buff.update();
}

// Own health before the blow, then what differs, then what both have left. 400 of 1000 is just
// weak enough, so 150 is taken and 250 stays; the feast adds half of 1000 to 300.
test.each<[string, number, number, { enemy?: number; IsCrit?: boolean }, object]>([
  ['leeches', 2, 300, {}, { own: 350, enemy: 900 }],
  ['hits the weak harder', 5, 300, { enemy: 400 }, { own: 300, enemy: 250 }],
  ['spares the strong', 5, 300, {}, { own: 300, enemy: 900 }],
  ['hits the strong harder', 8, 300, {}, { own: 300, enemy: 850 }],
  ['leeches from critical hits', 38, 300, { IsCrit: true }, { own: 350, enemy: 900 }],
  ['leaves plain hits alone', 39, 300, {}, { own: 300, enemy: 900 }],
  ['makes critical hits harder', 41, 300, { IsCrit: true }, { own: 300, enemy: 850 }],
  ['feasts on the fallen', 44, 300, { enemy: 80 }, { own: 800, enemy: 0 }],
])('a totem that %s', (_what, id, curhp, { enemy: health = 1000, IsCrit = false }, left) => {
  const own = fighter(battle, true, 10, { curhp, ...totem(id) });
  const enemy = fighter(battle, false, 20, { curhp: health });
  hit(own, enemy, { IsCrit });
  expect({ own: own._hp, enemy: enemy._hp }).toEqual(left);
});

test.each([
  [14, 'confusing'],
  [17, 'dizzing'],
  [56, 'idle'],
] as const)('totem %d holds the enemy for its time, and does not prolong it', (id, state) => {
  const own = fighter(battle, true, 10, totem(id));
  const enemy = fighter(battle, false, 20);
  hit(own, enemy);
  // The second blow must neither add a second buff nor start the time anew.
  hit(own, enemy);
  expect(enemy._armor._fsm.current).toBe(state);
  expect([enemy._bufflist.length, enemy._isCanDoBigSkill]).toEqual([1, state !== 'idle']);
  tick(enemy, 11);
  expect([enemy._armor._fsm.current, enemy._isCanDoBigSkill]).toEqual(['idle', true]);
});

test('what a totem throws back is not thrown back again', () => {
  const own = fighter(battle, true, 10, totem(20));
  const enemy = fighter(battle, false, 20, { totemlist: [20] });
  hit(enemy, own);
  // 100 hits the wearer and 50 goes back; the attacker's own totem 20 stays still, as that blow
  // has no sender.
  expect([own._hp, enemy._hp]).toEqual([900, 950]);
});

test('totems protect at the beginning, and once when it gets serious', () => {
  const own = fighter(battle, true, 10, { curhp: 600, ...totem(26) });
  const friend = fighter(battle, true, 20, { hp: 50 });
  own.initDefaultSkills();
  expect(friend._bufflist[0]?.ShieldValue).toBe(300);

  const last = fighter(battle, true, 10, { curhp: 500, ...totem(32) });
  // The first blow leaves 40 percent and so brings a shield of 200, which swallows the next two.
  for (const expected of [400, 400, 400, 300]) {
    hit(friend, last);
    expect(last._hp).toBe(expected);
  }
});

test('the first fallen friend makes the wearer stronger, whatever else changes its attack', () => {
  const own = fighter(battle, true, 10, totem(11));
  own.AttackValue -= 30;
  // An enemy's death counts for nothing, the first friend's adds 50 and the second's nothing: 100
  // - 30 + 50 + 30.
  for (const isAttack of [false, true, true]) own.BattleTotem.onOtherDead(isAttack);
  own.AttackValue += 30;
  expect(own.AttackValue).toBe(150);
});

test('a totem may bring the wearer back, or leave something to friends and killers', () => {
  const killer = fighter(battle, false, 20);
  const own = fighter(battle, true, 10, { curhp: 10, ...totem(29) });
  hit(killer, own);
  // Meets a unit that is coming back, which no blow harms.
  hit(killer, own);
  expect([own._isdead, own._armor._fsm.current]).toEqual([false, 'relifeing']);
  run(1.1);
  expect([own._hp, own._armor._fsm.current]).toEqual([500, 'idle']);

  const friend = fighter(battle, true, 15, { curhp: 100 });
  fighter(battle, true, 10, totem(35)).BattleTotem.onHeroDead();
  expect(friend._hp).toBe(600);

  const cursing = fighter(battle, true, 10, { curhp: 10, ...totem(53) });
  hit(killer, cursing);
  cursing.BattleTotem.onHeroDead();
  tick(killer, 11);
  // Two triggers in eleven updates, each 20 percent of an attack of 100.
  expect(killer._hp).toBe(1000 - 2 * 20);
});

test('healers give more', () => {
  const heal = { Value: 30 };
  const own = fighter(battle, true, 10, totem(59));
  own.BattleTotem.onHealCall(own, heal);
  expect(heal.Value).toBe(45);
});
