type Listener = (on: boolean) => void;

let on = true;
const listeners = new Set<Listener>();

/** Whether the player has the game before them; off while the phone shows something else. */
export const foreground = {
  get on(): boolean {
    return on;
  },
  /** Calls back at every change; the returned function ends that. */
  onChange(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** Told by the hosts, and by tests. */
export function setForeground(next: boolean): void {
  if (next === on) return;
  on = next;
  for (const listener of [...listeners]) listener(on);
}
