import { beforeEach, expect, it } from 'vitest';
import { tables } from '../tables/tables';
import { getCopyGridStr, getCopyGridStrRand, getGridDataFromMapId } from './adventure';
import * as lookups from './lookups';
import { getShopId, update_ShopData } from './shop';
import { state } from './state';

const texts = ['', '发现{0}，还有{1}', '{0}{1}', '[{"getway":7},{"getway":8}]', '商店'].map((chinese) => ({
  chinese,
  ft: '',
  english: '',
}));

beforeEach(() => {
  state._languageType = 0;
  Object.assign(tables, {
    globalData: texts,
    ConstantData: {
      xingjiduiyingnengliang: {
        EnvValue: '[{"Star":1,"energy":10},{"Star":2,"energy":20},{"Star":3,"energy":30}]',
      },
      Guaishouzhenwei: { EnvValue: '[{"Id":3,"Level":1},{"Id":4,"Level":10}]' },
    },
    MonsterData: { 10001: { Id: 10001 } },
    BuyMoneyData: { 1050: { Id: 1050 } },
    PropsItemsData: { 50124: { Id: 50124 }, 7510009: { Id: 7510009 } },
    monsterNewSkillData: {
      20: { skilltype: 2, level: 0, IsLevUp: 1 },
      21: { skilltype: 2, level: 1, IsLevUp: 1 },
      22: { skilltype: 2, level: 2, IsLevUp: 0 },
      23: { skilltype: 2, level: 3, IsLevUp: 0 },
      31: { skilltype: 3, level: 5, IsLevUp: 1 },
    },
    GroupPowerData: { 5: { leader: 1, member: 0 } },
    SkipData: { 7: { desid: 4 } },
    CopyGridData: [null, { Id: 1, mapid: 1, picid: 9, DesId: 2 }, { Id: 2, mapid: 2, picid: 9 }],
    GridInfoData: { 9: { dialog: 1 } },
  });
});

it.each([
  [7510001, 10001],
  [7510009, 7510009],
  [1050, 1050],
  [50124, 50124],
])('finds the row of the item %i', (id, row) => {
  expect(lookups.getItemCfg(id)?.Id).toBe(row);
});

it('tells what a monster can still become', () => {
  expect(lookups.getStarExp(2, 5)).toEqual({ curExp: 15, MaxExp: 45 });
  expect(lookups.getStarExp(4, 0)).toBeNull();
  expect(lookups.getSkillMaxLevel(2)).toBe(2);
  expect(lookups.getSkillMaxLevel(9)).toBe(0);
});

it('opens places of the formation with the level', () => {
  expect([0, 1, 10].map((level) => lookups.getMonsterBoxNum(level))).toEqual([0, 3, 4]);
  expect(lookups.getNextMonsterBoxNum()).toEqual({ Id: 4, Level: 10 });
  expect(lookups.getNextMonsterBoxNum(10)).toEqual({ Id: 0, Level: 0 });
});

it('knows roles and VIP groups', () => {
  expect([101, 103, 104].map((role) => lookups.checkLegionIsCanDo(5, role))).toEqual([false, true, false]);
  expect([3, 4, 12, 13].map(lookups.getVipPeriod)).toEqual([0, 1, 3, 4]);
});

it('names the ways to an item', () => {
  expect(lookups.getWayLables(3)).toEqual(['商店', '']);
  expect(lookups.getWayLables(0)).toEqual([]);
});

it.each([
  [0, 2, 1],
  [1, 3, 4],
  [2, 1, 7],
  [2, 2, -1],
])('turns type %i and page %i into the shop %i', (type, page, shop) => {
  update_ShopData(type, page);
  expect(getShopId()).toBe(shop);
});

it('says what a tile of the adventure brings', () => {
  expect(getCopyGridStr(1, '20[10004]', 3)).toBe('发现<color=red>20阳光</color>，还有<color=red>3</color>');
  expect(getCopyGridStrRand(1, 0, 50, 10)).toBe('<color=red>50</color>经验');
  expect(getCopyGridStrRand(1, 0, 0, 0)).toBe('{0}{1}');
  expect(Object.keys(getGridDataFromMapId(2))).toEqual(['2']);
});
