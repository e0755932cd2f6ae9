/*
 * Tests heroes that shoot, hurl or call down lightning, each picked by its boneid. A test fills
 * the slots with skills(), in the order normal attack, star skill, passive, puts fighters on cells
 * and calls the attack by hand. run() then lets bullets fly, playEffect() brings an effect to its
 * hit, and pass() moves the battle on for the buffs. A plain hit takes 100 from 1000.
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
import type { Battle, Unit } from '../interfaces';
import { ATTACKTYPE, fixedHurt } from '../records';

const { SKILL2 } = ATTACKTYPE;

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  rolls();
});

const stuns = { debuffs: [lasts(1)] };

const statesOf = (units: Unit[]) => units.map(({ _armor }) => _armor._fsm.current);

test('10006: its quills find the foremost in reach, and first who taunts', () => {
  skills({}, { targetcount: 3, range: 50 });
  const own = fighter(battle, true, 10, { boneid: 10006, bulletspeed: 0.001 });
  const enemies = [40, 30, 71, 20, 60].map((cell) => fighter(battle, false, cell));
  // From cell 10 a range of 50 ends at cell 60, so the one at 71 is out. The taunter at 60 takes
  // one of the three quills, and those at 20 and 30 get the others before the one at 40.
  enemies[4]!._isMustBeAttack = true;
  own.skill1Attack('');
  run(0.1);
  expect(healthOf(enemies)).toEqual([1000, 900, 1000, 900, 900]);
});

describe('10020', () => {
  test('it stands there from the start', () => {
    const own = fighter(battle, true, 10, { boneid: 10020 });
    // Put off its place beforehand: cell 10 lies at x 100, and doBeginMove() has to set it there
    // at once instead of walking it in.
    own._armor.node.x = -300;
    own.doBeginMove();
    expect([own._armor.node.x, own._neverWalks, own._armor.bone.animation]).toEqual([100, true, 'opening1']);
    expect(battle.onBeginHeroEnter).not.toHaveBeenCalled();
    own.onActionEnd('opening1');
    expect(battle.onBeginHeroEnter).toHaveBeenCalledExactlyOnceWith(true);
  });

  test.each([
    { isAttack: true, from: -80, to: -60 },
    { isAttack: false, from: 60, to: 10 },
  ])('a shot from $from to $to rises', ({ isAttack, from, to }) => {
    const own = fighter(battle, isAttack, from, { boneid: 10020, bulletspeed: 0.01 });
    const enemy = fighter(battle, !isAttack, to);
    own.skill1Attack('');
    const shell = battle.bg.node.at('bullet');
    // Gives 0.1 seconds for 20 cells and 0.25 for 50, so that the shell is looked at while it is
    // still up.
    run(0.05 * Math.round(Math.abs(to - from) / 10));
    expect(shell.y).toBeGreaterThan(100);
    run(1);
    expect(enemy._hp).toBe(900);
  });
});

describe('10016', () => {
  const passive = { tripro: 100, debuffs: [lasts(1, 10, 0.5)] };

  test('lightning leaps on, and stuns whom it hits', () => {
    skills({ tripro: 100, steps: [{ Value: 60 }] }, {}, passive);
    const own = fighter(battle, true, 10, { boneid: 10016, bulletspeed: 0.001 });
    const enemies = [20, 30, 50].map((cell) => fighter(battle, false, cell));
    own.nomalAttack('');
    run(0.7);
    // The hit takes 100 from the first, and the step of 60 percent takes 60 from the next. Two
    // shocks of 10 in the following second then bring 900 to 880 and 940 to 920.
    expect(healthOf(enemies)).toEqual([900, 940, 1000]);
    expect(statesOf(enemies)).toEqual(['dizzing', 'dizzing', 'idle']);
    pass(battle, 1.1);
    expect(healthOf(enemies)).toEqual([880, 920, 1000]);
  });

  test('the star skill brings flyers down and weakens everybody for a while', () => {
    skills({}, { debuffs: [lasts(1, 50), lasts(2)] });
    const own = fighter(battle, true, 10, {
      boneid: 10016,
      bulletspeed: 0.001,
      attackspeed: 2,
      _attackheightype: 2,
    });
    const enemy = fighter(battle, false, 20, { flyheightype: 2, fdef: 40, mdef: 20 });
    const stats = () => [enemy._flyheightype, enemy._attackspeed, enemy._fdef, enemy._mdef];
    own.skill1Attack('');
    run(0.1);
    // The first debuff halves 40 to 20 and 20 to 10 for one second. The second keeps the flyer
    // down for two, which is why its height comes back a check later than its other values.
    expect(stats()).toEqual([0, 2, 20, 10]);
    pass(battle, 1.1);
    expect(stats()).toEqual([0, 1, 40, 20]);
    pass(battle, 1);
    expect(stats()).toEqual([2, 1, 40, 20]);
  });
});

describe('10035', () => {
  test('softens all enemies, and its shots may confuse', () => {
    skills({ tripro: 50, debuffs: [lasts(2)] }, {}, { debuffs: [lasts(30, 10), lasts(30, 20)] });
    const own = fighter(battle, true, 10, { boneid: 10035, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20, { fdef: 50, mdef: 50, flyheightype: 0 });
    own.initDefaultSkills();
    expect([enemy._fdef, enemy._mdef]).toEqual([45, 40]);
    own.nomalAttack('');
    run(0.1);
    expect(enemy._armor._fsm.current).toBe('idle');
    own.nomalAttack('');
    // Set while the second shot is under way, before run() lets it hit: 0.49 is just below the
    // chance of 50 percent.
    rolls(0, 0, 0, 0.49);
    run(0.1);
    expect(enemy._armor._fsm.current).toBe('confusing');
  });

  test('the star skill keeps whom it hits from theirs', () => {
    skills({}, { debuffs: [lasts(1)] });
    const own = fighter(battle, true, 10, { boneid: 10035, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20);
    own.skill1Attack('');
    run(0.1);
    expect([enemy._hp, enemy._isCanDoBigSkill]).toEqual([1000, true]);
    playEffect(own);
    expect([enemy._hp, enemy._isCanDoBigSkill]).toEqual([900, false]);
    pass(battle, 1.1);
    expect(enemy._isCanDoBigSkill).toBe(true);
  });
});

describe('80016', () => {
  test('whom it overloads hurts all around, even when that one has died', () => {
    skills({}, {}, { tripro: 100, trirange: 10, debuffs: [lasts(1), lasts(1, 20, 0.5)] });
    const own = fighter(battle, true, 10, { boneid: 80016, bulletspeed: 0.001 });
    // From cell 20 the range of 10 takes in cell 30 and misses 31. The target shocks itself too:
    // 100 from the hit and 20 from the first tick leave 880.
    const enemies = [20, 30, 31].map((cell) => fighter(battle, false, cell, { flyheightype: cell % 2 }));
    own.nomalAttack('');
    run(0.1);
    pass(battle, 0.6);
    expect(healthOf(enemies)).toEqual([880, 980, 1000]);
    // Its death leaves the buff running, so the second tick still takes the neighbour from 980 to
    // 960.
    enemies[0]!.subHp(fixedHurt(2000));
    pass(battle, 0.5);
    expect(healthOf(enemies)).toEqual([0, 960, 1000]);
  });

  test('its ball ties all enemies; one that is down already keeps nobody else free', () => {
    const once = { Freshtype: 6 };
    // The grounding of three seconds outlasts the tie of one. At the second cast both enemies are
    // therefore still down, and they must be tied all the same.
    skills({}, { buffs: [lasts(2)], debuffs: [lasts(1, 30, 0.5), { ...lasts(3), Buffid: 7, ...once }] });
    const own = fighter(battle, true, 10, { boneid: 80016 });
    const enemies = [40, 20].map((cell) => fighter(battle, false, cell, { flyheightype: 2, flyspace: 80 }));
    const nodes = () => battle.bg.node.children.filter(({ name }) => name === 'bullet').length;
    const canWalk = () => enemies.map(({ _armor }) => _armor._isCanWalk);
    own.skill1Attack('');
    run(0.1);
    const beams = nodes();
    expect(canWalk()).toEqual([false, false]);
    expect(enemies.map(({ _armor }) => _armor.node.y)).toEqual([-80, -80]);
    // The caster does not own the ties: after its interruption both ticks of 30 still come and
    // leave 940.
    own.onBreaking();
    pass(battle, 1.1);
    expect([...healthOf(enemies), ...canWalk()]).toEqual([940, 940, true, true]);
    // A beam and its two ends for each; the ball stays.
    expect(beams - nodes()).toBe(6);
    own.skill1Attack('');
    run(0.1);
    expect(canWalk()).toEqual([false, false]);
  });
});

describe('80025', () => {
  test('gets quicker, and may take all magic defence', () => {
    skills({ buffs: [lasts(1, -20)] }, {}, { tripro: 100, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 80025, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20, { mdef: 50 });
    // Differs from the base of 50, which shows that the current 30 is taken and given back, not
    // the base.
    enemy._mdef = 30;
    own.nomalAttack('');
    run(0.1);
    expect([own._attackspeed, enemy._mdef]).toEqual([0.8, 0]);
    pass(battle, 1.1);
    expect([own._attackspeed, enemy._mdef]).toEqual([1, 30]);
  });

  test('bounces from enemy to enemy, and nobody can touch it', () => {
    skills({}, { targetcount: 3, ...stuns });
    const own = fighter(battle, true, 10, { boneid: 80025, bulletspeed: 0.01 });
    const enemies = [20, 60].map((cell) => fighter(battle, false, cell, { flyheightype: 2 }));
    // The first draw of 0.9 picks the second of the two enemies, so the ball goes to cell 60 first
    // and then back to 20. A targetcount of 3 finds just two.
    rolls(0.9, 0);
    own.onActionEnd('skill1');
    run(0.6);
    expect([...healthOf(enemies), own._isCannotBeAttacked]).toEqual([1000, 900, true]);
    run(0.5);
    expect([...healthOf(enemies), own._isCannotBeAttacked]).toEqual([900, 900, false]);
    expect([own._armor.bone.animation, ...statesOf(enemies)]).toEqual(['skill2', 'dizzing', 'dizzing']);
  });
});

describe('80030', () => {
  test.each([
    { health: 1000, hit: 100 },
    { health: 500, hit: 120 },
    { health: 250, hit: 180 },
  ])('at $health of 1000 its target loses $hit', ({ health, hit }) => {
    // The limits are inclusive and their factors multiply: at 250, a quarter of its health, 100 *
    // 1.2 * 1.5 makes 180, while at exactly half only the first applies and makes 120.
    const steps = [
      { Triggervalue: 50, Value: 20 },
      { Triggervalue: 30, Value: 50 },
    ];
    skills({ steps });
    const own = fighter(battle, true, 10, { boneid: 80030, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20, { curhp: health });
    own.nomalAttack('');
    run(0.1);
    expect(enemy._hp).toBeCloseTo(health - hit);
  });

  test('friends gain more from healing until something interrupts it', () => {
    skills({}, {}, { buffs: [lasts(300, 50)] });
    const own = fighter(battle, true, 10, { boneid: 80030 });
    const friend = fighter(battle, true, 20, { curhp: 100 });
    own.initDefaultSkills();
    friend.addHp({ Value: 100 });
    own.onBreaking();
    friend.addHp({ Value: 100 });
    expect(friend._hp).toBe(350);
  });

  test('the star skill poisons all enemies and spoils their healing', () => {
    skills({}, { buffs: [lasts(2)], debuffs: [lasts(1, 30, 1), lasts(1, 50)] });
    const own = fighter(battle, true, 10, { boneid: 80030, bulletspeed: 0.001 });
    const enemy = fighter(battle, false, 20, { curhp: 500, flyheightype: 2 });
    own.skill2Attack('');
    run(0.1);
    playEffect(own);
    enemy.addHp({ Value: 100 });
    pass(battle, 1.1);
    // Half of 100 heals 500 to 550, and the poison takes 30. The burn is passed null, and no
    // killer is noted.
    expect([enemy._hp, enemy._killer]).toEqual([520, null]);
    enemy.addHp({ Value: 100 });
    expect(enemy._hp).toBe(620);
  });
});

test('80033: shoots at the three nearest, and all of it grows when it comes back', () => {
  skills({}, {}, { value: 30, buffs: [lasts(60, 20)] });
  const own = fighter(battle, true, 50, { boneid: 80033, bulletspeed: 0.001, fdef: 50 });
  const enemies = [90, 60, 45, 70].map((cell) => fighter(battle, false, cell));
  own.nomalAttack('');
  own.skill3Attack('');
  run(0.1);
  // The distances are 40, 10, 5 and 20, so the one at 90 is left out; the others take one hit from
  // each of the two attacks.
  expect(healthOf(enemies)).toEqual([1000, 800, 800, 800]);
  own.subHp(fixedHurt(2000));
  own.onActionEnd('skill4');
  own.onActionEnd('skill5');
  expect([own._hp, own.AttackValue, own._fdef, ...statesOf([own])]).toEqual([300, 120, 60, 'idle']);
});

test('60104: its wrath reaches everybody, flyers on a wing', () => {
  skills({}, { yinyieffect: 1 });
  const own = fighter(battle, true, 10, { boneid: 60104, attackheightype: 1 });
  const enemies = [0, 1, 2].map((flyheightype) => fighter(battle, false, 50, { flyheightype }));
  own.doAttack(SKILL2);
  expect(own._armor.bone.animation).toBe('skill1');
  own.skill1Attack('');
  // A flyer of height 2 is beyond an attack height of 1 and keeps its 1000; the two wing calls
  // below match the two enemies struck.
  expect(healthOf(enemies)).toEqual([900, 900, 1000]);
  expect(battle.YinyiMng.farAttackYinyi).toHaveBeenCalledTimes(2);
});
