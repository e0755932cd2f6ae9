import { chatLine, richMessage } from '../../ui/lists/ChatInfoItem';
import { Channel } from './chat-server';
import { MiddleChatInfo } from './MiddleChatInfo';

/** The chat of the blade arena. In place of a marquee it has a line with the newest message. */
export class BladeMiddleChatInfo extends MiddleChatInfo {
  protected override readonly channel = Channel.newsOfArena;

  protected override checkOrders(): void {}

  override update(): void {
    if (this.richText) this.richText.text = this.getShowMsg(1);
  }

  onClickLine(): void {
    this.openChat();
  }

  override getShowMsg(step: number): string {
    const { ticker } = this;
    if (ticker.length === 0) return '';
    if (ticker.length > 1) ticker.shift();
    this._index = (this._index + step) % ticker.length;
    const message = ticker[this._index]!;
    return message.ChannelId === Channel.system ? richMessage(message) : chatLine(message);
  }
}
