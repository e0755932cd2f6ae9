/*
 * Takes a blow or a heal through all that alters it, down to the unit's health. A blow passes
 * shields, then damage cuts, then the totems of both sides, each step working on the `Value` that
 * the one before has left. Only after health has fallen may something revive the unit, and `fall`
 * decides last whether it dies.
 */
import { CommonData } from '../../core/CommonData';
import type { ActingUnit, Unit } from '../interfaces';
import type { HealRecord, HurtRecord } from '../records';

/** What a blow does to a unit. The record changes on its way: it tells afterwards what has come through. */
export function takeHurt(unit: ActingUnit, hurt: HurtRecord, isCritLabel: boolean): void {
  const { _armor: actor } = unit;
  if (actor._fsm.is('relifeing')) return;
  // Asked before the shields, so a blow that they swallow does not count as a miss.
  if (hurt.Value === 0) unit.onMissedOK();

  const hadShield = meetShields(unit, hurt);
  const cut = sum(unit._bufflist.map(({ DisGetHurt }) => Math.max(0, DisGetHurt)));
  // Cuts add up, but a tenth still comes through, rounded down: 50 and 60 turn 200 into 20.
  if (cut > 0) hurt.Value = Math.floor(hurt.Value * Math.max(1 - cut / 100, 0.1));
  unit.BattleTotem.onGetHurt(hurt);
  if (unit._isdead || (hadShield && hurt.Value === 0)) return;

  const { Sender } = hurt;
  if (Sender && hurt.Value > 0) {
    Sender.BattleTotem.onHurtAfter(unit, hurt);
    if (Sender._isInRefletEffet) Sender.onRefletEffet(hurt);
  }
  // A negative value, as for an immune target, costs no health.
  unit._hp = Math.max(0, unit._hp - Math.max(0, hurt.Value));
  actor.createHpLabel(hurt.Value, false, isCritLabel || hurt.IsCrit, hurt.IsBigSkill, hurt.IsBlock);
  Sender?._armor.addBEffectToTarget(unit);

  // Totems and relics may revive it.
  unit.BattleTotem.onGetHurtAfter();
  actor._logic.getHolySkillsMng(unit._isattack).triggerByDead(unit);
  if (unit._hp <= 0) fall(unit, Sender);
  else if (hurt.Value > 0) actor.onBreakAction(hurt.break);
}

/** Each shield takes what it can. Answers whether there was one. */
function meetShields(unit: Unit, hurt: HurtRecord): boolean {
  if (hurt.Value < 0) return false;
  const shields = unit._bufflist.filter(({ ShieldValue }) => ShieldValue > 0);
  // Shields of 60 and 80 against 100: the first ends, the second keeps 40 and nothing comes
  // through.
  for (const shield of shields) {
    const taken = Math.min(shield.ShieldValue, hurt.Value);
    hurt.Value -= taken;
    shield.ShieldValue -= taken;
    if (shield.ShieldValue > 0) break;
    shield.doPlayEnd();
  }
  return shields.length > 0;
}

/** Dies, unless something revives it or the battle is over. */
function fall(unit: ActingUnit, killer: Unit | null): void {
  const { _fsm } = unit._armor;
  if (!_fsm.is('relifeing')) unit.onHpToZero();
  if (!_fsm.can('kill')) return;
  // Set before `kill` fires, so its handlers find the unit dead and its killer known.
  unit._isdead = true;
  if (killer) {
    unit._killer = killer;
    killer.BattleTotem.onKillOther();
  }
  _fsm.fire('kill');
}

export function takeHeal(unit: Unit, heal: HealRecord): void {
  if (unit._isdead) return;
  const change = sum(unit._bufflist.map(({ DisAddHp }) => DisAddHp));
  // No heal that a buff weakens falls below 1.
  if (change !== 0) heal.Value = Math.max(heal.Value * (1 + change / 100), 1);
  unit._hp = Math.min(unit._data.hp, unit._hp + heal.Value);
  unit._armor.createHpLabel(heal.Value, true);
  const effect = CommonData.getConstantData('Addhpeffect');
  if (effect) unit._armor.addBuffEffect(effect).playOnceAndCallback();
}

function sum(numbers: number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
