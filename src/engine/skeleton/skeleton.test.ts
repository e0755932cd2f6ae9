import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NodeHost } from '../../../test/node-host';
import { step } from '../frame';
import { copy } from '../layout/copy';
import { logTo } from '../log';
import { setHost } from '../platform/current-host';
import { resources } from '../resources/resources';
import { endScene, show } from '../tree/life';
import { Node } from '../tree/node';
import { DragonBones } from '../widgets/DragonBones';
import { Spine } from '../widgets/Spine';
import { loadSkeleton } from './skeletons';

const files = {
  'index.json': {
    page: { kind: 'picture', file: 'page.png', width: 8, height: 8 },
    spine: { kind: 'spine', file: 'spine.json', atlas: 'spine.atlas', picture: 'page' },
    late: { kind: 'spine', file: 'late.json', atlas: 'spine.atlas', picture: 'page' },
    lost: { kind: 'spine', file: 'lost.json', atlas: 'spine.atlas', picture: 'page' },
    dragon: { kind: 'dragonbones', file: 'dragon.json', atlas: 'dragon.atlas', picture: 'page' },
  },
  'spine.json': {
    skeleton: { spine: '4.3.0' },
    bones: [{ name: 'root' }, { name: 'hand', parent: 'root', x: 10, y: 20 }],
    slots: [{ name: 'hand', bone: 'hand', attachment: 'part' }],
    skins: [{ name: 'default', attachments: { hand: { part: { width: 8, height: 8 } } } }],
    events: { hit: {} },
    animations: {
      attack: {
        bones: { hand: { translate: [{}, { time: 0.5, x: 100 }] } },
        events: [{ time: 0.2, name: 'hit' }],
      },
      wait: { bones: { hand: { translate: [{}, { time: 0.25, y: 10 }] } } },
    },
  },
  'spine.atlas': 'page.png\nsize:8,8\npart\nbounds:0,0,8,8\n',
  'dragon.json': {
    name: 'dragon',
    version: '5.5',
    frameRate: 20,
    armature: [
      {
        name: 'body',
        frameRate: 20,
        bone: [{ name: 'root' }, { name: 'hand', parent: 'root', transform: { x: 10, y: -20 } }],
        slot: [{ name: 'hand', parent: 'hand' }],
        skin: [{ slot: [{ name: 'hand', display: [{ name: 'part' }] }] }],
        animation: [
          {
            name: 'attack',
            duration: 10,
            frame: [{ duration: 4 }, { duration: 6, events: [{ name: 'hit' }] }],
            bone: [{ name: 'hand', translateFrame: [{ duration: 10, tweenEasing: 0 }, { x: 100 }] }],
          },
          { name: 'wait', duration: 5 },
        ],
      },
    ],
  },
  'dragon.atlas': { name: 'dragon', SubTexture: [{ name: 'part', x: 0, y: 0, width: 8, height: 8 }] },
};

let scene: Node;
const error = vi.fn();

beforeEach(async () => {
  logTo({ info() {}, error });
  setHost(
    new NodeHost({
      now: () => 0,
      random: () => 0,
      async request(_method, url) {
        const file: unknown = Reflect.get(files, url.slice('resources/'.length));
        const text = typeof file === 'string' ? file : JSON.stringify(file);
        return { status: file ? 200 : 404, text: async () => text, bytes: async () => new Uint8Array() };
      },
    }),
  );
  await resources.open();
  scene = new Node('scene');
  show(scene);
});

afterEach(() => endScene(scene));

function run(seconds: number): void {
  for (let left = seconds; left > 1e-6; left -= 0.05) step(0.05);
}

function told(skeleton: Spine | DragonBones): string[] {
  const moments: string[] = [];
  skeleton.event.push(({ animation, event }) => moments.push(`${animation} ${event}`));
  skeleton.end.push(({ animation }) => moments.push(`${animation} ends`));
  return moments;
}

