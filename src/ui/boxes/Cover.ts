import { Component, screen } from '#engine';

/** Makes its node, mostly a landscape, as much larger as it takes to leave no edge of the screen bare. */
export class Cover extends Component {
  private stopListening = (): void => {};

  override onLoad(): void {
    this.fill();
    this.stopListening = screen.onResize(() => this.fill());
  }

  override onDestroy(): void {
    this.stopListening();
  }

  private fill(): void {
    const { node } = this;
    node.scale = Math.max(1, screen.width / node.width, screen.height / node.height);
  }
}
