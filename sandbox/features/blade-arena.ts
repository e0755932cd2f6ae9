import type { BladeRival } from '../../src/arena/blade/records';
import type { BattleResultReply, GoodsEntry, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { allRows } from '../rows';
import type { Player, State } from '../state';
import type { Arena } from './arenas';
import {
  bladePower,
  bladeRecord,
  bladeUnits,
  climb,
  defendersOf,
  fileFight,
  join,
  placeOf,
  rivalsAround,
} from './blade-ladder';
import { purchasePrice } from './exchange';
import { give, pay } from './goods';
import { sendMail } from './mail';
import { nextNight, nightOf } from './nights';
import { duel, meet } from './opponents';
import { playerRecord } from './person';
import { chosenTeam } from './teams';
import { petRecords } from './totems';

declare module '../state' {
  interface Player {
    bladeDay: {
      /** Tries used and bought on `day`. */
      used: number;
      bought: number;
      day: number;
      /** Who is being fought. */
      rival: number;
      /** The last night that was paid; null before his first visit. */
      night: number | null;
    };
  }
}

export const newPlayer = (): Pick<Player, 'bladeDay'> => ({
  bladeDay: { used: 0, bought: 0, day: 0, rival: 0, night: null },
});

const triesOfDay = 5;
const purchasesOfDay = 10;

const coins = { victory: 20, sweep: 10 };

export const game: GameHandlers = {
  2237: (call) => {
    const { player, time } = call;
    const { bladeDay, blade } = player;
    bladeDay.night ??= nightOf(time);
    join(call);
    return {
      Player: playerRecord(player, time),
      Rank: placeOf(call),
      WinNum: blade.streak,
      CE: bladePower(call, player.id),
      SendRewardTimeStamp: nextNight(time),
      LeftCount: triesLeft(player),
      MaxCount: triesOfDay + bladeDay.bought,
      BuyCount: bladeDay.bought,
      Items: rivalsAround(call).map((id) => rivalRecord(call, id)),
    };
  },

  /** The end of a fight. One that was broken off costs no try. */
  2241: (call) => {
    const { fields, player } = call;
    const rival = fields.number('Id');
    if (!rival || player.bladeDay.rival !== rival) throw new Refusal('战斗已经结束');
    player.bladeDay.rival = 0;
    return finish(call, rival, fields.number('Result') === 1, coins.victory);
  },
};

export const deeds: DeedCounters = {
  2241: (fields) => ({ victories: Number(fields.number('Result') === 1) }),
};

/** What it answers to the requests that all arenas share. */
export const bladeArena: Arena = {
  meet: (call) => {
    const rival = demandRival(call);
    return {
      ...meet(call, rival),
      saveList: defendersOf(call.player).map(({ Id }) => Id),
      Items: bladeUnits(call, rival.UserId),
      RivalCE: rival.RivalCE,
      BattleId: rival.UserId,
    };
  },

  fight: (call) => {
    const { fields, player } = call;
    const rival = demandRival(call);
    if (fields.number('BattleId') !== rival.UserId) throw new Refusal('战斗已经结束');
    const battle = duel(call, rival, chosenTeam(player, fields.numbers('MIds')));
    player.bladeDay.rival = rival.UserId;
    return { ...battle, RoundItems: [{ Items: bladeUnits(call, rival.UserId) }], PVPId: rival.UserId };
  },

  showTeam: ({ player }) => ({
    pets: petRecords(player),
    saveList: defendersOf(player).map(({ Id }) => Id),
  }),

  saveTeam: ({ fields, player }) => {
    player.blade.defenders = chosenTeam(player, fields.numbers('MIds')).map(({ Id }) => Id);
    return null;
  },
};

/** Beats the rival `Id`, who stands behind the player, without a battle. */
export function sweepRival(call: PlayerCall): BattleResultReply {
  const { UserId } = demandRival(call);
  if (placeOf(call, UserId) < placeOf(call)) throw new Refusal(movedOn);
  return finish(call, UserId, true, coins.sweep);
}

/** One more try today. */
export function buyBladeTry(player: Player): { LeftCount: number } {
  const { bladeDay } = player;
  if (bladeDay.bought >= purchasesOfDay) throw new Refusal('今日购买次数已用完');
  pay(player, { Money: purchasePrice('Daofengshangmorengoumaicishuxiaohao', bladeDay.bought + 1) });
  bladeDay.bought += 1;
  return { LeftCount: triesLeft(player) };
}

export function letTimePass(player: Player, time: number, state: State, language?: string): void {
  const { bladeDay, person } = player;
  if (bladeDay.day !== person.day) Object.assign(bladeDay, { day: person.day, used: 0, bought: 0 });
  if (bladeDay.night === null) return;
  const nights = nightOf(time) - bladeDay.night;
  if (nights <= 0) return;
  bladeDay.night = nightOf(time);
  const place = placeOf({ state, player, time, language });
  sendMail(state, player, time, {
    title: ['刀锋竞技场每日奖励', '刀鋒競技場每日獎勵', 'Your reward from the blade arena'],
    text: [
      `您在刀锋竞技场排名第${place}。名次越高，奖励越多。`,
      `您在刀鋒競技場排名第${place}。名次越高，獎勵越多。`,
      `You hold place ${place} in the blade arena. The higher you climb, the more it pays.`,
    ],
    goods: payOf(place).map(({ Id, Count }) => ({ Id, Count: nights * Count })),
  });
}

function payOf(place: number): GoodsEntry[] {
  const row = allRows('bladeRankData').find(({ sRank, eRank }) => sRank <= place && place <= eRank);
  return row ? JSON.parse(row.content) : [];
}

function triesLeft({ bladeDay: { used, bought } }: Player): number {
  return triesOfDay + bought - used;
}

const movedOn = [
  '对手的名次已经变化，请重新选择对手',
  '對手的名次已經變化，請重新選擇對手',
  'Your rival has moved to another place. Choose again',
] as const;

function demandRival(call: PlayerCall): RivalRecord {
  const { fields, player } = call;
  const id = fields.number('Id');
  if (id === player.id || !placeOf(call, id)) throw new Refusal('玩家不存在');
  if (triesLeft(player) <= 0) throw new Refusal('今日挑战次数已用完');
  return bladeRecord(call, id);
}

function rivalRecord(call: PlayerCall, id: number): BladeRival {
  const { UserId, Name, RivalCE, Level, HeadId, HeadPic } = bladeRecord(call, id);
  return { UserId, Name, CE: RivalCE, Rank: placeOf(call, id), Level, HeadId, HeadPic };
}

/** What a fight has brought. The loser hears of it too. */
function finish(call: PlayerCall, rival: number, isWon: boolean, Count: number): BattleResultReply {
  const { state, player, time } = call;
  const BeforeRank = placeOf(call);
  player.bladeDay.used += 1;
  player.blade.streak = isWon ? player.blade.streak + 1 : 0;
  const places = isWon ? climb(call, player.id, rival) : 0;
  fileFight(player, { rival, isWon, places });
  const loser = findPlayer(call.state, rival);
  if (loser) fileFight(loser, { rival: player.id, isWon: !isWon, places: places > 0 ? -1 : 0 });
  const GetGoods = isWon ? [{ Id: ItemId.bladeCoins, Count }] : [];
  give(state, player, GetGoods);
  return { player: playerRecord(player, time), BeforeRank, EndRank: placeOf(call), GetGoods };
}
