import type { ChatMessage } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { dateText } from '../dates';
import type { ChatEntryHandlers, ChatHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn, wrongField } from '../protocol';
import type { Player, State } from '../state';

declare module '../state' {
  interface State {
    /** What was said in the public rooms. */
    messages: PostedMessage[];
  }
  interface Player {
    /** The last of them that the player was told. */
    lastMessage: number;
    /** What was said to him in private, and he was not told yet. */
    letters: PostedMessage[];
  }
}

/** The world speaks to everybody in his language, players in their own. */
type Spoken = string | Words;

interface PostedMessage extends Omit<ChatMessage, 'Message'> {
  /** Who can hear it, of all on the server: the members of a legion, or everybody with 0. */
  serverId: number;
  legion: number;
  Message: Spoken;
}

export const newState = () => ({ messages: [] });
export const newPlayer = () => ({ lastMessage: 0, letters: [] });

const Channel = { system: 1, world: 2, legion: 3, private: 6 } as const;

const messagesKept = 50;
const lettersKept = 25;

export const chatEntry: ChatEntryHandlers = {
  /** The request proves nothing, so it is good only for somebody who is in the game right now. */
  1004: ({ fields, state, sessions }) => {
    const id = fields.number('UserId');
    const player = state.players.find((candidate) => candidate.id === id);
    if (player?.serverId !== fields.number('ServerId') || !sessions.game.has(id))
      throw new Refusal('请先进入游戏');
    return sessions.chat.start(id);
  },
};

export const chat: ChatHandlers = {
  /** Says something in the world, in the legion or in private, and hears what is new. */
  3001: (call) => {
    const { fields, state, player, time } = call;
    const ChannelId = fields.number('Channel');
    const Message = fields.text('Content');
    if (Message === '') throw new Refusal('发送内容不能为空');
    const message = newMessage(state, player.serverId, time, { ...speaker(player), ChannelId, Message });
    if (ChannelId === Channel.world) post(state, message);
    else if (ChannelId === Channel.legion) {
      const { GroupId } = player.person;
      if (!GroupId) throw new Refusal('请先加入兵团');
      post(state, { ...message, legion: GroupId });
    } else if (ChannelId === Channel.private) {
      const other = state.players.find(({ id }) => id === fields.number('ToUserId'));
      if (!other) throw new Refusal('玩家不存在');
      for (const one of new Set([player, other])) deliver(one, { ...message, ToUserId: other.id });
    } else throw wrongField('Channel');
    return news(call);
  },

  /** What was said since the player asked last. */
  3002: (call) => news(call),
};

function news({ state, player, language }: PlayerCall): ChatMessage[] {
  const isHeard = ({ Id, serverId, legion }: PostedMessage) =>
    Id > player.lastMessage &&
    serverId === player.serverId &&
    (legion === 0 || legion === player.person.GroupId);
  const heard = [...state.messages.filter(isHeard), ...player.letters.splice(0)];
  player.lastMessage = state.messages.at(-1)?.Id ?? player.lastMessage;
  return heard
    .sort((one, other) => one.Id - other.Id)
    .map(({ serverId, legion, Message, ...message }) => ({
      ...message,
      Message: inWords(Message, language),
    }));
}

function inWords(text: Spoken, language?: string): string {
  return typeof text === 'string' ? text : wordsIn(language, text);
}

/** Names in it go through `harmless`. */
export function postSystemMessage(state: State, serverId: number, time: number, Message: Words): void {
  post(state, newMessage(state, serverId, time, { ChannelId: Channel.system, Type: 1, Message }));
}

function newMessage(
  state: State,
  serverId: number,
  time: number,
  content: Partial<PostedMessage>,
): PostedMessage {
  return {
    serverId,
    legion: 0,
    Id: ++state.lastId,
    ChannelId: Channel.world,
    Type: 0,
    UserId: 0,
    ToUserId: 0,
    SenderName: '',
    AbbName: '',
    Level: 0,
    VipLv: 0,
    HeadId: 0,
    HeadPic: '',
    Message: '',
    SendTime: dateText(time),
    ...content,
  };
}

function speaker({ id, person }: Player): Partial<PostedMessage> {
  const { NickName, Level, VipLv, HeadId, HeadPic } = person;
  return { UserId: id, SenderName: NickName, Level, VipLv, HeadId, HeadPic };
}

function post(state: State, message: PostedMessage): void {
  state.messages.push(message);
  state.messages.splice(0, state.messages.length - messagesKept);
}

/** Of each sender, the latest letters wait for their receiver. */
function deliver(receiver: Player, letter: PostedMessage): void {
  receiver.letters.push(letter);
  const same = receiver.letters.filter(({ UserId }) => UserId === letter.UserId);
  if (same.length > lettersKept) receiver.letters.splice(receiver.letters.indexOf(same[0]!), 1);
}
