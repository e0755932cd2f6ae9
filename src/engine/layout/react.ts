import { log } from '../log';
import { guard } from '../tree/guard';
import type { BoundCall, Reaction } from './element';

/** Runs what layouts and code have bound to a control, in order. An error stops neither the others nor the control. */
export function react<Source>(reactions: readonly Reaction<Source>[], source: Source): void {
  for (const reaction of [...reactions]) {
    try {
      if (typeof reaction === 'function') reaction(source);
      else run(reaction, source);
    } catch (error) {
      log.error('a reaction failed', error);
    }
  }
}

function run({ component, method, text }: BoundCall, source: unknown): void {
  if (!component.exists) return;
  const action: unknown = Reflect.get(component, method);
  if (typeof action !== 'function') throw new Error(`${component.constructor.name} has no method ${method}`);
  guard(component, method, () => action.call(component, source, text));
}
