import { Latest } from '../core/common/Latest';
import { onNewDay } from '../core/common/new-day';
import { OneAtATime } from '../core/common/OneAtATime';
import { Scut } from '../core/net/Scut';
import type { ReplyRecord, RequestRecord } from '../core/records';
import { apkSDK } from '../core/SDKs/apkSDK';
import { celebrate } from '../ui/rewards/celebrate';
import { askForSums } from '../ui/UIControls/bars';
import type { TabList, WelfareClaim } from './records';
import { type Tab, TabLayer } from './TabLayer';

declare module '../core/panels' {
  interface Panels {
    welfareLayer: welfareLayer;
  }
}

type PageRequest = RequestRecord<2080 | 2083 | 2084 | 2086>;

/** What the game has to give away, on a page for each kind. The server knows the gifts by the tabs' ids. */
export class welfareLayer extends TabLayer {
  protected override readonly tabs: readonly Tab[] = [
    { id: 1, name: ['开服排名', '開服排名', 'Contest'], Component: 'openServerLayer' },
    { id: 2, name: ['在线奖励', '線上獎勵', 'Online gifts'], Component: 'onlineLayer' },
    { id: 3, name: ['财源广进', '財源廣進', 'Cards'], Component: 'yuekaLayer' },
  ];
  private _data: TabList = { Items: [], RedItems: [] };
  private readonly claims = new OneAtATime();
  /** The requests for each page. */
  private readonly requests: Record<number, Latest> = {};

  override onLoad(): void {
    super.onLoad();
    onNewDay(this, async () => {
      const tab = this.Curcfg[this.selectTag];
      return !tab || (await this.refresh(tab.id, false)).ErrorCode === 0;
    });
  }

  initData(tabs: TabList): void {
    this._data = tabs;
    this.offer(tabs.Items);
  }

  override onClose(): void {
    Scut.send({ ActionId: 2121 });
    super.onClose();
  }

  protected override hasRedDot({ id }: Tab): boolean {
    return this._data.RedItems.includes(id);
  }

  /** After a refusal no tab is marked, so that a tap on any of them asks again. */
  protected override async open({ id }: Tab): Promise<void> {
    const { ErrorCode } = await this.refresh(id);
    if (ErrorCode !== 0 && this.exists && this.isChosen(id)) this.selectLayer1.chosen = -1;
  }

  protected requestOf(id: number): PageRequest {
    if (id === 1) return { ActionId: 2080 };
    return { ActionId: id === 2 ? 2083 : 2084 };
  }

  /** Asks what is on a page. That shows it, unless the player has gone on to another one. */
  async refresh(id: number, isAwaited = true): Promise<ReplyRecord> {
    this.requests[id] ??= new Latest();
    const isNewest = this.requests[id].begin();
    const reply = await Scut.ask(this.requestOf(id), { isAwaited });
    if (reply.ErrorCode === 0 && this.exists && isNewest() && this.isChosen(id)) this.show_layer(reply.Data);
    return reply;
  }

  /** Takes a gift of a page. */
  claim(Type: number, Id: number): void {
    this.claims.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2082, Type, Id });
      if (ErrorCode === 0) {
        const gift = Data as WelfareClaim;
        celebrate(this, gift.GetGoods, gift);
      }
      if (!this.exists) return;
      if (ErrorCode !== 0) askForSums();
      // Also after a refusal: the gift may have been taken after all, or on another device, or the day may be over.
      await this.refresh(Type);
    });
  }

  /** Sells what a page offers. What it brings at once only the town's own request tells. */
  buy(Type: number, product: number): void {
    const refresh = async () => {
      const reply = await this.refresh(Type);
      if (reply.ErrorCode === 0) Scut.send({ ActionId: 2001 });
      return reply;
    };
    apkSDK.ins.pay(product, { isLimited: true, refresh });
  }

  private isChosen(id: number): boolean {
    return this.Curcfg[this.selectTag]?.id === id;
  }
}
