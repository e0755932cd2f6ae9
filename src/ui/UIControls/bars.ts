import { type Component, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { lookAgain } from '../../core/common/look-again';
import { onNewDay } from '../../core/common/new-day';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    /** The player himself. */
    2052: { player: PlayerRecord };
  }
}

/** Shows what the player has. */
interface PlayerBar extends Component {
  refresh(player: PlayerRecord): void;
}

/** Those of the scene. A purchase from one of them changes what all of them tell. */
const bars = new Set<PlayerBar>();
scenes.onChange(() => bars.clear());

/** To be called in the load step of each. */
export function addBar(bar: PlayerBar): void {
  bars.add(bar);
  // With the day come action points, and stamina is sold at the first price again. One bar asks for all that show.
  onNewDay(bar, async () => {
    const [first] = [...bars].filter(({ running }) => running);
    if (bar !== first) return true;
    return lookAgain(bar, { ActionId: 2052 }, CommonData.getPlayerInfo, ({ player }) => refreshBars(player));
  });
}

export function refreshBars(player: PlayerRecord): void {
  CommonData.setPlayerInfo(player);
  for (const bar of bars) if (bar.exists) bar.refresh(player);
  askWhereLeftOut(player);
}

let lastLeftOut: PlayerRecord | null = null;

/**
 * Where a reply has left out the player, as after a purchase, nobody knows what he has by now. The server is asked once:
 * it may always leave him out.
 */
export function askWhereLeftOut(player: PlayerRecord): void {
  if (player === lastLeftOut || !Scut.isLeftOut(player)) return;
  lastLeftOut = player;
  askForSums();
}

/** For claims whose replies do not tell what the player has by now. */
export async function askForSums(): Promise<void> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2052 }, { showErrors: false });
  if (ErrorCode === 0) refreshBars(Data.player);
}
