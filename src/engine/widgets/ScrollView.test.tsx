import { afterEach, beforeAll, expect, test } from 'vitest';
import { step } from '../frame';
import { build } from '../layout/build';
import { at, call, type NodeElement } from '../layout/element';
import { touchEnd, touchMove, touchStart, wheel } from '../touch/fingers';
import { touchKinds } from '../touch/touch';
import { Component } from '../tree/component';
import { show } from '../tree/life';
import { Node } from '../tree/node';
import { scenes } from '../tree/scenes';
import { Button } from './Button';
import { Mask } from './Mask';
import { PageView } from './PageView';
import { ScrollView } from './ScrollView';
import { Slider } from './Slider';

const scene = scenes.running;
const FRAME = 1 / 60;

class Owner extends Component {
  scrolls: number[] = [];
  ends = 0;
  taps = 0;
  onScroll(view: ScrollView): void {
    this.scrolls.push(Math.round(view.offset.y));
  }
  onEnd(): void {
    this.ends += 1;
  }
  onTap(): void {
    this.taps += 1;
  }
}

/** A list of 200 × 300, its content 1000 high, with a button at its top. */
const list = (
  <node name="list" width={200} height={300}>
    <Owner />
    <ScrollView
      content={at('view/content')}
      scroll={[call(Owner, 'onScroll')]}
      end={[call(Owner, 'onEnd')]}
    />
    <node name="view" width={200} height={300}>
      <Mask />
      <node name="content" width={200} height={1000} anchorY={1} y={150}>
        <node name="row" width={200} height={100} y={-50}>
          <Button click={[call(Owner, 'onTap')]} />
        </node>
      </node>
    </node>
  </node>
) as NodeElement;

function open(layout: NodeElement): Node {
  const node = build(layout);
  scene.add(node);
  step(FRAME);
  return node;
}

function openList(fields: Partial<ScrollView> = {}): { view: ScrollView; owner: Owner; content: Node } {
  const node = open(list);
  const view = Object.assign(node.need(ScrollView), fields);
  return { view, owner: node.need(Owner), content: node.at('view/content') };
}

function run(seconds: number): void {
  for (let passed = 0; passed < seconds; passed += FRAME) step(FRAME);
}

/** Moves a finger that is down by a way, within some frames. */
function pull(from: [number, number], way: [number, number], frames = 5): void {
  for (let frame = 1; frame <= frames; frame += 1) {
    touchMove(1, from[0] + (way[0] * frame) / frames, from[1] + (way[1] * frame) / frames);
    step(FRAME);
  }
}

function flick(from: [number, number], way: [number, number], frames = 5): void {
  touchStart(1, ...from);
  pull(from, way, frames);
  touchEnd(1, from[0] + way[0], from[1] + way[1]);
}

beforeAll(() => show(scene));
afterEach(() => scene.destroyChildren());

test('the content follows the finger, glides on, tells of every frame, and rests', () => {
  const { view, owner } = openList();
  touchStart(1, 0, 0);
  pull([0, 0], [0, 100]);
  // All but what told the drag from a tap.
  expect(view.offset.y).toBeCloseTo(92);
  expect(owner.scrolls).toHaveLength(5);
  touchEnd(1, 0, 100);
  run(0.2);
  const gliding = view.offset.y;
  expect(gliding).toBeGreaterThan(200);
  expect(owner.ends).toBe(0);
  run(3);
  expect(view.offset.y).toBeGreaterThan(gliding);
  expect(owner.ends).toBe(1);
  const told = owner.scrolls.length;
  run(0.5);
  expect(owner.scrolls).toHaveLength(told);
});

test('a finger that rests before it leaves lets the content lie, and so does a view without inertia', () => {
  for (const [fields, pause] of [
    [{}, 0.4],
    [{ inertia: false }, 0],
  ] as const) {
    const { view } = openList(fields);
    touchStart(1, 0, 0);
    pull([0, 0], [0, 100]);
    run(pause);
    touchEnd(1, 0, 100);
    run(1);
    expect(view.offset.y).toBeCloseTo(92, 0);
    view.node.destroy();
  }
});

