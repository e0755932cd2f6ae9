import { Clips, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { GuideMgr } from '../GuideMgr';
import { tell } from '../tell';
import { guideDialog } from './guideDialog';

/** Asks in the end whether the player wants the tutorial. */
export class guideDialog2 extends guideDialog {
  /** Holds the two answers. */
  BtnNode!: Node;

  private readonly answer = new OneAtATime();

  override open(dialogs: string): Promise<void> {
    this.BtnNode.active = false;
    return super.open(dialogs);
  }

  /** Where the question is all that is said, its answers come without a tap, as soon as it can be read. */
  override update(): void {
    if (this._dialogArray.length === 1 && !this.typer.isTyping) this.BtnNode.active = true;
  }

  protected override endLines(): void {
    this.BtnNode.active = true;
  }

  /** Drops the tutorial. Its step never ends, so nothing follows it. */
  onClickPassOK(): void {
    this.answer.run(async () => {
      const { _guidBig: BigId, _guidSmall: SmallId } = CommonData;
      const reply = await Scut.ask({ ActionId: 2068, BigId, SmallId }, { showErrors: false });
      if (!this.exists) return;
      // The server would lead him again the next time.
      if (reply.ErrorCode !== 0) {
        tell(this, reply.ErrorInfo);
        return;
      }
      await this.fadeOut();
      GuideMgr.ins?.endGuide();
    });
  }

  /** Keeps it. */
  onClickPassNo(): void {
    this.answer.run(() => this.endDialog());
  }

  protected override async fadeOut(): Promise<void> {
    this.BtnNode.need(Clips).play('showDownBoxAnimation');
    await super.fadeOut();
  }
}
