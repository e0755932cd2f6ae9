import type { Host } from '../host';

let current: Host | null = null;

export function setHost(next: Host): void {
  current = next;
}

/** The place the game runs in. Set before anything else runs. */
export function host(): Host {
  if (!current) throw new Error('the scene layer has not been started');
  return current;
}
