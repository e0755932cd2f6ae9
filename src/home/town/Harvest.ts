import { type Button, Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RedItems } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { refreshBars } from '../../ui/UIControls/bars';
import { bringUpToDate } from './bring-up-to-date';
import { contentFirst } from './contentFirst';
import { Building, type ProductionReply } from './records';
import { resCollectProgress } from './resCollectProgress';

/** What the producing buildings make. */
const products: Partial<Record<number, number>> = {
  [Building.sunflower]: ItemId.sun,
  [Building.lumberYard]: ItemId.wood,
  [Building.quarry]: ItemId.stone,
};

/** Seconds after which a store may have something to offer again. */
const SOME_MINUTES = 180;

/** Shows over the buildings of the town what is ready, and brings it in. */
export class Harvest extends Component {
  private readonly looks = new Latest();

  /** Asks what is ready, now and every few minutes. */
  async ask(): Promise<void> {
    this.every(SOME_MINUTES, this.lookAgain);
    const { ErrorCode } = await Scut.send({ ActionId: 2121 });
    // The menu comes with the answer.
    if (ErrorCode !== 0) bringUpToDate(this);
  }

  showReady({ Coin4, Coin, Wood, Stone, ProductItems, WorkShop4, Prison }: RedItems): void {
    this.looks.forget();
    this.showMark(Building.camp, 'sunSprite', Coin4);
    this.showMark(Building.sunflower, 'sunSprite', Coin > 0);
    this.showMark(Building.lumberYard, 'sunSprite', Wood > 0);
    this.showMark(Building.quarry, 'sunSprite', Stone > 0);
    for (const { TypeId, ProductPer, LeftTime } of ProductItems) {
      const ring = this.town.findBuilding(TypeId)?.find('sunSprite/ring', resCollectProgress);
      if (!ring) continue;
      ring.node.active = true;
      ring.initData(ProductPer, LeftTime);
    }
    this.showMark(Building.camp, 'sp', WorkShop4);
    this.showMark(Building.prison, 'sp', Prison);
  }

  private showMark(building: number, mark: string, isShown: boolean): void {
    const node = this.town.findBuilding(building)?.find(mark);
    if (node) node.active = isShown;
  }

  /** Nobody waits for this, and what the player does meanwhile tells more. */
  private async lookAgain(): Promise<void> {
    const isNewest = this.looks.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2121 }, { isAwaited: false });
    if (ErrorCode === 0 && this.exists && isNewest()) Scut.events.trigger(2121, Data);
  }

  async onClickCollect({ node }: Button, id: string): Promise<void> {
    node.active = false;
    this.looks.forget();
    const request = { ActionId: 2223, Id: Number(id) } as const;
    const { ErrorCode } = await Scut.send(request, (production) => this.onAction2223(production));
    // It may have been collected all the same.
    if (ErrorCode !== 0 && this.exists) Scut.send({ ActionId: 2001 });
  }

  private onAction2223({ Player, TypeId, CurProduct, AddProduct }: ProductionReply): void {
    refreshBars(Player);
    const product = products[TypeId];
    // Whoever has gone to another scene meanwhile only sees his new sums.
    if (!product || !this.exists) return;
    const name = CommonData.getCurrencyName(product);
    const outlined = (text: string): string => `<outline color=#000000>${text}</o>`;
    const text = outlined(`<color=yellow>${name}</c><color=green>+${CurProduct}</c>`);
    const bonus = AddProduct > 0 ? outlined(`<color=green>+${AddProduct}</c>`) : '';
    KovData.panelLoadFunc(
      this,
      'prefabs/aniResCollection',
      null,
      TypeId,
      `goods/ui_${product}`,
      text + bonus,
    );
  }

  private get town(): contentFirst {
    return this.node.need(contentFirst);
  }
}
