import { animate, Component, type Label, type Node, type Sprite, stopMotions, to } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { RedItems } from '../../../core/records';
import { flagPicture, legionTitle } from '../../../legion/emblem';
import { showPicture } from '../../../ui/cells/refill';

declare module '../../../core/panels' {
  interface Panels {
    groupInvite: groupInvite;
  }
}

/** Seconds for the way into the screen. */
const SLIDE = 0.3;

/** Where its box stands, from the left edge of the and where it is out of sight. */
const INSIDE = 110;
const OUTSIDE = -460;

/** Another legion asks the player to join. */
export class groupInvite extends Component {
  groupIconSp!: Sprite;
  textRt!: Label;
  contentNode!: Node;

  private legion = 0;
  private readonly joining = new OneAtATime();

  /** Comes with the first news of an invitation, and goes when there is none. */
  open(invitation: RedItems['GroupInvite']): void {
    const isKnown = this.node.active && invitation?.Id === this.legion;
    this.node.active = invitation !== undefined;
    if (!invitation || isKnown) return;
    const { Id, AbbName, GroupName, ImgId } = invitation;
    this.legion = Id;
    this.textRt.text = legionTitle(AbbName, GroupName);
    showPicture(this.groupIconSp, flagPicture(ImgId));
    this.slide(OUTSIDE, INSIDE);
  }

  onClickCancel(): void {
    this.node.active = false;
    Scut.send({ ActionId: 2121, Id: 1 });
  }

  onClickOk(): void {
    this.joining.run(async () => {
      Scut.send({ ActionId: 2105, GroupId: this.legion });
      await this.slide(INSIDE, OUTSIDE);
      this.node.active = false;
    });
  }

  private slide(from: number, x: number): Promise<void> {
    stopMotions(this.contentNode);
    this.contentNode.x = from;
    return animate(this.contentNode, to(SLIDE, { x }, 'sineOut'));
  }
}
