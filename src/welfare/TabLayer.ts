import { type Component, Label, type Node, type TextKey, type ToggleGroup } from '#engine';
import { toast } from '../core/toast';
import { phrase } from '../texts/phrases';
import { LayerCommon } from '../ui/boxes/LayerCommon';

/** A tab, and the component of its page, whose node has the same name. */
export interface Tab {
  id: number;
  name: TextKey;
  Component: string;
}

type Page = Component & { initData(data: unknown): void };

/** A popup with a page for each tab. The server says which of the tabs there are. `<Tabs>` and `<Pages>` make its layout. */
export abstract class TabLayer extends LayerCommon {
  /** Holds a toggle for each tab that there can be. */
  selectLayer1!: ToggleGroup;
  /** Holds the pages. */
  layerList!: Node;

  protected abstract readonly tabs: readonly Tab[];
  /** Those on offer, as they stand side by side. */
  Curcfg: readonly Tab[] = [];
  /** The place of the chosen one among them. It lasts as long as the scene. */
  selectTag = 0;

  protected abstract hasRedDot(tab: Tab): boolean;
  /** Shows the page of a tab, or asks the server for what is on it. */
  protected abstract open(tab: Tab): void;

  /** Offers the tabs with these ids, in their order, and shows the page of the chosen one. */
  protected offer(ids: readonly number[]): void {
    this.Curcfg = ids.flatMap((id) => this.tabs.find((tab) => tab.id === id) ?? []);
    if (this.Curcfg.length === 0) {
      toast(this, phrase(['现在没有活动', '現在沒有活動', 'There is nothing on offer now']));
      this.onClose();
      return;
    }
    if (!this.Curcfg[this.selectTag]) this.selectTag = 0;
    this.updateselectLayer(this.Curcfg);
    this.seedToPage(this.selectTag);
  }

  updateselectLayer(tabs: readonly Tab[]): void {
    for (const [place, { node }] of this.selectLayer1.toggles.entries()) {
      const tab = tabs[place];
      node.active = tab !== undefined;
      if (!tab) continue;
      for (const look of node.children) {
        const label = look.find('label', Label);
        if (label) label.text = phrase(tab.name);
        else look.active = this.hasRedDot(tab);
      }
    }
    this.selectLayer1.chosen = this.selectTag;
  }

  /** The player has tapped a tab that was not marked. */
  onSelectPage(): void {
    this.selectTag = this.selectLayer1.chosen;
    this.updataSelectLayerRed(false);
    this.seedToPage(this.selectTag);
  }

  /** No page shows until that of this tab can. */
  seedToPage(place: number): void {
    this.active_Layer();
    const tab = this.Curcfg[place];
    if (tab) this.open(tab);
  }

  active_Layer(): void {
    for (const page of this.layerList.children) page.active = false;
  }

  /** Shows the page of the chosen tab, and what is on it. */
  show_layer(data: unknown): void {
    const tab = this.Curcfg[this.selectTag];
    if (!tab) return;
    const node = this.layerList.at(tab.Component);
    node.active = true;
    node.need<Page>(tab.Component).initData(data);
  }

  /** Whether something waits in the chosen tab. */
  updataSelectLayerRed(isWaiting: boolean): void {
    this.showRedDot(this.selectTag, isWaiting);
  }

  protected showRedDot(place: number, isWaiting: boolean): void {
    this.selectLayer1.toggles[place]!.node.children[2]!.active = isWaiting;
  }
}
