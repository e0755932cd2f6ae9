import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import type { AltarMonsterRecord, OfferingRecord } from '../records';

/** What the box can list: monsters for a free seat, offerings, and monsters where they pray. */
export const Choice = { monster: 1, offering: 2, prayer: 3 } as const;

type Entries = readonly AltarMonsterRecord[] | readonly OfferingRecord[];

/** Monsters or offerings, one of which the player chooses. */
export class jtSelectPetBox extends BoxLayer {
  initData(_entries: Entries, _kind: number): void {
    this.show();
  }

  /** Settles when it has gone. */
  close_box(): Promise<void> {
    return this.leave();
  }
}
