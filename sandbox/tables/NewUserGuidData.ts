import { stageId } from '../../src/adventure/stages/places';
import { STORY, TEAM } from '../../src/newGuide/anchors/paths';
import { type GuideStepRow, StepType } from '../../src/newGuide/records';
import { linesOf, type Talk } from './UserGuidDialogData';
import type { Rows } from './write';

/** What the player is to do. */
export interface Step {
  /** The position that the server keeps, where a new one begins. */
  at?: [big: number, small: number];
  /** Where it shows, and where it ends if that is elsewhere. */
  scene: string;
  end?: string;
  says?: Talk;
  asks?: Talk;
  /** Something to tap. */
  tap?: string;
  /** All else can be tapped too. */
  free?: true;
  /** An anchor of the game's own that does more than to point. */
  show?: string;
  /** What ends it; a talk ends by itself. */
  until?: string;
  /** The server is told, so that the player goes on behind it when he comes back. */
  saves?: true;
}

/** Reaches over the widest screen from wherever it lies. */
const EVERYWHERE = 10_000;

const home = 'Home_tribal_scene';
const roster = 'NewPetScene';
const stages = 'newStateCopy';
const battle = 'NewBattle';
const board = 'Copy';

/** What the player can tap anywhere, and the box that he closes so: it shows what he has got. */
const anywhere = 'Canvas';
const rewards = 'Canvas/loadNodeT/rewardedBox';

/** The part in which the player takes the first reward of the story. */
export const firstReward = { big: 1, small: 8 };

/** The part in which the player lets an egg hatch. */
export const firstDraw = { big: 1, small: 9 };

/** On the map; it bears nothing any more when it is won. */
const firstStage = `Canvas/lands/normal/1/${stageId(1, 1)}`;

/**
 * The tutorial for new players. Whoever leaves it comes back to the first step after the last one that was saved, so
 * those behind a saved one begin at home, with a position of their own.
 */
