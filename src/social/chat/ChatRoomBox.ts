import { type Button, type EditBox, type Label, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { ChatMessage } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { ListBox } from '../../ui/lists/ListBox';
import { Channel, say } from './chat-server';
import { restButton } from './rest-button';

declare module '../../core/panels' {
  interface Panels {
    ChatRoomBox: ChatRoomBox;
  }
}

/** What each tab shows. The first one has all messages. */
const ROOMS = [undefined, Channel.system, Channel.world, Channel.legion];

/** The older chat: lines without heads. */
export class ChatRoomBox extends ListBox<ChatMessage> {
  btn!: Button;
  edit!: EditBox;
  /** Where a message goes. */
  chatTypeLabel!: Label;

  private messages: readonly ChatMessage[] = [];
  private room: number | undefined;

  override onEnable(): void {
    super.onEnable();
    this.edit.text = '';
  }

  override initData(messages: readonly ChatMessage[]): void {
    this.messages = messages;
    super.initData(this.shown);
  }

  /** Shows other messages, the last ones first. */
  appendData(messages: readonly ChatMessage[]): void {
    this.messages = messages;
    this.reloadData(this.shown);
    this.scrollView.scrollToBottom(0.1);
  }

  private get shown(): readonly ChatMessage[] {
    const { messages, room } = this;
    return room === undefined ? messages : messages.filter(({ ChannelId }) => ChannelId === room);
  }

  onClickTable(_source: unknown, tab: string): void {
    AudioMng.running.playButton();
    this.room = ROOMS[Number(tab)];
    this.chatTypeLabel.text = phrase(this.channel === Channel.legion ? 'ChatRoom.ts4' : 'ChatRoom.ts3');
    this.reloadData(this.shown);
    this.scrollView.scrollToTop(0.1);
  }

  /** Nobody writes to the room of the system. */
  private get channel(): number {
    return this.room === Channel.legion ? Channel.legion : Channel.world;
  }

  onClickSend(): void {
    AudioMng.running.playButton();
    const { text } = this.edit;
    if (this.channel === Channel.legion && !CommonData._GroupId) toast(this, phrase('ChatRoom.ts12'));
    else if (text === '') toast(this, phrase('ChatRoom.ts6'));
    else restButton(this.btn, this.deliver(text));
  }

  private async deliver(text: string): Promise<void> {
    const problem = await say(this.channel, text);
    if (problem !== '') toast(scenes.running, problem);
  }
}
