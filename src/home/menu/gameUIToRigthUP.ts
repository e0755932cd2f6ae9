import { Arrange, animate, by, Component, copy, type Node } from '#engine';
import type { RedItems } from '../../core/records';
import { HeadTailBtn, Look } from './HeadTailBtn';

/** How much of the strip is seen while it is pushed back. */
const REST = 55;
const SECONDS = 0.5;

/** A strip of buttons that the player pulls out of the edge of the screen by its first button, and back by its last. */
export class gameUIToRigthUP extends Component {
  /** What the buttons are copied from. */
  headBtn!: Node;
  nodeList!: Node;

  getAddBtn(gotoId: number, news: RedItems): HeadTailBtn {
    const isFirst = this.nodeList.children.length === 0;
    const button = copy(this.headBtn).need(HeadTailBtn);
    this.nodeList.add(button.node);
    button.node.active = true;
    button.initData(gotoId, news, isFirst ? Look.head : Look.middle);
    if (isFirst) button.set_finish_fun2((look) => this.runMove(look));
    this.nodeList.need(Arrange).arrange();
    return button;
  }

  async runMove(look: number): Promise<void> {
    const isPulled = look === Look.head;
    const way = this.nodeList.width - REST;
    await animate(this.node, by(SECONDS, { x: isPulled ? -way : way }));
    const buttons = this.nodeList.children.map((child) => child.need(HeadTailBtn));
    const [first, last] = [buttons[0], buttons.at(-1)];
    first?.set_pos(isPulled ? Look.middle : Look.head);
    last?.set_pos(isPulled ? Look.tail : Look.middle);
    last?.set_finish_fun2((next) => this.runMove(next));
    for (const button of [first, last]) button?.set_button2_interactable(true);
  }

  removeAllChild(): void {
    this.nodeList.destroyChildren();
  }
}
