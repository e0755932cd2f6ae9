/*
 * Drives scene switches from load to arrival, with small layouts built in memory and a component
 * that logs its steps. A load only makes a scene ready and a frame switches to it, so the helpers
 * run both. The running scene and the kept nodes carry over from one test to the next.
 */
import { beforeAll, expect, test } from 'vitest';
import { step } from '../frame';
import { at } from '../layout/element';
import { addLayouts } from '../layout/layouts';
import { Component } from './component';
import { Node } from './node';
import { type SceneName, scenes } from './scenes';

let steps: string[] = [];

class Teller extends Component {
  override onLoad(): void {
    steps.push(`load ${this.node.path} in ${scenes.running.name}`);
  }
  /**
   * The old scene ends before `running` is replaced, so a node that leaves still reports the old
   * name.
   */
  override onDisable(): void {
    steps.push(`disable ${this.node.path} in ${scenes.running.name}`);
  }
}

class Pointer extends Component {
  target: Node | null = null;
}

let finishSlow = (): void => {};

beforeAll(() => {
  addLayouts({
    'Home.scene.tsx': async () => ({
      default: (
        <node>
          <node name="Canvas">
            <Teller />
          </node>
        </node>
      ),
    }),
    'Cave.scene.tsx': async () => ({
      default: (
        <node>
          <node name="Guide">
            <Teller />
          </node>
          <node name="Canvas" />
        </node>
      ),
    }),
    'Broken.scene.tsx': async () => ({
      default: (
        <node>
          <Pointer target={at('nowhere')} />
        </node>
      ),
    }),
    'Slow.scene.tsx': async () => {
      // Holds the layout back until a test calls `finishSlow`, which gets its real value only once
      // this loader has begun.
      await new Promise<void>((done) => {
        finishSlow = done;
      });
      return { default: <node /> };
    },
  });
});

/** Lets modules come in, and runs a frame. */
async function frame(): Promise<void> {
  await new Promise(setImmediate);
  step(0.1);
}

async function go(name: string): Promise<boolean> {
  // Awaiting the load alone would hang: its promise settles when a frame makes the switch, so both
  // must run together.
  const [arrived] = await Promise.all([scenes.load(name as SceneName), frame()]);
  return arrived;
}

const names = (): string[] => scenes.running.children.map(({ name }) => name);

test('kept nodes go on into the next scenes, on top and in place of their twins, and notice nothing', async () => {
  await go('Home');
  const guide = new Node('Guide');
  const shade = new Node('Shade');
  for (const node of [guide, shade]) {
    // Each goes in at 0, so Home holds Shade, Guide, Canvas. They move to Cave in that order, each
    // to the end, and Cave's own Guide is destroyed before it can load.
    scenes.running.add(node, 0);
    node.attach(Teller);
    scenes.keep(node);
  }
  steps = [];
  await go('Cave');
  expect(scenes.running.children.at(-1)).toBe(guide);
  expect(names()).toEqual(['Canvas', 'Shade', 'Guide']);
  await go('Home');
  expect(names()).toEqual(['Canvas', 'Shade', 'Guide']);
  expect(steps).toEqual(['disable Canvas in Home', 'load Canvas in Home']);
});

test('a scene that cannot be built leaves the running one as it is', async () => {
  await go('Home');
  const { running } = scenes;
  const before = names();
  await expect(go('Broken')).rejects.toThrow('nowhere');
  await expect(go('Nothing')).rejects.toThrow('Nothing.scene');
  expect(scenes.running).toBe(running);
  expect([running.shown, names()]).toEqual([true, before]);
});

test('a scene that comes in after a later one is dropped', async () => {
  const slow = scenes.load('Slow' as SceneName);
  expect(await go('Cave')).toBe(true);
  // Cave's load has raised the call count, so the late layout is dropped before it is built.
  finishSlow();
  await frame();
  expect(await slow).toBe(false);
  expect(scenes.running.name).toBe('Cave');
});
