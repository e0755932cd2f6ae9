import type { Words } from '../../src/texts/section';
import { weekOf } from '../dates';
import { fate } from '../fate';
import { type Mood, type Neighbour, neighbours } from '../neighbours';
import { findPlayer } from '../players';
import type { Player, State } from '../state';
import { accept, turnAway } from './legion-applications';
import { isLedByNeighbour } from './legion-invitations';
import { countDonation } from './legion-tasks';
import { donateAsNeighbour } from './legion-techs';
import { admit, strengthen, tellAbout } from './legions';
import {
  countContribution,
  findMember,
  hasRoom,
  isFit,
  join,
  type Legion,
  leaderOf,
  leave,
  legionsAround,
  legionWith,
  withdraw,
} from './memberships';
import { momentsOf, neighbourRecord } from './neighbours';
import { dayOf } from './person';

/* What the neighbours do in the legions: they give, they leave and look for another one, and they look at who applies. */

const minute = 60;
const day = 86400;

/** With fewer members a legion looks for more, and those who are alone notice. */
const smallLegion = 6;
/** How likely somebody who looks round joins any other one. */
const whim = 0.02;
const mostApplicants = 10;

/** What somebody of such a mood gives at a time, and how. */
const gifts: Record<Mood, { amount: number; story: Words }> = {
  merry: {
    amount: 30,
    story: ['{0}哼着歌捐献了木头', '{0}哼著歌捐獻了木頭', '{0} has donated wood, with a song'],
  },
  kind: {
    amount: 50,
    story: ['{0}捐献了一整篮向日葵', '{0}捐獻了一整籃向日葵', '{0} has donated a basket of sunflowers'],
  },
  shy: {
    amount: 20,
    story: ['{0}悄悄放下了一份捐献', '{0}悄悄放下了一份捐獻', '{0} has donated, without a word'],
  },
  proud: {
    amount: 40,
    story: [
      '{0}捐献了石头，还刻了名字',
      '{0}捐獻了石頭，還刻了名字',
      '{0} has donated stones, all of them signed',
    ],
  },
  fierce: {
    amount: 20,
    story: ['{0}捐献了刚抢来的东西', '{0}捐獻了剛搶來的東西', '{0} has donated some fresh loot'],
  },
};

interface Scene {
  state: State;
  /** One of the players whom it happens around. */
  player: Player;
  legions: Legion[];
  time: number;
}

interface Deed {
  name: string;
  /** He does it once in so long. */
  seconds: number;
  act(scene: Scene, neighbour: Neighbour): void;
}

const ofMembers: Deed[] = [
  { name: 'gift', seconds: 6 * 3600, act: give },
  { name: 'farewell', seconds: 3 * day, act: sayFarewell },
];
const ofLoners: Deed[] = [{ name: 'search', seconds: 20 * minute, act: lookRound }];

/** Lets the legions of a player's server live up to now. */
export function letTimePass(player: Player, time: number, state: State): void {
  admitEarlier(state, player);
  const legions = legionsAround({ state, player });
  const since = Math.max(0, ...legions.map((legion) => legion.time));
  if (since === time) return;
  const events = neighbours.flatMap((neighbour) => {
    const deeds = legionWith({ state, player }, neighbour.id) ? ofMembers : ofLoners;
    return (
      deeds
        // At first members have only given: all are still where they belong.
        .filter(({ act }) => since > 0 || act === give)
        .flatMap(({ name, seconds, act }) =>
          momentsOf(neighbour, name, since, time, seconds).map((moment) => ({
            time: moment,
            act,
            neighbour,
          })),
        )
    );
  });
  for (const event of events.toSorted((one, other) => one.time - other.time)) {
    for (const legion of legions) turnClock(legion, event.time);
    event.act({ state, player, legions, time: event.time }, event.neighbour);
  }
  for (const legion of legions) {
    turnClock(legion, time);
    decide(state, legion);
  }
}

/** Who belonged to a legion before it knew its members, stays; and nobody to one that is no more. */
function admitEarlier(state: State, player: Player): void {
  const own = state.legions.find(({ id }) => id === player.person.GroupId);
  if (own && !findMember(own, player.id)) join(state, own, player.id);
  if (!own) player.person.GroupId = 0;
}

/** Contributions are counted by the day and by the week. */
function turnClock(legion: Legion, time: number): void {
  const isNewDay = dayOf(time) !== dayOf(legion.time);
  const isNewWeek = weekOf(dayOf(time)) !== weekOf(dayOf(legion.time));
  for (const member of legion.members) {
    if (isNewDay) member.day = 0;
    if (isNewWeek) member.week = 0;
  }
  legion.time = time;
}

const gone: Words = ['{0}去别处看看了', '{0}去別處看看了', '{0} has gone to see the world'];

function give({ state, player, time }: Scene, { id, mood }: Neighbour): void {
  const legion = legionWith({ state, player }, id);
  const member = legion && findMember(legion, id);
  if (!member) return;
  const { amount, story } = gifts[mood];
  countContribution(member, amount);
  strengthen(legion, amount / 10);
  countDonation(state, player, legion, time);
  donateAsNeighbour(legion, id);
  tellAbout(state, legion, story, id);
}

/** Nobody leaves a small legion, nor one that he leads. */
function sayFarewell({ state, player }: Scene, { id }: Neighbour): void {
  const legion = legionWith({ state, player }, id);
  if (!legion || legion.members.length <= smallLegion || leaderOf(legion)?.id === id) return;
  leave(state, legion, id);
  tellAbout(state, legion, gone, id);
}

/** Who is alone looks at the smallest legion first. */
function lookRound(scene: Scene, { id }: Neighbour): void {
  const { state, player, legions, time } = scene;
  if (legionWith({ state, player }, id)) return;
  for (const legion of legions) {
    const application = legion.applicants.find((applicant) => applicant.id === id);
    if (application && time - application.time < day) return;
    withdraw(legion, id);
  }
  const sizeOf = ({ members, applicants }: Legion) => members.length + applicants.length;
  const [legion] = legions
    .filter((one) => hasRoom(one) && !one.unwanted.includes(id) && isGoodEnough(scene, one, id))
    .toSorted((one, other) => sizeOf(one) - sizeOf(other));
  if (!legion || (sizeOf(legion) >= smallLegion && fate('whim', id, time) > whim)) return;
  if (!legion.terms.isChecked || isLedByNeighbour(legion)) admit(state, legion, id);
  else if (legion.applicants.length < mostApplicants) legion.applicants.push({ id, time });
}

/** Neighbours are as strong as a player sees them, so his legion's terms go by him. */
function isGoodEnough({ state, time }: Scene, legion: Legion, id: number): boolean {
  const leader = findPlayer(state, leaderOf(legion)?.id);
  const record = leader && neighbourRecord({ state, player: leader, time, language: undefined }, id);
  return !record || isFit(legion, record.Level, record.RivalCE);
}

/** Neighbours who lead take some minutes to look at who applies. */
function decide(state: State, legion: Legion): void {
  if (!isLedByNeighbour(legion)) return;
  for (const { id, time } of legion.applicants) {
    if (legion.time < time + minute * (1 + 3 * fate('application', legion.id, id, time))) continue;
    if (hasRoom(legion)) accept(state, legion, id);
    else turnAway(state, legion, id);
  }
}
