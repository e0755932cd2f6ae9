import { animate, type Node, stopMotions, to } from '#engine';
import { DropDown, SLIDE } from './DropDown';

/** A menu that slides down. The arrow on its button tells whether it is open. */
export abstract class DownMenu extends DropDown {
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

  private turnArrow(angle: number): void {
    stopMotions(this.tranNode);
    animate(this.tranNode, to(SLIDE, { angle }));
  }
}
