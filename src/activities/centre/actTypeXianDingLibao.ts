import { Component, copy, type Label, type Node, type ScrollView, Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Patience } from '../../core/common/Patience';
import { phrase } from '../../texts/phrases';
import { type ActEntry, Activity, type LimitedPack, type LimitedPacks } from '../records';
import type { ActivityPage } from './ActivityPage';
import { actTypexdlbGiftItem } from './actTypexdlbGiftItem';
import { askFor } from './claim';

const HOT = 0;
/** By their numbers. The packs of the others are those of that `GiftType`. */
const TABS = [
  'AutoTrans.D38cbc68',
  'AutoTrans.D38c4938',
  'PetScene.gs',
  'AutoTrans.3e35c98',
  'AutoTrans.D38c48f0',
] as const;

/** Packs on sale for a short time, by what they are good for. */
export class actTypeXianDingLibao extends Component implements ActivityPage {
  /** A tab: "nameLabel", and "checkMark" with another one. */
  toggleTemplate!: Node;
  togglesNode!: Node;
  cardTemplate!: Node;
  cards!: ScrollView;

  private packs: LimitedPacks | null = null;
  private tab: number | null = null;
  private readonly patience = new Patience();

  initData({ Act8Item }: ActEntry): void {
    if (!Act8Item) return;
    this.packs = Act8Item;
    if (this.togglesNode.children.length === 0) this.makeTabs();
    else this.showPacks();
  }

  /** The first one shows its packs as if it had been tapped. */
  private makeTabs(): void {
    for (const [tab, name] of TABS.entries()) {
      const node = copy(this.toggleTemplate);
      Object.assign(node, { name: String(tab), active: true });
      for (const path of ['nameLabel', 'checkMark/nameLabel'])
        node.at(path).need<Label>('Label').text = phrase(name);
      this.togglesNode.add(node);
    }
    this.togglesNode.children[HOT]!.need(Toggle).check();
  }

  onToggleActive({ node }: Toggle): void {
    this.tab = Number(node.name);
    this.showPacks();
  }

  private showPacks(): void {
    const content = this.cards.content!;
    content.destroyChildren();
    this.cards.scrollTo({ x: 0 }, 0.5);
    const isHot = this.tab === HOT;
    for (const pack of this.packsOfTab()) {
      const card = copy(this.cardTemplate);
      card.active = true;
      content.add(card);
      const item = card.need(actTypexdlbGiftItem);
      item.initData(pack, isHot, CommonData.get_server_difference_Time());
      item.onOver = () => this.onPackOver(pack);
    }
  }

  private packsOfTab(): LimitedPack[] {
    const { Items = [], HotItems = [] } = this.packs ?? {};
    if (this.tab !== HOT) return Items.filter(({ GiftType }) => GiftType === this.tab);
    const hot = HotItems.flatMap((id) => Items.find(({ Id }) => Id === id) ?? []);
    return hot.sort((one, other) => one.GiftType - other.GiftType);
  }

  /** What is on sale now? Several packs can end together. */
  private onPackOver({ LeftTimeStamp }: LimitedPack): void {
    if (this.patience.isOver(LeftTimeStamp)) askFor(Activity.limitedPacks);
  }
}
