import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Component, Node, scenes } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { KovData } from '../KovData';
import type { PanelName } from '../panels';
import { Canvas } from '../scene';
import { dymaicLoader } from './dymaicLoader';

const plain = (name: string) => async () => ({ default: <node name={name} active={false} /> });
const loader = dymaicLoader.instance;

/** A stand-in that answers from the child "logic". */
const CheckBox = class checkBox extends Component {
  private text = '';
  setText(text: string): void {
    this.text += text;
  }
  async open(): Promise<string> {
    return this.text;
  }
  setBtn2Text(): never {
    throw new Error('broken');
  }
};

let player: Player;
let isConnected = false;

/** Panels of this test's own. */
const BAG = 'bag' as PanelName;
const NOT_YET = 'notYet' as PanelName;

beforeAll(async () => {
  const bars = ['UI_scene', 'headBarNoBorder'];
  const names = [...bars, 'loading', 'rewardedBox', 'levelUpItem', 'shop', 'bag', 'next', 'last'];
  player = await openStage({
    ...Object.fromEntries(names.map((name) => [`${name}.prefab.tsx`, plain(name)])),
    'monsterShow.prefab.tsx': plain('reveal'),
    'lowPromptBox.prefab.tsx': () => import('../../ui/boxes/lowPromptBox.prefab'),
    'PromptBox.prefab.tsx': () => import('../../ui/boxes/PromptBox.prefab'),
    'checkBox.prefab.tsx': async () => ({
      default: (
        <node name="checkBox" active={false}>
          <node name="logic">
            <CheckBox />
          </node>
        </node>
      ),
    }),
    'shaky.prefab.tsx': vi.fn(plain('shaky')).mockRejectedValueOnce(new Error('a gap in the line')),
    'late.prefab.tsx': async () => {
      if (!isConnected) throw new Error('no connection');
      return plain('late')();
    },
    'Home.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas panels={[BAG]} />
        </node>
      ),
    }),
    'Bare.scene.tsx': async () => ({
      default: (
        <node>
          <node name="Canvas" width={960} height={640} />
        </node>
      ),
    }),
  });
});

beforeEach(() => open('Home'));

async function open(scene: string): Promise<void> {
  await player.opens(scene);
}

/** All at once. */
async function load(...names: string[]): Promise<(Node | null)[]> {
  const loads = names.map((name) => loader.load(`prefabs/${name}`, scenes.running));
  return player.during(Promise.all(loads));
}

const below = (path: string): string[] => player.node(path).children.map(({ name }) => name);

test('panels lie in the layer and the order that their names ask for', async () => {
  const opened = [
    'loading',
    'monsterShow',
    'shop',
    'headBarNoBorder',
    'lowPromptBox',
    'UI_scene',
    'rewardedBox',
    'bag',
  ];
  for (const name of [...opened, 'shop']) await load(name);
  expect(below('Canvas/loadNodeT')).toEqual(['rewardedBox', 'reveal', 'lowPromptBox', 'loading']);
  expect(below('Canvas/loadNodeB')).toEqual(['headBarNoBorder', 'UI_scene']);
  expect(below('Canvas/loadNode')).toEqual(['bag', 'shop']);

  // Whichever layer was used last lies on top; the host of the middle one knows the panels of the loader.
  expect(below('Canvas')).toEqual(['loadNodeB', 'loadNode', 'loadNodeT']);
  const host = player.node('Canvas/loadNode').need<import('./loadNode').loadNode>('loadNode');
  expect(host._set_load_node_func(BAG)).toBe(player.node('Canvas/loadNode/bag'));
  expect(below('Canvas/loadNode')).toEqual(['shop', 'bag']);
  expect(below('Canvas')).toEqual(['loadNodeB', 'loadNodeT', 'loadNode']);
});

test('a scene without layers gets them', async () => {
  await open('Bare');
  await load('UI_scene', 'loading');
  expect(below('Canvas')).toEqual(['loadNode', 'loadNodeT']);
  expect(player.node('Canvas/loadNodeT').width).toBe(960);
});

test('a scene has one panel of each path, and the next scene its own', async () => {
  const [first, second] = await load('shop', 'shop');
  expect(second).toBe(first);
  await open('Bare');
  const [other] = await load('shop');
  expect(first?.exists).toBe(false);
  expect(other?.path).toBe('Canvas/loadNode/shop');
});

test('a panel that could not be loaded is tried again, and nobody gets one after the end', async () => {
  expect((await load('shaky'))[0]?.path).toBe('Canvas/loadNode/shaky');
  expect(await load('late')).toEqual([null]);
  player.expectsError('预制体读取错误 path:prefabs/late');
  await player.sees('网络异常');
  isConnected = true;
  const owner = new Node();
  const loading = loader.load('prefabs/late', owner);
  owner.destroy();
  expect(await player.during(loading)).toBe(null);
  expect((await load('late'))[0]?.path).toBe('Canvas/loadNode/late');
});

test('a panel that comes late opens for nobody who has closed what he asked from, but tells what he received', async () => {
  const popup = new Node('popup');
  player.node('Canvas').add(popup);
  const loads = ['next', 'levelUpItem'].map((name) => loader.load(`prefabs/${name}`, popup));
  await Promise.resolve();
  popup.active = false;
  const [next, levelUp] = await player.during(Promise.all(loads));
  expect([next, levelUp?.path]).toEqual([null, 'Canvas/loadNode/levelUpItem']);
  // Whoever closes in the same breath still gets it.
  popup.active = true;
  const last = loader.load('prefabs/last', popup);
  popup.active = false;
  expect((await player.during(last))?.path).toBe('Canvas/loadNode/last');
});

test('a panel that is still to come says so, whoever asks for it', async () => {
  const host = player.node('Canvas/loadNode').need<import('./loadNode').loadNode>('loadNode');
  const ways = [() => load('notYet'), () => host._set_load_node_func(NOT_YET)];
  for (const ask of ways) {
    await ask();
    await player.sees('敬请期待');
    await player.wait(1.1);
  }
});

test('calls of a panel come in the order made, and settle with its answer', async () => {
  const owner = scenes.running;
  KovData.panelLoadFunc(owner, 'prefabs/checkBox', 'setText', 'yes');
  KovData.panelLoadFunc(owner, 'prefabs/checkBox', 'setText', ' or no');
  expect(await player.during(KovData.panelLoadFunc(owner, 'prefabs/checkBox', 'open'))).toBe('yes or no');
  expect(player.isShown('Canvas/loadNode/checkBox')).toBe(true);

  const failing = KovData.panelLoadFunc(owner, 'prefabs/checkBox', 'setBtn1Text', 'No');
  await expect(player.during(failing)).rejects.toThrow('未找到调用');
  player.expectsError('未找到调用');
});

test('a popup that fails to open does not stay in the way, and the player hears of it', async () => {
  const failing = KovData.panelLoadFunc(scenes.running, 'prefabs/checkBox', 'setBtn2Text', 'No');
  await expect(player.during(failing)).rejects.toThrow('broken');
  player.expectsError('broken');
  await player.sees('未知错误');
  expect(player.isShown('Canvas/loadNode/checkBox')).toBe(false);
});
