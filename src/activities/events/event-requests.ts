import type { Component } from '#engine';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { toast } from '../../ui/boxes/toast';
import { celebrate } from '../../ui/rewards/celebrate';
import { Activity, type ActListReply } from '../records';

/** The events that the map leads to. */
export type EventId = typeof Activity.wheels | typeof Activity.stamina | typeof Activity.fateCards;

/** Shows an event as the server tells of it. `isWanted` says whether the player still waits for that. */
export function showEvent(owner: Component, id: EventId, isWanted = () => true): void {
  Scut.send({ ActionId: 2065, Id: id }, (reply) => {
    if (owner.exists && isWanted()) open(owner, id, reply);
  });
}

/** Claims an entry of an event and shows what it has brought. The answer tells whether it could be claimed. */
export async function claimEntry(owner: Component, id: EventId, entry: number): Promise<boolean> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2101, Id: entry, ActId: id });
  if (ErrorCode !== 0) return false;
  if (!owner.exists) return true;
  celebrate(owner, Data.getGoods);
  // The town tells all others what the player has now.
  Scut.send({ ActionId: 2001 });
  showEvent(owner, id, () => owner.node.shown);
  return true;
}

function open(owner: Component, id: EventId, reply: ActListReply): void {
  if (id !== Activity.stamina) {
    const tab = id === Activity.wheels ? 0 : 1;
    KovData.panelLoadFunc(owner, 'prefabs/activityType2', null, reply, tab);
    return;
  }
  const entry = reply.Item.find(({ Id }) => Id === id);
  const { TowerCardState, ChickActSp } = reply;
  if (entry) {
    KovData.panelLoadFunc(owner, 'prefabs/actChiJiLayer', null, { ...entry, TowerCardState, ChickActSp });
  } else toast(owner, phrase(['活动已经结束', '活動已經結束', 'This event is over']));
}
