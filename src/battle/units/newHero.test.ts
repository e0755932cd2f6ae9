import { beforeEach, describe, expect, test, vi } from 'vitest';
import { fighter, rolls, run, skills, standInBattle } from '../../../test/battle';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import type { Battle, Buff } from '../interfaces';
import { ATTACKTYPE, type HurtRecord, HurtType } from '../records';
import { BattleUtil } from './BattleUtil';
import { newHero } from './newHero';

const { NOMALATTACK, SKILL2 } = ATTACKTYPE;

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  rolls();
  CommonData.setBattleBuffValue(0);
  // The constants are stored as text, so this list goes in as JSON. The test of the opening cut
  // relies on it, as no cut is given without a first entry.
  const mianshangbuff = JSON.stringify([{ Buffid: 1, Lasttime: 900 }]);
  const constants = { jinchangjiansu: 0.4, Yingyirange: 6, Addhpeffect: 'buff_heal', mianshangbuff };
  Object.assign(tables, {
    ConstantData: Object.fromEntries(
      Object.entries(constants).map(([name, value]) => [name, { EnvValue: String(value) }]),
    ),
  });
});

describe('targets', () => {
  test('taunting enemies come first, then the nearest that is low enough', () => {
    const own = fighter(battle, true, 10);
    const flyer = fighter(battle, false, 20, { flyheightype: 1 });
    const near = fighter(battle, false, 30);
    const far = fighter(battle, false, 40);
    // The flyer in cell 20 is the closest, but at height 1 it is above what a plain attack
    // reaches, so cell 30 is the nearest and cell 40 the farthest.
    expect([own.getNearEnemy(), own.getFarEnemy()]).toEqual([near, far]);
    far._isMustBeAttack = true;
    expect(own.getNearEnemy()).toBe(far);
    // Being beyond attack outweighs taunting: such a unit is dropped before taunts are looked at.
    // With the near one dead, just the flyer is left, which only the fallback accepts.
    far._isCannotBeAttacked = true;
    near._isdead = true;
    expect([own.getNearEnemy(), own.getNearEnemy(NOMALATTACK, true)]).toEqual([null, flyer]);
  });

  test('a raised attack reaches higher and further', () => {
    skills({ yinyieffect: 1 });
    const own = fighter(battle, true, 10, { attackheightype: 1 });
    const flyer = fighter(battle, false, 31, { flyheightype: 1 });
    // The distance is 21 cells, within range only thanks to the 6 cells of Yingyirange. One cell
    // more, below, is already too far.
    expect([own.getNearEnemy(), own.checkDis(flyer, NOMALATTACK)]).toEqual([flyer, true]);
    flyer.addGridId(1);
    expect(own.checkDis(flyer, NOMALATTACK)).toBe(false);

    const hit = vi.fn();
    own.UseFarOrNearAttack(NOMALATTACK, flyer, hit);
    // The flag shows that the hit came by way of the wing and not directly.
    expect([hit.mock.calls.length, own._isInYinyiAttack]).toEqual([1, true]);
    // Height 2 is above the raised reach of 1, so the second attack ends without calling back.
    flyer._flyheightype = 2;
    own.UseFarOrNearAttack(NOMALATTACK, flyer, hit);
    expect(hit).toHaveBeenCalledTimes(1);
  });
});

