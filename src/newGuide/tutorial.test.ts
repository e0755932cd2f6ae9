import { expect, test } from 'vitest';
import type { World } from '../../sandbox/world';
import { arriveAtLogin, logIn } from '../../test/arrive-home';
import { centre } from '../../test/eyes';
import { followTutorial } from '../../test/follow-tutorial';
import type { Player } from '../../test/play';
import { TEAM } from './anchors/paths';
import type { GuideMgr } from './GuideMgr';

const RESEARCH_CENTRE = 15;

const ATTACK = 'Canvas/fightNode/jingong_wenz';
const FIGHT = `${TEAM}/ui_bg286`;
const STORY = 'Canvas/loadNodeB/UI_scene/TaskBtn/Btn';
const DICE = 'Canvas/btnLayer/btn/btn';
const QUESTION = 'GuideMgr/guideLayer/guideDialog2';
const NEST = 'GuideMgr/guideLayer/eggChoose';

/** What the tutorial points at when the player leaves: each time there is something that he need not do again. */
const LEFT_AT = [
  '建筑升级免费按钮',
  '怪兽升级关闭按钮',
  '返回按钮2',
  'Canvas/loadNode/MainTaskmissionScene/bg/close',
];

test.each([300, 380])('whoever taps through the first talks at height %i keeps the tutorial', async (y) => {
  const player = await arriveAtLogin();
  await settleDown(player);
  const guide = player.component<GuideMgr>('GuideMgr', 'GuideMgr');
  for (let taps = 0; taps < 40 && !player.isShown(NEST); taps += 1) {
    await player.tapAt(480, y);
    await player.wait(0.7);
  }
  expect(guide.isGuiding).toBe(true);
});

test('a new player is led from the first egg to the way home, also when he leaves meanwhile', async () => {
  let player = await arriveAtLogin();
  const { world } = player;
  await settleDown(player);
  for (const target of LEFT_AT) {
    await followTutorial(player, target);
    player = await comeBack(world);
  }
  await followTutorial(player);

  const [tribe] = world.state.players;
  expect(tribe).toMatchObject({
    tutorial: { done: true },
    board: { rolls: 2 },
    tasks: { claimed: [101, 102] },
  });
  expect(world.requests.filter(({ ActionId }) => ActionId === 2162)).toEqual([]);

  // Nothing lies over the game any more, until the next record of the player brings the special tutorial.
  await player.tap('怪兽');
  await player.arrivesIn('NewPetScene');
  await player.tap('Canvas/PetScene/loadNodeB/headBarTemplate1/back_BT');
  const guide = player.component<GuideMgr>('GuideMgr', 'GuideMgr');
  await player.until('the special tutorial', () => guide.isGuiding);
  expect(tribe!.town.buildings.find(({ Id }) => Id === RESEARCH_CENTRE)).toMatchObject({ Level: 0 });
  await followTutorial(player);
  expect(tribe!.town.buildings.find(({ Id }) => Id === RESEARCH_CENTRE)).toMatchObject({ Level: 1 });
  await player.wait(1);
  expect(guide.isGuiding).toBe(false);
});

test('the first egg hatches once, also when that was refused or nobody has noted it', async () => {
  const busy = '服务器繁忙';
  let player = await arriveAtLogin();
  const { world } = player;
  await settleDown(player);
  const [tribe] = world.state.players;
  const choose = async (): Promise<void> => {
    await followTutorial(player, '选蛋');
    await player.until('the nest', () => player.isShown(NEST));
    await player.tap(`${NEST}/eggs/egg2`);
    await player.tap(`${NEST}/ok`);
  };

  world.refuse(2128, busy);
  await choose();
  await player.sees(busy);
  expect(tribe!.monsters.items).toEqual([]);
  world.refuse(2068, busy);
  await choose();
  await player.until('the next step', () => !player.isShown(NEST));
  const { length } = tribe!.monsters.items;
  expect(length).toBeGreaterThan(0);

  player = await comeBack(world);
  await choose();
  await followTutorial(player, '主界面主城按钮');
  expect(tribe!.monsters.items).toHaveLength(length);
});

