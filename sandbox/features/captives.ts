import type { BattleData, FormationData, FriendRecord, RivalRecord } from '../../src/core/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { conquerorOf, endRevenge, isConqueror, setFree } from './conqueror';
import { demandFriend, findFriend, growCloser } from './friendships';
import { findNeighbour, momentsOf, neighbourPower } from './neighbours';
import { duel, meet } from './opponents';
import { findPerson } from './people';
import { playerRecord } from './person';
import { strongestTeam } from './teams';

declare module '../state' {
  interface Player {
    rescues: {
      /** A neighbour and friend whom another one holds captive. */
      captive: { friend: number; captor: number; end: number } | null;
      /** Whom the player fights for the freedom of a friend, or 0. */
      rival: number;
      /** When the last one was freed. Who had been taken by then is free. */
      freedAt: number;
    };
  }
}

export const newPlayer = () => ({ rescues: { captive: null, rival: 0, freedAt: 0 } });

const hour = 3600;
const day = 24 * hour;
const captivity = 8 * hour;
/** How much stronger than his captor the player is, so that he has good hopes. */
const advantage = 1.4;
const gratitude = 20;

export const game: GameHandlers = {
  /** The end of the revenge. The captivity may have ended during the fight. */
  2028: (call) => {
    const { fields, player, time } = call;
    const { captivity } = player;
    if (captivity && (!captivity.isFighting || captivity.conqueror !== fields.number('Id')))
      throw new Refusal('战斗已经结束');
    if (captivity) endDuel(call, captivity.conqueror, fields.number('Result') === 1);
    return { player: playerRecord(player, time) };
  },

  /** The end of the fight for the friend `Id`, who may have parted from the player meanwhile. */
  2048: (call) => {
    const { fields, state, player, time } = call;
    const { rival } = player.rescues;
    if (!rival) throw new Refusal('战斗已经结束');
    player.rescues.rival = 0;
    const friend = fields.number('Id');
    const isWon = fields.number('Result') === 1;
    if (isWon) freeFrom(call, rival, friend);
    endDuel(call, rival, isWon);
    const Close = isWon && findFriend(player, friend) ? gratitude : 0;
    growCloser(state, player, friend, Close);
    return { Close, player: playerRecord(player, time) };
  },
};

/** Another one may have caught him since the fight began. */
function freeFrom({ state, player, time }: PlayerCall, captor: number, friend: number): void {
  const { captive } = player.rescues;
  const other = findPlayer(state, friend);
  if (other?.captivity?.conqueror === captor) setFree(state, other, time);
  if (captive?.friend === friend && captive.captor === captor)
    Object.assign(player.rescues, { captive: null, freedAt: time });
}

/** Whoever is beaten loses the player and his friends, whatever the fight was for. */
export function endDuel(call: PlayerCall, rival: number, isWon: boolean): void {
  const { friends, captivity } = call.player;
  const held = friends.all.filter(({ id }) => captorOf(call, id)?.UserId === rival);
  if (isWon) for (const { id } of held) freeFrom(call, rival, id);
  if (captivity?.conqueror === rival) endRevenge(call, isWon);
}

export function meetCaptor(call: PlayerCall): FormationData {
  return meet(call, demandCaptive(call).captor);
}

export function fightCaptor(call: PlayerCall): BattleData {
  const { captor } = demandCaptive(call);
  const battle = duel(call, captor);
  call.player.rescues.rival = captor.UserId;
  return battle;
}

/** What a friend's record tells of his captivity. */
export function captivityOf(
  call: PlayerCall,
  friend: number,
): Pick<FriendRecord, 'IsSave' | 'IsSlaveOwner' | 'SlaveOwnerName' | 'SlaveOwnerAbbName' | 'LeftTimeStamp'> {
  const captor = captorOf(call, friend);
  return {
    IsSave: captor ? 1 : 0,
    IsSlaveOwner: captor !== undefined,
    SlaveOwnerName: captor?.Name ?? '',
    SlaveOwnerAbbName: captor?.AbbName ?? '',
    LeftTimeStamp: captor?.LeftTime ?? 0,
  };
}

/** Now and then somebody whom the player can beat takes one of his friends. */
export function hear(call: PlayerCall): void {
  const { player, time } = call;
  const { captive } = player.rescues;
  if (captive && captive.end > time) return;
  player.rescues.captive = null;
  if (time < player.person.RoleCTime + day) return;
  const since = Math.max(player.rescues.freedAt, time - hour);
  const taken = player.friends.all.find(({ id }) => {
    const friend = findNeighbour(id);
    return friend && momentsOf(friend, 'captivity', since, time, 10 * day).length > 0;
  });
  const captor = taken && weakCaptor(call);
  if (captor) player.rescues.captive = { friend: taken.id, captor, end: time + captivity };
}

/** Who holds a friend captive, if anybody does. */
export function captorOf(call: PlayerCall, friend: number): RivalRecord | undefined {
  const other = findPlayer(call.state, friend);
  if (other) return conquerorOf({ ...call, player: other });
  const { captive } = call.player.rescues;
  if (captive?.friend !== friend || captive.end <= call.time) return;
  const captor = findPerson(call, captive.captor);
  return captor && { ...captor, LeftTime: captive.end };
}

/** Whether the `Id` of a request is that of somebody who holds a friend captive, and not the player himself. */
export function isCaptorOfFriend(call: PlayerCall): boolean {
  return !isConqueror(call) && findCaptive(call) !== undefined;
}

function demandCaptive(call: PlayerCall): Captive {
  const captive = findCaptive(call);
  if (captive) return captive;
  demandFriend(call.player, call.fields.number('Id'));
  throw new Refusal('您的好友已经自由了');
}

interface Captive {
  friend: number;
  captor: RivalRecord;
}

/** Newer screens name the friend, the older one his captor. */
function findCaptive(call: PlayerCall): Captive | undefined {
  const meant = call.fields.number('Id');
  const captives = call.player.friends.all.flatMap(({ id }) => {
    const captor = captorOf(call, id);
    return captor ? { friend: id, captor } : [];
  });
  return (
    captives.find(({ friend }) => friend === meant) ?? captives.find(({ captor }) => captor.UserId === meant)
  );
}

/** One of the weak, mostly another one each day; nobody where the player is weaker than all. */
function weakCaptor(call: PlayerCall): number | undefined {
  const { player, time } = call;
  const power = strongestTeam(player).reduce((sum, { CE }) => sum + CE, 0) / advantage;
  const isWeak = ({ id }: { id: number }) =>
    !findFriend(player, id) &&
    !player.captives.some((one) => one.id === id) &&
    neighbourPower(call, id).monsters < power;
  const luck = (id: number) => fate('captor', id, Math.floor(time / day));
  return neighbours.filter(isWeak).sort((one, other) => luck(one.id) - luck(other.id))[0]?.id;
}
