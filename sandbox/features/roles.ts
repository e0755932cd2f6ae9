import { ErrorCode } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { postSystemMessage } from './chat';
import { give } from './goods';
import { hasRole, playerRecord } from './person';

/** What a new tribe begins with, beside its purse. */
const firstGoods = [
  { Id: 7110001, Count: 1 },
  { Id: 7110002, Count: 1 },
  { Id: 7110003, Count: 1 },
  { Id: 7110009, Count: 1 },
  { Id: 7110013, Count: 1 },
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
  1007: ({ state, random }) => {
    const pick = (words: readonly string[]) => words[Math.floor(random() * words.length)];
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
  checkName(name);
  const neighbours = state.players.filter((other) => other.serverId === player.serverId);
  const taken = neighbours.some(({ person }) => person.NickName.toLowerCase() === name.toLowerCase());
  if (taken) throw new Refusal('昵称已被使用');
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
  postSystemMessage(state, player.serverId, time, `欢迎${name}来到部落！`);
}

const firstWords = [
  '快乐',
  '勇敢',
  '迷糊',
  '贪睡',
  '闪亮',
  '神秘',
  '淘气',
  '安静',
  '威武',
  '幸运',
  '爱笑',
  '远方',
];
const lastWords = [
  '小石头',
  '猎手',
  '火把',
  '獠牙',
  '骨笛',
  '羽毛',
  '大脚印',
  '藤蔓',
  '陶罐',
  '月牙',
  '浆果',
  '图腾',
];

/** Two half-width characters take the room of a full-width one; six of those fit. */
function checkName(name: string): void {
  if (!name) throw new Refusal('请输入昵称');
  if (/\p{C}/u.test(name)) throw new Refusal('昵称含有不能使用的字符');
  const width = [...name].reduce((sum, character) => sum + (character < '\u007f' ? 1 : 2), 0);
  if (width > 12) throw new Refusal('昵称太长');
}
