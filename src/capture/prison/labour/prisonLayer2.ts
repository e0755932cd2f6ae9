import { Component, type Label, type Node, type ScrollView } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { lookAgain } from '../../../core/common/look-again';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LongList } from '../../../ui/lists/LongList';
import { showCounts } from '../counters';
import type { Captive, LaborBuildingRecord, LaborReply, PrisonReply } from '../records';
import type { fengpeiLayer } from './fengpeiLayer';
import { getOpenBoxCount, prisonLayer2Item } from './prisonLayer2Item';

/** The tab of the prison that shows who works in which building. */
export class prisonLayer2 extends Component {
  /** How many are detained, and how many work. */
  jyCountLabel!: Label;
  lgCountLabel!: Label;
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  prefabNode!: Node;
  /** Where captives are chosen for a building. */
  fengpeiLayer!: fengpeiLayer;
  spawnCount = 4;
  spacing = 4;
  bufferZone = 400;

  private prison: PrisonReply = { SlaveItems: [], SlaveNumLimit: 0, WorkLimit: 0 };
  private buildings: readonly LaborBuildingRecord[] = [];
  /** The building for which captives are being chosen. */
  private _curSelCityId = 0;
  private list: LongList | null = null;
  private readonly orders = new OneAtATime();
  private readonly patience = new Patience();

  override onLoad(): void {
    this.every(1, this.lookAtClock);
  }

  override onDisable(): void {
    this.fengpeiLayer.node.active = false;
  }

  initLableData(prison: PrisonReply): void {
    this.prison = prison;
    showCounts(prison, this.jyCountLabel, this.lgCountLabel);
  }

  /** Shows the buildings. Their reply also tells how many captives there are by now. */
  initData({ CityItems = [], ...prison }: LaborReply): void {
    this.initLableData({ ...this.prison, ...prison });
    this.buildings = CityItems;
    this.list ??= new LongList(this, this.prefabNode, (row, index) => {
      row.need(prisonLayer2Item).initData(this.buildings[index]!, this);
    });
    this.list.show(CityItems.length);
  }

  /** Whoever has served his time works no more. */
  private lookAtClock(): void {
    const ends = this.prison.SlaveItems.map(({ LeftTime }) => LeftTime);
    if (!this.patience.isOver(Math.min(...ends))) return;
    const known = () => this.prison;
    lookAgain(this, { ActionId: 2024 }, known, (labour) => this.initData(labour));
  }

  /** Leaves it to the server who works where. */
  onClickAuto(): void {
    AudioMng.running.playButton();
    this.assign({ CityId: 0 });
  }

  /** Asks who could work in a building. */
  choose(building: number): void {
    this.orders.run(() => {
      this._curSelCityId = building;
      return Scut.send({ ActionId: 2026 });
    });
  }

  /** Lets the player choose, unless he has gone on meanwhile. */
  onInitFengpeiData(picker: fengpeiLayer, captives: readonly Captive[]): void {
    const building = this.buildings.find(({ CityId }) => CityId === this._curSelCityId);
    if (!building || !this.node.shown) return;
    if (captives.length === 0) {
      toast(this, phrase(NOBODY));
      return;
    }
    picker.node.active = true;
    picker.initData(captives, [], freePlaces(building));
    picker.setCallBack((chosen) => this.onfengpeiEnd(chosen));
  }

  onfengpeiEnd(chosen: readonly Captive[]): void {
    const UserIds = Scut.Utils.serializeJson(chosen.map(({ UserId }) => UserId));
    this.assign({ CityId: this._curSelCityId, UserIds });
  }

  private assign(order: { CityId: number; UserIds?: string }): void {
    this.orders.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2024, ...order });
      // Somebody may be free by now.
      if (ErrorCode !== 0 && this.exists) await Scut.send({ ActionId: 2024 });
    });
  }
}

function freePlaces({ Items }: LaborBuildingRecord): number {
  return getOpenBoxCount() - (Items?.SlaveWorkItem.length ?? 0);
}

const NOBODY = ['没有空闲的俘虏', '沒有空閒的俘虜', 'No captive is free to work'] as const;
