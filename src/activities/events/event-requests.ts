import type { Component } from '#engine';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { celebrate } from '../../ui/rewards/celebrate';
import { Activity, type ActListReply } from '../records';

/** The events that the map leads to. */
export type EventId = typeof Activity.wheels | typeof Activity.stamina | typeof Activity.fateCards;

/** Shows an event as the server tells of it. `isWanted` says whether the player still waits for that. */
export async function showEvent(owner: Component, id: EventId, isWanted = () => true): Promise<void> {
  // Its panel comes beside the reply, and can take longer.
  const panel = dymaicLoader.instance.asyncLoadPrefabEx(panelOf(id), owner).catch(() => {});
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2065, Id: id });
  await panel;
  if (ErrorCode === 0 && owner.exists && isWanted()) open(owner, id, Data);
}

/** Shows how an event stands now, as long as the player is at its page. */
export function refreshEvent(page: Component, id: EventId): Promise<void> {
  return showEvent(page, id, () => page.node.shown);
}

/**
 * Claims an entry of an event and shows what it has brought, and how the event stands now. The answer tells whether it
 * could be claimed.
 */
export async function claimEntry(owner: Component, id: EventId, entry: number): Promise<boolean> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2101, Id: entry, ActId: id });
  const isClaimed = ErrorCode === 0;
  if (isClaimed) celebrate(owner, Data.getGoods);
  if (!owner.exists) return isClaimed;
  // The town tells all others what the player has now.
  Scut.send({ ActionId: 2001 });
  refreshEvent(owner, id);
  return isClaimed;
}

function panelOf(id: EventId) {
  return id === Activity.stamina ? 'prefabs/actChiJiLayer' : 'prefabs/activityType2';
}

function open(owner: Component, id: EventId, reply: ActListReply): void {
  if (id !== Activity.stamina) {
    const tab = id === Activity.wheels ? 0 : 1;
    KovData.panelLoadFunc(owner, 'prefabs/activityType2', null, reply, tab);
    return;
  }
  const entry = reply.Item.find(({ Id }) => Id === id);
  const { TowerCardState, ChickActSp } = reply;
  const event = entry && { ...entry, TowerCardState, ChickActSp };
  KovData.panelLoadFunc(owner, 'prefabs/actChiJiLayer', null, event);
}
