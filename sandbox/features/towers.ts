import type { FloorPrize } from '../../src/adventure/tower/records';
import type { BattleResultReply, GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { Building } from '../../src/home/town/records';
import { weekdayHere } from '../dates';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { arenaTries } from '../tables/BuyCountData';
import { freeTries } from '../tables/TestTowerData';
import { type Floor, floors, towers } from '../tables/tower-floors';
import { findBuilding } from './buildings';
import { type Enemy, enemyBriefing, enemyUnits, leaderOf } from './enemies';
import { give } from './goods';
import { gainExperience, playerRecord } from './person';
import { chosenTeam, teach, teamUnits } from './teams';
import { buyArenaTries } from './tier-arena';
import { petRecords } from './totems';
import { buyTries } from './tries';

declare module '../state' {
  interface Player {
    towers: Towers;
  }
}

interface Towers {
  /** How the player has come on in each tower. */
  climbs: Climb[];
  /** The day for which tries are counted. */
  day: number;
  /** The team that fought last. */
  team: number[];
  battle: { floor: number; team: number[] } | null;
}

interface Climb {
  /** How many floors were won. */
  cleared: number;
  /** Tries used and bought today. */
  used: number;
  bought: number;
}

export const newPlayer = (): { towers: Towers } => ({
  towers: { climbs: towers.map(() => ({ cleared: 0, used: 0, bought: 0 })), day: 0, team: [], battle: null },
});

const BATTERY = 10006;

export const game: GameHandlers = {
  2061: ({ player }) => ({
    Items: towers.map(({ floors: count, opens }, index) => {
      const { cleared } = player.towers.climbs[index]!;
      const isOpen = player.person.Level >= opens;
      return {
        Id: index + 1,
        State: isOpen ? index + 1 : 0,
        ActOpen: isOpen ? `${cleared}/${count}` : `<color=#ffd75e>Lv.${opens}</color>`,
        TowerItems: { LeftCount: triesLeft(player, index + 1) },
      };
    }),
  }),

  2058: ({ fields, player, time }) => {
    const { place, end } = player.sweeps.tower;
    const tower = fields.number('Id');
    const { cleared, bought } = climbOf(player, tower);
    const all = floors.filter((floor) => floor.tower === tower);
    return {
      TowerLayerItem: all.map(({ id, number }) => ({
        Id: id,
        LayerName: `${number}F`,
        State: number <= cleared ? 2 : Number(number === cleared + 1),
      })),
      TowerItems: [{ BuyCount: bought }],
      ClearList: all.filter(({ number }) => number <= cleared).map(({ id }) => id),
      CurMopUpId: time < end ? place : 0,
    };
  },

  2064: ({ fields, player }) => {
    const floor = openFloor(player, fields.number('Id'));
    const pets = petRecords(player);
    return {
      pets,
      saveList: player.towers.team.filter((id) => pets.some(({ Id }) => Id === id)),
      ...enemyBriefing(guardsOf(floor)),
      GetGoods: findsOn(floor),
    };
  },

  2059: ({ fields, player, language }) => {
    const floor = openFloor(player, fields.number('Id'));
    const team = chosenTeam(player, fields.numbers('MIds'));
    const ids = team.map(({ Id }) => Id);
    player.towers.team = ids;
    player.towers.battle = { floor: floor.id, team: ids };
    return {
      Items: teamUnits(player, team),
      RoundItems: [{ Items: enemyUnits(guardsOf(floor)) }],
      ...leaderOf(guardsOf(floor), language),
    };
  },

  /** The end of a battle. Only a victory takes a try. */
  2060: (call): BattleResultReply => {
    const { fields, player, time } = call;
    const { battle } = player.towers;
    if (battle?.floor !== fields.number('Id')) throw new Refusal('战斗已经结束');
    player.towers.battle = null;
    if (fields.number('Result') === 0) return { player: playerRecord(player, time) };
    const floor = openFloor(player, battle.floor);
    const level = player.person.Level;
    const Exp = 20 + 6 * floor.number;
    const getGoods = win(call, floor);
    gainExperience(player, Exp);
    const team = player.monsters.items.filter(({ Id }) => battle.team.includes(Id));
    const pets = teach(player, team, 60 * floor.number + floor.number ** 2 * 4);
    return { player: playerRecord(player, time), Exp, IsLvUp: player.person.Level > level, pets, getGoods };
  },

  2136: ({ fields, player }) => {
    const row = fields.number('Id');
    if (row === arenaTries) return { LeftCount: buyArenaTries(player) };
    buyTries(player, row, climbOf(player, row));
    return { LeftCount: triesLeft(player, row) };
  },
};

export const deeds: DeedCounters = {
  2060: (fields) => {
    const wins = Number(fields.number('Result') === 1);
    return { victories: wins, climbs: wins };
  },
};

/** Half of the forest is behind them, and the first floors of the others. */
export function equip(_state: State, player: Player): void {
  for (const [index, cleared] of [22, 9, 4].entries()) player.towers.climbs[index]!.cleared = cleared;
}

/** Tries come back with the day. */
export function letTimePass({ towers: kept, person }: Player): void {
  if (person.day === kept.day) return;
  kept.day = person.day;
  for (const climb of kept.climbs) Object.assign(climb, { used: 0, bought: 0 });
}

/** A floor is fought without a battle. */
export function sweepFloor(call: PlayerCall): BattleResultReply {
  const { fields, player, time } = call;
  const floor = openFloor(player, fields.number('Id'));
  if (floor.number > climbOf(player, floor.tower).cleared) throw new Refusal('通关后才能扫荡');
  const getGoods = win(call, floor);
  return { player: playerRecord(player, time), getGoods };
}

/** How far the player has come in the first tower. */
export function highestFloor({ towers: { climbs } }: Player): Floor | undefined {
  return floors.find(({ tower, number }) => tower === 1 && number === climbs[0]!.cleared);
}

function climbOf(player: Player, tower: number): Climb {
  const climb = player.towers.climbs[tower - 1];
  const stands = findBuilding(player, Building.tower).Level > 0;
  if (!stands || !climb || player.person.Level < towers[tower - 1]!.opens)
    throw new Refusal('试炼塔还没有开启');
  return climb;
}

/** For today, and free. */
export function addTries(player: Player, tower: number, count: number): void {
  climbOf(player, tower).used -= count;
}

export function triesLeft({ towers: { climbs } }: Player, tower: number): number {
  const { used, bought } = climbs[tower - 1]!;
  return freeTries + bought - used;
}

/** A floor that can be won now. */
function openFloor(player: Player, id: number): Floor {
  const floor = floors.find((one) => one.id === id);
  if (!floor) throw new Refusal('楼层不存在');
  if (floor.number > climbOf(player, floor.tower).cleared + 1) throw new Refusal('请先通关上一层');
  if (triesLeft(player, floor.tower) <= 0) throw new Refusal('次数已经用完');
  return floor;
}

function guardsOf({ id }: Floor): Enemy[] {
  const rows = allRows('TestTowerMonsterData').filter(({ zrid }) => zrid === id);
  return rows.map(({ monsterId, star, level }) => ({ id: monsterId, star, level }));
}

function findsOn({ id }: Floor): number[] {
  const { wp } = table('TestTowerDetailData')[id]!;
  return JSON.parse(wp).map((find: { id: number }) => find.id);
}

/** Takes a try, and hands out what is found there. */
function win({ state, player, time, random }: PlayerCall, floor: Floor): GoodsEntry[] {
  const climb = climbOf(player, floor.tower);
  const isFirst = floor.number > climb.cleared;
  climb.used += 1;
  climb.cleared = Math.max(climb.cleared, floor.number);
  const found = loot(time, floor, random);
  if (isFirst) {
    const prizes: FloorPrize[] = JSON.parse(table('TestTowerDetailData')[floor.id]!.wp2);
    found.push(...prizes.filter(({ Item }) => Item).map(({ Item, Count }) => ({ Id: Item, Count })));
  }
  give(state, player, found);
  return found;
}

/** Sun and genes lie everywhere, the rest is luck, and batteries are rare: each hatches a monster. */
function loot(time: number, floor: Floor, random: () => number): GoodsEntry[] {
  return findsToday(time, floor).flatMap((Id) => {
    if (Id === ItemId.sun) return [{ Id, Count: 200 + 40 * floor.number }];
    if (Id === ItemId.genes) return [{ Id, Count: 5 + floor.number }];
    return random() < (Id === BATTERY ? 0.2 : 0.5) ? [{ Id, Count: 1 }] : [];
  });
}

/** Each day the first tower has something of its own. */
export function findsToday(time: number, floor: Floor): number[] {
  const days: number[][] = JSON.parse(table('TestTowerData')[floor.tower]!.wp);
  const today = days[weekdayHere(time) % days.length]!;
  return [...new Set([...findsOn(floor), ...today])];
}
