import type { Component, Node } from '#engine';
import type { ChatContact } from '../core/records';

/** The chat on the main menu. */
export interface MiddleChatInfo extends Component {
  chatRoomNode: Node;
  onClickOpen(tab?: number): void;
  open_newPrivateChat(contacts: ChatContact[]): void;
}
