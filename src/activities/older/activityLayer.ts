import { Component, Label, type Node, Sprite, type ToggleGroup } from '#engine';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { celebrate } from '../../ui/rewards/celebrate';
import { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import { hasContent, toldOf } from '../centre/activityCenterScene';
import { type ActEntry, Activity, type ActListReply } from '../records';

declare module '../../core/panels' {
  interface Panels {
    activityLayer: activityLayer;
  }
}

/** What shows an activity: the component of a node that is named by its id. */
interface Page extends Component {
  initData(entry: ActEntry): void;
}

/** The activities that have a page here, each with the component of that. Their places tell icons and backgrounds. */
const pages: readonly [activity: number, component: string][] = [
  [Activity.sevenDays, 'sevenDayLayer'],
  [Activity.level, 'actLevelLayer'],
  [Activity.power, 'actCELayer'],
  [Activity.dailyRecharge, 'actDailyLayer'],
  [Activity.smallPacks, 'actPreferentialLayer'],
  [Activity.limitedPacks, 'actTypeXianDingLibao'],
];

function placeOf(activity: number): number {
  return pages.findIndex(([id]) => id === activity);
}

/** An older activity centre: a tab and a page for each activity. */
export class activityLayer extends Component {
  /** The tabs: "icon", "red" and "name". */
  selectLayer1!: ToggleGroup;
  logPicList: string[] = [];
  /** Holds the pages, on the background of the one that shows. */
  layerList!: Node;
  bgSpList: string[] = [];

  /** Those with a tab, in their order. */
  private entries: ActEntry[] = [];
  /** Whose tab is on, and whose page was shown last. They differ while the server is asked. */
  private chosen = 0;
  private shown = 0;

  override onLoad(): void {
    Scut.events.add(2065, (reply) => this.fill(reply));
    Scut.events.add(2243, ({ getGoods }) => void celebrate(this, getGoods));
  }

  initData(): void {
    this.node.active = true;
    // It holds the way back, which a refusal must not close.
    this.showHeadBar(CommonData.getPlayerInfo() ?? undefined);
    this.ask(CommonData.getActPage());
  }

  /** The player has tapped another tab. */
  onSelectPage(): void {
    const entry = this.entries[this.selectLayer1.chosen];
    if (!entry) return;
    this.hidePages();
    this.ask(entry.Id);
  }

  onClickBack(): void {
    CommonData.setActPage(0);
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }

  /** After a refusal the last page is there again, and so is its tab: a tap on the other one asks again. */
  private async ask(Id: number): Promise<void> {
    this.chosen = Id;
    CommonData.setActPage(Id);
    const { ErrorCode } = await Scut.send({ ActionId: 2065, Id });
    if (ErrorCode === 0 || !this.exists || this.chosen !== Id || !this.shown) return;
    this.chosen = this.shown;
    CommonData.setActPage(this.shown);
    this.showTabs();
    this.layerList.at(String(this.shown)).active = true;
  }

  private fill(reply: ActListReply): void {
    this.entries = reply.Item.filter(({ Id }) => placeOf(Id) >= 0);
    if (!this.entries.some(({ Id }) => Id === this.chosen)) {
      this.chosen = (toldOf(this.entries) ?? this.entries[0])?.Id ?? 0;
      CommonData.setActPage(this.chosen);
    }
    this.showTabs();
    this.showPage(reply.Id);
    this.showHeadBar(reply.Player);
  }

  private showTabs(): void {
    for (const [at, { node }] of this.selectLayer1.toggles.entries()) {
      const entry = this.entries[at];
      node.active = entry !== undefined;
      if (!entry) continue;
      node.at('icon', Sprite).image = this.logPicList[placeOf(entry.Id)] ?? '';
      node.at('name', Label).text = CommonData.set_lg_func(tables.actZXData[entry.Id]?.TitleId ?? 0);
      node.at('red').active = entry.IsRead !== 0;
    }
    this.selectLayer1.chosen = this.entries.findIndex(({ Id }) => Id === this.chosen);
  }

  /** A reply tells in full only of the activity that it answers: a late one leaves the page of another one alone. */
  private showPage(answered: number): void {
    const entry = this.entries.find(({ Id }) => Id === this.chosen);
    if (!entry || !(answered === entry.Id || hasContent(entry))) return;
    const place = placeOf(entry.Id);
    this.hidePages();
    this.shown = entry.Id;
    this.layerList.need(Sprite).image = this.bgSpList[place] ?? '';
    const page = this.layerList.at(String(entry.Id));
    page.active = true;
    page.need<Page>(pages[place]![1]).initData(entry);
  }

  private hidePages(): void {
    for (const page of this.layerList.children) page.active = false;
  }

  /** The scene has one for all panels, so it comes at each filling. */
  private async showHeadBar(player: PlayerRecord | undefined): Promise<void> {
    const node = await dymaicLoader.instance.load('prefabs/headBarTemplate1', this);
    if (!node || !this.node.active) return;
    this.node.add(node);
    const bar = node.need(headBarTemplate1);
    bar.initData(player);
    bar._setClickFunc(() => this.onClickBack());
  }
}
