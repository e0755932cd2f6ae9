import { expect, test } from 'vitest';
import { arriveHome } from './arrive-home';
import { arriveOnGround } from './arrive-on-ground';
import type { Player } from './play';

async function arriveOnBoard(): Promise<Player> {
  const player = await arriveHome();
  const { CommonData } = await import('../src/core/CommonData');
  CommonData.onNewShowNextScene('Copy');
  await player.arrivesIn('Copy');
  await player.until('the board', () => !player.isShown('Canvas/CopyShowLayer'));
  return player;
}

// The home has a line-up of its own, and would save any other in its place.
test.each([
  ['the war map', arriveOnGround, '战队'],
  ['an adventure', arriveOnBoard, '阵容'],
])('the line-up of %s does not open at home', async (_, arrive, button) => {
  const player = await arrive();
  await player.wait(1);
  player.world.delay = 2;
  await player.tap(button);
  await player.opens('Home_tribal_scene');
  await player.wait(4);
  expect(player.isShown('Canvas/loadNode/newBuzheng')).toBe(false);
});
