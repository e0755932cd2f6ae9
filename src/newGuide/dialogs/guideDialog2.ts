import type { Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { GuideMgr } from '../GuideMgr';
import { guideDialog } from './guideDialog';

/** Asks in the end whether the player wants the tutorial. */
export class guideDialog2 extends guideDialog {
  /** Holds the two answers. */
  BtnNode!: Node;

  override open(dialogs: string): Promise<void> {
    const answered = super.open(dialogs);
    this.BtnNode.active = this._dialogArray.length === 1;
    return answered;
  }

  protected override endLines(): void {
    this.BtnNode.active = true;
  }

  /** Drops the tutorial. Its step never ends, so nothing follows it. */
  async onClickPassOK(): Promise<void> {
    await this.fadeOut();
    GuideMgr.ins?.endGuide();
    Scut.send({ ActionId: 2068, BigId: CommonData._guidBig, SmallId: CommonData._guidSmall });
  }

  /** Keeps it. */
  onClickPassNo(): void {
    this.endDialog();
  }
}
