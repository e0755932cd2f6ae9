import { clock } from '../time/clock';
import { shareLoad } from './resources';

/** How long something stays at least when nobody uses it, for those who are about to: a scene may be on its way for long. */
const SECONDS_KEPT = 60;

/** What was read from files. Each is read once for all who use it, and goes when the device needs the memory. */
export class Shelf<T extends object> {
  private readonly known = new Map<string, WeakRef<T>>();
  /** What was asked for lately, and when. */
  private readonly kept = new Map<T, number>();

  constructor(
    private readonly kind: string,
    private readonly read: (path: string) => Promise<T>,
  ) {}

  /** What lies at a path, if it is there already. */
  get(path: string): T | null {
    return this.known.get(path)?.deref() ?? null;
  }

  async load(path: string): Promise<T> {
    const item = this.get(path) ?? (await shareLoad(`${this.kind} ${path}`, () => this.fetch(path)));
    if (this.kept.size === 0) this.tidyLater();
    this.kept.set(item, clock.time);
    return item;
  }

  private tidyLater(): void {
    clock.after(SECONDS_KEPT, () => {
      for (const [item, time] of this.kept) if (clock.time - time >= SECONDS_KEPT) this.kept.delete(item);
      if (this.kept.size > 0) this.tidyLater();
    });
  }

  private async fetch(path: string): Promise<T> {
    const item = await this.read(path);
    this.known.set(path, new WeakRef(item));
    return item;
  }
}
