import { expect, test } from 'vitest';
import { arriveAtLogin, arriveHome, logIn } from './arrive-home';

test('two players meet in one world, where time goes on for both', async () => {
  const one = await arriveHome();
  one.world.settle('chief02', 'secret2', '阿木');
  const two = await arriveAtLogin({ world: one.world });
  await logIn(two, 'chief02', 'secret2');
  await two.tap('Canvas/thirdBG/start');
  await two.arrivesIn('Home_tribal_scene');
  const before = one.host.now();
  // A slow line is slow for both, whoever waits.
  one.world.delay = 2;
  (await import('../src/core/CommonData')).CommonData.onNewShowNextScene('BagScene');
  await two.arrivesIn('BagScene');
  expect(one.host.now() - before).toBeGreaterThan(2000);
  expect(one.scene).toBe('Home_tribal_scene');
});
