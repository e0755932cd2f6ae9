import { Component, ScrollView } from '#engine';

/** Leaves the scroll view of its node to code: the player cannot move it. */
export class svCancelTouch extends Component {
  override onEnable(): void {
    this.node.need(ScrollView).draggable = false;
  }
}
