import type { Button, Component, Node, TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { DownMenu } from './DownMenu';

/** The bag, which sorts its totems. */
interface Bag extends Component {
  onSxPaixu(index: string): void;
}

/** By level, quality, place or kind. */
export const totemOrders: TextKey[] = ['PetScene.dj', 'AutoTrans.3dd2608', 'PetScene.wz', 'PetScene.lx'];

/** How the totems in the bag are sorted. */
export class chooseTotem extends DownMenu {
  /** The node of the bag. */
  scene!: Node;

  onClickMenu(_row: Button, index: string): void {
    const order = totemOrders[Number(index)];
    if (order) this.label.text = phrase(order);
    this.scene.need<Bag>('BagScene').onSxPaixu(index);
    this.moveBack();
  }
}
