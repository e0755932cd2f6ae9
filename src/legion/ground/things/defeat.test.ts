import { expect, test } from 'vitest';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { LegionMap } from '../map/LegionMap';
import { neighboursOf } from '../map/neighbours';
import { Thing } from '../records';

test('who loses a fight is told so', async () => {
  const player = await arriveOnGround();
  await player.wait(1);
  const map = player.component<LegionMap>('Canvas/map', 'LegionMap');
  const { campaign, monsters } = player.world.state.players[0]!;
  for (const { Id } of monsters.items) campaign.wounds[Id] = 0.8;
  const enemy = neighboursOf(map._playerPos).find((tile) => map.things.itemOn(tile)?.Type === Thing.monster)!;
  const place = map.getNodeInMapPos(enemy);
  const at = map.node.toWorld(place.x, place.y);
  await player.tapAt(at.x, at.y);
  await player.until('the monsters', () => player.isShown('Canvas/fightLayer'));
  await player.tap('进攻');
  await player.sees('战斗失败');
  expect(map.things.isFighting).toBe(false);
});
