import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import {
  type GarrisonMember,
  type GarrisonReply,
  Side,
  Thing,
  type WarMapItem,
} from '../../src/legion/ground/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal, wordsIn } from '../protocol';
import type { Player } from '../state';
import { fightReport, winnersLeft } from './fight-reports';
import { neighboursAt, powerAtWork } from './gather-trips';
import { give } from './goods';
import { campAt } from './ground-camps';
import { fight, isFit, teamHealth } from './ground-health';
import { clearTile, findSite, groundOf } from './ground-land';
import { startTile } from './ground-sites';
import { driveAway, holdWalker } from './ground-walkers';
import { moveTo, nearThing, thingAt, thingsAround } from './grounds';
import { fileReport } from './mail';
import { legionWith } from './memberships';
import { findNeighbour, momentsOf } from './neighbours';
import { defendersOf, defensivePower, findPlayer, personRecord, playersAround } from './people';
import { bonusOf } from './techs';

/* Players, neighbours and camps on the war map: to look at, to join or to attack. */

declare module '../state' {
  interface Player {
    /** Up to when neighbours have had their chances to attack him on the war map. */
    ambushes: { until: number };
  }
}

export const newPlayer = (): Pick<Player, 'ambushes'> => ({ ambushes: { until: 0 } });

/** Seconds until a camp is built again. */
const rebuilding = 3600;

/** Who wins takes sun, for each level of the one who has lost. */
const sun = { kind: 3, item: 10004, forLevel: 40 };

export const game: GameHandlers = {
  /** Who is in a camp, or how somebody is. He stays for a while to hear what the player wants. */
  2191: (call) => {
    const { fields } = call;
    const thing = thingAt(call, fields.number('X'), fields.number('Y'));
    if (thing?.Type === Thing.camp) return garrisonOf(call, thing);
    if (thing?.Type !== Thing.player) throw new Refusal('他已经走开了');
    holdWalker(call, thing.TypeId);
    return groupOf(call, [thing.TypeId], thing);
  },

  /** Joins a camp, or makes one with somebody. */
  2192: (call) => {
    const { player, fields } = call;
    const isInside = isSameTile(player.journey, { x: fields.number('X'), y: fields.number('Y') });
    if (player.journey.camp !== null && isInside) throw new Refusal('您已经在营地里了');
    const thing = nearThing(call, Thing.camp, Thing.player);
    if (thing.State === Side.enemy) throw new Refusal('那里是敌人的地盘');
    holdWalker(call, thing.TypeId);
    moveTo(player, { x: thing.X, y: thing.Y });
    player.journey.camp = thing.TypeId;
    return null;
  },

  /** Attacks a camp, somebody, or those who work in a mine. The winner takes the place. */
  2213: (call) => {
    const { player } = call;
    const thing = nearThing(call, Thing.camp, Thing.player, Thing.mine);
    if (thing.State === Side.neutral) throw new Refusal('他已经走开了');
    if (thing.State !== Side.enemy) throw new Refusal('不能攻击盟友');
    const tile = { x: thing.X, y: thing.Y };
    const isWon = attack(call, thing);
    if (isWon) moveTo(player, tile);
    const { x: X, y: Y } = player.journey;
    return { Result: Number(isWon), X, Y };
  },
};

export const deeds: DeedCounters = {
  2213: () => ({ skirmishes: 1 }),
};

function attack(call: PlayerCall, thing: WarMapItem): boolean {
  const { state, player, time } = call;
  const people = peopleIn(call, thing);
  const [leader = thing.TypeId] = people;
  const enemy = powerOfAll(call, people, thing);
  const { isWon, power, left } = fight(player, enemy, 'siege');
  const gain = isWon ? sun.forLevel * personRecord(call, leader).Level : 0;
  give(state, player, [{ Id: sun.item, Count: gain }]);
  const report = fightReport(
    call,
    { id: player.id, power, left },
    { id: leader, power: enemy, left: isWon ? 0 : winnersLeft(enemy, power) },
    { Type: sun.kind, Lose: gain, ...(thing.Type === Thing.mine && fightOverMine(thing, leader)) },
  );
  fileReport(state, player, time, 'players', report);
  const other = findPlayer(call, leader);
  if (other) fileReport(state, other, time, 'players', { ...report, Lose: 0, Result: isWon ? 0 : 1 });
  if (!isWon) return false;
  if (thing.Type === Thing.camp) {
    for (const guest of guestsIn(call, thing)) moveTo(guest, startTile);
    clearTile(call, { x: thing.X, y: thing.Y }, rebuilding);
  } else if (other) moveTo(other, startTile);
  else for (const id of people) driveAway(call, id);
  return true;
}

function fightOverMine({ TypeId, Level: MinesLv }: WarMapItem, MinesUserId: number) {
  return { NewsType: 3, TypeId, MinesLv, MinesUserId };
}

