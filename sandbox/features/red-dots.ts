import type { RedItems } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { allRows } from '../rows';
import type { Player } from '../state';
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

/** The closed drawer tells of these at once, so they wait until the player's level brings their buttons. */
const drawer = { WellAct: 24, IsNewActTask: 10 };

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
  const toCome = Object.entries(drawer).filter(([, feature]) => !hasButton(call.player, feature));
  return {
    ...quiet,
    ...Object.fromEntries(dots.filter(([, waits]) => waits)),
    ...Object.fromEntries(toCome.map(([name]) => [name, false])),
  };
}

function hasButton({ person }: Player, feature: number): boolean {
  const button = allRows('homeBtnData').find(({ gotoScene }) => gotoScene === feature);
  return button !== undefined && person.Level >= button.showlev;
}
