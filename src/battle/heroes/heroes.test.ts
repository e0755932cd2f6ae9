import { beforeEach, describe, expect, test } from 'vitest';
import { fighter, lasts, pass, rolls, run, skills, standInBattle } from '../../../test/battle';
import type { Battle } from '../interfaces';
import { ATTACKTYPE, fixedHurt } from '../records';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  rolls();
});

const stuns = { debuffs: [lasts(1)] };

describe('1009', () => {
  test('a strike may ignore all armour', () => {
    skills({ tripro: 20 });
    const own = fighter(battle, true, 10, { boneid: 1009 });
    const enemy = fighter(battle, false, 20, { fdef: 400 });
    rolls(0.2);
    own.doAttack(NOMALATTACK);
    expect(own._armor.bone.animation).toBe('attack2');
    own.nomalAttack2('');
    own.nomalAttack('');
    expect(enemy._hp).toBe(1000 - 100 - 50);
  });

  test('the star skill tosses who stands on the ground', () => {
    skills({}, stuns);
    const own = fighter(battle, true, 10, { boneid: 1009, _attackheightype: 1 });
    const enemy = fighter(battle, false, 20);
    const flyer = fighter(battle, false, 30, { flyheightype: 1 });
    own.skill1Attack('');
    run(0.25);
    expect([Math.round(enemy._armor.node.y), enemy._hp, enemy._armor._fsm.current]).toEqual([
      100,
      900,
      'idle',
    ]);
    run(0.3);
    expect([enemy._armor.node.y, enemy._hp, enemy._armor._fsm.current]).toEqual([0, 800, 'dizzing']);
    expect([flyer._hp, flyer._armor._fsm.current]).toEqual([900, 'idle']);
    pass(battle, 1.1);
    expect(enemy._armor._fsm.current).toBe('idle');
  });
});

