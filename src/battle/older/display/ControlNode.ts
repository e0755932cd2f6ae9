import type { Node } from '#engine';
import { newControlNode } from '../../display/newControlNode';
import type { ReadySkill } from '../../display/newMonsterTouchItem';

/** The buttons for the star skills, in a row that begins at the right, and the energy at its other end. */
export class ControlNode extends newControlNode {
  left!: Node;
  right!: Node;

  override setData(skills: readonly ReadySkill[]): void {
    super.setData(skills);
    // When the row has its length.
    this.after(0.01, this.layOut);
  }

  private layOut(): void {
    const { left, right, layout } = this;
    layout.x = right.x;
    left.x = right.x - layout.width;
  }
}