describe('star skills', () => {
  test('one is paid at once, comes next, and cools down from then on', () => {
    const own = fighter(battle, true, 10);
    own.getNextAttackCommond();
    expect(own._attackcommand).toMatchObject({ Type: NOMALATTACK, isBigSkill: false });
    own.doStarKill();
    // The second call finds the skill already pending and must not pay again.
    own.doStarKill();
    expect(battle.costStarNum).toHaveBeenCalledExactlyOnceWith(true, 5);
    expect(own.checkIsCanDoStarSkill()).toBe(false);
    // The normal attack chosen above has not been carried out, yet the star skill replaces it.
    own.getNextAttackCommond();
    expect(own._attackcommand).toMatchObject({ Type: SKILL2, isBigSkill: true });

    // This tick comes before the cooldown is set and so must not shorten it. Counted from
    // setCoolTime, 49 ticks are too few and the 50th makes the skill ready.
    own.updateCoolTime();
    own.setCoolTime();
    for (let tick = 0; tick < 49; tick += 1) own.updateCoolTime();
    expect(own.checkIsCanDoStarSkill()).toBe(false);
    own.updateCoolTime();
    expect(own.checkIsCanDoStarSkill()).toBe(true);
    // Enough stars and a finished cooldown do not help while this flag is off.
    own._isCanDoBigSkill = false;
    expect(own.checkIsCanDoStarSkill()).toBe(false);
  });

  test('a unit without one never casts, and rows without numbers have theirs', () => {
    expect(fighter(battle, true, 10, { skill3id: 0 }).checkIsCanDoStarSkill()).toBe(false);
    // Zeros in the row count as not given, so the defaults of 100 and 3 take their place.
    skills({}, { cd: 0, energy: 0 });
    expect(fighter(battle, true, 10).getStarSkill()).toMatchObject({ CoolTime: 100, CostStar: 3 });
  });
});

describe('a blow', () => {
  // A target without a dodge value is hit at a roll of 0.95 and missed at 0.96, so the two close
  // in on the limit from both sides.
  const hitChance = { hits: 0.95, misses: 0.96 };

  test.each([
    ['half of it meets a defence of 400', { fdef: 400 }, {}, HurtType.Nomal, [0, 1, 1], { Value: 50 }],
    ['broken armour', { fdef: 800 }, { sunderArmor: 5000 }, HurtType.Nomal, [0, 1, 1], { Value: 50 }],
    ['no defence counts', { fdef: 400 }, {}, HurtType.NoDefend, [0, 1, 1], { Value: 100 }],
    [
      'the weaker defence counts',
      { fdef: 900, mdef: 400 },
      { penetrate: 0 },
      HurtType.ChangeAttacType,
      [0, 1, 1],
      { Value: 50, Type: 1 },
    ],
    ['magic', { mdef: 400 }, { fattack: 0, mattack: 80 }, HurtType.Nomal, [0, 1, 1], { Value: 40, Type: 1 }],
    ['just hits', {}, {}, HurtType.Nomal, [hitChance.hits, 1, 1], { Value: 100 }],
    ['just misses', {}, {}, HurtType.Nomal, [hitChance.misses, 1, 1], { Value: 0 }],
    ['misses who dodges well', { miss: 9000 }, {}, HurtType.Nomal, [0.89, 1, 1], { Value: 0 }],
    ['a critical hit', {}, { crit: 2000 }, HurtType.Nomal, [0, 0.2, 1], { Value: 150, IsCrit: true }],
    [
      'never less than a plain one',
      { toughness: 5000 },
      {},
      HurtType.Crit,
      [0, 1, 1],
      { Value: 100, IsCrit: true },
    ],
    ['blocked', { block: 2000, level: 2 }, {}, HurtType.Nomal, [0, 1, 0.4], { Value: 50, IsBlock: true }],
  ] as const)('%s', (_what, target, attacker, kind, dice, hurt) => {
    const own = fighter(battle, true, 10, attacker);
    const enemy = fighter(battle, false, 20, target);
    // The dice are for the hit, the critical hit and the block, in that order. A 0 hits, and a 1
    // in the other places wins nothing by chance. Chances count in ten-thousandths: a crit of 2000
    // is met by a roll of 0.2.
    rolls(...dice);
    expect(BattleUtil.GetHurtValue(own, enemy, own.getSkillConfig(NOMALATTACK)!, kind)).toMatchObject(hurt);
  });

  test('is scaled by its skill and heals who lives on it by the unscaled part', () => {
    skills({ value: 150, trivalue: 10, break: 2 });
    const own = fighter(battle, true, 10, { fattack: 37, bloodsucking: 1000, curhp: 10 });
    const enemy = fighter(battle, false, 20);
    own.nomalAttack('');
    // The blow is 37 × 150% = 55.5. The heal is 10% of the unscaled 37, which is 3.7, and 3 whole
    // points of it arrive: 10 + 3 = 13. Taken from the scaled blow it would have been 5.
    expect([enemy._hp, own._hp]).toEqual([1000 - 55.5, 13]);
    expect(enemy._armor.onBreakAction).toHaveBeenCalledWith(2);
    rolls(0, 1, 1);
    const skill = own.getSkillConfig(NOMALATTACK)!;
    // For this kind trivalue replaces value: 37 × 10% = 3.7.
    expect(BattleUtil.GetHurtValue(own, enemy, skill, HurtType.Tri).Value).toBeCloseTo(3.7);
  });

  test('of the kind that a tower forbids does nothing, but that of its guards does', () => {
    CommonData.setBattleBuffValue(1);
    // A full bloodsucking and 1 health make a wrong heal visible: 100 points gained here would let
    // the unit survive the guard's blow of 100.
    const own = fighter(battle, true, 10, { bloodsucking: 10000, curhp: 1 });
    const guard = fighter(battle, false, 20);
    own.nomalAttack('');
    guard.nomalAttack('');
    expect([guard._hp, own._hp]).toEqual([1000, 0]);
    // The label gets -1 in place of an amount, and the blow breaks nothing either.
    expect(guard._armor.createHpLabel).toHaveBeenCalledWith(-1, false, false, false, false);
    expect(guard._armor.onBreakAction).not.toHaveBeenCalled();
  });
});

