import type { RedItems } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import type { Player } from '../state';
import { hasNews } from './bag';
import { campHasExperience, campHasRoom } from './camp';
import { canCombine } from './fragment-stacks';
import { openedFeatures } from './openings';
import { readyGoods } from './stores';
import { taskNews } from './tasks';
import { invitation, refuseInvitation } from './visitors';

export const game: GameHandlers = {
  /** What waits for the player. With `Id` 1 the legion's invitation is refused first. */
  2121: ({ fields, player, time }) => {
    if (fields.number('Id', 0) === 1) refuseInvitation(player);
    return redItems(player, time);
  },
};

function redItems(player: Player, time: number): RedItems {
  return {
    ...readyGoods(player, time),
    Coin4: campHasExperience(player, time),
    WorkShop4: campHasRoom(player),
    IsHecDb: canCombine(player),
    BagRed: hasNews(player),
    MainOpen: openedFeatures(player).length > 0,
    GroupInvite: invitation(player),
    ...taskNews(player),
    // What has not been built yet has nothing to tell.
    FriendRed: false,
    Wish: false,
    PVP: false,
    IsNewActTask: false,
    IsWeekDate: false,
    HasNewMail: false,
    Group: false,
    WellAct: false,
    Prison: false,
    FRecharge: 0,
    DateAct: 0,
    ServerAct: 0,
    ServerActTime: '长期有效',
    Fund: 0,
  };
}