const steps: Step[] = [
  { at: [1, 1], scene: home, says: 'theft' },
  // Who wants no tutorial stays at this position until the next login, so it lies behind the parts for beginners.
  { at: [4, 1], scene: home, asks: 'question' },
  { at: [1, 3], scene: home, show: '选蛋', until: '选蛋界面关闭', saves: true },

  { at: [1, 4], scene: home, says: 'hatched' },
  { scene: home, tap: '主界面主城按钮', until: '建筑按钮菜单显示' },
  { scene: home, tap: '主城升级按钮', until: '建筑升级界面显示' },
  { scene: home, tap: '建筑升级界面升级按钮', until: '免费按钮弹出', saves: true },
  { at: [1, 5], scene: home, tap: '建筑升级免费按钮', until: '免费按钮关闭', saves: true },

  { at: [1, 6], scene: home, says: 'hungry' },
  { scene: home, tap: '主界面怪兽按钮', end: roster, until: '怪兽主界面显示' },
  { scene: roster, tap: '怪兽界面第一个怪兽', until: '怪兽主界面关闭' },
  { scene: roster, tap: '怪兽升级按钮', until: '怪兽升级界面加载完毕' },
  { scene: roster, tap: '怪兽升级界面第一个怪兽', until: '怪兽升级界面第一个怪兽被选中' },
  { scene: roster, tap: '怪兽升级确认按钮', show: '怪兽升级数据保存', until: '怪兽升级成功' },
  { scene: roster, tap: '怪兽升级关闭按钮', until: '怪兽升级界面关闭' },
  { scene: roster, tap: '怪兽界面返回按钮', until: '怪兽主界面显示' },
  { scene: roster, tap: '怪兽界面退出按钮', end: home, saves: true },

  { at: [1, 7], scene: home, says: 'alarm' },
  { scene: home, tap: '主界面冒险按钮', end: stages, until: '副本返回1' },
  { scene: stages, tap: '新关卡1_1按钮', until: '新关卡1_1按钮显示' },
  { scene: stages, tap: '关卡1_1按钮', until: '布阵界面显示' },
  { scene: stages, tap: '布阵引导1', until: '上阵怪兽大于1' },
  { scene: stages, tap: '布阵引导2', until: '上阵怪兽大于2' },
  {
    scene: stages,
    tap: `${TEAM}/scrollView/viewRect/content.children[2]`,
    until: `${TEAM}/monsterLayer.children.length >= 3`,
  },
  { scene: stages, tap: '布阵战斗按钮', end: battle, until: '战斗开始' },
  { scene: battle, until: '战斗技能点亮' },
  { scene: battle, tap: '战斗技能按钮', show: '战斗继续', until: '战斗技能熄灭' },
  { scene: battle, tap: anywhere, end: stages, until: '新关卡1_1按钮显示' },
  // Ends at once, unless the player has retreated.
  { scene: stages, tap: '关卡1_1按钮', free: true, until: `${firstStage}/ContentTop.children.length == 0` },
  { scene: stages, tap: '返回按钮2', until: '副本返回1' },
  { scene: stages, tap: '返回按钮2', end: home, saves: true },

  { at: [firstReward.big, firstReward.small], scene: home, says: 'chronicle' },
  { scene: home, tap: '主界面剧情任务按钮', until: '主线剧情界面加载完毕' },
  { scene: home, tap: '主线剧情第一个任务领取按钮', until: `${rewards}.active == true` },
  { scene: home, tap: anywhere, until: `${rewards}.active == false` },
  { scene: home, tap: `${STORY}/bg/close`, until: '主线剧情界面关闭', saves: true },

  { at: [firstDraw.big, firstDraw.small], scene: home, says: 'hatchery' },
  { scene: home, tap: '主界面雷达按钮', until: '雷达界面显示' },
  { scene: home, tap: '普通雷达按钮', until: '扫描次数选择界面显示' },
  { scene: home, tap: '扫描1次按钮', until: `${rewards}.active == true` },
  { scene: home, tap: anywhere, until: `${rewards}.active == false` },
  { scene: home, tap: '雷达界面返回按钮', until: '雷达选择界面' },
  { scene: home, tap: '雷达界面返回按钮', until: '雷达界面关闭', saves: true },

  { at: [2, 7], scene: home, says: 'door' },
  { scene: home, show: '跳转场景', end: board },
  { scene: board, show: '格子说明书', until: '格子说明书关闭' },
  { at: [2, 8], scene: board, tap: '副本骰子按钮', until: '骰子界面显示' },
  { scene: board, until: `${rewards}.active == true` },
  { scene: board, tap: anywhere, until: `${rewards}.active == false` },
  { at: [2, 25], scene: board, tap: '副本骰子按钮', until: '骰子界面显示' },
  { scene: board, until: `${rewards}.active == true` },
  { scene: board, tap: anywhere, until: `${rewards}.active == false` },
  { scene: board, tap: '返回按钮2', end: home, saves: true },

  { at: [3, 1], scene: home, says: 'farewell', saves: true },
];

export function stepRows(list: readonly Step[]): Record<number, GuideStepRow> {
  const rows = list.map((step, index): [number, GuideStepRow] => [index + 1, stepRow(step, index + 1)]);
  return Object.fromEntries(rows);
}

function stepRow(step: Step, id: number): GuideStepRow {
  const { at: [big, small] = [0, 0], scene, end = scene, says, asks, tap = '', show = '', until = '' } = step;
  const talk = says ?? asks;
  return {
    id,
    big,
    small,
    type: says ? StepType.dialog : asks ? StepType.question : tap ? StepType.tap : StepType.silent,
    startScene: scene,
    endScene: end,
    guideNode: tap,
    endcon: until,
    specialop: show,
    dialogs: talk ? linesOf(talk) : '',
    ...(step.free && { maskWidth: EVERYWHERE, maskHeight: EVERYWHERE }),
    savetype: step.saves ? 1 : 0,
  };
}

export function NewUserGuidData(): Rows<'NewUserGuidData'> {
  return stepRows(steps);
}

interface Position {
  done: boolean;
  big: number;
  small: number;
  /** He has seen all of it. */
  hasPlayed?: true;
}

/** What the game takes for the end of the tutorial. */
export const lastStep: Position = { done: true, big: 50, small: 1 };

/** Where a player goes on who has ended a step at a position; null where there is none. */
export function positionAfter(big: number, small: number): Position | null {
  const first = steps.findIndex(({ at }) => at?.[0] === big && at[1] === small);
  if (first < 0) return null;
  // Only those who want no tutorial tell of the end of the question.
  if (steps[first]!.asks) return lastStep;
  const saved = steps.findIndex((step, index) => index >= first && step.saves);
  const next = steps[saved + 1]?.at;
  return next ? { done: false, big: next[0], small: next[1] } : { ...lastStep, hasPlayed: true };
}
