import type { GoodsEntry } from '../../src/core/records';
import { ItemId, readMonsterItem } from '../../src/core/tables/ids';
import { items } from '../items';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { addMonster } from './monsters';
import { gainExperience } from './person';
import { spendStamina } from './stamina';
import { addTotem } from './totems';

/** Goods that are counters of the player record. */
const currencies = [
  [ItemId.diamonds, 'Money'],
  [ItemId.stamina, 'Sp'],
  [ItemId.sun, 'Coin'],
  [10006, 'Libattery'],
  [10007, 'Hebattery'],
  [ItemId.friendship, 'FriendlyValue'],
  [ItemId.wood, 'Wood'],
  [ItemId.stone, 'Stone'],
  [ItemId.activity, 'Active'],
  [ItemId.allianceCoins, 'LMCoin'],
  [10019, 'DragonCoin'],
  [ItemId.bladeCoins, 'DFCoin'],
  [ItemId.genes, 'Gene'],
  [ItemId.coupons, 'Ticket'],
  [10025, 'HightBattery'],
] as const;

const experience = 10003;

export type Price = Partial<Record<(typeof currencies)[number][1], number>>;

/** What so many of an item that is a counter cost. */
export function priceIn(item: number, count: number): Price {
  const currency = currencies.find(([id]) => id === item);
  return currency ? { [currency[1]]: count } : {};
}

/** Takes the whole price, or nothing when something is short. */
export function pay(player: Player, price: Price): void {
  const { person } = player;
  for (const [id, field] of currencies) {
    const [zh, zhTw, en] = items.get(id)!.name;
    if (person[field] < (price[field] ?? 0)) {
      throw new Refusal([`${zh}不足`, `${zhTw}不足`, `Not enough: ${en}`]);
    }
  }
  const { Sp = 0, ...others } = price;
  spendStamina(player, Sp);
  for (const [field, amount] of Object.entries(others)) person[field as keyof typeof others] -= amount;
}

/** Takes items out of the bag, all of them or none. */
export function takeItems(player: Player, goods: readonly GoodsEntry[]): void {
  demandItems(player, goods);
  const { bag } = player;
  for (const { Id, Count } of goods) {
    const stack = bag.items.find((item) => item.Id === Id);
    if (stack) stack.Count -= Count;
  }
  bag.items = bag.items.filter(({ Count }) => Count > 0);
}

export function demandItems({ bag }: Player, goods: readonly GoodsEntry[]): void {
  const owned = (id: number): number => bag.items.find(({ Id }) => Id === id)?.Count ?? 0;
  if (goods.some(({ Id, Count }) => owned(Id) < Count)) throw new Refusal('道具不足');
}

/** How many the player has, whatever it is. */
export function countOf({ person, monsters, totems, bag }: Player, item: number): number {
  const currency = currencies.find(([id]) => id === item);
  if (currency) return person[currency[1]];
  const { MonsterId } = readMonsterItem(item);
  if (MonsterId) return monsters.items.filter((pet) => pet.MonsterId === MonsterId).length;
  if (table('TotemData')[item]) return totems.filter((totem) => totem.TotemId === item).length;
  return bag.items.find(({ Id }) => Id === item)?.Count ?? 0;
}

/** Equal goods as one entry. */
export function together(goods: readonly GoodsEntry[]): GoodsEntry[] {
  const counts = new Map<number, number>();
  for (const { Id, Count } of goods) counts.set(Id, (counts.get(Id) ?? 0) + Count);
  return [...counts].map(([Id, Count]) => ({ Id, Count }));
}

export function give(state: State, player: Player, goods: readonly GoodsEntry[]): void {
  for (const { Id, Count } of goods) giveOne(state, player, Id, Count);
}

function giveOne(state: State, player: Player, Id: number, Count: number): void {
  const currency = currencies.find(([item]) => item === Id);
  const { MonsterId, Star } = readMonsterItem(Id);
  if (currency) {
    player.person[currency[1]] += Count;
  } else if (Id === experience) {
    gainExperience(player, Count);
  } else if (MonsterId) {
    for (let made = 0; made < Count; made++) addMonster(state, player, MonsterId, Star);
  } else if (table('TotemData')[Id]) {
    for (let made = 0; made < Count; made++) addTotem(state, player, Id);
  } else {
    const owned = player.bag.items.find((item) => item.Id === Id);
    if (owned) owned.Count += Count;
    else player.bag.items.push({ Id, Count });
    if (!player.bag.unseen.includes(Id)) player.bag.unseen.push(Id);
  }
}
