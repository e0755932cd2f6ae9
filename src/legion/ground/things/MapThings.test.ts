import { beforeEach, expect, test } from 'vitest';
import { join, legionsAround } from '../../../../sandbox/features/memberships';
import { playerRecord } from '../../../../sandbox/features/person';
import { successText } from '../../../../sandbox/protocol';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { LegionMap } from '../map/LegionMap';
import { Side, type SkirmishReply, Thing, type WarMapItem, type WarMapState } from '../records';

const NOW = Date.UTC(2027, 0, 1, 12) / 1000;
const OWN = { X: 10, Y: 10 };

let player: Player;
let tribe: Tribe;
let map: LegionMap;

const thing = (X: number, Y: number, Type: number, more: Partial<WarMapItem> = {}): WarMapItem => ({
  ...{ X, Y, Type, TypeId: 1, State: Side.neutral, Level: 12, NickName: '', AbbName: 'Vale' },
  ...{ HpPercent: 60, AdvenId: 1, Product: 900, Speed: 300 },
  ...more,
});

/** What the server answers to the next question for the map. */
const plan = (Items: WarMapItem[], more: Partial<WarMapState> = {}) => {
  const { NickName } = tribe.person;
  const Player = playerRecord(tribe, NOW);
  const state = { ...OWN, Items, UserHp: 100, AbbName: 'Vale', NickName, Player, ...more };
  player.world.damage(2179, successText(2179, state));
};

const look = async (Items: WarMapItem[], more?: Partial<WarMapState>) => {
  plan(Items, more);
  map.refresh();
  await player.wait(0.1);
};

const nodeOn = ({ X, Y }: Pick<WarMapItem, 'X' | 'Y'>) =>
  player.node('Canvas/map/putlayer').find(`${1000 * X + Y}`);
const textsOn = (item: WarMapItem) => player.texts(nodeOn(item)!);
/** Steps, and whatever else is asked about tiles. */
const asked = () =>
  player.world.requests.filter(({ ActionId }) => ActionId >= 2180 && ActionId <= 2213 && ActionId !== 2197);

const tapTile = async ({ X, Y }: Pick<WarMapItem, 'X' | 'Y'>) => {
  const { x, y } = map.getNodeInMapPos({ x: X, y: Y });
  const place = player.node('Canvas/map').toWorld(x, y);
  await player.tapAt(place.x, place.y);
};

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players.find(({ person }) => person.NickName === '小石头')!;
  join(state, legionsAround({ state, player: tribe })[0]!, tribe.id);
  plan([]);
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.onNewShowNextScene('NewLegionGround');
  await player.arrivesIn('NewLegionGround');
  map = player.component<LegionMap>('Canvas/map', 'LegionMap');
  await player.until('the map', () => map._data !== null);
  // The fog lifts.
  await player.wait(1);
});

test('things get a new look when they are others than before, and keep it while only numbers change', async () => {
  const rival = thing(11, 10, Thing.player, { NickName: '灰熊', State: Side.enemy });
  const changes: [Partial<WarMapItem>, boolean][] = [
    [{ HpPercent: 10, Level: 40 }, true],
    [{ State: Side.own }, false],
    [{ NickName: '野猪' }, false],
    [{ AbbName: 'WWW' }, false],
    [{ Type: Thing.camp }, false],
  ];
  for (const [change, stays] of changes) {
    await look([rival]);
    const node = nodeOn(rival);
    expect(textsOn(rival)).toEqual(expect.arrayContaining(['[Vale]灰熊', '60%']));
    await look([{ ...rival, ...change }, thing(11, 10, Thing.box)]);
    expect(nodeOn(rival) === node, JSON.stringify(change)).toBe(stays);
    expect(node!.exists).toBe(stays);
    if (change.HpPercent) expect(textsOn(rival)).toContain(`${change.HpPercent}%`);
    await look([]);
    expect(nodeOn(rival)).toBeNull();
  }
});

test('a boss past counting is badly hurt, and a camp without a name is a camp', async () => {
  const boss = (X: number, HpPercent: number) => thing(X, 9, Thing.boss, { TypeId: 10001, HpPercent });
  const camp = thing(9, 10, Thing.camp);
  const wild = thing(9, 11, Thing.camp, { AbbName: '' });
  await look([boss(8, 20), boss(11, 19), camp, wild]);
  expect(textsOn(boss(8, 20))).toEqual(['20%']);
  expect(textsOn(boss(11, 19))).toEqual(['重伤']);
  expect(textsOn(camp)).toEqual(['[Vale]营地']);
  expect(textsOn(wild)).toEqual(['营地']);
});

test('the figure is out of sight while a camp stands around it', async () => {
  const own = thing(OWN.X, OWN.Y, Thing.player, { NickName: tribe.person.NickName });
  const seen: boolean[] = [];
  for (const items of [[own], [thing(OWN.X, OWN.Y, Thing.camp)], [own]]) {
    await look(items);
    seen.push(map.figure.node.active);
  }
  expect(seen).toEqual([true, false, true]);
  expect(textsOn(own)).toEqual([]);
});

