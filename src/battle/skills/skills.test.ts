import { beforeEach, expect, test, vi } from 'vitest';
import { fighter, lasts, pass, rolls, run, skills, standInBattle } from '../../../test/battle';
import { scare } from '../buffs/control';
import { ground } from '../buffs/lasting';
import type { Battle, Unit } from '../interfaces';
import { ATTACKTYPE, fixedHurt } from '../records';
import { chainLightning } from './lightning';
import { appearBehind, cellAhead } from './moves';
import { SkilledHero } from './SkilledHero';
import { ahead, around, drawn, foremost, nearest, upTo } from './targets';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  rolls();
});

/** A monster with blocks to build on. */
function skilled(isAttack: boolean, cell: number, data: Parameters<typeof fighter>[3] = {}): SkilledHero {
  const hero = fighter(battle, isAttack, cell, { boneid: 1011, ...data });
  if (!(hero instanceof SkilledHero)) throw new Error('It has no skills.');
  return hero;
}

test('each way to choose targets has its own reach', () => {
  const own = skilled(true, 50);
  const enemies = [45, 65, 55, 35].map((cell) => fighter(battle, false, cell));
  const cells = (units: Unit[]) => units.map((unit) => unit.getGridId());
  expect(cells(nearest(enemies, own, 3))).toEqual([45, 55, 65]);
  expect(cells(around(enemies, own, 5))).toEqual([45, 55]);
  expect(cells(upTo(enemies, own, 5))).toEqual([45, 55, 35]);
  expect(cells(ahead(enemies, own, 10))).toEqual([55]);
  Object.assign(own._armor, { isreverse: true });
  expect(cells(ahead(enemies, own))).toEqual([45, 35]);
  // In reach are those up to 15 cells away. Who taunts comes first.
  enemies[2]!._isMustBeAttack = true;
  expect(cells(foremost(own, NOMALATTACK, 3))).toEqual([55, 35, 45]);
  rolls(0.99, 0, 0.5);
  expect(cells(drawn(enemies, 9))).toHaveLength(4);
  rolls(0.99, 0);
  expect(cells(drawn(enemies, 2))).toEqual([35, 45]);
});

test.each([
  { isAttack: true, target: 80, cell: 92 },
  { isAttack: true, target: 90, cell: 95 },
  { isAttack: false, target: 12, cell: 5 },
])('behind a unit at $target is $cell', ({ isAttack, target, cell }) => {
  skills({}, { range: 12 });
  const own = skilled(isAttack, 50);
  const enemy = fighter(battle, !isAttack, target);
  appearBehind(own, enemy, SKILL2);
  expect([own.getGridId(), own._armor.node.x]).toEqual([cell, 10 * cell]);
  expect(own._armor.resetDir).toHaveBeenCalledWith(enemy);
});

test('what lies ahead ends with the lane', () => {
  expect([cellAhead(skilled(true, 90), 30), cellAhead(skilled(false, 20), 30)]).toEqual([100, 0]);
});

test('lightning leaps from enemy to enemy and weakens', () => {
  skills({ tripro: 100, steps: [{ Value: 60 }, { Value: 33 }, { Value: 10 }] });
  const own = skilled(true, 10);
  const [first, far, near] = [50, 70, 60].map((cell) => fighter(battle, false, cell));
  const hit = vi.fn();
  const look = { spark: 'animation2', beam: 'animation3' };
  chainLightning(own, first!, fixedHurt(0), look, hit);
  run(1);
  expect(hit).not.toHaveBeenCalled();
  chainLightning(own, first!, fixedHurt(50), look, hit);
  run(0.6);
  expect([first, near, far].map((unit) => unit!._hp)).toEqual([1000, 970, 1000]);
  run(2);
  expect([first, near, far].map((unit) => unit!._hp)).toEqual([1000, 970, 984]);
  expect(hit.mock.calls).toEqual([[near], [far]]);
});

test('flyers come down for a while', () => {
  const flyer = fighter(battle, false, 50, { flyheightype: 1, flyspace: 80 });
  const seen = () => [flyer.getFlyHeightType(), Math.round(flyer._armor.node.y)];
  ground(flyer, lasts(1));
  expect(ground(flyer, lasts(1))).toBeNull();
  pass(battle, 0.6);
  expect(seen()).toEqual([0, -80]);
  pass(battle, 1.1);
  expect(seen()).toEqual([1, 0]);
  // The dead lie on the ground.
  flyer._isdead = true;
  expect(ground(flyer, lasts(1))).toBeNull();
});

test('whom somebody scares turns away and strays', () => {
  const own = skilled(true, 10);
  const enemy = fighter(battle, false, 20);
  const hurt = vi.fn();
  scare(enemy, own, lasts(1, 7, 0.5), hurt);
  expect(enemy._armor._fsm.current).toBe('confusing');
  expect(enemy._armor.resetDirByBool).toHaveBeenCalledWith(true);
  pass(battle, 1.1);
  expect([enemy._armor._fsm.current, hurt.mock.calls]).toEqual(['idle', [[7], [7]]]);
});

test('the end of a star skill costs it no blow that begins in the same moment', () => {
  const own = skilled(true, 10);
  const seen = () => own._armor.bone.animation;
  own.doAttack(SKILL2);
  own.onActionEnd('skill1');
  expect(seen()).toBe('wait');
  own.doAttack(SKILL2);
  own.doAttack(NOMALATTACK);
  own.onActionEnd('skill1');
  expect(seen()).toBe('attack');
});

test('whoever walks by the time that a blow ends goes on walking', () => {
  const own = skilled(true, 10);
  own._armor.bone.play('attack');
  own._armor._fsm.fire('walk');
  own.onActionEnd('attack');
  expect(own._armor.bone.animation).toBe('walk');
});
