import { type Button, Component, Label, type Node, screen, type Touch, touchKinds } from '#engine';

declare module '../../../core/panels' {
  interface Panels {
    jtcySelectBox: jtcySelectBox;
  }
}

/** What one button takes, and the edges of the menu. */
const [BUTTON, EDGES] = [50, 10];

/** How far beside the finger the menu stands. */
const ASIDE = 100;

/** How far the menu reaches up and down. */
const REACH = 300;

/** What can be done with a member, beside him. Whoever opens it hears of all touches beside its buttons. */
export class jtcySelectBox extends Component {
  /** The board with the buttons. */
  board!: Node;
  allLayout: Node[] = [];

  private actions: readonly (() => void)[] = [];
  /** Unless somebody listens, a touch beside the menu closes it. */
  private whenTouched = ({ kind }: Touch): void => {
    if (kind === 'touchEnd') this.node.active = false;
  };

  override onLoad(): void {
    for (const kind of touchKinds) this.node.on(kind, (touch) => this.whenTouched(touch));
  }

  initData(captions: readonly string[], actions: readonly (() => void)[]): void {
    this.actions = actions;
    for (const [index, button] of this.allLayout.entries()) {
      const caption = captions[index];
      button.active = caption !== undefined;
      button.at('Label', Label).text = caption ?? '';
    }
    this.board.height = BUTTON * captions.length + EDGES;
  }

  set_listening_func(whenTouched: (touch: Touch) => void): void {
    this.whenTouched = whenTouched;
  }

  /** Shows the menu beside a point of the screen, or at the edge where it would not fit. */
  set_loaction(x: number, y: number): void {
    const { board, node } = this;
    const point = node.fromWorld(x, y);
    const reachX = (screen.width - board.width) / 2;
    const reachY = REACH - board.height / 2;
    board.x = Math.min(reachX, point.x + ASIDE);
    board.y = Math.max(-reachY, Math.min(reachY, point.y));
    node.active = true;
  }

  set_click_func(_button: Button, index: string): void {
    this.actions[Number(index)]?.();
  }
}
