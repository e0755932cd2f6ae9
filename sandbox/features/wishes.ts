import type { WishesReply, WishFragment, WishRecord } from '../../src/social/older/wishes/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { first, needed } from './fragment-stacks';
import { demandFriend, findFriend } from './friendships';
import { give, takeItems } from './goods';
import { findPerson } from './people';

declare module '../state' {
  interface Player {
    wishes: {
      /** The fragments that the player wishes for, and how many he has been given on `day`. */
      own: number;
      received: number;
      day: number;
      /** The friends whose wishes of that day he has helped with. */
      helped: number[];
    };
  }
}

export const newPlayer = () => ({ wishes: { own: 0, received: 0, day: 0, helped: [] } });

/** So many fragments a wish is for, by the monster's rarity. */
const asked = [4, 3, 2, 1];
const thanks = [{ Id: 10008, Count: 20 }];

/** Wishes last for a day. */
function wishesOf({ player }: PlayerCall) {
  const { wishes, person } = player;
  if (wishes.day !== person.day) Object.assign(wishes, { day: person.day, own: 0, received: 0, helped: [] });
  return wishes;
}

/** The wish of today can still be made. */
export const redDots = (call: PlayerCall) => ({ Wish: wishesOf(call).own === 0 });

/** What the player can wish for. */
export function wishOffers({ player }: PlayerCall): WishFragment[] {
  return kinds().map(({ Id, pro }, index) => ({
    DebrisId: first + Id,
    Pro: pro,
    Count: countOf(player.bag.items, first + Id),
    NeedCount: needed[pro]!,
    IsWishWeek: index === player.person.day % kinds().length ? 1 : 0,
  }));
}

/** A friend who comes by helps at once. */
export function makeWish(call: PlayerCall): null {
  const { fields, state, player } = call;
  const wishes = wishesOf(call);
  const row = kinds().find(({ Id }) => first + Id === fields.number('DebrisId'));
  if (!row) throw new Refusal('无此物品');
  if (wishes.own) throw new Refusal('今天已经领取过了');
  wishes.own = first + row.Id;
  if (player.friends.all.length > 0) {
    wishes.received = 1;
    give(state, player, [{ Id: wishes.own, Count: 1 }]);
  }
  return null;
}

export const game: GameHandlers = {
  2088: (call) => reply(call),

  /** Gives a fragment to the friend `FriendId`. */
  2089: (call) => {
    const { fields, state, player } = call;
    const friend = demandFriend(player, fields.number('FriendId'));
    const wishes = wishesOf(call);
    if (wishes.helped.includes(friend.id)) throw new Refusal('今天已经领取过了');
    takeItems(player, [{ Id: wishOf(call, friend.id), Count: 1 }]);
    wishes.helped.push(friend.id);
    friend.close += 5;
    give(state, player, thanks);
    return reply(call);
  },
};

function reply(call: PlayerCall): WishesReply {
  const wishes = wishesOf(call);
  const { player } = call;
  const friends = player.friends.all.flatMap(({ id }) => record(call, id, wishOf(call, id)));
  const own = wishes.own ? record(call, player.id, wishes.own) : [];
  return { FriendWishItem: [...own, ...friends], WishGiveCount: wishes.own ? 1 : 0 };
}

function record(call: PlayerCall, id: number, DebrisId: number): WishRecord[] {
  const { player } = call;
  const isOwn = id === player.id;
  const { wishes, person, bag } = player;
  const someone = isOwn ? { ...person, Name: person.NickName } : findPerson(call, id);
  const row = table('MonsterData')[DebrisId - first];
  if (!someone || !row) return [];
  const OwnerNum = countOf(bag.items, DebrisId);
  const hasHelped = wishes.helped.includes(id);
  const NeedNum = asked[row.pro]!;
  const CurNum = isOwn ? wishes.received : Math.min(NeedNum, hasHelped ? 1 : 0);
  const { Name, HeadId, HeadPic } = someone;
  return [
    {
      Id: id,
      Name,
      HeadId,
      HeadPic,
      Close: findFriend(player, id)?.close ?? 0,
      WishItem: [
        {
          Id: DebrisId,
          DebrisId,
          OwnerNum,
          IsGive: hasHelped,
          IsHave: OwnerNum > 0 || hasHelped,
          CurGive: hasHelped,
          CurNum,
          NeedNum,
        },
      ],
    },
  ];
}

/** Another one each day. */
function wishOf({ player }: PlayerCall, friend: number): number {
  const all = kinds();
  return first + all[Math.floor(all.length * fate('wish', friend, player.person.day))]!.Id;
}

function kinds() {
  return Object.values(table('MonsterData')).flatMap((row) => (row && row.Id < 30000 ? [row] : []));
}

function countOf(items: readonly { Id: number; Count: number }[], id: number): number {
  return items.find(({ Id }) => Id === id)?.Count ?? 0;
}