test('the ends give way and pull back, or hold', () => {
  const soft = openList();
  touchStart(1, 0, 0);
  pull([0, 0], [0, -100]);
  expect(soft.view.offset.y).toBeLessThan(-30);
  expect(soft.view.offset.y).toBeGreaterThan(-60);
  touchEnd(1, 0, -100);
  run(1);
  expect(soft.view.offset.y).toBeCloseTo(0);
  expect(soft.owner.ends).toBe(1);
  flick([0, 0], [0, 140], 1);
  run(5);
  expect(soft.view.offset.y).toBeCloseTo(700);
  soft.view.node.destroy();

  const hard = openList({ spring: false });
  flick([0, 0], [0, -100]);
  run(1);
  expect(hard.owner.scrolls).toEqual([]);
});

test('a drag takes the touch from what lies in the content, a tap does not', () => {
  const { view, owner } = openList();
  touchStart(1, 0, 100);
  touchMove(1, 3, 103);
  touchEnd(1, 3, 103);
  expect(owner.taps).toBe(1);
  touchStart(1, 0, 100);
  pull([0, 100], [0, 20]);
  pull([0, 120], [0, -20]);
  touchEnd(1, 0, 100);
  expect(owner.taps).toBe(1);
  view.scrollToTop();
  view.cancelsTouches = false;
  touchStart(1, 0, 100);
  pull([0, 100], [0, 20]);
  touchEnd(1, 0, 120);
  expect(owner.taps).toBe(2);
});

test('a touch on fast content only stops it', () => {
  const { view, owner, content } = openList();
  flick([0, -100], [0, 100]);
  run(0.1);
  const place = view.offset.y;
  // The button under the finger.
  const { x, y } = content.at('row').toWorld();
  content.at('row').y -= place;
  touchStart(1, x, y - place);
  touchEnd(1, x, y - place);
  run(0.5);
  expect(owner.taps).toBe(0);
  expect(view.offset.y).toBeCloseTo(place);
  expect(owner.ends).toBe(1);
});

test('code scrolls at once or over a time, as far as the content reaches, and also what the player cannot move', () => {
  const { view, owner } = openList({ draggable: false });
  view.scrollToBottom();
  expect(view.offset.y).toBe(700);
  view.scrollTo({ y: -50 }, 0.5);
  run(0.25);
  expect(view.offset.y).toBeLessThan(350);
  flick([0, 0], [0, 100]);
  run(0.5);
  expect(view.offset.y).toBe(0);
  expect(owner.ends).toBe(1);
  flick([0, 0], [0, 100]);
  run(0.5);
  expect(view.offset.y).toBe(0);
});

test('content given back to the player under the finger goes on from there', () => {
  const { view } = openList({ draggable: false });
  touchStart(1, 0, 0);
  pull([0, 0], [0, 100]);
  view.draggable = true;
  pull([0, 100], [0, 30]);
  expect(view.offset.y).toBeCloseTo(22);
  // Taken away again, it lies where it is.
  view.draggable = false;
  touchEnd(1, 0, 130);
  run(0.5);
  expect(view.offset.y).toBeCloseTo(22);
});

test('a content shorter than the view rests at its start, also when it becomes so later', () => {
  const { view, content } = openList();
  view.scrollToBottom();
  content.height = 120;
  run(1);
  expect(view.offset.y).toBeCloseTo(0);
  flick([0, 0], [0, 100]);
  run(1);
  expect(view.offset.y).toBeCloseTo(0);
});