test('who is refused something, or retreats, finds back to the step', async () => {
  const player = await arriveAtLogin();
  const { world } = player;
  await settleDown(player);
  const guide = player.component<GuideMgr>('GuideMgr', 'GuideMgr');
  const busy = '服务器繁忙';
  /** By then the tutorial sees that it leads nowhere. */
  const lookForTheWay = (): Promise<void> => player.wait(2.5);
  /** Through the hole. */
  const press = async (what: string): Promise<void> => {
    await player.wait(1);
    const { x, y } = centre(player.node(what));
    await player.tapAt(x, y);
  };

  await followTutorial(player, '布阵战斗按钮');
  world.refuse(2263, busy);
  await press(FIGHT);
  await player.sees(busy);
  await lookForTheWay();
  await player.tap(ATTACK);
  await player.until('the formation', () => player.isShown(FIGHT));
  await player.wait(1);
  // The team stands as he has put it together.
  expect(player.node(`${TEAM}/monsterLayer`).children).toHaveLength(3);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');

  await followTutorial(player, 'Canvas');
  await press('Canvas/bottem/retreat');
  await player.wait(1);
  await press('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  await player.until('the defeat', () => player.isShown('Canvas/loadNode/newLoseBox'));
  await player.wait(2);
  await player.tapAt(480, 20);
  await player.arrivesIn('newStateCopy');
  await player.until('the ring', () => guide.guideLayer?.ringNode.shown ?? false);
  expect(guide.curGuideNode).toBe(player.node(ATTACK));
  await press(ATTACK);
  await player.until('the formation', () => player.isShown(FIGHT));
  await press(FIGHT);
  await player.arrivesIn('NewBattle');

  await followTutorial(player, '主界面剧情任务按钮');
  world.refuse(2050, busy);
  await press(STORY);
  await player.sees(busy);
  await lookForTheWay();
  await player.tap('Canvas/loadNode/MainTaskmissionScene/bg/close');
  await player.wait(1);
  await player.tap(STORY);

  await followTutorial(player, '副本骰子按钮');
  world.refuse(2013, busy);
  await press(DICE);
  await player.sees(busy);
  await lookForTheWay();
  await player.tap(DICE);
  await followTutorial(player);
  expect(world.state.players[0]).toMatchObject({ tutorial: { done: true } });
});

test('who knows the way is asked once', async () => {
  const player = await arriveAtLogin();
  await settleDown(player);
  const guide = player.component<GuideMgr>('GuideMgr', 'GuideMgr');
  await player.until('the first words', () => guide.guideLayer?.node.find('guideDialog')?.shown ?? false);
  while (!player.isShown(QUESTION)) await player.tapAt(480, 200);
  // First the question, then the answers; they stay until the server has heard.
  expect(player.isShown(`${QUESTION}/answers`)).toBe(false);
  await player.until('the answers', () => player.isShown(`${QUESTION}/answers`));
  player.world.refuse(2068, '服务器繁忙');
  await player.tap('我认识路');
  await player.sees('服务器繁忙');
  expect(guide.isGuiding).toBe(true);
  await player.tap('我认识路');
  await player.until('the end', () => !guide.isGuiding);
  await player.wait(0.2);
  expect(player.world.state.players[0]).toMatchObject({ tutorial: { done: true }, person: { GuideId: 0 } });
  const { CommonData } = await import('../core/CommonData');
  // Beginners fight without the automatic.
  expect(CommonData._guidBig).toBeGreaterThan(2);
  await player.tap('怪兽');
  await player.arrivesIn('NewPetScene');
});

/** Registers, chooses a figure and skips the story. */
async function settleDown(player: Player): Promise<void> {
  await player.tap('注册');
  await player.types('Canvas/scondBG/form/account', 'newcomer');
  await player.types('Canvas/scondBG/form/password', 'secret1');
  await player.types('Canvas/scondBG/form/again', 'secret1');
  await player.tap('确定');
  await player.until('the login panel', () => player.isShown('Canvas/firstBG'));
  await player.tap('登录');
  await player.until('the server choice', () => player.isShown('Canvas/thirdBG'));
  await player.tap('开始游戏');
  await player.until('the role creation', () => player.isShown('Canvas/fourBG'));
  await player.types('Canvas/fourBG/name', '小火把');
  await player.tap('开启旅程');
  await player.sees('点击加速');
  await player.tap('Canvas/loadNode/loginAction/skip');
  await player.arrivesIn('Home_tribal_scene');
}

/** Starts the app anew. */
async function comeBack(world: World): Promise<Player> {
  const player = await arriveAtLogin({ world });
  await logIn(player, 'newcomer', 'secret1');
  await player.tap('开始游戏');
  await player.arrivesIn('Home_tribal_scene');
  return player;
}
