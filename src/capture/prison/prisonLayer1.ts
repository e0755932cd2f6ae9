import { Component, clock, type Label, type Node, type ScrollView } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { lookAgain } from '../../core/common/look-again';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { LongList } from '../../ui/lists/LongList';
import { showCounts } from './counters';
import { prisonLayer1Item } from './prisonLayer1Item';
import type { piliangConfig } from './ransom/piliangConfig';
import type { shujinConfig } from './ransom/shujinConfig';
import type { PrisonReply, RansomEntry } from './records';

/** How long the list rests when others may have moved up under the finger. */
const REST = 0.5;

/** In place of one captive's number. */
const ALL = 0;

/** The tab of the prison that shows the captives. They can be set free here, or have to pay for it. */
export class prisonLayer1 extends Component {
  /** How many are detained, and how many work. */
  jyCountLabel!: Label;
  lgCountLabel!: Label;
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  prefabNode!: Node;
  /** Shows while there is nobody. */
  emptyNode!: Node;
  shujinConfig!: shujinConfig;
  piliangConfig!: piliangConfig;
  spawnCount = 5;
  spacing = 4;
  bufferZone = 400;

  /** The last reply. */
  _data: PrisonReply = { SlaveItems: [], SlaveNumLimit: 0, WorkLimit: 0 };
  private list: LongList | null = null;
  /** Whose ransom is being set. */
  private _curUserId: number | null = null;
  private readonly changes = new OneAtATime();
  private readonly patience = new Patience();

  override onLoad(): void {
    this.every(1, this.lookAtClock);
  }

  initData(reply: PrisonReply): void {
    const { SlaveItems } = reply;
    this._data = reply;
    showCounts(reply, this.jyCountLabel, this.lgCountLabel);
    this.emptyNode.active = SlaveItems.length === 0;
    this.list ??= new LongList(this, this.prefabNode, (row, index) => {
      row.need(prisonLayer1Item).initData(this._data.SlaveItems[index]!, this);
    });
    this.list.show(SlaveItems.length);
  }

  /** Asks for the captives. Answers whether they came. */
  async refresh(): Promise<boolean> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2029 });
    if (ErrorCode !== 0 || !this.exists) return false;
    this.initData(Data);
    return true;
  }

  /** Whoever has served his time is free. */
  private lookAtClock(): void {
    const ends = this._data.SlaveItems.map(({ LeftTime }) => LeftTime);
    if (!this.patience.isOver(Math.min(...ends))) return;
    const known = () => this._data;
    lookAgain(this, { ActionId: 2029 }, known, (prison) => {
      this.changes.run(async () => {
        this.initData(prison);
        await clock.wait(REST);
      });
    });
  }

  // What the player taps

  onClickRelease(): void {
    AudioMng.running.playButton();
    this.release();
  }

  onClickSet(): void {
    AudioMng.running.playButton();
    this.changes.run(async () => {
      if (this._data.SlaveItems.length === 0) {
        toast(this, phrase(NOBODY));
        return;
      }
      this.piliangConfig.setCallBack((entries) => this.askRansom(ALL, entries));
      this.piliangConfig.initData(this.getCanSetCount());
    });
  }

  /** Sets one of them free, or all. */
  release(UserId?: number): void {
    this.changes.run(async () => {
      const { length } = this._data.SlaveItems;
      await Scut.ask({ ActionId: 2027, UserId });
      if (!this.exists) return;
      await this.refresh();
      if (this._data.SlaveItems.length !== length) await clock.wait(REST);
    });
  }

  /** Lets the player choose what one of them has to pay. */
  onShowShujingConfig(userId: number): void {
    this.changes.run(async () => {
      this._curUserId = userId;
      this.shujinConfig.setCallBack((type, tier) => this.onShowShujingConfigBack(type, tier));
      this.shujinConfig.node.active = true;
    });
  }

  onShowShujingConfigBack(TypeId: number, Index: number): void {
    if (this._curUserId) this.askRansom(this._curUserId, [{ TypeId, Index, Num: 1 }]);
  }

  /** How many have no ransom to pay yet. */
  getCanSetCount(): number {
    return this._data.SlaveItems.filter(({ RansomToolId }) => RansomToolId === 0).length;
  }

  private askRansom(UserId: number, entries: readonly RansomEntry[]): void {
    this.changes.run(async () => {
      const RansomList = Scut.Utils.serializeJson(entries);
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2221, UserId, RansomList });
      if (!this.exists) return;
      if (ErrorCode === 0) this.initData(Data);
      else await this.refresh();
      await clock.wait(REST);
    });
  }
}

const NOBODY = [
  '当前没有俘虏,在驻地中击败其它玩家有概率捕获对方',
  '當前沒有俘虜,在駐地中擊敗其它玩家有機率捕獲對方',
  'You have no captives. Beat other players to catch some',
] as const;