test('of two views in each other each takes its own direction', () => {
  const { view: outer, content } = openList();
  const inner = build(
    (
      <node name="strip" width={200} height={100} y={-50}>
        <ScrollView horizontal vertical={false} content={at('content')} />
        <node name="content" width={500} height={100} anchorX={0} x={-100} />
      </node>
    ) as NodeElement,
  );
  content.add(inner);
  const strip = inner.need(ScrollView);
  flick([0, 100], [-50, 10]);
  expect([strip.offset.x > 0, outer.offset.y]).toEqual([true, 0]);
  run(2);
  const place = strip.offset.x;
  flick([0, 100], [10, 50]);
  expect([strip.offset.x, outer.offset.y > 0]).toEqual([place, true]);
});

test('a slider in a list keeps its touch, also when the finger goes the way of the list', () => {
  const { view, content } = openList();
  const track = new Node();
  track.resize(200, 100);
  content.at('row').add(track);
  const slider = track.attach(Slider);
  flick([0, 100], [50, -80]);
  expect([slider.progress, view.offset.y]).toEqual([0.75, 0]);
});

test('a list under a layer scrolls with the touches that the layer hands on', () => {
  const { view, owner } = openList();
  const layer = new Node();
  layer.resize(400, 400);
  scene.add(layer);
  for (const kind of touchKinds) layer.on(kind, (touch) => touch.giveTo(view.node));
  flick([0, 100], [0, 100]);
  expect(view.offset.y).toBeCloseTo(92);
  run(3);
  expect([view.offset.y > 200, owner.ends]).toEqual([true, 1]);
});

test('a mouse wheel moves the list under it, also over a strip in it, and a strip that lies in none', () => {
  const { view, content } = openList();
  const strip = build(
    (
      <node width={200} height={80} y={-50}>
        <ScrollView content={at('view/content')} horizontal vertical={false} />
        <node name="view" width={200} height={80}>
          <node name="content" width={300} height={80} anchorX={0} x={-100} />
        </node>
      </node>
    ) as NodeElement,
  );
  content.add(strip);
  const turn = (dx: number, dy: number): number[] => {
    wheel(0, 100, { dx, dy });
    return [strip.need(ScrollView).offset.x, view.offset.y];
  };
  expect([turn(0, 10), turn(10, 0)]).toEqual([
    [0, 10],
    [10, 10],
  ]);
  view.draggable = false;
  expect(turn(0, 10)).toEqual([20, 10]);
});

const pages = (
  <node name="pages" width={400} height={100}>
    <PageView content={at('view/content')} />
    <node name="view" width={400} height={100}>
      <node name="content" height={100}>
        <node name="one" width={300} />
        <node name="two" />
        <node name="three" />
      </node>
    </node>
  </node>
) as NodeElement;

test('pages turn by code, by a flick and by half their way, one at a time', () => {
  const book = open(pages).need(PageView);
  const turned = (): number[] => {
    run(0.5);
    return [book.page, Math.round(book.offset.x), Math.round(book.pages[book.page]!.toWorld().x) + 0];
  };
  expect(turned()).toEqual([0, 0, 0]);
  flick([0, 0], [-30, 0], 3);
  expect(turned()).toEqual([1, 400, 0]);
  flick([0, 0], [390, 0], 3);
  expect(turned()).toEqual([0, 0, 0]);
  touchStart(1, 0, 0);
  pull([0, 0], [-150, 0]);
  run(0.5);
  touchEnd(1, -150, 0);
  expect(turned()).toEqual([0, 0, 0]);
  book.turnTo(2, 0.2);
  expect(book.page).toBe(2);
  expect(turned()).toEqual([2, 800, 0]);
  book.follows = false;
  touchStart(1, 0, 0);
  pull([0, 0], [250, 0]);
  expect(book.offset.x).toBeCloseTo(800);
  run(0.5);
  touchEnd(1, 250, 0);
  expect(turned()).toEqual([1, 400, 0]);
  book.turnTo(0, 0);
  // A swipe on a trackpad runs on for a second.
  for (let dy = 60; dy > 1; dy *= 0.94) {
    wheel(0, 0, { dx: 0, dy });
    run(FRAME);
  }
  expect(turned()).toEqual([1, 400, 0]);
});
