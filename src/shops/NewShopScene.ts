import { Component, scenes, type Toggle } from '#engine';
import { CommonData } from '../core/CommonData';
import { Latest } from '../core/common/Latest';
import { lookAgain } from '../core/common/look-again';
import { DOUBLE_TAP, OneAtATime } from '../core/common/OneAtATime';
import { Patience } from '../core/common/Patience';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import type { GameReplies, PlayerRecord, ReplyRecord, RequestRecord } from '../core/records';
import { apkSDK } from '../core/SDKs/apkSDK';
import { HuaweiSDK } from '../core/SDKs/HuaweiSDK';
import { payIn } from '../ui/boxes/pay-in';
import { celebrate } from '../ui/rewards/celebrate';
import { askForSums } from '../ui/UIControls/bars';
import type { newInfoRmation } from './newInfoRmation';
import type { newShopLayer } from './newShopLayer';
import type { ShopGoods, ShopListReply } from './records';
import type { rmbShopLayer } from './rmbShopLayer';
import type { ShopPage, ShopPlace } from './ShopPage';

const REAL_MONEY = 0;
const MYSTERY = 2;

const BAR = 'prefabs/headBarTemplate1';

/** Whether the player has come from the stranger on the board, who waits until he is back. */
let hasStrangerBehind = false;
scenes.onChange((name) => {
  if (name !== 'NewShopScene') hasStrangerBehind = false;
});

/**
 * All shops; `goToShop` leads here. The pages show what they sell, and all that is asked of the servers is asked here.
 */
export class NewShopScene extends Component {
  shopLayer!: newShopLayer;
  rmbShopLayer!: rmbShopLayer;
  information!: newInfoRmation;

