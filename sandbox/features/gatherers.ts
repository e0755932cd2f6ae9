import { type PetRecord, PetState } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { SlotLevel } from '../../src/core/tables/rows';
import {
  type GatherCandidate,
  type GatherMonster,
  type GatherTeam,
  Side,
  type TeamState,
} from '../../src/legion/ground/records';
import type { Words } from '../../src/texts/section';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { decode, Refusal, wrongField } from '../protocol';
import { constant } from '../rows';
import type { Player, State } from '../state';
import {
  companyBonus,
  digOn,
  gatheredBy,
  mineRecord,
  outingsOf,
  roomInMine,
  speedOf,
  type Team,
  tripsTo,
  unclaimedIn,
  workersAt,
} from './gather-trips';
import { give } from './goods';
import { groundOf } from './ground-land';
import { findMine, type Mine, weights } from './ground-mines';
import type { Tile } from './ground-sites';
import { sideOfMine } from './grounds';
import { fileReport } from './mail';
import { legionOf } from './memberships';
import { ownedMonster } from './monsters';
import { playerRecord } from './person';
import { newsFor } from './red-dots';
import { demandFit } from './roles';
import { loadOf, statsOf } from './stats';
import { setFree } from './teams';
import { bonusOf } from './techs';
import { petRecord } from './totems';

/* The teams that gather on the war map while the player is away. */

export const newPlayer = (): Pick<Player, 'gatherTeams'> => ({ gatherTeams: [] });

/** How many monsters go with a team, and how wide its name can be. */
const places = 5;
const widestName = 8;
/** The research that opens a team, and the VIP level that opens another. */
const research = 900100;
const vipLevel = 4;

const byLoad = 1;

/** What each kind of mine yields. */
const items: Record<number, number> = { 1: ItemId.wood, 2: ItemId.stone, 3: ItemId.sun, 4: ItemId.genes };

export const game: GameHandlers = {
  /** The teams; with `x` and `y` also the mine there, to which one could go. */
  2181: (call) => {
    const { fields, player } = call;
    const mine = fields.has('x')
      ? findMine(groundOf(player), { x: fields.number('x'), y: fields.number('y') })
      : undefined;
    return {
      TeamId: fields.number('TeamId', 0),
      Items: player.gatherTeams.map((team) => teamRecord(call, team, mine)),
      MinesItems: mine ? mineRecord(call, mine) : [],
    };
  },

  /** The best monsters join the team `TeamId`; without one the player gets to choose. `Type` 1 goes by what they carry. */
  2182: ({ fields, player }) => {
    const team = fields.has('TeamId') && idleTeam(player, fields.number('TeamId'));
    const order = fields.number('Type', 0) === byLoad ? loadOf : powerIn(player);
    const pets = player.monsters.items.toSorted((one, other) => order(other) - order(one));
    if (!pets.some(isFree)) throw new Refusal('怪兽们都在忙');
    const MinesTypeRatioItems = Object.entries(weights).map(([Type, Ratio]) => ({
      Type: Number(Type),
      Ratio,
    }));
    if (!team) return { Result: 0, MinesTypeRatioItems, Items: candidates(player, pets) };

    const isTaken = ({ Id }: PetRecord) =>
      player.gatherTeams.some((other) => other !== team && other.pets.includes(Id));
    const best = oneOfEachKind(pets.filter((pet) => isFree(pet) && !isTaken(pet))).slice(0, places);
    if (best.length === 0) throw new Refusal('怪兽们都在忙');
    team.pets = best.map(({ Id }) => Id);
    return { Result: team.id, MinesTypeRatioItems, Items: [] };
  },

  /** The monsters `Mids` make up the team `Id`. Those who wait in another team leave it. */
  2183: ({ fields, player }) => {
    const team = idleTeam(player, fields.number('Id'));
    const chosen = [...new Set(fields.numbers('Mids'))].map((id) => ownedMonster(player, id));
    if (chosen.length > places) throw wrongField('Mids');
    if (!chosen.every(isFree)) throw new Refusal('这只怪兽正忙着');
    if (oneOfEachKind(chosen).length < chosen.length) throw new Refusal('无法添加相同类型的怪兽');
    const ids = chosen.map(({ Id }) => Id);
    for (const other of player.gatherTeams) other.pets = other.pets.filter((id) => !ids.includes(id));
    team.pets = ids;
    return { TeamId: team.id };
  },

  /** The team `Id` sets out to the mine on a tile. */
  2184: (call) => {
    const { fields, player } = call;
    legionOf(call);
    const team = idleTeam(player, fields.number('Id'));
    const mine = findMine(groundOf(player), { x: fields.number('X'), y: fields.number('Y') });
    if (!mine) throw new Refusal('这里什么也没有');
    sendOut(call, team, mine);
    return { TeamId: team.id };
  },

  /** Tells about the mine on a tile. `Type` 1 comes back when the player wants to send a team there. */
  2193: (call) => {
    const { fields, player } = call;
    const mine = findMine(groundOf(player), { x: fields.number('X'), y: fields.number('Y') });
    if (!mine) throw new Refusal('这里什么也没有');
    return { ...mineRecord(call, mine), Type: fields.number('Type', 0) };
  },

  /** Names teams. */
  2185: ({ fields, player }) => {
    const names = fields.list<{ Id: number; Name: string }>('NameList').map((entry) => {
      const team = findTeam(player, Number(entry?.Id));
      const name = decode(String(entry?.Name ?? '')).trim();
      demandFit(name, widestName);
      return { team, name };
    });
    for (const { team, name } of names) team.name = name;
    return null;
  },

  /** Calls the team `TeamId` back, with what it has so far. One that has just come home by itself is home, too. */
  2209: ({ fields, state, player, time }) => {
    const team = findTeam(player, fields.number('TeamId'));
    comeHome(state, player, team, time);
    return { TeamId: team.id };
  },

  /** What the teams do, and the news for the menu. */
  2197: (call) => {
    const { player, time } = call;
    return {
      TeamItems: player.gatherTeams.map(stateOf),
      Player: playerRecord(player, time),
      RedItems: newsFor(call),
    };
  },
};

