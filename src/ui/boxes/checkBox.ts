import {
  type Arrange,
  animate,
  bringNews,
  Component,
  type Label,
  type Node,
  type RichText,
  stopMotions,
  to,
} from '#engine';
import { phrase } from '../../texts/phrases';

declare module '../../core/panels' {
  interface Panels {
    checkBox: checkBox;
  }
}

const SECONDS = 0.15;
const AWAY = { x: -10, y: -10, opacity: 0 };
const HERE = { x: 0, y: 0, opacity: 255 };

/** Asks the player a question and gives the answer as a promise. Set the texts first, then `open`. */
export class checkBox extends Component {
  textLabel!: RichText;
  /** They fit the box around the text. */
  boxLayout!: Arrange;
  labelLayout!: Arrange;
  contentNode!: Node;
  btn1Label!: Label;
  btn2Label!: Label;

  onOk: (() => void) | null = null;
  onCancel: (() => void) | null = null;

  setText(text: string): void {
    this.textLabel.text = text;
    this.after(0.01, this.fit);
  }

  /** The caption of the button that refuses. */
  setBtn1Text(text: string): void {
    this.btn1Label.text = text;
  }

  /** The caption of the button that accepts. */
  setBtn2Text(text: string): void {
    this.btn2Label.text = text;
  }

  /** Settles with whether the player accepts. A question that another one takes the place of gets no answer. */
  open(): Promise<boolean> {
    this.node.active = true;
    bringNews(this.node);
    this.move(AWAY, HERE);
    return new Promise((answer) => {
      this.onOk = () => answer(true);
      this.onCancel = () => answer(false);
    });
  }

  onClickOk(): void {
    this.answer(this.onOk);
  }

  onClickCancel(): void {
    this.answer(this.onCancel);
  }

  /** Asks something, for developers to look at. */
  async onClickTest(): Promise<void> {
    this.setText(phrase(['是否使用血瓶？', '是否使用血瓶？', 'Use a health potion?']));
    await this.open();
  }

  private answer(tell: (() => void) | null): void {
    tell?.();
    this.close();
  }

  private async close(): Promise<void> {
    await this.move(HERE, AWAY);
    this.node.active = false;
  }

  /** What waits for a move does not go on when the next one begins before its end. */
  private move(from: typeof HERE, end: typeof HERE): Promise<void> {
    stopMotions(this.contentNode);
    Object.assign(this.contentNode, from);
    return animate(this.contentNode, to(SECONDS, end));
  }

  private fit(): void {
    this.labelLayout.arrange();
    this.boxLayout.arrange();
  }
}