test('players see their figure above all things, and what they look at', async () => {
  const [near, far] = [thing(11, 10, Thing.camp), thing(3, 17, Thing.camp)];
  await look([near, far]);
  const { children } = player.node('Canvas/map/putlayer');
  expect(children.indexOf(map.figure.node)).toBeGreaterThan(children.indexOf(nodeOn(near)!));
  const areShown = () => [near, far].map((camp) => nodeOn(camp)!.active);
  expect(areShown()).toEqual([true, false]);
  await player.drag(map.marks.node.children[0]!, 900, 600);
  expect(areShown()).toEqual([false, true]);
});

test('a tap next to the figure works on a thing, one from afar only tells about it', async () => {
  const cases: [item: Partial<WarMapItem>, near: number | null, far: number | null][] = [
    [{ Type: Thing.monster, TypeId: 10001 }, 2186, null],
    [{ Type: Thing.box, TypeId: 1 }, 2189, null],
    [{ Type: Thing.box, TypeId: 2 }, 2188, null],
    [{ Type: Thing.box, TypeId: 9 }, null, null],
    [{ Type: Thing.camp }, 2191, 2191],
    [{ Type: Thing.player, NickName: '灰熊' }, 2191, 2191],
    [{ Type: Thing.portal }, 2206, null],
  ];
  // After a refusal the map is looked at anew, and the figure is to stay where it is.
  Object.assign(tribe.journey, { x: OWN.X, y: OWN.Y });
  for (const [item, near, far] of cases) {
    for (const [x, y, action] of [
      [1, 0, near],
      [0, 2, far],
    ] as const) {
      const there = thing(OWN.X + x, OWN.Y + y, Thing.box, item);
      await look([there]);
      if (action) player.world.refuse(action, '服务器繁忙');
      const before = asked().length;
      await tapTile(there);
      await player.wait(0.2);
      const sent = asked()
        .slice(before)
        .map(({ ActionId }) => ActionId);
      expect(sent, JSON.stringify([item, y])).toEqual(action ? [action] : []);
      const isTooFar = player.texts().includes('走到旁边再点它');
      expect(isTooFar, JSON.stringify([item, y])).toBe(y > 0 && near !== null && far === null);
      if (isTooFar) await player.wait(1.5);
    }
  }
});

const fight = async (rival: WarMapItem, end: SkirmishReply) => {
  await look([rival]);
  player.world.damage(2213, successText(2213, end));
  await player.during(map.requests.ask(2213, { x: rival.X, y: rival.Y }));
};

test('until a fight has ended nothing else happens; who wins takes the place', async () => {
  const rival = thing(OWN.X + 1, OWN.Y, Thing.player, { NickName: '灰熊' });
  const place = { X: rival.X, Y: rival.Y };
  await fight(rival, { Result: 1, ...place });
  expect([nodeOn(rival)!.active, map.figure.node.active]).toEqual([false, false]);
  const before = asked().length;
  await tapTile({ X: OWN.X - 1, Y: OWN.Y });
  // It was asked before the fight, or tells what players are still to see.
  await look([rival, thing(OWN.X - 1, OWN.Y, Thing.camp)]);
  expect(nodeOn({ X: OWN.X - 1, Y: OWN.Y })).toBeNull();
  expect(asked()).toHaveLength(before);
  plan([], place);
  await player.until('the end of the fight', () => !map.things.isFighting);
  expect(nodeOn(rival)).toBeNull();
  await player.wait(0.7);
  expect(map.figure.node).toMatchObject({ active: true, ...map.getNodeInMapPos({ x: rival.X, y: rival.Y }) });
});

test('who loses a fight is sent where the server says, and the other one stays', async () => {
  const rival = thing(OWN.X + 1, OWN.Y, Thing.player, { NickName: '灰熊' });
  await fight(rival, { Result: 0, X: 8, Y: 12 });
  await player.until('the end of the fight', () => !map.things.isFighting);
  await player.wait(0.1);
  expect(nodeOn(rival)!.active).toBe(true);
  expect(map.figure.node).toMatchObject({ active: true, ...map.getNodeInMapPos({ x: 8, y: 12 }) });
});

test.each([
  ['the scene', () => player.opens('Home_tribal_scene')],
  ['for the city', async () => map.leave()],
])('whoever has left %s sees elsewhere what a chest has held', async (_place, leave) => {
  const chest = thing(OWN.X + 1, OWN.Y, Thing.box, { TypeId: 2 });
  await look([chest]);
  const Player = playerRecord(tribe, NOW);
  player.world.damage(2188, successText(2188, { GetGoods: [{ Id: 10004, Count: 777 }], Player }));
  player.world.delay = 2;
  await tapTile(chest);
  player.world.delay = 0;
  await leave();
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('a chest opens before it disappears, and only once', async () => {
  const chest = thing(OWN.X + 1, OWN.Y, Thing.box, { TypeId: 2 });
  await look([chest]);
  const Player = playerRecord(tribe, NOW);
  player.world.damage(2188, successText(2188, { GetGoods: [], Player }));
  const before = asked().length;
  await tapTile(chest);
  await tapTile(chest);
  await player.wait(0.2);
  const node = nodeOn(chest)!;
  await look([]);
  await tapTile(chest);
  expect(node.exists).toBe(true);
  await player.until('its end', () => !node.exists);
  expect(map.things.itemOn({ x: chest.X, y: chest.Y })).toBeNull();
  expect(asked().length - before).toBe(1);
});
