/*
 * Plays encounters on the war map against the sandbox world: a fight between two visitors, a team
 * driven out of its mine, and monsters that are already beaten. Visitors who are to meet share one
 * world, though each has a player of his own. The tests prepare the state directly in that world,
 * act through taps or requests, and then wait for the texts that the game shows.
 */
import { expect, test } from 'vitest';
import { isSolid, sitesOf } from '../../../sandbox/features/ground-sites';
import { join } from '../../../sandbox/features/memberships';
import { enterGame } from '../../../sandbox/line';
import type { Player as Tribe } from '../../../sandbox/state';
import type { World } from '../../../sandbox/world';
import { arriveAtLogin, logIn } from '../../../test/arrive-home';
import { arriveOnGround } from '../../../test/arrive-on-ground';
import type { Player } from '../../../test/play';
import type { LegionMap } from './map/LegionMap';
import { neighboursOf } from './map/neighbours';
import { Thing } from './records';

interface Tile {
  x: number;
  y: number;
}

/** Somebody on the war map. */
interface Visitor {
  player: Player;
  tribe: Tribe;
  map: LegionMap;
}

/** Brings somebody of a legion to a tile of a legion's ground. */
async function arrive(account: string, legion: number, ground: number, tile: Tile, world?: World) {
  const player = await arriveAtLogin({ world });
  // The legion and the ground are places in this list, counted from 0, whereas the journey stores
  // the legion's id.
  const { legions } = player.world.state;
  const tribe = player.world.settle(account, 'secret1', account);
  tribe.person.Level = 30;
  join(player.world.state, legions[legion]!, tribe.id);
  // Set before the login, so that the map opens with him already on this tile.
  Object.assign(tribe.journey, tile, { ground: legions[ground]!.id });
  await logIn(player, account, 'secret1');
  await player.tap('Canvas/thirdBG/start');
  await player.arrivesIn('Home_tribal_scene');
  await player.opens('NewLegionGround');
  await player.until('the figure', () => player.isShown('Canvas/map/putlayer/figure'));
  await player.wait(1);
  return { player, tribe, map: player.component<LegionMap>('Canvas/map', 'LegionMap') };
}

/**
 * Takes the place from the map itself, so the tap hits the tile wherever the map has been moved
 * to.
 */
async function tapTile({ player, map }: Visitor, { x, y }: Tile): Promise<void> {
  const place = map.getNodeInMapPos({ x, y });
  const at = map.node.toWorld(place.x, place.y);
  await player.tapAt(at.x, at.y);
}

const GATE = { x: 2, y: 17 };

test('who is beaten, at home or abroad, sees himself at his own city and reads why', async () => {
  // Ground 0 belongs to the weak one's own legion, ground 2 to neither of the two.
  for (const ground of [0, 2]) {
    const tile = { x: 9, y: 9 };
    const weak = await arrive('stone1', 0, ground, tile);
    const [beside] = neighboursOf(tile);
    const strong = await arrive('stone2', 1, ground, beside!, weak.player.world);
    // Makes the attacker's win certain, whatever monsters the accounts start with.
    for (const pet of strong.tribe.monsters.items) pet.CE = 1e6;
    await weak.player.wait(5);
    // This leaves a text on the screen that must be gone once he is back at his city.
    await tapTile(weak, beside!);
    await weak.player.sees('敌人的阵容无法查看');
    await tapTile(strong, tile);
    await strong.player.sees('进攻');
    await strong.player.wait(0.5);
    await strong.player.tap('进攻');
    // Kept to prove that the view moves with him, and not just his position.
    const view = weak.map.node.x;
    await weak.player.sees('您被赶回了主城');
    expect(weak.map._playerPos).toEqual(GATE);
    expect(weak.map.node.x).not.toBe(view);
    // What he has looked at is out of reach.
    expect(weak.player.texts()).not.toContain('敌人的阵容无法查看');
    await weak.player.wait(1);
    // He sees what stands around his own city, and can go on.
    const { Items } = weak.map._data!;
    expect(Items.filter(({ Type, NickName }) => Type === Thing.camp && !NickName)[0]?.AbbName).toBe('山谷');
    // One tile further than the gate in both directions; arriving there proves that the map still
    // takes taps after the defeat.
    await tapTile(weak, { x: 3, y: 18 });
    await weak.player.wait(1);
    expect(weak.map._playerPos).toEqual({ x: 3, y: 18 });
    expect(weak.player.texts()).not.toContain('您被赶回了主城');
  }
});

test('a team that others have driven out of its mine shows as back', async () => {
  const player = await arriveOnGround();
  const { world } = player;
  const [site] = sitesOf(1).filter(({ type, kind }) => type === Thing.mine && kind === 1);
  const { things } = player.component<LegionMap>('Canvas/map', 'LegionMap');
  // Opens what the map tells about the mine without a walk to it.
  things.tellAbout(site!);
  await player.wait(0.5);
  await player.tap('采集');
  await player.sees('一键编队');
  await player.wait(0.5);
  await player.tap('一键编队');
  await player.wait(1);
  await player.tap('派遣采集');
  await player.sees('召回队伍');

  const enemy = world.settle('stone2', 'secret1', 'stone2');
  join(world.state, world.state.legions[1]!, enemy.id);
  // The enemy has to stand beside the mine, on a tile that can be entered.
  const gate = neighboursOf(site!).find((tile) => !isSolid(tile));
  Object.assign(enemy.journey, gate, { ground: 1 });
  for (const pet of enemy.monsters.items) pet.CE = 1e6;
  // The enemy has no screen here: he enters the game over a bare line and attacks with a single
  // request.
  const line = await enterGame(world, 'stone2', 'secret1');
  expect(await line.ask(2213, { X: site!.x, Y: site!.y })).toMatchObject({ Result: 1 });
  await player.sees('派遣采集', 6);
  // A time such as 12:34 would mean that a team is still listed as away.
  expect(player.texts(player.node('Canvas/btUI_scene')).join()).not.toMatch(/\d\d:\d\d/);
});

test('monsters that somebody else has beaten are gone for who still looks at them, and others are not', async () => {
  const player = await arriveOnGround();
  const { state } = player.world;
  const map = player.component<LegionMap>('Canvas/map', 'LegionMap');
  // Only player and map matter to tapTile; the tribe completes the type.
  const visitor = { player, tribe: state.players[0]!, map };
  await player.wait(1);
  // Relies on monsters next to the start; without them the first tap already fails.
  const monsters = neighboursOf(map._playerPos).find(
    (tile) => map.things.itemOn(tile)?.Type === Thing.monster,
  )!;
  const attack = async () => {
    await tapTile(visitor, monsters);
    await player.until('the monsters', () => player.isShown('Canvas/fightLayer'));
    await player.wait(0.5);
  };
  await attack();
  player.world.refuse(2187, '怪兽们需要休息');
  await player.tap('进攻');
  await player.sees('怪兽们需要休息');
  // Leaves time for the popup to close, which it must not do after this kind of refusal.
  await player.wait(2);
  expect(player.isShown('Canvas/fightLayer')).toBe(true);

  const back = state.grounds[state.legions[0]!.id]!.back;
  // The key is "x,y" and the time is in seconds, hence the division by 1000. Lying 1000 seconds
  // ahead, it keeps the monsters away for the rest of the test.
  back[`${monsters.x},${monsters.y}`] = player.host.now() / 1000 + 1000;
  // The popup is still the one opened before, so what it shows is now out of date.
  await player.tap('进攻');
  await player.sees('这里什么也没有');
  await player.until('the end of the popup', () => !player.isShown('Canvas/fightLayer'));
});
