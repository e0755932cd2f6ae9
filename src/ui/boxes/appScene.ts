import { Component } from '#engine';

/** Keeps touches that begin or end on its node from all that lies behind it. */
export class appScene extends Component {
  override onLoad(): void {
    this.node.on('touchStart', (touch) => touch.stop());
    this.node.on('touchEnd', (touch) => touch.stop());
  }
}
