import { Component } from '#engine';
import { Scut } from '../../../core/net/Scut';

/** The player's own legion, and the way to all that its members do. */
export class associationShow extends Component {
  get_scene(): void {
    this.node.active = true;
    this.send2106();
  }

  send2106(): void {
    Scut.send({ ActionId: 2106 });
  }
}
