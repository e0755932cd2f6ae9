import { ItemId } from '../../src/core/tables/ids';
import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import { Side, Thing, type WarMapItem } from '../../src/legion/ground/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { type Fighter, fightReport, winnersLeft } from './fight-reports';
import { powerAtWork, workersAt } from './gather-trips';
import { clearMine } from './gatherers';
import { give } from './goods';
import { campOf, sideOf } from './ground-company';
import { fight, isFit, wound } from './ground-health';
import { clearTile, groundOf } from './ground-land';
import { monstersOf, peopleAt, powerOf } from './ground-people';
import { driveAway } from './ground-walkers';
import { goHome, moveTo, nearThing, thingsAround } from './grounds';
import { fileReport } from './mail';
import { findNeighbour, momentsOf } from './neighbours';
import { personRecord } from './people';

/* Fights between players, and with neighbours, on the war map. Who stands or works together defends together. */

declare module '../state' {
  interface Player {
    /** Up to when neighbours have had their chances to attack him on the war map. */
    ambushes: { until: number };
  }
}

export const newPlayer = (): Pick<Player, 'ambushes'> => ({ ambushes: { until: 0 } });

/** Seconds until a camp is built again. */
const rebuilding = 3600;

/** Who wins takes sun, for each level of the host of those who have lost. The wounded have less to lose. */
const sun = { kind: 3, item: ItemId.sun, forLevel: 40 };

export const game: GameHandlers = {
  /** Attacks a camp, somebody, or those who work in a mine. The winner takes the place. */
  2213: (call) => {
    const thing = nearThing(call, Thing.camp, Thing.player, Thing.mine);
    if (thing.State === Side.neutral) throw new Refusal('他已经走开了');
    if (thing.State !== Side.enemy) throw new Refusal('不能攻击盟友');
    const isWon = attack(call, thing);
    const { x: X, y: Y } = call.player.journey;
    return { Result: Number(isWon), X, Y };
  },
};

export const deeds: DeedCounters = {
  2213: () => ({ skirmishes: 1 }),
};

function attack(call: PlayerCall, thing: WarMapItem): boolean {
  const { state, player } = call;
  const defenders = defendersAt(call, thing);
  const ids = defenders.map(({ id }) => id);
  const enemy = defenders.reduce((sum, { power }) => sum + power, 0);
  const [team, others] = [healthOf(call, [player.id]), healthOf(call, ids)];
  const { isWon, power, left } = fight(player, enemy, 'siege');
  const rest = isWon ? 0 : winnersLeft(enemy, power);
  const host = ids.at(-1);
  // A camp can be empty.
  if (host !== undefined) {
    const attacker = { id: player.id, power, left, team };
    tell(call, thing, attacker, { id: host, power: enemy, left: rest, team: others }, ids);
  }
  if (thing.Type !== Thing.mine) {
    for (const other of state.players) if (ids.includes(other.id)) wound(other, 1 - rest);
  }
  if (isWon) takePlace(call, thing, ids);
  return isWon;
}

/** Everybody gets the report, and the winner his sun. */
function tell(
  call: PlayerCall,
  thing: WarMapItem,
  attacker: Fighter,
  defender: Fighter,
  defenders: readonly number[],
): void {
  const { state, player, time } = call;
  const isWon = defender.left === 0;
  const { TypeId, Level: MinesLv, HpPercent } = thing;
  const { Level } = personRecord(call, defender.id);
  const gain = isWon ? Math.round((sun.forLevel * Level * HpPercent) / 100) : 0;
  const site = thing.Type === Thing.mine && { NewsType: 3, TypeId, MinesLv, MinesUserId: defender.id };
  const report = fightReport(call, attacker, defender, { Type: sun.kind, Lose: gain, ...site });
  give(state, player, [{ Id: sun.item, Count: gain }]);
  fileReport(state, player, time, 'players', report);
  for (const other of state.players) {
    const theirs = { ...report, Lose: 0, Result: Number(!isWon) };
    if (defenders.includes(other.id)) fileReport(state, other, time, 'players', theirs);
  }
}

/** The winner stands there from now on, and all others go home. */
function takePlace(call: PlayerCall, thing: WarMapItem, defenders: readonly number[]): void {
  const { state, player } = call;
  const ground = groundOf(player);
  const tile = { x: thing.X, y: thing.Y };
  moveTo(player, tile);
  for (const id of defenders) if (findNeighbour(id)) driveAway(call, id);
  if (thing.Type === Thing.mine) {
    clearMine(call, ground, tile);
    // Neighbours who have only kept away from those who are gone would be there at once.
    for (const { id } of workersAt(call, tile, ground))
      if (sideOf(call, id) === Side.enemy) driveAway(call, id);
    return;
  }
  if (thing.TypeId === 0) clearTile(call, tile, rebuilding);
  for (const other of state.players) if (defenders.includes(other.id)) goHome({ ...call, player: other });
}

function defendersAt(call: PlayerCall, thing: WarMapItem): { id: number; power: number }[] {
  if (thing.Type !== Thing.mine) return peopleAt(call, thing).map((id) => ({ id, power: powerOf(call, id) }));
  const workers = workersAt(call, { x: thing.X, y: thing.Y }, groundOf(call.player));
  return workers.map((worker) => ({ id: worker.id, power: powerAtWork(call, worker) }));
}

/** The health of all monsters that stand up for some people. */
function healthOf(call: PlayerCall, people: readonly number[]): number[] {
  const all = people.flatMap((id) => monstersOf(call, id).map(({ CurHp }) => CurHp));
  return all.filter((health) => health > 0);
}

// Neighbours attack, too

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
  if (campOf(call, player) !== null || !isFit(player)) return;
  const near = neighboursOf(player.journey);
  const attacker = thingsAround(call).find(({ Type, State, TypeId, X, Y }) => {
    const neighbour = findNeighbour(TypeId);
    const isClose = near.some((tile) => isSameTile(tile, { x: X, y: Y }));
    if (Type !== Thing.player || State !== Side.enemy || !isClose || !neighbour) return false;
    const isFierce = neighbour.mood === 'fierce' || neighbour.mood === 'proud';
    return isFierce && momentsOf(neighbour, 'ambush', since, time, rhythm).length > 0;
  });
  if (attacker) sufferAttack(call, attacker.TypeId);
}

function sufferAttack(call: PlayerCall, id: number): void {
  const { state, player, time } = call;
  const enemy = powerOf(call, id);
  const [attackers, team] = [healthOf(call, [id]), healthOf(call, [player.id])];
  const { isWon, power, left } = fight(player, enemy, 'garrison');
  const report = fightReport(
    call,
    { id, power: enemy, left: isWon ? 0 : winnersLeft(enemy, power), team: attackers },
    { id: player.id, power, left, team },
    { Type: sun.kind, Lose: 0 },
  );
  fileReport(state, player, time, 'players', report);
  player.ambushes.until = time + peace;
  if (isWon) driveAway(call, id);
}
