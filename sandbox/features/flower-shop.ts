import type { FlowerShopReply } from '../../src/social/older/home/records';
import type { GameHandlers } from '../handlers';
import { Refusal, wrongField } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { bouquets, presentBouquet } from './flowers';
import { demandFriend } from './friendships';
import { pay } from './goods';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    /** How often he has sent each bouquet today. */
    flowerShop: { day: number; sent: Record<number, number> };
  }
}

export const newPlayer = () => ({ flowerShop: { day: 0, sent: {} } });

const diamonds: Record<number, number> = { 4001: 0, 4002: 50, 4003: 450 };

export const game: GameHandlers = {
  2049: ({ player }) => shop(player),

  /** Sends the flowers `Id` to the friend `UserId`. */
  2070: (call) => {
    const { fields, player, time } = call;
    const { sent } = player.flowerShop;
    const friend = demandFriend(player, fields.number('UserId'));
    const bouquet = bouquets.find(({ goods }) => goods === fields.number('Id'));
    if (!bouquet) throw wrongField('Id');
    const { goods } = bouquet;
    const count = sent[goods] ?? 0;
    if (count >= table('ShopData')[goods]!.buycount) throw new Refusal('今日赠送次数已用完');
    pay(player, { Money: diamonds[goods] });
    sent[goods] = count + 1;
    presentBouquet(call, friend, bouquet);
    return { ...shop(player), Player: playerRecord(player, time) };
  },
};

export function letTimePass({ flowerShop, person }: Player): void {
  if (flowerShop.day !== person.day) Object.assign(flowerShop, { day: person.day, sent: {} });
}

function shop({ flowerShop }: Player): FlowerShopReply {
  const Items = bouquets.map(({ goods }) => ({
    GoodsId: goods,
    Price: diamonds[goods]!,
    BuyCount: flowerShop.sent[goods] ?? 0,
  }));
  return { Items };
}
