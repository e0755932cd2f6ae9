import { harmless, type RichText, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { ChatMessage } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { BoxRow } from './BoxRow';

type Line = Pick<ChatMessage, 'ChannelId' | 'Message'> & Partial<Pick<ChatMessage, 'Type'>>;

const SYSTEM = 1;

const CHANNELS: Partial<Record<number, TextKey>> = {
  [SYSTEM]: 'ChatRoom.ts2',
  2: 'ChatRoom.ts3',
  3: 'ChatRoom.ts4',
  6: 'ChatRoom.ts8',
};

/** "【世界】" and what somebody has said there, as rich text. */
export function chatLine(line: Line): string {
  const channel = CHANNELS[line.ChannelId];
  const name = channel && CommonData.replaceStr('<color=#81ff3d>{0}</c>', phrase(channel));
  return (name ? CommonData.replaceStr('【{0}】', name) : '') + richMessage(line);
}

/** Only the server's own texts can have colours. */
export function richMessage({ ChannelId, Type, Message }: Line): string {
  return ChannelId === SYSTEM || Type === 1 ? Message : harmless(Message);
}

/** A line of a chat: the channel, and what was said there. */
export class ChatInfoItem extends BoxRow<Line> {
  richText!: RichText;

  override initData(line: Line): void {
    this.richText.text = chatLine(line);
  }
}
