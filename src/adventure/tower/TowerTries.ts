import { Component, type Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { offerTries, type TriesRow } from '../../ui/boxes/offer-tries';
import { triesOf } from './towers';

/** Shows how many tries are left in the tower, and sells more of them. */
export class TowerTries extends Component {
  countLabel!: Label;

  override update(): void {
    this.countLabel.text = triesOf(KovData._towerPage ?? 0)?.LeftCount ?? '';
  }

  add_Btn(): void {
    AudioMng.running.playButton();
    const tower = KovData._towerPage;
    const row = tables.BuyCountData[tower ?? 0];
    if (!tower || !row) return;
    offerTries(this, row, CommonData._buyCount, () => this.buy(tower, row));
  }

  private async buy(tower: number, { buyCount }: TriesRow): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2136, Id: tower });
    const tries = triesOf(tower);
    if (ErrorCode !== 0 || !tries) return;
    tries.LeftCount = Data.LeftCount;
    if (KovData._towerPage === tower) CommonData._buyCount += buyCount;
  }
}
