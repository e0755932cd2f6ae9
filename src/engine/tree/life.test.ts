import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { step } from '../frame';
import { logTo } from '../log';
import { Component } from './component';
import { endScene, isSceneEnding, show } from './life';
import { Node } from './node';

let steps: string[] = [];
let scene: Node;

class Teller extends Component {
  override onLoad(): void {
    steps.push(`load ${this.node.name}`);
  }
  override onEnable(): void {
    steps.push(`enable ${this.node.name}`);
  }
  override start(): void {
    steps.push(`start ${this.node.name}`);
  }
  override update(): void {
    steps.push(`update ${this.node.name}`);
  }
  override onDisable(): void {
    steps.push(`disable ${this.node.name}${isSceneEnding() ? ' with the scene' : ''}`);
  }
  override onDestroy(): void {
    steps.push(`destroy ${this.node.name}`);
  }
}

function teller(name: string, ...children: Node[]): Node {
  const node = new Node(name);
  node.attach(Teller);
  for (const child of children) node.add(child);
  return node;
}

function taken(): string[] {
  const all = steps;
  steps = [];
  return all;
}

beforeEach(() => {
  steps = [];
  scene = new Node('Scene');
  show(scene);
});

afterEach(() => endScene(scene));

test('one activation runs all loads in tree order, then all enables, and start before the first frame', () => {
  const hidden = teller('hidden');
  hidden.active = false;
  scene.add(teller('a', teller('b', hidden), teller('c')));
  expect(taken()).toEqual(['load a', 'load b', 'load c', 'enable a', 'enable b', 'enable c']);
  step(0.1);
  expect(taken()).toEqual(['start a', 'start b', 'start c', 'update a', 'update b', 'update c']);
  hidden.active = true;
  expect(taken()).toEqual(['load hidden', 'enable hidden']);
});

test('what comes in the middle of a frame starts in that frame, before its first update', () => {
  class Opener extends Component {
    open(): void {
      scene.add(teller('late'));
    }
  }
  const opener = new Node();
  scene.add(opener);
  const { open } = opener.attach(Opener);
  opener.need(Opener).after(0, open);
  step(0.1);
  expect(taken()).toEqual(['load late', 'enable late', 'start late']);
  step(0.1);
  expect(taken()).toEqual(['update late']);
});

test('hiding and showing again runs disable and enable at once, without a new load', () => {
  const a = teller('a', teller('b'));
  scene.add(a);
  step(0.1);
  taken();
  a.active = false;
  a.active = true;
  expect(taken()).toEqual(['disable a', 'disable b', 'enable a', 'enable b']);
  step(0.1);
  expect(taken()).toEqual(['update a', 'update b']);
});

test('a component can be switched off by itself, and stays off while its node hides and shows', () => {
  const a = teller('a');
  scene.add(a);
  taken();
  a.need(Teller).enabled = false;
  expect(taken()).toEqual(['disable a']);
  a.active = false;
  a.active = true;
  expect(taken()).toEqual([]);
  a.need(Teller).enabled = true;
  expect(taken()).toEqual(['enable a']);
});

test('a disable step that shows the node again keeps the others running', () => {
  class Stubborn extends Component {
    override onDisable(): void {
      this.node.active = true;
    }
  }
  const box = new Node('box');
  scene.add(box);
  box.attach(Stubborn);
  const other = box.attach(Teller);
  box.active = false;
  expect([box.shown, other.running]).toEqual([true, true]);
});

test('moving a shown node under another shown parent runs nothing; under a hidden one it hides', () => {
  const b = teller('b');
  const hidden = new Node('hidden');
  hidden.active = false;
  const one = new Node('one');
  const other = new Node('other');
  for (const node of [one, other, hidden]) scene.add(node);
  one.add(b);
  taken();
  other.add(b);
  expect(taken()).toEqual([]);
  hidden.add(b);
  expect(taken()).toEqual(['disable b']);
});

test('a load step that hides a later node spares it, and one that shows a node runs its steps at once', () => {
  class Director extends Component {
    override onLoad(): void {
      this.node.at('late').active = false;
      this.node.at('early').active = true;
      steps.push('director loaded');
    }
  }
  const early = teller('early');
  early.active = false;
  const parent = new Node('parent');
  parent.add(early);
  parent.add(teller('late'));
  parent.attach(Director);
  scene.add(parent);
  expect(taken()).toEqual(['load early', 'enable early', 'director loaded']);
});

test('a destroyed node leaves its parent and stops existing at once; its destroy step runs after the frame', () => {
  const a = teller('a', teller('b'));
  scene.add(a);
  const component = a.need(Teller);
  taken();
  a.destroy();
  expect(scene.children).toEqual([]);
  expect([a.exists, component.exists]).toEqual([false, false]);
  expect(taken()).toEqual(['disable a', 'disable b']);
  step(0.1);
  expect(taken()).toEqual(['destroy b', 'destroy a']);
});

test('the end of a scene can be told from a mere hiding', () => {
  const other = new Node('other');
  show(other);
  other.add(teller('a'));
  taken();
  endScene(other);
  expect(taken()).toEqual(['disable a with the scene', 'destroy a']);
});

test('an error in one step names the node and stops nobody else', () => {
  const error = vi.fn();
  logTo({ info() {}, error });
  class Broken extends Component {
    override onLoad(): void {
      throw new Error('broken');
    }
  }
  const box = new Node('box');
  box.attach(Broken);
  box.attach(Teller);
  scene.add(box);
  expect(taken()).toEqual(['load box', 'enable box']);
  expect(error.mock.calls[0]?.[0]).toBe('box: onLoad of Broken failed');
});

test('components are found by class, by exact name and by the name of a base, the authored first', () => {
  class Special extends Teller {}
  const node = new Node();
  const special = node.attach(Special);
  const plain = node.attach(Teller);
  expect(node.get('Teller')).toBe(special);
  expect(node.get('Special')).toBe(special);
  expect(node.get('Tell')).toBeNull();
  expect(node.getAll(Teller)).toEqual([special, plain]);
});

test('timers are kept one for each function, pause while hidden, and get the real time since their last run', () => {
  const told: number[] = [];
  class Ticker extends Component {
    tick(seconds: number): void {
      told.push(Math.round(seconds * 100) / 100);
    }
    again(): void {
      told.push(-1);
      if (told.length < 20) this.after(0, this.again);
    }
  }
  const node = new Node();
  scene.add(node);
  const ticker = node.attach(Ticker);
  ticker.every(0.5, ticker.tick);
  ticker.every(0.1, ticker.tick);
  step(0.05);
  step(0.05);
  expect(told).toEqual([0.1]);
  step(0.25);
  expect(told).toEqual([0.1, 0.25]);
  node.active = false;
  step(5);
  node.active = true;
  expect(ticker.hasTimer(ticker.tick)).toBe(true);
  ticker.stopTimer(ticker.tick);
  step(5);
  expect(told).toEqual([0.1, 0.25]);
  ticker.after(0, ticker.again);
  step(0.01);
  step(0.01);
  expect(told).toEqual([0.1, 0.25, -1, -1]);
});
