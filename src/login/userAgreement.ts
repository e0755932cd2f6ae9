import { animate, type Node, stopMotions, store, to } from '#engine';
import { CommonData } from '../core/CommonData';
import { LayerCommon } from '../ui/boxes/LayerCommon';

declare module '../core/panels' {
  interface Panels {
    userAgreement: userAgreement;
  }
}

const OPENED = 'userAgreementOpenFlag';

/** What the player agrees to. It shows by itself once, when the game starts for the first time. */
export class userAgreement extends LayerCommon {
  contentNode!: Node;
  /** The text in each language, by language number. */
  texts: Node[] = [];

  private read = (): void => {};

  get hasOpened(): boolean {
    return Number(store.get(OPENED)) === 1;
  }
  set hasOpened(opened: boolean) {
    store.set(OPENED, opened ? '1' : '0');
  }

  /** Settles when the player has read it, also on an earlier start. */
  async open(): Promise<void> {
    if (this.hasOpened) {
      this.node.active = false;
      return;
    }
    this.initData();
    this.hasOpened = true;
    await new Promise<void>((read) => {
      this.read = read;
    });
  }

  override onDisable(): void {
    this.read();
  }

  initData(): void {
    this.node.active = true;
    for (const [language, text] of this.texts.entries()) text.active = language === CommonData._languageType;
    this.resize(0, 1);
  }

  async close(): Promise<void> {
    await this.resize(1, 0);
    this.node.active = false;
  }

  private resize(from: number, end: number): Promise<void> {
    // A second tap on the button would otherwise leave a motion behind that closes the panel the next time.
    stopMotions(this.contentNode);
    this.contentNode.scale = from;
    return animate(this.contentNode, to(0.1, { scale: 1.2 }), to(0.1, { scale: end }));
  }
}
