import type { GoodsEntry } from '../../src/core/records';
import { readMonsterItem } from '../../src/core/tables/ids';
import { Rarity } from '../../src/core/tables/rows';
import { batteries, type EggKind, type PoolEntry } from '../../src/draws/eggs/records';
import { Currency } from '../../src/shops/records';
import { weekdayHere } from '../dates';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, constant, table } from '../rows';
import type { Player } from '../state';
import { give, type Price, pay, priceIn } from './goods';
import { addMonster } from './monsters';
import { playerRecord } from './person';
import { drawByRadar } from './radar-draws';
import { isAtFirstDraw, passFirstDraw } from './tutorial';

declare module '../state' {
  interface Player {
    /** High-energy eggs since the last monster of each rarity. */
    eggs: { sinceSR: number; sinceSSR: number };
  }
}

export const newPlayer = () => ({ eggs: { sinceSR: 0, sinceSSR: 0 } });

/** Diamonds for a battery of each kind, the same as in the shop. */
const prices: Record<EggKind, number> = { 1: 100, 2: 280, 3: 800 };
const mostAtOnce = 10;

/**
 * Among so many high-energy eggs there is a monster of each rarity. Both never fall due with one egg, since only these
 * two rarities hatch there, and they are so far away that they hardly move the odds.
 */
const certain = { sinceSR: 20, sinceSSR: 10 };

export const game: GameHandlers = {
  /** `Count` eggs of the kind `Type` hatch. Without a `Currency` the radar looks for monsters. */
  2020: (call) => (call.fields.has('Currency') ? hatch(call) : drawByRadar(call)),

  2257: ({ player: { eggs } }) => ({
    Items: kinds.map((kind) => ({ Id: batteries[kind].itemId, Price: prices[kind] })),
    SRLeftCount: certain.sinceSR - eggs.sinceSR,
    SSRLeftCount: certain.sinceSSR - eggs.sinceSSR,
  }),
};

const kinds = [1, 2, 3] as const;

function hatch(call: PlayerCall) {
  const { fields, state, player, time } = call;
  const kind = kinds.find((one) => one === fields.number('Type'));
  const count = fields.number('Count');
  if (!kind || count < 1 || count > mostAtOnce) throw new Refusal('没有这种孵化');
  pay(player, priceOf(player, kind, count, fields.number('Currency')));

  const all = poolOf(kind, time);
  // The tutorial tells of a monster, so there is to be one, and a good one.
  const pool = isAtFirstDraw(player.tutorial) ? all.filter(({ Id }) => rarityOf(Id) === Rarity.sr) : all;
  const getGoods = Array.from({ length: count }, (): GoodsEntry => {
    const Id = kind === 3 ? nextOfBest(call) : pick(pool, call.random);
    const { MonsterId, Star } = readMonsterItem(Id);
    if (MonsterId) return { Id, Count: 1, CE: addMonster(state, player, MonsterId, Star).CE };
    give(state, player, [{ Id, Count: 1 }]);
    return { Id, Count: 1 };
  });
  passFirstDraw(player);
  return { Player: playerRecord(player, time), getGoods };
}

/** The player's batteries, and diamonds or coupons for those that he lacks. */
function priceOf({ person }: Player, kind: EggKind, count: number, currency: number): Price {
  const { itemId, field } = batteries[kind];
  const missing = Math.max(0, count - person[field]);
  const diamonds = missing * prices[kind];
  if (currency === Currency.diamonds) return { ...priceIn(itemId, count - missing), Money: diamonds };
  if (currency === Currency.coupons) {
    const Ticket = diamonds / Number(constant('TicketExchangeDiamonds'));
    return { ...priceIn(itemId, count - missing), Ticket };
  }
  return priceIn(itemId, count);
}

function poolOf(kind: EggKind, time: number): PoolEntry[] {
  const row =
    kind === 1
      ? allRows('newChouKaData').find(({ week }) => week === weekdayHere(time) + 1)
      : table('ChouKaWeightData')[kind];
  return JSON.parse(row!.getgoods);
}

function pick(pool: readonly PoolEntry[], random: () => number): number {
  let left = random() * pool.reduce((sum, { Weight }) => sum + Weight, 0);
  for (const { Id, Weight } of pool) {
    left -= Weight;
    if (left < 0) return Id;
  }
  return pool.at(-1)!.Id;
}

function nextOfBest({ player: { eggs }, random, time }: PlayerCall): number {
  const pool = poolOf(3, time);
  const due =
    eggs.sinceSSR + 1 >= certain.sinceSSR
      ? Rarity.ssr
      : eggs.sinceSR + 1 >= certain.sinceSR
        ? Rarity.sr
        : null;
  const id = pick(due === null ? pool : pool.filter(({ Id }) => rarityOf(Id) === due), random);
  eggs.sinceSR = rarityOf(id) === Rarity.sr ? 0 : eggs.sinceSR + 1;
  eggs.sinceSSR = rarityOf(id) === Rarity.ssr ? 0 : eggs.sinceSSR + 1;
  return id;
}

function rarityOf(item: number): number | undefined {
  return table('MonsterData')[readMonsterItem(item).MonsterId]?.pro;
}
