/*
 * Checks how nodes convert points, sort children, call listeners and resolve paths, on trees that
 * are never shown, so no component step runs. Each test builds its own tree and works through the
 * public members of `Node`, most of it with a helper that sets fields before joining a parent.
 */
import { expect, test } from 'vitest';
import { Node } from './node';

function node(name: string, fields: Partial<Node>, parent?: Node): Node {
  const made = Object.assign(new Node(name), fields);
  parent?.add(made);
  return made;
}

/**
 * The cosine of 90 degrees does not come out as exactly 0, hence the rounding to thousandths;
 * adding 0 turns -0 into 0, which `toEqual` tells apart.
 */
const rounded = ({ x, y }: { x: number; y: number }): number[] =>
  [x, y].map((v) => Math.round(v * 1000) / 1000 + 0);

test('points convert through mirrored, scaled and rotated parents, and at once after a move', () => {
  const scene = new Node('scene');
  const canvas = node('Canvas', { x: 480, y: 320, width: 960, height: 640 }, scene);
  const mirrored = node('mirrored', { x: 100, scaleX: -2, scaleY: 1 }, canvas);
  const turned = node(
    'turned',
    { x: 10, y: 20, angle: 90, width: 40, height: 20, anchorX: 0, anchorY: 1 },
    mirrored,
  );
  // 5 to the right of the turned node's anchor lies 5 above it; the mirror turns its place to the left.
  expect(rounded(turned.toWorld(5, 0))).toEqual([480 + 100 - 20, 320 + 20 + 5]);
  expect(rounded(turned.fromWorld(560, 345))).toEqual([5, 0]);
  expect(rounded(turned.cornerToWorld(0, 20))).toEqual([560, 340]);
  expect(rounded(turned.cornerFromWorld(560, 340))).toEqual([0, 20]);
  // The quarter turn takes (3, 4) to (-4, 3), which lies at (6, 23) in the mirrored node; its
  // scale of -2 makes that -12 across.
  expect(rounded(node('below', { x: 3, y: 4 }, turned).toWorld())).toEqual([480 + 100 - 12, 320 + 20 + 3]);
  canvas.x = 0;
  expect(rounded(turned.toWorld(5, 0))).toEqual([80, 345]);
  expect([turned.box.width, turned.box.height].map(Math.round)).toEqual([20, 40]);
});

test('a draw order sorts the children, equals stay as they were, and an index past the end means last', () => {
  const parent = new Node();
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map((name) => node(name, {}, parent)) as [Node, Node, Node, Node];
  const names = (): string => parent.children.map((child) => child.name).join('');
  a.order = 100000;
  expect(names()).toBe('bcda');
  // Index 99 is cut to the end, giving cdab, but the sort then puts b back before a, whose order
  // is 100000.
  b.index = 99;
  expect(names()).toBe('cdba');
  d.order = -1;
  expect(names()).toBe('dcba');
  c.remove();
  expect(names()).toBe('dba');
  expect(c.exists).toBe(true);
});

test('who listens no more hears nothing, not even the rest of an event that has begun', () => {
  const ear = new Node();
  const heard: string[] = [];
  const hear = (): void => void heard.push('heard');
  // `emit` has picked both listeners before the first runs; it looks each up again before calling
  // it, so `hear` is skipped.
  ear.on('call', () => {
    heard.push('first');
    ear.off('call', hear);
  });
  ear.on('call', hear);
  expect([ear.emit('call'), ear.emit('other'), heard]).toEqual([true, false, ['first']]);
});

test('paths reach through hidden nodes and names with blanks and digits', () => {
  const root = new Node('scene');
  const view = node('New ScrollView', { active: false }, node('Canvas', {}, root));
  const one = node('1', {}, view);
  expect(root.at('Canvas/New ScrollView/1')).toBe(one);
  expect(one.path).toBe('Canvas/New ScrollView/1');
  expect(root.find('Canvas/nothing/1')).toBeNull();
  expect(() => root.at('Canvas/nothing')).toThrow('"Canvas/nothing"');
  // The walk up from `one` meets `view` before anything is detached, so the tree stays whole.
  expect(() => one.add(view)).toThrow('below itself');
});
