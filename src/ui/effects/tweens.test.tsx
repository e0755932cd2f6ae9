/*
 * Plays the effects on a running stage and reads their nodes at chosen moments. One stage with a
 * plain scene serves the whole file, and each test adds its own node to that scene, so the effects
 * do not share a label or a bar. The waits stop halfway or close to an end, so a changed duration
 * fails a test just as a wrong result does.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { animate, Label, loadPrefab, Node, NodePool, ProgressBar, scenes } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { AniLabel } from './AniLabel';
import { AniProgress } from './AniProgress';
import { aniTyper } from './aniTyper';
import { ParabolyTo } from './ParabolyTo';
import { pool } from './pool';
import { SubHpLabel } from './SubHpLabel';

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Plain.scene.tsx': async () => ({ default: <node /> }),
  });
  await player.opens('Plain');
});

function add(): Node {
  const node = new Node();
  scenes.running.add(node);
  return node;
}

test.each([
  { wraps: 0, seconds: 0.5, fills: 0 },
  { wraps: 2, seconds: 0.9, fills: 2 },
  { wraps: -1, seconds: 0.2, fills: 0 },
])('a bar that gains $wraps levels fills up $fills times on its way', async ({ wraps, seconds, fills }) => {
  const node = add();
  const bar = node.attach(ProgressBar);
  const ani = node.attach(AniProgress);
  const [onChargeEnd, onAniEnd] = [vi.fn(), vi.fn()];
  Object.assign(ani, { onChargeEnd, onAniEnd }).play(0.3, 0.6, wraps);
  // The end must fall between 0.1 s before `seconds` and 0.2 s after it: for 0.9 that is after 0.8
  // and by 1.1.
  await player.wait(seconds - 0.1);
  expect(onAniEnd).not.toHaveBeenCalled();
  await player.wait(0.3);
  expect([onChargeEnd, onAniEnd].map((call) => call.mock.calls.length)).toEqual([fills, 1]);
  expect(bar.progress).toBe(0.6);
});

test('a number counts to its end, also downwards and without any time', async () => {
  const node = add();
  const label = node.attach(Label);
  const ani = node.attach(AniLabel);
  ani.play(100, 0);
  await player.wait(0.25);
  expect(Number(label.text)).toBeGreaterThan(40);
  expect(Number(label.text)).toBeLessThan(60);
  await player.wait(0.3);
  expect(label.text).toBe('0');
  // Without any time the end value has to be there after the next step.
  ani.playSpeed = 0;
  ani.play(5, 70);
  await player.wait(0.01);
  expect(label.text).toBe('70');
});

test('a text is typed sign by sign, and can be finished at once', async () => {
  const node = add();
  const label = node.attach(Label, { text: 'written before' });
  const typer = node.attach(aniTyper, { typeSpeed: 0.1 });
  // Nothing is played yet: the typer takes steps, but its empty `targetStr` keeps it from writing
  // over the label.
  await player.wait(0.2);
  expect(label.text).toBe('written before');
  typer.play('a🐻c');
  // Two steps fit in. The first takes "a" and moves `index` to 1; the second takes the bear, which
  // has two places, and moves it to 3. Half a bear would show if `index` grew by one.
  await player.wait(0.2);
  expect(label.text).toBe('a🐻');
  await player.wait(0.3);
  expect([label.text, typer.isTyping]).toEqual(['a🐻c', false]);
  typer.play('long');
  // No wait follows, as `endTyping` writes the label itself and not in a later step.
  typer.endTyping();
  expect(label.text).toBe('long');
});

test('a throw passes its highest point halfway', async () => {
  const node = add();
  animate(node, ParabolyTo(0.2, { x: 100, y: 10 }, { x: 300, y: 30 }, 100, 60));
  await player.wait(0.1);
  expect([node.x, node.y].map(Math.round)).toEqual([200, 210]);
  await player.wait(0.2);
  expect([node.x, node.y]).toEqual([300, 30]);
});

test('a floating number that starts again goes back to its pool once', async () => {
  const prefab = await player.during(loadPrefab('prefabs/SubHpLabel'));
  const numbers = new NodePool(() => prefab.create());
  const node = numbers.get();
  // Set by hand, since `putBack` destroys a node that has no pool.
  pool.set(node, numbers);
  const put = vi.spyOn(numbers, 'put');
  scenes.running.add(node);
  const number = node.need(SubHpLabel);
  number.init(5);
  await player.wait(0.5);
  // The second start comes while the first number still floats. The end of the first must neither
  // remove the 80 nor put the node back a second time.
  number.init3(80);
  await player.wait(0.6);
  expect(player.texts()).toContain('80');
  await player.wait(1);
  expect(put).toHaveBeenCalledTimes(1);
  expect(numbers.get()).toBe(node);
});
