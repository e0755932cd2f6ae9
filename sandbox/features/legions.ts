import type { RedItems } from '../../src/core/records';
import { harmless } from '../../src/engine/text/markup';
import type { OlderLegion } from '../../src/legion/older/records';
import { type GPItem, type GroupBasicData, type LegionReply, Role } from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import { dateText } from '../dates';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { features } from '.';
import { goHome } from './grounds';
import { bossHours } from './legion-boss';
import { sendMail } from './mail';
import {
  capacityOf,
  countContribution,
  findMember,
  growthOf,
  join,
  type Legion,
  leaderOf,
  legionOf,
  legionsAround,
  memberOf,
} from './memberships';
import { adventurerOf, nameOf, personRecord } from './people';
import { playerRecord } from './person';
import { isAtAssociation } from './whereabouts';

const newsKept = 50;

export const game: GameHandlers = {
  /** The legion `GroupId`; without it the player's own, as the older association asks. */
  2106: (call) => {
    const legion = call.fields.has('GroupId') ? demandLegion(call) : legionOf(call);
    if (legion.id === call.player.person.GroupId) call.player.membership.isNew = false;
    const reply = legionReply(call, legion);
    return { ...reply, GroupBasicItem: [olderRecord(legion, reply)] };
  },

  2107: (call) => memberList(call),

  /** What has happened. */
  2173: (call) => ({
    Items: legionOf(call).news.map(({ time, words }) => ({
      Content: wordsIn(call.language, words),
      NewCreateTime: dateText(time),
    })),
  }),

  /** What the members have contributed. */
  2176: (call) => ({
    Items: legionOf(call)
      .members.filter(({ total }) => total > 0)
      .map(({ id, day, week, total }) => ({
        UserId: id,
        NickName: personRecord(call, id).Name,
        DayConb: day,
        WeekConb: week,
        TotalConb: total,
      })),
  }),
};

/** Something waits in his legion, or he has not seen it yet. */
export function redDots(call: PlayerCall): Pick<RedItems, 'Group'> {
  const { membership, person } = call.player;
  if (!person.GroupId) return { Group: false };
  return { Group: membership.isNew || Object.values(redDotsOf(call)).some(Boolean) };
}

/** The developer leads a legion in which some want to be. */
export function equip(state: State, player: Player): void {
  const legion = legionsAround({ state, player })[0]!;
  const leader = leaderOf(legion);
  if (leader) leader.role = Role.officer;
  join(state, legion, player.id, Role.leader);
  legion.applicants = [50, 53, 57].map((id) => ({ id, time: player.person.RoleCTime }));
}

// What becomes of a legion

/** Adds to its news. The words are rich text: names in them go through `harmless`. */
export function tellLegion(legion: Legion, words: Words): void {
  legion.news.unshift({ time: legion.time, words });
  legion.news.splice(newsKept);
}

/** The same with people's names: "{0}" is the first of them. */
export function tellAbout(state: State, legion: Legion, story: Words, ...people: number[]): void {
  const names = people.map((id) => nameOf(state, id));
  const told = (text: string, language: number) =>
    text.replace(/\{(\d)\}/g, (_, place) => `<color=#ffc13d>${harmless(names[place]![language]!)}</color>`);
  tellLegion(legion, [told(story[0], 0), told(story[1], 1), told(story[2], 2)]);
}

const joined: Words = ['{0}加入了兵团', '{0}加入了兵團', '{0} has joined'];

export function admit(state: State, legion: Legion, id: number): void {
  join(state, legion, id);
  // An enemy may hold the gate.
  const player = findPlayer(state, id);
  if (player) goHome({ state, player });
  tellAbout(state, legion, joined, id);
}

/** What a legion lets a player know by mail. "{0}" is its name. */
export interface LegionLetter {
  title: Words;
  text: Words;
}

/** Neighbours get no mails. */
export function writeTo(state: State, legion: Legion, id: number, { title, text }: LegionLetter): void {
  const player = findPlayer(state, id);
  const named = (language: number) => text[language]!.replace('{0}', () => legion.name[language]!);
  if (player) sendMail(state, player, legion.time, { title, text: [named(0), named(1), named(2)] });
}

/** Adds experience; levels rise by it, and bring room for more members. */
export function strengthen(legion: Legion, amount: number): void {
  legion.experience += amount;
}

/** Counts what the player has done for his legion, and pays him as much in its coins. */
export function contribute(call: PlayerCall, amount: number): void {
  countContribution(memberOf(call), amount);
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
    ...bossHours(call.state, legion.id, call.time),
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

export function summaryOf(call: PlayerCall, legion: Legion) {
  const leader = leaderOf(legion);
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

function olderRecord({ id }: Legion, data: GroupBasicData): OlderLegion {
  const { GroupName, GroupLv, CurExp, CurNum, MaxNum, GroupNotice, Role } = data;
  return {
    GroupName,
    GroupId: id,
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

export function memberList(call: PlayerCall): { GPItem: GPItem[]; TimeStamp: number } {
  const isOlder = isAtAssociation(call.player);
  const GPItem = legionOf(call).members.map(({ id, role }) => {
    const { UserId, Name, Level, RivalCE, EndAccessTime, HeadId, HeadPic } = personRecord(call, id);
    const AdvenId = adventurerOf(call.state, id);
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
  return { GPItem, TimeStamp: call.time };
}

/** The legion `GroupId` of the request. */
export function demandLegion(call: PlayerCall): Legion {
  const legion = legionsAround(call).find(({ id }) => id === call.fields.number('GroupId'));
  if (!legion) throw new Refusal('兵团已经解散了');
  return legion;
}
