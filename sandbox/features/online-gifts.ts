import type { OnlineReply } from '../../src/welfare/records';
import type { PlayerCall } from '../handlers';
import { allRows, table } from '../rows';
import type { Player } from '../state';
import { type Gifts, giftState } from './welfare-gifts';

declare module '../state' {
  interface Player {
    online: {
      day: number;
      /** Seconds in the game on that day, and when he was seen last. */
      seconds: number;
      seen: number;
      claimed: number[];
    };
  }
}

export const newPlayer = () => ({ online: { day: 0, seconds: 0, seen: 0, claimed: [] } });

/** Whoever has asked for nothing for longer was away. A game that is open asks for something every few minutes. */
const longestSilence = 600;

export function letTimePass({ online, person }: Player, time: number): void {
  if (online.day !== person.day) Object.assign(online, { day: person.day, seconds: 0, claimed: [] });
  else if (time - online.seen <= longestSilence) online.seconds += time - online.seen;
  online.seen = time;
}

export const onlineGifts: Gifts = {
  tab: 2,
  states: ({ player: { online } }) =>
    allRows('onlineTimeData').map(({ rowid, value }) => ({
      Id: rowid,
      State: giftState(value * 60 <= online.seconds, online.claimed.includes(rowid)),
    })),
  take: ({ player }, Id) => {
    player.online.claimed.push(Id);
    return JSON.parse(table('onlineTimeData')[Id]!.getgoods);
  },
};

export function onlineReply({ player: { online }, time }: PlayerCall): OnlineReply {
  // As the page lists them: those that were taken come last.
  const waiting = allRows('onlineTimeData').filter(({ rowid }) => !online.claimed.includes(rowid));
  const Index = waiting.findIndex(({ value }) => value * 60 > online.seconds);
  const next = waiting[Index];
  return {
    OnlineTimes: online.seconds,
    ReceiveItems: [...online.claimed],
    NextTimeStamp: next ? time + next.value * 60 - online.seconds : 0,
    Index: Math.max(0, Index),
  };
}
