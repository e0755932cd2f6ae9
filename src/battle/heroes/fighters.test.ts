import { beforeEach, describe, expect, test, vi } from 'vitest';
import { fighter, healthOf, lasts, pass, rolls, run, skills, standInBattle } from '../../../test/battle';
import type { Battle, Unit } from '../interfaces';
import { ATTACKTYPE } from '../records';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  rolls();
});

const stuns = { debuffs: [lasts(1)] };

const statesOf = (units: Unit[]) => units.map(({ _armor }) => _armor._fsm.current);

describe('10038', () => {
  test('a strike may stun', () => {
    skills({ tripro: 100, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 10038 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    expect([enemy._hp, ...statesOf([enemy])]).toEqual([900, 'dizzing']);
  });

  test.each([
    { isAttack: true, cells: [120, 130, 131], health: [800, 800, 1000] },
    { isAttack: false, cells: [20, 90, 131], health: [800, 800, 1000] },
  ])('the star skill tosses those ahead: $cells', ({ isAttack, cells, health }) => {
    skills({}, { trirange: 30, ...stuns });
    const own = fighter(battle, isAttack, 100, { boneid: 10038 });
    const enemies = cells.map((cell) => fighter(battle, !isAttack, cell));
    own.skill1Attack('');
    run(0.6);
    expect(healthOf(enemies)).toEqual(health);
    expect(statesOf(enemies)).toEqual(['dizzing', 'dizzing', 'idle']);
  });
});

test('10041: roars at all whom it looks at', () => {
  skills({}, { range: 20 });
  const own = fighter(battle, true, 50, { boneid: 10041 });
  const enemies = [40, 50, 70, 71].map((cell) => fighter(battle, false, cell));
  own.skill1Attack('');
  Object.assign(own._armor, { isreverse: true });
  own.skill1Attack('');
  expect(healthOf(enemies)).toEqual([900, 800, 900, 1000]);
});

test('10043: chomps until something interrupts it', () => {
  skills({}, { trirange: 20, buffs: [lasts(5, 0, 1)] });
  const own = fighter(battle, true, 10, { boneid: 10043 });
  const enemies = [30, 31].map((cell) => fighter(battle, false, cell));
  own.onActionEnd('skill1');
  pass(battle, 2.1);
  expect([...healthOf(enemies), own._armor.bone.animation]).toEqual([800, 1000, 'skill2']);
  own._armor._fsm.fire('dizz');
  own.onBreaking();
  pass(battle, 2);
  expect([...healthOf(enemies), own._armor.bone.animation]).toEqual([800, 1000, 'skill2']);
});

describe('10014', () => {
  test('burns whom it strikes, and gets quicker with each dodge', () => {
    skills({ tripro: 100, debuffs: [lasts(1, 20, 1)] }, {}, { buffs: [lasts(1, 25)] });
    const own = fighter(battle, true, 10, { boneid: 10014 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    for (let dodge = 0; dodge < 2; dodge += 1) own.onMissedOK();
    expect(own._attackspeed).toBe(0.5);
    pass(battle, 1.1);
    expect([enemy._hp, own._attackspeed]).toEqual([880, 1]);
  });

  test('appears behind the farthest enemy and ignores its armour', () => {
    skills({}, { range: 12, buffs: [lasts(1, 2000)] });
    const own = fighter(battle, true, 10, { boneid: 10014 });
    own.onActionEnd('skill1');
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([10, '']);
    const enemies = [60, 20].map((cell) => fighter(battle, false, cell, { fdef: 400 }));
    own.onActionEnd('skill1');
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([72, 'skill2']);
    own.skill2Attack('');
    expect([...healthOf(enemies), own._sunderArmor]).toEqual([900, 1000, 0.2]);
    pass(battle, 1.1);
    expect(own._sunderArmor).toBe(0);
  });
});

describe('10032', () => {
  test('hunts the farthest enemy that it can reach, and silences it', () => {
    skills({}, { range: 8, tripro: 60, debuffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 10032, bulletspeed: 0.01 });
    const flyer = fighter(battle, false, 90, { flyheightype: 1 });
    const enemies = [60, 20].map((cell) => fighter(battle, false, cell, { fdef: 400 }));
    own.doAttack(SKILL2);
    own.onActionEnd('skill1');
    expect(own._armor.commonMoveAction).toHaveBeenCalledWith(0.42, 420, 0, expect.anything());
    expect([own.getGridId(), own._armor.bone.animation]).toEqual([52, 'skill3']);
    own.skill3Attack('');
    expect(healthOf([flyer, ...enemies])).toEqual([1000, 900, 1000]);
    expect(enemies[0]!._isCanDoBigSkill).toBe(false);
  });

  test('tied to the ground it stays in its cell', () => {
    const own = fighter(battle, true, 10, { boneid: 10032 });
    fighter(battle, false, 60);
    vi.mocked(own._armor.commonMoveAction).mockImplementation((_seconds, _x, _y, done) => done(false));
    own.doAttack(SKILL2);
    own.onActionEnd('skill1');
    expect(own.getGridId()).toBe(10);
  });

  test('without anybody to hunt it does nothing', () => {
    const own = fighter(battle, true, 10, { boneid: 10032 });
    own.doAttack(SKILL2);
    expect(own._armor.bone.animation).toBe('');
  });
});

test('10040: charges, and pushes back whom nobody pushes yet', () => {
  skills({}, { range: 200, trirange: 8 });
  const own = fighter(battle, true, 50, { boneid: 10040, bulletspeed: 0.01 });
  const enemies = [70, 80].map((cell) => fighter(battle, false, cell));
  vi.mocked(enemies[1]!._armor.rushBack).mockImplementation(() => {});
  own.onActionEnd('skill1');
  expect(own.getGridId()).toBe(50);
  run(0.6);
  expect([...healthOf(enemies), own.getGridId()]).toEqual([900, 1000, 100]);
  expect(enemies[0]!._armor.rushBack).toHaveBeenCalledExactlyOnceWith(8, own, expect.anything());
});

test.each([10040, 10044])('%d: pushed on its way it stands where it comes to', (boneid) => {
  skills({}, { range: 20 });
  const own = fighter(battle, true, 50, { boneid, bulletspeed: 0.01 });
  own.onActionEnd('skill1');
  run(0.1);
  own._armor.node.x -= 200;
  run(2);
  expect(own.getGridId()).toBe(own._armor.node.x / 10);
});

test('10044: sweeps to the end of the lane and back, and nobody can touch it', () => {
  const own = fighter(battle, false, 80, { boneid: 10044, bulletspeed: 0.01 });
  const enemy = fighter(battle, true, 40);
  own.onActionEnd('skill1');
  run(0.75);
  expect([enemy._hp, own._isCannotBeAttacked]).toEqual([900, true]);
  run(0.95);
  expect(own._armor.resetDirByBool).toHaveBeenCalledExactlyOnceWith(true);
  expect([enemy._hp, own._isCannotBeAttacked, own._armor.bone.animation]).toEqual([800, false, 'skill3']);
  expect([own._armor.node.x, own.getGridId()]).toEqual([800, 80]);
});

describe('80026', () => {
  test('friends have more health to gain for a while', () => {
    skills({}, {}, { buffs: [lasts(1, 10)] });
    const own = fighter(battle, true, 10, { boneid: 80026 });
    const friend = fighter(battle, true, 20, { hp: 500 });
    own.initDefaultSkills();
    expect([friend._hp, friend._data.hp, own._data.hp]).toEqual([500, 550, 1100]);
    friend.addHp({ Value: 40 });
    pass(battle, 1.1);
    expect([friend._hp, friend._data.hp, own._data.hp]).toEqual([500, 500, 1000]);
  });

  test('strikes whom it has swung at', () => {
    skills({ tripro: 30 });
    const own = fighter(battle, true, 10, { boneid: 80026 });
    const enemy = fighter(battle, false, 20, { fdef: 400 });
    own.doAttack(NOMALATTACK);
    expect(own._armor.bone.animation).toBe('attack');
    const closer = fighter(battle, false, 15);
    own.nomalAttack('');
    own.nomalAttack1('');
    expect(healthOf([enemy, closer])).toEqual([850, 1000]);
    rolls(0.3);
    own.doAttack(NOMALATTACK);
    expect(own._armor.bone.animation).toBe('attack1');
  });
});

describe('80038', () => {
  test('every third strike stuns, and each splashes', () => {
    skills({ trivalue: 3, ...stuns }, {}, { trivalue: 50, trirange: 10 });
    const own = fighter(battle, true, 10, { boneid: 80038 });
    const enemies = [20, 30, 31].map((cell) => fighter(battle, false, cell));
    for (let strike = 0; strike < 2; strike += 1) own.nomalAttack('');
    expect(statesOf(enemies)).toEqual(['idle', 'idle', 'idle']);
    own.nomalAttack('');
    expect(statesOf(enemies)).toEqual(['dizzing', 'idle', 'idle']);
    expect(healthOf(enemies)).toEqual([700, 850, 1000]);
  });

  test('the frost lasts when something interrupts the star skill', () => {
    skills({}, { buffs: [lasts(4, 0, 1)], debuffs: [lasts(2), lasts(2)] });
    const own = fighter(battle, true, 10, { boneid: 80038 });
    const enemy = fighter(battle, false, 20, { flyheightype: 2 });
    own.skill1Attack('');
    pass(battle, 1.1);
    own._armor._fsm.fire('dizz');
    own.onBreaking();
    expect([enemy._hp, ...statesOf([enemy]), enemy._flyheightype]).toEqual([900, 'frozening', 0]);
    pass(battle, 1);
    expect([enemy._hp, ...statesOf([enemy]), enemy._flyheightype]).toEqual([900, 'idle', 2]);
  });
});
