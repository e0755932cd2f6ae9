import type { BuffConfig } from '../../core/tables/rows';
import type { Buff, Unit } from '../interfaces';
import { lasting } from './lasting';

type Stat =
  'AttackValue' | '_attackspeed' | '_walkspeed' | '_fdef' | '_mdef' | '_hit' | '_sunderArmor' | '_penetrate';

/** What each point of a buff's `Value` adds to the values of a unit. */
export type Amounts = Partial<Record<Stat, number>>;

/**
 * Changes values of a unit for as long as a buff lasts: by `{ _fdef: 1 }` a flat amount, by
 * `{ _fdef: unit._data.fdef / 100 }` a percent of what it came with.
 */
export function change(target: Unit, config: BuffConfig | undefined, amounts: Amounts): Buff | null {
  const add = (times: number) => (value: number) => {
    for (const stat of Object.keys(amounts) as Stat[]) target[stat] += times * value * (amounts[stat] ?? 0);
  };
  return lasting(target, config, { begin: add(1), end: add(-1) });
}

/** Raises the attack and both defences of a unit by some percent. */
export function strengthen(target: Unit, config: BuffConfig | undefined): Buff | null {
  const { fdef, mdef } = target._data;
  return change(target, config, {
    AttackValue: target.DataAttackValue / 100,
    _fdef: fdef / 100,
    _mdef: mdef / 100,
  });
}

/** Takes magic defence from a unit for a while, as much as the buff says or as is given, but no more than it has. */
export function strip(
  target: Unit,
  config: BuffConfig | undefined,
  amount = config?.Value ?? 0,
): Buff | null {
  return change(target, config && { ...config, Value: Math.min(amount, Math.max(target._mdef, 0)) }, {
    _mdef: -1,
  });
}
