import { beforeEach, expect, test } from 'vitest';
import { successText } from '../../../../sandbox/protocol';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { Player } from '../../../../test/play';
import type { Point } from '../../../engine/tree/geometry';
import { Side, Thing, type WarMapItem } from '../records';
import type { LegionMap } from './LegionMap';

const MAP = 'Canvas/map';
const ARROW = 'Canvas/arrowToPlayer/content';

/** Where newcomers stand, and two free tiles beside it. */
const [START, RIGHT, LEFT] = [
  { x: 2, y: 17 },
  { x: 3, y: 18 },
  { x: 2, y: 18 },
];

let player: Player;
let map: LegionMap;

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const placeOfFigure = () => ({ x: map.figure.node.x, y: map.figure.node.y });

function seenAt(tile: Point): Point {
  const { x, y } = map.getNodeInMapPos(tile);
  return map.node.toWorld(x, y);
}

async function tapTile(tile: Point): Promise<void> {
  const { x, y } = seenAt(tile);
  await player.tapAt(x, y);
}

/** What the next look at the map tells, in place of what stands there. */
function plan(Items: Partial<WarMapItem>[], spot = START): void {
  const state = { ...map._data!, X: spot.x, Y: spot.y, Items };
  player.world.damage(2179, successText(2179, state));
}

beforeEach(async () => {
  player = await arriveOnGround();
  map = player.component<LegionMap>(MAP, 'LegionMap');
  // Nothing hides what is tapped.
  plan([]);
  map.refresh();
  await player.wait(0.6);
});

test('a place belongs to the first tile whose rectangle holds it, column by column and from below', () => {
  const { columns, rows } = map.tileLayer;
  const first = ({ x, y }: Point): Point | null => {
    for (let column = 0; column < columns; column += 1) {
      for (let row = rows - 1; row >= 0; row -= 1) {
        const box = map.tileLayer.boxOf({ x: column, y: row });
        const isIn = x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height;
        if (isIn) return { x: column, y: row };
      }
    }
    return null;
  };
  const { width, height } = map.tileLayer.size;
  const corner = map.tileLayer.boxOf({ x: 4, y: 7 });
  const places = [{ x: corner.x, y: corner.y }];
  for (let x = -width / 2 - 40; x < width / 2 + 60; x += 83) {
    for (let y = -height / 2 - 40; y < height / 2 + 60; y += 71) places.push({ x, y });
  }
  expect(places.filter((place) => first(place) === null).length).toBeGreaterThan(0);
  for (const place of places) expect(map.getTilePos(place), JSON.stringify(place)).toEqual(first(place));
});

test('the figure walks where the server lets it, looks there, and has the map asked for at the end', async () => {
  expect(map._playerPos).toEqual(START);
  const looks = asked(2179).length;
  await tapTile(RIGHT);
  expect(asked(2180).at(-1)).toMatchObject({ fields: { X: '3', Y: '18' } });
  // It is on its way: taps do nothing.
  await tapTile(LEFT);
  expect(asked(2180)).toHaveLength(1);
  expect(map.marks.tiles).toEqual([]);
  expect(map.figure.bone.animation).toBe('walk');
  await player.wait(0.6);
  expect(placeOfFigure()).toEqual(map.getNodeInMapPos(RIGHT));
  expect(map.marks.tiles).toHaveLength(6);
  expect(asked(2179)).toHaveLength(looks + 1);
  expect(map.figure.bone.node.scaleX).toBeGreaterThan(0);
  await tapTile(START);
  await player.wait(0.6);
  expect(map.figure.bone.node.scaleX).toBeLessThan(0);
  // A tap far away takes nobody anywhere.
  await tapTile({ x: 4, y: 17 });
  expect(asked(2180)).toHaveLength(2);
});

test('on a slow line one step is taken at a time, and no late state of the map sets the figure back', async () => {
  player.world.delay = 3;
  map.refresh();
  await player.wait(0.5);
  player.world.delay = 1;
  await tapTile(RIGHT);
  await tapTile(LEFT);
  await player.wait(1);
  expect(asked(2180)).toHaveLength(1);
  player.world.delay = 0;
  await player.wait(0.7);
  expect(map._playerPos).toEqual(RIGHT);
  const looks = asked(2179).length;
  // Now the old state comes. The figure stays, and the map is asked for again, as the end of the walk has wanted.
  await player.wait(1);
  expect(map._playerPos).toEqual(RIGHT);
  expect(placeOfFigure()).toEqual(map.getNodeInMapPos(RIGHT));
  expect(asked(2179)).toHaveLength(looks + 1);
});

