/*
 * Checks GetHurtValue on pairs of HeroClose units that fight without a stage. A helper builds each
 * unit around a faked body and then lays the fields of the case over it. The dice are set
 * beforehand in the order in which a blow asks for them. The cases look at the returned record,
 * the attacker's health or the sign over the target, but not at the target's health, since rolling
 * a blow does not deal it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { record, rolls, skills } from '../../../../test/battle';
import { CommonData } from '../../../core/CommonData';
import type { BattleMonsterData } from '../../../core/CommonData/state';
import { tables } from '../../../core/tables/tables';
import { GetHurtValue, type HurtRecord } from './damage';
import { HeroClose } from './HeroClose';
import type { monsterItem } from './monsterItem';

const HIT = 0.5;
/**
 * Above SUREST_HIT, so it misses however skilled the attacker is.
 */
const MISS = 0.95;

type Values = Partial<HeroClose>;

function unit(isAttack: boolean, values: Values, data: Partial<BattleMonsterData> = {}): HeroClose {
  const hero = new HeroClose();
  const actor: Partial<monsterItem> = {
    // Runs at once what a blow puts off, so its sign can be checked as soon as GetHurtValue
    // returns.
    after: (_seconds, task) => task(0),
    addBuffTextEffect: vi.fn(),
    createHpLabel: vi.fn(),
  };
  hero.init(record({ level: 10, ...data }), isAttack, 0, actor as monsterItem);
  // Laid over the hero after init, so the formulas get these values just as a case gives them.
  return Object.assign(hero, values);
}

beforeEach(() => {
  skills();
  // The test tower cases set a rule that would otherwise outlive them and void later blows.
  CommonData.setBattleBuffValue(0);
});

interface Blow {
  what: string;
  own?: Values;
  enemy?: Values;
  /** For the hit, the critical hit and the block. */
  dice?: [number, number, number];
  hurt: Partial<HurtRecord>;
}

// With 100 attack and equal levels, 1000 defence makes an armour of 0.06 * 1000 / 100 = 0.6 and
// leaves 100 * (1 - 0.6 / 1.6) = 62.5. Level 100 counts as 99, or the level term would be 0 / 0.
test.each<Blow>([
  { what: 'armour', enemy: { _fdef: 1000 }, hurt: { Value: 62.5, Type: 0 } },
  { what: 'a higher level', enemy: { _level: 20 }, hurt: { Value: (100 * 80) / 90 } },
  { what: 'level 100', own: { _level: 100 }, enemy: { _level: 100 }, hurt: { Value: 100 } },
  { what: 'armour and a level too high', enemy: { _level: 99, _fdef: 9000 }, hurt: { Value: 0 } },
  { what: 'broken armour', own: { _sunderArmor: 1 }, enemy: { _fdef: 1000 }, hurt: { Value: 100 } },
  {
    what: 'magic',
    own: { _fattack: 0, _mattack: 100, _penetrate: 0.5 },
    enemy: { _fdef: 9000, _mdef: 2000 },
    hurt: { Value: 62.5, Type: 1 },
  },
  { what: 'no attack', own: { _fattack: 0 }, hurt: { Value: 0, Type: 0 } },
  {
    what: 'equal skill',
    own: { _hit: 5000 },
    enemy: { _miss: 0.5 },
    dice: [0.8, 1, 1],
    hurt: { Value: 100 },
  },
  { what: 'less luck', own: { _hit: 5000 }, enemy: { _miss: 0.5 }, dice: [0.81, 1, 1], hurt: { Value: 0 } },
  { what: 'the surest hit', enemy: { _miss: 0 }, dice: [0.91, 1, 1], hurt: { Value: 0 } },
  {
    what: 'a critical hit on a tough one',
    own: { _crit: 0.3 },
    enemy: { _toughness: 0.5 },
    dice: [HIT, 0.3, 1],
    hurt: { Value: 100, IsCrit: true },
  },
  {
    what: 'a block by a higher level',
    enemy: { _level: 20, _block: 0.2 },
    dice: [HIT, 1, 0.4],
    hurt: { Value: (50 * 80) / 90, IsBlock: true },
  },
  {
    what: 'a star skill that misses',
    own: { _isInBigSkill: true, _crit: 1 },
    dice: [MISS, 0, 1],
    hurt: { Value: 0, IsBigSkill: true, IsCrit: true },
  },
])('$what', ({ own = {}, enemy = {}, dice = [HIT, 1, 1], hurt }) => {
  rolls(...dice);
  const { Value = 0, ...flags } = hurt;
  const rolled = GetHurtValue(unit(true, own), unit(false, enemy));
  expect(rolled).toMatchObject(flags);
  expect(rolled.Value).toBeCloseTo(Value);
});

test('totems change a blow, and heal by what it has become', () => {
  Object.assign(tables, { TutenSkillData: { 2: { addvalue: 50 }, 8: { addvalue: 20, trivalue: 75 } } });
  const own = unit(true, { _hp: 500 }, { totemlist: [8, 2] });
  rolls(HIT, 1, 1);
  // Half of 120 is healed, not half of the first 100, which would end at 550.
  expect(GetHurtValue(own, unit(false, {})).Value).toBe(120);
  expect(own._hp).toBe(560);
});

test('who lives on his blows gains the same with each that hurts', () => {
  // The gain is a fixed 7 a blow, and the second blow misses, so it adds nothing.
  const own = unit(true, { _hp: 500 }, { fattack: 70, bloodsucking: 1000 });
  rolls(HIT, 1, 1, MISS);
  GetHurtValue(own, unit(false, {}));
  GetHurtValue(own, unit(false, {}));
  expect(own._hp).toBe(507);
});

// A rule voids one kind of attack, and only from the attacking side.
test.each([
  { rule: 1, attack: { _fattack: 100 }, isAttack: true, value: 0 },
  { rule: 2, attack: { _fattack: 0, _mattack: 100 }, isAttack: true, value: 0 },
  { rule: 2, attack: { _fattack: 100 }, isAttack: true, value: 100 },
  { rule: 1, attack: { _fattack: 100 }, isAttack: false, value: 100 },
])('under rule $rule of the test tower $attack does $value', ({ rule, attack, isAttack, value }) => {
  rolls(HIT, 1, 1);
  CommonData.setBattleBuffValue(rule);
  const target = unit(!isAttack, {});
  expect(GetHurtValue(unit(isAttack, attack), target).Value).toBe(value);
  expect(target._armor.addBuffTextEffect).toHaveBeenCalledTimes(value === 0 ? 1 : 0);
});
