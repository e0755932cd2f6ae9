import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { animate, by, Label, loadPrefab, loadSkeleton, Node, type Prefab } from '#engine';
import { rolls, run, standInBattle } from '../../../test/battle';
import { openStage } from '../../../test/play';
import { BattleBuffTextMng } from '../buffs/BattleBuffTextMng';
import { HpLabelManager } from './HpLabelManager';
import { type HpLabelKind, HpLabelType } from './HpLabelType';
import { Shake } from './Shake';
import { SkeletonPool } from './SkeletonPool';
import { spMoveTo } from './SpMoveTo';

const LIGHT = 'Spine/levelupspark/levelupspark';

let prefab: Prefab;
let caption: Prefab;
let field: Node;
/** Skeletons stay as long as somebody holds them. */
let light: unknown;

beforeAll(async () => {
  const player = await openStage({});
  light = await player.during(loadSkeleton(LIGHT));
  prefab = await player.during(loadPrefab('prefabs/subHpLabel2'));
  caption = await player.during(loadPrefab('prefabs/BuffTextPrefab'));
});

beforeEach(() => {
  expect(light).toBeDefined();
  rolls();
  field = standInBattle().bg.node;
});

test.each<[string, HpLabelKind, number, string]>([
  ['damage', HpLabelType.NOMAL, 7, '-7'],
  ['damage with a sign of its own', HpLabelType.NOMAL, -7, '-7'],
  ['a critical hit', HpLabelType.CRIT, 40, '暴击40'],
  ['a star skill', HpLabelType.BIGSKILL, 40, '-40'],
  ['a critical star skill', HpLabelType.BIGCRIT, 40, '暴击40'],
  ['healing', HpLabelType.ADDHP, 25, '+25'],
  ['a dodge', HpLabelType.MISS, 0, '闪避'],
  ['a block', HpLabelType.Block, 12, '格挡12'],
  ['an immune unit', HpLabelType.MianYi, -1, '免疫'],
])('%s floats up for a second', (_what, kind, value, text) => {
  rolls(0.75);
  const labels = new HpLabelManager(prefab);
  const node = labels.addHpLabelToTarget(field, value, kind);
  expect(node.getAllBelow(Label).map((label) => label.text)).toEqual([text]);
  expect([node.x, node.y, node.opacity]).toEqual([15.75, 5.25, 255]);
  run(0.9);
  expect(node.parent).toBe(field);
  run(0.1);
  expect([node.y, node.parent]).toEqual([40, null]);
  expect(labels.addHpLabelToTarget(field, value, kind)).toBe(node);
});

test('numbers and captions over units at the same place cover each other no longer than a moment', () => {
  const labels = new HpLabelManager(prefab);
  const captions = new BattleBuffTextMng(caption);
  const bars = [new Node(), new Node()];
  for (const bar of bars) field.add(bar);
  const signs = bars.flatMap((bar) => [
    labels.addHpLabelToTarget(bar, 1234, HpLabelType.CRIT),
    captions.addBuffTextToTarget(bar, 'stun'),
    labels.addHpLabelToTarget(bar, 56, HpLabelType.NOMAL),
    captions.addBuffTextToTarget(bar, 'freeze'),
  ]);
  run(0.7);
  const heights = signs.map(({ y }) => y).sort((one, other) => one - other);
  expect(heights[0]).toBeLessThan(40);
  for (const [at, height] of heights.slice(1).entries()) expect(height - heights[at]!).toBeGreaterThan(25);
});

test('many numbers over one unit pile up no higher than the clock', () => {
  const labels = new HpLabelManager(prefab);
  for (let blow = 0; blow < 20; blow += 1) {
    labels.addHpLabelToTarget(field, 1234, HpLabelType.NOMAL);
    run(0.05);
  }
  const readable = field.children.filter(({ opacity }) => opacity > 50).map(({ y }) => y);
  expect(readable.length).toBeGreaterThan(3);
  expect(Math.max(...readable)).toBeLessThan(160);
});

test('a figure is built once for each skeleton, and is not kept after the battle', () => {
  const pool = new SkeletonPool();
  const once = { path: LIGHT, animation: 'animation', position: { x: 3, y: 4 }, scale: 2 };
  const done = vi.fn();
  const play = () => {
    pool.playOnce(field, once, done);
    return field.children.at(-1);
  };
  const first = play();
  expect([first?.x, first?.y, first?.scale]).toEqual([3, 4, 2]);
  const second = play();
  expect(second).not.toBe(first);
  run(0.75);
  expect([field.children, done.mock.calls.length]).toEqual([[], 2]);
  expect([first, second]).toContain(play());
  pool.clear();
  run(0.75);
  expect([field.children, done.mock.calls.length]).toEqual([[], 3]);
  expect(first?.exists && second?.exists).toBe(false);
});

test('a shake leaves everything where it was, also when two shake it', () => {
  const node = new Node();
  field.add(node);
  node.moveTo(0.1, 20);
  rolls(0.99, 0.01, 0.99, 0.01, 0.99, 0.01);
  animate(node, Shake(0.4, 10, 10));
  run(0.2);
  expect(node.x).not.toBe(0.1);
  expect(Math.abs(node.x)).toBeLessThan(11);
  animate(node, Shake(0.4, 10, 10));
  run(0.6);
  expect(node.x).toBeCloseTo(0.1);
  expect(node.y).toBe(20);
});

test('a dash tells whom it passes, and lets other moves go on', () => {
  const node = new Node();
  field.add(node);
  node.moveTo(100, 30);
  const passed: number[] = [];
  animate(
    node,
    spMoveTo(0.2, 300, (x) => passed.push(x)),
  );
  animate(node, by(0.1, { y: 50 }));
  run(0.3);
  expect(passed.map(Math.round)).toEqual([150, 200, 250, 300]);
  expect([node.x, node.y]).toEqual([300, 80]);
});
