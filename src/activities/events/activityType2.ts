import { type Tab, TabLayer } from '../../welfare/TabLayer';
import { Activity, type ActListReply } from '../records';
import { showEvent } from './event-requests';
import type { EventEntry } from './records';

declare module '../../core/panels' {
  interface Panels {
    activityType2: activityType2;
  }
}

/** The events that have a tab: the wheels and the fate cards. */
export class activityType2 extends TabLayer {
  protected override readonly tabs = [
    {
      id: Activity.wheels,
      name: ['冒险的馈赠', '冒險的饋贈', 'Gifts of adventure'],
      Component: 'actRouletteLayer',
    },
    { id: Activity.fateCards, name: ['命运塔牌', '命運塔牌', 'Fate cards'], Component: 'actMingYunLayer' },
  ] as const;

  /** Happens when the player closes it. */
  onLeave = (): void => {};

  private entries: EventEntry[] = [];

  override onDisable(): void {
    this.onLeave();
  }

  /** Begins with one of its tabs, if that event is on. */
  initData({ Item, TowerCardState, ChickActSp }: ActListReply, tab = 0): void {
    this.entries = Item.map((entry) => ({ ...entry, TowerCardState, ChickActSp }));
    const ids = Item.map(({ Id }) => Id).filter((id) => this.tabs.some((known) => known.id === id));
    this.selectTag = Math.max(0, ids.indexOf(this.tabs[tab]?.id ?? 0));
    this.offer(ids);
  }

  /** A server may tell all only of the event that it was asked for. */
  override onSelectPage(): void {
    super.onSelectPage();
    const chosen = () => this.Curcfg[this.selectTag];
    const tab = this.tabs.find((one) => one === chosen());
    const entry = tab && this.entryOf(tab);
    const isTold = entry && entry.CurActItem.length + entry.DishItem.length > 0;
    if (tab && !isTold) showEvent(this, tab.id, () => this.node.shown && chosen() === tab);
  }

  /** Nothing waits there any more. */
  clearRedDot(event: number): void {
    const place = this.Curcfg.findIndex(({ id }) => id === event);
    if (place >= 0) this.showRedDot(place, false);
  }

  protected override hasRedDot(tab: Tab): boolean {
    return this.entryOf(tab)?.IsRead !== 0;
  }

  protected override open(tab: Tab): void {
    this.show_layer(this.entryOf(tab));
  }

  private entryOf({ id }: Tab): EventEntry | undefined {
    return this.entries.find((entry) => entry.Id === id);
  }
}
