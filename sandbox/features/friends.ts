import type { CandidatesReply, FriendRecord, FriendsReply, RedItems } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { fate, inOrderOf } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { type Fields, Refusal } from '../protocol';
import type { Player } from '../state';
import { bladeRecord } from './blade-ladder';
import { captivityOf } from './captives';
import { dateWith, presents } from './dates';
import { bouquetsOf, flowersOf } from './flowers';
import { favoursOf, helpInCamp } from './friend-homes';
import { befriend, type Friendship, findFriend, hasRoomForFriends, part } from './friendships';
import { answerInvitation } from './mail';
import { legionWith } from './memberships';
import { findNeighbour, passersBy } from './neighbours';
import { adventurerOf, findPerson, type PersonRecord, personRecord, playersAround } from './people';
import { playerRecord } from './person';

const strangersShown = 8;
const playersShown = 2;
const mostFound = 20;

const theirListIsFull: Words = ['对方好友数量已达上限', '對方好友數量已達上限', 'Their friend list is full'];

export const game: GameHandlers = {
  /** Answers the requests `Ids`, or the mail `Id`: `Type` 1 accepts them, 0 does not. */
  1012: (call) => {
    const { fields, state, player } = call;
    if (fields.has('Id')) {
      answerInvitation(call);
      return candidates(call, player.friends.requests);
    }
    const ids = fields.numbers('Ids').filter((id) => player.friends.requests.includes(id));
    if (fields.number('Type') === 1) {
      if (ids.length > 0) demandRoom(player);
      const friends = ids.filter((id) => befriend(state, player, id));
      if (ids.length > 0 && friends.length === 0) throw new Refusal(theirListIsFull);
    } else {
      player.friends.requests = player.friends.requests.filter((id) => !ids.includes(id));
    }
    return candidates(call, player.friends.requests);
  },

  /** Players to make friends with, others each time. */
  2037: (call) => {
    const { player } = call;
    const turn = ++player.friends.looks;
    const isStranger = ({ id }: { id: number }) => !findFriend(player, id);
    const players = inOrderOf(playersAround(call).filter(isStranger), ({ id }) =>
      fate('stranger', player.id, turn, id),
    ).slice(0, playersShown);
    const passing = passersBy({ ...call, time: turn }, strangersShown - players.length, 1, isStranger);
    return candidates(call, [...players.map(({ id }) => id), ...passing.map(({ UserId }) => UserId)]);
  },

  /** Asks the players `Ids`, or the player `Id`, to become friends. */
  2038: ({ fields, state, player, time }) => {
    const ids = idsIn(fields);
    if (ids.includes(player.id)) throw new Refusal('不能添加自己为好友');
    const strangers = ids.filter((id) => !findFriend(player, id));
    if (ids.length > 0 && strangers.length === 0) throw new Refusal('你们已经是好友了');
    demandRoom(player);
    const { requests, asked } = player.friends;
    for (const id of strangers) {
      const other = findPlayer(state, id);
      if (requests.includes(id) && befriend(state, player, id)) continue;
      if (other && !other.friends.requests.includes(player.id)) other.friends.requests.push(player.id);
      else if (findNeighbour(id) && !hasAsked(player, id)) asked.push({ id, time });
    }
    return null;
  },

  2039: (call) => friendsReply(call),

  /** Parts with the friends `Ids`, or with the friend `Id`. */
  2042: ({ fields, state, player, time }) => {
    const ids = idsIn(fields);
    if (ids.some((id) => dateWith(player, id, time).DateId > 0)) throw new Refusal('约会中的好友不能删除');
    for (const id of ids) part(state, player, id);
    return null;
  },

  /** Who asks to be a friend; with `FriendId` that friend gets help in his camp. */
  2046: (call) =>
    call.fields.has('FriendId') ? helpInCamp(call) : candidates(call, call.player.friends.requests),

  /** Finds players by a part of their name, or by their id. */
  2063: (call) => {
    const text = call.fields.text('UserIdNickName').trim().toLowerCase();
    const everybody = [...playersAround(call), ...neighbours].map(({ id }) => id);
    const found = everybody.filter(
      (id) => String(id) === text || findPerson(call, id)?.Name.toLowerCase().includes(text),
    );
    return candidates(call, found.slice(0, mostFound));
  },

  /** Who the player `Id` is. With `Type` 1 the blade arena asks, where everybody has another team. */
  2076: (call) => {
    const recordOf = call.fields.number('Type', 0) === 1 ? bladeRecord : personRecord;
    return { Items: [recordOf(call, call.fields.number('Id'))] };
  },

  /** Who the players `UIds` are that somebody has talked with in private. Devices remember some of an earlier world. */
  2250: (call) => call.fields.numbers('UIds').flatMap((id) => findPerson(call, id) ?? []),
};

export const redDots = ({ player }: PlayerCall): Partial<RedItems> => ({
  FriendRed: player.friends.requests.length > 0,
});

function idsIn(fields: Fields): number[] {
  return fields.has('Id') ? [fields.number('Id')] : fields.numbers('Ids');
}

function demandRoom(player: Player): void {
  if (!hasRoomForFriends(player)) throw new Refusal('好友数量已达上限');
}

function hasAsked({ friends }: Player, id: number): boolean {
  return friends.asked.some((one) => one.id === id);
}

function candidates(call: PlayerCall, ids: readonly number[]): CandidatesReply {
  const { state, player } = call;
  const isAsked = (id: number) =>
    hasAsked(player, id) ||
    state.players.some((one) => one.id === id && one.friends.requests.includes(player.id));
  const Items = ids
    .flatMap((id) => findPerson(call, id) ?? [])
    .map((person) => ({
      ...person,
      VIPLv: person.VipLv,
      IsApply: isAsked(person.UserId),
    }));
  return { Items, FriendNum: player.friends.all.length };
}

function friendsReply(call: PlayerCall): FriendsReply {
  const { player, time } = call;
  return {
    Items: player.friends.all.flatMap((friend) => {
      const person = findPerson(call, friend.id);
      return person ? friendRecord(call, friend, person) : [];
    }),
    ...bouquetsOf(player),
    IsRed: player.friends.requests.length > 0,
    IsReward: presents(player, time).length > 0,
    Player: playerRecord(player, time),
  };
}

function friendRecord(call: PlayerCall, friend: Friendship, person: PersonRecord): FriendRecord {
  const { state, player, time } = call;
  const other = findPlayer(state, friend.id);
  const legion = legionWith(call, friend.id);
  const { Name, AbbName, Level, VipLv, RivalCE, HeadId, HeadPic, EndAccessTime } = person;
  return {
    Id: friend.id,
    Name,
    AbbName,
    Level,
    VIPLv: VipLv,
    CE: RivalCE,
    HeadId,
    HeadPic,
    AdvenId: adventurerOf(state, friend.id),
    Flower: other?.person.Flower ?? flowersOf(friend),
    EndAccessTime,
    GroupFriend: Number(legion?.id === player.person.GroupId),
    Close: friend.close,
    ...captivityOf(call, friend.id),
    ...favoursOf(call, friend.id),
    ...dateWith(player, friend.id, time),
  };
}
