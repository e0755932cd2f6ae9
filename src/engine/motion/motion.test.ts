import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { step } from '../frame';
import { logTo } from '../log';
import { endScene, show } from '../tree/life';
import { Node } from '../tree/node';
import { animate, stopMotions } from './motion';
import { action, along, by, forever, parallel, repeat, sequence, to, wait } from './moves';

let scene: Node;
let node: Node;

beforeEach(() => {
  scene = new Node('scene');
  show(scene);
  node = new Node('node');
  scene.add(node);
});

afterEach(() => endScene(scene));

function run(seconds: number): void {
  for (let left = seconds; left > 1e-6; left -= 0.05) step(0.05);
}

test('moves by amounts add up while they run together, and end on whole places', () => {
  animate(node, by(1, { x: 300 }));
  run(0.3);
  animate(node, by(0.25, { y: 100 }, 'sineOut'), by(0.25, { y: -100 }, 'backOut'));
  animate(node, by(0.5, { x: -30, y: 7 }, 'quartInOut'));
  run(0.2);
  expect(node.x).toBeCloseTo(150 - 30 * 8 * 0.4 ** 4);
  run(1);
  expect([node.x, node.y]).toEqual([270, 7]);
});

test('fields reach their values, colours too, and those of any object', () => {
  const camera = { zoom: 1 };
  animate(node, to(0.4, { scale: 3, color: '#ff0080' }));
  animate(camera, to(0.2, { zoom: 2 }));
  run(0.2);
  expect([node.scaleY, node.color, camera.zoom]).toEqual([2, '#ff80c0', 2]);
  run(0.2);
  expect([node.scaleX, node.color]).toEqual([3, '#ff0080']);
});

test('an opacity keeps to its range, also when an ease goes past the end', () => {
  node.opacity = 100;
  animate(node, to(0.4, { opacity: 255 }, 'backOut'), by(0.2, { opacity: -300 }), by(0.2, { opacity: 50 }));
  const seen = Array.from({ length: 16 }, () => {
    run(0.05);
    return node.opacity;
  });
  expect([Math.max(...seen), Math.min(...seen), node.opacity]).toEqual([255, 0, 50]);
});

test('steps follow each other without losing time, whatever the frames', () => {
  const moments: string[] = [];
  const tell = (what: string) => () => void moments.push(what);
  animate(
    node,
    repeat(2, wait(0.13), tell('round')),
    parallel(wait(0.3), sequence(wait(0.1), tell('inner')), tell('first')),
    tell('end'),
    wait(0.1),
    tell('never'),
  );
  step(0.25);
  expect(moments).toEqual(['round']);
  step(0.02);
  expect(moments).toEqual(['round', 'round', 'first']);
  step(0.29);
  expect(moments).toEqual(['round', 'round', 'first', 'inner', 'end']);
});

test.each([0, -2, Number.NaN])('a length of %d ends, calls back and lets the frame end', async (length) => {
  const end = vi.fn();
  animate(node, forever(wait(length)));
  await Promise.all([animate(node, to(length, { x: 5 }), by(length, { x: 2 }), end), step(0.01)]);
  expect(node.x).toBe(7);
  expect(end).toHaveBeenCalledTimes(1);
});

test('a motion pauses while its node is hidden and ends with it', () => {
  const end = vi.fn();
  animate(node, to(0.2, { x: 10 }), end);
  run(0.1);
  node.active = false;
  run(1);
  expect(node.x).toBe(5);
  node.active = true;
  run(0.05);
  expect(node.x).toBeCloseTo(7.5);
  node.destroy();
  run(1);
  expect(end).not.toHaveBeenCalled();
});

test('a stopped motion does nothing more, also when one of its own steps stops it', () => {
  const after = vi.fn();
  animate(node, to(1, { x: 10 }), after);
  animate(node, wait(0.5), () => stopMotions(node), after).then(after);
  run(2);
  expect(node.x).toBeCloseTo(5);
  expect(after).not.toHaveBeenCalled();
});

test('an error ends its own motion only', () => {
  const error = vi.fn();
  logTo({ info() {}, error });
  animate(node, () => {
    throw new Error('broken');
  });
  animate(node, to(0.1, { x: 10 }));
  run(0.1);
  expect(node.x).toBe(10);
  expect(error.mock.calls).toEqual([['node: a motion failed', new Error('broken')]]);
});

test('curves and motions of your own follow their ease and end exactly', () => {
  const seen: number[] = [];
  const watch = action(
    0.2,
    ({ x }) =>
      (progress) =>
        seen.push(x + progress),
    'quadIn',
  );
  animate(
    node,
    along(0.2, [
      { x: 50, y: 200 },
      { x: 100, y: 0 },
    ]),
    watch,
  );
  run(0.1);
  expect([node.x, node.y]).toEqual([50, 100]);
  run(0.3);
  expect([node.x, node.y]).toEqual([100, 0]);
  expect(seen.map((value) => Math.round(value * 1e4) / 1e4)).toEqual([100, 100.0625, 100.25, 100.5625, 101]);
});

// A field that cannot change little by little is an error of the compiler.
void [
  // @ts-expect-error a name is no colour
  () => animate(node, to(1, { name: 'x' })),
  // @ts-expect-error nodes have no progress
  () => animate(node, parallel(to(1, { progress: 1 }))),
];
