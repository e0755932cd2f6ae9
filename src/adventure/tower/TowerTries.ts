import { Component, type Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import type { TriesRow } from './records';
import { triesOf } from './towers';

/** Layout of the question: a price, and how many tries there are for it. */
const PURCHASE = 15;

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
    // Whoever has bought all that there are hears why from the server.
    if (CommonData._buyCount >= row.buyLimit) {
      this.buy(tower, row);
      return;
    }
    const price = priceAfter(CommonData._buyCount, row);
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'AccordingContent', 1);
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'textType', PURCHASE, price, row.buyCount);
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'set_call_func', () => this.buy(tower, row));
    KovData.panelLoadFunc(this, 'prefabs/PromptBox', 'set_cancel_func', null);
  }

  private async buy(tower: number, { buyCount }: TriesRow): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2136, Id: tower });
    const tries = triesOf(tower);
    if (ErrorCode !== 0 || !tries) return;
    tries.LeftCount = Data.LeftCount;
    if (KovData._towerPage === tower) CommonData._buyCount += buyCount;
  }
}

/** Each try that was bought makes the next one dearer. */
function priceAfter(bought: number, { buyUseDia, addDia, buyCount }: TriesRow): number {
  return buyUseDia + addDia * (buyCount * bought + (buyCount * (buyCount - 1)) / 2);
}
