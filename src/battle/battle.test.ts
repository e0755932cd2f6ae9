import { beforeEach, describe, expect, test, vi } from 'vitest';
import { trialBattle } from '../../sandbox/features/battle';
import { arriveHome } from '../../test/arrive-home';
import type { Player } from '../../test/play';
import type { newBattleLogic } from './newBattleLogic';
import { fixedHurt } from './records';

/** The type of the developers' battles. */
const TRIAL = 9998;

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

/** Walks into a battle, and comes back when it has begun. */
async function fight(own: number[], enemies: number[], { waits = true } = {}): Promise<newBattleLogic> {
  const { CommonData } = await import('../core/CommonData');
  CommonData.setBattleType(TRIAL);
  CommonData.setBattleData(trialBattle(own, enemies));
  CommonData.onShowNextScene('Battle');
  await player.arrivesIn('NewBattle');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  if (waits) await player.until('the battle', () => battle._timecount > 0 || enemies.length === 0);
  return battle;
}

/** What the server was told of ends. */
function results(): unknown[] {
  return player.world.requests.filter(({ ActionId }) => ActionId === 2155).map(({ fields }) => fields.Result);
}

test('two teams fight until one is left; the winner hears of it and goes home', async () => {
  const battle = await fight([10002, 10001], [10035, 10036]);
  const places = battle.attacklist.map(({ hero }) => [hero._data.MonsterId, hero.getGridId()]);
  expect(places).toEqual([
    [10001, 36],
    [10002, 28],
  ]);
  await player.until('the end', () => results().length > 0, 90);
  const isOver = battle.defendlist.every(({ hero }) => hero._isdead);
  expect([isOver, results()]).toEqual([true, ['1']]);
  expect(battle.attacklist.map(({ bone }) => bone.animation)).toContain('win');
  await player.arrivesIn('Home_tribal_scene');
});

test('a star skill stops everybody for its announcement, and then strikes', async () => {
  const battle = await fight([10001], [10035]);
  const [own, enemy] = [battle.attacklist[0]!, battle.defendlist[0]!];
  await player.until('enough energy', () => own.hero.checkIsCanDoStarSkill(), 30);
  const energy = battle.getStarNum(true);
  await player.tap(player.node('Canvas/bottem/newControlNode/layout').children[0]!);
  expect(battle.getStarNum(true)).toBe(energy - own.hero.getStarSkill()!.CostStar);
  await player.until('the pause', () => battle._isTimePause);
  const [time, speed] = [battle._timecount, enemy.bone.speed];
  await player.until('the skill', () => own.bone.animation === 'skill2' || !battle._isTimePause);
  expect([battle._timecount, speed]).toEqual([time, 0]);
  await player.wait(0.2);
  expect([battle._isTimePause, enemy.bone.speed, own.hero._coolTime > 0]).toEqual([false, 1, true]);
});

test('the header tells how everybody is, and what lasts on them', async () => {
  const battle = await fight([10001], [10035, 10036]);
  const { hero } = battle.defendlist[1]!;
  const head = player.node('Canvas/header/enemy').children[1]!;
  const stuns = () => head.at('buffs').children.filter(({ name }) => name === '99').length;
  for (const change of ['add', 'add', 'remove'] as const) {
    battle.header[`${change}BuffToHead`]('stun', hero, 99);
    expect(stuns()).toBe(1);
  }
  battle.header.removeBuffToHead('stun', hero, 99);
  expect([stuns(), head.at('dead').active]).toEqual([0, false]);
  hero.subHp({ ...fixedHurt(1e6), Sender: battle.attacklist[0]!.hero });
  await player.wait(0.2);
  expect([head.at('dead').active, head.at('health/bar').width]).toEqual([true, 0]);
});

test('star skills wait for energy, and are left alone while they are cast by themselves', async () => {
  const { CommonData } = await import('../core/CommonData');
  CommonData.updateGuid(50, 1);
  CommonData.getPlayerInfo()!.BattleB = [19];
  const battle = await fight([10001], [10035]);
  const { hero } = battle.attacklist[0]!;
  const button = battle.newControlNode._itemList[0]!;
  expect([button._isgray, hero._preStarSkill]).toEqual([true, false]);
  await player.tap(button.node);
  await player.tap('自动');
  await player.until('the skill', () => hero._coolTime > 0, 30);
  await player.until('its button', () => button.label.node.active);
  expect(button.label.text).toBe('10');
  await player.tap('自动');
  await player.until('the next one', () => !button._isgray, 30);
  await player.wait(1);
  expect(hero._preStarSkill).toBe(false);
});