describe('1011', () => {
  test('shots weaken the attack of the target for a while', () => {
    skills({ tripro: 100, debuffs: [lasts(1, 30)] });
    const own = fighter(battle, true, 10, { boneid: 1011 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    run(0.9);
    expect(enemy._hp).toBe(1000);
    run(0.2);
    expect([enemy._hp, enemy.AttackValue]).toEqual([900, 70]);
    pass(battle, 1.1);
    expect(enemy.AttackValue).toBe(100);
  });

  test('the star skill spoils the aim of all ahead', () => {
    skills({}, { range: 10, debuffs: [lasts(1, 40)] });
    const own = fighter(battle, false, 50, { boneid: 1011 });
    const enemies = [39, 40, 50, 51].map((cell) => fighter(battle, true, cell));
    own.skill1Attack('');
    expect(enemies.map(({ _hit }) => _hit)).toEqual([10000, 6000, 6000, 10000]);
    expect(enemies.map(({ _hp }) => _hp)).toEqual([1000, 900, 900, 1000]);
  });
});

describe('1004', () => {
  test('strikes a second time, once in an attack', () => {
    skills({ tripro: 100 });
    const own = fighter(battle, true, 10, { boneid: 1004 });
    const enemy = fighter(battle, false, 20);
    for (let strike = 0; strike < 2; strike += 1) own.nomalAttack('');
    expect(own._armor.addTimerEndStopAttack).toHaveBeenCalledExactlyOnceWith(NOMALATTACK);
    expect(own._armor.bone.animation).toBe('attack1');
    own.nomalAttack1('');
    expect(enemy._hp).toBe(700);
  });

  test('strikes back at all around when it is hurt', () => {
    skills({}, {}, { tripro: 50, trirange: 5, trivalue: 60, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 1004 });
    const enemies = [15, 16].map((cell) => fighter(battle, false, cell));
    own.subHp(fixedHurt(0));
    expect(own._armor._fsm.current).toBe('idle');
    own.subHp(fixedHurt(1));
    expect([own._armor._fsm.current, own._armor.bone.animation]).toEqual(['beskilling', 'skill1']);
    own.skill1Attack('');
    expect(enemies.map(({ _hp }) => _hp)).toEqual([940, 1000]);
    expect(enemies.map(({ _armor }) => _armor._fsm.current)).toEqual(['dizzing', 'idle']);
    own.onActionEnd('skill1');
    expect([own._armor._fsm.current, own._armor.bone.animation]).toEqual(['idle', 'wait']);
  });

  test('dashes through the enemy line and leaves wounds', () => {
    skills({}, { range: 200, debuffs: [lasts(2, 10, 1)] });
    const own = fighter(battle, true, 10, { boneid: 1004, bulletspeed: 0.01 });
    const enemy = fighter(battle, false, 40);
    own.doAttack(SKILL2);
    run(0.5);
    expect([own.getGridId(), enemy._hp]).toEqual([10, 1000]);
    run(0.5);
    expect([own.getGridId(), own._armor.node.x, enemy._hp]).toEqual([100, 1000, 900]);
    pass(battle, 2.1);
    expect(enemy._hp).toBe(880);
  });
});

describe('1015', () => {
  test('a strike may become a shot through all whom it can reach ahead', () => {
    skills({ tripro: 50, yinyieffect: 0 });
    const own = fighter(battle, true, 10, { boneid: 1015, _attackheightype: 1, bulletspeed: 0.01 });
    const behind = fighter(battle, false, 5);
    const enemies = [20, 60].map((cell) => fighter(battle, false, cell));
    const flyer = fighter(battle, false, 30, { flyheightype: 1 });
    own.doAttack(NOMALATTACK);
    own.nomalAttack('');
    run(1);
    expect([...enemies, flyer, behind].map(({ _hp }) => _hp)).toEqual([900, 900, 1000, 1000]);
  });

  test('the star skill heals and pulls until something breaks it', () => {
    skills({}, { range: 10, buffs: [lasts(5, 4, 1)], debuffs: [lasts(5, 0, 1)] });
    const own = fighter(battle, true, 10, { boneid: 1015, curhp: 500 });
    const enemies = [20, 22, 50].map((cell) => fighter(battle, false, cell));
    expect(own.getLastTime(SKILL2)).toBe(5);
    own.skill1Attack('');
    own.skill1Attack('');
    own.onActionEnd('skill1');
    expect(own._armor.bone.play).toHaveBeenLastCalledWith('skill2', { loop: true });
    pass(battle, 1.1);
    expect(own._hp).toBe(540);
    const [near, far, farther] = enemies.map(({ _armor }) => _armor.drawBodyHere);
    expect(near).not.toHaveBeenCalled();
    expect(far).toHaveBeenCalledExactlyOnceWith(2, 0.98);
    expect(farther).toHaveBeenCalledExactlyOnceWith(10, 0.98);
    own._armor._fsm.fire('dizz');
    own.onBreaking();
    pass(battle, 2);
    expect([own._hp, own._armor.bone.animation]).toEqual([540, 'skill2']);
    expect(far).toHaveBeenCalledTimes(1);
  });
});

describe('10033', () => {
  test('what comes through a shield splashes onto the others, one after the other', () => {
    skills({ tripro: 100, trivalue: 50, trirange: 10 });
    const own = fighter(battle, true, 10, { boneid: 10033 });
    const enemies = [20, 25, 30, 31].map((cell) => fighter(battle, false, cell));
    for (const [index, shield] of [40, 10].entries()) {
      enemies[index]!._bufflist.push({ ShieldValue: shield, doPlayEnd() {} } as never);
    }
    own.nomalAttack('');
    run(1.1);
    expect(enemies.map(({ _hp }) => _hp)).toEqual([940, 980, 980, 1000]);
  });

  test('it comes back to life twice, stronger than before', () => {
    skills({}, {}, { value: 30, buffs: [lasts(60, 20)] });
    const own = fighter(battle, true, 10, { boneid: 10033 });
    for (const attack of [120, 140]) {
      own.subHp(fixedHurt(2000));
      own.subHp(fixedHurt(2000));
      expect([own._isdead, own._armor._fsm.current, own._armor.bone.animation]).toEqual([
        false,
        'relifeing',
        'skill4',
      ]);
      own.onActionEnd('skill4');
      own.onActionEnd('skill5');
      expect([own._hp, own.AttackValue, own._armor._fsm.current]).toEqual([300, attack, 'idle']);
    }
    own.subHp(fixedHurt(2000));
    expect(own._isdead).toBe(true);
  });

  test('the end of a stun is too late to come back', () => {
    skills({}, {}, { value: 30, buffs: [lasts(60, 20)] });
    const own = fighter(battle, true, 10, { boneid: 10033 });
    own._armor._fsm.fire('dizz');
    own.subHp(fixedHurt(2000));
    expect(own._isdead).toBe(true);
  });
});
