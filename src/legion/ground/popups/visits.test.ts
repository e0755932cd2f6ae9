/*
 * Plays one long visit to the ground in the sandbox: a fight with monsters, a camp joined, and a
 * journey through the portal. Each stage starts from the state the one before has left, so their
 * order matters. The helper visit places the player beside a tile and taps it, and the test then
 * waits for windows to open or close.
 */
import { expect, test } from 'vitest';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { LegionMap } from '../map/LegionMap';
import { neighboursOf } from '../map/neighbours';
import { Side, Thing, type WarMapItem } from '../records';

test('a player beats monsters, joins a camp, and leaves for another ground', async () => {
  const player = await arriveOnGround();
  const map = player.component<LegionMap>('Canvas/map', 'LegionMap');
  const tribe = player.world.state.players[0]!;
  const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
  const isClosed = (panel: string) => () => !player.isShown(`Canvas/${panel}`);

  /** Taps what stands on a tile, from the tile beside it. */
  const visit = async (tile: { x: number; y: number }) => {
    // The starting tile has to be walkable and empty, so that nothing else is standing where the
    // player is put.
    const isOpen = (near: typeof tile) => map.isFree(near) && !map.things.itemOn(near);
    Object.assign(tribe.journey, neighboursOf(tile).find(isOpen), { camp: null });
    await player.wait(6);
    map.movePlayerToCenter();
    const place = map.getNodeInMapPos(tile);
    // Worked out only after the map is centred, since centring changes where the tile lies on the
    // screen.
    const { x, y } = map.node.toWorld(place.x, place.y);
    await player.tapAt(x, y);
  };
  const find = (isMeant: (item: WarMapItem) => boolean) => {
    const { X: x, Y: y } = map._data!.Items.find(isMeant)!;
    return { x, y };
  };

  const monsters = find(({ Type }) => Type === Thing.monster);
  await visit(monsters);
  await player.until('the monsters', () => player.isShown('Canvas/fightLayer'));
  // The slow answer keeps the first attack under way during the second tap, so just one request
  // 2187 may go out.
  player.world.delay = 1;
  await player.tap('进攻');
  await player.tap('进攻');
  await player.until('the fight', isClosed('fightLayer'));
  await player.until('its end', () => !map.things.isFighting);
  expect(asked(2187)).toHaveLength(1);
  player.world.delay = 0;

  await visit(find(({ Type, State }) => Type === Thing.camp && State === Side.own));
  await player.tap('加入营地');
  await player.until('the camp', isClosed('campInfoLayer'));
  await player.until('the figure to be in it', () => !map.figure.node.active);

  const portal = map.getObjectTilePos('chuansongmen')!;
  await visit(portal);
  await player.until('the portal', () => player.isShown('Canvas/portalLayer'));
  // The button's place is read while the window is open; the map is then dragged until the portal
  // lies at that point.
  const { x, y } = player.node('Canvas/portalLayer/box/list/scrollView/view/content/row/item/go').toWorld();
  await player.tap('Canvas/portalLayer/box/close');
  // Where it lies under the button of a legion, the second tap of the one that opens it leads nowhere.
  const place = map.getNodeInMapPos(portal);
  const from = map.node.toWorld(place.x, place.y);
  await player.drag('Canvas/map', x - from.x, y - from.y, 1);
  await player.wait(1);
  await player.tapAt(x, y);
  await player.wait(0.2);
  await player.tapAt(x, y);
  await player.wait(0.6);
  expect([player.isShown('Canvas/portalLayer'), asked(2207)]).toEqual([true, []]);
  await player.tapAt(x, y);
  await player.until('the other ground', isClosed('portalLayer'));
  // Request fields are text, so the GroupId is made a number before it is compared with the
  // ground.
  expect(tribe.journey.ground).toBe(Number(asked(2207)[0]!.fields.GroupId));
});
