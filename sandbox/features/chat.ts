import type { ChatMessage } from '../../src/core/records';
import type { ChatEntryHandlers, ChatHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { State } from '../state';

declare module '../state' {
  interface State {
    messages: PostedMessage[];
  }
  interface Player {
    /** The last chat message that the player has fetched. */
    lastMessage: number;
  }
}

interface PostedMessage extends ChatMessage {
  serverId: number;
}

export const newState = () => ({ messages: [] });
export const newPlayer = () => ({ lastMessage: 0 });

const messagesKept = 50;
const chinaTime = 8 * 3600;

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
  /** What was said since the player asked last. */
  3002: ({ state, player }) => {
    const messages = state.messages.filter(
      (message) => message.serverId === player.serverId && message.Id > player.lastMessage,
    );
    player.lastMessage = messages.at(-1)?.Id ?? player.lastMessage;
    return messages.map(({ serverId, ...message }) => message);
  },
};

export function postSystemMessage(state: State, serverId: number, time: number, Message: string): void {
  state.messages.push({
    serverId,
    Id: ++state.lastId,
    ChannelId: 1,
    Type: 1,
    UserId: 0,
    ToUserId: 0,
    SenderName: '系统',
    AbbName: '',
    Level: 0,
    VipLv: 0,
    HeadId: 0,
    HeadPic: '',
    Message,
    SendTime: new Date((time + chinaTime) * 1000).toISOString().slice(0, 19).replace('T', ' '),
  });
  state.messages.splice(0, state.messages.length - messagesKept);
}
