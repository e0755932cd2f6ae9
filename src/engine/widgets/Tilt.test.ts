import { afterEach, beforeAll, expect, test } from 'vitest';
import { nodesUnder } from '../touch/hits';
import { show } from '../tree/life';
import { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { Tilt } from './Tilt';

const scene = scenes.running;

beforeAll(() => show(scene));
afterEach(() => scene.destroyChildren());

/** A window of 960 × 640 whose middle is at (480, 320), onto a board with one tile at (0, 300). */
function board() {
  const window = Object.assign(new Node('window'), { x: 480, y: 320, width: 960, height: 640 });
  const tile = Object.assign(new Node('tile'), { y: 300, width: 100, height: 100 });
  tile.on('touchStart', () => {});
  window.add(tile);
  scene.add(window);
  return { tile, tilt: window.attach(Tilt, { angle: 60, distance: 1000 }) };
}

test('what lies further up looks smaller and flatter, and is touched where it is seen', () => {
  const { tile, tilt } = board();
  const middle = tile.toScreen();
  const size = 1000 / (1000 + 300 * Math.sin(Math.PI / 3));
  expect(middle.x).toBeCloseTo(480);
  expect(middle.y).toBeCloseTo(320 + 300 * size * 0.5);
  expect(tile.toScreen(50).x).toBeCloseTo(480 + 50 * size);
  expect(tile.toWorld()).toEqual({ x: 480, y: 620 });
  expect(nodesUnder(scene, middle.x, middle.y)).toEqual([tile]);
  expect(nodesUnder(scene, 480, 620)).toEqual([]);

  tilt.lookAt(0, 300);
  expect(tile.toScreen()).toEqual({ x: 480, y: 320 });
  const corner = tile.toScreen(50, -50);
  const back = tile.fromScreen(corner.x, corner.y);
  expect([back.x, back.y]).toEqual([expect.closeTo(50), expect.closeTo(-50)]);

  tilt.enabled = false;
  expect(tile.toScreen()).toEqual({ x: 480, y: 620 });
});

test('beyond the horizon there is nothing to touch', () => {
  const { tile, tilt } = board();
  tilt.distance = 300;
  expect(nodesUnder(scene, 480, 600)).toEqual([]);
  expect(tile.fromScreen(480, 600).y).toBeGreaterThan(1e6);
});
