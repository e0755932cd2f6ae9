import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { type Step, stepRows } from '../../../sandbox/tables/NewUserGuidData';
import { arriveHome } from '../../../test/arrive-home';
import { followTutorial } from '../../../test/follow-tutorial';
import type { Player } from '../../../test/play';
import type { GuideMgr } from '../GuideMgr';

const home = 'Home_tribal_scene';
const roster = 'NewPetScene';
const stages = 'newStateCopy';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
});

/** Steps that an update could bring: the screens have to keep what their anchors lead to. */
async function follow(...steps: Step[]): Promise<void> {
  const { tables } = await import('../../core/tables/tables');
  const [first, ...others] = steps;
  Object.assign(tables, {
    NewUserGuidData: Object.assign([], stepRows([{ ...first!, at: [9, 1] }, ...others])),
  });
  player.component<GuideMgr>('GuideMgr', 'GuideMgr').startBySection(9, 1, 1);
  await followTutorial(player);
}

test('totems can be worn and strengthened', async () => {
  const count = tribe.totems.length;
  await follow(
    { scene: home, tap: '主界面怪兽按钮', end: roster, until: '怪兽主界面显示' },
    { scene: roster, tap: '怪兽界面第一个怪兽', until: '怪兽主界面关闭' },
    { scene: roster, tap: '怪兽界面图腾分页按钮', until: '怪兽界面图腾分页显示' },
    { scene: roster, tap: '图腾分页1号栏位按钮', until: '怪兽图腾选择界面显示' },
    { scene: roster, tap: '图腾穿戴按钮', until: '图腾选择界面关闭' },
    { scene: roster, tap: '图腾分页1号栏位按钮', until: '怪兽图腾选择界面显示' },
    { scene: roster, tap: '图腾强化按钮', until: '怪兽图腾强化界面加载完毕' },
    { scene: roster, tap: '图腾强化界面图腾1', until: '图腾强化图腾1选中' },
    { scene: roster, tap: '图腾强化界面图腾2', until: '图腾强化图腾2选中' },
    { scene: roster, tap: '图腾强化界面图腾3', until: '图腾强化图腾3选中' },
    { scene: roster, tap: '图腾强化确认按钮', show: '图腾强化数据保存', until: '图腾强化成功' },
    { scene: roster, tap: '图腾强化关闭按钮', until: '怪兽图腾强化界面关闭' },
  );
  expect(tribe.totems.length).toBe(count - 3);
});

test('a building tells about itself, fragments are listed, and the enemy shows his side', async () => {
  await follow(
    { scene: home, tap: '主界面向日葵按钮', until: '建筑按钮菜单显示' },
    { scene: home, tap: '建筑按钮菜单查看按钮', until: '建筑详情界面显示' },
    { scene: home, tap: '建筑详情界面关闭按钮', until: '建筑详情界面关闭' },
    { scene: home, tap: '主界面怪兽按钮', end: roster, until: '怪兽主界面显示' },
    { scene: roster, tap: '怪兽界面怪兽碎片按钮', until: '怪兽碎片界面显示' },
    { scene: roster, tap: '怪兽界面怪兽列表按钮', until: '怪兽碎片界面关闭' },
    { scene: roster, tap: '怪兽界面退出按钮', end: home },
    { scene: home, tap: '主界面冒险按钮', end: stages, until: '副本返回1' },
    { scene: stages, tap: '新关卡1_1按钮', until: '退出副本' },
    { scene: stages, tap: '关卡1_1按钮', until: '布阵界面显示' },
    { scene: stages, tap: '布阵查看敌情按钮', until: '布阵敌方界面显示' },
    { scene: stages, tap: '布阵查看我方按钮', until: '布阵我方界面显示' },
  );
  expect(player.scene).toBe(stages);
});

test('the adventure has its treasure box', async () => {
  await follow(
    { scene: home, show: '跳转场景', end: 'Copy' },
    { scene: 'Copy', tap: '副本百宝箱开启按钮', until: '副本百宝箱显示' },
  );
  expect(player.scene).toBe('Copy');
});
