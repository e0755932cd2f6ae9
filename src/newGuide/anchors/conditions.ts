/*
 * Tells when a tutorial step is over. `prepareStep` looks up a row's `endcon` in `conFunc` and,
 * where the name is unknown, takes the text itself as the expression. An entry is either such an
 * expression about nodes and fields of the running scene, or a function for what needs more than
 * one comparison. Several functions rely on what shows.ts did when the step began: they ask the
 * panels it opened whether they have ended, or compare with the counts it saved in `offered`. The
 * entries for the buildings hold once the cell of the unlocking item is inactive or can't be
 * found.
 */
import { scenes } from '#engine';
import type { newControlNode } from '../../battle/display/newControlNode';
import type { newBuzheng } from '../../monsters/formation/newBuzheng';
import { ItemHolder } from '../../ui/cells/ItemHolder';
import type { Condition } from '../guide-step';
import { dyPrefab } from '../StepPanel';
import { stopBattle } from './battle-clock';
import { countOffered, offered } from './food';
import {
  CITY,
  DETAIL,
  DRAW,
  FORMATION,
  LEVEL_UP,
  MENU,
  ROSTER,
  SKILLS,
  STORY,
  STORY_LIST,
  STRENGTHENING,
  TEAM,
  TOTEMS,
} from './paths';
import { findPart } from './targets';
import { forBuildings } from './tutorial-buildings';

/**
 * The child is taken by its name "1", not by its position in the list.
 */
const FREE_FINISH =
  'Canvas.getComponent("Home_scene")._svContent.getChildByName("1").getChildByName("freeSpeed")';
const LEVEL_UP_LIST = `${LEVEL_UP}.getComponent("levupLayer").scrollView.content`;
/**
 * Reaches the first cell by the order of children, so a node put before one of them makes the
 * condition read another cell. Its `selSp` is what shows that the cell is chosen.
 */
const FIRST_FOOD = `${LEVEL_UP_LIST}.children[0].children[0].children[1].getChildByName("New Node").getChildByName("NewMItem")`;
/**
 * The same text as `TOTEM_FOOD` in targets.ts, so both have to change together. The conditions
 * read its children by position: 0 to 2 for the marks of the first three totems, 3 to see that the
 * list is filled.
 */
const TOTEM_FOOD = `${STRENGTHENING}/content/sv/view/content.children[0]`;

