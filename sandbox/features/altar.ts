import type {
  AltarFriendRecord,
  AltarMonsterRecord,
  AltarReply,
  AltarSeatItem,
  OfferingRecord,
} from '../../src/capture/altar/records';
import { PetState } from '../../src/core/records';
import { ItemType } from '../../src/core/tables/rows';
import { harmless } from '../../src/engine/text/markup';
import type { ChatRecordLine } from '../../src/social/records/chatRecordBox';
import type { Words } from '../../src/texts/section';
import { dateText } from '../dates';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import {
  type AltarEvent,
  altarOf,
  beginPrayer,
  companyOf,
  emptySeats,
  endPrayer,
  feed,
  freeSeats,
  madeBy,
  type Place,
  type Prayer,
  prayerHours,
  restore,
  seatsOf,
  sendAway,
  sunOf,
  takeOffering,
} from './altars';
import { takeItems } from './goods';
import { ownedMonster } from './monsters';
import { adventurerOf, findPerson, nameOf, personRecord } from './people';

/* What players ask at altars. Most of these requests mean something else elsewhere, and are handed over from there. */

declare module '../state' {
  interface Player {
    /** Offerings that were taken away before their time was up. */
    openedOfferings: { id: number; item: number; left: number }[];
  }
}

export const newPlayer = (): Pick<Player, 'openedOfferings'> => ({ openedOfferings: [] });

const hour = 3600;

export const game: GameHandlers = {
  /** The monster `Id` begins to pray on the seat `SeatId` of `UserId`. Without a seat, the player has seen a feature. */
  2079: (call) => (call.fields.has('SeatId') ? placeMonster(call) : null),
};

export const deeds: DeedCounters = {
  2078: (fields) => ({ prayers: Number(fields.number('Type', 0) === 1) }),
  2079: (fields) => ({ prayers: Number(fields.has('SeatId')) }),
  2082: (fields) => ({ prayers: Number(fields.has('SeatId')) }),
};

export function ownAltar(call: PlayerCall): AltarReply {
  return altarReply(call, call.player.id);
}

/** The altar of `UserId`. */
export function visitAltar(call: PlayerCall): AltarReply {
  return altarReply(call, demandHost(call));
}

function placeMonster(call: PlayerCall): AltarReply {
  const { fields, player, time } = call;
  const host = demandHost(call);
  const place = altarOf(call, host);
  const pet = ownedMonster(player, fields.number('Id'));
  const seat = fields.number('SeatId');
  if (host === player.id || isPraying(place, player)) throw new Refusal('你的怪兽不能在这里祈愿');
  if (!freeSeats(place).includes(seat)) throw new Refusal('这个座位已经有怪兽了');
  const earlier = prayersOf(call, player.id).find(({ prayer }) => prayer.monster === pet.Id);
  if (pet.ST !== 0 && !earlier) throw new Refusal('这只怪兽正忙着');
  if (earlier) endPrayer(earlier.place, earlier.prayer, time);
  pet.ST = PetState.atAltar;
  const { Id: monster, MonsterId: kind, Star: star, Level: level } = pet;
  beginPrayer(place, { seat, owner: player.id, monster, kind, star, level, sun: sunOf(pet) }, time);
  return altarReply(call, host);
}

/** Ends the prayer of the player's monster `Id` at the altar of `UserId`. */
export function takeMonsterBack(call: PlayerCall): AltarReply {
  const { place, prayer } = demandPrayer(call, demandHost(call));
  if (prayer.owner !== call.player.id) throw new Refusal('没有这只怪兽');
  endPrayer(place, prayer, call.time);
  return altarReply(call, place.host);
}

/** Feeds the monster `Id` at the altar of `UserId`. */
export function feedMonster(call: PlayerCall): AltarReply {
  const { player, time } = call;
  const { place, prayer } = demandPrayer(call, demandHost(call));
  if (!canFeed(place, prayer, player)) throw new Refusal('这只怪兽不需要喂食');
  if (prayer.eaters.includes(player.id)) throw new Refusal('你已经喂过这只怪兽了');
  feed(place, prayer, player.id, time);
  return altarReply(call, place.host);
}

/** Sends the monster `Id` away from the player's own altar. */
export function expelMonster(call: PlayerCall): AltarReply {
  const { place, prayer } = demandPrayer(call, call.player.id);
  sendAway(place, prayer, call.time);
  return altarReply(call, place.host);
}

/** Restores the toppled seat `SeatId` at the altar of `UserId`. */
export function restoreSeat(call: PlayerCall): AltarReply {
  const seat = call.fields.number('SeatId');
  const place = altarOf(call, demandHost(call));
  if (!place.altar.toppled.includes(seat)) throw new Refusal('这个座位已经修好了');
  restore(place, seat, call.player.id, call.time);
  return altarReply(call, place.host);
}

