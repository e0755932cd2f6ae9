import { store } from '#engine';
import { CommonData } from '../core/CommonData';

/** The rooms of the older shop. It opens the one that is noted as 1. */
const rooms = ['diamondRoom', 'goodsRoom', 'giftsRoom', 'zahuoRoom'] as const;

/** Chooses where the scene "ShopScene" begins. */
export function chooseRoom(chosen: (typeof rooms)[number]): void {
  for (const room of rooms) store.set(room, room === chosen ? '1' : '0');
  CommonData.update_ShopData(chosen === 'diamondRoom' ? 0 : 1, 1);
}
