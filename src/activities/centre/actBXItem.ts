import { Component, type Prefab } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import type { GoodsEntry } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { readList, tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { tellAbout } from '../../ui/information/tell-about';
import { Activity, type CurActItem, EntryState } from '../records';
import type { ChestSide } from './ChestSide';
import { claimEntry } from './claim';

/** The picture of an activity's closed chest among the frames; that of the open one follows it. */
const FRAMES: Record<number, number> = { [Activity.level]: 0, [Activity.power]: 2, [Activity.sevenDays]: 4 };

const CELLS = 6;

/** A chest on the path, with the goal that opens it and what it holds. */
export class actBXItem extends Component {
  /** Even rows have the first one, odd rows the other. */
  sides: readonly ChestSide[] = [];
  chestFrames: readonly string[] = [];
  itemFac!: Prefab;

  private entry!: CurActItem;
  private activity = 0;
  private cells: ItemHolder<GoodsEntry>[] = [];
  private readonly claims = new OneAtATime();

  updateData(entry: CurActItem, activity: number, index: number, isLast: boolean): void {
    this.entry = entry;
    this.activity = activity;
    this.node.active = true;
    const side = this.sides[index % 2]!;
    for (const one of this.sides) one.node.active = one === side;
    side.trail.active = !isLast;
    this.initData(side);
  }

  private initData(side: ChestSide): void {
    const { Id, State } = this.entry;
    const row = tables.actKData[Id];
    const frame = (FRAMES[this.activity] ?? 0) + Number(State === EntryState.claimed);
    side.chest.image = this.chestFrames[frame]!;
    side.setWaiting(State === EntryState.claimable);
    side.goalLabel.text = CommonData.set_lg_func(row?.DesId ?? 0);
    this.showGoods(side, readList(row?.value3));
  }

  private showGoods({ goods: place }: ChestSide, goods: readonly GoodsEntry[]): void {
    if (this.cells.length === 0) this.cells = this.createCells();
    for (const [at, cell] of this.cells.entries()) {
      if (cell.parent !== place) place.add(cell);
      // The goods begin beside the chest, so at the right edge their row runs the other way.
      cell.angle = -place.angle;
      cell.updateItem(goods[at]);
      cell.set_finish_fun((id) => tellAbout(this, id));
      cell.set_Item_hui(Number(this.entry.State === EntryState.claimed));
    }
  }

  private createCells(): ItemHolder<GoodsEntry>[] {
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    return Array.from({ length: CELLS }, () =>
      factory.createItem<GoodsEntry>({ Id: ItemId.diamonds, Count: 0 }, false),
    );
  }

  onClickBaoXiang(): Promise<void> {
    AudioMng.running.playButton();
    return this.claims.run(async () => {
      const { Id, State } = this.entry;
      if (State === EntryState.claimable) await claimEntry(Id, this.activity);
      else if (State === EntryState.claimed)
        toast(this, phrase(['已经领取过了', '已經領取過了', 'Already claimed']));
      else toast(this, phrase(['还未达成', '還未達成', 'Not reached yet']));
    });
  }
}
