import type { OlderLegion } from '../../src/legion/older/records';
import {
  type GPItem,
  type GroupBasicData,
  type GroupItem,
  type LegionList,
  type LegionReply,
  Role,
} from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { features } from '.';
import { invitingLegion } from './legion-invitations';
import {
  capacityOf,
  findMember,
  growthOf,
  hasRoom,
  join,
  type Legion,
  legionOf,
  legionsAround,
  memberOf,
} from './memberships';
import { adventurerOf } from './neighbours';
import { findPlayer, personRecord } from './people';
import { nextDay, playerRecord } from './person';
import { powerOf, totalPower } from './power';
import { isAtAssociation } from './whereabouts';

export { legionOf, memberOf } from './memberships';

const applicationsAllowed = 3;
const newsKept = 50;

/** The boss comes every evening, in seconds before the end of a day. */
const boss = { start: 4 * 3600, end: 3 * 3600 };

export const game: GameHandlers = {
  /** The legions of the server. The older association asks with a `PageIndex`. */
  2103: (call) => legionList(call, legionsAround(call)),

  /** Those whose name or id is, or holds, a text. */
  2104: (call) => {
    const text = call.fields.text('GroupIdName').trim().toLowerCase();
    const isMeant = ({ id, name, short }: Legion): boolean =>
      String(id) === text || [name, short].flat().some((word) => word.toLowerCase().includes(text));
    return legionList(call, legionsAround(call).filter(isMeant));
  },

  /** Joins the legion `GroupId`, or applies there. Whoever was invited need not ask. */
  2105: (call) => {
    const { state, player, time } = call;
    const legion = demandLegion(call);
    if (player.person.GroupId) throw new Refusal('您已经加入兵团了');
    const isInvited = invitingLegion(call) === legion;
    const entry = isInvited ? Entry.open : entryFor(legion, player);
    if (entry === Entry.closed) throw new Refusal('条件不足');
    if (!hasRoom(legion)) throw new Refusal('兵团人数已满');
    if (entry === Entry.open) {
      join(state, legion, player.id);
    } else if (!hasApplied(legion, player)) {
      if (applicationsOf(call) >= applicationsAllowed) throw new Refusal('申请次数已达上限');
      legion.applicants.push({ id: player.id, time });
    }
    return legionList(call, [legion]);
  },

  /** The legion `GroupId`; without it the player's own, as the older association asks. */
  2106: (call) => {
    const legion = call.fields.has('GroupId') ? demandLegion(call) : legionOf(call);
    return { ...legionReply(call, legion), GroupBasicItem: [olderRecord(call, legion)] };
  },

  2107: (call) => ({ GPItem: members(call), TimeStamp: call.time }),
};

/** The developer is a member already. */
export function equip(state: State, player: Player): void {
  join(state, legionsAround({ state, player })[0]!, player.id);
}

/** Keeps the legions up to the present, and lets players in who belonged to one before it knew its members. */
export function letTimePass(player: Player, time: number, state: State): void {
  for (const legion of legionsAround({ state, player })) legion.time = time;
  const own = state.legions.find(({ id }) => id === player.person.GroupId);
  if (own && !findMember(own, player.id)) join(state, own, player.id);
  if (!own) player.person.GroupId = 0;
}

// What becomes of a legion

/** Adds to its news. The words are rich text: names in them go through `harmless`. */
export function tellLegion(legion: Legion, words: Words): void {
  legion.news.unshift({ time: legion.time, words });
  legion.news.splice(newsKept);
}

/** Adds experience; levels rise by it, and bring room for more members. */
export function strengthen(legion: Legion, amount: number): void {
  legion.experience += amount;
}

/** Counts what the player has done for his legion, and pays him as much in its coins. */
export function contribute(call: PlayerCall, amount: number): void {
  const member = memberOf(call);
  member.day += amount;
  member.week += amount;
  member.total += amount;
  call.player.person.LMCoin += amount;
}

// Records

/** A legion as the player sees it, with his own record. */
export function legionReply(call: PlayerCall, legion = legionOf(call)): LegionReply {
  return { ...basicData(call, legion), Player: playerRecord(call.player, call.time) };
}

