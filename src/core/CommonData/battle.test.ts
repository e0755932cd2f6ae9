/*
 * Checks how battle data turns into the shared state that a battle reads. The tests pass server
 * replies or console commands to the setters, then look at state and the getters. State is not
 * reset between tests, so their order matters: the second one expects that no whole defender
 * record has been set before it.
 */
import { beforeEach, expect, it } from 'vitest';
import type { BattleUnitData } from '../records';
import { tables } from '../tables/tables';
import * as battle from './battle';
import { state } from './state';

/**
 * Its values differ from those in unit(), so a result shows whether it came from the table or the
 * server.
 */
const row = {
  Id: 10001,
  boneid: 7,
  critDamage: 150,
  range: 3,
  attackheightype: 2,
  skill1id: 40,
  skill2id: 0,
};

beforeEach(() => {
  Object.assign(tables, { MonsterData: { 10001: row, 10035: { ...row, Id: 10035 } } });
});

/**
 * Leaves out CurHp, Critdamage and the other optional values, so a test shows the fallback unless
 * it passes them.
 */
function unit(Id: number, values: Partial<BattleUnitData> = {}): BattleUnitData {
  const nothing = { FAttack: 0, FDef: 0, MAttack: 0, MDef: 0, Miss: 0, Hit: 0, Crit: 0, DamageReduction: 0 };
  const skills = { Skill1Id: 401, Skill2Id: 0, Skill3Id: 0, TotemSkills: [] };
  return { Id, MonsterId: 10001, Hp: 100, Level: 5, ...nothing, ...skills, ...values };
}

it('gives each unit the row of its monster with the values of the battle', () => {
  battle.setBattleData({
    Items: [
      unit(2, { CurHp: 35, Critdamage: 200, AttackHeighType: 0, FDef: 8, MDef: 9, TotemSkills: [3] }),
      unit(1, { CurHp: 0, Critdamage: 0 }),
    ],
    RoundItems: [{ Items: [unit(11)] }, { Items: [unit(12, { MonsterId: 5 })] }],
    HolyItems: { HolySkills: [100071], DHolySkills: [100081] },
  });
  expect(state._attackids).toEqual([2, 1]);
  expect(state._emenyKids).toEqual([[11], [12]]);
  const units = battle.getMonsterData();
  expect(units?.[2]).toMatchObject({ boneid: 7, curhp: 35, critDamage: 200, skill1id: 401 });
  // A 0 from the server replaces attackheightype, while _attackheightype keeps the 2 of the table.
  expect(units?.[2]).toMatchObject({ attackheightype: 0, _attackheightype: 2 });
  expect(units?.[2]).toMatchObject({ fdef: 8, mdef: 9, totemlist: [3] });
  // For CurHp and Critdamage a 0 counts as not given: curhp falls back to Hp, 100, and critDamage
  // to the row's 150.
  expect(units?.[1]).toMatchObject({ curhp: 100, critDamage: 150, range: 3, attackheightype: 2 });
  // Monster 5 has no row, and its unit is still built from the server's values.
  expect(units?.[12]).toMatchObject({ MonsterId: 5, hp: 100 });
  expect([state._holySkills, state._dholySkills]).toEqual([[100071], [100081]]);
  // A battle without HolyItems clears the skills of the one before.
  battle.setBattleData({ Items: [], RoundItems: [] });
  expect([state._holySkills, state._dholySkills]).toEqual([[], []]);
});

it('shows the last defender whose record was whole', () => {
  expect(battle.getDefendInfo()).toMatchObject({ Level: 1, Name: '小怪物' });
  battle.setBattleData({ Items: [], RoundItems: [], Level: 9, Name: '阿木', HeadId: 3 });
  // Without Level and HeadId the record is not whole, so the name 无头 is not taken over either.
  battle.setBattleData({ Items: [], RoundItems: [], Name: '无头' });
  expect(battle.getDefendInfo()).toEqual({ Level: 9, Name: '阿木', HeadId: 3, HeadPic: null });
});

it("sets up the console's battles", () => {
  // The command word is compared with its capital letter.
  expect(battle.setTmpTestData('battle%2010001')).toBe(false);
  expect(battle.setTmpTestData('Battle%2010035%2C10001%20x%2031%2C32')).toBe(true);
  battle.setTestData();
  expect(state._attackids).toEqual([101, 102]);
  expect(state._emenyKids).toEqual([
    [202, 204, 204],
    [202, 204, 204],
  ]);
  // Unit 101 is the first monster named, 10035. Its row holds skill 40, which skillId turns into
  // 401.
  expect(battle.getMonsterData()?.[101]).toMatchObject({
    MonsterId: 10035,
    totemlist: [31, 32],
    skill1id: 401,
  });
  // A bare command clears the lists of the last one, so setTestData falls back to monsters 10001
  // and 10002.
  expect(battle.setTmpTestData('Battle')).toBe(true);
  battle.setTestData();
  // The mocked table has no row 10002, yet the unit gets the fixed 1000 hp of test battles.
  expect(battle.getMonsterData()?.[102]).toMatchObject({ MonsterId: 10002, totemlist: [], hp: 1000 });
});
