import { log } from '../log';
import type { Component } from './component';

/** One component's error must not stop the others. */
export function guard(component: Component, step: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    blame(component, step, error);
  }
}

export function blame(component: Component, step: string, error: unknown): void {
  log.error(`${component.node.path}: ${step} of ${component.constructor.name} failed`, error);
}
