import { Component, type RichText } from '#engine';
import type { StoredMessage } from './CharUtility';
import type { ChatBubble } from './ChatBubble';

/** What a row is higher than its words. */
const BESIDE_WORDS = 61;
const BESIDE_SYSTEM_WORDS = 10;

/** A message in a chat: the player's own on the right, those of others on the left, those of the system as a line. */
export class NewCharItem extends Component {
  selfCharNode!: ChatBubble;
  charNode!: ChatBubble;
  sysItem!: RichText;

  initData(message: StoredMessage): void {
    const isSystem = message.Type === 1;
    const bubble = message.isSelf ? this.selfCharNode : this.charNode;
    for (const one of [this.selfCharNode, this.charNode]) one.node.active = one === bubble && !isSystem;
    this.sysItem.node.active = isSystem;
    if (isSystem) {
      this.sysItem.text = message.Msg;
      this.node.height = this.sysItem.node.height + BESIDE_SYSTEM_WORDS;
    } else {
      bubble.initData(message);
      this.node.height = Math.max(this.node.height, bubble.msg.node.height + BESIDE_WORDS);
    }
  }
}
