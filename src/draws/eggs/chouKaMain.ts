import { bringNews, Component, type Label, type Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { Currency } from '../../shops/records';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { spendMoneyMindBox } from '../../ui/boxes/spendMoneyMindBox';
import { celebrate } from '../../ui/rewards/celebrate';
import { addBar, askForSums, refreshBars } from '../../ui/UIControls/bars';
import type { aniEggBreak } from './aniEggBreak';
import { chouKaBgAni } from './chouKaBgAni';
import type { chouKaPage1 } from './chouKaPage1';
import { batteries, type EggKind, type EggReply, type HatcheryReply } from './records';

declare module '../../core/panels' {
  interface Panels {
    chouKa: chouKaMain;
  }
}

/** Eggs are paid for with batteries, or with what buys those that are missing. */
const BATTERIES = 0;

const QUESTION: Words = [
  '道具不足，是否直接消耗<color=#FF6C6C>{0}</color>{1}购买<color=#FF6C6C>{2}</color>个<color=#FF6C6C>{3}</color>',
  '道具不足，是否直接消耗<color=#FF6C6C>{0}</color>{1}購買<color=#FF6C6C>{2}</color>個<color=#FF6C6C>{3}</color>',
  'You need more: <color=#FF6C6C>{2}</color> x <color=#FF6C6C>{3}</color>. Buy for <color=#FF6C6C>{0}</color> {1}?',
];
const DIAMONDS: Words = ['钻石', '鑽石', 'diamonds'];
const COUPONS: Words = ['点券', '點券', 'coupons'];

/** The hatchery: the player chooses a kind of eggs on its first page, and lets them hatch on the second one. */
export class chouKaMain extends Component {
  /** Each shows its page while it is on. */
  pageList: Toggle[] = [];
  page1Comp!: chouKaPage1;
  /** By the kinds of eggs. */
  batteryAmountLabel: Label[] = [];
  aniEggBreak!: aniEggBreak;
  bgAni!: chouKaBgAni;

  /** The pages that the player has come through. */
  pathList = [0];
  curState: EggKind | null = null;
  playerData: PlayerRecord | null = null;
  goodsList: HatcheryReply['Items'] = [];
  LeftCountData: HatcheryReply | null = null;

  private readonly draws = new OneAtATime();
  /** A question can vanish without an answer, so nothing waits for that. */
  private readonly offers = new OneAtATime();

  override onLoad(): void {
    addBar(this);
    this.bgAni = this.node.need(chouKaBgAni);
    this.pageList[0]!.on = true;
  }

  override onEnable(): void {
    this.readPlayer();
    this.askPrices();
  }

  /** There is nothing to fill: the panel reads all by itself. */
  initData(): void {}

  onClickChouKa(_button: unknown, kind: string): void {
    const state = Number(kind) as EggKind;
    this.enterPage(1);
    this.page1Comp.setState(state);
    this.page1Comp.showDownLabel(this.LeftCountData);
    this.curState = state;
  }

  /** Lets so many eggs hatch. */
  onClickCost(_button: unknown, amount: string): void {
    const [kind, count] = [this.curState, Number(amount)];
    if (!kind || this.draws.isBusy || this.offers.isBusy) return;
    this.readPlayer();
    if (this.getBatteryAmount(kind) >= count) this.draw(kind, count, BATTERIES);
    else this.offers.run(() => this.sellMissing(kind, count));
  }

  onClickBackBtn(): void {
    this.backPage();
  }

  onClickAddBattery(): void {
    CommonData.goToShop('mall');
  }

  refresh(player: PlayerRecord): void {
    this.updatePlayerBatteryAmount(player);
  }

  updatePlayerBatteryAmount(player: PlayerRecord): void {
    this.playerData = player;
    for (const [index, { field }] of Object.values(batteries).entries()) {
      this.batteryAmountLabel[index]!.text = player[field];
    }
  }

  getBatteryAmount(kind: EggKind): number {
    return this.playerData?.[batteries[kind].field] ?? 0;
  }

  enterPage(page: number): void {
    this.pathList.push(page);
    this.showPage(page);
  }

  backPage(): void {
    if (this.pathList.length > 1) {
      this.pathList.pop();
      this.showPage(this.pathList.at(-1)!);
      // A double tap leads back by one step.
      bringNews(this.node);
    } else this.node.active = false;
  }

  showPage(page: number): void {
    this.pageList[page]!.on = true;
    this.bgAni.playAni(page);
  }

  /** Settles when the player agrees, and fails when he does not. */
  async showSpendMoneyMindBox(
    amount: number,
    currencyName: string,
    missing: number,
    itemName: string,
    currency: number = Currency.diamonds,
  ): Promise<void> {
    const panel = await dymaicLoader.instance.load('prefabs/spendMoneyMindBox', this.page1Comp);
    if (!panel) throw new Error('nobody can be asked');
    const question = panel.need(spendMoneyMindBox);
    return new Promise((resolve, reject) => {
      question.setCallBack(resolve);
      question.setCancelCallBack(reject);
      question.open(amount, currency);
      question.setDesText(CommonData.replaceStr(phrase(QUESTION), amount, currencyName, missing, itemName));
    });
  }

  /** Others may have won or spent batteries since. */
  private readPlayer(): void {
    const player = CommonData.getPlayerInfo();
    if (player) this.updatePlayerBatteryAmount(player);
  }

  private priceOf(kind: EggKind): number | undefined {
    return this.goodsList.find(({ Id }) => Id === batteries[kind].itemId)?.Price;
  }

  private async askPrices(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2257 });
    if (ErrorCode !== 0 || !this.exists) return;
    this.goodsList = Data.Items;
    this.LeftCountData = Data;
    if (this.curState === 3) this.page1Comp.showDownLabel(Data);
  }

  /** Nobody buys batteries that he has got without knowing, so the server is asked first. */
  private async sellMissing(kind: EggKind, count: number): Promise<void> {
    const prices = this.priceOf(kind) ? null : this.askPrices();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2001 });
    await prices;
    if (ErrorCode !== 0 || !this.page1Comp.running || kind !== this.curState) return;
    refreshBars(Data.Player);
    if (this.getBatteryAmount(kind) >= count) this.draw(kind, count, BATTERIES);
    else this.offer(kind, count);
  }

  private offer(kind: EggKind, count: number): void {
    const price = this.priceOf(kind);
    const player = this.playerData;
    if (!price || !player) {
      // A refusal has said why.
      if (this.LeftCountData)
        toast(
          this,
          phrase(['这种电池暂时买不到', '這種電池暫時買不到', 'These batteries are not for sale now']),
        );
      return;
    }
    const missing = count - this.getBatteryAmount(kind);
    const diamonds = missing * price;
    const coupons = diamonds / Number(CommonData.getConstantData('TicketExchangeDiamonds'));
    const item = CommonData.set_lg_func(tables.PropsItemsData[batteries[kind].itemId]?.NameId ?? 0);

    const ask = (amount: number, name: Words, currency: number): void => {
      this.showSpendMoneyMindBox(amount, phrase(name), missing, item, currency).then(
        () => this.draw(kind, count, currency),
        () => {},
      );
    };
    if (player.Money >= diamonds) ask(diamonds, DIAMONDS, Currency.diamonds);
    else if (player.Ticket >= coupons) ask(coupons, COUPONS, Currency.coupons);
    else toast(this, phrase(['没有足够的货币', '沒有足夠的貨幣', 'You cannot afford that']));
  }

  private draw(Type: EggKind, Count: number, currency: number): void {
    this.draws.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2020, Currency: currency, Type, Count });
      if (ErrorCode === 0 && 'getGoods' in Data) this.hatch(Type, Data);
      if (ErrorCode !== 0 && this.exists) await Promise.all([askForSums(), this.askPrices()]);
    });
  }

  /** Whoever has gone on to something else sees at once what he has got, without the egg. */
  private async hatch(kind: EggKind, { Player, getGoods }: EggReply): Promise<void> {
    if (this.exists) {
      this.updatePlayerBatteryAmount(Player);
      if (this.node.shown) await this.aniEggBreak.initData(kind);
    }
    celebrate(this, getGoods, { Player });
    if (!this.exists) return;
    this.askPrices();
    // What was new to the player is marked in the menu.
    Scut.send({ ActionId: 2121 });
  }
}