test('the speed button counts at once, but not while the battle stands still', async () => {
  const { CommonData } = await import('../core/CommonData');
  Object.assign(CommonData.getPlayerInfo()!, { BattleB: [20], EnergyRecover: 1.5 });
  const battle = await fight([10001], [10035]);
  const [own] = battle.attacklist;
  /** What two seconds take from the clock and add to the energy, and how fast the skeletons are. */
  const pace = async () => {
    const [time, energy] = [battle._timecount, battle.getStarNum(true)];
    await player.wait(2);
    return [time - battle._timecount, battle.getStarNum(true) - energy, own!.bone.speed];
  };
  expect(await pace()).toEqual([2, 3, 1]);
  await player.tap('加速');
  expect(await pace()).toEqual([4, 6, 2]);
  battle.stopAllTimer();
  await player.wait(0.1);
  await player.tap('加速');
  expect(await pace()).toEqual([0, 0, 0]);
});

test('ticks that a slow frame has left out are made up for', async () => {
  const battle = await fight([10001], [10035]);
  const { hero } = battle.attacklist[0]!;
  Object.assign(hero, { _coolTime: 50 });
  for (const seconds of [0.15, 0.15, 0.3]) battle.onHeroUpdate(seconds);
  expect(hero._coolTime).toBe(44);
});

test('a unit that fails does not stop the others', async () => {
  const battle = await fight([10001, 10002], [10035]);
  battle.attacklist[0]!.hero.getNextAttackCommond = () => {
    throw new Error('a skill without its row');
  };
  await player.until("the other's blow", () => battle.defendlist[0]!.hero.getHpBarValue() < 1);
  expect(player.errors.splice(0)).toContainEqual(expect.stringContaining('a skill without its row'));
});

test('the tutorial sends a helper, and both teams walk in anew', async () => {
  const battle = await fight([10001], [10035]);
  const [first] = battle.attacklist;
  battle._timecount = 50;
  battle.userGuidbeginNextRound();
  await player.until('the new start', () => battle._timecount > 50);
  expect([battle.attackids.toSorted(), battle.attacklist.length, first!.exists]).toEqual([
    [1, 99999],
    2,
    false,
  ]);
  battle.defendlist[0]!.hero._hp = 1;
  await player.until('the end', () => results().length > 0, 30);
  expect(results()).toEqual(['1']);
});

