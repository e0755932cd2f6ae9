import { Component, type Label } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { tables } from '../../../core/tables/tables';
import { celebrateElsewhere } from '../../../ui/rewards/celebrate';
import { Activity } from '../../records';
import type { activityType2 } from '../activityType2';
import { refreshEvent } from '../event-requests';
import { eventTime } from '../event-time';
import type { EventEntry, SpinReply } from '../records';
import type { RouletteLayer } from './RouletteLayer';

/** Two wheels, which turn for the stamina that the player has spent. */
export class actRouletteLayer extends Component {
  node_1!: RouletteLayer;
  node_2!: RouletteLayer;
  xiaoHaoLabel!: Label;
  activeTime!: Label;
  sceneLayer!: activityType2;

  private baningData: EventEntry | null = null;
  private readonly spins = new OneAtATime();

  override onLoad(): void {
    this.node_1.set_func(() => this.onClickBtn());
    this.node_2.set_func(() => this.onClickBtn2());
    this.sceneLayer.onLeave = () => this.finish();
  }

  initData(entry: EventEntry): void {
    this.baningData = entry;
    this.xiaoHaoLabel.text = entry.DishItem[0] ?? 0;
    this.activeTime.text = eventTime(entry.OpenDay);
    for (const [index, wheel] of this.wheels.entries()) {
      const row = tables.DishcfgData[index + 1];
      if (!row) continue;
      const { NeedSp, Type2 } = row;
      wheel.initData({ needSp: NeedSp, hvae: spinsLeft(entry, index + 1), Type: Type2 });
    }
  }

  onClickBtn(): void {
    this.ask(1);
  }

  onClickBtn2(): void {
    this.ask(2);
  }

  show_Open(reply: SpinReply): void {
    const index = this.wheels.findIndex((_, at) => tables.DishcfgData[at + 1]?.Type === reply.ActId);
    const row = tables.DishcfgData[index + 1];
    if (!row) return;
    this.wheels[index]!.Open(reply);
    if (!this.sceneLayer.node.shown) this.finish();
    const entry = this.baningData;
    if (!entry) return;
    // The page may be filled from this entry again.
    entry.DishItem[index + 1] = (entry.DishItem[index + 1] ?? 0) + row.NeedSp;
    const hasSpins = this.wheels.some((_, at) => spinsLeft(entry, at + 1) > 0);
    if (!hasSpins) this.sceneLayer.clearRedDot(Activity.wheels);
  }

  private ask(number: number): void {
    const row = tables.DishcfgData[number];
    if (!row || this.wheels.some((wheel) => wheel.getIsRuning())) return;
    this.spins.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2268, Id: row.Type });
      if (ErrorCode === 0) celebrateElsewhere(this, Data.GetGoods);
      if (!this.exists) return;
      // What it has brought counts at once, however long the player watches.
      Scut.send({ ActionId: 2001 });
      if (ErrorCode === 0) this.show_Open(Data);
      else await refreshEvent(this, Activity.wheels);
    });
  }

  /** Whoever does not watch to the end sees at once what he has won. */
  private finish(): void {
    for (const wheel of this.wheels) wheel.finish();
  }

  private get wheels(): RouletteLayer[] {
    return [this.node_1, this.node_2];
  }
}

/** Of a wheel, counted from 1. */
function spinsLeft({ DishItem }: EventEntry, wheel: number): number {
  const [spent = 0] = DishItem;
  return Math.trunc((spent - (DishItem[wheel] ?? 0)) / (tables.DishcfgData[wheel]?.NeedSp ?? Infinity));
}
