import { AudioMng } from '../../../core/AudioMng';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { RansomEntry } from '../records';
import type { piliangConfigItem } from './piliangConfigItem';
import { ransomTiers } from './tiers';

/** The ransoms of all captives who have none to pay yet: so many pay wood, so many sun, so many stone. */
export class piliangConfig extends LayerCommon {
  /** A row for each resource. */
  itemList!: piliangConfigItem[];

  private limit = 0;
  private _callback: (ransoms: RansomEntry[]) => void = () => {};

  /** Opens it for so many captives. */
  initData(limit: number): void {
    this.node.active = true;
    this.limit = limit;
    for (const [resource, item] of this.itemList.entries()) item.initData(ransomTiers(resource), limit, this);
  }

  setCallBack(callback: (ransoms: RansomEntry[]) => void): void {
    this._callback = callback;
  }

  /** How many have a ransom by now. */
  getCurTotol(): number {
    return this.itemList.reduce((sum, { count }) => sum + count, 0);
  }

  isCanAdd(): boolean {
    return this.getCurTotol() < this.limit;
  }

  getMaxCount(): number {
    return this.limit - this.getCurTotol();
  }

  onClickOK(): void {
    AudioMng.running.playButton();
    this._callback(
      this.itemList.map(({ tier, count }, resource) => ({ TypeId: resource + 1, Index: tier, Num: count })),
    );
    this.onClose();
  }
}
