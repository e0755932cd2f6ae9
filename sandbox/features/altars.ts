import { PetState } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { ItemType } from '../../src/core/tables/rows';
import { Building } from '../../src/home/town/records';
import type { Words } from '../../src/texts/section';
import { fate, inOrderOf } from '../fate';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { buildingRow } from './buildings';
import { give } from './goods';
import { type Letter, sendMail } from './mail';
import { findNeighbour, momentsOf, neighbourRecord, type Viewer } from './neighbours';
import { nameOf } from './people';
import { setFree } from './teams';

/*
 * Altars, and the monsters that pray there. Neighbours come and go, also while nobody looks: an altar catches up with
 * the present when somebody asks for it.
 */

declare module '../state' {
  interface State {
    /** By the id of whoever has it, a player or a neighbour. */
    altars: Record<number, Altar>;
  }
}

interface Altar {
  /** What has happened until then is known. */
  time: number;
  prayers: Prayer[];
  /** Seats that have broken down. */
  toppled: number[];
  offering: PlacedOffering | null;
  /** What has happened, the latest first. */
  news: News[];
}

export interface Prayer {
  seat: number;
  /** Whose monster it is: a player's or a neighbour's. */
  owner: number;
  monster: number;
  kind: number;
  star: number;
  level: number;
  start: number;
  /** Sun that the whole prayer makes. */
  sun: number;
  /** Who has fed it. */
  eaters: number[];
}

interface PlacedOffering {
  id: number;
  item: number;
  end: number;
  /** What it has yielded, and until when that is counted. */
  earned: number;
  time: number;
}

interface News {
  time: number;
  event: AltarEvent;
  /** Who has done something, and whose monster it was. */
  who: number;
  whose: number;
}

export type AltarEvent = 'came' | 'left' | 'fed' | 'toppled' | 'restored' | 'sentAway';

/** An altar that somebody visits. */
export interface Place {
  /** Who lives there, or who looks at a neighbour's. */
  viewer: Viewer;
  host: number;
  altar: Altar;
}

export const newState = (): Pick<State, 'altars'> => ({ altars: {} });

/** The developers' altar is as lively as any other. */
export function equip(state: State): void {
  state.altars = {};
}

const hour = 3600;

export const prayerHours = 6;
/** Sun comes in such steps, so that what a screen tells of it holds for a while. */
const stepOfPrayer = 600;
/** About every 40 minutes somebody looks in. */
const lull = 40 * 60;
/** After so many, the monster is too heavy for its seat. */
const mealsToTopple = 3;
const newsKept = 30;
/** Neighbours make up for friends whom a player does not have yet. */
const fewestHosts = 4;

/** The player's own altar, and those at which monsters of his pray. */
export function letTimePass(player: Player, time: number, state: State): void {
  const viewer = { state, player, time, language: undefined };
  const isThere = (id: number) => state.altars[id]?.prayers.some(({ owner }) => owner === player.id);
  const hosts = Object.keys(state.altars).map(Number).filter(isThere);
  for (const host of new Set([player.id, ...hosts])) endForsaken(altarOf(viewer, host), player, time);
}

/** Nobody prays any more who has left the tribe. */
function endForsaken(place: Place, { id, monsters }: Player, time: number): void {
  const isHere = (monster: number) => monsters.items.some(({ Id }) => Id === monster);
  for (const prayer of place.altar.prayers)
    if (prayer.owner === id && !isHere(prayer.monster)) endPrayer(place, prayer, time);
}

/** Somebody's altar as it is now. */
export function altarOf(viewer: Viewer, host: number): Place {
  const { state, time } = viewer;
  const begun = time - prayerHours * hour;
  state.altars[host] ??= { time: begun, prayers: [], toppled: [], offering: null, news: [] };
  const altar = state.altars[host];
  const player = findPlayer(state, host) ?? viewer.player;
  const place: Place = { viewer: { ...viewer, player }, host, altar };
  for (const { guest, moment } of visits(place)) {
    passTime(place, moment);
    if (guest === host) tidyUp(place, moment);
    else receive(place, guest, moment);
  }
  passTime(place, time);
  altar.time = time;
  return place;
}

