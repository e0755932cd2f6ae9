/*
 * Shows the chests and gives a promise that settles with the number of the tapped one. `initData`
 * resets what an earlier round left behind; a tap then locks the others, plays the opening and
 * ends the round after a second.
 */
import { animate, type Button, Component, type Node, Spine, stopMotions, to } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

declare module '../../../core/panels' {
  interface Panels {
    copyRandomBx: copyRandomBx;
  }
}

/** Some chests, of which the player opens one. */
export class copyRandomBx extends Component {
  /** Holds the chests. */
  bxContent!: Node;
  /** Keeps the others shut. */
  touchMask!: Node;

  private opened: (chest: string) => void = () => {};

  /** Gives the number of the chest. */
  initData(): Promise<string> {
    this.node.active = true;
    this.touchMask.active = false;
    for (const chest of this.bxContent.children) {
      // A fade still running from the last round would go on changing the opacity set below.
      stopMotions(chest);
      chest.opacity = 255;
      const skeleton = chest.need(Spine);
      // Speed 0 holds the animation at its start until a tap sets it to 1.
      skeleton.speed = 0;
      skeleton.play('animation');
    }
    return new Promise((opened) => {
      this.opened = opened;
    });
  }

  onClickBx({ node }: Button, chest: string): void {
    // Comes first, so that a second tap can't start another opening during the second of waiting.
    this.touchMask.active = true;
    AudioMng.running.playbxdl();
    node.need(Spine).speed = 1;
    for (const other of this.bxContent.children) {
      if (other !== node) animate(other, to(0.2, { opacity: 90 }));
    }
    this.after(1, () => {
      this.node.active = false;
      this.opened(chest);
    });
  }
}
