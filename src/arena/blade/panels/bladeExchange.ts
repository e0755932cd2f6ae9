import type { Label, Node, Prefab, ScrollView } from '#engine';
import { EntryState } from '../../../activities/records';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { GoodsEntry } from '../../../core/records';
import { readAllGoods, tables } from '../../../core/tables/tables';
import { showGoods } from '../../../ui/information/show-goods';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { celebrate } from '../../../ui/rewards/celebrate';
import { askForSums } from '../../../ui/UIControls/bars';
import type { BladeMilestone, BladeMilestoneInfo } from '../records';
import type { Milestone } from './bladeExchangeItem';

/** So many goods fit into the strip. */
const PLACES = 4;

/** What the player can have for each place that he has reached, and all that he has had by now. */
export class bladeExchange extends ListLayer<Milestone> {
  /** His place. */
  RankLabel!: Label;
  /** Shows once he has claimed something. */
  ItemsNode!: Node;
  /** All that he has claimed. */
  strip!: ScrollView;
  Item!: Prefab;

  private readonly claims = new OneAtATime();

  initData({ Rank, Items }: BladeMilestoneInfo): void {
    const milestones = withRows(Items);
    this.RankLabel.text = Rank;
    this.showClaimed(milestones);
    this.setAllMonster(milestones);
  }

  /** After a claim the list stays where it is. */
  updataNode({ Items }: Pick<BladeMilestoneInfo, 'Items'>): void {
    this.currentArray = withRows(Items);
    this.showClaimed(this.currentArray);
    this.initList();
  }

  /** What the list shows is old then, and the answer brings it up to date. */
  get isClaiming(): boolean {
    return this.claims.isBusy;
  }

  claim(TaksId: number): void {
    this.claims.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2242, TaksId });
      if (ErrorCode !== 0) return this.lookAgain();
      celebrate(this, Data.GetGoods, Data);
      if (this.exists) this.updataNode(Data);
    });
  }

  private async lookAgain(): Promise<void> {
    if (!this.exists) return;
    askForSums();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2239 });
    if (ErrorCode === 0 && this.exists) this.updataNode(Data);
  }

  private showClaimed(milestones: readonly Milestone[]): void {
    const goods = sumOfClaimed(milestones);
    const content = this.strip.content!;
    this.ItemsNode.active = goods.length > 0;
    content.width = content.parent!.width * Math.ceil(goods.length / PLACES);
    this.strip.horizontal = goods.length > PLACES;
    showGoods(this, content, this.Item, goods);
  }
}

/** Those that the tables know. */
function withRows(milestones: readonly BladeMilestone[]): Milestone[] {
  return milestones.flatMap((milestone) => {
    const cfg = tables.bladeExchangeData[milestone.TaksId];
    return cfg ? { ...milestone, cfg } : [];
  });
}

function sumOfClaimed(milestones: readonly Milestone[]): GoodsEntry[] {
  const claimed = milestones.filter(({ State }) => State === EntryState.claimed);
  return readAllGoods(claimed.map(({ cfg }) => cfg.content));
}