/** As if everything at the altars had begun earlier. */
export function hastenAltars(state: State, seconds: number): void {
  for (const altar of Object.values(state.altars)) {
    altar.time -= seconds;
    for (const prayer of altar.prayers) prayer.start -= seconds;
    if (!altar.offering) continue;
    altar.offering.end -= seconds;
    altar.offering.time -= seconds;
  }
}

/** Whose altars a player can visit, and who comes to his: friends who have one, and neighbours where these are few. */
export function companyOf(state: State, { id, friends }: Player): number[] {
  const hosts = friends.all.map((friend) => friend.id).filter((friend) => seatsAt(state, friend) > 0);
  if (hosts.length >= fewestHosts) return hosts;
  const others = neighbours.filter((one) => !one.isGone && !hosts.includes(one.id)).map((one) => one.id);
  const nearest = inOrderOf(others, (neighbour) => fate('altar', id, neighbour));
  return [...hosts, ...nearest.slice(0, fewestHosts - hosts.length)];
}

export function seatsOf({ viewer, host }: Place): number {
  return seatsAt(viewer.state, host);
}

/** A player's altar may not stand yet. */
function seatsAt(state: State, host: number): number {
  const player = findPlayer(state, host);
  return player ? (buildingRow(player, Building.altar)?.maxitem ?? 0) : 3 + (host % 4);
}

/** Seats on which nobody prays. Some of them may have toppled. */
export function emptySeats(place: Place): number[] {
  const taken = place.altar.prayers.map(({ seat }) => seat);
  return Array.from({ length: seatsOf(place) }, (_, index) => index + 1).filter(
    (seat) => !taken.includes(seat),
  );
}

export function freeSeats(place: Place): number[] {
  return emptySeats(place).filter((seat) => !place.altar.toppled.includes(seat));
}

/** Sun that a monster makes with a whole prayer. */
export function sunOf({ Level, Star }: { Level: number; Star: number }): number {
  return prayerHours * (40 * Star + 10 * Level);
}

export function endOf({ start }: Prayer): number {
  return start + prayerHours * hour;
}

/** Sun that a prayer has made. */
export function madeBy({ start, sun }: Prayer, time: number): number {
  const steps = Math.min(prayerHours * hour, time - start) / stepOfPrayer;
  return Math.floor((sun * Math.floor(steps) * stepOfPrayer) / (prayerHours * hour));
}

export function beginPrayer(place: Place, prayer: Omit<Prayer, 'start' | 'eaters'>, time: number): void {
  place.altar.prayers.push({ ...prayer, start: time, eaters: [] });
  note(place, time, 'came', prayer.owner);
}

/** Somebody feeds a monster. The third meal topples the seat, and pays whoever gave it a share. */
export function feed(place: Place, prayer: Prayer, feeder: number, time: number): void {
  prayer.eaters.push(feeder);
  if (prayer.eaters.length < mealsToTopple) {
    note(place, time, 'fed', feeder, prayer.owner);
    return;
  }
  const made = madeBy(prayer, time);
  const share = Math.floor(0.2 * made);
  giveSun(place, feeder, share);
  place.altar.toppled.push(prayer.seat);
  note(place, time, 'toppled', feeder, prayer.owner);
  goHome(place, prayer, time, made - share, toppled);
}

/** The host sends a monster away, and gets half of its sun. */
export function sendAway(place: Place, prayer: Prayer, time: number): void {
  const made = madeBy(prayer, time);
  const share = Math.floor(made / 2);
  giveSun(place, place.host, share);
  note(place, time, 'sentAway', place.host, prayer.owner);
  goHome(place, prayer, time, made - share, sentAway);
}

