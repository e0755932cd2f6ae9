import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';

/** What the player has of each currency. */
const amounts = {
  [ItemId.diamonds]: ({ Money }: PlayerRecord) => Money,
  [ItemId.stamina]: (player: PlayerRecord) => `${CommonData.staminaOf(player)}/${player.MaxSp}`,
  [ItemId.sun]: ({ Coin }: PlayerRecord) => Coin,
  [ItemId.friendship]: ({ FriendlyValue }: PlayerRecord) => FriendlyValue,
  [ItemId.wood]: ({ Wood }: PlayerRecord) => Wood,
  [ItemId.stone]: ({ Stone }: PlayerRecord) => Stone,
  [ItemId.activity]: ({ Active, ActiveLimit }: PlayerRecord) => `${Active}/${ActiveLimit}`,
  [ItemId.allianceCoins]: ({ LMCoin }: PlayerRecord) => LMCoin,
  [ItemId.bladeCoins]: ({ DFCoin }: PlayerRecord) => DFCoin,
  [ItemId.genes]: ({ Gene }: PlayerRecord) => Gene,
  [ItemId.coupons]: ({ Ticket }: PlayerRecord) => Ticket,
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
export const USUAL: readonly ResourceId[] = [
  ItemId.sun,
  ItemId.wood,
  ItemId.stone,
  ItemId.stamina,
  ItemId.diamonds,
  ItemId.coupons,
];

const LEGION: readonly ResourceId[] = [
  ItemId.sun,
  ItemId.wood,
  ItemId.stone,
  ItemId.activity,
  ItemId.diamonds,
];

const byScene: Partial<Record<string, readonly ResourceId[]>> = {
  NewLegionGround: LEGION,
  NewLegionScene: LEGION,
  NewArena: [ItemId.diamonds, ItemId.bladeCoins],
  NewGoodFirends: [ItemId.diamonds, ItemId.friendship],
  NewPetScene: [ItemId.sun, ItemId.genes, ItemId.stamina, ItemId.diamonds, ItemId.coupons],
};

/** By the server's numbers of the shops that take a currency of their own. */
const byShop: Partial<Record<number, readonly ResourceId[]>> = {
  3: [ItemId.friendship, ItemId.diamonds],
  4: [ItemId.allianceCoins, ItemId.diamonds],
  5: [ItemId.bladeCoins, ItemId.diamonds],
  6: [ItemId.bladeCoins, ItemId.diamonds],
};

/** The currencies that matter in a scene; in the shop those of the tab that is open. */
export function currenciesOf(scene: string): readonly ResourceId[] {
  if (scene === 'NewShopScene')
    return (
      byShop[CommonData.getShopId()] ?? [
        ItemId.sun,
        ItemId.wood,
        ItemId.stone,
        ItemId.diamonds,
        ItemId.coupons,
      ]
    );
  return byScene[scene] ?? USUAL;
}
