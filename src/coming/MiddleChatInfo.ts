import type { Component, Node } from '#engine';
import type { ContactRecord } from '../home/menu/records';

/** The chat on the main menu. */
export interface MiddleChatInfo extends Component {
  chatRoomNode: Node;
  onClickOpen(tab?: number): void;
  open_newPrivateChat(contacts: ContactRecord[]): void;
}