function peopleIn(call: PlayerCall, { X: x, Y: y, Type, TypeId }: WarMapItem): number[] {
  if (Type === Thing.mine) return neighboursAt(call, { x, y }, groundOf(call.player)).map(({ id }) => id);
  const site = Type === Thing.camp && !TypeId && findSite(call, { x, y });
  return site ? campAt(call, site).garrison : [TypeId];
}

function powerOfAll(call: PlayerCall, people: readonly number[], { Type, HpPercent }: WarMapItem): number {
  const powerOf = Type === Thing.mine ? powerAtWork : powerHere;
  const all = people.reduce((sum, id) => sum + powerOf(call, id), 0);
  return Math.round((all * HpPercent) / 100);
}

/** Research makes players stronger where they are attacked. */
function powerHere(call: PlayerCall, id: number): number {
  const player = findPlayer(call, id);
  return Math.round(defensivePower(call, id) * (1 + (player ? bonusOf(player, 'garrison') : 0)));
}

// What one sees of them

/** The garrison of a camp, with the players who have joined it. */
function garrisonOf(call: PlayerCall, thing: WarMapItem): GarrisonReply {
  const guests = guestsIn(call, thing).map(({ id }) => id);
  return groupOf(call, [...guests, ...peopleIn(call, thing)], thing);
}

/** The players who have joined a camp. */
function guestsIn(call: PlayerCall, { X: x, Y: y }: WarMapItem): Player[] {
  const ground = groundOf(call.player);
  return [call.player, ...playersAround(call)].filter(
    (one) => one.journey.camp !== null && groundOf(one) === ground && isSameTile(one.journey, { x, y }),
  );
}

function groupOf(call: PlayerCall, people: readonly number[], thing: WarMapItem): GarrisonReply {
  const legion = legionWith(call, people.at(-1) ?? 0);
  const Items = people.map((id) => memberRecord(call, id, thing.HpPercent / 100));
  return {
    Num: Items.length,
    CE: Items.reduce((sum, { CE }) => sum + CE, 0),
    AbbName: thing.AbbName,
    GroupName: legion ? wordsIn(call.language, legion.name) : '',
    Items,
  };
}

function memberRecord(call: PlayerCall, id: number, share: number): GarrisonMember {
  const { Name, Level, AbbName, HeadId, HeadPic, pets = [] } = personRecord(call, id);
  const player = findPlayer(call, id);
  const health = player ? teamHealth(player) : share;
  const units = defendersOf(call, id);
  const Hp = units.reduce((sum, unit) => sum + unit.Hp, 0);
  return {
    Name,
    Level,
    CE: powerHere(call, id),
    AbbName,
    CurHp: Math.round(health * Hp),
    Hp,
    HeadId,
    HeadPic,
    MonsterItems: pets.map((pet) => {
      const full = units.find(({ MonsterId }) => MonsterId === pet.MonsterId)?.Hp ?? 1;
      return { ...pet, CurHp: Math.round(health * full), Hp: full };
    }),
  };
}

// Others attack, too

/** How often each enemy who stands beside the player would like to, and how long the player has his peace then. */
const rhythm = 90;
const peace = 900;

/** Fierce neighbours of other legions attack who stands next to them, unless he is in a camp or worn out. */
export function hear(call: PlayerCall, action: number): void {
  const { player, time } = call;
  if (action !== 2179) return;
  const since = Math.max(player.ambushes.until, time - rhythm);
  if (since >= time) return;
  player.ambushes.until = time;
  if (player.journey.camp !== null || !isFit(player)) return;
  const near = neighboursOf(player.journey);
  const attacker = thingsAround(call).find(({ Type, State, TypeId, X, Y }) => {
    const neighbour = findNeighbour(TypeId);
    const isClose = near.some((tile) => isSameTile(tile, { x: X, y: Y }));
    if (Type !== Thing.player || State !== Side.enemy || !isClose || !neighbour) return false;
    const isFierce = neighbour.mood === 'fierce' || neighbour.mood === 'proud';
    return isFierce && momentsOf(neighbour, 'ambush', since, time, rhythm).length > 0;
  });
  if (attacker) sufferAttack(call, attacker);
}

function sufferAttack(call: PlayerCall, { TypeId: id, HpPercent }: WarMapItem): void {
  const { state, player, time } = call;
  const enemy = Math.round((defensivePower(call, id) * HpPercent) / 100);
  const { isWon, power, left } = fight(player, enemy, 'garrison');
  const report = fightReport(
    call,
    { id, power: enemy, left: isWon ? 0 : winnersLeft(enemy, power) },
    { id: player.id, power, left },
    { Type: sun.kind, Lose: 0 },
  );
  fileReport(state, player, time, 'players', report);
  player.ambushes.until = time + peace;
  if (isWon) driveAway(call, id);
}
