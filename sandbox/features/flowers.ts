import type { FriendsReply } from '../../src/core/records';
import { harmless } from '../../src/engine/text/markup';
import type { Words } from '../../src/texts/section';
import { dateText } from '../dates';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import { constant } from '../rows';
import type { Player } from '../state';
import { demandFriend, type Friendship, growCloser } from './friendships';
import { takeItems } from './goods';
import { findPerson } from './people';

declare module '../state' {
  interface Player {
    flowers: {
      /** Bouquets given today. */
      given: number;
      day: number;
      /** Those received, the latest first. */
      received: { from: number; bouquet: number; time: number }[];
    };
  }
}

export const newPlayer = () => ({ flowers: { given: 0, day: 0, received: [] } });

/** By their items: how many flowers they have, what they are called, and how the shop numbers them. */
export const bouquets = [
  { item: 20301, goods: 4001, flowers: 9, points: 'FlowerCoinNum9' },
  { item: 20302, goods: 4002, flowers: 99, points: 'FlowerCoinNum99' },
  { item: 20303, goods: 4003, flowers: 999, points: 'FlowerCoinNum999' },
] as const;

const receivedKept = 50;

export const game: GameHandlers = {
  /** Gives the friend `FriendId` the bouquet `ToolId`. */
  2224: (call) => {
    const { fields, player } = call;
    const friend = demandFriend(player, fields.number('FriendId'));
    const bouquet = bouquets.find(({ item }) => item === fields.number('ToolId'));
    if (!bouquet) throw new Refusal('无此物品');
    if (player.flowers.given >= Number(constant('FlowerSendTime'))) throw new Refusal('今日赠送次数已用完');
    takeItems(player, [{ Id: bouquet.item, Count: 1 }]);
    player.flowers.given += 1;
    presentBouquet(call, friend, bouquet);
    return null;
  },

  /** Who has given the player flowers. */
  2146: (call) => {
    const Items = call.player.flowers.received.map(({ from, bouquet, time }) => {
      const name = harmless(findPerson(call, from)?.Name ?? '');
      const Content = wordsIn(call.language, gift)
        .replace('{1}', String(bouquets[bouquet]!.flowers))
        .replace('{0}', () => name);
      return { Content, CreateTime: dateText(time), Time: `${dateText(time)} ` };
    });
    return { Items };
  },
};

const gift: Words = [
  '<color=#ffc13d>{0}</c>送给您{1}朵玫瑰',
  '<color=#ffc13d>{0}</c>送給您{1}朵玫瑰',
  '<color=#ffc13d>{0}</c> gave you {1} roses',
];

export function letTimePass({ flowers, person }: Player): void {
  if (flowers.day === person.day) return;
  flowers.day = person.day;
  flowers.given = 0;
}

/** What a friend and the player have of a bouquet. */
export function presentBouquet(
  call: PlayerCall,
  friend: Friendship,
  bouquet: (typeof bouquets)[number],
): void {
  const { state, player } = call;
  player.person.FriendlyValue += Number(constant(bouquet.points));
  friend.flowers += bouquet.flowers;
  growCloser(state, player, friend.id, bouquet.flowers);
  const other = findPlayer(state, friend.id);
  if (other) receiveFlowers(call, other, player.id, bouquets.indexOf(bouquet));
}

/** Flowers for a player: they also wait at his town's gate until he says thanks, equal ones of a giver together. */
export function receiveFlowers(call: PlayerCall, receiver: Player, from: number, bouquet: number): void {
  const { state, time } = call;
  const { flowers, goods } = bouquets[bouquet]!;
  receiver.person.Flower += flowers;
  receiver.flowers.received.unshift({ from, bouquet, time });
  receiver.flowers.received.splice(receivedKept);
  const giver = findPerson(call, from);
  if (!giver) return;
  const { Name, HeadId, HeadPic } = giver;
  const { visitors } = receiver;
  const earlier = visitors.roses.find((roses) => roses.Name === Name && roses.GoodsId === goods);
  const Num = 1 + (earlier?.Num ?? 0);
  const others = visitors.roses.filter((roses) => roses !== earlier);
  visitors.roses = [...others, { Id: ++state.lastId, Name, HeadId, HeadPic, GoodsId: goods, Num }];
}

/** What the player has to give. */
export function bouquetsOf({ bag, flowers }: Player): Pick<FriendsReply, 'FlowerCount' | 'FlowerItems'> {
  const owned = (item: number) => bag.items.find(({ Id }) => Id === item)?.Count ?? 0;
  return {
    FlowerCount: flowers.given,
    FlowerItems: bouquets.map(({ item }) => ({ Id: item, Count: owned(item) })),
  };
}

/** What a neighbour has been given, by the player and by others. */
export function flowersOf({ id, flowers }: Pick<Friendship, 'id' | 'flowers'>): number {
  return flowers + 9 * Math.floor(40 * fate('flowers', id));
}
