import { Activity, EntryState } from '../../src/activities/records';
import type { RedItems } from '../../src/core/records';
import { dateText } from '../dates';
import type { PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { firstEntry } from '../tables/activities';
import { longestMonth } from '../tables/activities/signIn';
import { range } from '../tables/write';
import { type ActivityOffer, type Entry, goodsOf } from './activities';
import { together } from './goods';

declare module '../state' {
  interface Player {
    signIn: {
      /** How often the player has signed in in that month. */
      month: string;
      days: number;
      /** The last of those days, as `person.day` counts them. */
      day: number;
      /** The entry whose goods are still to come a second time, if the player becomes a VIP; 0 for none. */
      due: number;
    };
  }
}

export const newPlayer = () => ({ signIn: { month: '', days: 0, day: 0, due: 0 } });

/** The first day of the month is the player's first one, whenever that is: nobody misses anything. */
export const activities: ActivityOffer[] = [
  {
    id: Activity.signIn,
    list: 'alone',
    entries: daysOfMonth,
    reply: (call) => ({
      VIPRewardTaskId: call.player.signIn.due,
      VIPRewardState: Number(isDoubled(call, call.player.signIn.due)),
    }),
    waits: (call) => isDoubled(call, call.player.signIn.due) || daysOfMonth(call).some(isClaimable),
    claim(call, entry) {
      const { signIn, person } = call.player;
      if (entry === signIn.due && isDoubled(call, entry)) {
        signIn.due = 0;
        return goodsOf(entry);
      }
      const days = daysOfMonth(call);
      const day = days.findIndex(({ Id }) => Id === entry);
      if (days[day]?.State === EntryState.claimed) throw new Refusal('奖励已经领取过了');
      if (days[day]?.State !== EntryState.claimable) throw new Refusal('还不能领取');
      const isTwice = isDoubled(call, entry);
      // What is still due to a new VIP comes along: from now on only the double of this day can wait.
      const doubles = [entry, signIn.due].filter((one) => isDoubled(call, one));
      const due = table('actKData')[entry]!.VipLevel > 0 && !isTwice ? entry : 0;
      Object.assign(signIn, { month: monthOf(call), days: day + 1, day: person.day, due });
      return together([entry, ...doubles].flatMap(goodsOf));
    },
  },
];

export const redDots = (call: PlayerCall): Partial<RedItems> => ({
  IsWeekDate: activities[0]!.waits!(call),
});

function daysOfMonth(call: PlayerCall): Entry[] {
  const { signIn, person } = call.player;
  const thisMonth = monthOf(call);
  const [year = 0, month = 0] = thisMonth.split('-').map(Number);
  const length = new Date(Date.UTC(year, month, 0)).getUTCDate();
  const first = firstEntry(Activity.signIn) + (month - 1) * longestMonth;
  const signed = signIn.month === thisMonth ? signIn.days : 0;
  const isNewDay = person.day > signIn.day;
  return range(1, length).map((day) => {
    const isNext = day === signed + 1 && isNewDay;
    const State = day <= signed ? EntryState.claimed : isNext ? EntryState.claimable : EntryState.notMet;
    return { Id: first + day - 1, State };
  });
}

function isClaimable({ State }: Entry): boolean {
  return State === EntryState.claimable;
}

function isDoubled({ player }: PlayerCall, entry: number): boolean {
  const { VipLevel = 0 } = table('actKData')[entry] ?? {};
  return VipLevel > 0 && player.person.VipLv >= VipLevel;
}

/** As "2027-01"; months begin in China. */
function monthOf({ player, time }: PlayerCall): string {
  return dateText(time + player.person.ahead).slice(0, 'yyyy-mm'.length);
}
