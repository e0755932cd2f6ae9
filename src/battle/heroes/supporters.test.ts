/*
 * Tests heroes that heal, harden, burn or confuse, and above all what an interruption ends and
 * what outlives it. skills() fills the slots for normal attack, star skill and passive; a call
 * such as onActionEnd('skill1') plays the part of the animation and starts the next step of a
 * skill. pass() lets buffs tick, and interrupt() breaks a hero off halfway, after which the tests
 * compare what still goes on.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import {
  fighter,
  healthOf,
  lasts,
  pass,
  playEffect,
  rolls,
  run,
  skills,
  standInBattle,
} from '../../../test/battle';
import { tables } from '../../core/tables/tables';
import { stun } from '../buffs/control';
import type { Battle, Unit } from '../interfaces';
import { ATTACKTYPE, fixedHurt } from '../records';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

let battle: Battle;

/** The look of something that harms. */
const STUN = 1;

beforeEach(() => {
  battle = standInBattle();
  // Marks the buff id STUN as negative in the shared table; the tests of 10009 about freeing and
  // shortening stun with that id.
  Object.assign(tables, { battleBuffData: { [STUN]: { isnegative: 1 } } });
  skills();
  rolls();
});

const stuns = { debuffs: [lasts(1)] };

const statesOf = (units: Unit[]) => units.map(({ _armor }) => _armor._fsm.current);

/** Something stuns it: what it was at ends. */
function interrupt(unit: ReturnType<typeof fighter>): void {
  unit._armor._fsm.fire('dizz');
  unit.onBreaking();
}

