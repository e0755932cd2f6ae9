import type { RedItems } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { WishesReply, WishFragment, WishRecord } from '../../src/social/older/wishes/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { first, needed } from './fragment-stacks';
import { demandFriend, findFriend, growCloser } from './friendships';
import { give, takeItems } from './goods';
import { findNeighbour } from './neighbours';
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
const thanks = [{ Id: ItemId.friendship, Count: 20 }];

/** Wishes last for a day. */
function wishesOf({ player }: PlayerCall) {
  const { wishes, person } = player;
  if (wishes.day !== person.day) Object.assign(wishes, { day: person.day, own: 0, received: 0, helped: [] });
  return wishes;
}

/** The wish of today can still be made. */
export const redDots = (call: PlayerCall): Partial<RedItems> => ({ Wish: wishesOf(call).own === 0 });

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

/** A neighbour who is a friend helps at once. */
export function makeWish(call: PlayerCall): null {
  const { fields, state, player } = call;
  const wishes = wishesOf(call);
  const row = kinds().find(({ Id }) => first + Id === fields.number('DebrisId'));
  if (!row) throw new Refusal('无此物品');
  if (wishes.own) throw new Refusal('今天已经领取过了');
  wishes.own = first + row.Id;
  if (player.friends.all.some(({ id }) => findNeighbour(id))) {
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
    const { id } = demandFriend(player, fields.number('FriendId'));
    const wishes = wishesOf(call);
    if (wishes.helped.includes(id)) throw new Refusal('今天已经领取过了');
    const wish = wishOf(call, id);
    if (!wish || wish.received >= neededFor(wish))
      throw new Refusal(['他的祈愿已经结束了', '他的祈願已經結束了', 'This wish is over']);
    const gift = [{ Id: wish.item, Count: 1 }];
    takeItems(player, gift);
    wishes.helped.push(id);
    const other = findPlayer(call.state, id);
    if (other) {
      other.wishes.received += 1;
      give(state, other, gift);
    }
    growCloser(state, player, id, 5);
    give(state, player, thanks);
    return reply(call);
  },
};

function reply(call: PlayerCall): WishesReply {
  const { own } = wishesOf(call);
  const { player } = call;
  const wishers = [player, ...player.friends.all];
  return { FriendWishItem: wishers.flatMap(({ id }) => record(call, id)), WishGiveCount: own ? 1 : 0 };
}

/** A friend's wish that others have fulfilled is of no use to the player. */
function record(call: PlayerCall, id: number): WishRecord[] {
  const { player } = call;
  const someone = findPerson(call, id);
  const wish = wishOf(call, id);
  if (!someone || !wish) return [];
  const { item: DebrisId, received: CurNum } = wish;
  const NeedNum = neededFor(wish);
  const hasHelped = player.wishes.helped.includes(id);
  if (id !== player.id && !hasHelped && CurNum >= NeedNum) return [];
  const OwnerNum = countOf(player.bag.items, DebrisId);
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

interface Wish {
  /** The fragments, and how many of them have come. */
  item: number;
  received: number;
}

/** What somebody wishes for today: players what they have chosen, if anything, neighbours something else each day. */
function wishOf(call: PlayerCall, id: number): Wish | undefined {
  const { wishes, person } = call.player;
  const other = findPlayer(call.state, id);
  if (other) {
    const { day, own: item, received } = other.wishes;
    return item && day === person.day ? { item, received } : undefined;
  }
  const all = kinds();
  const { Id } = all[Math.floor(all.length * fate('wish', id, person.day))]!;
  return { item: first + Id, received: Number(wishes.helped.includes(id)) };
}

function neededFor({ item }: Wish): number {
  return asked[table('MonsterData')[item - first]?.pro ?? 0]!;
}

function kinds() {
  return Object.values(table('MonsterData')).flatMap((row) => (row && row.Id < 30000 ? [row] : []));
}

function countOf(items: readonly { Id: number; Count: number }[], id: number): number {
  return items.find(({ Id }) => Id === id)?.Count ?? 0;
}
