import type { RedItems } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { features } from '.';
import { takeMonsterBack } from './altar';
import { refuseInvitation } from './legion-invitations';

/** Where nothing waits. */
const quiet: RedItems = {
  IsHecDb: false,
  FriendRed: false,
  Wish: false,
  IsHasNewMainTask: false,
  PVP: false,
  IsNewActTask: false,
  IsWeekDate: false,
  HasNewMail: false,
  Group: false,
  BagRed: false,
  IsHasNewDailyTask: false,
  WellAct: false,
  MainOpen: false,
  WorkShop4: false,
  Prison: false,
  FRecharge: 0,
  DateAct: 0,
  ServerAct: 0,
  ServerActTime: '长期有效',
  Fund: 0,
  Coin4: false,
  Coin: 0,
  Wood: 0,
  Stone: 0,
  ProductItems: [],
};

export const game: GameHandlers = {
  /** What waits for the player. With `Id` 1 the legion's invitation is refused first. With `UserId` a prayer ends. */
  2121: (call) => {
    if (call.fields.has('UserId')) return takeMonsterBack(call);
    if (call.fields.number('Id', 0) === 1) refuseInvitation(call.player);
    return newsFor(call);
  },
};

export function newsFor(call: PlayerCall): RedItems {
  // Several features can share a dot: it shows when one of them has something.
  const dots = features.flatMap((feature) => Object.entries(feature.redDots?.(call) ?? {}));
  return { ...quiet, ...Object.fromEntries(dots.filter(([, waits]) => waits)) };
}
