import { type Component, isSceneEnding, type Node, scenes } from '#engine';
import { BATTLES } from '../../core/CommonData/sceneSwitch';
import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { ofPlayer } from '../../core/player-state';
import type { PlayerRecord, RewardEntry } from '../../core/records';
import { askForSums, refreshBars } from '../UIControls/bars';
import { presentMonster } from './present-monster';

/** What a reward has made of the player, whom replies spell in two ways. */
interface Gain {
  IsLvUp?: boolean;
  Player?: PlayerRecord;
  player?: PlayerRecord;
}

/** Something good that the player is still to see. */
interface GoodNews {
  readonly owner: Owner;
  /** Opens its panel in the running scene, and settles when that has closed. */
  show(scene: Node): Promise<unknown>;
  seen(): void;
}

/** Here it waits for the next scene: a fight goes on behind a box, and at the login there is nobody to be told. */
const BUSY = [...BATTLES, 'Login', 'LogRegister'];

class Inbox {
  /** In the order in which it has come. */
  news: readonly GoodNews[] = [];
}

const inbox = ofPlayer(Inbox);
let isShowing = false;

scenes.onChange(() => {
  // What was paid for in a store may come in any scene. Those with more to do about it have handlers of their own.
  Scut.events.add(2258, (goods) => void celebrate({ exists: false }, goods));
  // What showed in the last scene shows again in this one.
  isShowing = false;
  showNext();
});

// All of them settle when the player has seen it, or when a panel cannot be loaded: that must keep nobody from going on. A
// page that has ended meanwhile hears nothing: it would lead him on from another scene.

/**
 * Shows what the player has received, and then his new level if it brought one: one after the other, where several things
 * come at once, and no empty box. Whoever has gone to another scene meanwhile sees it there. The bars show his new sums.
 */
export async function celebrate(owner: Owner, goods: readonly RewardEntry[], gain: Gain = {}): Promise<void> {
  const { IsLvUp, Player, player = Player } = gain;
  if (player) refreshBars(player);
  else if (!owner.exists) askForSums();
  const open = (scene: Node) => KovData.panelLoadFunc(scene, 'prefabs/rewardedBox', 'open', goods);
  const box = goods.length > 0 ? tell(owner, open) : null;
  await (IsLvUp && player ? celebrateLevel(owner, player.Level) : box);
}

/** The same for what a page shows in its own way, as long as it is there. */
export function celebrateElsewhere(page: Component, goods: readonly RewardEntry[], gain?: Gain): void {
  if (!page.exists) celebrate(page, goods, gain);
}

/** Presents a monster that comes alone. */
export function celebrateMonster(owner: Owner, monster: RewardEntry): Promise<void> {
  return tell(owner, (scene) => presentMonster(scene, monster));
}

export function celebrateLevel(owner: Owner, level: number): Promise<void> {
  const path = 'prefabs/levelUpItem';
  return tell(owner, async (scene) => {
    await KovData.panelLoadFunc(scene, path, 'setData', level);
    await new Promise<void>((seen) => KovData.panelLoadFunc(scene, path, 'set_func', seen));
  });
}

function tell(owner: Owner, show: GoodNews['show']): Promise<void> {
  return new Promise((seen) => {
    inbox.news = [...inbox.news, { owner, show, seen }];
    showNext();
  });
}

async function showNext(): Promise<void> {
  const { running } = scenes;
  if (isShowing || isSceneEnding()) return;
  const next = inbox.news.find(({ owner }) => owner.exists || !BUSY.includes(running.name));
  if (!next) return;
  isShowing = true;
  // The log tells why a panel could not open.
  await next.show(running).catch(() => {});
  if (scenes.running !== running) return;
  isShowing = false;
  inbox.news = inbox.news.filter((one) => one !== next);
  if (next.owner.exists) next.seen();
  showNext();
}
