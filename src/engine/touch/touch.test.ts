import { afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { advanceClock } from '../time/clock';
import { show } from '../tree/life';
import { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { HitArea } from '../widgets/HitArea';
import { Mask } from '../widgets/Mask';
import { touchCancel, touchEnd, touchMove, touchStart } from './fingers';
import { bringNews, isSecondTap } from './taps';
import { type Touch, type TouchKind, touchKinds } from './touch';

let heard: string[] = [];
const scene = scenes.running;

type Look = Partial<Pick<Node, 'x' | 'y' | 'width' | 'height' | 'scale' | 'angle' | 'opacity' | 'active'>>;

/** A node of 100 × 100 around (0, 0). */
function plain(name: string, look: Look = {}, ...children: Node[]): Node {
  const node = Object.assign(new Node(name), { width: 100, height: 100 }, look);
  for (const child of children) node.add(child);
  return node;
}

/** One that writes down what it hears, and answers as it is told. */
function ear(name: string, look: Look = {}, answer: (touch: Touch) => void = () => {}): Node {
  const node = plain(name, look);
  for (const kind of touchKinds) {
    node.on(kind, (touch) => {
      heard.push(`${name} ${kind.slice(5).toLowerCase()}`);
      answer(touch);
    });
  }
  return node;
}

function under(parent: Node, ...children: Node[]): Node {
  for (const child of children) parent.add(child);
  return parent;
}

function taken(): string[] {
  const all = heard;
  heard = [];
  return all;
}

const stop = (touch: Touch): void => touch.stop();
const letThrough = (touch: Touch): void => touch.letThrough();
const only =
  (...kinds: TouchKind[]) =>
  (touch: Touch): void => {
    if (kinds.includes(touch.kind)) touch.letThrough();
  };

function hitArea(node: Node, ...corners: [number, number][]): Node {
  node.attach(HitArea, { points: corners.map(([x, y]) => ({ x, y })) });
  return node;
}

function mask(node: Node): Node {
  node.attach(Mask);
  return node;
}

beforeAll(() => show(scene));
beforeEach(() => {
  taken();
  advanceClock(1);
});
afterEach(() => scene.destroyChildren());

test.each<[string, Node[], string[]]>([
  ['the later sibling lies above', [ear('a'), ear('b')], ['b']],
  ['a child lies above its parent, which hears too', [under(ear('a'), ear('b'))], ['b', 'a']],
  ['nodes that do not listen are not there', [ear('a'), plain('b')], ['a']],
  ['hidden nodes are not there', [ear('a'), ear('b', { active: false })], ['a']],
  ['transparent ones are', [ear('a'), ear('b', { opacity: 0 })], ['b']],
  ['flattened ones are not', [ear('a'), ear('b', { scale: 0 })], ['a']],
  ['a child may reach out of its parent', [under(ear('a', { x: 300 }), ear('b', { x: -300 }))], ['b', 'a']],
  ['a turned node is touched where it is seen', [ear('a'), ear('b', { x: 60, angle: 45 })], ['b']],
  ['beside a turned node is beside', [ear('a'), ear('b', { x: 60, y: 60, angle: 45 })], ['a']],
  [
    'a mask cuts off what reaches out of it',
    [ear('a'), under(mask(plain('m', { x: 100 })), ear('b', { x: -100 }))],
    ['a'],
  ],
  ['beside its shape a node is not there', [ear('a'), hitArea(ear('b'), [5, -50], [50, 50], [5, 50])], ['a']],
  ['on its shape it is', [ear('a'), hitArea(ear('b'), [-5, -50], [50, 0], [-5, 50])], ['b']],
  ['stopping spares the nodes above', [under(ear('a'), ear('b', {}, stop))], ['b']],
  [
    'letting through reaches other branches',
    [under(plain('c'), ear('a')), ear('b', {}, letThrough)],
    ['b', 'a'],
  ],
  ['and no further', [ear('a'), ear('b'), ear('c', {}, letThrough)], ['c', 'b']],
  ['a node above both hears once', [under(ear('p'), ear('a'), ear('b', {}, letThrough))], ['b', 'p', 'a']],
])('%s', (_, nodes, expected) => {
  under(scene, ...nodes);
  touchStart(1, 0, 0);
  touchEnd(1, 0, 0);
  expect(taken()).toEqual([
    ...expected.map((name) => `${name} start`),
    ...expected.map((name) => `${name} end`),
  ]);
});

test('the taker keeps the touch, and lifted elsewhere it ends with a cancel', () => {
  const moves: number[][] = [];
  const a = ear('a', {}, ({ dx, dy, startX, x }) => moves.push([dx, dy, startX, x]));
  under(scene, a, ear('b', { x: 200 }));
  touchStart(1, 10, 0);
  touchMove(1, 30, 5);
  touchMove(1, 200, 5);
  touchEnd(1, 200, 5);
  expect(taken()).toEqual(['a start', 'a move', 'a move', 'a cancel']);
  expect(moves).toEqual([
    [0, 0, 10, 10],
    [20, 5, 10, 30],
    [170, 0, 10, 200],
    [0, 0, 10, 200],
  ]);
});

test.each<[string, (touch: Touch) => void, string[]]>([
  ['a withheld end', only('touchStart', 'touchMove'), ['start', 'move', 'cancel']],
  ['a withheld move', only('touchStart', 'touchEnd'), ['start', 'end']],
  ['a withheld start', only('touchMove', 'touchEnd'), []],
])('what lies below gets only what was let through: %s', (_, answer, expected) => {
  under(scene, ear('a'), ear('b', {}, answer));
  touchStart(1, 0, 0);
  touchMove(1, 1, 0);
  touchEnd(1, 1, 0);
  expect(taken().filter((line) => line.startsWith('a'))).toEqual(expected.map((kind) => `a ${kind}`));
});

test('an event that the taker does not listen to goes the way of the last one', () => {
  const filter = plain('filter');
  const inside = ({ x }: Touch): boolean => x < 10;
  filter.on('touchStart', (touch) => inside(touch) && touch.letThrough());
  filter.on('touchMove', (touch) => inside(touch) && touch.letThrough());
  under(scene, ear('a'), filter);
  touchStart(1, 0, 0);
  touchEnd(1, 0, 0);
  expect(taken()).toEqual(['a start', 'a end']);
  touchStart(1, 0, 0);
  touchMove(1, 20, 0);
  touchEnd(1, 20, 0);
  expect(taken()).toEqual(['a start', 'a cancel']);
});

test.each<[string, (node: Node) => void, string[]]>([
  ['hidden', (node) => Object.assign(node, { active: false }), ['a cancel', 'p cancel']],
  ['removed', (node) => node.remove(), ['a cancel', 'p cancel']],
  ['destroyed', (node) => node.destroy(), ['p cancel']],
])('a taker that is %s ends the touch for all who heard it begin', (_, end, expected) => {
  const a = ear('a');
  under(scene, under(ear('p'), a));
  touchStart(1, 0, 0);
  taken();
  end(a);
  touchMove(1, 1, 0);
  touchMove(1, 2, 0);
  touchEnd(1, 2, 0);
  expect(taken()).toEqual(expected);
});

test('below an overlay that vanishes under the finger the touch goes on', () => {
  const overlay = ear('b', {}, letThrough);
  under(scene, ear('a'), overlay);
  touchStart(1, 0, 0);
  overlay.destroy();
  touchMove(1, 1, 0);
  touchEnd(1, 1, 0);
  expect(taken()).toEqual(['b start', 'a start', 'a move', 'a end']);
});

test('each finger has its own touch, and one whose end was lost begins anew', () => {
  under(scene, ear('a'), ear('b', { x: 200 }));
  touchStart(1, 0, 0);
  touchStart(2, 200, 0);
  touchEnd(1, 0, 0);
  touchStart(2, 200, 0);
  touchCancel(2);
  touchMove(2, 200, 0);
  expect(taken()).toEqual(['a start', 'b start', 'a end', 'b cancel', 'b start', 'b cancel']);
});

test('a second tap at once does nothing to what the first one has opened, though it can be dragged', () => {
  const popup = ear('popup', { x: 30, width: 200, active: false });
  const opener = ear('opener', {}, ({ kind }) => Object.assign(popup, { active: kind === 'touchEnd' }));
  under(scene, opener, popup, ear('neighbour', { x: 80 }));
  const tap = (x: number, end = x): string[] => {
    advanceClock(0.3);
    touchStart(1, x, 0);
    touchEnd(1, end, 0);
    return taken();
  };
  expect(tap(35)).toEqual(['neighbour start', 'neighbour end']);
  expect(tap(10)).toEqual(['opener start', 'opener end']);
  expect(tap(10)).toEqual(['popup start', 'popup cancel']);
  expect(tap(10)).toEqual(['popup start', 'popup end']);

  advanceClock(1);
  popup.active = false;
  expect(tap(10)).toEqual(['opener start', 'opener end']);
  expect(tap(10, 95)).toEqual(['popup start', 'popup end']);
});

test('whoever goes on tapping closes one box after the other, and does nothing to what lies below the last one', () => {
  /** It makes room for the next one. */
  const box = (name: string, next?: Node): Node => {
    const node = ear(name, { active: false }, ({ kind }) => {
      if (kind !== 'touchEnd') return;
      node.active = false;
      if (next) open(next);
    });
    return node;
  };
  const open = (node: Node): void => {
    node.active = true;
    bringNews(node);
  };
  const c = box('c');
  const b = box('b', c);
  const a = box('a', b);
  under(scene, ear('below'), c, b, a);
  open(a);
  const heard = Array.from({ length: 7 }, () => {
    advanceClock(0.35);
    touchStart(1, 0, 0);
    touchEnd(1, 0, 0);
    return taken().find((line) => line.endsWith('end')) ?? '';
  });
  // The second tap may belong to the first.
  expect(heard).toEqual(['a end', '', 'b end', 'c end', '', 'below end', 'below end']);
});

test('the first entry of a menu can be chosen at once, but not with a double tap on its button', () => {
  const cover = ear('cover', { width: 500, height: 500, active: false });
  const entry = ear('entry', { y: -50, height: 48, active: false });
  const button = ear('button', { height: 48 }, ({ kind }) => {
    if (kind === 'touchEnd') cover.active = entry.active = true;
  });
  under(scene, button, cover, entry);
  const tap = (y: number): string[] => {
    advanceClock(0.2);
    touchStart(1, 0, y);
    touchEnd(1, 0, y);
    return taken();
  };
  expect(tap(0)).toEqual(['button start', 'button end']);
  expect(tap(5)).toEqual(['cover start', 'cover cancel']);
  expect(tap(-50)).toEqual(['entry start', 'entry end']);
});

test.each([
  ['on one thing is none on its neighbour', [0, 45, 45, 0, 0], [0.2], [false, false, true, false, true]],
  ['is none in an uneven row', [0, 0, 0, 0, 0], [0.55, 0.45], [false, true, false, false, false]],
  ['may follow another one', [0, 0, 0, 0, 0], [0.55, 0.2], [false, true, false, true, false]],
  ['may end a slowing row', [0, 0, 0, 0, 0], [1, 0.45, 0.65, 0.9, 0.2], [false, true, false, false, true]],
])('a double tap %s', (_, places, pauses, expected) => {
  const seconds: boolean[] = [];
  const note = ({ kind }: Touch): void => void (kind === 'touchEnd' && seconds.push(isSecondTap()));
  under(scene, ear('a', { width: 40 }, note), ear('b', { x: 45, width: 40 }, note));
  for (const [tap, x] of places.entries()) {
    advanceClock(pauses[tap % pauses.length]!);
    touchStart(1, x, 0);
    touchEnd(1, x, 0);
  }
  expect(seconds).toEqual(expected);
});

test('a touch handed on is heard wherever the finger is, once by all above, and ends for who misses its end', () => {
  const first = ear('first', { y: -200 });
  const second = ear('second', { y: -200 });
  const layer = ear('layer', {}, (touch) => {
    if (touch.kind === 'touchStart') for (const node of [first, second]) touch.giveTo(node);
    else touch.giveTo(second);
  });
  under(scene, under(layer, first, second));
  touchStart(1, 0, 0);
  touchMove(1, 0, -40);
  expect(taken()).toEqual(['layer start', 'first start', 'second start', 'layer move', 'second move']);
  touchEnd(1, 0, -40);
  expect(taken()).toEqual(['layer end', 'second end', 'first cancel']);
});