export function basicData(call: PlayerCall, legion = legionOf(call)): GroupBasicData {
  const { player, language } = call;
  const { short, notice, declaration, news, terms } = legion;
  const role = findMember(legion, player.id)?.role;
  const summary = summaryOf(call, legion);
  const stronger = legionsAround(call).filter((other) => powerOfAll(call, other) > summary.CE);
  return {
    ...summary,
    GroupAddName: wordsIn(language, short),
    ...growthOf(legion),
    Rank: stronger.length + 1,
    GroupNotice: role ? wordsIn(language, notice) : '',
    Dec: wordsIn(language, declaration),
    Dynamic: role && news[0] ? wordsIn(language, news[0].words) : '',
    Role: role ?? 0,
    ...(role ? redDotsOf(call) : { ApplyRed: false, TecRed: false, HelpRed: false }),
    ...bossTimes(call.time),
    JoinType: Number(terms.level > 1 || terms.power > 0),
    JoinLv: terms.level,
    JoinCE: terms.power,
    Audit: Number(terms.isChecked),
  };
}

/** What waits for the player in his legion, and is his to do. */
function redDotsOf(call: PlayerCall): Pick<GroupBasicData, 'ApplyRed' | 'TecRed' | 'HelpRed'> {
  const dots = features.map((feature) => feature.legionDots?.(call));
  return {
    ApplyRed: dots.some((dot) => dot?.ApplyRed),
    TecRed: dots.some((dot) => dot?.TecRed),
    HelpRed: dots.some((dot) => dot?.HelpRed),
  };
}

function bossTimes(time: number): Pick<GroupBasicData, 'BossStartTimeStamp' | 'BossEndTimeStamp'> {
  const midnight = nextDay(time);
  const isOver = time >= midnight - boss.end;
  const isHere = !isOver && time >= midnight - boss.start;
  return {
    BossStartTimeStamp: midnight - boss.start + (isOver ? 86400 : 0),
    BossEndTimeStamp: isHere ? midnight - boss.end : 0,
  };
}

function summaryOf(call: PlayerCall, legion: Legion) {
  const leader = legion.members.find(({ role }) => role === Role.leader);
  return {
    GroupName: wordsIn(call.language, legion.name),
    ImgId: legion.flag,
    LeaderName: leader ? personRecord(call, leader.id).Name : '',
    CurNum: legion.members.length,
    MaxNum: capacityOf(legion),
    CE: powerOfAll(call, legion),
  };
}

function powerOfAll(call: PlayerCall, { members }: Legion): number {
  return members.reduce((sum, { id }) => sum + personRecord(call, id).RivalCE, 0);
}

function olderRecord(call: PlayerCall, legion: Legion): OlderLegion {
  const { GroupName, GroupLv, CurExp, CurNum, MaxNum, GroupNotice, Role } = basicData(call, legion);
  return {
    GroupName,
    GroupId: legion.id,
    GroupLv,
    GroupExp: CurExp,
    CurNum,
    MaxNum,
    GroupNotice,
    Role: olderRoles[Role] ?? 0,
  };
}

/** The older association numbers the roles in another way. */
const olderRoles: Record<number, number> = {
  [Role.member]: 0,
  [Role.officer]: 1,
  [Role.leader]: 2,
  [Role.elite]: 3,
};

function members(call: PlayerCall): GPItem[] {
  const isOlder = isAtAssociation(call.player);
  return legionOf(call).members.map(({ id, role }) => {
    const { UserId, Name, Level, RivalCE, EndAccessTime, HeadId, HeadPic } = personRecord(call, id);
    const AdvenId = findPlayer(call, id)?.person.AdvenId ?? adventurerOf(id);
    return {
      UserId,
      Name,
      Level,
      CE: RivalCE,
      Role: isOlder ? olderRoles[role]! : role,
      EndAccessTime,
      Sxe: table('BulidPlayerData')[AdvenId]?.xb ?? 1,
      AdvenId,
      HeadId,
      HeadPic,
    };
  });
}

// Joining

/** How a player can get into a legion. */
const Entry = { open: 0, checked: 1, closed: 2 } as const;

function entryFor({ terms }: Legion, player: Player): (typeof Entry)[keyof typeof Entry] {
  const isFit = player.person.Level >= terms.level && totalPower(powerOf(player)) >= terms.power;
  if (!isFit) return Entry.closed;
  return terms.isChecked ? Entry.checked : Entry.open;
}

function demandLegion(call: PlayerCall): Legion {
  const legion = legionsAround(call).find(({ id }) => id === call.fields.number('GroupId'));
  if (!legion) throw new Refusal('兵团不存在');
  return legion;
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
    JoinType: entryFor(legion, call.player),
    JoinLv: legion.terms.level,
    IsApply: hasApplied(legion, call.player),
  };
}
