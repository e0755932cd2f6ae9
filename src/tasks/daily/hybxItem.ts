import { Component, type Label, type Sprite, type Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RewardEntry } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';
import type { ChestReply, ChestRow } from '../records';

/** Of a chest: its place among the looks. */
export const ChestState = { locked: 0, claimable: 1, claimed: 2 } as const;

/** A chest on a bar of activity. Without other actions it is one of the day. */
export class hybxItem extends Component {
  /** Its looks, by `ChestState`. */
  stateToggleList: readonly Toggle[] = [];
  /** Tells how much activity opens it. */
  hydLabel!: Label;
  /** Show its picture. */
  openSp: readonly Sprite[] = [];

  private rowid = 0;
  private readonly opening = new OneAtATime();
  private take: ((rowid: number) => void) | null = null;
  private preview: ((rowid: number) => void) | null = null;

  initData({ rowid, hyd, bxspname }: Pick<ChestRow, 'rowid' | 'hyd' | 'bxspname'>): void {
    this.rowid = rowid;
    this.hydLabel.text = hyd;
    if (bxspname) for (const sprite of this.openSp) KovData._set_loader_photo(sprite, bxspname);
  }

  updateState(state: number): void {
    this.stateToggleList[state]!.on = true;
  }

  /** Takes it in another way. */
  set_func1(take: (rowid: number) => void): void {
    this.take = take;
  }

  /** Shows what it holds in another way. */
  set_func2(preview: (rowid: number) => void): void {
    this.preview = preview;
  }

  async onClickTake(): Promise<void> {
    if (this.take) {
      this.take(this.rowid);
      this.updateState(ChestState.claimed);
    } else await this.opening.run(() => this.open());
  }

  onClickShowCanTake(): void {
    if (this.preview) this.preview(this.rowid);
    else this.showContent();
  }

  /** After a refusal the panel around it shows how things stand. */
  private async open(): Promise<void> {
    const request = { ActionId: 2248, Id: this.rowid } as const;
    const { ErrorCode } = await Scut.send(request, (loot) => this.showLoot(loot));
    if (!this.exists) return;
    if (ErrorCode === 0) this.updateState(ChestState.claimed);
    else await Scut.send({ ActionId: 2050 });
  }

  private showLoot(reply: RewardEntry[] | ChestReply): void {
    if (Array.isArray(reply)) {
      askForSums();
      celebrate(this, reply);
      return;
    }
    celebrate(this, reply.getGoods, reply);
  }

  private showContent(): void {
    const chest = tables.taskHybxData[this.rowid];
    if (!chest) return;
    const title = phrase(['活跃度宝箱', '活躍度寶箱', 'Activity chest']);
    const words = phrase([
      '活跃度达到<color=#ffac4b>{0}</c>可领取',
      '活躍度達到<color=#ffac4b>{0}</c>可領取',
      'Opens at an activity of <color=#ffac4b>{0}</c>',
    ]);
    const text = CommonData.replaceStr(words, chest.hyd);
    KovData.panelLoadFunc(this, 'prefabs/hydBxAwardBox', null, title, text, readList(chest.items));
  }
}