export function endPrayer(place: Place, prayer: Prayer, time: number): void {
  note(place, time, 'left', prayer.owner);
  goHome(place, prayer, time, madeBy(prayer, time), ended);
}

export function restore(place: Place, seat: number, who: number, time: number): void {
  place.altar.toppled = place.altar.toppled.filter((one) => one !== seat);
  note(place, time, 'restored', who);
}

/** What an offering has yielded comes to the player. */
export function takeOffering(place: Place, time: number): void {
  const { altar, viewer, host } = place;
  const { item = 0, earned = 0 } = altar.offering ?? {};
  altar.offering = null;
  const player = findPlayer(viewer.state, host);
  const Count = Math.floor(earned);
  if (!player || !Count) return;
  const { value1 } = table('PropsItemsData')[item]!;
  sendMail(viewer.state, player, time, { ...offeringDone, goods: [{ Id: value1, Count }] });
}

/** Neighbours need none. */
function giveSun({ viewer: { state } }: Place, id: number, Count: number): void {
  const player = findPlayer(state, id);
  if (player) give(state, player, [{ Id: ItemId.sun, Count }]);
}

/** Only players read the news of their altars. */
function note(place: Place, time: number, event: AltarEvent, who: number, whose = 0): void {
  const { altar, viewer, host } = place;
  if (!findPlayer(viewer.state, host)) return;
  altar.news = [{ time, event, who, whose }, ...altar.news].slice(0, newsKept);
}

/** A monster is free again, and its owner gets what it has made. */
function goHome(
  place: Place,
  prayer: Prayer,
  time: number,
  Count: number,
  tell: (host: Words) => Letter,
): void {
  const { altar, viewer, host } = place;
  countYield(place, time);
  altar.prayers = altar.prayers.filter((one) => one !== prayer);
  const player = findPlayer(viewer.state, prayer.owner);
  if (!player) return;
  const monster = player.monsters.items.find(({ Id }) => Id === prayer.monster);
  if (monster?.ST === PetState.atAltar) setFree(player, monster);
  // Whoever has taken his monster back at once knows that it brings nothing.
  if (tell === ended && !Count) return;
  const goods = Count > 0 ? [{ Id: ItemId.sun, Count }] : [];
  sendMail(viewer.state, player, time, { ...tell(nameOf(viewer.state, host)), goods });
}

function passTime(place: Place, until: number): void {
  const done = place.altar.prayers.filter((prayer) => endOf(prayer) <= until);
  for (const prayer of done.toSorted((one, other) => endOf(one) - endOf(other)))
    endPrayer(place, prayer, endOf(prayer));
  countYield(place, until);
}

/** Each monster at prayer adds a fifth. */
function countYield(place: Place, until: number): void {
  const { offering, prayers } = place.altar;
  if (!offering) return;
  const { value2 } = table('PropsItemsData')[offering.item]!;
  const to = Math.min(until, offering.end);
  const hours = Math.max(0, to - offering.time) / hour;
  offering.earned += value2 * hours * (1 + 0.2 * prayers.length);
  offering.time = to;
  if (offering.end <= until) takeOffering(place, offering.end);
}

// What neighbours do

/** Who has come since the altar was looked at last. */
function visits(place: Place): { guest: number; moment: number }[] {
  const { viewer, host, altar } = place;
  const guests = findPlayer(viewer.state, host) ? companyOf(viewer.state, viewer.player) : circleOf(host);
  return guests
    .flatMap((id) => findNeighbour(id) ?? [])
    .flatMap((guest) =>
      momentsOf(guest, `altar${host}`, altar.time, viewer.time, lull * guests.length).map((moment) => ({
        guest: guest.id,
        moment,
      })),
    )
    .sort((one, other) => one.moment - other.moment);
}

