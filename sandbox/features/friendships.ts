import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { constant } from '../rows';
import type { Player, State } from '../state';

declare module '../state' {
  interface Player {
    friends: {
      /** In the order in which they came. */
      all: Friendship[];
      /** Who asks to be a friend. */
      requests: number[];
      /** Neighbours whom the player has asked, and when. They take some time to answer. */
      asked: { id: number; time: number }[];
      /** How often he has looked for new ones. */
      looks: number;
    };
  }
}

/** Players and neighbours go by their ids. */
export interface Friendship {
  id: number;
  /** Intimacy. Both players have the same. */
  close: number;
  /** Dates so far. Both have the same. */
  dates: number;
  /** Flowers that he has been given by the player. */
  flowers: number;
}

export const newPlayer = () => ({ friends: { all: [], requests: [], asked: [], looks: 0 } });

export function findFriend({ friends }: Player, id: number): Friendship | undefined {
  return friends.all.find((friend) => friend.id === id);
}

export function demandFriend(player: Player, id: number): Friendship {
  const friend = findFriend(player, id);
  if (!friend) throw new Refusal('他已经不是您的好友了');
  return friend;
}

export function hasRoomForFriends({ friends }: Player): boolean {
  return friends.all.length < Number(constant('UserFriend.MaxCount'));
}

/** Makes two friends, if both have room. Tells whether they had. */
export function befriend(state: State, player: Player, id: number): boolean {
  const other = findPlayer(state, id);
  if (!hasRoomForFriends(player) || (other && !hasRoomForFriends(other))) return false;
  add(player, id);
  if (other) add(other, player.id);
  return true;
}

export function part(state: State, player: Player, id: number): void {
  const other = findPlayer(state, id);
  player.friends.all = player.friends.all.filter((friend) => friend.id !== id);
  if (other) other.friends.all = other.friends.all.filter((friend) => friend.id !== player.id);
}

export function growCloser(state: State, player: Player, id: number, intimacy: number): void {
  for (const friendship of bothSidesOf(state, player, id)) friendship.close += intimacy;
}

/** What the player has noted of a friend, and that one of him. */
export function bothSidesOf(state: State, player: Player, id: number): Friendship[] {
  const other = findPlayer(state, id);
  return [findFriend(player, id) ?? [], (other && findFriend(other, player.id)) ?? []].flat();
}

function add({ friends }: Player, id: number): void {
  friends.requests = friends.requests.filter((one) => one !== id);
  friends.asked = friends.asked.filter((one) => one.id !== id);
  if (!friends.all.some((friend) => friend.id === id))
    friends.all.push({ id, close: 0, dates: 0, flowers: 0 });
}
