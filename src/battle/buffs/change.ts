import type { BuffConfig } from '../../core/tables/rows';
import type { Unit } from '../interfaces';
import { newHeroBuff } from './newHeroBuff';

type Value = 'AttackValue' | '_attackspeed' | '_walkspeed' | '_fdef' | '_mdef';

/** Adds to a value of a unit for as long as a buff lasts. */
export function change(target: Unit, config: BuffConfig, value: Value, amount: number): void {
  const add = (more: number) => () => {
    target[value] += more;
  };
  new newHeroBuff(config, target, add(amount), add(-amount));
}
