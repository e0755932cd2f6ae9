import type { Overlay } from '../host';
import { Component } from '../tree/component';

/** Shows something of the place that the game runs in, over its node and above all that the game draws. */
export abstract class Overlaid<Kind extends Overlay> extends Component {
  protected overlay: Kind | null = null;

  /** Null where there is no screen. */
  protected abstract open(): Kind | null;

  override onEnable(): void {
    this.overlay = this.open();
    this.update();
  }

  override update(): void {
    this.overlay?.place(this.node.worldBox);
  }

  override onDisable(): void {
    this.overlay?.close();
    this.overlay = null;
  }
}
