import { expect, test } from 'vitest';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { Player } from '../../../../test/play';
import type { LegionMap } from '../map/LegionMap';
import type { BossHurtEntry, StationBossInfo } from '../records';
import type { bossInfoLayer } from './bossInfoLayer';

const BOX = 'Canvas/bossInfoLayer';
const FORMATION = 'Canvas/loadNode/newBuzheng';

const asked = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).length;

test('a member looks at the boss, at what he is worth, and goes into battle once', async () => {
  const player = await arriveOnGround();
  const openBox = async () => {
    player.component<LegionMap>('Canvas/map', 'LegionMap').things.askForBoss();
    await player.until('the boss', () => player.isShown(`${BOX}/box`));
  };
  await openBox();
  await player.tap('排名奖励');
  await player.sees('您未造成伤害暂无排名');
  expect(player.texts(player.node(`${BOX}/rankLayer`))).toEqual(expect.arrayContaining(['4-10', '>=11']));
  await player.tap(`${BOX}/rankLayer/box/close`);
  await player.tap('终结奖励');
  expect(player.texts(player.node(`${BOX}/jishaLayer`))).toEqual(
    expect.arrayContaining(['终结奖励', '50', '100']),
  );
  await player.tap(`${BOX}/jishaLayer/box/close`);

  const { legionBosses, players } = player.world.state;
  const [tribe] = players;
  tribe!.legionBoss.team = tribe!.monsters.items.map(({ Id }) => Id);
  player.world.delay = 1;
  await player.tap('进攻');
  await player.tap(`${BOX}/box/close`);
  await player.wait(1.5);
  expect(player.isShown(FORMATION)).toBe(false);
  await openBox();
  await player.tap('进攻');
  await player.tap('进攻');
  await player.until('the formation', () => player.isShown(FORMATION));
  expect(asked(player, 2066)).toBe(2);

  // The others beat him while the player thinks about his team.
  legionBosses[tribe!.person.GroupId]!.gone = 1;
  await player.wait(0.5);
  await player.tap(`${FORMATION}/pgView/view/content/bg1/layer1/node1/ui_bg286`);
  await player.sees('首领现在不在');
  expect(player.isShown(`${BOX}/box`)).toBe(false);
});

test('his health, his ranking and his figure are those of the latest reply', async () => {
  const player = await arriveOnGround();
  const { CommonData } = await import('../../../core/CommonData');
  const now = CommonData.get_server_CurTime();
  const hurt = (NickName: string, Damage: number, Type = 0): BossHurtEntry => ({ NickName, Damage, Type });
  const show = (boss: Partial<StationBossInfo>) => {
    player.node(BOX).active = true;
    const usual = { Hp: 1000, CurHp: 201, LastTimeStamp: now + 3, BossId: 60104, Items: [] };
    player.component<bossInfoLayer>(BOX, 'bossInfoLayer').initData({ ...usual, ...boss });
  };
  const Items = [hurt('甲', 400), hurt('乙', 200), hurt('丙', 125), hurt('丁', 74, 1)];
  show({ Items });
  await player.wait(0.1);
  const texts = () => player.texts(player.node(BOX));
  expect(texts()).toEqual(expect.arrayContaining(['201/1000', '20.10%', '400(40.00%)', '4', '74(7.40%)']));
  expect(texts()).toContain('00:00:03后消失');
  await player.wait(4);
  expect(texts()).toContain('已经离开');
  await player.tap('排名奖励');
  await player.sees('您的排名: 4');
  await player.tap(`${BOX}/rankLayer/box/close`);

  show({ CurHp: 200, BossId: 60001 });
  await player.wait(0.1);
  expect(texts()).toContain('重伤');
  expect(texts().some((text) => text.includes('%'))).toBe(false);
  const { bossSp } = player.component<bossInfoLayer>(BOX, 'bossInfoLayer');
  expect(bossSp.path).toBe('Spine/40001/40001');
});

test('rewards that showed when the box closed do not come with the next boss', async () => {
  const player = await arriveOnGround();
  const open = async () => {
    player.component<LegionMap>('Canvas/map', 'LegionMap').things.askForBoss();
    await player.until('the boss', () => player.isShown(`${BOX}/box`));
  };
  await open();
  player.world.delay = 1;
  player.world.refuse(2066, '首领现在不在');
  await player.tap('进攻');
  await player.tap('排名奖励');
  await player.until('the end of the box', () => !player.isShown(`${BOX}/box`));
  await open();
  expect(player.isShown(`${BOX}/rankLayer`)).toBe(false);
});
