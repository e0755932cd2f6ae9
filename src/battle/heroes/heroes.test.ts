import { beforeEach, describe, expect, test, vi } from 'vitest';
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
    const enemies = [20, 22, 50, 40].map((cell) => fighter(battle, false, cell));
    Object.assign(enemies[3]!._armor, { isreverse: true });
    expect(own.getLastTime(SKILL2)).toBe(5);
    own.skill1Attack('');
    own.skill1Attack('');
    own.onActionEnd('skill1');
    expect(own._armor.bone.play).toHaveBeenLastCalledWith('skill2', { loop: true });
    pass(battle, 1.1);
    expect(own._hp).toBe(540);
    const [near, far, farther, turned] = enemies.map(({ _armor }) => _armor.drawBodyHere);
    expect(near).not.toHaveBeenCalled();
    expect(far).toHaveBeenCalledExactlyOnceWith(2, 0.98);
    expect(farther).toHaveBeenCalledExactlyOnceWith(10, 0.98);
    // Backwards, as it looks the other way.
    expect(turned).toHaveBeenCalledExactlyOnceWith(-10, 0.98);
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

describe('1001', () => {
  test('may strike the two foremost in its reach', () => {
    skills({ tripro: 50 });
    const own = fighter(battle, true, 10, { boneid: 1001 });
    const enemies = [26, 20, 25].map((cell) => fighter(battle, false, cell));
    own.nomalAttack('');
    expect(healthOf(enemies)).toEqual([1000, 900, 900]);
    rolls(0.6);
    own.nomalAttack('');
    expect(healthOf(enemies)).toEqual([1000, 800, 900]);
  });

  test('hardens when it is hurt', () => {
    skills({}, {}, { tripro: 50, buffs: [lasts(1, 60)] });
    const own = fighter(battle, true, 10, { boneid: 1001 });
    own.subHp(fixedHurt(0));
    own.subHp(fixedHurt(5));
    expect(own._fdef).toBe(60);
    pass(battle, 1.1);
    expect(own._fdef).toBe(0);
  });

  test('the star skill strikes one enemy twice and pushes it once', () => {
    skills({}, { trirange: 10 });
    const own = fighter(battle, true, 10, { boneid: 1001 });
    const enemy = fighter(battle, false, 20);
    for (const animation of ['skill1', 'skill2'] as const) own.onActionEnd(animation);
    expect(own._armor.bone.animation).toBe('skill3');
    own.skill3Attack('');
    expect(enemy._hp).toBe(1000);
    own.skill2Attack('');
    fighter(battle, false, 15);
    own.skill3Attack('');
    own.skill3Attack('');
    expect(enemy._hp).toBe(800);
    expect(enemy._armor.rushBack).toHaveBeenCalledExactlyOnceWith(10, own, expect.anything());
  });
});

describe('1002', () => {
  test('shots pierce armour better and better, and some hit the highest one at the back', () => {
    skills({ buffs: [lasts(10, 400)] }, {}, { tripro: 50 });
    const own = fighter(battle, true, 10, { boneid: 1002, bulletspeed: 0.001 });
    const flyer = fighter(battle, false, 30, { flyheightype: 2 });
    const enemies = [20, 40].map((cell) => fighter(battle, false, cell));
    own.nomalAttack('');
    run(0.1);
    rolls(0.6);
    own.nomalAttack('');
    run(0.1);
    expect(healthOf([flyer, ...enemies])).toEqual([900, 900, 1000]);
    expect(own._sunderArmor).toBeCloseTo(0.08);
    enemies[1]!._isMustBeAttack = true;
    expect(own.getFarEnemy()).toBe(enemies[1]);
  });

  test('after its star skill it attacks harder, unless something kept it from its end', () => {
    skills({}, { buffs: [lasts(8, 110)] });
    const own = fighter(battle, true, 10, { boneid: 1002 });
    own._armor._fsm.fire('dizz');
    own.onActionEnd('skill2');
    expect(own.AttackValue).toBe(100);
    own._armor._fsm.fire('dizzrecover');
    own.onActionEnd('skill2');
    expect(own.AttackValue).toBe(210);
  });
});