test.each(['question', 'answer'])('a step whose %s gets lost leaves nobody stuck', async (lost) => {
  player.world.delay = 0.5;
  player.world.offline = lost === 'question';
  await tapTile(RIGHT);
  player.world.offline = true;
  await player.wait(1);
  Object.assign(player.world, { delay: 0, offline: false });
  await player.wait(6);
  await tapTile(RIGHT);
  await player.wait(0.6);
  expect(map._playerPos).toEqual(RIGHT);
  await tapTile(START);
  await player.wait(0.6);
  expect(map._playerPos).toEqual(START);
});

test('a drag moves the map and takes no step, and the arrow leads back', async () => {
  const { x, y } = seenAt(RIGHT);
  const mark = map.node.at('putlayer/marks/3,18');
  await player.drag(mark, -500, -100);
  expect(seenAt(RIGHT).x).toBeCloseTo(x - 500);
  expect(seenAt(RIGHT).y).toBeCloseTo(y - 100);
  expect(asked(2180)).toEqual([]);
  await player.tap(ARROW);
  await player.wait(0.1);
  expect(player.isShown(ARROW)).toBe(false);
  // It never shows what lies beyond the edges.
  await player.drag(mark, 900, 600);
  const { screen } = await import('#engine');
  expect(map.node.x).toBe((map.node.width - screen.width) / 2);
  await tapTile(RIGHT);
  expect(asked(2180)).toHaveLength(1);
});

test('a figure that disappears on its way has arrived all the same', async () => {
  map._IsSelf = true;
  map.movePlayer(RIGHT);
  await player.wait(0.2);
  plan([{ X: RIGHT.x, Y: RIGHT.y, Type: Thing.camp, State: Side.own }], RIGHT);
  map.refresh();
  await player.wait(0.1);
  expect(map.figure.node.active).toBe(false);
  plan([{ X: RIGHT.x, Y: RIGHT.y, Type: Thing.camp, State: Side.own }], RIGHT);
  await player.wait(0.6);
  expect(placeOfFigure()).toEqual(map.getNodeInMapPos(RIGHT));
  player.world.state.players[0]!.journey = { ...player.world.state.players[0]!.journey, ...RIGHT };
  await tapTile(START);
  await player.wait(0.6);
  expect(map.figure.node.active).toBe(true);
  expect(map._playerPos).toEqual(START);
  expect(map._IsSelf).toBe(false);
});

test('who goes back to the city comes out from among those whom he has joined there', async () => {
  map._IsSelf = true;
  map.movePlayer(START);
  await player.wait(0.7);
  expect(map.figure.node.active).toBe(false);
  await player.tap('回城');
  await player.wait(0.1);
  expect(map.figure.node.active).toBe(true);
});

test("the boss's place is free while he is away", async () => {
  const [stand, his] = [
    { x: 3, y: 5 },
    { x: 3, y: 4 },
  ];
  Object.assign(player.world.state.players[0]!.journey, stand);
  const boss = { X: 3, Y: 3, Type: Thing.boss, TypeId: 10001 };
  const { Sprite } = await import('#engine');
  const markOn = () => map.node.at('putlayer/marks/3,4', Sprite).image;
  plan([boss], stand);
  map.refresh();
  await player.wait(0.6);
  expect(markOn()).toBe('tileMap/grid3');
  player.world.damage(2194, successText(2194, { BossId: 10001, Items: [] }));
  await tapTile(his);
  expect(asked(2194).at(-1)).toMatchObject({ fields: { X: '3', Y: '3' } });
  expect(asked(2180)).toEqual([]);
  plan([], stand);
  map.refresh();
  await player.wait(0.6);
  expect(markOn()).toBe('tileMap/grid2');
  await tapTile(his);
  expect(asked(2180)).toHaveLength(1);
});

test('the map is asked for every five seconds, unless the player touches it', async () => {
  const looks = asked(2179).length;
  await tapTile(START);
  await player.wait(4);
  await tapTile(START);
  await player.wait(3.5);
  expect(asked(2179)).toHaveLength(looks);
  await player.wait(2);
  expect(asked(2179)).toHaveLength(looks + 1);
});
