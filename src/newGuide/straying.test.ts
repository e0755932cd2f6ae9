import { expect, test } from 'vitest';
import type { Player as Tribe } from '../../sandbox/state';
import { arriveAtLogin, logIn } from '../../test/arrive-home';
import { followTutorial } from '../../test/follow-tutorial';
import type { Player } from '../../test/play';
import type { BagScene } from '../monsters/bag/BagScene';
import { CITY, DRAW, TEAM, TOWN } from './anchors/paths';
import { buildingUnLockConfig } from './anchors/tutorial-buildings';
import type { GuideMgr } from './GuideMgr';

const HOME = 'Home_tribal_scene';
const MAIN_CITY = 1;
const SUNFLOWER = 12;
const RESEARCH_CENTRE = 15;
const UPGRADE = `${CITY}/newUpgradeLayer`;
const STORY = 'Canvas/loadNode/MainTaskmissionScene/bg';
const REWARDS = 'Canvas/loadNodeT/rewardedBox';

/** Goes on with the tutorial from a position. */
async function goOnFrom(big: number, small: number): Promise<{ player: Player; tribe: Tribe }> {
  const player = await arriveAtLogin();
  const tribe = player.world.settle('chief01', 'secret1', '小石头');
  Object.assign(tribe.tutorial, { done: false, big, small });
  tribe.town.buildings.find(({ Id }) => Id === MAIN_CITY)!.Level = 2;
  await logIn(player, 'chief01', 'secret1');
  await player.tap('开始游戏');
  await player.arrivesIn(HOME);
  return { player, tribe };
}

function guideOf(player: Player): GuideMgr {
  return player.component<GuideMgr>('GuideMgr', 'GuideMgr');
}

/** Taps what the tutorial points at, whatever lies there. */
async function pressRing(player: Player): Promise<void> {
  const { x, y, width, height } = guideOf(player).maskNode.worldBox;
  await player.tapAt(x + width / 2, y + height / 2);
}

test('a special tutorial waits until the player has looked at his rewards', async () => {
  const { player } = await goOnFrom(3, 1);
  const guide = guideOf(player);
  await followTutorial(player);
  await player.tap('Canvas/loadNodeB/UI_scene/TaskBtn/Btn');
  await player.until('a task', () => player.isShown(`${STORY}/scrollview/view/content/missionItem`));
  await player.wait(0.5);
  await player.tap('领取');
  await player.until('the reward', () => player.isShown(REWARDS));
  await player.wait(3);
  expect(guide.isGuiding).toBe(false);
  await player.tapAt(480, 20);
  await player.wait(1);
  await player.tap(`${STORY}/close`);
  await player.until('the special tutorial', () => guide.isGuiding);
});

test('who repairs a building before he is told to has done with it', async () => {
  const { player, tribe } = await goOnFrom(3, 1);
  await followTutorial(player);
  await player.tap('背包');
  await player.arrivesIn('BagScene');
  await player.wait(1);
  const bag = player.component<BagScene>('Canvas/BagScene', 'BagScene');
  await player.tap(bag.getItemNodeById(buildingUnLockConfig[RESEARCH_CENTRE]!)!);
  await player.tap('Canvas/BagScene/right/node1/use');
  const centre = tribe.town.buildings.find(({ Id }) => Id === RESEARCH_CENTRE);
  await player.until('the research centre', () => centre?.Level === 1);
  await player.tap('Canvas/BagScene/OVER');
  await player.arrivesIn(HOME);
  // The home presents it like any other building.
  await player.until('its news', () => player.isShown('Canvas/loadNode/bulidunlockNode'));
  expect(guideOf(player).isGuiding).toBe(false);
});

test('who was turned away, and then opens the wrong building, finds back', async () => {
  const { player, tribe } = await goOnFrom(1, 4);
  const mainCity = tribe.town.buildings.find(({ Id }) => Id === MAIN_CITY)!;
  mainCity.Level = 1;
  await followTutorial(player, '建筑升级界面升级按钮');
  player.world.refuse(2005, '服务器繁忙');
  await player.wait(1);
  await pressRing(player);
  await player.sees('服务器繁忙');
  await player.wait(2.5);
  await player.tap(`${UPGRADE}/ui_bg42/close`);

  const open = async (building: number): Promise<void> => {
    await player.wait(1);
    await player.tap(`${TOWN}/${building}/spBG`);
    await player.wait(1);
    await player.tap('升级');
    await player.until('the upgrade', () => player.isShown(UPGRADE));
    await player.wait(1);
  };
  await open(SUNFLOWER);
  await pressRing(player);
  await player.sees('需要主城达到2级');
  await player.wait(2.5);
  await player.tap(`${UPGRADE}/ui_bg42/close`);
  await open(MAIN_CITY);
  await followTutorial(player, '主界面怪兽按钮');
  expect(mainCity.Level).toBe(2);
});

test('who taps once more as the line-up comes does not begin the fight with it', async () => {
  const { player } = await goOnFrom(1, 7);
  await followTutorial(player, '关卡1_1按钮');
  await player.wait(1);
  player.world.delay = 0.75;
  await pressRing(player);
  await player.until('the formation', () => player.isShown(`${TEAM}/ui_bg286`));
  await pressRing(player);
  expect(player.isShown('Canvas/loadNode/checkBox')).toBe(false);
});

test('who fights with too few is asked whether he means it, and can answer', async () => {
  const { player } = await goOnFrom(1, 7);
  await followTutorial(player, '布阵战斗按钮');
  player.world.refuse(2263, '服务器繁忙');
  await player.wait(1);
  await pressRing(player);
  await player.wait(2.5);
  await player.tap('Canvas/fightNode/jingong_wenz');
  await player.until('the formation', () => player.isShown(`${TEAM}/ui_bg286`));
  await player.wait(1);
  await player.tap(player.node(`${TEAM}/scrollView/viewRect/content`).children[0]!);
  await player.tap(`${TEAM}/ui_bg286`);
  await player.until('the question', () => player.isShown('Canvas/loadNode/checkBox'));
  await player.wait(1);
  await player.tap('Canvas/loadNode/checkBox/content/box/buttons/accept');
  await player.arrivesIn('NewBattle');
});

test('who has no battery left is given one for the first egg, and pays for nothing', async () => {
  const { player, tribe } = await goOnFrom(1, 9);
  Object.assign(tribe.person, { Libattery: 0, Money: 500 });
  await followTutorial(player, '扫描1次按钮');
  player.world.refuse(2020, '服务器繁忙');
  await player.wait(1);
  await pressRing(player);
  await player.sees('服务器繁忙');
  await player.wait(2.5);
  const { length } = tribe.monsters.items;
  await followTutorial(player, '雷达界面返回按钮');
  expect(tribe.monsters.items.length + tribe.bag.unseen.length).toBeGreaterThan(length);
  expect(tribe.person).toMatchObject({ Libattery: 0, Money: 500 });
  // Whoever leaves now has had his egg.
  expect(tribe.tutorial).toMatchObject({ done: false, big: 2, small: 7 });
  await followTutorial(player, '跳转场景');
  expect(player.isShown(DRAW)).toBe(false);
});

test('who comes to the board waits there for its explanation', async () => {
  const { player } = await goOnFrom(2, 7);
  await followTutorial(player, '格子说明书');
  await player.wait(2.8);
  await expect(player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT')).rejects.toThrow('GuideMgr covers it');
  await player.sees('点击任意位置翻页');
});
