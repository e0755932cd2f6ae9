import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import type { Player, State } from '../state';
import { receiveFlowers } from './flowers';
import { befriend, findFriend, growCloser, hasRoomForFriends } from './friendships';
import { findNeighbour, momentsOf, passersBy } from './neighbours';

/* What neighbours do for a player: they answer him, ask him to be a friend, and bring flowers to those who are. */

declare module '../state' {
  interface Player {
    company: {
      /** Up to when the neighbours have done all this; 0 before the player can have friends. */
      until: number;
    };
  }
}

export const newPlayer = () => ({ company: { until: 0 } });

const minute = 60;
const day = 86400;

/** The level at which friends come, and who waits for the player then. */
const firstLevel = 6;
const firstRequests = 3;
/** As many as ask at most, if the player does not answer. */
const mostRequests = 10;

export function hear(call: PlayerCall): void {
  const { player, time } = call;
  answer(call);
  if (player.person.Level < firstLevel || !player.tutorial.done) return;
  const since = player.company.until;
  player.company.until = time;
  if (since === 0) {
    for (const { UserId } of passersBy(call, firstRequests, day)) ask(call, UserId);
    return;
  }
  for (const neighbour of neighbours) {
    if (momentsOf(neighbour, 'request', since, time, 20 * day).length > 0) ask(call, neighbour.id);
  }
  for (const { id } of player.friends.all) {
    const friend = findNeighbour(id);
    const days = friend?.mood === 'kind' ? 1 : 4;
    if (friend && momentsOf(friend, 'flowers', since, time, days * day).length > 0) bringFlowers(call, id);
  }
}

/** Whom the player has asked says yes after some minutes, unless he has gone. */
function answer({ state, player, time }: PlayerCall): void {
  for (const { id, time: asked } of player.friends.asked) {
    const patience = minute * (1 + 9 * fate('answer', id));
    if (time > asked + patience && !findNeighbour(id)?.isGone) befriend(state, player, id);
  }
}

function ask({ player }: PlayerCall, id: number): void {
  const { requests } = player.friends;
  const isWelcome = !findFriend(player, id) && !requests.includes(id) && hasRoomForFriends(player);
  if (isWelcome && requests.length < mostRequests) requests.push(id);
}

function bringFlowers(call: PlayerCall, id: number): void {
  receiveFlowers(call, call.player, id, 0);
  growCloser(call.state, call.player, id, 9);
}

/** Some friends, one of whom has brought flowers, and some who ask to be. */
export function equip(state: State, player: Player): void {
  for (const id of [2, 9, 5, 20, 28, 51, 40]) befriend(state, player, id);
  growCloser(state, player, 2, 100);
  player.friends.requests.push(14, 33, 52);
  player.person.FriendlyValue = 500;
}
