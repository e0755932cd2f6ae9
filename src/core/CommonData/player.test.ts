import { beforeEach, expect, test, vi } from 'vitest';
import { scenes } from '#engine';
import { setClock } from '../../engine/time/clock';
import { KovData } from '../KovData';
import type { PlayerRecord } from '../records';
import { apkSDK } from '../SDKs/apkSDK';
import { CommonData } from '.';

let panels: unknown[][];
const reported = vi.spyOn(apkSDK.ins, 'setUserInfo').mockImplementation(() => {});
vi.spyOn(KovData, 'panelLoadFunc').mockImplementation((...[, ...panel]: unknown[]) => {
  panels.push(panel);
  return new Promise(() => {});
});

function take(values: Partial<PlayerRecord>): void {
  panels = [];
  reported.mockClear();
  CommonData.setPlayerInfo(Object.assign({}, CommonData._playerInfo, values));
}

const kinds = (): number[] => reported.mock.calls.map(([, , kind]) => kind);

beforeEach(() => {
  setClock(
    () => 1_000_000,
    () => 0,
  );
  CommonData._playerInfo = null;
  CommonData._server_difference_Time = undefined;
  take({ UserId: 1, Level: 5, VipLv: 2, CE: 100, GroupId: 8, TimeStamp: 1500 });
});

test('the first record of a run sets the clock and shows nothing', () => {
  expect(kinds()).toEqual([1, 3]);
  expect(panels).toEqual([]);
  take({ TimeStamp: 9999 });
  expect(CommonData.get_server_CurTime()).toBe(1500);
});

test('what has got better is shown and told to the store', () => {
  take({ Level: 6, VipLv: 4, CE: 130 });
  expect(kinds()).toEqual([4]);
  expect(panels).toEqual([
    ['prefabs/vipLevelUpItem', 'setData', 4],
    ['prefabs/aniFightCap', 'playAnimation', 0, 30],
  ]);
  take({ CE: 90 });
  expect(kinds()).toEqual([3]);
  expect(panels).toEqual([]);
});

test('a new VIP level that comes in a battle shows after it', () => {
  scenes.running.name = 'NewBattle';
  take({ VipLv: 4 });
  expect(panels).toEqual([]);
  scenes.running.name = 'BagScene';
  take({});
  expect(panels).toEqual([['prefabs/vipLevelUpItem', 'setData', 4]]);
  take({});
  expect(panels).toEqual([]);
});

test('who is expelled from the legion has to leave its scenes', () => {
  take({ GroupId: 0 });
  expect(panels).toEqual([]);
  take({ GroupId: 8 });
  scenes.running.name = 'NewLegionScene';
  take({ GroupId: 0 });
  expect(panels).toContainEqual(['prefabs/PromptBox', 'textType', 1, '您已被清理出兵团!']);
  expect(CommonData._GroupId).toBe(0);
});

test('a reply without a player changes nothing', () => {
  CommonData.setPlayerInfo(undefined);
  expect(CommonData.getPlayerInfo()?.Level).toBe(5);
});
