import { animate, type Node, stopMotions, to } from '#engine';
import { LayerCommon } from '../ui/boxes/LayerCommon';

/** A popup that springs open, and closes the same way. */
export abstract class SpringBox extends LayerCommon {
  contentNode!: Node;

  /** From the moment that it begins to open to the one that it begins to close. */
  isOpen = false;
  private isMoving = false;

  /** One that is open already stays as it is. */
  protected async open(): Promise<void> {
    this.node.active = true;
    if (this.isOpen) return;
    this.isOpen = true;
    this.contentNode.scale = 0;
    await this.spring(1);
    this.isMoving = false;
  }

  /** It cannot be closed before it is open. */
  async onClickClose(): Promise<void> {
    if (this.isMoving) return;
    this.isOpen = false;
    await this.spring(0);
    this.node.active = false;
  }

  override onClose(): void {
    this.onClickClose();
  }

  /** What waits for a move does not go on when the next one begins before its end. */
  private spring(scale: number): Promise<void> {
    this.isMoving = true;
    stopMotions(this.contentNode);
    return animate(this.contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale }));
  }
}
