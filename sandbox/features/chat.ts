import type { ChatMessage } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { fate } from '../fate';
import type { ChatEntryHandlers, ChatHandlers, PlayerCall } from '../handlers';
import { type Neighbour, neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal, wordsIn, wrongField } from '../protocol';
import type { Player, State } from '../state';
import { answers, legionTalks, type Talk, topicOf, welcome, worldTalks } from '../talk';
import { findMember, legionWith } from './memberships';
import { findNeighbour, lastSeen } from './neighbours';
import { findPerson } from './people';

declare module '../state' {
  interface State {
    /** What was said in public. */
    messages: Said[];
  }
  interface Player {
    /** The last of them that the player was told, and when he asked last. */
    lastMessage: number;
    lastNews: number;
    /** What was said to him in private, and he was not told yet. */
    letters: Said[];
    /** A neighbour has bidden him welcome. */
    isWelcome: boolean;
  }
}

interface Said {
  Id: number;
  /** A letter may arrive later. */
  time: number;
  ChannelId: number;
  /** Who can hear it in public. */
  room: string;
  /** A player or a neighbour, or 0. */
  from: number;
  to: number;
  /** Players speak for themselves, all others in the language of who listens. */
  words: string | Words;
}

export const newState = () => ({ messages: [] });
export const newPlayer = () => ({ lastMessage: 0, lastNews: 0, letters: [], isWelcome: false });

const Channel = { system: 1, world: 2, legion: 3, private: 6 } as const;

const messagesKept = 50;
const lettersKept = 25;
const chinaTime = 8 * 3600;

export const chatEntry: ChatEntryHandlers = {
  /** The request proves nothing, so it is good only for somebody who is in the game right now. */
  1004: ({ fields, state, sessions }) => {
    const id = fields.number('UserId');
    const player = findPlayer(state, id);
    if (player?.serverId !== fields.number('ServerId') || !sessions.game.has(id))
      throw new Refusal('请先进入游戏');
    return sessions.chat.start(id);
  },
};

export const chat: ChatHandlers = {
  /** Says something, and tells what is new. */
  3001: (call) => {
    const { fields, state, player, time } = call;
    const ChannelId = fields.number('Channel');
    const words = fields.text('Content');
    if (words === '') throw new Refusal('发送内容不能为空');
    if (ChannelId === Channel.private) write(call, fields.number('ToUserId'), words);
    else post(state, { time, ChannelId, room: roomFor(player, ChannelId), from: player.id, to: 0, words });
    return news(call);
  },

  /** What was said since the player asked last. */
  3002: (call) => news(call),
};

/** Names in it go through `harmless`. */
export function postSystemMessage(state: State, serverId: number, time: number, words: Words): void {
  post(state, { time, ChannelId: Channel.system, room: worldRoom(serverId), from: 0, to: 0, words });
}

function post(state: State, message: Omit<Said, 'Id'>): void {
  state.messages.push({ Id: ++state.lastId, ...message });
  state.messages.splice(0, state.messages.length - messagesKept);
}

function roomFor({ serverId, person }: Player, ChannelId: number): string {
  if (ChannelId === Channel.world) return worldRoom(serverId);
  if (ChannelId !== Channel.legion) throw wrongField('Channel');
  if (!person.GroupId) throw new Refusal('请先加入兵团');
  return legionRoom(serverId, person.GroupId);
}

const worldRoom = (serverId: number): string => `world ${serverId}`;
const legionRoom = (serverId: number, legion: number): string => `legion ${serverId} ${legion}`;

// Letters

function write(call: PlayerCall, to: number, words: string): void {
  const { state, player, time } = call;
  if (!findPerson(call, to)) throw new Refusal('玩家不存在');
  const letter = newLetter(state, time, player.id, to, words);
  deliver(player, letter);
  const other = findPlayer(state, to);
  if (other && other !== player) deliver(other, letter);
  const neighbour = findNeighbour(to);
  if (neighbour) answer(call, neighbour, words);
}

function newLetter(state: State, time: number, from: number, to: number, words: Said['words']): Said {
  return { Id: ++state.lastId, time, ChannelId: Channel.private, room: '', from, to, words };
}

/** Of each sender, the latest letters wait for their receiver. */
function deliver(receiver: Player, letter: Said): void {
  receiver.letters.push(letter);
  const same = receiver.letters.filter(({ from }) => from === letter.from);
  if (same.length > lettersKept) receiver.letters.splice(receiver.letters.indexOf(same[0]!), 1);
}

