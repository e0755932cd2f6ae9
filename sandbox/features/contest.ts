import type { GoodsEntry } from '../../src/core/records';
import type { ContestReply, ContestRow } from '../../src/welfare/records';
import type { PlayerCall } from '../handlers';
import { table } from '../rows';
import type { Player, State } from '../state';
import { sendMail } from './mail';
import type { Viewer } from './neighbours';
import { findPerson } from './people';
import { hasRole, nextDay } from './person';
import { type Board, rankIn, ranking, scoreOf } from './rankings';
import { type Gifts, giftState } from './welfare-gifts';

declare module '../state' {
  interface Player {
    /** The contest of his first days. */
    contest: {
      /** The first of them. */
      begun: number;
      /** The one that is under way, and the days whose reward was taken. */
      day: number;
      claimed: number[];
    };
  }
}

export const newPlayer = () => ({ contest: { begun: 0, day: 0, claimed: [] } });

/** By the types of `rankActData`, from 1 on. */
const boards: readonly Board[] = ['adventure', 'power', 'mainCity', 'research', 'flowers'];

/** Those behind them get no prize. */
const lastRank = 20;

export function letTimePass(player: Player, time: number, state: State, language?: string): void {
  if (!hasRole(player)) return;
  const { contest, person } = player;
  contest.begun ||= person.day;
  const day = person.day - contest.begun + 1;
  // He keeps his rank also on days on which he is away.
  for (; contest.day < day; contest.day += 1) endDay({ player, time, state, language });
}

/** The prizes of a day come by mail. */
function endDay(viewer: Viewer): void {
  const { player, state, time } = viewer;
  const row = rowOf(player);
  const rank = row && rankIn(viewer, boardOf(row));
  if (!row || !rank || rank > lastRank) return;
  const goods = rank === 1 ? row.rank1 : rank <= 5 ? row.rank25 : rank <= 10 ? row.rank610 : row.rank1120;
  sendMail(state, player, time, {
    title: ['开服排名奖励', '開服排名獎勵', 'Your prize in the contest'],
    text: [
      `您在第${row.rowid}天的榜单中获得第${rank}名！`,
      `您在第${row.rowid}天的榜單中獲得第${rank}名！`,
      `You were number ${rank} on day ${row.rowid} of the contest!`,
    ],
    goods: JSON.parse(goods),
  });
}

export const contest: Gifts = {
  tab: 1,
  isOpen: ({ player }) => rowOf(player) !== undefined,
  states: ({ player }) => {
    const row = rowOf(player);
    if (!row) return [];
    const isMet = scoreOf(player, boardOf(row)) >= row.value;
    return [{ Id: row.rowid, State: giftState(isMet, player.contest.claimed.includes(row.rowid)) }];
  },
  take: ({ player }, Id) => {
    player.contest.claimed.push(Id);
    return JSON.parse(table('rankActData')[Id]!.goods) as GoodsEntry[];
  },
};

export function contestReply(call: PlayerCall): ContestReply {
  const { player, time } = call;
  const [gift] = contest.states(call);
  const row = rowOf(player);
  if (!gift || !row) return { Id: 0, Rank: lastRank + 1, State: 0, EndTimeStamp: 0 };
  const board = boardOf(row);
  const [first] = ranking(call, board);
  return {
    ...gift,
    Rank: Math.min(rankIn(call, board), lastRank + 1),
    Rank1: first && first.score > 0 ? winner(call, first.id) : undefined,
    EndTimeStamp: nextDay(time),
  };
}

function winner(call: PlayerCall, id: number): ContestReply['Rank1'] {
  const person = findPerson(call, id);
  if (!person) return;
  const { Name, Level, HeadId, HeadPic } = person;
  return { NickName: Name, Level, HeadId, HeadPic };
}

function rowOf({ contest }: Player): ContestRow | undefined {
  return table('rankActData')[contest.day];
}

function boardOf({ type }: ContestRow): Board {
  return boards[type - 1]!;
}
