/*
 * Tells which node a tutorial step points at. `prepareStep` looks up a row's `guideNode` in
 * `nodeFunc` and, where the name is unknown, takes the text itself as the expression. Most entries
 * are expressions built on the screens in paths.ts, which walk down by node names and, where a
 * list is filled at run time, by the position of a child. The entries for the buildings are made
 * from `tutorialBuildings`: one set points at the building in the town by its id, the other finds
 * the item that unlocks it in the bag.
 */
import { type Node, scenes } from '#engine';
import type { BagScene } from '../../monsters/bag/BagScene';
import type { Target } from '../guide-step';
import { stopBattle } from './battle-clock';
import {
  CITY,
  DETAIL,
  DRAW,
  FORMATION,
  LEVEL_UP,
  MENU,
  RING,
  ROSTER,
  SKILLS,
  STORY,
  STORY_LIST,
  STRENGTHENING,
  TEAM,
  TOTEMS,
  TOWN,
} from './paths';
import { forBuildings } from './tutorial-buildings';

/** The first row of what a totem can be fed with. */
const TOTEM_FOOD = `${STRENGTHENING}/content/sv/view/content.children[0]`;

/** What steps point at, by the names in their tables. */
export const nodeFunc: Readonly<Record<string, Target>> = {
  // The town
  主界面雷达按钮: `${TOWN}/11/spBG`,
  建筑升级免费按钮: `${TOWN}/1/freeSpeed`,

  // The menu
  主界面冒险按钮: `${MENU}/allButton/layout1.children[0]`,
  返回按钮2: 'Canvas/loadNodeB/headBarTemplate1/back_BT',
  主界面背包按钮: `${MENU}/allButton/layout.children[0]`,
  主界面剧情任务按钮: `${MENU}/TaskBtn/Btn`,
  主城升级按钮: `${RING}.getComponent("middlebutton").buttonList[1]`,
  怪兽界面退出按钮: `${ROSTER}/loadNodeB/headBarTemplate1/back_BT`,
  主界面怪兽按钮: `${MENU}/allButton/layout.children[1]`,
  建筑按钮菜单查看按钮: `${RING}.buttonList[0]`,

  // Buildings
  建筑升级界面升级按钮: `${CITY}/newUpgradeLayer/ui_bg42/right/upBtn`,
  建筑详情界面关闭按钮: `${CITY}/building/content/closeBtn`,

  // The hatchery
  普通雷达按钮: `${DRAW}/pageList/0/check/page0/choujiang1/Bg`,
  普通雷达按钮旧: `${DRAW}/pageList/0/check/page0/choujiang3/Bg`,
  核能雷达按钮: `${DRAW}/pageList/0/check/page0/choujiang2/Bg`,
  核能雷达按钮旧: `${DRAW}/pageList/0/check/page0/choujiang1/Bg`,
  扫描1次按钮: `${DRAW}/pageList/1/check/page1/cost1/bg`,
  雷达界面返回按钮: `${DRAW}/closeBtn/B_BT`,

  // Stages
  新关卡1_1按钮: 'Canvas/chapterChooseLayer/New ScrollView/view/content.children[0]',
  关卡1_1按钮: 'Canvas/fightNode/jingong_wenz',
  关卡详情确认按钮: 'Canvas/copyDetailBox/content/enterBtn',

  // The formation
  布阵引导1: `${TEAM}/scrollView/viewRect/content.children[0]`,
  布阵查看敌情按钮: `${FORMATION}/board2/qiehuan1`,
  布阵查看我方按钮: `${FORMATION}/board/qiehuan2`,
  布阵引导2: `${TEAM}/scrollView/viewRect/content.children[1]`,
  布阵战斗按钮: `${TEAM}/ui_bg286`,

  // The battle
  战斗技能按钮: `${SKILLS}/layout.children[0]`,

  // Monsters
  怪兽界面第一个怪兽: `${ROSTER}/MainPetScene/scrollView/view/content.children[0].children[0]`,
  怪兽升级按钮: `${DETAIL}/monstetImg/btnContainsLabel`,
  怪兽升级界面第一个怪兽: `${LEVEL_UP}/rightBorad/ui_bg201/ui_bg201/viewRect/content.children[0].children[0]`,
  怪兽升级确认按钮: `${LEVEL_UP}/rightBorad.children[2].children[0].children[0].children[1]`,
  怪兽升级关闭按钮: `${LEVEL_UP}/rightBorad/TT_bg/closeButton`,
  怪兽界面返回按钮: `${DETAIL}/OVER`,
  怪兽界面怪兽碎片按钮: `${ROSTER}/div/slideBtn/brk.children[1]`,
  怪兽碎片界面第一个怪兽: `${ROSTER}/ChipScene/scrollView/view/content.children[0].children[0]`,
  怪兽界面怪兽列表按钮: `${ROSTER}/div/slideBtn/brk.children[0]`,
  怪兽界面图腾分页按钮: `${DETAIL}/WK_X/New ToggleContainer.children[1]`,
  图腾分页1号栏位按钮: `${DETAIL}/rigth/monsterTotem/tutengdiwen/1`,

  // Totems
  图腾强化按钮: `${TOTEMS}/content.children[10]`,
  图腾强化界面图腾1: `${TOTEM_FOOD}.children[0]`,
  图腾强化界面图腾2: `${TOTEM_FOOD}.children[1]`,
  图腾强化界面图腾3: `${TOTEM_FOOD}.children[2]`,
  图腾强化确认按钮: `${STRENGTHENING}/content/btnLayout/okBtn`,
  图腾强化关闭按钮: `${STRENGTHENING}/content/closeBtn`,
  图腾穿戴按钮: `${TOTEMS}/content.children[5]`,

  // The bag
  背包使用按钮: 'Canvas/BagScene/right/node1.children[1]',
  背包返回按钮: 'Canvas/BagScene/OVER',

  // The adventure board
  副本骰子按钮: 'Canvas/btnLayer/btn/btn',
  副本百宝箱开启按钮: 'Canvas/btnLayer/TreBoxBtn',

  // The story tasks
  主线剧情第一个任务前往按钮: storyButton(0, 'type2', 'gotoBtn'),
  主线剧情第一个任务领取按钮: storyButton(0, 'type3', 'button'),
  主线剧情第二个任务前往按钮: storyButton(1, 'type2', 'gotoBtn'),
  主线剧情第二个任务领取按钮: storyButton(1, 'type3', 'button'),
  主线剧情第三个任务前往按钮: storyButton(2, 'type2', 'gotoBtn'),
  主线剧情界面一键领取按钮: `${STORY}/bg/otherBorad/borad2/btnState/1/checkmark/Button`,

  // By themselves
  ...forBuildings(
    (name) => `主界面${name}按钮`,
    ({ id }) => `${TOWN}/${id}/spBG`,
  ),
  ...forBuildings(
    (name) => `${name}解锁零件`,
    ({ part }) =>
      () =>
        findPart(part),
  ),
  /** Looks for it again and again, so the battle stands still as long as the step lasts. */
  战斗停止: () => {
    // Nothing here starts the timers again. The show `战斗继续` does that through `resumeBattle`.
    stopBattle();
    // The whole canvas, the same target that `prepareStep` gives to steps without a `guideNode`.
    return scenes.running.at('Canvas');
  },
};

/**
 * Rows count from 0, so the second task has row 1. `storyButton(1, 'type3', 'button')` gives the
 * list followed by
 * `.children[1].getChildByName("buttonType").getChildByName("type3").getChildByName("button")`.
 */
function storyButton(row: number, state: string, button: string): string {
  // The names go between double quotes as they are, so none of them may contain one.
  const inRow = ['buttonType', state, button].map((name) => `.getChildByName("${name}")`).join('');
  return `${STORY_LIST}.children[${row}]${inRow}`;
}

/** The cell of an item in the bag. */
export function findPart(part: number): Node | null {
  // Null while the bag isn't in the running scene or has no cell for the item. The callers read
  // that differently: as a target it means there is nothing to point at yet, while the `零件已使用`
  // conditions take it as a sign that the item is used up.
  return scenes.running.find('Canvas/BagScene')?.get<BagScene>('BagScene')?.getItemNodeById(part) ?? null;
}