test.each([
  { type: Spine, path: 'spine', rounds: ['wait ends', 'wait ends'] },
  { type: DragonBones, path: 'dragon', rounds: [] },
])('a $path skeleton plays on the clock of the game', async ({ type, path, rounds }) => {
  const node = new Node('monster');
  scene.add(node);
  const skeleton: Spine | DragonBones = node.attach<Spine | DragonBones>(type);
  const moments = told(skeleton);
  const ended = vi.fn();

  // All it is asked while it loads waits.
  skeleton.path = path;
  skeleton.play('attack').then(ended);
  run(1);
  expect([skeleton.bone('hand'), skeleton.animation, moments]).toEqual([null, 'attack', []]);
  await loadSkeleton(path);

  run(0.25);
  expect(moments).toEqual(['attack hit']);
  expect(skeleton.bone('hand')?.x).toBeCloseTo(60);
  expect(skeleton.bone('hand')?.y).toBeCloseTo(20);
  expect(skeleton.bone('foot')).toBeNull();
  node.active = false;
  run(1);
  node.active = true;
  skeleton.speed = 0;
  run(1);
  expect(moments).toEqual(['attack hit']);
  skeleton.speed = 2;
  run(0.15);
  expect(moments.splice(0)).toEqual(['attack hit', 'attack ends']);
  await Promise.resolve();
  expect(ended).toHaveBeenCalledTimes(1);

  skeleton.play('attack').then(ended);
  skeleton.speed = 1;
  run(0.1);
  skeleton.play('wait', { loop: true });
  run(0.55);
  expect(moments).toEqual(rounds);
  expect(ended).toHaveBeenCalledTimes(1);

  const twin = copy(node).need<Spine | DragonBones>(type);
  scene.add(twin.node);
  run(0.05);
  expect([twin.animation, twin.loop, Math.round(twin.bone('hand')?.x ?? 0)]).toEqual(['wait', true, 10]);

  error.mockClear();
  await Promise.all([skeleton.play('dance'), run(0.05)]);
  expect(error).toHaveBeenCalledTimes(1);
  expect(moments.at(-1)).toBe('dance ends');
});

test('nobody waits for a skeleton that cannot be loaded, and it shows when it can be after all', async () => {
  const node = new Node('door');
  scene.add(node);
  const skeleton = node.attach(Spine, { path: 'late' });
  await skeleton.play('wait');
  const ends: string[] = [];
  skeleton.end = [({ animation }) => ends.push(animation)];
  await skeleton.play('attack');
  run(0.1);
  expect(ends).toEqual(['attack']);
  Object.assign(files, { 'late.json': files['spine.json'] });
  skeleton.path = 'late';
  await loadSkeleton('late');
  run(0.25);
  expect(skeleton.bone('hand')?.x).toBeCloseTo(60);
});

test('nothing keeps the parts of a skeleton that nobody shows any more', async () => {
  const { Texture } = await import('pixi.js');
  const kept = Texture.EMPTY.source.listenerCount('resize');
  await loadSkeleton('dragon');
  expect(Texture.EMPTY.source.listenerCount('resize')).toBe(kept);
});

test('a new figure takes over the skeleton of one that is gone, as it was drawn', async () => {
  await loadSkeleton('spine');
  const enter = () => {
    const node = new Node('monster');
    scene.add(node);
    return node.attach(Spine, { path: 'spine' });
  };
  // Skeletons are kept for as long as somebody shows one.
  enter();
  const first = enter();
  const skeleton = first.figure?.skeleton;
  first.play('attack');
  run(0.5);
  expect(first.bone('hand')?.x).toBeCloseTo(110);
  first.node.destroy();
  run(0.05);
  const next = enter();
  expect(next.figure?.skeleton).toBe(skeleton);
  expect(next.bone('hand')?.x).toBeCloseTo(10);
});

test('a figure keeps its look until the new one is there, and where it never comes', async () => {
  const node = new Node('player');
  scene.add(node);
  const skeleton = node.attach(Spine, { path: 'spine' });
  await loadSkeleton('spine');
  skeleton.play('wait', { loop: true });
  run(0.1);
  const first = skeleton.figure;

  skeleton.path = 'lost';
  const ended = skeleton.play('wait');
  run(0.1);
  expect(skeleton.figure).toBe(first);
  await ended;
  expect([skeleton.figure, skeleton.path]).toEqual([first, 'spine']);

  Object.assign(files, { 'lost.json': files['spine.json'] });
  skeleton.path = 'lost';
  skeleton.play('attack');
  expect(skeleton.figure).toBe(first);
  await loadSkeleton('lost');
  run(0.25);
  expect(skeleton.figure).not.toBe(first);
  expect(skeleton.bone('hand')?.x).toBeCloseTo(60);

  skeleton.path = '';
  expect(skeleton.figure).toBe(null);
});
