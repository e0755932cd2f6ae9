import { beforeEach, expect, test, vi } from 'vitest';
import { captureBattle } from '../capture/capture.battle';
import { addBattles, type BattleFile, battleKind, type Ending } from './battles';
import { CommonData } from './CommonData';
import { NewBattleNetWork } from './net/NewBattleNetWork';
import type { RivalRecord } from './records';

addBattles(import.meta.glob<BattleFile>('../**/*.battle.ts', { eager: true }));

const ending: Ending = {
  Result: 1,
  seconds: 40,
  own: [
    { Id: 1, Hp: 30 },
    { Id: 2, Hp: 0 },
  ],
  enemies: [{ Id: 7, Hp: 0 }],
  energy: 4,
  enemyEnergy: 9,
  damage: 1234,
};

beforeEach(() => {
  vi.restoreAllMocks();
  CommonData.setCopyData(3, 12, [10, 11, 12]);
  CommonData.setZhudiBossPos({ x: 5, y: 6 });
  Object.assign(CommonData, { _defendUserId: 77, _IsNPC: 1, _PVPId: 8, _curBattleId: 301 });
});

test.each([
  [
    1,
    2019,
    {
      Id: 12,
      Pass: '[10,11,12]',
      Hps: '[{"Id":1,"Hp":30},{"Id":2,"Hp":0}]',
      Energy: 4,
      DHpS: '[{"Id":7,"Hp":0}]',
      DEnergy: 9,
    },
  ],
  [2, 2026, { Id: 77 }],
  [3, 2028, { Id: 77 }],
  [4, 2048, { Id: 77 }],
  [5, 2060, { Id: 77 }],
  [8, 2200, { Id: 77, IsNPC: 1, PVPId: 8 }],
  [9, 2124, { UserId: 77, Id: 12, Pass: '[10,11,12]' }],
  [10, 2135, { Damage: 1234 }],
  [11, 2196, { Damage: 1234, X: 5, Y: 6 }],
  [12, 2241, { Id: 77 }],
  [13, 2264, { BattleId: 301, Time: 40, IsDie: 1 }],
  [9999, 2155, {}],
])('a battle of type %d is reported with %d', async (type, ActionId, fields) => {
  const send = vi.spyOn(NewBattleNetWork.Instance, 'asyncSend').mockResolvedValue({});
  await battleKind(type)?.report(ending);
  expect(send).toHaveBeenCalledWith({ ActionId, Result: 1, ...fields });
});

test('towers weaken one kind of attackers', () => {
  const values = [5, 6, 7].map((type) => {
    CommonData.setBattleType(type);
    return CommonData.getBattleBuffValue();
  });
  expect(values).toEqual([2, 1, 0]);
});

test.each([
  { held: 1, tries: 2, next: 'RadarScanning' },
  { held: 3, tries: 2, next: 'Home_tribal_scene' },
  { held: 1, tries: 0, next: 'Home_tribal_scene' },
])('with $held captives and $tries tries a capture leads to $next', ({ held, tries, next }) => {
  const rivals = [{ UserId: 5 }, { UserId: 7 }] as RivalRecord[];
  Object.assign(CommonData, { _fengbeiLevel: 3, _catchArray: { Items: rivals } });
  const toRadar = vi.spyOn(CommonData, 'openScene').mockResolvedValue();
  const toHome = vi.spyOn(CommonData, 'onShowNextScene').mockReturnValue();
  const reply = { CurPrison: held, LeftCount: tries, SlaveId: 5 };
  captureBattle.onEnd?.(true, reply);
  captureBattle.leave?.(reply);
  expect([...toRadar.mock.calls, ...toHome.mock.calls]).toEqual([[next]]);
  expect(CommonData._catchArray).toEqual({ Items: [{ UserId: 7 }], CurPrison: held, LeftCount: tries });
});
