import { copy, type Label, type Node, type Prefab, type ProgressBar } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import type { GoodsEntry, PlayerRecord } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { showItem } from '../../ui/cells/show-item';
import { showGoods } from '../../ui/information/show-goods';
import { tellAbout } from '../../ui/information/tell-about';
import { dayName } from '../day-name';
import { type ActEntry, Activity, type CurActItem, EntryState } from '../records';
import type { ActivityPage } from './ActivityPage';
import { actTypeBase } from './actTypeBase';
import { askFor, claimEntry } from './claim';

/** The row of `actZX2Data` that tells its end. */
const ROUND = 601;

/** A gift for every day on which the player has paid enough. */
export class actTypeMeiRiChongZhi extends actTypeBase implements ActivityPage {
  goalLabel!: Label;
  amountLabel!: Label;
  timeLabel!: Label;
  timeNode!: Node;
  giftNameLabel!: Label;
  giftNode!: Node;
  /** Shows what is in the gift. */
  contentNode!: Node;
  daysNode!: Node;
  daysBar!: ProgressBar;
  /** A day of the strip: room for its gift, "glow", "isTake" and "dayLabel". */
  dayTemplate!: Node;
  rechargeButton!: Node;
  claimButton!: Node;
  claimedNode!: Node;
  itemFac!: Prefab;

  private today: CurActItem | null = null;
  private readonly claims = new OneAtATime();

  initData({ CurActItem, Act6Index }: ActEntry, player?: PlayerRecord): void {
    const today = CurActItem[Act6Index];
    if (!today) return;
    this.today = today;
    this.showToday(today);
    this.showDays(CurActItem);
    this.daysBar.progress = CurActItem.length > 1 ? Act6Index / (CurActItem.length - 1) : 1;
    this.countRound(ROUND, player, this.timeLabel, this.timeNode);
  }

  protected override onTimeUp(): void {
    askFor(Activity.dailyRecharge);
  }

  private showToday({ Id, State }: CurActItem): void {
    const row = tables.actKData[Id];
    this.goalLabel.text = CommonData.set_lg_func(row?.DesId ?? 0);
    this.amountLabel.text = row?.value2 ?? '';
    const gift = giftOf(Id);
    const item = tables.PropsItemsData[gift];
    this.giftNameLabel.text = CommonData.set_lg_func(item?.NameId ?? 0);
    showGoods(this, this.giftNode, this.itemFac, [{ Id: gift }]);
    showGoods(this, this.contentNode, this.itemFac, readList<GoodsEntry>(item?.content), true);
    this.rechargeButton.active = State === EntryState.notMet;
    this.claimButton.active = State === EntryState.claimable;
    this.claimedNode.active = State === EntryState.claimed;
  }

  private showDays(days: readonly CurActItem[]): void {
    this.daysNode.destroyChildren();
    for (const [index, day] of days.entries()) {
      const node = copy(this.dayTemplate);
      node.active = true;
      this.daysNode.add(node);
      this.showDay(node, day, index);
    }
  }

  private showDay(node: Node, { Id, State }: CurActItem, index: number): void {
    const cell = showItem(node.at('gift'), this.itemFac, { Id: giftOf(Id) });
    cell.set_Item_hui(Number(State === EntryState.claimed));
    cell.set_finish_fun((gift) => {
      if (State === EntryState.claimable) this.click_get_award(Id);
      else this.get_Info_func(gift);
    });
    node.at('glow').active = State === EntryState.claimable;
    node.at('isTake').active = State === EntryState.claimed;
    node.at('dayLabel').need<Label>('Label').text = dayName(index + 1);
  }

  go_to_charge_btn(): void {
    AudioMng.running.playButton();
    CommonData.goToShop('coupons');
  }

  take_Btn(): void {
    AudioMng.running.playButton();
    if (this.today) this.click_get_award(this.today.Id);
  }

  click_get_award(entry: number): Promise<void> {
    return this.claims.run(() => claimEntry(entry, Activity.dailyRecharge));
  }

  get_Info_func(item: number): void {
    tellAbout(this, item);
  }
}

/** The item that a day gives. */
function giftOf(entry: number): number {
  return readList<GoodsEntry>(tables.actKData[entry]?.value3)[0]?.Id ?? 0;
}