describe('1003', () => {
  test('throws seven balls at the foremost, which stun', () => {
    skills({}, { targetcount: 2, ...stuns }, { value: 800 });
    const own = fighter(battle, true, 10, { boneid: 1003, bulletspeed: 0.001 });
    own.skill1Attack('');
    const enemies = [40, 20, 30].map((cell) => fighter(battle, false, cell));
    own.initDefaultSkills();
    expect(own._penetrate).toBe(0.08);
    rolls(0, 0.9, 0, 0, 0, 0, 0);
    own.skill1Attack('');
    run(0.1);
    expect(healthOf(enemies)).toEqual([1000, 400, 900]);
    expect(enemies.map(({ _armor }) => _armor._fsm.current)).toEqual(['idle', 'dizzing', 'dizzing']);
  });
});

describe('1005', () => {
  test('a part of its strike hits the target again and itself', () => {
    skills({ trivalue: 50 });
    const own = fighter(battle, true, 10, { boneid: 1005 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    expect([enemy._hp, own._hp]).toEqual([850, 950]);
    enemy._bufflist.push({ ShieldValue: 40, doPlayEnd() {} } as never);
    own.nomalAttack('');
    expect([enemy._hp, own._hp]).toEqual([850 - 60 - 30, 950 - 30]);
  });

  test('once it has lost a fifth, each blow makes it angrier; other changes stay', () => {
    skills({}, {}, { steps: [{ Value: 30 }, { Value: 60 }] });
    const own = fighter(battle, true, 10, { boneid: 1005 });
    own.AttackValue += 7;
    const attacks = [199, 1, 0, 50].map((value) => {
      own.subHp(fixedHurt(value));
      return own.AttackValue;
    });
    expect(attacks).toEqual([107, 137, 167, 167]);
  });

  test('the star skill finds the weaker defence for a while', () => {
    skills({ trivalue: 0 }, { buffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 1005 });
    const enemy = fighter(battle, false, 20, { fdef: 400 });
    own.skill1Attack('');
    own.nomalAttack('');
    expect(enemy._hp).toBe(900);
    pass(battle, 1.1);
    own.nomalAttack('');
    expect(enemy._hp).toBe(850);
  });
});

test('1006: some blows push before they hurt, and no row of the tables changes', () => {
  skills({ tripro: 50, trirange: 4, break: 0 });
  const own = fighter(battle, true, 10, { boneid: 1006 });
  const enemy = fighter(battle, false, 20);
  vi.mocked(enemy._armor.rushBack).mockImplementation(() => {});
  own.nomalAttack('');
  expect(enemy._hp).toBe(1000);
  vi.mocked(enemy._armor.rushBack).mock.calls[0]![2]?.();
  expect([enemy._hp, own.getSkillConfig(NOMALATTACK)?.break]).toEqual([900, 0]);
  expect(enemy._armor.onBreakAction).toHaveBeenLastCalledWith(1);
  Object.assign(enemy._armor, { _isPushBack: true });
  own.nomalAttack('');
  expect(enemy._hp).toBe(800);
  expect(enemy._armor.onBreakAction).toHaveBeenLastCalledWith(0);
});

describe('1007', () => {
  test('strikes those around the target too', () => {
    skills({ tripro: 100, trirange: 10 });
    const own = fighter(battle, true, 50, { boneid: 1007 });
    const enemies = [60, 30, 70, 71].map((cell) => fighter(battle, false, cell));
    own.nomalAttack('');
    expect(healthOf(enemies)).toEqual([900, 900, 900, 1000]);
  });

  test('its boomerang hits everybody on its way there and back', () => {
    const own = fighter(battle, true, 10, { boneid: 1007, bulletspeed: 0.05 });
    const enemies = [20, 40, 90].map((cell) => fighter(battle, false, cell));
    own.skill1Attack('');
    run(4.5);
    expect(healthOf(enemies)).toEqual([900, 900, 900]);
    own.onActionEnd('skill2');
    expect(own._armor.bone.animation).toBe('skill2');
    run(4.6);
    expect([...healthOf(enemies), own._armor.bone.animation]).toEqual([800, 800, 800, 'skill3']);
  });
});

describe('1008', () => {
  test('shots may burn and curse', () => {
    skills({ tripro: 100, debuffs: [lasts(2, 60, 1)] }, {}, { tripro: 100, debuffs: [lasts(5)] });
    const own = fighter(battle, true, 10, { boneid: 1008 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    pass(battle, 2.1);
    expect([enemy._hp, enemy._isInRefletEffet]).toEqual([780, true]);
    own.subHp(fixedHurt(50, enemy));
    own.subHp(fixedHurt(50, enemy));
    expect([enemy._hp, enemy._isInRefletEffet, own._hp]).toEqual([730, false, 900]);
  });

  test('the star skill heals everybody from the back, and then it returns', () => {
    skills({}, { buffs: [lasts(2, 100, 1), lasts(2)] });
    const own = fighter(battle, false, 60, { boneid: 1008, bulletspeed: 0.01, curhp: 100 });
    const friend = fighter(battle, false, 50, { curhp: 100 });
    expect(own.getLastTime(SKILL2)).toBe(3);
    own.doAttack(SKILL2);
    run(1);
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([90, 'skill1']);
    own.skill1Attack('');
    own.skill1Attack('');
    pass(battle, 2.1);
    run(1);
    expect([own._hp, friend._hp, own.getGridId(), own._armor.bone.animation]).toEqual([300, 300, 60, 'wait']);

    own.doAttack(SKILL2);
    run(1);
    own.skill1Attack('');
    own._armor._fsm.fire('dizz');
    own.onBreaking();
    pass(battle, 2.1);
    expect([friend._hp, own.getGridId()]).toEqual([300, 90]);
  });
});

test('1010: poisons all enemies until something interrupts it', () => {
  skills({ tripro: 100, debuffs: [lasts(1, 50)] }, { debuffs: [lasts(5, 10, 1)] });
  const own = fighter(battle, true, 10, { boneid: 1010, attackspeed: 2 });
  const enemies = [20, 30].map((cell) => fighter(battle, false, cell));
  own.onActionEnd('skill1');
  own.skill2Attack('');
  own.skill2Attack('');
  pass(battle, 1.1);
  expect(healthOf(enemies)).toEqual([990, 990]);
  own._armor._fsm.fire('confuse');
  own.onBreaking();
  pass(battle, 2);
  expect([...healthOf(enemies), own._armor.bone.animation]).toEqual([990, 990, 'skill3']);
  own.nomalAttack('');
  run(1.1);
  expect(enemies[0]!._attackspeed).toBe(2);
});

describe('1012', () => {
  test('hardens its friends until something interrupts it', () => {
    skills({}, {}, { buffs: [lasts(300, 60), lasts(300, 30)] });
    const own = fighter(battle, true, 10, { boneid: 1012 });
    const friend = fighter(battle, true, 20);
    own.initDefaultSkills();
    expect([own._fdef, friend._fdef]).toEqual([60, 30]);
    own.onBreaking();
    expect([own._fdef, friend._fdef]).toEqual([0, 0]);
  });

  test('shots may tie feet, the star skill heals the weakest', () => {
    skills({ tripro: 100, ...stuns }, { value: 300, buffs: [lasts(1, 90)] });
    const own = fighter(battle, true, 10, { boneid: 1012 });
    const friend = fighter(battle, true, 15, { curhp: 200 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    run(1.1);
    expect(enemy._armor._isCanWalk).toBe(false);
    own.skill1Attack('');
    expect([friend._hp, friend._mdef]).toEqual([500, 90]);
    pass(battle, 1.1);
    expect([enemy._armor._isCanWalk, friend._mdef]).toEqual([true, 0]);
  });
});

describe('1013', () => {
  test('takes no more magic defence than there is, and gives all back', () => {
    skills({ tripro: 100, debuffs: [lasts(1, 30)] }, {}, { tripro: 100, debuffs: [lasts(2, 10)] });
    const own = fighter(battle, true, 10, { boneid: 1013 });
    const enemy = fighter(battle, false, 20, { mdef: 20, fattack: 200 });
    own.nomalAttack('');
    run(1.1);
    enemy._mdef += 5;
    enemy.AttackValue += 50;
    expect([enemy._mdef, enemy.AttackValue]).toEqual([5, 230]);
    pass(battle, 2.1);
    expect([enemy._mdef, enemy.AttackValue]).toEqual([25, 250]);
  });

  test('sets the nearest enemy and those around on fire', () => {
    skills({}, { trirange: 16, debuffs: [lasts(1, 50, 1)] });
    const own = fighter(battle, true, 10, { boneid: 1013 });
    const enemies = [20, 36, 37].map((cell) => fighter(battle, false, cell));
    own.skill1Attack('');
    run(1.1);
    playEffect(own);
    pass(battle, 1.1);
    expect(healthOf(enemies)).toEqual([950, 950, 1000]);
  });
});

describe('1014', () => {
  test('leaves a bomb that explodes later', () => {
    skills({ tripro: 100, debuffs: [lasts(1, 70)] });
    const own = fighter(battle, true, 10, { boneid: 1014 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    pass(battle, 1.1);
    expect(enemy._hp).toBe(900);
    playEffect(own);
    expect(enemy._hp).toBe(830);
  });

  test('vanishes and blows up the farthest enemy from behind', () => {
    skills({}, { range: 6, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 1014 });
    const enemies = [50, 80, 20].map((cell) => fighter(battle, false, cell));
    enemies[0]!._isMustBeAttack = true;
    own.doAttack(SKILL2);
    expect(own._isCannotBeAttacked).toBe(true);
    own.onActionEnd('skill1');
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([86, 'skill2']);
    own.skill2Attack('');
    playEffect(own);
    run(0.2);
    expect([...healthOf(enemies), enemies[1]!._armor.node.y]).toEqual([1000, 900, 1000, 0]);
    expect(enemies[1]!._armor._fsm.current).toBe('dizzing');
    own.clearState();
    expect(own._isCannotBeAttacked).toBe(false);
  });
});

describe('1567', () => {
  test('may leap behind an enemy after each strike', () => {
    skills({}, {}, { tripro: 100, range: 5 });
    const own = fighter(battle, true, 10, { boneid: 1567 });
    const enemies = [20, 70].map((cell) => fighter(battle, false, cell));
    own.nomalAttack('');
    expect(own._armor.bone.animation).toBe('skill1');
    rolls(0.9);
    own.onActionEnd('skill1');
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([75, 'attack']);
    own.nomalAttack('');
    expect([...healthOf(enemies), own._armor.bone.animation]).toEqual([900, 900, 'skill1']);
  });

  test('tears at the weakest enemy while nobody sees it', () => {
    skills({}, { range: 5, buffs: [lasts(3)] }, { tripro: 100, range: 5 });
    const own = fighter(battle, true, 10, { boneid: 1567 });
    const enemies = [20, 70].map((cell) => fighter(battle, false, cell, { curhp: 1000 - 3 * cell }));
    own.nomalAttack('');
    own.doAttack(SKILL2);
    expect(own._isCannotBeAttacked).toBe(true);
    own.onActionEnd('skill1');
    own.skill2Attack('');
    own.skill3Attack('');
    expect([...healthOf(enemies), own.getGridId()]).toEqual([840, 590, 75]);
    pass(battle, 3.1);
    expect(own._isCannotBeAttacked).toBe(false);
  });
});
