import type { GameReplies } from '../../src/core/records';
import { Building, topBuildingLevel } from '../../src/home/town/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { buildingRow, findBuilding, freeSeconds, repairs, rowAt } from './buildings';
import { settleCamp } from './camp';
import { type Price, pay } from './goods';
import { home } from './home';
import { receiveHelp } from './legion-help';
import { gainExperience } from './person';
import { settleStore } from './stores';
import { bonusOf } from './techs';
import { isShown } from './tutorial';
import { priceAtOnce, waitPrice } from './works';

export const game: GameHandlers = {
  /** What the next level of the building `TypeId` asks for. */
  2228: ({ fields, player }) => {
    const { price, seconds } = nextLevel(player, fields.number('TypeId'));
    return { CostMoney: atOnce(player, price, seconds).Money, BuildTime: seconds };
  },

  /** Begins to raise the building `Id`. */
  2005: ({ fields, player, time }) => {
    const { town } = player;
    const building = fields.number('Id');
    const { price, seconds } = nextLevel(player, building);
    demandRoomToGrow(player, building);
    if (town.construction) throw new Refusal('已有建筑正在建造');
    pay(player, price);
    // New players need not wait.
    const wait = player.tutorial.done ? seconds : freeSeconds(player);
    town.construction = { building, seconds: wait, end: time + wait, help: null };
    return null;
  },

  /** Leads the town into its next era. This world knows only the first one. */
  2062: () => {
    throw new Refusal(['下一个时代还没有到来', '下一個時代還沒有到來', 'The next age is still to come']);
  },

  /** With a `TypeId` raises that building at once, else finishes what is under construction. */
  2009: (call) => {
    const building = call.fields.number('TypeId', 0);
    return building ? raiseAtOnce(call, building) : finishNow(call);
  },
};

export const deeds: DeedCounters = {
  2005: () => ({ constructions: 1 }),
  // Without a `TypeId` it finishes what was begun before.
  2009: (fields) => ({ constructions: Number(fields.number('TypeId', 0) > 0) }),
};

function raiseAtOnce(call: PlayerCall, building: number): GameReplies[2009] {
  const { player, time } = call;
  const { price, seconds } = nextLevel(player, building);
  demandRoomToGrow(player, building);
  pay(player, atOnce(player, price, seconds));
  raise(player, building, time);
  return { ...home(call), IsShow: 0 };
}

function finishNow(call: PlayerCall): GameReplies[2009] {
  const { player, time } = call;
  const { construction } = player.town;
  if (!construction) throw new Refusal('建造已经完成');
  pay(player, { Money: waitPrice(construction.end - time, freeSeconds(player)) });
  finish(player, time);
  return { ...home(call), IsShow: 1 };
}

/** Finishes what is due, and opens what the player has grown up to. */
export function letTimePass(player: Player, time: number, state: State): void {
  receiveHelp(state, player, time);
  const { construction } = player.town;
  if (construction && construction.end <= time) finish(player, construction.end);
  openBuildings(player);
}

/** A town in its prime, with something left to build. */
export function equip(_state: State, { town, person }: Player): void {
  for (const building of town.buildings) {
    const grown = building.Id === Building.mainCity ? 12 : 10;
    building.Level = rowAt(building.Id, grown) ? grown : 1;
  }
  Object.assign(person, { Wood: 500_000, Stone: 500_000 });
}

function finish(player: Player, time: number): void {
  const { construction } = player.town;
  player.town.construction = null;
  if (construction) raise(player, construction.building, time);
}

/** One more level. It brings experience, and may open other buildings. */
function raise(player: Player, id: number, time: number): void {
  settle(player, id, time);
  const building = findBuilding(player, id);
  building.Level += 1;
  gainExperience(player, 10 + 15 * building.Level);
  openBuildings(player);
}

/** Counts what a building has yielded so far, before it begins to work faster or slower. */
export function settle(player: Player, id: number, time: number): void {
  if (id === Building.camp) settleCamp(player, time);
  else settleStore(player, id, time);
}

function openBuildings(player: Player): void {
  const mainCity = findBuilding(player, Building.mainCity).Level;
  for (const building of player.town.buildings) {
    if (building.Level > 0) continue;
    const repairedAt = repairs.get(building.Id);
    const isDue = repairedAt
      ? mainCity >= repairedAt
      : player.person.Level >= (rowAt(building.Id, 1)?.xzLevel ?? 0);
    if (isDue) openBuilding(player, building.Id);
  }
}

/** A building that was locked or broken stands from now on; its player is to see it. */
export function openBuilding(player: Player, id: number): void {
  findBuilding(player, id).Level = 1;
  if (!isShown(player, id)) player.person.CityGuideItems.push(id);
}

/** What the next level of a building costs, whether it can be had now or not. */
function nextLevel(player: Player, id: number): { price: Price; seconds: number } {
  const row = buildingRow(player, id);
  if (!row) throw new Refusal('建筑还没有开启');
  return {
    price: { Coin: row.sun, Wood: row.CostWood, Stone: row.CostStone },
    seconds: Math.ceil(row.time / (1 + bonusOf(player, 'build'))),
  };
}

function demandRoomToGrow(player: Player, id: number): void {
  const { Level } = findBuilding(player, id);
  if (Level >= topBuildingLevel || !rowAt(id, Level + 1)) throw new Refusal('当前建筑物已满级');
  if (player.town.construction?.building === id) throw new Refusal('该建筑正在建造中');
  if (id !== Building.mainCity && findBuilding(player, Building.mainCity).Level <= Level) {
    const level = Level + 1;
    throw new Refusal([
      `需要主城达到${level}级`,
      `需要主城達到${level}級`,
      `Upgrade the main city to level ${level} first`,
    ]);
  }
}

function atOnce(player: Player, price: Price, seconds: number): Price & { Money: number } {
  return priceAtOnce(player, price, waitPrice(seconds, freeSeconds(player)));
}
