import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { step } from '../frame';
import { build } from '../layout/build';
import { copy } from '../layout/copy';
import type { NodeElement } from '../layout/element';
import { clip } from '../motion/clip';
import { endScene, show } from '../tree/life';
import { Node } from '../tree/node';
import { Clips } from './Clips';

const up = clip(
  'up',
  { 0: { scale: 0, y: 10 }, 0.5: { y: 20 }, 1: { scale: 1 } },
  { below: { 'box/title': { 0.5: { opacity: 0 }, 1: { opacity: 200 } } } },
);
const down = clip('down', { 0: { scale: 1 }, 0.4: { scale: 0 } });
const blink = clip('blink', { 0: { opacity: 0 }, 0.5: { opacity: 100 } }, { loop: true });

const layout = (
  <node name="panel">
    <Clips clips={[up, down, blink]} />
    <node name="box">
      <node name="title" />
    </node>
  </node>
) as NodeElement;

let scene: Node;
let panel: Node;
let clips: Clips;

beforeEach(() => {
  scene = new Node('scene');
  show(scene);
  panel = build(layout);
  scene.add(panel);
  clips = panel.need(Clips);
});

afterEach(() => endScene(scene));

const look = () => [panel.scale, panel.y, panel.at('box/title').opacity];

test('a clip runs through its keys, below its node too, and tells its end', async () => {
  expect(clips.lengthOf('up')).toBe(1);
  const end = clips.play();
  expect(look()).toEqual([0, 10, 0]);
  step(0.25);
  expect(look()).toEqual([0.25, 15, 0]);
  step(0.5);
  expect(look()).toEqual([0.75, 20, 100]);
  step(0.5);
  await end;
  expect(look()).toEqual([1, 20, 200]);
});

test('a clip entered past its end shows its end at once; backwards it ends at its start', async () => {
  const end = clips.play('up', { from: 10 });
  expect(look()).toEqual([1, 20, 200]);
  step(0.01);
  await end;
  clips.play('up', { speed: -2 });
  step(0.25);
  expect(panel.scale).toBe(0.5);
  step(0.25);
  expect(look()).toEqual([0, 10, 0]);
});

test('the newest clip wins, also over one that was left half played when the node was hidden', () => {
  const closed = vi.fn();
  clips.play('down').then(closed);
  step(0.2);
  panel.active = false;
  step(1);
  clips.play('up');
  panel.active = true;
  step(1);
  step(1);
  expect(panel.scale).toBe(1);
  expect(closed).not.toHaveBeenCalled();
});

test('a clip can begin again at its end, and the default one play at each showing', () => {
  clips.play('blink', { from: 0.25 });
  step(0.35);
  expect(panel.opacity).toBeCloseTo(20);
  const twin = copy(panel);
  twin.need(Clips).playOnShow = true;
  scene.add(twin);
  expect(twin.scale).toBe(0);
});

test('where a clip is missing, what waits for it goes on', async () => {
  await expect(clips.play('nothing')).resolves.toBeUndefined();
});
