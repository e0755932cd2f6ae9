import { copy, type Label, type Node, type ProgressBar } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import type { GoodsText } from '../../../core/tables/rows';
import { allRows, readList } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { ChestState, hybxItem } from '../../../tasks/daily/hybxItem';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { Activity, type CurActItem, EntryState } from '../../records';
import { claimEntry } from '../event-requests';
import type { EventEntry } from '../records';
import { actChiJiItem } from './actChiJiItem';

declare module '../../../core/panels' {
  interface Panels {
    actChiJiLayer: actChiJiLayer;
  }
}

/** The group of the chests in `actKData`. */
const CHESTS = 11001;
/** Entries up to the one are rewards for the player's own stamina, those above the other are chests. */
const LAST_REWARD = 10;
const BEFORE_CHESTS = 100;

interface Chest {
  rowid: number;
  /** Stamina of all players that opens it. */
  hyd: number;
  bxspname: string;
  getGoods: GoodsText[];
}

/** The stamina that all players spend together opens chests for everybody. */
export class actChiJiLayer extends LayerCommon {
  scrollView!: infScrollView<CurActItem>;
  Progres!: ProgressBar;
  /** The bar on which the chests stand, from its left end on. */
  BoxNode!: Node;
  /** What the chests are copies of. */
  BoxItem!: Node;
  chickActSp!: Label;
  /** What all players have spent. */
  total!: Label;

  private chests: readonly { chest: Chest; marker: hybxItem }[] = [];
  private most = 1;
  private readonly claims = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.scrollView.setItemUpdateFunc((row, index, entry) => {
      const item = row.need(actChiJiItem);
      item.set_finish_fun(({ Id }) => this.claims.run(() => claimEntry(this, Activity.stamina, Id)));
      item.updataItem(index, entry);
    });
    const chests = readChests();
    this.most = chests.at(-1)?.hyd ?? 1;
    this.chests = chests.map((chest) => ({ chest, marker: this.addChest(chest) }));
  }

  /** Without an event it is over, and so is the player's visit. */
  initData(event: EventEntry | undefined): void {
    if (!event) {
      toast(this, phrase(['活动已经结束', '活動已經結束', 'This event is over']));
      this.onClose();
      return;
    }
    const { CurActItem, ChickTotalSp, ChickActSp } = event;
    this.scrollView.initItems(CurActItem.filter(({ Id }) => Id <= LAST_REWARD));
    const claimed = CurActItem.filter(({ Id, State }) => Id > BEFORE_CHESTS && State === EntryState.claimed);
    for (const { chest, marker } of this.chests) {
      const isClaimed = claimed.some(({ Id }) => Id === chest.rowid);
      const isOpen = ChickTotalSp >= chest.hyd;
      marker.updateState(isClaimed ? ChestState.claimed : isOpen ? ChestState.claimable : ChestState.locked);
    }
    this.Progres.progress = ChickTotalSp / this.most;
    this.chickActSp.text = ChickActSp;
    this.total.text = CommonData.toThousands(ChickTotalSp);
  }

  close_button(): void {
    AudioMng.running.playCancel();
    this.after(0.1, this.onClose);
  }

  private addChest(chest: Chest): hybxItem {
    const node = copy(this.BoxItem);
    node.active = true;
    node.moveTo((chest.hyd / this.most) * this.BoxNode.width, 0);
    this.BoxNode.add(node);
    const marker = node.need(hybxItem);
    marker.initData(chest);
    marker.set_func1(() => this.take(chest, marker));
    marker.set_func2(() => this.preview(chest));
    return marker;
  }

  /** The chest shows at once that it is taken; where that is refused, it can be taken again. */
  private async take({ rowid }: Chest, marker: hybxItem): Promise<void> {
    const isTaken = await claimEntry(this, Activity.stamina, rowid);
    if (!isTaken && this.exists) marker.updateState(ChestState.claimable);
  }

  private preview({ hyd, getGoods }: Chest): void {
    const title = phrase(['宝箱', '寶箱', 'Chest']);
    const words = phrase([
      '全服消耗体力达到<color=#ffac4b>{0}</c>可领取',
      '全服消耗體力達到<color=#ffac4b>{0}</c>可領取',
      'Opens when all players have spent <color=#ffac4b>{0}</c> stamina',
    ]);
    const text = CommonData.replaceStr(words, hyd);
    KovData.panelLoadFunc(this, 'prefabs/hydBxAwardBox', null, title, text, getGoods);
  }
}

function readChests(): Chest[] {
  const rows = allRows('actKData').filter((row) => row.Type === CHESTS);
  return rows.map(({ rowid, value2, value3 }, index) => ({
    rowid,
    hyd: value2,
    bxspname: `hydbx/bao${index + 1}`,
    getGoods: readList(value3),
  }));
}
