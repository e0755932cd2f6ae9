import { type GPItem, type GroupBasicData, Right, Role } from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { avoid } from './legion-applications';
import { demandRight, rankOf, ranks } from './legion-rights';
import { basicData, type LegionLetter, memberList, tellAbout, writeTo } from './legions';
import { findMember, leaderOf, leave, legionOf, type Member, memberOf } from './memberships';
import { personRecord } from './people';

/** So long a leader has to be away before somebody can take his place. */
const patience = 7 * 86400;

/** What can be done, by the `Type` of the request. */
const actions: Record<number, (call: PlayerCall) => void> = {
  1: expel,
  2: appoint,
  3: promote,
  4: demote,
  5: replaceLeader,
};

export const game: GameHandlers = {
  /** Does something with the member `Id`; the older association can only throw him out. */
  2110: (call) => {
    const act = actions[call.fields.number('Type', 1)];
    if (!act) throw new Refusal('没有权限');
    act(call);
    return memberReply(call);
  },
};

/** The member `Id` leads from now on, as the older association asks. */
export function handOver(call: PlayerCall): { GPItem: GPItem[]; TimeStamp: number } {
  appoint(call);
  return memberReply(call);
}

function memberReply(call: PlayerCall): ReturnType<typeof memberList> & { GroupBasicData: GroupBasicData } {
  return { ...memberList(call), GroupBasicData: basicData(call) };
}

function demandMember(call: PlayerCall): Member {
  const member = findMember(legionOf(call), call.fields.number('Id'));
  if (!member) throw new Refusal('他已经不在兵团里了');
  return member;
}

function demandLower(call: PlayerCall, member: Member): void {
  if (rankOf(member) >= rankOf(memberOf(call))) throw new Refusal('没有权限');
}

function expel(call: PlayerCall): void {
  const { state, player } = call;
  const member = demandMember(call);
  demandRight(call, Right.expulsion);
  demandLower(call, member);
  const legion = legionOf(call);
  leave(state, legion, member.id);
  avoid(legion, member.id);
  tellAbout(state, legion, expelled, member.id, player.id);
  writeTo(state, legion, member.id, expulsion);
}

function appoint(call: PlayerCall): void {
  const { state, player } = call;
  const member = demandMember(call);
  const leader = memberOf(call);
  if (leader.role !== Role.leader) throw new Refusal('没有权限');
  if (member === leader) throw new Refusal('您已经是团长了');
  leader.role = Role.officer;
  member.role = Role.leader;
  const legion = legionOf(call);
  tellAbout(state, legion, handedOver, player.id, member.id);
  writeTo(state, legion, member.id, appointment);
}

function promote(call: PlayerCall): void {
  const member = demandMember(call);
  demandRight(call, Right.ranks);
  if (rankOf(memberOf(call)) - rankOf(member) < 2) throw new Refusal('没有权限');
  changeRank(call, member, 1);
}

function demote(call: PlayerCall): void {
  const member = demandMember(call);
  demandRight(call, Right.ranks);
  demandLower(call, member);
  if (member.role === Role.member) throw new Refusal('没有权限');
  changeRank(call, member, -1);
}

/** Whoever asks leads from now on, whatever the `Id`, if the leader has not been seen for long. */
function replaceLeader(call: PlayerCall): void {
  const { state, player, time } = call;
  const legion = legionOf(call);
  const member = memberOf(call);
  const leader = leaderOf(legion);
  if (member === leader) throw new Refusal('您已经是团长了');
  if (leader && time - personRecord(call, leader.id).EndAccessTime < patience)
    throw new Refusal('团长离开七天后才能取代');
  member.role = Role.leader;
  tellAbout(state, legion, replaced, player.id);
  if (!leader) return;
  leader.role = Role.member;
  writeTo(state, legion, leader.id, replacement);
}

function changeRank({ state, player }: PlayerCall, member: Member, steps: number): void {
  member.role = ranks[rankOf(member) + steps]!;
  const legion = legionOf({ state, player });
  const story = rankStories[member.role];
  if (story) tellAbout(state, legion, story, member.id);
}

const expelled: Words = ['{1}请{0}离开了兵团', '{1}請{0}離開了兵團', '{1} has sent {0} away'];
const handedOver: Words = ['{0}把团长转让给了{1}', '{0}把團長轉讓給了{1}', '{0} has made {1} the new leader'];
const replaced: Words = ['{0}取代了团长', '{0}取代了團長', '{0} leads the legion now'];
const rankStories: Record<number, Words> = {
  [Role.officer]: ['{0}现在是官员', '{0}現在是官員', '{0} is an officer now'],
  [Role.elite]: ['{0}现在是精英', '{0}現在是精英', '{0} is an elite member now'],
  [Role.member]: ['{0}现在是成员', '{0}現在是成員', '{0} is an ordinary member now'],
};

const expulsion: LegionLetter = {
  title: ['您离开了兵团', '您離開了兵團', 'You are out of the legion'],
  text: [
    '您被请出了“{0}”。别的兵团欢迎您！',
    '您被請出了「{0}」。別的兵團歡迎您！',
    '"{0}" has sent you away. Other legions will welcome you!',
  ],
};
const appointment: LegionLetter = {
  title: ['您是团长了', '您是團長了', 'You are the leader'],
  text: ['从现在起，您带领“{0}”。', '從現在起，您帶領「{0}」。', 'From now on you lead "{0}".'],
};
const replacement: LegionLetter = {
  title: ['您不再是团长了', '您不再是團長了', 'You are no longer the leader'],
  text: [
    '您七天没有来，所以现在由别的伙伴带领“{0}”。',
    '您七天沒有來，所以現在由別的夥伴帶領「{0}」。',
    'You were away for seven days, so somebody else leads "{0}" now.',
  ],
};
