import { harmless, type RichText, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { ChatMessage } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { BoxRow } from './BoxRow';

type Line = Pick<ChatMessage, 'ChannelId' | 'Message'>;

const SYSTEM = 1;

const CHANNELS: Partial<Record<number, TextKey>> = {
  [SYSTEM]: 'ChatRoom.ts2',
  2: 'ChatRoom.ts3',
  3: 'ChatRoom.ts4',
};

/** A line of a chat: the channel, and what somebody has written there. */
export class ChatInfoItem extends BoxRow<Line> {
  richText!: RichText;

  override initData({ ChannelId, Message }: Line): void {
    const channel = CHANNELS[ChannelId];
    const name = channel && CommonData.replaceStr('<color=#81ff3d>{0}</c>', phrase(channel));
    const head = name ? CommonData.replaceStr('【{0}】', name) : '';
    // Only the server's own texts can have colours.
    this.richText.text = head + (ChannelId === SYSTEM ? Message : harmless(Message));
  }
}
