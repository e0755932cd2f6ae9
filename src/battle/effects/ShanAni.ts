import { type Clips, Component } from '#engine';

/** The flash over the whole screen with which a star skill begins. */
export class ShanAni extends Component {
  ani!: Clips;

  startAni(): void {
    this.node.active = true;
    this.ani.play().then(() => {
      this.node.active = false;
    });
  }
}
