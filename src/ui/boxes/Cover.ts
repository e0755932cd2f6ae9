import { Component, screen } from '#engine';

/** Makes its node, mostly a landscape, as much larger as it takes to leave no edge of the screen bare. */
export class Cover extends Component {
  /** The size of the landscape, where it is not that of the node. */
  width = 0;
  height = 0;
  private stopListening = (): void => {};

  override onLoad(): void {
    this.fill();
    this.stopListening = screen.onResize(() => this.fill());
  }

  override onDestroy(): void {
    this.stopListening();
  }

  private fill(): void {
    const { width, height } = this.width > 0 ? this : this.node;
    this.node.scale = Math.max(1, screen.width / width, screen.height / height);
  }
}