describe('10009', () => {
  test('heals whoever is hurt, and shoots while nobody is', () => {
    skills({ value: 110, buffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 10009, mattack: 100, fattack: 0, bulletspeed: 0.001 });
    const friend = fighter(battle, true, 90, { curhp: 900 });
    const enemy = fighter(battle, false, 20);
    // The first attack heals 900 by 110, which stops at the full 1000. The second finds nobody
    // hurt and shoots for 110 percent of 100; rounding below hides the fraction that this can
    // leave.
    for (const health of [1000, 1000]) {
      own.nomalAttack('');
      expect(friend._hp).toBe(health);
    }
    run(0.1);
    expect(Math.round(enemy._hp)).toBe(890);
  });

  test('the star skill heals the weakest friend and frees it', () => {
    skills({}, { value: 10, buffs: [lasts(4, 0, 1), lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 10009 });
    const friend = fighter(battle, true, 20, { curhp: 500 });
    stun(friend, { ...lasts(60), Buffid: STUN });
    own.onActionEnd('skill1');
    pass(battle, 1);
    // At one second sharp nothing has come yet. The first tick arrives just after and brings a
    // tenth of 1000 as well as the release; the stun alone would last 60 seconds.
    expect([friend._hp, ...statesOf([friend])]).toEqual([500, 'dizzing']);
    pass(battle, 0.2);
    expect([friend._hp, ...statesOf([friend])]).toEqual([600, 'idle']);
    interrupt(own);
    pass(battle, 2);
    expect(friend._hp).toBe(600);
  });

  test('what harms it is soon over', () => {
    // A value of 40 cuts one second to 0.6, so the stun is over at 0.7.
    skills({}, {}, { value: 40 });
    const own = fighter(battle, true, 10, { boneid: 10009 });
    stun(own, { ...lasts(1), Buffid: STUN });
    pass(battle, 0.7);
    expect(own._armor._fsm.current).toBe('idle');
  });
});

describe('10021', () => {
  test('taunts first of all, and hardens with each strike', () => {
    skills({ buffs: [lasts(5, 30)] }, {}, { buffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 10021 });
    own.initDefaultSkills();
    expect([own._attackcommand?.Type, own._armor._fsm.current]).toEqual([SKILL1, 'attacking']);
    own.doAttack(SKILL1);
    expect(own._armor.bone.animation).toBe('skill5');
    own.skill5Attack('');
    expect(own._isMustBeAttack).toBe(true);
    // There is no enemy here, yet each strike adds 30 to the defence. These buffs of five seconds
    // outlast the taunt, which ends after one.
    for (let strike = 0; strike < 2; strike += 1) own.nomalAttack('');
    pass(battle, 1.1);
    expect([own._isMustBeAttack, own._fdef]).toEqual([false, 60]);
  });

  test('keeps damage from the team until something interrupts it', () => {
    skills({}, { buffs: [lasts(2), { ...lasts(9, 30), Buffid: 90022 }, lasts(9, 50)] });
    const own = fighter(battle, true, 10, { boneid: 10021 });
    const friend = fighter(battle, true, 20);
    own.skill1Attack('');
    // The second call must not stack a second shield: at 30 percent, 70 of 100 damage gets
    // through, and after the interruption the full 100, which leaves 830.
    own.skill1Attack('');
    pass(battle, 2.1);
    expect(own._armor.bone.animation).toBe('skill3');
    friend.subHp(fixedHurt(100));
    interrupt(own);
    friend.subHp(fixedHurt(100));
    expect(friend._hp).toBe(830);
  });
});

describe('10027', () => {
  test('burns all enemies', () => {
    skills({}, { buffs: [lasts(2)], debuffs: [lasts(4, 20, 1)] });
    const own = fighter(battle, true, 10, { boneid: 10027 });
    const enemy = fighter(battle, false, 20);
    own.doAttack(SKILL2);
    own.skill2Attack('');
    // Called again while the channel runs, it must add no second fire: two ticks of 20 leave 960,
    // not 920.
    own.skill2Attack('');
    pass(battle, 2.1);
    expect([enemy._hp, own._armor.bone.animation]).toEqual([960, 'skill4']);
    interrupt(own);
    pass(battle, 2);
    expect(enemy._hp).toBe(960);
  });

  test('rises once from its ashes, and stuns everybody', () => {
    skills({}, {}, { value: 30, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 10027 });
    const enemy = fighter(battle, false, 20, { flyheightype: 2 });
    own.subHp(fixedHurt(2000));
    own.onActionEnd('skill5');
    // The end of skill5 gives 30 percent of 1000 back, but the stun waits for the end of skill6.
    expect([own._hp, ...statesOf([own, enemy])]).toEqual([300, 'relifeing', 'idle']);
    own.onActionEnd('skill6');
    expect(statesOf([own, enemy])).toEqual(['idle', 'dizzing']);
    own.subHp(fixedHurt(2000));
    expect(own._isdead).toBe(true);
  });
});

describe('80013', () => {
  test('hardens all friends, and spoils the aim of whom it hits', () => {
    const buffs = [lasts(9), lasts(9, 40), lasts(9, 20)];
    skills({ debuffs: [lasts(1, 1200)] }, {}, { buffs });
    const own = fighter(battle, true, 10, { boneid: 80013, bulletspeed: 0.001 });
    const friend = fighter(battle, true, 20);
    const enemy = fighter(battle, false, 30);
    own.initDefaultSkills();
    // The hero does not own the buffs of its passive, so the interruption leaves it and its friend
    // their 40 and 20.
    interrupt(own);
    expect([own, friend].map(({ _fdef, _mdef }) => [_fdef, _mdef])).toEqual([
      [40, 20],
      [40, 20],
    ]);
    own.nomalAttack('');
    run(0.1);
    expect(enemy._hit).toBe(8800);
    pass(battle, 1.1);
    expect(enemy._hit).toBe(10000);
  });

  test('sings for the whole team until something interrupts it', () => {
    skills({}, { buffs: [lasts(2), lasts(9, 20), lasts(9, 10, 1)] });
    const own = fighter(battle, true, 10, { boneid: 80013 });
    const friend = fighter(battle, true, 20, { curhp: 100, fdef: 50 });
    own.skill1Attack('');
    own.skill1Attack('');
    pass(battle, 3.1);
    // Three ticks of 100 lift 100 to 400, though the channel ends after two seconds: the buffs on
    // the friends last nine. The interruption then takes attack and defence back but leaves the
    // health.
    expect([friend._hp, friend.AttackValue, friend._fdef]).toEqual([400, 120, 60]);
    expect(own._armor.bone.animation).toBe('skill3');
    interrupt(own);
    pass(battle, 2);
    expect([friend._hp, friend.AttackValue, friend._fdef]).toEqual([400, 100, 50]);
  });
});

describe('80027', () => {
  test('its fog hurts all enemies, and bursts also when something interrupts it', () => {
    skills({}, { value: 50, buffs: [lasts(4, 20, 1)], debuffs: [lasts(4)] });
    const own = fighter(battle, true, 10, { boneid: 80027 });
    const enemies = [20, 30].map((cell) => fighter(battle, false, cell));
    own.onActionEnd('skill1');
    pass(battle, 2.1);
    expect(healthOf(enemies)).toEqual([960, 960]);
    interrupt(own);
    pass(battle, 1.1);
    playEffect(own);
    // Two ticks of 20 and the burst of 50 make 90; no third tick comes, as the fog ended with the
    // interruption.
    expect(healthOf(enemies)).toEqual([910, 910]);
    expect(battle.bg.node.children.filter(({ name }) => name === 'bullet')).toEqual([]);
  });

  test('comes back once: unseen it poisons everybody, then it stuns them', () => {
    skills({}, {}, { value: 30, buffs: [lasts(2)], debuffs: [lasts(1), lasts(3, 10, 1)] });
    const own = fighter(battle, true, 10, { boneid: 80027 });
    const enemy = fighter(battle, false, 20);
    own.subHp(fixedHurt(2000));
    own.onActionEnd('skill4');
    expect([own._isCannotBeAttacked, own._armor.bone.animation]).toEqual([true, 'skill6']);
    pass(battle, 2.1);
    expect([own._isCannotBeAttacked, own._armor.bone.animation]).toEqual([false, 'skill5']);
    // Two ticks of 10 have hurt the enemy while the hero is still at zero; its 30 percent come
    // with the end of skill5.
    expect([enemy._hp, own._hp]).toEqual([980, 0]);
    own.onActionEnd('skill5');
    expect([own._hp, ...statesOf([own, enemy])]).toEqual([300, 'idle', 'dizzing']);
  });

  test('a revive that the battle ends leaves it with its health', () => {
    skills({}, {}, { value: 30, buffs: [lasts(60)], debuffs: [lasts(1), lasts(3)] });
    const own = fighter(battle, true, 10, { boneid: 80027 });
    own.subHp(fixedHurt(2000));
    own.onActionEnd('skill4');
    // The revive times out while the hero is still hidden for 60 seconds. The late end of skill5
    // then calls comeBack() all the same, which must not change the 300.
    own.onRelifeTimeout();
    own._armor._fsm.fire('stoprelift');
    own.onActionEnd('skill5');
    expect(own._hp).toBe(300);
  });
});

describe('80035', () => {
  test('weakens all enemies from the start', () => {
    skills({}, {}, { debuffs: [lasts(1, 10), lasts(1, 20), lasts(1, 30)] });
    const own = fighter(battle, true, 10, { boneid: 80035 });
    const enemy = fighter(battle, false, 20, { fdef: 50, mdef: 50 });
    own.initDefaultSkills();
    expect([enemy.AttackValue, enemy._fdef, enemy._mdef]).toEqual([90, 40, 35]);
    pass(battle, 1.1);
    expect([enemy.AttackValue, enemy._fdef, enemy._mdef]).toEqual([100, 50, 50]);
  });

  test('a dream hurts those too whom it cannot confuse', () => {
    skills({ tripro: 100, debuffs: [lasts(1, 20, 1)] });
    const own = fighter(battle, true, 10, { boneid: 80035, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20);
    // Stunned already, it cannot be confused, but the dream hurts it all the same: 100 for the hit
    // and 20 for the tick leave 880.
    enemy._armor._fsm.fire('dizz');
    own.doAttack(NOMALATTACK);
    own.nomalAttack('');
    run(0.1);
    pass(battle, 1.1);
    expect([enemy._hp, ...statesOf([enemy])]).toEqual([880, 'dizzing']);
  });

  test('the star skill confuses everybody, and goes on without it', () => {
    skills({}, { buffs: [lasts(3, 20, 1)], debuffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 80035 });
    const enemies = [20, 30].map((cell) => fighter(battle, false, cell));
    own.skill1Attack('');
    expect(statesOf(enemies)).toEqual(['confusing', 'confusing']);
    // Killed before the first tick; three ticks of 20 still follow, while the confusion of one
    // second has worn off by the end.
    own.subHp(fixedHurt(2000));
    pass(battle, 3.1);
    expect([...healthOf(enemies), ...statesOf(enemies)]).toEqual([940, 940, 'idle', 'idle']);
  });
});
