import type { RedItems } from '../../src/core/records';
import { Building } from '../../src/home/town/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { buildingRow } from './buildings';
import { playerRecord } from './person';
import { privilegeOf } from './privileges';
import { bonusOf } from './techs';
import { workBonus } from './workers';

declare module '../state' {
  interface Player {
    /** What the producing buildings have gathered, by building. */
    stores: Record<number, Store>;
  }
}

interface Store {
  amount: number;
  /** When `amount` was counted. */
  time: number;
}

const producers = [
  { building: Building.sunflower, field: 'Coin', effect: 'sun' },
  { building: Building.lumberYard, field: 'Wood', effect: 'wood' },
  { building: Building.quarry, field: 'Stone', effect: 'stone' },
] as const;

/** Less than the yield of this time is not worth a walk. */
const secondsWorthCollecting = 60;

/** A new tribe finds its stores full. */
export const newPlayer = () => ({
  stores: Object.fromEntries(producers.map(({ building }) => [building, { amount: 0, time: 0 }])),
});

export const game: GameHandlers = {
  /** Collects what the building `Id` has gathered. */
  2223: ({ fields, player, time }) => {
    const producer = producers.find(({ building }) => building === fields.number('Id'));
    if (!producer) throw new Refusal('这里没有可以收集的资源');
    const { building, field, effect } = producer;
    const CurProduct = Math.floor(storeOf(player, building, time).amount);
    if (!CurProduct) throw new Refusal('仓库是空的');
    const bonus = bonusOf(player, effect) + privilegeOf(player.person, 'harvest') / 100;
    const AddProduct = Math.floor(CurProduct * bonus);
    player.stores[building] = { amount: 0, time };
    player.person[field] += CurProduct + AddProduct;
    return { Player: playerRecord(player, time), TypeId: building, CurProduct, AddProduct };
  },
};

export const deeds: DeedCounters = {
  2223: () => ({ harvests: 1 }),
};

/** What is ready to be collected. */
export function redDots({
  player,
  time,
}: PlayerCall): Pick<RedItems, 'Coin' | 'Wood' | 'Stone' | 'ProductItems'> {
  const stores = producers.map(({ building }) => ({ building, ...storeOf(player, building, time) }));
  const [Coin, Wood, Stone] = stores.map(({ amount, speed }) =>
    amount >= speed * secondsWorthCollecting ? Math.floor(amount) : 0,
  );
  return {
    Coin,
    Wood,
    Stone,
    ProductItems: stores.map(({ building, amount, speed, room }) => ({
      TypeId: building,
      ProductPer: amount / room,
      LeftTime: Math.ceil((room - amount) / speed),
    })),
  };
}

/** Counts what a building has gathered so far, before it begins to work faster or slower. */
export function settleStore(player: Player, building: number, time: number): void {
  const store = player.stores[building];
  if (!store || time <= store.time) return;
  player.stores[building] = { amount: storeOf(player, building, time).amount, time };
}

function storeOf(player: Player, building: number, now: number) {
  const row = buildingRow(player, building);
  const { amount, time } = player.stores[building];
  const speed = ((row?.speed ?? 0) / 3600) * (1 + workBonus(player, building));
  const room = (row?.store ?? 0) * (1 + bonusOf(player, 'store'));
  return { speed, room, amount: Math.min(room, amount + speed * Math.max(0, now - time)) };
}
