import { expect, test } from 'vitest';
import { join } from '../sandbox/features/memberships';
import type { Node } from '../src/engine/tree/node';
import { arriveHome } from './arrive-home';
import type { Player } from './play';

const HOME = 'Home_tribal_scene';
const SHOP = 'NewShopScene';

/** What buttons that lead back are called. */
const BACK = ['back_BT', 'back', 'OVER'];

function findBack(node: Node): Node | undefined {
  if (!node.shown) return undefined;
  if (BACK.includes(node.name) && node.get('Button')) return node;
  return node.children.map(findBack).find(Boolean);
}

/** A player to whom everything is open. */
async function arriveGrown(): Promise<Player> {
  const player = await arriveHome();
  const { state } = player.world;
  const tribe = state.players[0]!;
  tribe.person.Level = 60;
  for (const building of tribe.town.buildings) building.Level = 10;
  join(state, state.legions[0]!, tribe.id);
  return player;
}

test('from each scene to which a jump leads there are ways to the shop and back, and home', async () => {
  const player = await arriveGrown();
  const { CommonData } = await import('../src/core/CommonData');
  const { MissionCommon } = await import('../src/core/MissionCommon');
  const { allRows } = await import('../src/core/tables/tables');

  const goBack = async (): Promise<void> => {
    const { scene } = player;
    await player.tap(findBack(player.node('Canvas'))!);
    await player.until(`a way out of ${scene}`, () => player.scene !== scene);
    await player.wait(1);
  };
  const seen = new Set([HOME, SHOP]);
  for (const { id } of allRows('SkipData').filter((row) => row.id < 200000)) {
    await player.during(MissionCommon.goToScene(id));
    await player.wait(1.5);
    const { scene } = player;
    if (seen.has(scene)) continue;
    seen.add(scene);
    CommonData.goToShop('mall');
    await player.arrivesIn(SHOP);
    await player.wait(1);
    await goBack();
    expect(player.scene).toBe(scene);
    await goBack();
    // The war map lies behind the legion's home.
    if (player.scene === 'NewLegionScene') await goBack();
    expect(player.scene).toBe(HOME);
  }
  expect(seen.size).toBeGreaterThan(15);
});

test.each([
  ['TechCenter', 'Canvas/techLayer/branch1'],
  ['NewLegionScene', '成员'],
] as const)('a double tap closes the page that is open in %s, and leads no further', async (scene, page) => {
  const player = await arriveGrown();
  const { CommonData } = await import('../src/core/CommonData');
  CommonData.onNewShowNextScene(scene);
  await player.arrivesIn(scene);
  await player.wait(1);
  await player.tap(page);
  await player.wait(1);
  await player.tapsOn(findBack(player.node('Canvas'))!, 2, 0.3);
  await player.wait(2);
  expect(player.scene).toBe(scene);
  await player.tap(findBack(player.node('Canvas'))!);
  await player.arrivesIn(HOME);
});