/** A neighbour himself, and some others. */
function circleOf(host: number): number[] {
  return neighbours.map(({ id }) => id).filter((id) => id === host || fate('circle', host, id) < 0.15);
}

/** Some have a monster that wants to pray, some bring food, and the others only look around. */
function receive(place: Place, guest: number, time: number): void {
  const wish = fate('visit', guest, time);
  if (wish < 0.3) sitDown(place, guest, time);
  else if (wish < 0.5) bringFood(place, guest, time);
}

function sitDown(place: Place, guest: number, time: number): void {
  const { altar, viewer, host } = place;
  const [seat] = freeSeats(place);
  const pets = neighbourRecord(viewer, guest)?.pets ?? [];
  const pet = pets[Math.floor(pets.length * fate('pet', guest, host))];
  if (!seat || !pet || altar.prayers.some(({ owner }) => owner === guest)) return;
  const monster = ++viewer.state.lastId;
  const { MonsterId: kind, Star: star, Level: level } = pet;
  beginPrayer(place, { seat, owner: guest, monster, kind, star, level, sun: sunOf(pet) }, time);
}

function bringFood(place: Place, guest: number, time: number): void {
  const { prayers } = place.altar;
  const hungry = prayers.filter(({ owner, eaters }) => owner !== guest && !eaters.includes(guest));
  const meal = hungry[Math.floor(hungry.length * fate('meal', guest, time))];
  if (meal) feed(place, meal, guest, time);
}

/** Neighbours look after their own altars. The fierce do not bear guests for long. */
function tidyUp(place: Place, time: number): void {
  const { altar, host } = place;
  altar.toppled = [];
  const [guest] = altar.prayers;
  if (guest && findNeighbour(host)?.mood === 'fierce') sendAway(place, guest, time);
  if (altar.offering || fate('offers', host, time) < 0.3) return;
  const offerings = allRows('PropsItemsData').filter(({ type }) => type === ItemType.offering);
  const { Id: item, value3 } = offerings[Math.floor(offerings.length * fate('offering', host, time))]!;
  altar.offering = { id: 0, item, end: time + value3 * hour, earned: 0, time };
}

// What players are told

const ended = ([zh, zhTw, en]: Words): Letter => ({
  title: ['祈愿结束了', '祈願結束了', 'A prayer has ended'],
  text: [
    `你的怪兽在${zh}的祭坛上的祈愿结束了，这是它带来的阳光。`,
    `你的怪獸在${zhTw}的祭壇上的祈願結束了，這是牠帶來的陽光。`,
    `Your monster has finished its prayer at the altar of ${en}. Here is the sunshine it has brought.`,
  ],
});

const toppled = ([zh, zhTw, en]: Words): Letter => ({
  title: ['座位塌了', '座位塌了', 'A seat has toppled'],
  text: [
    `你的怪兽在${zh}的祭坛上吃得太饱，把座位压塌了。它带着剩下的阳光回来了。`,
    `你的怪獸在${zhTw}的祭壇上吃得太飽，把座位壓塌了。牠帶著剩下的陽光回來了。`,
    `Your monster was fed too well at the altar of ${en}: its seat toppled. It is back with the rest of its sunshine.`,
  ],
});

const sentAway = ([zh, zhTw, en]: Words): Letter => ({
  title: ['怪兽被请走了', '怪獸被請走了', 'A monster was sent away'],
  text: [
    `${zh}请走了在祭坛上祈愿的怪兽。它带着一半的阳光回来了。`,
    `${zhTw}請走了在祭壇上祈願的怪獸。牠帶著一半的陽光回來了。`,
    `${en} has sent your monster away from the altar. It is back with half of its sunshine.`,
  ],
});

const offeringDone: Letter = {
  title: ['祭品的馈赠', '祭品的饋贈', 'What an offering has brought'],
  text: [
    '祭坛上的祭品带来了这些。',
    '祭壇上的祭品帶來了這些。',
    'The offering on your altar has yielded this.',
  ],
};