/** The monsters that can pray, those at prayer too: they can move. */
export function monstersToPray(call: PlayerCall): { Items: AltarMonsterRecord[] } {
  const { player } = call;
  const prayers = prayersOf(call, player.id);
  const pets = player.monsters.items.filter(({ ST }) => ST === 0 || ST === PetState.atAltar);
  const Items = pets.map((pet): AltarMonsterRecord => {
    const { Id, MonsterId, Star, Level } = pet;
    const found = prayers.find(({ prayer }) => prayer.monster === Id);
    const AltarOccupy = found && [occupancy(call, found)];
    return { Id, MonsterId, Star, Level, PutTime: prayerHours, Procuce: sunOf(pet), AltarOccupy };
  });
  return { Items: Items.toSorted((one, other) => other.Procuce - one.Procuce) };
}

/** Where the monsters of `UserId` pray, as far as the player can go there. */
export function monstersAtPrayer(call: PlayerCall): { Items: AltarMonsterRecord[] } {
  const Items = prayersOf(call, call.fields.number('UserId')).map((found): AltarMonsterRecord => {
    const { monster: Id, kind: MonsterId, level: Level, star: Star, sun: Procuce } = found.prayer;
    return {
      Id,
      MonsterId,
      Star,
      Level,
      PutTime: prayerHours,
      Procuce,
      AltarOccupy: [occupancy(call, found)],
    };
  });
  return { Items };
}

/** What has happened at the player's altar. */
export function altarNews(call: PlayerCall): { Items: ChatRecordLine[] } {
  const { state, player, language } = call;
  const name = (id: number) => harmless(wordsIn(language, nameOf(state, id)));
  const Items = altarOf(call, player.id).altar.news.map(({ time, event, who, whose }) => ({
    // The screen writes one right after the other.
    Time: `${dateText(time)} `,
    Content: wordsIn(language, events[event])
      .replace('{0}', () => name(who))
      .replace('{1}', () => name(whose)),
  }));
  return { Items };
}

/** {0} has done something, for or to the monster of {1}. */
const events: Record<AltarEvent, Words> = {
  came: ['{0}的怪兽来祭坛祈愿了', '{0}的怪獸來祭壇祈願了', "{0}'s monster has come to pray"],
  left: [
    '{0}的怪兽祈愿结束，回家了',
    '{0}的怪獸祈願結束，回家了',
    "{0}'s monster has finished its prayer and gone home",
  ],
  fed: ['{0}喂了{1}的怪兽', '{0}餵了{1}的怪獸', "{0} has fed {1}'s monster"],
  toppled: [
    '{0}喂饱了{1}的怪兽，座位塌了',
    '{0}餵飽了{1}的怪獸，座位塌了',
    "{0} has fed {1}'s monster: its seat toppled",
  ],
  restored: ['{0}修好了一个座位', '{0}修好了一個座位', '{0} has restored a seat'],
  sentAway: ['{0}请走了{1}的怪兽', '{0}請走了{1}的怪獸', "{0} has sent {1}'s monster away"],
};

// Offerings

/** The one in place, those begun, and one of each kind in the bag, which goes by the number of its kind. */
export function ownOfferings(call: PlayerCall): { SQItems: OfferingRecord[] } {
  const { player } = call;
  const { offering } = altarOf(call, player.id).altar;
  const stacks = player.bag.items.filter(({ Id }) => table('PropsItemsData')[Id]?.type === ItemType.offering);
  return {
    SQItems: [
      ...(offering ? [{ Id: offering.id, SQId: offering.item, IsState: true }] : []),
      ...player.openedOfferings.map(({ id, item }) => ({ Id: id, SQId: item, IsState: false })),
      ...stacks.map(({ Id }) => ({ Id, SQId: Id, IsState: false })),
    ],
  };
}

/** Puts the offering `Id` in place, `Type` 1, or takes it away. */
export function changeOffering(call: PlayerCall): null {
  const { fields, state, player, time } = call;
  const place = altarOf(call, player.id);
  const { altar } = place;
  const id = fields.number('Id');
  if (fields.number('Type') !== 1) {
    if (altar.offering?.id !== id) throw new Refusal('祭坛上没有这个祭品');
    const { item, end } = altar.offering;
    player.openedOfferings.push({ id, item, left: end - time });
    takeOffering(place, time);
    return null;
  }
  if (!seatsOf(place)) throw new Refusal('建筑还没有开启');
  if (altar.offering) throw new Refusal('祭坛上已经有祭品了');
  const opened = player.openedOfferings.find((one) => one.id === id);
  player.openedOfferings = player.openedOfferings.filter((one) => one !== opened);
  const { item, left } = opened ?? unpack(player, id);
  altar.offering = { id: opened?.id ?? ++state.lastId, item, end: time + left, earned: 0, time };
  return null;
}

