import type { RedItems } from '../../src/core/records';
import { GiftState, type TabList } from '../../src/welfare/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { altarNews, expelMonster, feedMonster, monstersToPray, restoreSeat, visitAltar } from './altar';
import { cards, cardsReply } from './cards';
import { contest, contestReply } from './contest';
import { fundReply, funds } from './funds';
import { give } from './goods';
import { onlineGifts, onlineReply } from './online-gifts';
import { playerRecord } from './person';
import type { Gifts } from './welfare-gifts';
import { isAtAltar } from './whereabouts';
import { wishOffers } from './wishes';

const welfare = [contest, onlineGifts, cards];

/** Welfare and funds. At the altar most of these mean something else. */
export const game: GameHandlers = {
  2081: (call) => (call.fields.has('UserId') ? visitAltar(call) : tabsOf(call, welfare)),
  2080: (call) => (isAtAltar(call.player) ? monstersToPray(call) : contestReply(call)),
  2083: (call) => (call.fields.has('Id') ? expelMonster(call) : onlineReply(call)),
  2084: (call) => (isAtAltar(call.player) ? altarNews(call) : cardsReply(call)),

  2085: (call) => (call.fields.has('SeatId') ? restoreSeat(call) : tabsOf(call, funds)),
  2086: (call) =>
    call.fields.has('Id') ? fundReply(call, call.fields.number('Id')) : { UserWishItems: wishOffers(call) },

  /** Takes the gift `Id` of the tab `Type`. */
  2082: (call) => {
    if (call.fields.has('SeatId')) return feedMonster(call);
    const { fields, state, player, time } = call;
    const tab = fields.number('Type');
    const id = fields.number('Id');
    const gifts = [...welfare, ...funds].find((one) => one.tab === tab && isOpen(call, one));
    const gift = gifts?.states(call).find(({ Id }) => Id === id);
    if (!gifts || !gift) throw new Refusal('没有可以领取的奖励');
    if (gift.State === GiftState.claimed) throw new Refusal('奖励已经领取过了');
    if (gift.State === GiftState.notMet) throw new Refusal('还不能领取');
    const GetGoods = gifts.take(call, id);
    give(state, player, GetGoods);
    return { Id: tab, GetGoods, Player: playerRecord(player, time) };
  },
};

export function redDots(call: PlayerCall): Pick<RedItems, 'WellAct' | 'Fund'> {
  const offered = tabsOf(call, funds);
  return {
    WellAct: tabsOf(call, welfare).RedItems.length > 0,
    Fund: Math.min(1, offered.Items.length) + Math.min(1, offered.RedItems.length),
  };
}

function tabsOf(call: PlayerCall, tabs: readonly Gifts[]): TabList {
  const open = tabs.filter((gifts) => isOpen(call, gifts));
  const waiting = open.filter((gifts) =>
    gifts.states(call).some(({ State }) => State === GiftState.claimable),
  );
  return { Items: open.map(({ tab }) => tab), RedItems: waiting.map(({ tab }) => tab) };
}

function isOpen(call: PlayerCall, { isOpen = () => true }: Gifts): boolean {
  return isOpen(call);
}
