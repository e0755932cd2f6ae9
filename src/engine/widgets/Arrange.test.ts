import { afterEach, beforeAll, expect, test } from 'vitest';
import { step } from '../frame';
import { fitScreen } from '../screen';
import { show } from '../tree/life';
import { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { Align } from './Align';
import { Arrange } from './Arrange';

const scene = scenes.running;

function sized(width: number, height: number, ...children: Node[]): Node {
  const node = Object.assign(new Node(), { width, height });
  for (const child of children) node.add(child);
  return node;
}

const places = (node: Node): number[][] => node.children.map(({ x, y }) => [x, y]);

beforeAll(() => show(scene));
afterEach(() => {
  fitScreen(960, 640);
  scene.destroyChildren();
});

test('children lie in a row, a column or in lines, without the hidden ones', () => {
  const node = sized(100, 100, sized(40, 20), sized(99, 99), sized(30, 40), sized(20, 20));
  node.children[1]!.active = false;
  const fields = { gapX: 10, gapY: 5, padding: 5 };
  const arrange = node.attach(Arrange, fields);
  scene.add(node);
  step(0.1);
  expect(places(node)).toEqual([
    [-25, 0],
    [0, 0],
    [20, 0],
    [55, 0],
  ]);
  arrange.as = 'grid';
  arrange.arrange();
  expect(places(node)).toEqual([
    [-25, 35],
    [0, 0],
    [20, 25],
    [-35, -10],
  ]);
  arrange.as = 'column';
  arrange.arrange();
  expect(places(node)).toEqual([
    [-25, 35],
    [0, 0],
    [20, 0],
    [-35, -35],
  ]);
  Object.assign(arrange, { fits: true, gapY: 10 }).arrange();
  expect([node.width, node.height]).toEqual([100, 110]);
});

test('a node that fits its children takes those around it along', () => {
  const inner = sized(0, 20, sized(30, 20), sized(30, 20));
  const outer = sized(0, 20, inner, sized(10, 20));
  for (const node of [outer, inner]) node.attach(Arrange, { fits: true });
  scene.add(outer);
  step(0.1);
  expect([outer.width, inner.width, ...places(outer)]).toEqual([70, 60, [-5, 0], [30, 0]]);
  inner.children[0]!.active = false;
  step(0.1);
  expect([outer.width, inner.width]).toEqual([40, 30]);
});

test('the canvas fills the screen around its centre, and what lies in it keeps to the edges', () => {
  const corner = sized(60, 40);
  corner.scaleX = -2;
  const canvas = sized(0, 0, corner);
  canvas.attach(Align, { left: 0, right: 0, top: 0, bottom: 0 });
  corner.attach(Align, { right: 10, top: 20 });
  scene.add(canvas);
  const box = { x: 830, y: 580, width: 120, height: 40 };
  expect([canvas.width, canvas.height, canvas.toWorld()]).toEqual([960, 640, { x: 480, y: 320 }]);
  expect(corner.worldBox).toEqual(box);
  fitScreen(1280, 640);
  expect([canvas.width, canvas.toWorld().x]).toEqual([1280, 640]);
  expect(corner.worldBox).toEqual({ ...box, x: 1150 });
});

test('a panel in a moved parent can go by the edges of the screen', () => {
  const panel = sized(10, 10);
  const parent = sized(50, 50, panel);
  const canvas = sized(960, 640, parent);
  parent.moveTo(200, 100);
  parent.scale = 2;
  panel.attach(Align, { to: 'screen', left: 0, right: 0, top: 0, bottom: 0 });
  scene.add(canvas);
  expect(panel.worldBox).toEqual({ x: 0, y: 0, width: 960, height: 640 });
});

test('whoever waits for the next frame finds the children in their places', () => {
  const node = sized(100, 100, sized(40, 20), sized(30, 20));
  const arrange = node.attach(Arrange);
  scene.add(node);
  let found = 0;
  arrange.after(0, () => {
    found = node.children[1]!.x;
  });
  step(0.1);
  expect(found).toBe(5);
});
