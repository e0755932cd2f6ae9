import { animate, type Button, type Component, type Node, stopMotions, type TextKey, to } from '#engine';
import { phrase } from '../../texts/phrases';
import { DropDown, SLIDE } from './DropDown';

/** The bag, which sorts its totems. */
interface Bag extends Component {
  onSxPaixu(index: string): void;
}

/** By level, quality, place or kind. */
export const totemOrders: TextKey[] = ['PetScene.dj', 'AutoTrans.3dd2608', 'PetScene.wz', 'PetScene.lx'];

/** How the totems in the bag are sorted: a menu that slides down. */
export class chooseTotem extends DropDown {
  /** The node of the bag. */
  scene!: Node;
  /** The arrow on the button. */
  tranNode!: Node;

  protected override get openY(): number {
    return -this.menuList.height;
  }

  override onLoad(): void {
    super.onLoad();
    this.tranNode.angle = -180;
  }

  override onClickSx(): void {
    super.onClickSx();
    this.turnArrow(0);
  }

  override moveBack(): void {
    super.moveBack();
    this.turnArrow(-180);
  }

  onClickMenu(_row: Button, index: string): void {
    const order = totemOrders[Number(index)];
    if (order) this.label.text = phrase(order);
    this.scene.need<Bag>('BagScene').onSxPaixu(index);
    this.moveBack();
  }

  private turnArrow(angle: number): void {
    stopMotions(this.tranNode);
    animate(this.tranNode, to(SLIDE, { angle }));
  }
}
