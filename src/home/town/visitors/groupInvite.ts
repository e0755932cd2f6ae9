import { animate, Component, type Label, type Node, type Sprite, stopMotions, to } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RedItems } from '../../../core/records';
import { tutorial } from '../../../core/tutorial';
import { flagPicture, legionTitle } from '../../../legion/emblem';
import { showPicture } from '../../../ui/cells/refill';

declare module '../../../core/panels' {
  interface Panels {
    groupInvite: groupInvite;
  }
}

/** Seconds for the way into the screen. */
const SLIDE = 0.3;

/** Where its box stands, from the left edge of the screen, and where it is out of sight. */
const INSIDE = 110;
const OUTSIDE = -460;

/** Another legion asks the player to join. */
export class groupInvite extends Component {
  groupIconSp!: Sprite;
  textRt!: Label;
  contentNode!: Node;

  /** The one that asks; 0 while none does. */
  private legion = 0;
  private readonly joining = new OneAtATime();

  override onLoad(): void {
    // Beside its buttons nobody means the building behind it.
    this.contentNode.on('touchStart', (touch) => touch.stop());
    this.every(0.5, this.comeOrWait);
  }

  /** Comes with the first news of an invitation, and goes when there is none. */
  open(invitation: RedItems['GroupInvite']): void {
    // Whatever panel the player is at lies above it.
    this.node.index = 0;
    if (this.joining.isBusy) return;
    if (!invitation) this.close();
    else if (invitation.Id !== this.legion) this.invite(invitation);
  }

  onClickCancel(): void {
    this.close();
    Scut.send({ ActionId: 2121, Id: 1 });
  }

  onClickOk(): void {
    this.joining.run(async () => {
      const answer = Scut.send({ ActionId: 2105, GroupId: this.legion });
      await this.slide(INSIDE, OUTSIDE);
      this.close();
      const { ErrorCode } = await answer;
      if (ErrorCode !== 0 && this.exists) Scut.send({ ActionId: 2121 });
    });
  }

  private invite({ Id, AbbName, GroupName, ImgId }: NonNullable<RedItems['GroupInvite']>): void {
    this.legion = Id;
    this.textRt.text = legionTitle(AbbName, GroupName);
    showPicture(this.groupIconSp, flagPicture(ImgId));
    this.contentNode.active = false;
    this.comeOrWait();
  }

  private close(): void {
    this.legion = 0;
    this.node.active = false;
  }

  /** It must not lie over what a tutorial points at. */
  private comeOrWait(): void {
    const isWelcome = !tutorial()?.isGuiding;
    if (isWelcome === this.contentNode.active) return;
    this.contentNode.active = isWelcome;
    if (isWelcome) this.slide(OUTSIDE, INSIDE);
  }

  private slide(from: number, x: number): Promise<void> {
    stopMotions(this.contentNode);
    this.contentNode.x = from;
    return animate(this.contentNode, to(SLIDE, { x }, 'sineOut'));
  }
}
