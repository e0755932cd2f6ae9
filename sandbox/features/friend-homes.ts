import type { FriendChange, FriendHelpReply, FriendHomeReply, PlayerRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { Building, topBuildingLevel } from '../../src/home/town/records';
import { fate } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { allRows } from '../rows';
import type { Player } from '../state';
import { rowAt } from './buildings';
import { captorOf } from './captives';
import { type Favour, hasDone, noteDone, takeGift } from './favours';
import { demandFriend, growCloser } from './friendships';
import { give } from './goods';
import { findNeighbour } from './neighbours';
import { personRecord } from './people';
import { experienceOf, playerRecord } from './person';

/* The towns of friends, and what the player can do for them there. */

const hour = 3600;
const secondsSaved = 300;
/** Intimacy for help. Stamina brings this much of it, and as many friendship points. */
const thanks = 5;
const staminaThanks = 10;

export const game: GameHandlers = {
  /** Gives the friend `FriendId` stamina, or with `Type` 2 takes what he has given. */
  2147: (call) => {
    const { fields, state, player } = call;
    const { id } = demandFriend(player, fields.number('FriendId'));
    const isTaking = fields.number('Type') === 2;
    const can = favoursOf(call, id);
    if (!(isTaking ? can.IsGetSp : can.IsGiveSp)) throw new Refusal('今天已经领取过了');
    noteDone(player, isTaking ? 'take' : 'give', id);
    if (isTaking) {
      takeGift(player, id);
      give(state, player, [{ Id: ItemId.stamina, Count: 5 }]);
    } else {
      findPlayer(call.state, id)?.favours.gifts.push(player.id);
    }
    give(state, player, [{ Id: ItemId.friendship, Count: staminaThanks }]);
    growCloser(state, player, id, staminaThanks);
    return changeOf(call, id);
  },
};

export function friendHome(call: PlayerCall): FriendHomeReply {
  const { id } = demandFriend(call.player, call.fields.number('Id'));
  const { UserId: _, ...FriendPlayerData } = ownerOf(call, id);
  const { building, end } = constructionOf(call, id);
  return {
    ...marksOf(call, id),
    IsSave: captorOf(call, id) ? 1 : 0,
    Stage: 1,
    Items: buildingsOf(call, id),
    FriendPlayerData,
    LeftTime: building ? end - call.time : 0,
    FriendSaveItems: personRecord(call, id).pets?.map(({ MonsterId }) => MonsterId) ?? [],
  };
}

/** Makes the construction of the friend `Id` faster. */
export function speedUpFriend(call: PlayerCall): FriendHelpReply {
  const { id } = demandFriend(call.player, call.fields.number('Id'));
  if (!favoursOf(call, id).IsUpSpeed) throw new Refusal('没有正在建造的建筑');
  const own = findPlayer(call.state, id)?.town.construction;
  if (own) own.end -= secondsSaved;
  return helped(call, id, 'speed');
}

/** Trains with the monsters of the friend `FriendId` in his camp `Id`: they learn what some more time would bring. */
export function helpInCamp(call: PlayerCall): FriendHelpReply {
  const { id } = demandFriend(call.player, call.fields.number('FriendId'));
  if (!favoursOf(call, id).IsSteel || call.fields.number('Id') !== campOf(call.player, id))
    throw new Refusal('盟友已经帮助过了');
  const other = findPlayer(call.state, id);
  if (other) other.camp.time -= secondsSaved;
  return helped(call, id, 'camp');
}

function helped(call: PlayerCall, id: number, favour: Favour): FriendHelpReply {
  noteDone(call.player, favour, id);
  growCloser(call.state, call.player, id, thanks);
  return { MainCityData: marksOf(call, id), Close: thanks, FriendItem: changeOf(call, id) };
}

/** What the player can still do for a friend today, and whether there is stamina from him. */
export function favoursOf(call: PlayerCall, id: number) {
  const { player } = call;
  const can = (favour: Favour, isOffered = true) => Number(isOffered && !hasDone(player, favour, id));
  const isKind = findNeighbour(id) !== undefined && fate('stamina', id, player.person.day) < 0.3;
  return {
    IsGiveSp: can('give'),
    IsGetSp: player.favours.gifts.includes(id) ? 1 : can('take', isKind),
    IsUpSpeed: can('speed', constructionOf(call, id).building > 0),
    IsSteel: can('camp', findPlayer(call.state, id)?.camp.trainees.length !== 0),
  };
}

function changeOf(call: PlayerCall, id: number): FriendChange {
  return { Id: id, Close: demandFriend(call.player, id).close, ...favoursOf(call, id) };
}

function marksOf(call: PlayerCall, id: number) {
  const captor = captorOf(call, id);
  const { IsUpSpeed, IsSteel } = favoursOf(call, id);
  const camp = campOf(call.player, id);
  return {
    FriendSlaveOwner: captor && { ...captor, Id: captor.UserId },
    IsSteel,
    UpSpeedCity: IsUpSpeed,
    BuildId: constructionOf(call, id).building,
    SteelCount4: Number(camp === 4),
    SteelCount5: Number(camp === 5),
    SteelCount6: Number(camp === 6),
  };
}

/** Where a friend's monsters train today. */
function campOf({ person }: Player, id: number): number {
  return 4 + ((id + person.day) % 3);
}

type Owner = FriendHomeReply['FriendPlayerData'] & Pick<PlayerRecord, 'UserId'>;

function ownerOf(call: PlayerCall, id: number): Owner {
  const { Name, Level, RivalCE, HeadId, HeadPic } = personRecord(call, id);
  const other = findPlayer(call.state, id);
  const NextExp = experienceOf(Level);
  const Exp = other?.person.Exp ?? Math.floor(NextExp * fate('experience', id, Level));
  const CE = other ? playerRecord(other, call.time).CE : RivalCE;
  return { UserId: id, Name, Level, Exp, NextExp, CE, HeadId, HeadPic };
}

/** The towns of neighbours have grown with them. Another player's may have grown since he left. */
function buildingsOf(call: PlayerCall, id: number): FriendHomeReply['Items'] {
  const town = findPlayer(call.state, id)?.town;
  if (town) {
    const { buildings, construction } = town;
    const raised = construction && construction.end <= call.time ? construction.building : 0;
    return buildings.map(({ Id, Level }) => ({ Id, Level: Level + Number(Id === raised) }));
  }
  const { Level } = personRecord(call, id);
  const grown = Math.max(1, Math.min(topBuildingLevel - 1, Math.floor(Level / 2)));
  const first = allRows('MainCityData').filter(({ level }) => level === 1);
  return first.map(({ typeid, xzLevel }) => {
    if (xzLevel > Level) return { Id: typeid, Level: 0 };
    const isBehind = typeid !== Building.mainCity && fate('town', id, typeid) < 0.5;
    return { Id: typeid, Level: rowAt(typeid, 2) ? Math.max(1, grown - Number(isBehind)) : 1 };
  });
}

const sites = [Building.mainCity, Building.sunflower, Building.lumberYard, Building.quarry, Building.camp];

/** Neighbours build for an hour, and rest for two. */
function constructionOf(call: PlayerCall, id: number): { building: number; end: number } {
  const { player, time } = call;
  const other = findPlayer(call.state, id);
  if (other) {
    const { building = 0, end = 0 } = other.town.construction ?? {};
    return { building: end > time ? building : 0, end };
  }
  const shift = Math.floor(3 * hour * fate('works', id));
  const turn = Math.floor((time + shift) / (3 * hour));
  const saved = hasDone(player, 'speed', id) ? secondsSaved : 0;
  const end = turn * 3 * hour - shift + hour - saved;
  return { building: end > time ? sites[(id + turn) % sites.length]! : 0, end };
}
