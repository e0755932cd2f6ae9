import { Component, screen } from '#engine';

/** The size of the smallest background of a town. */
const WIDTH = 1600;
const HEIGHT = 640;

/** Makes a town as much larger as it takes to leave no edge of the screen bare. Stands before the `Align`. */
export class TownFrame extends Component {
  private stopListening = (): void => {};

  override onLoad(): void {
    this.fill();
    this.stopListening = screen.onResize(() => this.fill());
  }

  override onDestroy(): void {
    this.stopListening();
  }

  private fill(): void {
    this.node.scale = Math.max(1, screen.width / WIDTH, screen.height / HEIGHT);
  }
}
