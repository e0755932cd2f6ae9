import { ErrorCode } from '../../src/core/records';
import { harmless } from '../../src/engine/text/markup';
import type { Words } from '../../src/texts/section';
import type { GameHandlers } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { postSystemMessage } from './chat';
import { give } from './goods';
import { hasRole, playerRecord } from './person';

/** What a new tribe begins with, beside its purse. Its monsters come with the first egg. */
const firstGoods = [
  { Id: 20101, Count: 5 },
  { Id: 20401, Count: 3 },
  { Id: 20501, Count: 1 },
  // Repairs the training camp.
  { Id: 800008, Count: 1 },
  // Two of a set, and food for them.
  { Id: 90121, Count: 1 },
  { Id: 90122, Count: 1 },
  { Id: 90211, Count: 2 },
  { Id: 90312, Count: 2 },
  { Id: 99611, Count: 2 },
];

export const game: GameHandlers = {
  1006: ({ fields, state, player, time }) => {
    createRole(state, player, fields.text('NickName').trim(), fields.number('HeadId'), time);
    return playerRecord(player, time);
  },

  /** A name that nobody has, unless all are taken. */
  1007: ({ state, random, language }) => {
    const pick = (words: readonly Words[]) => wordsIn(language, words[Math.floor(random() * words.length)]!);
    const taken = new Set(state.players.map((player) => player.person.NickName));
    let name = pick(firstWords) + pick(lastWords);
    for (let tries = 0; taken.has(name) && tries < 20; tries++) name = pick(firstWords) + pick(lastWords);
    return { Name: name };
  },
};

export function createRole(
  state: State,
  player: Player,
  name: string,
  adventurer: number,
  time: number,
): void {
  if (hasRole(player)) throw new Refusal('您已经有角色了', ErrorCode.hasRole);
  checkNewName(state, player, name);
  const row = table('BulidPlayerData').find((candidate) => candidate?.BId === adventurer);
  if (!row) throw new Refusal('没有这个角色');

  Object.assign(player.person, {
    NickName: name,
    HeadId: row.BId,
    AdvenId: row.BId,
    Sex: row.xb,
    RoleCTime: time,
  });
  give(state, player, firstGoods);
  const shown = harmless(name);
  postSystemMessage(state, player.serverId, time, [
    `欢迎${shown}来到部落！`,
    `歡迎${shown}來到部落！`,
    `Welcome to the tribes, ${shown}!`,
  ]);
}

const firstWords: readonly Words[] = [
  ['快乐', '快樂', 'Happy'],
  ['勇敢', '勇敢', 'Brave'],
  ['迷糊', '迷糊', 'Dizzy'],
  ['贪睡', '貪睡', 'Sleepy'],
  ['闪亮', '閃亮', 'Shiny'],
  ['神秘', '神秘', 'Misty'],
  ['淘气', '淘氣', 'Cheeky'],
  ['安静', '安靜', 'Calm'],
  ['威武', '威武', 'Mighty'],
  ['幸运', '幸運', 'Lucky'],
  ['爱笑', '愛笑', 'Merry'],
  ['远方', '遠方', 'Faraway'],
];
const lastWords: readonly Words[] = [
  ['小石头', '小石頭', 'Stone'],
  ['猎手', '獵手', 'Scout'],
  ['火把', '火把', 'Torch'],
  ['獠牙', '獠牙', 'Fang'],
  ['骨笛', '骨笛', 'Flute'],
  ['羽毛', '羽毛', 'Plume'],
  ['大脚印', '大腳印', 'Foot'],
  ['藤蔓', '藤蔓', 'Vine'],
  ['陶罐', '陶罐', 'Jar'],
  ['月牙', '月牙', 'Moon'],
  ['浆果', '漿果', 'Berry'],
  ['图腾', '圖騰', 'Totem'],
];

/** A name is good for one player of a server, who cannot take it twice either. */
export function checkNewName(state: State, { serverId }: Player, name: string): void {
  checkName(name);
  const tribes = state.players.filter((other) => other.serverId === serverId);
  const isTaken = tribes.some(({ person }) => person.NickName.toLowerCase() === name.toLowerCase());
  if (isTaken) throw new Refusal('昵称已被使用');
}

function checkName(name: string): void {
  if (!name) throw new Refusal('请输入昵称');
  demandFit(name, 12);
}

/** Names of all kinds have characters that show, and room for so many. */
export function demandFit(name: string, widest: number): void {
  if (/\p{C}/u.test(name)) throw new Refusal('名字含有不能使用的字符');
  if (widthOf(name) > widest) throw new Refusal('名字太长');
}

/** Two half-width characters take the room of a full-width one. */
export function widthOf(text: string): number {
  return [...text].reduce((sum, character) => sum + (character < '\u007f' ? 1 : 2), 0);
}
