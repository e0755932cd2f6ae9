import { Component, type Node } from '#engine';
import { indicator } from '../../core/net/RequestIndicator';

/** Says that a list is on its way, from when its place shows until there is something in it, or no answer is awaited. */
export class Coming extends Component {
  content!: Node;
  words!: Node;

  private isAwaited = false;

  override onEnable(): void {
    this.isAwaited = true;
  }

  override update(): void {
    this.isAwaited &&= indicator.isWaiting && !this.content.children.some(({ active }) => active);
    this.words.active = this.isAwaited;
  }
}
