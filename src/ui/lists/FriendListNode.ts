import { animate, Component, type Node, to } from '#engine';
import { OneAtATime } from '../../core/common/OneAtATime';

/** How far from the edge of the screen the list stands, inside or outside. */
const GAP = 5;

/** Pushes the list of friends out of the screen, and pulls it in again. */
export class FriendListNode extends Component {
  friendListNode!: Node;
  arrow!: Node;

  isHidden = false;
  private readonly slides = new OneAtATime();

  onClickMove(): void {
    this.slides.run(async () => {
      this.isHidden = !this.isHidden;
      const way = this.friendListNode.width / 2 + GAP;
      await animate(this.friendListNode, to(0.5, { x: this.isHidden ? way : -way }));
      this.arrow.angle = this.isHidden ? -180 : 0;
    });
  }
}
