import { settings } from '../../settings';
import { state } from '../CommonData/state';
import { type ChatReplies, ErrorCode, type ReplyRecord } from '../records';
import { ServerClient } from './ServerClient';
import { isSessionLost } from './session';

class ChatClient extends ServerClient<ChatReplies> {
  /** The chat logs in again while this is false. */
  _isLogin = false;
  /** Another device of the player has come into the chat. */
  isElsewhere = false;

  /** What was said to one player is not for the next. */
  override leave(): void {
    super.leave();
    this._isLogin = false;
    this.isElsewhere = false;
    state._tmpMessage = undefined;
  }

  /** The log has it. */
  protected override tell(): void {}

  protected override onRefused({ ErrorCode: code }: ReplyRecord): void {
    if (isSessionLost(code)) this._isLogin = false;
    if (code === ErrorCode.loggedInElsewhere) this.isElsewhere = true;
  }
}

/** The client of the chat server. Nobody waits for its replies, so it has no indicator. */
export const Scut2 = new ChatClient({ server: 'chat', address: () => settings.chatServer, entry: 1004 });