/** What ends steps, by the names in their tables. */
export const conFunc: Readonly<Record<string, Condition>> = {
  // The town
  免费按钮弹出: `${FREE_FINISH}.active == true`,
  免费按钮关闭: `${FREE_FINISH}.active == false`,

  // The menu
  建筑按钮菜单显示: `${MENU}/middlebutton.active == true`,

  // Buildings
  建筑升级界面显示: `${CITY}/newUpgradeLayer.active == true`,
  建筑升级界面关闭: `${CITY}/newUpgradeLayer.active == false`,
  建筑详情界面显示: `${CITY}/building.active == true`,
  建筑详情界面关闭: `${CITY}/building.active == false`,

  // The hatchery
  雷达界面显示: `${DRAW}.active == true`,
  扫描次数选择界面显示: `${DRAW}/pageList/1/check.active == true`,
  雷达选择界面: `${DRAW}/pageList/0/check.active == true`,
  雷达界面关闭: `${DRAW}.active == false`,

  // Stages
  新关卡1_1按钮显示: 'Canvas/chapterChooseLayer.active == false',
  关卡详情界面显示: 'Canvas/copyDetailBox.active == true',
  副本返回1: 'Canvas/chapterChooseLayer.active == true',
  退出副本: 'Canvas/chapterChooseLayer.active == false',
  关卡1_2通关: 'Game.getComponent("newCopy").CheckClear(1)',

  // The formation
  上阵怪兽大于1: `${TEAM}/monsterLayer.children.length >= 1`,
  上阵怪兽大于2: `${TEAM}/monsterLayer.children.length >= 2`,
  布阵界面显示: `${FORMATION}.active == true`,
  布阵敌方界面显示: `${FORMATION}.getComponent("newBuzheng").curPage == 1`,

  // The battle
  战斗开始: 'Game.getComponent("newBattleLogic")._timecount > 0',
  战斗技能点亮: `${SKILLS}.getComponent("newControlNode")._itemList[0]._isgray == false`,
  战斗技能大于1: `${SKILLS}/layout.children.length >= 1`,

  // Monsters
  怪兽主界面关闭: `${ROSTER}/MainPetScene.active == false`,
  怪兽主界面显示: `${ROSTER}/MainPetScene.active == true`,
  怪兽升级界面显示: `${LEVEL_UP}.active == true`,
  怪兽升级界面加载完毕: `${LEVEL_UP_LIST}.children.length >= 1`,
  怪兽升级界面第一个怪兽被选中: `${FIRST_FOOD}.getChildByName("selSp").active == true`,
  怪兽升级界面关闭: `${LEVEL_UP}.active == false`,
  怪兽碎片界面显示: `${ROSTER}/ChipScene.active == true`,
  怪兽碎片界面关闭: `${ROSTER}/ChipScene.active == false`,
  怪兽碎片界面加载完毕: `${ROSTER}/ChipScene/scrollView/view/content.children.length >= 1`,
  怪兽界面图腾分页显示: `${DETAIL}/rigth/monsterTotem.active == true`,

  // Totems
  怪兽图腾选择界面显示: `${TOTEMS}.active == true`,
  怪兽图腾强化界面显示: `${STRENGTHENING}.active == true`,
  怪兽图腾强化界面关闭: `${STRENGTHENING}.active == false`,
  怪兽图腾强化界面加载完毕: `${TOTEM_FOOD}.children[3].active == true`,
  图腾强化图腾1选中: `${TOTEM_FOOD}.children[0].children[1].active == true`,
  图腾强化图腾2选中: `${TOTEM_FOOD}.children[1].children[1].active == true`,
  图腾强化图腾3选中: `${TOTEM_FOOD}.children[2].children[1].active == true`,
  图腾选择界面关闭: `${TOTEMS}.active == false`,

  // The adventure board
  骰子界面显示: 'Canvas/boxLayer/shaizi.active == true',
  副本通关界面显示: 'Canvas/loadNode/newCopySucBox.active == true',
  副本百宝箱显示: 'Canvas/boxLayer/copyTresureBox.active == true',

  // The story tasks
  主线剧情界面显示: `${STORY}.active == true`,
  主线剧情界面加载完毕: `${STORY_LIST}.children.length >= 1`,
  主线剧情界面关闭: `${STORY}.active == false`,

  // What shows above all
  物品奖励界面开启: 'Canvas/loadNodeT/rewardedBox.active == true',
  物品奖励界面关闭: 'Canvas/loadNodeT/rewardedBox.active == false',
  物品奖励界面开启旧: 'Canvas/loadNode/rewardedBox.active == true',
  物品奖励界面关闭旧: 'Canvas/loadNode/rewardedBox.active == false',
  场景加载界面显示: 'Canvas/loadNodeT/loading.active == true',
  怪兽展示界面显示: 'Canvas/loadNodeT/monsterShow.active == true',
  怪兽展示界面关闭: 'Canvas/loadNodeT/monsterShow.active == false',

  // By themselves
  选蛋界面关闭: () => dyPrefab.eggChoose.effectEndCheck(),
  格子说明书关闭: () => dyPrefab.copyGridInfoBox.effectEndCheck(),
  // One panel serves all buildings, so this one condition ends each of the `解锁表现` shows, whichever
  // id the panel was started with.
  建筑解锁表现结束: () => dyPrefab.buildingUnlockEffect.effectEndCheck(),
  引擎动画2结束: () => dyPrefab.loginAction.effectEndCheck(),
  布阵我方界面显示: isOwnPageShown,
  // Has a side effect: each check stops the timers of the battle before it looks at the skill, so
  // the battle can't run on while the step waits.
  战斗技能熄灭: () => {
    stopBattle();
    return isFirstSkillGrey();
  },
  // Something is eaten, and the list has got shorter.
  怪兽升级成功: () => countOffered('monsters') < offered.monsters,
  // Needs `图腾强化数据保存` to have run before. With 5 totems saved, 4 left end the step. If either count
  // is NaN, the comparison is false and the step goes on.
  图腾强化成功: () => countOffered('totems') < offered.totems,
  // Looks at the cell the guide points at now, so a target of any other kind never ends the step.
  零件选中: ({ curGuideNode }) => curGuideNode instanceof ItemHolder && isSelected(curGuideNode),
  ...forBuildings(
    (name) => `${name}零件已使用`,
    ({ part }) =>
      () =>
        !findPart(part)?.active,
  ),
};

/** Both pages lie side by side. From here on the own one shows, as far as it has to. */
const OWN_PAGE = -655;

function isOwnPageShown(): boolean {
  const formation = scenes.running.find(FORMATION);
  if (formation?.get<newBuzheng>('newBuzheng')?.curPage !== 0) return false;
  // The right page number isn't enough, the content must have slid there too: an x of -655 or -600
  // passes, -700 doesn't. Without a content node -656 is assumed, which fails.
  return (formation.find('pgView/view/content')?.x ?? OWN_PAGE - 1) >= OWN_PAGE;
}

function isFirstSkillGrey(): boolean {
  const controls = scenes.running.find(SKILLS)?.get<newControlNode>('newControlNode');
  // No controls or an empty list count as not grey, so the step waits for the skill to appear.
  return controls?._itemList[0]?._isgray ?? false;
}

function isSelected(cell: ItemHolder): boolean {
  // Typed as a plain object because not every entry has `bagSelect`; one without it counts as not
  // selected.
  const entry: object = cell.getData();
  return 'bagSelect' in entry && Boolean(entry.bagSelect);
}
