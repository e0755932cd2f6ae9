import { copy, type Label, type Node, type Prefab, type RichText, type Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { BuildingInfo } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { buildingRow, buildingRows, levelOf } from '../town/buildings';
import { Building, type BuildingRow, topBuildingLevel } from '../town/records';
import { buildingAttributes } from './attributes';
import { buildingAttriItem } from './buildingAttriItem';
import { buildingAttriItem2 } from './buildingAttriItem2';
import { buildingLimitItem } from './buildingLimitItem';
import { costResourceItem } from './costResourceItem';
import { curUpgradeItem } from './curUpgradeItem';
import { Orders } from './Orders';
import type { UpgradeQuote } from './records';
import { showPrice } from './show-price';
import type { testBuidingData } from './testBuidingData';

/** What the next level of a building brings and asks for. The player has it built, or has it at once for diamonds. */
export class newUpgradeLayer extends LayerCommon {
  nameLabel!: Label;
  lvBefore!: Label;
  lvAfter!: RichText;
  dragon!: Spine;
  /** What the levels raise; the rows of the other list are conditions and prices. */
  attriNode!: Node;
  contentLayout!: Node;
  /** What the rows are copies of, and the lines between them. */
  attriPrefab!: Node;
  attriPrefab2!: Node;
  buildingLimitItem!: Node;
  costResourceItem!: Node;
  curUpgradeItem!: Node;
  huabian1!: Node;
  huabian2!: Node;
  atOnceButton!: Node;
  /** How long it takes otherwise. */
  labelRight!: Label;
  spendMoneyMindBox!: Prefab;

  _cityId = 0;
  _level = 0;
  private _scene: testBuidingData | null = null;
  private _buildData: BuildingInfo | null = null;
  /** What the player had when the price was told. */
  private sums = '';
  private price = 0;
  private readonly orders = new Orders(this);

  setScene(scene: testBuidingData): void {
    this._scene = scene;
  }

  /** Whatever has risen since then has other prices, or lets others rise. What the player lacks costs diamonds, too. */
  override update(): void {
    const before = this._buildData;
    const home = CommonData.getBuildingInfo();
    if (!before || !home || home === before) return;
    this._buildData = home;
    const hasRisen = home.Items.some(({ Id, Level }) => levelOf(before, Id) !== Level);
    if (!hasRisen && this.sums === sumsNow()) return;
    this.orders.close();
    this._scene?.openUpgradeLayer(this._cityId, levelOf(home, this._cityId));
  }

  initData(
    building: number,
    level: number,
    home: BuildingInfo,
    { CostMoney, BuildTime }: UpgradeQuote,
  ): void {
    if (level >= topBuildingLevel) {
      this.onClose();
      return;
    }
    this._cityId = building;
    this._level = level;
    this._buildData = home;
    this.sums = sumsNow();
    const now = buildingRow(building, level);
    const then = buildingRows(building).find((row) => row.level > level) ?? now;
    this.nameLabel.text = now ? CommonData.set_lg_func(now.NameId) : '';
    this.lvBefore.text = `Lv.${now?.level ?? level}`;
    this.lvAfter.text = `Lv.<color=green>${then?.level ?? level + 1}</color>`;
    KovData._set_loader_building(this.dragon, building, level);
    this.showGrowth(now, then);
    this.contentLayout.destroyChildren();
    this.showOpenings();
    this.addRow(this.huabian2);
    this.showConditions(home);
    if (now) this.showCosts(now);
    if (home.BuildId) this.showConstruction(home);
    this.price = CostMoney;
    showPrice(this.atOnceButton, CostMoney);
    this.labelRight.text = CommonData.getNewTime2(BuildTime);
    this.orders.open();
  }

  // What it brings

  private showGrowth(now?: BuildingRow, then = now): void {
    this.attriNode.destroyChildren();
    if (!now || !then) return;
    for (const { name, field, unit } of buildingAttributes[this._cityId]?.growing ?? []) {
      const row = this.addRow(this.attriPrefab, this.attriNode).need(buildingAttriItem);
      const counted = (value: number): string => `${value}${unit ? phrase(unit) : ''}`;
      row.initData(phrase(name), counted(now[field]), counted(then[field]));
    }
  }

  /** The next levels that bring what only some of them do. */
  private showOpenings(): void {
    const { opening } = buildingAttributes[this._cityId] ?? {};
    if (!opening) return;
    this.addRow(this.huabian1);
    for (const { name, field } of opening) {
      const next = buildingRows(this._cityId).find((row) => row.level > this._level && row[field] !== 0);
      if (!next) continue;
      const row = this.addRow(this.attriPrefab2).need(buildingAttriItem2);
      row.initData(this.nameLabel.text, next.level, phrase(name), next[field]);
    }
  }

  // What it asks for

  /** No building grows beyond the main city. */
  private showConditions(home: BuildingInfo): void {
    if (this._cityId === Building.mainCity) return;
    const needed = this._level + 1;
    const row = this.addRow(this.buildingLimitItem).need(buildingLimitItem);
    row.initData(needed, levelOf(home, Building.mainCity) >= needed);
  }

  private showCosts({ sun, CostWood, CostStone }: BuildingRow): void {
    const player = CommonData.getPlayerInfo();
    const costs = [
      [ItemId.sun, phrase('CopyGrid.Coin'), player?.Coin, sun],
      [ItemId.wood, phrase('AutoTrans.3dcb080'), player?.Wood, CostWood],
      [ItemId.stone, phrase('AutoTrans.3db9ea8'), player?.Stone, CostStone],
    ] as const;
    for (const [resource, name, owned = 0, needed] of costs) {
      if (needed)
        this.addRow(this.costResourceItem).need(costResourceItem).initData(resource, name, owned, needed);
    }
  }

  private showConstruction(home: BuildingInfo): void {
    const { BuildId, LeftTime, CurBuildCostTime } = home;
    const row = this.addRow(this.curUpgradeItem).need(curUpgradeItem);
    row.initData(BuildId, levelOf(home, BuildId), LeftTime, CurBuildCostTime);
  }

  private addRow(template: Node, list = this.contentLayout): Node {
    const row = copy(template);
    row.active = true;
    list.add(row);
    return row;
  }

  // What the player does

  onRefused(): void {
    Scut.send({ ActionId: 2001 });
  }

  /** Has it built. */
  onClickRight(): void {
    this.orders.send({ ActionId: 2005, Id: this._cityId });
  }

  /** Has it at once. */
  onClickLeft(): void {
    this.orders.buy(this.price, { ActionId: 2009, TypeId: this._cityId });
  }

  /** Goes on to what makes the running construction faster. */
  onClickSwithToSpeenUp(): void {
    if (this._buildData) this._scene?.switchSpeedLayer(this._buildData.BuildId);
  }
}

function sumsNow(): string {
  const { Coin, Wood, Stone } = CommonData.getPlayerInfo() ?? {};
  return [Coin, Wood, Stone].join();
}
