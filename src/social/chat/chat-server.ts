import { scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { LOST } from '../../core/net/codes';
import { Scut2 } from '../../core/net/Scut2';
import { type ChatMessage, ErrorCode, type ReplyRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { CharUtility, History, type StoredMessage } from './CharUtility';
import type { MiddleChatInfo } from './MiddleChatInfo';

/** How the chat server numbers its rooms, in requests and in messages. Two numbers only ask for what is new. */
export const Channel = { system: 1, world: 2, legion: 3, newsOfMenu: 4, newsOfArena: 5, private: 6 } as const;

/** The channel of each history, by its number. */
export const CHANNELS: readonly number[] = [Channel.system, Channel.world, Channel.legion, Channel.private];

/** The shortest address of a picture. */
const ADDRESS_LENGTH = 10;

/** The chat logs in anew by itself; the player has only to say it again. */
const OWN_TROUBLE: readonly number[] = [LOST, ErrorCode.notLoggedIn, ErrorCode.sessionLost];
const LOST_ON_THE_WAY = [
  '消息没有送达，请重新发送',
  '訊息沒有送達，請重新傳送',
  'Your message got lost. Please send it again',
] as const;

const news = new OneAtATime();

/** Which history keeps a message; -1 for channels that nobody writes to. */
export function getCharType({ ChannelId }: Pick<ChatMessage, 'ChannelId'>): number {
  return ChannelId < Channel.system ? History.system : CHANNELS.indexOf(ChannelId);
}

/** To be called every few seconds. What has got no answer yet is asked again instead. */
export function askForNews(Channel: number): void {
  if (news.isBusy) Scut2.Instance().goOn();
  else news.run(async () => receive(await Scut2.ask({ ActionId: 3002, Channel })));
}

/** Settles with the reason where the message has not got through, and with "" where it has. */
export async function say(Channel: number, text: string, ToUserId?: number): Promise<string> {
  const Content = Scut2.Utils.encodeUtf8(text);
  const reply = await Scut2.ask({ ActionId: 3001, Channel, Content, ToUserId });
  receive(reply);
  if (reply.ErrorCode === 0) return '';
  return OWN_TROUBLE.includes(reply.ErrorCode) ? phrase(LOST_ON_THE_WAY) : reply.ErrorInfo;
}

/** The server tells everything once. So it is stored, also when the scene that asked has ended. */
function receive({ ErrorCode: code, Data: messages }: ReplyRecord<ChatMessage[]>): void {
  if (code !== 0) return;
  // Servers spell the field in two ways.
  for (const message of messages) message.ToUserId ||= message.ToUserID ?? 0;
  const chats = scenes.running.getAllBelow<MiddleChatInfo>('MiddleChatInfo');
  for (const chat of chats) chat.updataMassageData(messages);
  for (const message of messages) {
    const history = getCharType(message);
    if (history < 0) continue;
    const stored = toStore(message);
    CharUtility.addCharType(history, stored, CommonData._UserId ?? 0);
    for (const chat of chats) chat.addNewCharMsg(stored);
  }
}

function toStore(message: ChatMessage): StoredMessage {
  const { UserId, HeadPic, Message } = message;
  return {
    ...message,
    HeadPic: HeadPic.length < ADDRESS_LENGTH ? null : HeadPic,
    Msg: Message,
    Time: CommonData.get_server_CurTime(),
    isSelf: UserId !== 0 && UserId === CommonData._UserId,
  };
}
