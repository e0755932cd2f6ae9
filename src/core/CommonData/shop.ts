import type { PlayerRecord } from '../records';
import { onNewShowNextScene } from './sceneSwitch';
import { state } from './state';

interface Currency {
  picture: string;
  amount: keyof Pick<
    PlayerRecord,
    'Money' | 'Coin' | 'Stone' | 'Wood' | 'FriendlyValue' | 'LMCoin' | 'DFCoin' | 'Ticket'
  >;
}

const diamonds: Currency = { picture: 'goods/ui_10001', amount: 'Money' };

/** What else shops and exchanges take, by the number that the server gives it. */
const currencies: Partial<Record<number, Currency>> = {
  1: { picture: 'goods/ui_sucai_huobi', amount: 'Money' },
  3: { picture: 'goods/ui_10004', amount: 'Coin' },
  4: { picture: 'goods/ui_10015', amount: 'Stone' },
  5: { picture: 'goods/ui_10014', amount: 'Wood' },
  6: { picture: 'goods/ui_10008', amount: 'FriendlyValue' },
  7: { picture: 'goods/ui_10018', amount: 'LMCoin' },
  8: { picture: 'goods/ui_10020', amount: 'DFCoin' },
  10: { picture: 'goods/ui_10024', amount: 'Ticket' },
  101: { picture: 'goods/ui_sucai_xdl', amount: 'Money' },
  102: { picture: 'goods/ui_sucai_power', amount: 'Money' },
};

function currencyOf(kind: number): Currency {
  return currencies[kind] ?? diamonds;
}

export function getShopingMoneyPath(kind: number): string {
  return currencyOf(kind).picture;
}

/** How much of it the player has. */
export function getMaxMoneyPath(kind: number): number {
  return state._playerInfo?.[currencyOf(kind).amount] ?? 0;
}

/** The shops that other screens lead to. */
const shops = {
  coupons: [0, 1],
  mall: [0, 2],
  general: [1, 1],
  friendship: [1, 2],
  legion: [1, 3],
  blade: [1, 4],
  mystery: [2, 1],
} as const;

export type ShopName = keyof typeof shops;

export function goToShop(shop: ShopName): void {
  const [type, page] = shops[shop];
  update_ShopData(type, page);
  onNewShowNextScene('NewShopScene');
}

/** Which shop scene "NewShopScene" opens: type 0 for real money, 2 on the adventure board, else 1. */
export function update_ShopData(type: number, page: number): void {
  state._goToShopData = { type, page };
}

export function getGoToShopData(): { type: number; page: number } {
  return state._goToShopData;
}

/** The server's number of that shop, -1 for none. */
export function getShopId(): number {
  const { type, page } = state._goToShopData;
  const shops = type === 0 ? [0, 1] : type === 2 ? [7] : [2, 3, 4, 5, 6];
  return shops[page - 1] ?? -1;
}

/** What requests of the shop on the adventure board say about the place. */
export function get_mysteryShop_Data(): { Id: number | null; Pass: string } {
  return { Id: state._curposId, Pass: JSON.stringify(state._passways) };
}