  /** The shop whose goods show. What the player buys is bought there, whichever one he waits for. */
  private shown: ShopPlace | null = null;
  /** When it gets new goods, or 0. */
  private moment = 0;
  private readonly patience = new Patience();
  private readonly visits = new Latest();
  private readonly spending = new OneAtATime();
  /** New goods cost something, and nobody has seen them yet when the second tap of a double tap comes. */
  private readonly refreshes = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    this.eventHttp();
    this.information.onBuy = (goods, count) => this.buy(goods, count);
    this.information.onPay = (goods) => this.pay(goods);
    // Whatever the server says to the first question, there is a way back.
    this.loadHeadBar(CommonData.getPlayerInfo());
    const { type } = CommonData.getGoToShopData();
    this.open(type).showTabs(type, 0);
    this.visit();
    this.every(1, this.lookAtClock);
  }

  /** The way back leads to the stranger first. If he has nothing to say, the next tap leads on. */
  onClickBack(): void {
    const isBehind = hasStrangerBehind && this.shown?.type !== MYSTERY;
    hasStrangerBehind = false;
    if (isBehind) {
      CommonData.update_ShopData(MYSTERY, 1);
      this.visit();
    } else CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }

  onSelectPage(tab: Toggle): void {
    CommonData.update_ShopData(CommonData.getGoToShopData().type, tab.node.index + 1);
    this.visit();
  }

  /** New goods. */
  onClickBtn(): void {
    this.refreshes.run(() => this.spending.run(() => this.refresh()));
  }

  private async refresh(): Promise<void> {
    const { shown } = this;
    if (!shown) return;
    const { ErrorCode, Data } = await this.trade({ ActionId: 2233, Type: shown.id }, shown);
    if (ErrorCode !== 0) return;
    this.take(Data, shown);
    // What the player looks at may be gone, or have another price.
    if (this.exists) this.information.onClose();
  }

  private eventHttp(): void {
    Scut.events.add(2243, ({ OrderId }) => {
      HuaweiSDK.delPayListItem(OrderId);
      this.visit();
    });
  }

  /** Asks what the chosen shop sells. If that is refused, the player stays where he is. */
  private async visit(): Promise<void> {
    const place = { ...CommonData.getGoToShopData(), id: CommonData.getShopId() };
    const isLatest = this.visits.begin();
    const { ErrorCode, Data } = await askFor(place);
    if (!this.exists || !isLatest()) return;
    if (ErrorCode === 0) this.show_Shop(Data, place);
    else this.stay(place);
  }

  private stay(refused: ShopPlace): void {
    const { shown } = this;
    const { type, page } = shown ?? { ...refused, page: 0 };
    if (shown) CommonData.update_ShopData(type, page);
    const shop = this.open(type);
    shop.showTabs(type, page);
    if (!shown) shop.nothing.active = true;
  }

  private show_Shop(reply: ShopListReply, place: ShopPlace): void {
    this.shown = place;
    if (place.type === MYSTERY) hasStrangerBehind = true;
    this.information.onClose();
    this.open(place.type).showTabs(place.type, place.page);
    this.take(reply, place);
    this.loadHeadBar(reply.Player);
  }

  /** A reply changes the shop that it is about, if that still shows; the player it changes in any case. */
  private take(reply: ShopListReply, place: ShopPlace): void {
    this.showPlayer(reply);
    if (!this.exists || this.shown?.id !== place.id) return;
    this.moment = reply.NextFlashTimeStamp;
    this.open(place.type).show_Shop(reply, place.id);
  }

  private showPlayer({ Player }: ShopListReply): void {
    if (!Player) askForSums();
    else if (this.exists) KovData.panelLoadFunc(this, BAR, 'refresh', Player);
    else CommonData.setPlayerInfo(Player);
  }

  /** The page of that type, which shows from now on. */
  private open(type: number): ShopPage {
    const isPaid = type === REAL_MONEY;
    this.rmbShopLayer.node.active = isPaid;
    this.shopLayer.node.active = !isPaid;
    return isPaid ? this.rmbShopLayer : this.shopLayer;
  }

  /** Each shop has the currencies that it takes in the bar. */
  private loadHeadBar(player: PlayerRecord | null | undefined): void {
    if (player) KovData.panelLoadFunc(this, BAR, 'refreshList', player);
    KovData.panelLoadFunc(this, BAR, '_setClickFunc', () => this.onClickBack());
  }

  private buy(goods: ShopGoods, Count: number): Promise<void> {
    return this.spending.run(async () => {
      const { shown } = this;
      if (!shown) return;
      const { GoodsId } = goods;
      const { ErrorCode, Data } = await this.trade({ ActionId: 2232, Type: shown.id, GoodsId, Count }, shown);
      if (ErrorCode !== 0) return;
      if (shown.type === MYSTERY && this.exists) {
        // What the stranger has left he tells himself.
        this.showPlayer(Data);
        this.visit();
      } else this.take(Data, shown);
      if (this.exists) this.information.closeFor(goods);
      celebrate(this, Data.getGoods);
    });
  }

  /** Without an answer nobody knows what was bought, and what is refused may be gone: the shop tells. */
  private async trade<Deal extends 2232 | 2233>(
    request: RequestRecord<Deal>,
    shown: ShopPlace,
  ): Promise<ReplyRecord<GameReplies[Deal]>> {
    const reply = await payIn(this.information, Scut.ask(request));
    if (reply.ErrorCode === 0 || !this.exists) return reply;
    const { ErrorCode, Data } = await this.refill(shown);
    if (ErrorCode === 0 && this.exists && this.shown?.id === shown.id)
      this.information.checkAgainst(Data.Items);
    return reply;
  }

  private async refill(shown: ShopPlace): Promise<ReplyRecord<ShopListReply>> {
    const reply = await askFor(shown);
    if (reply.ErrorCode === 0) this.take(reply.Data, shown);
    return reply;
  }

  private pay({ GoodsId }: ShopGoods): void {
    const { shown } = this;
    if (!shown) return;
    apkSDK.ins.pay(GoodsId, { collects: true, refresh: () => this.refill(shown) });
  }

  /** The player goes on with the goods that he looks at until there are others: the phone may be ahead of the server. */
  private lookAtClock(): void {
    const { shown, moment } = this;
    if (!shown || !moment || !this.patience.isOver(moment)) return;
    const place = () => this.shown;
    lookAgain(this, { ActionId: 2231, Type: shown.id }, place, (reply) => {
      if (reply.NextFlashTimeStamp <= this.moment) return;
      this.information.onClose();
      this.take(reply, shown);
    });
  }
}

/** What a shop sells. */
function askFor(place: ShopPlace): Promise<ReplyRecord<ShopListReply>> {
  return Scut.ask(
    place.type === MYSTERY
      ? { ActionId: 2073, ...CommonData.get_mysteryShop_Data() }
      : { ActionId: 2231, Type: place.id },
  );
}
