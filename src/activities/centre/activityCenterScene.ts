import { Component, type Label, type Node, type Prefab } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { lookAgain } from '../../core/common/look-again';
import { onNewDay } from '../../core/common/new-day';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';
import { HuaweiSDK } from '../../core/SDKs/HuaweiSDK';
import { phrase } from '../../texts/phrases';
import { celebrate } from '../../ui/rewards/celebrate';
import type { playerInfomationForGround } from '../../ui/UIControls/playerInfomationForGround';
import type { ActEntry, ActListReply } from '../records';
import type { ActivityPage } from './ActivityPage';
import { actPickItem } from './actPickItem';

/** The activities that the server offers, with a page for the one that the player has chosen. */
export class activityCenterScene extends Component {
  titleLabel!: Label;
  /** Holds the entries of the list. */
  listContent!: Node;
  pickItem!: Prefab;
  /** Their nodes are named by their activities. */
  pages: readonly ActivityPage[] = [];
  /** Says that there is no activity. */
  emptyNode!: Node;
  headBar!: playerInfomationForGround;

  /** Whose entry is marked, and whose page is seen: they differ while the server is asked. */
  private chosen: number | null = null;
  private shown: number | null = null;
  /** What the player has come for. */
  private wanted: number | null = null;
  private readonly patience = new Patience();

  override onLoad(): void {
    this.headBar.initData(CommonData.getPlayerInfo() ?? undefined);
    Scut.events.add(2065, (reply) => this.initData(reply));
    // The page shows what was bought.
    Scut.events.add(2258);
    Scut.events.add(2243, ({ OrderId, getGoods }) => {
      HuaweiSDK.delPayListItem(OrderId);
      celebrate(this, getGoods);
    });

    this.wanted = CommonData._actCenterIndex;
    CommonData._actCenterIndex = null;
    this.fillList();
    this.every(1, this.fillList);
    onNewDay(this, () => this.lookAgain());
  }

  /** Whoever goes to the shop comes back to the same page. */
  override onDestroy(): void {
    if (CommonData.getNextScene() === 'NewShopScene') CommonData._actCenterIndex = this.shown;
  }

  private lookAgain(): Promise<boolean> {
    const known = () => this.chosen;
    return lookAgain(this, { ActionId: 2065, Id: this.chosen }, known, (reply) => this.initData(reply));
  }

  /** Asks at once, and again after growing pauses as long as there is nothing to choose from. */
  private fillList(): void {
    if (this.listContent.children.length > 0) return;
    if (this.patience.isOver(0)) this.ask(this.wanted);
  }

  initData(reply: ActListReply): void {
    this.checkActIndex(reply);
    this.reload_left_data(reply.Item);
    this.init_Right_Content(reply);
    this.headBar.initData(reply.Player);
  }

  /** Chooses the activity that the server has answered with, unless the player's choice is still on offer. */
  private checkActIndex({ Item }: ActListReply): void {
    if (Item.some(({ Id }) => Id === this.chosen)) return;
    const isLost = this.chosen !== null;
    this.chosen = toldOf(Item)?.Id ?? null;
    if (isLost && this.chosen === null && Item.length > 0) this.ask(null);
  }

  private reload_left_data(entries: readonly ActEntry[]): void {
    const { children } = this.listContent;
    for (const surplus of children.slice(entries.length)) surplus.destroy();
    while (children.length < entries.length) this.listContent.add(this.pickItem.create());
    for (const [at, entry] of entries.entries()) {
      const item = children[at]!.need(actPickItem);
      item.initData(entry.Id);
      item.set_red_stat(entry.IsRead);
      item.set_type(entry);
    }
    this.markChosen();
  }

  private markChosen(): void {
    for (const child of this.listContent.children) {
      const item = child.need(actPickItem);
      item.set_click_stat(item.get_type().Id === this.chosen);
    }
  }

  /** A reply tells in full only of the activity that it answers, so a late one leaves another's page alone. */
  private init_Right_Content({ Id, Item, Player }: ActListReply): void {
    this.emptyNode.active = Item.length === 0;
    if (Item.length === 0) this.closePage();
    const entry = Item.find((candidate) => candidate.Id === this.chosen);
    if (!entry || !(Id === entry.Id || hasContent(entry))) return;
    this.shown = entry.Id;
    this.titleLabel.text = actPickItem.nameOf(entry.Id);
    for (const page of this.pages) {
      page.node.active = page.node.name === String(entry.Id);
      if (page.node.active) page.initData(entry, Player);
    }
  }

  /** That of an activity that has ended. */
  private closePage(): void {
    this.shown = null;
    this.titleLabel.text = phrase('activityCenterScene.hdzx');
    for (const page of this.pages) page.node.active = false;
  }

  onClickPickItem({ Id }: ActEntry): void {
    if (Id === this.chosen) return;
    AudioMng.running.playButton();
    this.chosen = Id;
    this.markChosen();
    this.ask(Id);
  }

  /** Without an `Id` the server chooses. */
  private async ask(Id: number | null): Promise<void> {
    this.chosen = Id;
    const { ErrorCode } = await Scut.send({ ActionId: 2065, Id });
    if (ErrorCode === 0 || !this.exists || this.chosen !== Id) return;
    this.chosen = this.shown;
    this.markChosen();
  }

  click_backBtn(): void {
    AudioMng.running.playButton();
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }
}

/** The activity that a reply tells of in full. The limited packs may come with every reply. */
export function toldOf(entries: readonly ActEntry[]): ActEntry | undefined {
  return entries.findLast(({ CurActItem }) => CurActItem.length > 0) ?? entries.findLast(hasContent);
}

export function hasContent({ CurActItem, Act8Item }: ActEntry): boolean {
  return CurActItem.length > 0 || Boolean(Act8Item?.Items.length);
}
