import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { chatLine, richMessage } from '../../ui/lists/ChatInfoItem';
import { Channel } from './chat-server';
import { MiddleChatInfo } from './MiddleChatInfo';

/** The chat of the blade arena. In place of a marquee it has a line with the newest message. */
export class BladeMiddleChatInfo extends MiddleChatInfo {
  protected override readonly channel = Channel.newsOfArena;

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2250, (contacts) => {
      // The player may have left the page.
      if (this.running) this.open_newPrivateChat(contacts);
    });
  }

  protected override checkOrders(): void {}

  override update(): void {
    if (this.richText)
      this.richText.text = this.getShowMsg() || phrase(['点这里聊天', '點這裡聊天', 'Tap here to chat']);
  }

  onClickLine(): void {
    this.openChat(this.ticker.at(-1));
  }

  /** What was said before is forgotten. */
  override getShowMsg(): string {
    const { ticker } = this;
    ticker.splice(0, ticker.length - 1);
    const [newest] = ticker;
    if (!newest) return '';
    return newest.ChannelId === Channel.system ? richMessage(newest) : chatLine(newest);
  }
}
