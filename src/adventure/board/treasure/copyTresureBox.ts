import { Component } from '#engine';
import type { TreasureReply } from '../../../core/records';

/** The treasure box of a board: items that help in the adventure. */
export class copyTresureBox extends Component {
  open(_reply: TreasureReply): void {
    this.node.active = true;
  }

  onClickClose(): void {
    this.node.active = false;
  }
}
