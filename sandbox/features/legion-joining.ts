import { type GroupItem, type LegionList, Role } from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { constant } from '../rows';
import type { Player } from '../state';
import { pay } from './goods';
import { goHome } from './grounds';
import { invitingLegion } from './legion-invitations';
import { checkFlag, checkName, checkShortName, textLength } from './legion-names';
import { handOver } from './legion-ranks';
import {
  admit,
  demandLegion,
  type LegionLetter,
  legionReply,
  summaryOf,
  tellAbout,
  writeTo,
} from './legions';
import {
  hasRoom,
  inAllLanguages,
  isFit,
  join,
  type Legion,
  leave,
  legionOf,
  legionsAround,
  memberOf,
  withdraw,
} from './memberships';
import { playerRecord } from './person';
import { powerOf, totalPower } from './power';
import { isAtAssociation } from './whereabouts';

const applicationsAllowed = 3;
const olderPrice = 300;

export const game: GameHandlers = {
  /** Founds a legion. The older association, where that costs less, knows neither flags nor short names. */
  2102: (call) => {
    const { fields, state, player, time } = call;
    demandNoLegion(player);
    const isOlder = fields.has('GroupNotice');
    const name = fields.text('GroupName').trim();
    const short = isOlder ? [...name].slice(0, 2).join('') : fields.text('AbbrName').trim();
    const flag = fields.number('ImgId', 1);
    checkName(call, name);
    checkShortName(short);
    checkFlag(flag);
    const notice = fields.text(isOlder ? 'GroupNotice' : 'GroupDec', textLength);
    pay(player, { Money: isOlder ? olderPrice : Number(constant('Group.CreatCost')) });
    const legion: Legion = {
      id: ++state.lastId,
      serverId: player.serverId,
      name: inAllLanguages(name),
      short: inAllLanguages(short),
      flag,
      notice: inAllLanguages(isOlder ? notice : ''),
      declaration: inAllLanguages(isOlder ? '' : notice),
      terms: { level: 1, power: 0, isChecked: true },
      experience: 0,
      members: [],
      applicants: [],
      unwanted: [],
      news: [],
      time,
    };
    state.legions.push(legion);
    join(state, legion, player.id, Role.leader);
    // He is there already.
    player.membership.isNew = false;
    tellAbout(state, legion, founded, player.id);
    return legionReply(call);
  },

  /** The legions of the server. The older association asks with a `PageIndex`. */
  2103: (call) => legionList(call, legionsAround(call)),

  /** Those whose name holds a text, or whose id it is. */
  2104: (call) => {
    const text = call.fields.text('GroupIdName').trim().toLowerCase();
    const isMeant = ({ id, name, short }: Legion): boolean =>
      String(id) === text || [name, short].flat().some((word) => word.toLowerCase().includes(text));
    return legionList(call, legionsAround(call).filter(isMeant));
  },

  /** Joins the legion `GroupId`, or applies there. */
  2105: (call) => {
    const { state, player, time } = call;
    const legion = demandLegion(call);
    // The first reply may have got lost.
    if (legion.id === player.person.GroupId || hasApplied(legion, player)) return legionList(call, [legion]);
    demandNoLegion(player);
    const entry = entryFor(call, legion);
    if (entry === Entry.closed) throw new Refusal('条件不足');
    if (!hasRoom(legion)) throw new Refusal('兵团人数已满');
    if (entry === Entry.open) {
      admit(state, legion, player.id);
    } else {
      if (applicationsOf(call) >= applicationsAllowed) throw new Refusal('申请已达上限，请先取消一个申请');
      legion.applicants.push({ id: player.id, time });
    }
    return legionList(call, [legion]);
  },

  /** The player `Id` leaves his legion; without a field its leader ends it. */
  2108: (call) => {
    const { fields, state, player } = call;
    const legion = legionOf(call);
    const isLeader = memberOf(call).role === Role.leader;
    // Others can hand the leadership over, or take it, while the player is about to go.
    if (fields.has('Id')) {
      if (isLeader) throw new Refusal('您已经是团长了');
      leave(state, legion, player.id);
      tellAbout(state, legion, left, player.id);
      return null;
    }
    if (!isLeader) throw new Refusal('没有权限');
    if (isAtAssociation(player) && legion.members.length > 1) throw new Refusal('先转让团长或请出所有成员');
    disband(call, legion);
    return null;
  },

  /** Takes an application back; with `Id` that member leads from now on. */
  2109: (call) => {
    if (call.fields.has('Id')) return handOver(call);
    const legion = demandLegion(call);
    withdraw(legion, call.player.id);
    return legionList(call, [legion]);
  },
};

const founded: Words = ['{0}建立了兵团', '{0}建立了兵團', '{0} has founded this legion'];
const left: Words = ['{0}离开了兵团', '{0}離開了兵團', '{0} has left'];

function disband({ state, player }: PlayerCall, legion: Legion): void {
  state.legions = state.legions.filter((other) => other !== legion);
  for (const { id } of legion.members) {
    leave(state, legion, id);
    if (id !== player.id) writeTo(state, legion, id, disbanded);
  }
  for (const visitor of state.players)
    if (visitor.journey.ground === legion.id) goHome({ state, player: visitor });
}

const disbanded: LegionLetter = {
  title: ['兵团解散了', '兵團解散了', 'Your legion is no more'],
  text: ['团长解散了“{0}”。', '團長解散了「{0}」。', 'The leader has disbanded "{0}".'],
};

function demandNoLegion({ person }: Player): void {
  if (person.GroupId) throw new Refusal('您已经加入兵团了');
}

/** How a player can get into a legion. */
const Entry = { open: 0, checked: 1, closed: 2 } as const;

/** Whoever was invited need not ask. */
function entryFor(call: PlayerCall, legion: Legion): (typeof Entry)[keyof typeof Entry] {
  if (invitingLegion(call) === legion) return Entry.open;
  const { player } = call;
  if (!isFit(legion, player.person.Level, totalPower(powerOf(player)))) return Entry.closed;
  return legion.terms.isChecked ? Entry.checked : Entry.open;
}

function hasApplied({ applicants }: Legion, player: Player): boolean {
  return applicants.some(({ id }) => id === player.id);
}

function applicationsOf(call: PlayerCall): number {
  return legionsAround(call).filter((legion) => hasApplied(legion, call.player)).length;
}

function legionList(call: PlayerCall, legions: readonly Legion[]): LegionList {
  return {
    GroupItem: legions.map((legion) => groupItem(call, legion)),
    ApplyNum: applicationsOf(call),
    ApplyMax: applicationsAllowed,
    Player: playerRecord(call.player, call.time),
  };
}

function groupItem(call: PlayerCall, legion: Legion): GroupItem {
  return {
    ...summaryOf(call, legion),
    GroupId: legion.id,
    GroupAbbName: wordsIn(call.language, legion.short),
    JoinType: entryFor(call, legion),
    JoinLv: legion.terms.level,
    IsApply: hasApplied(legion, call.player),
  };
}
