import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { newBattleLogic } from '../newBattleLogic';

const REPORT = 'Canvas/BattleReportBtn';
const YES = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

let player: Player;

/** Goes into battle against the world boss, and has hurt him. */
beforeEach(async () => {
  player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  const { Scut } = await import('../../core/net/Scut');
  const { Data: roster } = await player.during(Scut.ask({ ActionId: 2002 }));
  const MIds = JSON.stringify(roster.Items.slice(0, 1).map(({ Id }) => Id));
  const { Data } = await player.during(Scut.ask({ ActionId: 2131, MIds }));
  if (!('RoundItems' in Data)) throw new Error('there is no boss');
  CommonData.setBattleType(10);
  CommonData.setBattleData(Data);
  CommonData.onShowNextScene('Battle');
  await player.arrivesIn('NewBattle');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  const isHurt = () => battle.defendlist.some(({ hero }) => hero._hp < hero._data.curhp);
  await player.until('the first blow', isHurt, 30);
});

const boss = () => Object.values(player.world.state.bosses)[0]!;

function othersBeatHim(): void {
  Object.assign(boss(), { left: 0, gone: boss().until });
}

/** What the server was told of the player's damage. */
function blows(): number[] {
  const results = player.world.requests.filter(({ ActionId, fields }) => ActionId === 2135 && fields.Result);
  return results.map(({ fields }) => Number(fields.Damage));
}

test('when others have beaten the boss, the fight is over, and the damage done in it counts once', async () => {
  const { CommonData } = await import('../../core/CommonData');
  await player.tap('Canvas/bottem/retreat');
  othersBeatHim();
  await player.until('the end', () => blows().length > 0, 7);
  expect(CommonData._ifBossDeath).toBe(2);
  await player.arrivesIn('BossBattle');
  await player.until('his part', () => player.isShown('Canvas/bossFinishBox'));
  await player.wait(7);
  expect(blows()).toHaveLength(1);
  expect(blows()[0]).toBeGreaterThan(1);
  const tribe = player.world.state.players[0]!;
  expect(boss().hits).toContainEqual({ id: tribe.id, damage: blows()[0] });
  expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
});

test('whoever beats the boss himself comes back to the lobby with the next report', async () => {
  const [giant] = player.component<newBattleLogic>('Game', 'newBattleLogic').defendlist;
  giant!.hero._hp = 1;
  await player.until('the last blow', () => blows().length > 0, 30);
  await player.arrivesIn('BossBattle', 9);
  await player.until('his part', () => player.isShown('Canvas/bossFinishBox'));
  expect([blows().length, boss().left]).toEqual([1, 0]);
});

test('a result that the server knows already is not reported again', async () => {
  await player.tap('Canvas/bottem/retreat');
  await player.tap(YES);
  await player.until('the defeat', () => player.isShown('Canvas/loadNode/newLoseBox'));
  othersBeatHim();
  await player.wait(7);
  expect(blows()).toHaveLength(1);
  expect(player.isShown('Canvas/loadNode/newLoseBox')).toBe(true);
});

test('a line that breaks as the fight ends costs neither the damage nor the sight of the lobby', async () => {
  othersBeatHim();
  player.world.offline = true;
  player.component<newBattleLogic>('Game', 'newBattleLogic').onSurrenderBoss();
  await player.arrivesIn('BossBattle');
  await player.sees('重试');
  player.world.offline = false;
  await player.tap('重试');
  await player.sees('活动已结束', 5);
  expect(blows()).toHaveLength(1);
});

test('the counter goes on with what the player has done before, and counts nothing twice', async () => {
  const counter = () => Number(player.texts(player.node(`${REPORT}/own/value`))[0]);
  const [giant] = player.component<newBattleLogic>('Game', 'newBattleLogic').defendlist;
  const done = () => Math.floor(giant!.hero._data.curhp - giant!.hero._hp);
  expect(counter()).toBe(done());
  const { id } = player.world.state.players[0]!;
  Object.assign(boss(), { hits: [{ id, damage: 4000 }], last: id });
  await player.wait(6);
  expect(counter()).toBe(4000 + done());
  await player.tap('Canvas/bottem/retreat');
  await player.tap(YES);
  await player.until('the defeat', () => player.isShown('Canvas/loadNode/newLoseBox'));
  await player.wait(7);
  expect(boss().hits[0]!.damage).toBe(4000 + blows()[0]!);
  await player.sees(`伤害 ${blows()[0]}`);
  expect(counter()).toBe(4000 + blows()[0]!);
});

test('the report leaves in sight when the own relics strike', () => {
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  battle.HolySkillEffectMng.initSkillsBar(battle.bg.node, true);
  const { y, height } = player.node(`${REPORT}/button`).worldBox;
  expect(battle.bg.node.at('holyBar').worldBox.y).toBeGreaterThan(y + height);
});

test('the list marks the last hit, and stays as it is when the server refuses a report', async () => {
  const list = `${REPORT}/list`;
  await player.tap(`${REPORT}/button`);
  await player.sees('关闭战报');
  const rows = () => player.node(`${list}/scrollView/view/content`).children.filter(({ active }) => active);
  const marked = () => rows().filter((row) => row.at('lastHit').active).length;
  const { id } = player.world.state.players[0]!;
  Object.assign(boss(), { hits: [{ id, damage: 4321 }], last: id });
  await player.wait(6);
  expect(marked()).toBe(1);
  player.world.refuse(2133, '稍后再试');
  await player.sees('稍后再试', 7);
  expect([marked(), player.scene]).toEqual([1, 'NewBattle']);
  await player.tap(`${REPORT}/button`);
  expect(player.isShown(list)).toBe(false);
});