function unpack(player: Player, item: number): { item: number; left: number } {
  const { type, value3 = 0 } = table('PropsItemsData')[item] ?? {};
  if (type !== ItemType.offering) throw new Refusal('无此物品');
  takeItems(player, [{ Id: item, Count: 1 }]);
  return { item, left: value3 * hour };
}

// What the altar looks like

interface FoundPrayer {
  place: Place;
  prayer: Prayer;
}

/** Whose altars the player can see: his own, those of his company, and where a monster of his prays. */
function hostsOf({ state, player }: PlayerCall): number[] {
  const isThere = (id: number) => state.altars[id]?.prayers.some(({ owner }) => owner === player.id);
  const others = Object.keys(state.altars).map(Number).filter(isThere);
  return [...new Set([...companyOf(state, player), ...others])];
}

function demandHost(call: PlayerCall): number {
  const id = call.fields.number('UserId');
  if (id !== call.player.id && !hostsOf(call).includes(id)) throw new Refusal('他已经不是您的好友了');
  return id;
}

function demandPrayer(call: PlayerCall, host: number): FoundPrayer {
  const place = altarOf(call, host);
  const prayer = place.altar.prayers.find(({ monster }) => monster === call.fields.number('Id'));
  if (!prayer) throw new Refusal('这只怪兽已经离开祭坛了');
  return { place, prayer };
}

/** Where somebody's monsters pray, among the altars that the player can see. */
function prayersOf(call: PlayerCall, owner: number): FoundPrayer[] {
  return [call.player.id, ...hostsOf(call)].flatMap((host) => {
    const place = altarOf(call, host);
    return place.altar.prayers
      .filter((prayer) => prayer.owner === owner)
      .map((prayer) => ({ place, prayer }));
  });
}

function isPraying({ altar }: Place, { id }: Player): boolean {
  return altar.prayers.some(({ owner }) => owner === id);
}

function canFeed({ host }: Place, { owner }: Prayer, { id }: Player): boolean {
  return host !== id && owner !== id;
}

function occupancy({ state, language, time }: PlayerCall, { place, prayer }: FoundPrayer) {
  return {
    UserId: place.host,
    Name: wordsIn(language, nameOf(state, place.host)),
    EatCount: prayer.eaters.length,
    Produce: madeBy(prayer, time),
    Time: time - prayer.start,
  };
}

function altarReply(call: PlayerCall, host: number): AltarReply {
  const { player, time } = call;
  const place = altarOf(call, host);
  const { prayers, toppled, offering } = place.altar;
  return {
    AltarSeatItem: prayers.map((prayer) => seatItem(call, place, prayer)),
    NRSeatItem: toppled.map((SeatId) => ({ SeatId })),
    LeftSeat: emptySeats(place).map((SeatId) => ({ SeatId })),
    AltarType: host === player.id ? 1 : 0,
    AltarFriendItems: hostsOf(call).flatMap((id) => friendRecord(call, id)),
    SQItem: offering ? [{ SQId: offering.item, LeftTime: offering.end - time }] : [],
    Player: personRecord(call, host),
  };
}

function seatItem(call: PlayerCall, place: Place, prayer: Prayer): AltarSeatItem {
  const { seat, owner, monster, kind, level, eaters } = prayer;
  const { Name = '', HeadId = 0, HeadPic = '' } = findPerson(call, owner) ?? {};
  return {
    SeatId: seat,
    Id: monster,
    MonsterId: kind,
    Level: level,
    FriendId: owner,
    Name,
    HeadId,
    HeadPic,
    AdvenId: adventurerOf(call.state, owner),
    Produce: madeBy(prayer, call.time),
    EatCount: eaters.length,
    EatList: eaters,
    IsEat: canFeed(place, prayer, call.player),
  };
}

function friendRecord(call: PlayerCall, id: number): AltarFriendRecord[] {
  const person = findPerson(call, id);
  if (!person) return [];
  const place = altarOf(call, id);
  const { Name, Level, HeadId, HeadPic } = person;
  return [
    {
      Id: id,
      Name,
      Level,
      HeadId,
      HeadPic,
      IsSQ: place.altar.offering?.item ?? 0,
      IsSeat: freeSeats(place).length,
      IsSelfSeat: isPraying(place, call.player),
    },
  ];
}
