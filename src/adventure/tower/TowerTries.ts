import { Component, type Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Sale } from '../../core/common/Sale';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { offerTries, type TriesRow } from '../../ui/boxes/offer-tries';
import { triesOf } from './towers';

/** Shows how many tries are left in the tower, and sells more of them. */
export class TowerTries extends Component {
  countLabel!: Label;

  private readonly sale = new Sale(
    () => `${CommonData._buyCount} ${triesOf(KovData._towerPage ?? 0)?.LeftCount}`,
    () => this.learnPrice(),
  );

  override update(): void {
    this.countLabel.text = triesOf(KovData._towerPage ?? 0)?.LeftCount ?? '';
  }

  add_Btn(): void {
    AudioMng.running.playButton();
    const tower = KovData._towerPage;
    const row = tables.BuyCountData[tower ?? 0];
    if (!tower || !row) return;
    this.sale.offer(this, () => offerTries(this, row, CommonData._buyCount, () => this.buy(tower, row)));
  }

  private buy(tower: number, { buyCount }: TriesRow): void {
    this.sale.buy(async () => {
      const reply = await Scut.ask({ ActionId: 2136, Id: tower });
      const tries = triesOf(tower);
      if (reply.ErrorCode !== 0 || !tries) return reply;
      tries.LeftCount = reply.Data.LeftCount;
      if (KovData._towerPage === tower) CommonData._buyCount += buyCount;
      return reply;
    });
  }

  /** The floors come with the number of tries that were bought, and the towers with those that are left. */
  private async learnPrice(): Promise<boolean> {
    const tower = KovData._towerPage ?? 0;
    const [floors, towers] = await Promise.all([
      Scut.ask({ ActionId: 2058, Id: tower }),
      Scut.ask({ ActionId: 2061 }),
    ]);
    const isKnown = floors.ErrorCode === 0 && towers.ErrorCode === 0;
    if (!isKnown || KovData._towerPage !== tower) return false;
    KovData._towerBtnInfo = towers.Data.Items;
    CommonData._buyCount = floors.Data.TowerItems[0]?.BuyCount ?? 0;
    return true;
  }
}