export const deeds: DeedCounters = {
  2184: () => ({ gatherings: 1 }),
};

/** Opens teams, and lets those come home that are done. All players' teams dig in the same mines. */
export function letTimePass(player: Player, time: number, state: State): void {
  const { gatherTeams } = player;
  while (gatherTeams.length < openTeams(player)) {
    gatherTeams.push({ id: gatherTeams.length + 1, name: '', pets: [], trip: null });
  }
  for (const { owner, team, trip } of outingsOf(state.players)) {
    if (trip.end <= time) comeHome(state, owner, team, time);
    else digOn(state, trip, time);
  }
}

/** All players' teams leave a mine, with what they have so far. */
export function clearMine({ state, time }: PlayerCall, ground: number, mine: Tile): void {
  for (const { owner, team } of tripsTo(state.players, ground, mine)) comeHome(state, owner, team, time);
}

/** The first is there at once; a level, a research and a VIP level bring one each. */
function openTeams({ person, research: { levels } }: Player): number {
  const slots: SlotLevel[] = JSON.parse(constant('Zhudiduiwushuliang'));
  const terms = [person.Level >= slots[1]!.Level, person.VipLv >= vipLevel, (levels[research] ?? 0) > 0];
  return 1 + terms.filter(Boolean).length;
}

function findTeam({ gatherTeams }: Player, id: number): Team {
  const team = gatherTeams.find((one) => one.id === id);
  if (!team) throw new Refusal('队伍还没有开启');
  return team;
}

function idleTeam(player: Player, id: number): Team {
  const team = findTeam(player, id);
  if (team.trip) throw new Refusal('队伍还在外面');
  return team;
}

// Monsters

/** Those who guard the home can go: they are back when it is attacked. */
function isFree({ ST }: PetRecord): boolean {
  return ST === 0 || ST === PetState.defending;
}

/** The monsters of a team. One that waits in it can have left the tribe meanwhile, or have found other work. */
function petsOf({ monsters }: Player, { pets, trip }: Team): PetRecord[] {
  return pets.flatMap((id) => {
    const pet = monsters.items.find(({ Id }) => Id === id);
    return pet && (trip || isFree(pet)) ? [pet] : [];
  });
}

function oneOfEachKind(pets: readonly PetRecord[]): PetRecord[] {
  return pets.filter(
    ({ MonsterId }, place) => pets.findIndex((pet) => pet.MonsterId === MonsterId) === place,
  );
}

function powerIn(player: Player): (pet: PetRecord) => number {
  return (pet) => petRecord(player, pet).CE;
}

