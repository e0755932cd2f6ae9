import { scenes } from '#engine';
import { phrase } from '../../texts/phrases';
import { tell } from '../ask';
import { KovData } from '../KovData';
import type { PlayerRecord } from '../records';
import { apkSDK } from '../SDKs/apkSDK';
import { BATTLES, onNewShowNextScene } from './sceneSwitch';
import { state } from './state';
import { get_server_CurTime, hearServerTime } from './time';

export function getPlayerInfo(): PlayerRecord | null {
  return state._playerInfo;
}

/** The highest that he has been told of. */
let vipLevel = 0;

/** Takes over the player as a reply tells it, and shows what has changed since the last one. */
export function setPlayerInfo(player: PlayerRecord | null | undefined): void {
  if (!player) return;
  const last = state._playerInfo;
  if (!last) apkSDK.ins.setUserInfo(player, true, 1);
  apkSDK.ins.setUserInfo(player, true, last && last.Level !== player.Level ? 4 : 3);
  if (last) showChanges(last, player);
  else vipLevel = player.VipLv;
  // Also a late reply tells the time better than nothing.
  if (state._server_difference_Time === undefined) hearServerTime(player.TimeStamp);
  state._playerInfo = player;
  state._GroupId = player.GroupId;
}

function showChanges(last: PlayerRecord, player: PlayerRecord): void {
  const owner = scenes.running;
  // A fight would go on behind the panel.
  if (player.VipLv > vipLevel && !BATTLES.includes(owner.name)) {
    vipLevel = player.VipLv;
    KovData.panelLoadFunc(owner, 'prefabs/vipLevelUpItem', 'setData', player.VipLv);
  }
  if (player.CE > last.CE) {
    KovData.panelLoadFunc(owner, 'prefabs/aniFightCap', 'playAnimation', 0, player.CE - last.CE);
  }
  const wasExpelled = player.GroupId === 0 && last.GroupId !== 0;
  if (wasExpelled && ['NewLegionGround', 'NewLegionScene'].includes(owner.name)) leaveLegion();
}

function leaveLegion(): void {
  const text = phrase(['您已被清理出兵团!', '您已被清理出兵團!', 'You have been removed from the legion!']);
  tell(scenes.running, text, () => onNewShowNextScene('Home_tribal_scene'));
}

// Stamina, which comes back by itself

/** Seconds that a point takes. */
const POINT = 240;

/** What the player has by now. */
export function staminaOf(player: PlayerRecord): number {
  const { Sp, MaxSp } = player;
  return Sp < MaxSp ? Math.min(Sp + pointsSince(player), MaxSp) : Sp;
}

/** The server times of the next point and of the last one; 0 where there is nothing to wait for. */
export function staminaTimes(player: PlayerRecord): [next: number, last: number] {
  const { Sp, MaxSp, NextSpRecoverTime, AllSpRecoverTime } = player;
  if (Sp >= MaxSp) return [0, 0];
  return [Math.min(NextSpRecoverTime + POINT * pointsSince(player), AllSpRecoverTime), AllSpRecoverTime];
}

/** Each is there in the second after its time. */
function pointsSince({ TimeStamp, NextSpRecoverTime, AllSpRecoverTime }: PlayerRecord): number {
  const now = get_server_CurTime();
  if (AllSpRecoverTime <= TimeStamp) return 0;
  if (now > AllSpRecoverTime) return Infinity;
  return Math.max(0, Math.ceil((now - NextSpRecoverTime) / POINT));
}
