import type { GoodsEntry } from '../../src/core/records';
import { readList } from '../../src/core/tables/tables';
import type { CardEntry } from '../../src/welfare/records';
import type { PlayerCall } from '../handlers';
import { table } from '../rows';
import type { Player } from '../state';
import { monthlyCard, permanentCard } from '../tables/caiyuanguangjinData';
import { give } from './goods';
import type { Product } from './purchases';
import { type Gifts, giftState } from './welfare-gifts';

declare module '../state' {
  interface Player {
    cards: {
      isPermanent: boolean;
      /** The cards whose goods were taken on that day. */
      day: number;
      claimed: number[];
    };
  }
}

export const newPlayer = () => ({ cards: { isPermanent: false, day: 0, claimed: [] } });

/** In its last days the monthly card can be renewed, for so many tenths of the price. */
const [renewable, renewalRate] = [3, 8];

const day = 86400;

export function letTimePass({ cards, person }: Player): void {
  if (cards.day !== person.day) Object.assign(cards, { day: person.day, claimed: [] });
}

export const cards: Gifts = {
  tab: 3,
  states: (call) => cardsReply(call),
  take: ({ player }, Id) => {
    player.cards.claimed.push(Id);
    return goodsOf(table('caiyuanguangjinData')[Id]!.getgoods);
  },
};

export function cardsReply({ player, time }: PlayerCall): CardEntry[] {
  const daysLeft = Math.max(0, Math.ceil((player.visitors.cardEnd - time) / day));
  const state = (id: number, isOwned: boolean) =>
    giftState(isOwned, isOwned && player.cards.claimed.includes(id));
  const isEnding = daysLeft > 0 && daysLeft <= renewable;
  return [
    {
      Id: monthlyCard.id,
      State: state(monthlyCard.id, daysLeft > 0),
      LeftTime: daysLeft,
      Rate: isEnding ? renewalRate : 0,
      Price: monthlyCard.price,
    },
    {
      Id: permanentCard.id,
      State: state(permanentCard.id, player.cards.isPermanent),
      LeftTime: 0,
      Rate: 0,
      Price: permanentCard.price,
    },
  ];
}

/** What they bring at once is there as soon as they are paid: nobody collects it. */
export function products(call: PlayerCall): Product[] {
  const { state, player, time } = call;
  const [monthly, permanent] = cardsReply(call);
  const begin = (id: number): void =>
    give(state, player, goodsOf(table('caiyuanguangjinData')[id]!.getgoods2));
  return [
    {
      id: monthlyCard.id,
      price: Math.floor((monthly!.Price * (monthly!.Rate || 10)) / 10),
      isOnSale: monthly!.LeftTime <= renewable,
      goods: [],
      onPaid: () => {
        player.visitors.cardEnd = Math.max(player.visitors.cardEnd, time) + monthlyCard.days * day;
        begin(monthlyCard.id);
      },
    },
    {
      id: permanentCard.id,
      price: permanent!.Price,
      isOnSale: !player.cards.isPermanent,
      goods: [],
      onPaid: () => {
        player.cards.isPermanent = true;
        begin(permanentCard.id);
      },
    },
  ];
}

function goodsOf(list: string): GoodsEntry[] {
  return readList<{ id: number; count: number }>(list).map(({ id, count }) => ({ Id: id, Count: count }));
}