/** Neighbours take a moment to write. Who is away answers when he is back. */
function answer({ state, player, time: now }: PlayerCall, neighbour: Neighbour, words: string): void {
  const { id, mood, isGone } = neighbour;
  if (isGone || player.letters.some(({ from }) => from === id)) return;
  const choice = answers[mood][topicOf(words)];
  let time = now + 5 + Math.floor(8 * fate('moment', id, now));
  while (lastSeen(neighbour, time) < time) time += 300;
  const own = choice[Math.floor(choice.length * fate('answer', id, now))]!;
  deliver(player, newLetter(state, time, id, player.id, own));
}

/** A kind neighbour is the first to write to whoever has found his way. */
function bidWelcome({ state, player, time }: PlayerCall): void {
  if (player.isWelcome || !player.tutorial.done) return;
  player.isWelcome = true;
  const kind = latest(
    neighbours.filter(({ mood }) => mood === 'kind'),
    time,
  )[0]!;
  deliver(player, newLetter(state, time, kind.id, player.id, welcome));
}

// News

function news(call: PlayerCall): ChatMessage[] {
  const { state, player, time } = call;
  bidWelcome(call);
  const rooms = [worldRoom(player.serverId), legionRoom(player.serverId, player.person.GroupId)];
  const posted = state.messages.filter(({ Id, room }) => Id > player.lastMessage && rooms.includes(room));
  const letters = player.letters.filter((letter) => letter.time <= time);
  const heard = [...posted, ...letters, ...smallTalk(call)];
  player.lastMessage = state.messages.at(-1)?.Id ?? player.lastMessage;
  player.lastNews = time;
  player.letters = player.letters.filter((letter) => !letters.includes(letter));
  return heard
    .sort((one, other) => one.time - other.time || one.Id - other.Id)
    .map((message) => messageOf(call, message));
}

function messageOf(call: PlayerCall, { Id, time, ChannelId, from, to, words }: Said): ChatMessage {
  const speaker = findPerson(call, from);
  return {
    Id,
    ChannelId,
    Type: speaker ? 0 : 1,
    UserId: from,
    ToUserId: to,
    SenderName: speaker?.Name ?? '',
    AbbName: speaker?.AbbName ?? '',
    Level: speaker?.Level ?? 0,
    VipLv: speaker?.VipLv ?? 0,
    HeadId: speaker?.HeadId ?? 0,
    HeadPic: speaker?.HeadPic ?? '',
    Message: typeof words === 'string' ? words : wordsIn(call.language, words),
    SendTime: new Date((time + chinaTime) * 1000).toISOString().slice(0, 19).replace('T', ' '),
  };
}

/** What neighbours have said among themselves since the player asked last, at most an hour ago. */
function smallTalk(call: PlayerCall): Said[] {
  const { state, player, time } = call;
  const since = Math.max(player.lastNews, time - 3600);
  const legion = legionWith(call, player.id);
  const members = neighbours.filter(({ id }) => legion && findMember(legion, id));
  const inWorld = talkAmong(neighbours, worldTalks, 600, since, time);
  const inLegion = legion ? talkAmong(members, legionTalks, 1800, since, time) : [];
  const say = (ChannelId: number) => (line: Spoken) => ({
    Id: ++state.lastId,
    ChannelId,
    room: '',
    to: 0,
    ...line,
  });
  return [...inWorld.map(say(Channel.world)), ...inLegion.map(say(Channel.legion))];
}

type Spoken = Pick<Said, 'time' | 'from' | 'words'>;

const secondsToReply = 20;

/** They begin to talk once in so many seconds. Everybody hears the same. */
function talkAmong(
  members: readonly Neighbour[],
  talks: readonly Talk[],
  seconds: number,
  since: number,
  now: number,
): Spoken[] {
  const heard: Spoken[] = [];
  for (let turn = Math.floor(since / seconds); turn * seconds <= now; turn += 1) {
    const start = Math.floor((turn + 0.8 * fate('talk', seconds, turn)) * seconds);
    const talk = talks[turn % talks.length]!;
    // Young legions may have too few members for it.
    if (talk.some(([who]) => who >= members.length)) continue;
    const lines = talk.map(([who, ...words], index) => ({
      who,
      words,
      time: start + index * secondsToReply,
    }));
    const due = lines.filter(({ time }) => time > since && time <= now);
    const speakers = due.length > 0 ? latest(members, start) : [];
    heard.push(...due.map(({ who, words, time }) => ({ time, words, from: speakers[who]!.id })));
  }
  return heard;
}

/** Those who are in the game at a moment come first. */
function latest(members: readonly Neighbour[], time: number): Neighbour[] {
  const order = new Map(members.map((one) => [one, lastSeen(one, time) + fate('order', one.id, time)]));
  return members.toSorted((one, other) => order.get(other)! - order.get(one)!);
}
