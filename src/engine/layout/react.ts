import { guard } from '../tree/life';
import type { BoundCall, Reaction } from './element';

/** Runs what layouts and code have bound to a control, in order. */
export function react<Source>(reactions: readonly Reaction<Source>[], source: Source): void {
  for (const reaction of [...reactions]) {
    if (typeof reaction === 'function') reaction(source);
    else run(reaction, source);
  }
}

function run({ component, method, text }: BoundCall, source: unknown): void {
  if (!component.exists) return;
  const action: unknown = Reflect.get(component, method);
  if (typeof action !== 'function') throw new Error(`${component.constructor.name} has no method ${method}`);
  guard(component, method, () => action.call(component, source, text));
}
