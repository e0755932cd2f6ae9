import {
  copy,
  isSceneEnding,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type RichText,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { GoodsEntry } from '../../core/records';
import { type ItemRow, ItemType } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { tellAbout } from '../../ui/information/tell-about';
import { jiasulayerItem } from './jiasulayerItem';
import { Orders } from './Orders';
import type { SpeedUpInfo } from './records';
import { shareDone } from './share-done';
import { workFields } from './work-fields';

declare module '../../core/panels' {
  interface Panels {
    jiasulayer: jiasulayer;
  }
}

const constructionTools: readonly number[] = [ItemType.buildTool, ItemType.bigBuildTool];
const researchTools: readonly number[] = [ItemType.researchTool];

/**
 * Makes a construction or the research faster: with tools, all that fit at once or one by one, or by finishing it now.
 * Who opens it gets the replies to what it sends.
 */
export class jiasulayer extends LayerCommon {
  timeTip!: RichText;
  progressBar!: ProgressBar;
  barLabel!: Label;
  /** The price to finish it now, on its badge. */
  diamondCount!: Label;
  buttonLabel!: Label;
  /** The tools that one tap uses, and the time that they save. */
  toolList!: Node;
  costLabel!: RichText;
  /** All tools, in copies of a row. */
  content!: Node;
  itemPrefab!: Node;
  getGoods!: Prefab;
  /** Two that show while it costs diamonds to finish it, and one while that is free. */
  nodeList: Node[] = [];
  spendMoneyMindBox!: Prefab;

  readonly orders = new Orders(this);
  /** The building under construction, or 0 for the research. */
  private _cityId = 0;
  private info: SpeedUpInfo | null = null;

  override onLoad(): void {
    this.every(1, this.showTimes);
    super.onLoad();
  }

  /** What the player has done here shows in the home. */
  override onDisable(): void {
    if (!isSceneEnding()) this.refreshHome();
  }

  onRefused(): void {
    this.refreshHome();
  }

  protected refreshHome(): void {
    Scut.send({ ActionId: 2001 });
  }

  initData2(info: SpeedUpInfo, building: number): void {
    this._cityId = building;
    this.initData(info);
  }

  initData(info: SpeedUpInfo): void {
    this.info = info;
    this.diamondCount.text = String(info.CostMoney);
    this.showTimes();
    this.showThriftyTools(info.CostToolItem);
    this.showTools(info);
    this.orders.open();
  }

  /** A small cell that tells about its item when it is tapped. */
  createCell(entry: GoodsEntry): ItemHolder {
    const cell = this.getGoods.template.need(CharacterFactoryItem).createItem(entry, false);
    cell.set_finish_fun((id) => tellAbout(this, id));
    return cell;
  }

  private showTimes(): void {
    if (!this.info) return;
    const { BuildEndTimeStamp, BuildTime, LeftFreeTimeStamp, FreeTime } = this.info;
    const left = CommonData.secondsUntil(BuildEndTimeStamp);
    if (left === 0) {
      // It has ended by itself.
      this.onClose();
      return;
    }
    this.barLabel.text = CommonData.getTimeFormat(left);
    this.progressBar.progress = shareDone(left, BuildTime);
    this.timeTip.text = CommonData.replaceStr(
      phrase([
        '<color=#EC6513>{0}</color>后可免费完成 ( 免费建造时间:<color=#EC6513>{1}</color>)',
        '<color=#EC6513>{0}</color>後可免費完成 ( 免費建造時間:<color=#EC6513>{1}</color>)',
        'Free in <color=#EC6513>{0}</color> (the last <color=#EC6513>{1}</color> are free)',
      ]),
      CommonData.getTimeFormate(LeftFreeTimeStamp),
      minutesAndSeconds(FreeTime),
    );
    this.timeTip.node.active = this.secondsToFree > 0;
    const { isFree } = this;
    this.buttonLabel.text = phrase(isFree ? 'AutoTrans.3dcdef0' : 'prefab.ts16');
    this.diamondCount.node.parent!.active = !isFree;
    for (const [index, node] of this.nodeList.entries()) node.active = isFree === (index === 2);
  }

  // Tools

  private showThriftyTools(tools: readonly GoodsEntry[]): void {
    this.toolList.destroyChildren();
    for (const tool of tools) this.toolList.add(this.createCell(tool));
    const seconds = tools.reduce(
      (sum, { Id, Count }) => sum + Count * (tables.PropsItemsData[Id]?.value3 ?? 0),
      0,
    );
    const total = phrase([
      '共加速<color=#f3dc40>{0}</color>',
      '共加速<color=#f3dc40>{0}</color>',
      'Saves <color=#f3dc40>{0}</color>',
    ]);
    this.costLabel.text = CommonData.replaceStr(total, CommonData.getTimeFormat(seconds));
  }

  /** One that would save more than is still to wait for is not offered. */
  private showTools({ Items, SpeedPriceItem }: SpeedUpInfo): void {
    const kinds = this._cityId === 0 ? researchTools : constructionTools;
    const isOffered = ({ type, value3 }: ItemRow) => kinds.includes(type) && value3 < this.secondsToFree;
    this.content.destroyChildren();
    for (const tool of allRows('PropsItemsData')) {
      if (!isOffered(tool)) continue;
      const row = copy(this.itemPrefab);
      row.active = true;
      this.content.add(row);
      const Count = Items.find(({ Id }) => Id === tool.Id)?.Count ?? 0;
      const Price = SpeedPriceItem.find(({ Id }) => Id === tool.Id)?.Price ?? 0;
      row.need(jiasulayerItem).initData({ Cfg: tool, Count, Price }, this);
    }
  }

  /** Uses tools that the player has. */
  use(tools: readonly GoodsEntry[]): void {
    this.orders.send({ ActionId: 2226, GoodsItem: JSON.stringify(tools), ...workFields(this._cityId) });
  }

  /** Buys a tool and uses it. */
  buy(tool: number, price: number): void {
    this.orders.buy(price, { ActionId: 2227, ToolId: tool, ...workFields(this._cityId) });
  }

  onClickOneKeyUse(): void {
    if (this.info) this.use(this.info.CostToolItem);
  }

  onClickFinishAtOnce(): void {
    if (!this.info) return;
    const price = this.isFree ? 0 : this.info.CostMoney;
    const leave = () => this.onClose();
    if (this._cityId === 0) this.orders.buy(price, { ActionId: 2218 }, leave);
    else this.orders.buy(price, { ActionId: 2009, TypeId: 0, IsShow: 1 }, leave);
  }

  private get isFree(): boolean {
    return this.info?.CostMoney === 0 || this.secondsToFree === 0;
  }

  private get secondsToFree(): number {
    return CommonData.secondsUntil(this.info?.LeftFreeTimeStamp ?? 0);
  }
}

/** "5分", "1分30秒": also an hour is told in minutes. */
function minutesAndSeconds(seconds: number): string {
  const parts = [
    [Math.floor(seconds / 60), phrase('AutoTrans.3dca7d0')],
    [seconds % 60, phrase('Battle.miao')],
  ] as const;
  return parts.map(([count, unit]) => (count ? `${count}${unit}` : '')).join('');
}
