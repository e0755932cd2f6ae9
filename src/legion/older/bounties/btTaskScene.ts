import { Component, type Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { Latest } from '../../../core/common/Latest';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RequestRecord } from '../../../core/records';
import { celebrate } from '../../../ui/rewards/celebrate';
import { catchUp } from '../catch-up';
import type { BountyMissions } from '../records';
import type { btTaskNode } from './btTaskNode';

/** What the members of the legion do two at a time, for a bounty. */
export class btTaskScene extends Component {
  itemList: btTaskNode[] = [];
  /** What other missions cost. */
  flashCount!: Label;

  /** After each change a button can mean something else, or cost more. */
  private readonly changes = new OneAtATime(DOUBLE_TAP);
  private readonly lists = new Latest();

  override onEnable(): void {
    this.ask();
  }

  /** Pays for other missions. */
  onClickFlash(): void {
    AudioMng.running.playButton();
    this.change({ ActionId: 2158 });
  }

  /** Takes on a task of a mission, or gives it up, or asks for others. */
  change(request: RequestRecord<2158 | 2159 | 2161>): void {
    this.changes.run(async () => {
      const { ErrorCode, Data } = await Scut.ask(request);
      if (!this.exists) return;
      // No list tells what the player has left, and he may have paid although the reply got lost.
      if (request.ActionId === 2158) Scut.send({ ActionId: 2106 });
      // Until the list has come, nobody knows the next price.
      if (ErrorCode !== 0) return this.ask();
      this.lists.forget();
      this.initData(Data as BountyMissions);
    });
  }

  claim(Id: number): void {
    this.changes.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2160, Id });
      if (this.exists) this.ask();
      if (ErrorCode !== 0) return;
      await celebrate(this, Data.getGoods, Data);
    });
  }

  private async ask(): Promise<void> {
    const isLatest = this.lists.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2157 });
    if (!this.exists || !isLatest()) return;
    if (ErrorCode === 0) this.initData(Data as BountyMissions);
    else catchUp(this);
  }

  private initData({ Items, Cost }: BountyMissions): void {
    this.flashCount.text = Cost;
    for (const [index, slot] of this.itemList.entries()) {
      const mission = Items[index];
      slot.node.active = Boolean(mission);
      if (mission) slot.setData(mission);
    }
  }
}
