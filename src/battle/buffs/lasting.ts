import { animate, by } from '#engine';
import type { BuffConfig } from '../../core/tables/rows';
import type { Buff, Unit } from '../interfaces';
import { newHeroBuff } from './newHeroBuff';

/** What a buff does when it begins, again and again while it lasts, and at its end. Each is told its `Value`. */
export interface Steps {
  begin?(value: number): void;
  trigger?(value: number): void;
  end?(value: number): void;
}

/** Puts a buff on a unit. Without a config, and where running buffs refuse it, nothing happens. */
export function lasting(target: Unit, config: BuffConfig | undefined, steps: Steps = {}): Buff | null {
  if (!config) return null;
  const told = (step?: (value: number) => void) => () => step?.(config.Value);
  return new newHeroBuff(config, target, told(steps.begin), told(steps.end), told(steps.trigger));
}

/** Spares a unit some percent of all damage. */
export function protect(target: Unit, config: BuffConfig | undefined): void {
  const buff = lasting(target, config);
  if (buff) buff.DisGetHurt = buff._config.Value;
}

/** How many seconds a buff lasts. */
export function lengthOf(config: BuffConfig | undefined): number {
  return (config?.Lasttime ?? 0) / 100;
}

type Switch = '_isMustBeAttack' | '_isCannotBeAttacked' | '_isCanDoBigSkill';

const held =
  (name: Switch, state: boolean) =>
  (target: Unit, config: BuffConfig | undefined, steps: Steps = {}): Buff | null =>
    lasting(target, config, {
      ...steps,
      begin(value) {
        target[name] = state;
        steps.begin?.(value);
      },
      end(value) {
        target[name] = !state;
        steps.end?.(value);
      },
    });

/** Enemies attack it first. */
export const taunt = held('_isMustBeAttack', true);

/** No enemy can choose it. */
export const hide = held('_isCannotBeAttacked', true);

/** It cannot cast its star skill. */
export const silence = held('_isCanDoBigSkill', false);

/** It stands where it is, and fights on. */
export function root(target: Unit, config: BuffConfig | undefined, steps: Steps = {}): Buff | null {
  const { _armor: actor } = target;
  return lasting(target, config, {
    ...steps,
    begin(value) {
      actor._isCanWalk = false;
      steps.begin?.(value);
    },
    end(value) {
      actor._isCanWalk = true;
      steps.end?.(value);
    },
  });
}

/** Brings a flyer down, so that everybody reaches it. It sinks in so many seconds of the battle. */
export function ground(target: Unit, config: BuffConfig | undefined, seconds = 0.5): Buff | null {
  if (target._isdead || target.getFlyHeightType() === 0) return null;
  const { node, _logic: battle } = target._armor;
  const { flyheightype, flyspace } = target._data;
  return lasting(target, config, {
    begin() {
      target._flyheightype = 0;
      animate(node, by(seconds * battle._timescale, { y: -flyspace }));
    },
    end() {
      target._flyheightype = flyheightype;
      // The dead lie where they fell.
      if (!target._isdead) animate(node, by(0.5 * battle._timescale, { y: flyspace }));
    },
  });
}
