import { Activity, EntryState } from '../../src/activities/records';
import { weekday, weekOf } from '../dates';
import type { PlayerCall } from '../handlers';
import type { Player, State } from '../state';
import { type ActivityOffer, type Entry, entryRows, goodsOf, stateOf } from './activities';
import { together } from './goods';
import { sendMail } from './mail';

declare module '../state' {
  interface Player {
    /** What he has paid on each day of a week, in yuan. */
    recharges: { week: number; days: number[] };
  }
}

export const newPlayer = () => ({ recharges: { week: 0, days: [] } });

/** The gifts come back every week. What was earned and not taken before comes by mail. */
export function letTimePass(player: Player, time: number, state: State): void {
  const { recharges, activities, person } = player;
  const week = weekOf(person.day);
  if (recharges.week === week) return;
  const gifts = giftsOf(player);
  const left = gifts.filter(({ State }) => State === EntryState.claimable);
  if (left.length > 0) sendGifts(state, player, time, left);
  activities.claimed = activities.claimed.filter((id) => !gifts.some(({ Id }) => Id === id));
  player.recharges = { week, days: [] };
}

function sendGifts(state: State, player: Player, time: number, gifts: readonly Entry[]): void {
  sendMail(state, player, time, {
    title: ['每日充值的礼包', '每日儲值的禮包', 'Your top-up gifts'],
    text: [
      '新的一周开始了。这是您上周没有领取的每日充值礼包。',
      '新的一週開始了。這是您上週沒有領取的每日儲值禮包。',
      'A new week has begun. These are the daily top-up gifts that you had not taken yet.',
    ],
    goods: together(gifts.flatMap(({ Id }) => goodsOf(Id))),
  });
}

export function hear({ player }: PlayerCall): void {
  const { recharges, payments, person } = player;
  if (payments.day === person.day) recharges.days[weekday(person.day)] = payments.today;
}

export const activities: ActivityOffer[] = [
  {
    id: Activity.dailyRecharge,
    list: 'centre',
    entries: ({ player }) => giftsOf(player),
    more: ({ player }) => ({ Act6Index: weekday(player.person.day) }),
  },
];

function giftsOf(player: Player): Entry[] {
  return entryRows(Activity.dailyRecharge).map(([Id, { value2 }], day) => ({
    Id,
    State: stateOf(player, Id, (player.recharges.days[day] ?? 0) >= value2),
  }));
}
