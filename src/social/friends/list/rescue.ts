import { CommonData } from '../../../core/CommonData';
import type { Owner } from '../../../core/common/dymaicLoader';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { rescueBattle } from '../../rescue.battle';

/** Lets the player choose who fights the captor of a friend. */
export async function rescue(owner: Owner, friend: number): Promise<void> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2021, Id: friend, Type: 0 });
  if (ErrorCode !== 0 || !owner.exists) return;
  KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'initData', Data, false);
  KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'setCallBack', (ids) => fight(owner, friend, ids));
}

async function fight(owner: Owner, friend: number, ids: readonly number[]): Promise<void> {
  const request = { Id: friend, Type: 3, Mids: JSON.stringify(ids) };
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2025, ...request });
  if (ErrorCode !== 0 || !owner.exists) return;
  CommonData.setBattleData(Data);
  CommonData.setBattleType(rescueBattle.type);
  CommonData.setDefendUserId(friend);
  CommonData.onShowNextScene('Battle');
}
