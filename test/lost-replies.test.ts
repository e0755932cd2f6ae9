import { expect, test } from 'vitest';
import { arriveHome, comeBackAfter } from './arrive-home';
import type { Player } from './play';

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
const SUN = `${TOWN}/12/sunSprite`;
const DIALOG = 'Canvas/NewShopScene/newInfoRmation';

/** The replies to what the player does now hang for so many seconds. */
async function hangs(player: Player, seconds: number, deed: () => Promise<void>): Promise<void> {
  player.world.delay = seconds;
  await deed();
  player.world.delay = 0;
}

test('whoever logs out while a claim hangs, and in again, hears nothing more of it', async () => {
  const player = await arriveHome();
  const { person } = player.world.state.players[0]!;
  await player.until('the sun', () => player.isShown(SUN));
  await player.wait(3);
  await hangs(player, 60, () => player.tap(SUN));
  await player.sees('退出登录');
  const before = player.world.requests.length;
  await player.tap('退出登录');
  await player.arrivesIn('Login');
  await comeBackAfter(player, 0);
  // After a refusal the town asks what is ready, but not without a session.
  const asked = player.world.requests.slice(before).map(({ ActionId }) => ActionId);
  expect(asked.slice(0, 3)).toEqual([1004, 1016, 2001]);
  await player.wait(60);
  expect(player.texts()).toContain('10.6K');
  expect([player.scene, person.Coin]).toEqual(['Home_tribal_scene', 10600]);
});

test('whoever does not know whether he has paid sees how things stand before he pays again', async () => {
  const player = await arriveHome();
  const { world } = player;
  const buy = async (): Promise<void> => {
    await player.tap('木材');
    await player.wait(0.3);
    await player.tap(`${DIALOG}/box/buy`);
  };
  await player.tap(`${TOWN}/8`);
  await player.arrivesIn('NewShopScene');
  await player.sees('木材');
  await player.wait(0.1);
  for (let time = 0; time < 3; time += 1) world.damage(2232, '', 500);
  await buy();
  await player.sees('服务器没有回应');
  await player.wait(0.5);
  expect(player.isShown(DIALOG)).toBe(false);
  expect(world.requests.slice(-3).map(({ ActionId }) => ActionId)).toEqual([2232, 2052, 2231]);
  await buy();
  await player.sees('恭喜获得');
});