describe('an end', () => {
  test('comes at once when there is nobody to fight', async () => {
    const battle = await fight([10001], []);
    await player.until('the result', () => results().length > 0);
    expect([results(), battle._timecount]).toEqual([['1'], 0]);
  });

  test('is a defeat when both sides fall together', async () => {
    const battle = await fight([10001], [10035]);
    battle.attacklist[0]!.hero._isdead = true;
    battle.defendlist[0]!.hero.subHp(fixedHurt(1e6));
    await player.until('the result', () => results().length > 0);
    expect(results()).toEqual(['0']);
  });

  test('takes away what lies on the field', async () => {
    const battle = await fight([10002], [10035]);
    const storm = battle.attacklist[0]!.createBullet('animation');
    await player.wait(1);
    expect(storm.exists).toBe(true);
    battle.defendlist[0]!.hero.subHp(fixedHurt(1e6));
    await player.wait(0.1);
    expect(storm.exists).toBe(false);
  });

  test('comes with a retreat, which is asked for', async () => {
    await fight([10001], [10035]);
    await player.tap('撤退');
    await player.sees('战斗未结束');
    await player.tap('确定');
    await player.until('the box', () => player.isShown('Canvas/loadNode/newLoseBox'));
    expect(results()).toEqual(['0']);
  });

  test('during the walk onto the field leaves nothing to fight for', async () => {
    const battle = await fight([10001], [10035], { waits: false });
    await player.tap('撤退');
    await player.tap('确定');
    await player.until('the box', () => player.isShown('Canvas/loadNode/newLoseBox'));
    expect([battle._timecount, results()]).toEqual([0, ['0']]);
  });

  test('before the battle has begun keeps the energy for the next one', async () => {
    const { CommonData } = await import('../core/CommonData');
    CommonData.setBattleType(1);
    CommonData.setBattleData({ ...trialBattle([10001], [10035]), Energy: 7 });
    CommonData.onShowNextScene('Battle');
    await player.arrivesIn('NewBattle');
    const [enemy] = player.component<newBattleLogic>('Game', 'newBattleLogic').defendlist;
    const { Id, hp } = enemy!.hero._data;
    // What makes it healthier than it is ends with the battle.
    enemy!.hero._hp = 2 * hp;
    await player.tap('撤退');
    await player.sees('战斗未结束');
    await player.tap('确定');
    await player.until('the result', () => player.world.requests.at(-1)?.ActionId === 2019);
    const DHpS = JSON.stringify([{ Id, Hp: hp }]);
    expect(player.world.requests.at(-1)?.fields).toMatchObject({ Result: '0', Energy: '7', DHpS });
  });

  test('comes before the answer of who was asked about a retreat', async () => {
    const battle = await fight([10001], [10035]);
    await player.tap('撤退');
    battle.defendlist[0]!.hero.subHp(fixedHurt(1e6));
    await player.wait(1);
    expect(player.texts()).not.toContainEqual(expect.stringContaining('战斗未结束'));
    expect(results()).toEqual(['1']);
  });

  test('asks nothing again of who means to fight on', async () => {
    const question = 'Canvas/loadNodeT/PromptBox';
    const battle = await fight([10001], [10035]);
    await player.tap('撤退');
    await player.tap(`${question}/bg/type1/cancel`);
    await player.until('the answer', () => !player.isShown(question));
    battle.defendlist[0]!.hero.subHp(fixedHurt(1e6));
    const shown: boolean[] = [];
    for (let frames = 0; frames < 15; frames += 1) {
      await player.wait(1 / 30);
      shown.push(player.isShown(question));
    }
    expect(results()).toEqual(['1']);
    expect(shown).not.toContain(true);
  });

  test('comes when the time is up, and is reported only once', async () => {
    const battle = await fight([10001], [10035]);
    battle._timecount = 1;
    await player.until('the result', () => results().length > 0);
    battle.onHeroDead();
    battle.onSurrenderBoss();
    await player.wait(1);
    expect(results()).toEqual(['0']);
  });

  test('that the server refuses leads back all the same', async () => {
    player.world.refuse(2155, '战斗异常');
    player.world.refuse(2001, '服务器繁忙');
    await fight([10001], []);
    await player.sees('战斗异常');
    await player.sees('服务器繁忙');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('leads back also where the files of the next scene come only at the second try', async () => {
    await fight([10001], []);
    const { scenes } = await import('../engine/tree/scenes');
    const gap = new Error('a gap in the line');
    vi.spyOn(scenes, 'preload').mockRejectedValueOnce(gap).mockRejectedValueOnce(gap);
    await player.sees('网络异常，请重试');
    player.expectsError('a gap in the line');
    await player.arrivesIn('Home_tribal_scene');
  });

  test('without a session leads to the login', async () => {
    player.world.refuse(2155, '请重新登录', 10001);
    await fight([10001], []);
    await player.sees('请重新登录');
    await player.arrivesIn('LogRegister');
  });

  test('in defeat shows ways to grow stronger, and waits where one is closed', async () => {
    await fight([10001], [10035]);
    await player.tap('撤退');
    await player.tap('确定');
    await player.sees('提升战力');
    await player.wait(1);
    player.world.refuse(2129, '等级不足');
    await player.tap('怪兽');
    await player.sees('等级不足');
    await player.wait(5);
    await player.tap('怪兽');
    await player.arrivesIn('NewPetScene');
  });

  test('in defeat leads whoever closes its box back, not to what he has tapped there before', async () => {
    await fight([10001], [10035]);
    await player.tap('撤退');
    await player.tap('确定');
    await player.sees('提升战力');
    await player.wait(1);
    player.world.delay = 1;
    await player.tap('商店');
    await player.tapAt(480, 600);
    await player.arrivesIn('Home_tribal_scene');
  });

  test('that the server has its doubts about waits for the player', async () => {
    player.world.refuse(2155, '请稍后再试', 30000);
    await fight([10001], []);
    await player.sees('请稍后再试');
    await player.wait(5);
    expect(player.scene).toBe('NewBattle');
    await player.tap('确定');
    await player.arrivesIn('Home_tribal_scene');
  });
});

test('a captive takes revenge on his conqueror, and is free again', async () => {
  const { Scut } = await import('../core/net/Scut');
  const [tribe] = player.world.state.players;
  tribe!.captivity = { conqueror: 1, end: Number.POSITIVE_INFINITY, revengeDay: 0 };
  await player.during(Scut.send({ ActionId: 2001 }));
  await player.wait(0.5);
  await player.tap('Canvas/Home_amphibious_scene/view/contentFirst/1/host');
  await player.wait(0.5);
  await player.tap('复仇');
  const dialog = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1';
  await player.until('the formation', () => player.isShown(`${dialog}/ui_bg286`));
  const monsters = player.node(`${dialog}/scrollView/viewRect/content`);
  for (const index of [0, 1, 2]) await player.tap(monsters.children[index]!);
  await player.tap(`${dialog}/ui_bg286`);
  await player.arrivesIn('NewBattle');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  await player.until('the battle', () => battle._timecount > 0);
  for (const { hero } of battle.defendlist) hero.subHp(fixedHurt(1e6));
  await player.sees('战斗胜利');
  await player.arrivesIn('Home_tribal_scene');
  expect(tribe!.captivity).toBeNull();
});

test('a locked button tells what opens it, and its refusal ends no battle', async () => {
  await fight([10001], [10035]);
  player.world.refuse(2071, '网络繁忙');
  await player.tap('自动');
  await player.sees('网络繁忙');
  await player.wait(5);
  await player.tap('自动');
  await player.sees('5级开启');
});

test('no battle is fought twice: without a new one the developers see a trial', async () => {
  const { CommonData } = await import('../core/CommonData');
  await fight([10001], []);
  await player.arrivesIn('Home_tribal_scene', 30);
  CommonData.setBattleType(13);
  CommonData.onShowNextScene('Battle');
  await player.arrivesIn('NewBattle');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  await player.until('the battle', () => battle._timecount > 0);
  expect([CommonData._BattleType, battle.defendlist.length]).toEqual([TRIAL, 3]);
});
