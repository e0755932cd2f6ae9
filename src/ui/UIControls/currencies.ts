import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';

/** What the player has of each currency. */
const amounts = {
  10001: ({ Money }: PlayerRecord) => Money,
  10002: (player: PlayerRecord) => `${CommonData.staminaOf(player)}/${player.MaxSp}`,
  10004: ({ Coin }: PlayerRecord) => Coin,
  10008: ({ FriendlyValue }: PlayerRecord) => FriendlyValue,
  10014: ({ Wood }: PlayerRecord) => Wood,
  10015: ({ Stone }: PlayerRecord) => Stone,
  10016: ({ Active, ActiveLimit }: PlayerRecord) => `${Active}/${ActiveLimit}`,
  10018: ({ LMCoin }: PlayerRecord) => LMCoin,
  10020: ({ DFCoin }: PlayerRecord) => DFCoin,
  10023: ({ Gene }: PlayerRecord) => Gene,
  10024: ({ Ticket }: PlayerRecord) => Ticket,
};

/** The item id of a currency. */
export type ResourceId = keyof typeof amounts;

/** A currency as the bars show it. */
export interface CurrencyEntry {
  Id: ResourceId;
  Value: number | string;
}

export function currencyEntries(ids: readonly ResourceId[], player: PlayerRecord): CurrencyEntry[] {
  return ids.map((Id) => ({ Id, Value: amountOf(Id, player) }));
}

export function amountOf(currency: ResourceId, player: PlayerRecord): number | string {
  return amounts[currency](player);
}

/** What is shown where nothing else is said. */
export const USUAL: readonly ResourceId[] = [10004, 10014, 10015, 10002, 10001, 10024];

const LEGION: readonly ResourceId[] = [10004, 10014, 10015, 10016, 10001];

const byScene: Partial<Record<string, readonly ResourceId[]>> = {
  NewLegionGround: LEGION,
  NewLegionScene: LEGION,
  NewArena: [10001, 10020],
  NewGoodFirends: [10001, 10008],
  NewPetScene: [10004, 10023, 10002, 10001, 10024],
};

/** By the server's numbers of the shops that take a currency of their own. */
const byShop: Partial<Record<number, readonly ResourceId[]>> = {
  3: [10008, 10001],
  4: [10018, 10001],
  5: [10020, 10001],
  6: [10020, 10001],
};

/** The currencies that matter in a scene; in the shop those of the tab that is open. */
export function currenciesOf(scene: string): readonly ResourceId[] {
  if (scene === 'NewShopScene') return byShop[CommonData.getShopId()] ?? [10004, 10014, 10015, 10001, 10024];
  return byScene[scene] ?? USUAL;
}
