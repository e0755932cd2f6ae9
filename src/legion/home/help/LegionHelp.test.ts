import { expect, test } from 'vitest';
import { join, legionsAround } from '../../../../sandbox/features/memberships';
import { arriveHome } from '../../../../test/arrive-home';

const PANEL = 'Canvas/LegionHelp/panel';

test('the player sees who helps him, and helps others', async () => {
  const player = await arriveHome();
  const { state } = player.world;
  const tribe = state.players.find(({ person }) => person.NickName === '小石头')!;
  const legion = legionsAround({ state, player: tribe })[0]!;
  join(state, legion, tribe.id);
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewLegionScene');
  await player.arrivesIn('NewLegionScene');
  await player.wait(0.5);
  const dot = player.node('Canvas/mainLegion/content/entries/help/red');
  expect(dot.shown).toBe(true);
  await player.tap('互助');
  await player.sees('没有等待帮助的建筑');
  const buttons = async () => {
    const { Button } = await import('#engine');
    const list = player.node(`${PANEL}/right/scrollView`);
    return list.getAllBelow(Button).filter(({ node }) => node.shown);
  };
  const [first] = await buttons();
  const waiting = async () => (await buttons()).filter(({ interactable }) => interactable).length;
  const before = await waiting();
  const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action).length;
  player.world.refuse(2247, '他的建筑已经完成');
  await player.tap(first!.node);
  await player.sees('他的建筑已经完成');
  expect(sent(2245)).toBe(2);
  await player.wait(0.3);
  player.world.delay = 0.3;
  await player.tap(first!.node);
  await player.tap(first!.node);
  player.world.delay = 0;
  await player.until('thanks', () => !first!.interactable);
  expect(await waiting()).toBe(before - 1);
  expect(sent(2247)).toBe(2);
  await player.tap('一键帮助');
  await player.wait(0.5);
  expect([await waiting(), dot.active]).toEqual([0, false]);

  const time = player.host.now() / 1000;
  const help = { legion: legion.id, time, most: 4, helpers: [1, 2] };
  tribe.town.construction = { building: 13, seconds: 3600, end: time + 3600, help };
  await player.tap(`${PANEL}/close`);
  await player.tap('互助');
  await player.sees('2级伐木场升级中');
  expect(player.texts(player.node(`${PANEL}/left`))).toContain('2/4');
  expect(player.isShown(`${PANEL}/left/empty`)).toBe(false);
});
