import type { Label } from '#engine';
import { Latest } from '../../core/common/Latest';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { Activity } from '../records';
import { showEvent } from './event-requests';
import { eventTime } from './event-time';
import type { hDongTouched } from './hDongTouched';

declare module '../../core/panels' {
  interface Panels {
    huodLayer: huodLayer;
  }
}

/** The events of these areas, in their order. */
const events = [Activity.wheels, Activity.fateCards, Activity.stamina] as const;

/** A map that leads to the events. */
export class huodLayer extends LayerCommon {
  collider: readonly hDongTouched[] = [];
  timeStr!: Label;

  private readonly choices = new Latest();

  override onLoad(): void {
    super.onLoad();
    for (const [index, id] of events.entries()) {
      this.collider[index]?.set_func(() => showEvent(this, id, this.choices.begin()));
    }
  }

  initData(time = ''): void {
    this.timeStr.text = eventTime(time);
    if (!this.boxNode) return;
    // Whatever moves in it begins anew.
    this.boxNode.active = false;
    this.boxNode.active = true;
  }
}
