import { clock } from '../time/clock';
import { shareLoad } from './resources';

/** How long something stays when nobody uses it, for those who are about to. */
const SECONDS_KEPT = 10;

/** What was read from files. Each is read once for all who use it, and goes when the device needs the memory. */
export class Shelf<T extends object> {
  private readonly known = new Map<string, WeakRef<T>>();

  constructor(
    private readonly kind: string,
    private readonly read: (path: string) => Promise<T>,
  ) {}

  /** What lies at a path, if it is there already. */
  get(path: string): T | null {
    return this.known.get(path)?.deref() ?? null;
  }

  async load(path: string): Promise<T> {
    return this.get(path) ?? shareLoad(`${this.kind} ${path}`, () => this.fetch(path));
  }

  private async fetch(path: string): Promise<T> {
    const item = await this.read(path);
    this.known.set(path, new WeakRef(item));
    // The timer holds it so long.
    clock.after(SECONDS_KEPT, () => item);
    return item;
  }
}
