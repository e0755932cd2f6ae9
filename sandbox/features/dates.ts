import type { DateFriend, DatesReply, FriendRecord, GoodsEntry, RedItems } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wrongField } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { friendHome, speedUpFriend } from './friend-homes';
import { bothSidesOf, demandFriend, type Friendship, growCloser } from './friendships';
import { give, pay } from './goods';
import { adventurerOf, findPerson } from './people';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    dates: {
      /** Those begun today. */
      count: number;
      day: number;
      /** The last one, until its presents are collected. */
      current: { friend: number; kind: number; end: number } | null;
    };
  }
}

export const newPlayer = () => ({ dates: { count: 0, day: 0, current: null } });

const datesADay = 6;
const onlineSeconds = 300;

export const game: GameHandlers = {
  /** Begins a date of the kind `Type` with the friend `Id`. */
  2043: (call) => {
    const { fields, state, player, time } = call;
    const { dates } = player;
    const friend = demandFriend(player, fields.number('Id'));
    const kind = table('YuehuiData')[fields.number('Type')];
    if (!kind) throw wrongField('Type');
    if (dates.current) throw new Refusal('每次只能和一个好友约会');
    if (dates.count >= datesADay) throw new Refusal('约会次数已用完');
    if (friend.close < kind.close) throw new Refusal('亲密度不足');
    pay(player, { FriendlyValue: kind.CostFV });
    dates.count += 1;
    dates.current = { friend: friend.id, kind: kind.Id, end: time + 60 * kind.tim };
    for (const friendship of bothSidesOf(state, player, friend.id)) friendship.dates += 1;
    growCloser(state, player, friend.id, JSON.parse(kind.cfg)[2]);
    return { ...datesReply(call), ...dateWith(player, friend.id, time) };
  },

  /** Whom the player can meet; with `Id` the town of that friend. */
  2045: (call) => (call.fields.has('Id') ? friendHome(call) : datesReply(call)),

  /** Collects what a date has brought; with `Id` that friend gets help with his construction. */
  2047: (call) => {
    const { fields, state, player, time } = call;
    if (fields.has('Id')) return speedUpFriend(call);
    const goods = presents(player, time);
    if (goods.length === 0) throw new Refusal('没有可以领取的奖励');
    player.dates.current = null;
    give(state, player, goods);
    return null;
  },
};

export function letTimePass({ dates, person }: Player): void {
  if (dates.day === person.day) return;
  dates.day = person.day;
  dates.count = 0;
}

export const redDots = ({ player, time }: PlayerCall): Partial<RedItems> => ({
  FriendRed: presents(player, time).length > 0,
});

/** What a date that is over has brought. */
export function presents({ dates: { current } }: Player, time: number): GoodsEntry[] {
  if (!current || current.end > time) return [];
  const goods: { id: number; count: number }[] = JSON.parse(table('YuehuiData')[current.kind]!.Reward);
  return goods.map(({ id, count }) => ({ Id: id, Count: count }));
}

/** What a friend's record tells of dates with him. */
export function dateWith(
  { dates: { current } }: Player,
  friend: number,
  time: number,
): Pick<FriendRecord, 'DateId' | 'LeftTime' | 'IsDate'> {
  const isUnderWay = current?.friend === friend && current.end > time;
  return {
    DateId: isUnderWay ? current.kind : 0,
    LeftTime: isUnderWay ? current.end - time : 0,
    IsDate: current ? 0 : 1,
  };
}

function datesReply(call: PlayerCall): DatesReply {
  const { player, time } = call;
  const { count, current } = player.dates;
  const GetGoods = presents(player, time);
  return {
    DateCount: count,
    Items: player.friends.all.flatMap((friend) => dateFriend(call, friend)),
    GetGoods,
    LeftTimeStamp: current && current.end > time ? current.end : 0,
    Player: playerRecord(player, time),
    ...looksOf(call, current?.friend ?? 0),
    IsReward: GetGoods.length > 0,
  };
}

function dateFriend(call: PlayerCall, { id, close, dates }: Friendship): DateFriend[] {
  const person = findPerson(call, id);
  if (!person) return [];
  const { Name, VipLv, HeadId, HeadPic, EndAccessTime } = person;
  const isOnline = call.time - EndAccessTime < onlineSeconds;
  return [
    {
      UserId: id,
      Name,
      DateCount: dates,
      Close: close,
      VIPLv: VipLv,
      HeadId,
      HeadPic,
      EndAccessTime: isOnline ? 0 : EndAccessTime,
      ...looksOf(call, id),
    },
  ];
}

function looksOf({ state }: PlayerCall, id: number): Pick<DateFriend, 'Sex' | 'AdvenId'> {
  const AdvenId = adventurerOf(state, id);
  return { AdvenId, Sex: table('BulidPlayerData')[AdvenId]?.xb ?? 0 };
}
