import { type GroupBasicData, Role } from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import { firstLegions } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import type { Player, State } from '../state';
import { journeyStart } from './ground-sites';
import { gameServers } from './servers';

declare module '../state' {
  interface State {
    /** Those of all game servers. */
    legions: Legion[];
  }
  interface Player {
    membership: {
      /** He has not looked at his legion since it took him in. */
      isNew: boolean;
      /** The day on which he has left a legion, or turned one down: none invites him then. */
      refusalDay: number;
    };
  }
}

/** Who belongs to which legion: players and neighbours alike. */
export interface Legion {
  id: number;
  serverId: number;
  name: Words;
  /** Stands before the names of its members. */
  short: Words;
  /** The number of its flag, from 1. */
  flag: number;
  /** For members, and for everybody. */
  notice: Words;
  declaration: Words;
  /** What it takes to join, and whether its leaders look at everybody first. */
  terms: { level: number; power: number; isChecked: boolean };
  /** All that it has ever gained. */
  experience: number;
  members: Member[];
  applicants: Applicant[];
  /** Neighbours whom its leaders did not want, the latest last. They do not apply again. */
  unwanted: number[];
  /** The latest first, as rich text. */
  news: { time: number; words: Words }[];
  /** Up to when its neighbours have lived. */
  time: number;
}

export interface Member {
  /** A player or a neighbour. */
  id: number;
  /** See `Role`. */
  role: number;
  /** What he has contributed today, this week and ever. */
  day: number;
  week: number;
  total: number;
}

interface Applicant {
  id: number;
  /** When he has applied. */
  time: number;
}

export const newPlayer = (): Pick<Player, 'membership'> => ({
  membership: { isNew: false, refusalDay: 0 },
});

const firstRoles = [Role.leader, Role.officer, Role.elite, Role.elite];

export const newState = (): { legions: Legion[] } => ({
  legions: gameServers.flatMap(({ id: serverId }, server) =>
    firstLegions.map(({ members, ...legion }, index) => ({
      ...legion,
      id: server * firstLegions.length + index + 1,
      serverId,
      flag: 1 + ((5 * index) % 16),
      experience: 3000 * (index + 1),
      members: members.map((id, place) => newMember(id, firstRoles[place])),
      applicants: [],
      unwanted: [],
      news: [],
      time: 0,
    })),
  ),
});

export function newMember(id: number, role: number = Role.member): Member {
  return { id, role, day: 0, week: 0, total: 0 };
}

/** A player of a server, who meets its legions. */
export type Onlooker = { state: State; player: Pick<Player, 'serverId'> };

/** Names and texts that players have written are the same in all languages. */
export function inAllLanguages(text: string): Words {
  return [text, text, text];
}

export function legionsAround({ state, player }: Onlooker): Legion[] {
  return state.legions.filter(({ serverId }) => serverId === player.serverId);
}

/** The legion of a player or neighbour, if he is in one. */
export function legionWith(onlooker: Onlooker, id: number): Legion | undefined {
  return legionsAround(onlooker).find((legion) => findMember(legion, id));
}

export function findMember({ members }: Legion, id: number): Member | undefined {
  return members.find((member) => member.id === id);
}

/** What stands before the name of a player or neighbour; nothing for who is in no legion. */
export function legionName(onlooker: Onlooker, id: number, language?: string): string {
  const legion = legionWith(onlooker, id);
  return legion ? wordsIn(language, legion.short) : '';
}

export function leaderOf({ members }: Legion): Member | undefined {
  return members.find(({ role }) => role === Role.leader);
}

/** The player's own. */
export function legionOf({ state, player }: { state: State; player: Player }): Legion {
  const legion = state.legions.find(({ id }) => id === player.person.GroupId);
  if (!legion) throw new Refusal('请先加入兵团');
  return legion;
}

/** The player's place in his legion. */
export function memberOf(call: { state: State; player: Player }): Member {
  const member = findMember(legionOf(call), call.player.id);
  if (!member) throw new Refusal('请先加入兵团');
  return member;
}

/** Takes somebody in, who waits nowhere any more. */
export function join(state: State, legion: Legion, id: number, role: number = Role.member): void {
  for (const other of legionsAround({ state, player: legion })) withdraw(other, id);
  legion.members.push(newMember(id, role));
  const player = findPlayer(state, id);
  if (!player) return;
  player.person.GroupId = legion.id;
  player.membership.isNew = true;
  Object.assign(player.journey, journeyStart);
}

/** Somebody does not apply any longer. */
export function withdraw(legion: Legion, id: number): void {
  legion.applicants = legion.applicants.filter((applicant) => applicant.id !== id);
}

export function leave(state: State, legion: Legion, id: number): void {
  legion.members = legion.members.filter((member) => member.id !== id);
  const player = findPlayer(state, id);
  if (!player) return;
  player.person.GroupId = 0;
  player.membership.refusalDay = player.person.day;
  Object.assign(player.journey, journeyStart);
}

export function countContribution(member: Member, amount: number): void {
  member.day += amount;
  member.week += amount;
  member.total += amount;
}

/** Seconds go by for who waits and who decides. */
export function hastenLegions(state: State, seconds: number): void {
  for (const legion of state.legions) {
    legion.time -= seconds;
    for (const applicant of legion.applicants) applicant.time -= seconds;
  }
}

/** Whether somebody meets the terms of a legion. */
export function isFit({ terms }: Legion, level: number, power: number): boolean {
  return level >= terms.level && power >= terms.power;
}

// How a legion grows

const experienceForLevel = 1000;

/** Each level takes more than the one before. */
export function growthOf({ experience }: Legion): Pick<GroupBasicData, 'GroupLv' | 'CurExp' | 'NextExp'> {
  let GroupLv = 1;
  let CurExp = experience;
  for (; CurExp >= GroupLv * experienceForLevel; GroupLv += 1) CurExp -= GroupLv * experienceForLevel;
  return { GroupLv, CurExp, NextExp: GroupLv * experienceForLevel };
}

/** How many members it can have. */
export function capacityOf(legion: Legion): number {
  return 18 + 2 * growthOf(legion).GroupLv;
}

export function hasRoom(legion: Legion): boolean {
  return legion.members.length < capacityOf(legion);
}
