import type { RelicCost, RelicState } from '../../src/monsters/relics/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { lastRelicLevel, lastUnitLevel, placesOf, relicHeart, relics, runes, unitId } from '../relics';
import { table } from '../rows';
import type { Player, State } from '../state';
import { relicSkillId } from '../tables/shengwuSkillData';
import { range } from '../tables/write';
import { give, takeItems } from './goods';
import { collectEarnings, monstersForHire } from './mercenaries';
import { isAtAssociation } from './whereabouts';

declare module '../state' {
  interface Player {
    /** Levels of the relics, and ids of their active units. */
    relics: { levels: Record<number, number>; units: number[] };
  }
}

export function newPlayer(): Pick<Player, 'relics'> {
  return { relics: { levels: {}, units: [] } };
}

/** Runes for some units, and the hearts that some relics need. */
export function equip(state: State, player: Player): void {
  give(state, player, [...runes.map((Id) => ({ Id, Count: 60 })), { Id: relicHeart, Count: 12 }]);
}

export const game: GameHandlers = {
  2140: (call) => (isAtAssociation(call.player) ? monstersForHire(call) : relicState(call.player)),

  2141: (call) => {
    const { fields, player } = call;
    if (isAtAssociation(player)) return collectEarnings(call);
    const id = fields.number('Id');
    if (!sleepingUnits(player).includes(id)) throw new Refusal('该组件已经激活');
    takeItems(player, goodsOf(unitPrice(player, id, 1)));
    player.relics.units.push(id);
    return relicState(player);
  },

  2142: ({ fields, player }) => {
    const id = fields.number('Id');
    const { units } = player.relics;
    takeItems(player, goodsOf(riseOf(player, id)));
    units[units.indexOf(id)] = id + 1;
    return relicState(player);
  },

  2143: ({ fields, player }) => {
    const relic = fields.number('Id');
    takeItems(player, goodsOf(breakThroughOf(player, relic)));
    player.relics.levels[relic] = levelOf(player, relic) + 1;
    return relicState(player);
  },

  /** The next level's price of a relic, or of a unit. */
  2249: ({ fields, player }) => {
    const id = fields.number('Id');
    return id <= relics.length ? breakThroughOf(player, id) : riseOf(player, id);
  },
};

/** What the player's whole relics do in battle. Of those with the same skill the highest one counts. */
export function relicSkillsOf(player: Player): number[] {
  const whole = range(1, relics.length).filter((relic) => unitsOf(player, relic).length === placesOf(relic));
  const ids = whole.map((relic) => relicSkillId(relic, levelOf(player, relic))).sort((a, b) => a - b);
  return [...new Map(ids.map((id) => [Math.floor(id / 10), id])).values()];
}

function relicState(player: Player): RelicState {
  const { units } = player.relics;
  const all = range(1, relics.length);
  const unlocked = all.filter((relic) => unitsOf(player, relic).length > 0);
  return {
    Items: unlocked.map((Id) => ({ Id, Level: levelOf(player, Id), UnitItems: unitsOf(player, Id) })),
    RedItems: sleepingUnits(player).filter((id) => isPaid(unitPrice(player, id, 1))),
    LvUpItems: units.filter((id) => isAllowed(() => riseOf(player, id))),
    HolyLvUpItems: unlocked.filter((relic) => isAllowed(() => breakThroughOf(player, relic))),
  };
}

/** What it costs to raise an active unit. */
function riseOf(player: Player, id: number): RelicCost[] {
  const unit = table('shengwuUnitData')[id];
  if (!unit || !player.relics.units.includes(id)) throw new Refusal('该组件还未激活');
  if (unit.level === lastUnitLevel) throw new Refusal('该组件已达到最高等级');
  return unitPrice(player, id, 2 * (unit.level + 1));
}

/** What it costs to let a relic break through. All its units must be active. */
function breakThroughOf(player: Player, relic: number): RelicCost[] {
  const level = levelOf(player, relic);
  if (unitsOf(player, relic).length < placesOf(relic)) throw new Refusal('需要先激活圣物的全部组件');
  if (level === lastRelicLevel) throw new Refusal('该圣物已达到最高等级');
  return [cost(player, relicHeart, level + 1), cost(player, runes[0]!, 5 * (level + 1))];
}

function unitPrice(player: Player, id: number, count: number): RelicCost[] {
  return [cost(player, table('shengwuUnitData')[id]!.itemId, count)];
}

function cost({ bag }: Player, Id: number, NeedCount: number): RelicCost {
  return { Id, NeedCount, CurCount: bag.items.find((item) => item.Id === Id)?.Count ?? 0 };
}

function goodsOf(costs: readonly RelicCost[]) {
  return costs.map(({ Id, NeedCount }) => ({ Id, Count: NeedCount }));
}

function isPaid(costs: readonly RelicCost[]): boolean {
  return costs.every(({ CurCount, NeedCount }) => CurCount >= NeedCount);
}

function isAllowed(price: () => RelicCost[]): boolean {
  try {
    return isPaid(price());
  } catch {
    return false;
  }
}

function levelOf({ relics }: Player, relic: number): number {
  return relics.levels[relic] ?? 0;
}

function unitsOf({ relics }: Player, relic: number): number[] {
  return relics.units.filter((id) => table('shengwuUnitData')[id]?.shengwuIndex === relic);
}

/** Units that are not active yet, at level 0. */
function sleepingUnits(player: Player): number[] {
  const awake = new Set(player.relics.units.map((id) => Math.floor(id / 100)));
  const all = range(1, relics.length).flatMap((relic) =>
    range(1, placesOf(relic)).map((place) => unitId(relic, place, 0)),
  );
  return all.filter((id) => !awake.has(id / 100));
}