function monsterRecord(player: Player, pet: PetRecord): GatherMonster {
  const { Id, MonsterId, Star, Level, CE } = petRecord(player, pet);
  const { Hp } = statsOf(player, pet);
  return { Id, MonsterId, Star, Level, CE, CurHp: Hp, Hp };
}

/** Only those who can go: nobody chooses one in vain. */
function candidates(player: Player, pets: readonly PetRecord[]): GatherCandidate[] {
  return pets
    .filter(isFree)
    .map((pet) => ({ ...monsterRecord(player, pet), FuZhong: loadOf(pet), State: 0 }));
}

// Teams

function teamRecord(call: PlayerCall, team: Team, target?: Mine): GatherTeam {
  const { player, time } = call;
  const { id, name, trip } = team;
  const mine = trip ? findMine(trip.ground, trip) : target;
  const record = {
    TeamId: id,
    TeamName: name,
    State: Number(trip !== null),
    MonsterItems: petsOf(player, team).map((pet) => monsterRecord(player, pet)),
    CurProduct: trip ? gatheredBy(trip, time) : 0,
    ProductLimit: trip ? trip.amount : capacityOf(player, team, mine?.kind),
    TeamFuZhong: loadIn(player, team),
    TeamFuZhongAdd: Math.round(100 * bonusOf(player, 'load')),
  };
  if (!trip || !mine) return record;
  const { speed: Speed, speedAdd: SpeedAdd, end: LeftTimeStamp } = trip;
  return {
    ...record,
    MinesItems: { ...mineRecord(call, mine, trip.ground), Speed, SpeedAdd, LeftTimeStamp },
  };
}

function stateOf({ id: TeamId, trip }: Team): TeamState {
  const mine = trip && findMine(trip.ground, trip);
  return {
    TeamId,
    TypeId: mine?.kind ?? 0,
    StartTimeStamp: trip?.start ?? 0,
    LeftTimeStamp: trip?.end ?? 0,
  };
}

function loadIn(player: Player, team: Team): number {
  return petsOf(player, team).reduce((sum, pet) => sum + loadOf(pet), 0);
}

/** How much a team carries of what such a mine holds. */
function capacityOf(player: Player, team: Team, kind = 1): number {
  return Math.floor((loadIn(player, team) * (1 + bonusOf(player, 'load'))) / weights[kind]!);
}

const held: Words = [
  '这里有敌人在采集，先把他们赶走吧',
  '這裡有敵人在採集，先把他們趕走吧',
  'Enemies are gathering here. Drive them off first',
];

function sendOut(call: PlayerCall, team: Team, mine: Mine): void {
  const { player, time } = call;
  const ground = groundOf(player);
  const pets = petsOf(player, team);
  const others = workersAt(call, mine, ground);
  const amount = Math.min(capacityOf(player, team, mine.kind), unclaimedIn(call, ground, mine));
  if (pets.length === 0) throw new Refusal('请先选择采集的怪兽');
  if (sideOfMine(call, mine) === Side.enemy) throw new Refusal(held);
  if (others.length >= roomInMine) throw new Refusal('这里没有空闲的岗位');
  if (amount < 1) throw new Refusal('这里没有可以收集的资源');

  const speed = speedOf(player, mine);
  const speedAdd = companyBonus(others);
  const seconds = Math.ceil((3600 * amount) / (speed + speedAdd));
  const strength = pets.reduce((sum, pet) => sum + petRecord(player, pet).CE, 0);
  const power = Math.round(strength * (1 + bonusOf(player, 'garrison')));
  const { x, y } = mine;
  team.pets = pets.map(({ Id }) => Id);
  team.trip = { ground, x, y, start: time, end: time + seconds, speed, speedAdd, amount, dug: 0, power };
  for (const pet of pets) pet.ST = PetState.gathering;
}

function comeHome(state: State, player: Player, team: Team, time: number): void {
  const { trip } = team;
  if (!trip) return;
  digOn(state, trip, time);
  team.trip = null;
  for (const pet of player.monsters.items) if (team.pets.includes(pet.Id)) setFree(player, pet);
  const mine = findMine(trip.ground, trip);
  if (!mine || trip.dug === 0) return;
  give(state, player, [{ Id: items[mine.kind]!, Count: trip.dug }]);
  const report = { Type: mine.kind, Lv: mine.level, FinalGet: trip.dug, Lose: 0 };
  fileReport(state, player, Math.min(time, trip.end), 'resources', report);
}
