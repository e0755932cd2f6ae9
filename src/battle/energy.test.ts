import { beforeEach, expect, test } from 'vitest';
import { fighter, skills, standInBattle } from '../../test/battle';
import { allRows, tables } from '../core/tables/tables';
import { Energy, nextCaster } from './energy';
import type { Battle, Unit } from './interfaces';

let battle: Battle;

beforeEach(() => {
  battle = standInBattle();
  skills();
  const constants = { zhiliaoleixing: '70', guaishoujinengshifang: '[3,2]' };
  const rows = Object.entries(constants).map(([name, EnvValue]) => [name, { EnvValue }]);
  Object.assign(tables, { ConstantData: Object.fromEntries(rows) });
});

/** A unit whose star skill is of a kind. */
function caster(kind: number, curhp = 1000): Unit {
  const skill = 1000 + 10 * kind;
  const [plain] = allRows('monsterNewSkillData').slice(-1);
  Object.assign(tables.monsterNewSkillData, {
    [skill]: { AI: kind },
    [skill + 1]: { ...plain, Id: skill + 1 },
  });
  return fighter(battle, true, 10, { skill3id: skill + 1, curhp });
}

test('star skills are cast in the order of their kinds, healing first, and only if somebody needs it', () => {
  const [other, second, first, healer] = [caster(9), caster(2), caster(3), caster(7)];
  const units = [other, second, first, healer];
  expect(nextCaster(units)).toBe(first);
  other._hp = 700;
  expect(nextCaster(units)).toBe(healer);
  healer.doStarKill();
  first._isdead = true;
  expect(nextCaster(units)).toBe(second);
  second._isCanDoBigSkill = false;
  expect(nextCaster(units)).toBe(other);
  expect(nextCaster([])).toBeNull();
});

test('energy grows up to its cap, and what was saved above it stays', () => {
  const energy = Object.assign(new Energy(), { cap: 3, value: 2.5 });
  energy.regain();
  energy.regain();
  expect(energy.value).toBe(3);
  energy.value = 5;
  energy.regain();
  expect(energy.value).toBe(5);
});
