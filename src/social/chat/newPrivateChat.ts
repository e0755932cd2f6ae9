import type { ChatContact } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { StoredMessage } from './CharUtility';
import type { charScrollLayer } from './charScrollLayer';
import type { LeftFriendChar } from './LeftFriendChar';

/** The private talks: whom the player has talked with, and what was said to one of them. */
export class newPrivateChat extends LayerCommon {
  contacts!: LeftFriendChar;
  charScrollLayer!: charScrollLayer;

  /** Shows who they are by now. */
  initData(contacts: readonly ChatContact[]): void {
    this.node.active = true;
    this.contacts.initData(contacts);
  }

  appendData(message: StoredMessage): void {
    const partner = this.contacts.getCurSelItem()?.UserId;
    if (partner === message.UserId || partner === message.ToUserId) this.charScrollLayer.addOneMsg(message);
  }
}