describe('taking blows and heals', () => {
  const blow = (Value: number, fields: Partial<HurtRecord> = {}): HurtRecord => ({
    Sender: null,
    Value,
    Type: 0,
    IsCrit: false,
    IsBigSkill: false,
    IsBlock: false,
    break: 0,
    ...fields,
  });

  // Holds just the fields that blows and heals read, hence the cast. The end is a mock, so an
  // ended buff stays in the list.
  function buff(fields: Partial<Buff>): Buff {
    return {
      ShieldValue: 0,
      DisGetHurt: 0,
      DisAddHp: 0,
      RefletEffet: false,
      doPlayEnd: vi.fn(),
      ...fields,
    } as Buff;
  }

  test('shields take the first part, cuts at most nine tenths of the rest', () => {
    const unit = fighter(battle, true, 10);
    const [small, large] = [buff({ ShieldValue: 50 }), buff({ ShieldValue: 100 })];
    unit._bufflist.push(small, large, buff({ DisGetHurt: 60 }), buff({ DisGetHurt: 60 }));
    // The small shield takes 50 of the 80 and ends, and the large one takes the other 30 and keeps
    // 70. Nothing reaches the health, so no label appears.
    unit.subHp(blow(80));
    unit.subHp(blow(0));
    expect(unit._armor.createHpLabel).not.toHaveBeenCalled();
    expect([small.ShieldValue, large.ShieldValue]).toEqual([0, 70]);
    expect([small, large].map(({ doPlayEnd }) => vi.mocked(doPlayEnd).mock.calls.length)).toEqual([1, 0]);
    // The large shield takes its last 70, which leaves 200. The two cuts add up to 120% but stop
    // at 90%, so 20 get through: 1000 - 20 = 980.
    unit.subHp(blow(270));
    expect(unit._hp).toBe(980);
  });

  test('the battle may begin with a cut', () => {
    const unit = fighter(battle, true, 10, { damagereduction: 30 });
    unit.initDefaultSkills();
    // A cut of 30% lets 70 of the 100 through.
    unit.subHp(blow(100));
    expect(unit._hp).toBe(930);
  });

  test('the killer is known, and the dead take no more', () => {
    const killer = fighter(battle, true, 10);
    const unit = fighter(battle, false, 20, { hp: 50 });
    unit.subHp(blow(80, { Sender: killer }));
    // They may bring it back.
    expect(battle.getHolySkillsMng(false).triggerByDead).toHaveBeenCalledExactlyOnceWith(unit);
    expect([unit._isdead, unit._killer, unit._armor._fsm.current, unit._hp]).toEqual([
      true,
      killer,
      'dead',
      0,
    ]);
    // Neither call may change the health or show a label; the one label counted below is that of
    // the deadly blow.
    unit.addHp({ Value: 20 });
    unit.subHp(blow(10));
    expect(unit._hp).toBe(0);
    expect(unit._armor.createHpLabel).toHaveBeenCalledTimes(1);
  });

  test('who comes back to life is beyond the reach of blows, not of heals', () => {
    const unit = fighter(battle, true, 10, { hp: 50 });
    // Stands for a unit whose own hook starts a revival when its health runs out. It then has no
    // health but does not count as dead.
    unit.onHpToZero = () => void unit._armor._fsm.fire('relife');
    unit.subHp(blow(80));
    expect([unit._isdead, unit._armor._fsm.current]).toEqual([false, 'relifeing']);
    unit.addHp({ Value: 20 });
    unit.subHp(blow(80));
    expect(unit._hp).toBe(20);
  });

  test('heals end at full health and follow buffs', () => {
    const unit = fighter(battle, true, 10, { hp: 100, curhp: 10 });
    const change = buff({ DisAddHp: -50 });
    unit._bufflist.push(change);
    unit.addHp({ Value: 21 });
    unit.addHp({ Value: 0 });
    // Half of 21 is 10.5, and the heal of nothing still gives 1: 10 + 10.5 + 1 = 21.5.
    expect(unit._hp).toBe(21.5);
    change.DisAddHp = 50;
    unit.addHp({ Value: 100 });
    expect(unit._hp).toBe(100);
    // The label shows the whole heal of 150, though the health stops at 100.
    expect(unit._armor.createHpLabel).toHaveBeenLastCalledWith(150, true);
  });

  test('a curse turns one blow against its sender', () => {
    const cursed = fighter(battle, true, 10);
    const unit = fighter(battle, false, 20);
    cursed._bufflist.push(buff({ RefletEffet: true }));
    cursed._isInRefletEffet = true;
    // The unit takes both blows, 70 + 30, while the sender gets back only the first: 1000 - 70 =
    // 930.
    for (const value of [70, 30]) {
      unit.subHp(blow(value, { Sender: cursed }));
      cursed._isInRefletEffet = false;
    }
    expect([cursed._hp, unit._hp]).toEqual([930, 900]);
  });
});

test('a unit walks in, and its fight changes only its own record', () => {
  const data = { hp: 100, fattack: 0, mattack: 50 };
  const own = fighter(battle, true, 30, data);
  own._armor.node.x = 0;
  own.doBeginMove();
  // With the haste of 0.4 the walk lasts about 6 seconds, so the battle is told between these two
  // runs and not before.
  run(5.9);
  expect(battle.onBeginHeroEnter).not.toHaveBeenCalled();
  run(0.2);
  expect(own._armor.node.x).toBe(300);
  expect(battle.onBeginHeroEnter).toHaveBeenCalledWith(true);

  // A physical attack that somebody lends it changes nothing of what it is.
  own._fattack = 10;
  // The record has no fattack, so both the reading and the writing go to _mattack: 50 + 5 = 55.
  // The value from the record stays 50.
  own.AttackValue += 5;
  own._data.hp = 1;
  expect([own._mattack, own.DataAttackValue, data.hp]).toEqual([55, 50, 100]);
  expect(own).toBeInstanceOf(newHero);
});
