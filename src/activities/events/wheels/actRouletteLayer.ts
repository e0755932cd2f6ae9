import { Component, type Label } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { tables } from '../../../core/tables/tables';
import { eventTime } from '../event-time';
import type { EventEntry, SpinReply } from '../records';
import type { RouletteLayer } from './RouletteLayer';

/** Two wheels, which turn for the stamina that the player has spent. */
export class actRouletteLayer extends Component {
  node_1!: RouletteLayer;
  node_2!: RouletteLayer;
  xiaoHaoLabel!: Label;
  activeTime!: Label;

  private baningData: EventEntry | null = null;
  private readonly spins = new OneAtATime();

  override onLoad(): void {
    this.node_1.set_func(() => this.onClickBtn());
    this.node_2.set_func(() => this.onClickBtn2());
  }

  initData(entry: EventEntry): void {
    this.baningData = entry;
    const [spent = 0, ...used] = entry.DishItem;
    this.xiaoHaoLabel.text = spent;
    this.activeTime.text = eventTime(entry.OpenDay);
    for (const [index, wheel] of this.wheels.entries()) {
      const row = tables.DishcfgData[index + 1];
      if (!row) continue;
      const { NeedSp, Type2 } = row;
      const hvae = Math.trunc((spent - (used[index] ?? 0)) / NeedSp);
      wheel.initData({ needSp: NeedSp, hvae, Type: Type2 });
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
    // The page may be filled from this entry again.
    const used = this.baningData?.DishItem;
    if (used) used[index + 1] = (used[index + 1] ?? 0) + row.NeedSp;
  }

  private ask(number: number): void {
    const row = tables.DishcfgData[number];
    if (!row || this.wheels.some((wheel) => wheel.getIsRuning())) return;
    this.spins.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2268, Id: row.Type });
      if (ErrorCode !== 0 || !this.exists) return;
      this.show_Open(Data);
      // What it has brought counts at once, however long the player watches.
      Scut.send({ ActionId: 2001 });
    });
  }

  private get wheels(): RouletteLayer[] {
    return [this.node_1, this.node_2];
  }
}
