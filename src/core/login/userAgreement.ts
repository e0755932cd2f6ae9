import { animate, type Node, store, to } from '#engine';
import { LayerCommon } from '../../ui/LayerCommon';
import { CommonData } from '../CommonData';

const OPENED = 'userAgreementOpenFlag';

/** What the player agrees to. It shows by itself once, when the game starts for the first time. */
export class userAgreement extends LayerCommon {
  contentNode!: Node;
  /** The text in each language, by language number. */
  texts: Node[] = [];

  get hasOpened(): boolean {
    return Number(store.get(OPENED)) === 1;
  }
  set hasOpened(opened: boolean) {
    store.set(OPENED, opened ? '1' : '0');
  }

  open(): void {
    if (this.hasOpened) {
      this.node.active = false;
      return;
    }
    this.initData();
    this.hasOpened = true;
  }

  initData(): void {
    this.node.active = true;
    for (const [language, text] of this.texts.entries()) text.active = language === CommonData._languageType;
    this.contentNode.scale = 0;
    animate(this.contentNode, to(0.1, { scale: 1.2 }), to(0.1, { scale: 1 }));
  }

  async close(): Promise<void> {
    this.contentNode.scale = 1;
    await animate(this.contentNode, to(0.1, { scale: 1.2 }), to(0.1, { scale: 0 }));
    this.node.active = false;
  }
}
