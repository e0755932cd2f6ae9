import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';

/** Tells the player what an item is, and how to come by it. */
export function tellAbout(owner: Owner, itemId: number): void {
  KovData.panelLoadFunc(owner, 'prefabs/goodsInformationBox', 'initContent', itemId);
}
