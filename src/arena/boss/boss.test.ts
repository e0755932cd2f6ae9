import { expect, test } from 'vitest';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { rowNewOpinion } from '../team/rowNewOpinion';

const CHALLENGE = 'Canvas/boss/challenge';
const PICKER = 'Canvas/loadNode/rowNewOpinion';
const ENDING = 'Canvas/bossFinishBox';

const tribe = (player: Player) => player.world.state.players[0]!;
const boss = (player: Player) => player.world.state.bosses[1]!;
const timesAsked = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).length;

/** It is eight in the evening. */
async function visitBoss(): Promise<Player> {
  const player = await arriveHome();
  tribe(player).person.Level = 22;
  for (const monster of tribe(player).monsters.items) gainMonsterExperience(monster, 1e9, 22);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('BossBattle');
  await player.arrivesIn('BossBattle');
  await player.sees('活动进行中');
  return player;
}

async function chooseTeam(player: Player): Promise<void> {
  await player.tap(CHALLENGE);
  await player.until('the choice of a team', () => player.isShown(PICKER));
  await player.wait(0.5);
}

test('an evening with the boss: he is hit, the list moves, he falls, and the mail comes', async () => {
  const player = await visitBoss();
  await player.sees('还没有出手');
  // What others have done is not the player's.
  const half = Math.floor(boss(player).life / 2);
  boss(player).left = half;
  await chooseTeam(player);
  const [first] = player.node(`${PICKER}/box/list/scrollView/view/content`).children;
  await player.tap(first!.children[0]!);
  await player.tap(first!.children[1]!);
  await player.tap(`${PICKER}/box/fight`);
  await player.arrivesIn('NewBattle');
  await player.until('the end of the fight', () => timesAsked(player, 2135) > 0, 150);
  const { Damage } = player.world.requests.findLast(({ ActionId }) => ActionId === 2135)!.fields;
  expect(Number(Damage)).toBeLessThan(half);
  await player.sees('点击任意区域关闭');
  await player.wait(2);
  await player.tap('点击任意区域关闭');
  await player.arrivesIn('BossBattle');
  await player.until('the own damage', () =>
    player.texts(player.node('Canvas/ranking/own')).includes(Damage!),
  );

  // The others finish him while the player thinks about his team.
  player.leaves(1800);
  await chooseTeam(player);
  expect(player.component<rowNewOpinion>(PICKER, 'rowNewOpinion').bzPetInfoArray).toHaveLength(2);
  boss(player).left = 1;
  player.leaves(60);
  await player.tap(`${PICKER}/box/fight`);
  await player.sees('首领现在不在');
  await player.sees('活动已结束');
  expect(player.node('Canvas/ranking/scrollView/view/content').children.length).toBeLessThan(10);
  const [letter] = tribe(player).messages.mails;
  expect(letter?.title[0]).toBe('世界首领的奖励');

  await player.tap(`${PICKER}/box/close`);
  await player.wait(11 * 60);
  await player.sees('活动进行中');
  expect(player.texts().some((text) => /^(9\d|100)\.\d\d%$/.test(text))).toBe(true);
});

test('a fight that the boss did not outlive ends with a box, once', async () => {
  const player = await visitBoss();
  const { CommonData } = await import('../../core/CommonData');
  const { Scut } = await import('../../core/net/Scut');
  const MIds = JSON.stringify([tribe(player).monsters.items[0]!.Id]);
  await player.during(Scut.ask({ ActionId: 2131, MIds }));
  boss(player).left = 50;
  await player.during(Scut.ask({ ActionId: 2135, Result: 1, Damage: 5000 }));
  CommonData._ifBossDeath = 2;
  await player.opens('BossBattle');
  await player.until('the box', () => player.isShown(ENDING));
  const texts = player.texts(player.node(ENDING));
  for (const text of ['首领被打败了！', '小石头', '5000', '最后一击']) expect(texts).toContain(text);
  await player.tap(player.node(`${ENDING}/box/goods`).children[0]!);
  await player.until('what the item is', () => player.isShown('Canvas/loadNode/goodsInformationBox'));
  player.node('Canvas/loadNode/goodsInformationBox').active = false;
  expect(player.isShown(ENDING)).toBe(true);
  await player.tap(`${ENDING}/bg`);
  expect(player.isShown(ENDING)).toBe(false);
  await player.opens('BossBattle');
  await player.wait(2);
  expect(timesAsked(player, 2137)).toBe(1);
});

test('the challenge can be repeated after a minute, and a refused one brings the lobby up to date', async () => {
  const player = await visitBoss();
  player.world.refuse(2130, '请稍后再试');
  await player.tap(CHALLENGE);
  expect(player.texts()).toContain('01:00');
  await player.sees('请稍后再试');
  await player.wait(1.5);
  expect(timesAsked(player, 2132)).toBe(2);
  await player.sees('00 :58');
  const asked = timesAsked(player, 2132);
  await player.tap(CHALLENGE);
  expect(timesAsked(player, 2130)).toBe(1);
  await player.sees('挑战', 60);
  await chooseTeam(player);
  expect(timesAsked(player, 2130)).toBe(2);
  // Also while the boss is there the lobby follows how he is.
  expect(timesAsked(player, 2132)).toBe(asked + 1);
});

test('the rewards are listed for both ends of the boss', async () => {
  const player = await visitBoss();
  await player.tap('Canvas/corner/rewards');
  await player.sees('4-10');
  await player.sees('11以后');
  await player.tap('讨伐失败');
  await player.sees('2-10');
  expect(player.texts()).not.toContain('4-10');
  await player.tap('Canvas/tfReward/box/close');
  expect(player.isShown('Canvas/tfReward')).toBe(false);
});
