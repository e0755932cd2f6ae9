import { Button, Component, copy, Label, type Node, type Prefab, type ProgressBar, Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import type { GoodsEntry } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { showGoods } from '../../ui/information/show-goods';
import { tellAbout } from '../../ui/information/tell-about';
import { claimEntry } from '../centre/claim';
import { dayName } from '../day-name';
import { type ActEntry, Activity, type CurActItem, EntryState } from '../records';

/** The boxes stand above their bar. */
const BOX_Y = 42;

/** A box for every day on which the player has paid enough, and what is in that of today. */
export class actDailyLayer extends Component {
  progressBar!: ProgressBar;
  boxes!: Node;
  /** A box: "sp" on the days up to today, "noSp" not earned yet, "ylqSp" taken, "spine" to be taken, "dName". */
  boxTemplate!: Node;
  content!: Node;
  itemFac!: Prefab;

  private days: readonly CurActItem[] = [];
  private readonly claims = new OneAtATime();

  initData({ CurActItem, Act6Index }: ActEntry): void {
    const today = CurActItem[Act6Index];
    if (!today) return;
    this.days = CurActItem;
    this.boxes.destroyChildren();
    for (const [index, day] of CurActItem.entries()) this.addBox(day, index, Act6Index);
    this.progressBar.progress = CurActItem.length > 1 ? Act6Index / (CurActItem.length - 1) : 1;
    const gift = tables.PropsItemsData[giftOf(today)];
    showGoods(this, this.content, this.itemFac, readList<GoodsEntry>(gift?.content), true);
  }

  onBoxClick(index: number): void {
    const day = this.days[index];
    if (!day) return;
    AudioMng.running.playButton();
    if (day.State !== EntryState.claimable) tellAbout(this, giftOf(day));
    else this.claims.run(() => claimEntry(day.Id, Activity.dailyRecharge));
  }

  go_to_charge_btn(): void {
    AudioMng.running.playButton();
    CommonData.goToShop('coupons');
  }

  private addBox({ State }: CurActItem, index: number, today: number): void {
    const box = copy(this.boxTemplate);
    const place = this.boxes.width / (this.days.length - 1 || 1);
    Object.assign(box, {
      name: String(index),
      active: true,
      x: index * place - this.boxes.width / 2,
      y: BOX_Y,
    });
    this.boxes.add(box);
    KovData._set_loader_photo(box.need(Sprite), `hydbx/bao${index}`);
    KovData._set_loader_photo(box.at('noSp', Sprite), `hydbx/bao${index}_H`);
    box.at('noSp').active = State === EntryState.notMet;
    box.at('sp').active = today >= index;
    box.at('ylqSp').active = State === EntryState.claimed;
    box.at('spine').active = State === EntryState.claimable;
    box.at('dName', Label).text = dayName(index + 1);
    box.need(Button).click.push(() => this.onBoxClick(index));
  }
}

/** The first of a day's goods. */
function giftOf({ Id }: CurActItem): number {
  return readList<GoodsEntry>(tables.actKData[Id]?.value3)[0]?.Id ?? 0;
}
