import { Component, type Label, type Node, resources, type Sprite } from '#engine';
import { ask, tell } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { ItemId } from '../../core/tables/ids';
import type { PurchasePrice } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { amountOf, type CurrencyEntry, type ResourceId, USUAL } from './currencies';
import { buyRefill, refills } from './refills';

/**
 * The bar around an entry: it can explain what the player presses. What he asks for is the bar's concern, which may get
 * other entries meanwhile.
 */
export interface CurrencyBar extends Owner {
  showInfo(text: string, x: number): void;
  unShowInfo(): void;
}

/** Stamina points in one purchase. */
const STAMINA_BOUGHT = 120;

/** One currency of a bar: its picture, its amount, and a button to get more of it. */
export class playerShowItem extends Component {
  static needs(): string[] {
    return USUAL.map(pictureOf).filter((path) => resources.has(path));
  }

  icon!: Sprite;
  valueLabel!: Label;
  /** Takes the presses that ask what this is. */
  tBoxNode!: Node;

  private entry!: CurrencyEntry;
  private bar!: CurrencyBar;

  override onLoad(): void {
    this.tBoxNode.on('touchStart', this.onTouchItem, this);
    this.tBoxNode.on('touchEnd', this.onTouchItemEnd, this);
    this.tBoxNode.on('touchCancel', this.onTouchItemEnd, this);
  }

  initData(entry: CurrencyEntry, bar: CurrencyBar): void {
    const { Id, Value } = entry;
    this.entry = entry;
    this.bar = bar;
    KovData._set_loader_photo(this.icon, pictureOf(Id));
    const isExact = typeof Value === 'string' || Id === ItemId.diamonds || Id === ItemId.coupons;
    this.valueLabel.text = isExact ? Value : CommonData.getValueStr(Value);
    if (Id === ItemId.stamina) this.every(1, this.countStamina);
    else this.stopTimer(this.countStamina);
  }

  /** It comes back by itself. */
  private countStamina(): void {
    const player = CommonData.getPlayerInfo();
    if (player) this.valueLabel.text = amountOf(ItemId.stamina, player);
  }

  onTouchItem(): void {
    const { Id } = this.entry;
    const row = this.node.parent?.parent;
    const item = tables.PropsItemsData[Id];
    if (!row || !item) return;
    const { x, y } = this.node.toWorld();
    this.bar.showInfo(CommonData.set_lg_func(item.DesId), row.fromWorld(x, y).x);
  }

  onTouchItemEnd(): void {
    this.bar.unShowInfo();
  }

  onClickAdd(): void {
    const { Id } = this.entry;
    if (Id === ItemId.diamonds) KovData.panelLoadFunc(this.bar, 'prefabs/exchangeMoneyNode', null);
    else if (Id === ItemId.stamina) refills.offer(this.bar, () => this.offerStamina());
    else if (Id === ItemId.activity) refills.offer(this.bar, () => this.offerActionPoints());
    else CommonData.goToShop(Id === ItemId.coupons ? 'coupons' : 'mall');
  }

  /** Asks whether to buy, or says that there is no more today. What the player can pay the server knows. */
  showBuyTipsBox(
    currency: string,
    bought: number,
    allowed: number,
    amount: number,
    prices: readonly PurchasePrice[],
    send: () => void,
  ): void {
    if (bought < allowed) {
      const price = prices.find(({ frequency }) => frequency === bought + 1) ?? prices.at(-1);
      const question = phrase([
        '是否花费{0}钻石购买{1}点{2}？今日还可以购买{3}次。',
        '是否花費{0}鑽石購買{1}點{2}？今日還可以購買{3}次。',
        'Buy {1} {2} for {0} diamonds? Purchases left today: {3}.',
      ]);
      const left = allowed - bought;
      ask(this.bar, CommonData.replaceStr(question, price?.consume ?? 0, amount, currency, left), send);
    } else if (prices.length <= allowed) {
      const advice = phrase([
        '今天购买已达到上限，提升VIP等级可以获得额外购买次数',
        '今天購買已達到上限，提升VIP等級可以獲得額外購買次數',
        'You have bought all you can today. A higher VIP level lets you buy more often.',
      ]);
      tell(this.bar, advice, () => {});
    } else {
      const refusal = phrase([
        '今日购买已达到上限',
        '今日購買已達到上限',
        'You have bought all you can today',
      ]);
      tell(this.bar, refusal, () => {});
    }
  }

  send2053(): void {
    buyRefill();
  }

  send2053Type(): void {
    buyRefill(1);
  }

  private offerStamina(): void {
    const player = CommonData.getPlayerInfo();
    if (!player) return;
    this.showBuyTipsBox(
      CommonData.getCurrencyName(ItemId.stamina) ?? '',
      player.BuySpCount,
      player.BuySpMaxCount,
      STAMINA_BOUGHT,
      readList(CommonData.getConstantData('Meirigoumaitilixiaohao')),
      () => this.send2053(),
    );
  }

  private offerActionPoints(): void {
    const player = CommonData.getPlayerInfo();
    if (!player) return;
    this.showBuyTipsBox(
      CommonData.getCurrencyName(ItemId.activity) ?? '',
      player.BuyActiveCount,
      player.BuyActiveMaxCount,
      Number(CommonData.getConstantData('goumaixingdongli')),
      readList(CommonData.getConstantData('Meirigoumaixingdonglixiaohao')),
      () => this.send2053Type(),
    );
  }
}

const pictureOf = (currency: ResourceId): string => `goods/ui_${currency}`;
