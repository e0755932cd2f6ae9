import { afterEach, beforeAll, expect, test } from 'vitest';
import { step } from '../frame';
import { build } from '../layout/build';
import { copy } from '../layout/copy';
import { at, call, type NodeElement } from '../layout/element';
import { touchEnd, touchMove, touchStart } from '../touch/fingers';
import { Component } from '../tree/component';
import { show } from '../tree/life';
import { scenes } from '../tree/scenes';
import { Button } from './Button';
import { Slider } from './Slider';
import { Sprite } from './Sprite';
import { Toggle } from './Toggle';
import { ToggleGroup } from './ToggleGroup';

const scene = scenes.running;

class Panel extends Component {
  done: string[] = [];
  onTap(button: Button, text: string): void {
    this.done.push(`${button.node.name} ${text}`);
  }
  onChange(toggle: Toggle): void {
    this.done.push(`now ${toggle.node.name}`);
  }
  taken(): string[] {
    const all = this.done;
    this.done = [];
    return all;
  }
}

const layout = (
  <node name="panel" width={400} height={400}>
    <Panel />
    <node name="ok" width={100} height={50}>
      <Sprite />
      <Button greys click={[call(Panel, 'onTap', 'a'), call(Panel, 'onTap', 'b')]} />
    </node>
    <node name="tabs" y={100}>
      <ToggleGroup change={[call(Panel, 'onChange')]} />
      {['one', 'two', 'three'].map((name, index) => (
        <node name={name} x={100 * index} width={80} height={50}>
          <Toggle mark={at('mark')} on={index === 0} click={[call(Panel, 'onTap')]} />
          <node name="mark" />
        </node>
      ))}
    </node>
    <node name="sound" y={-100} width={80} height={50}>
      <Toggle click={[call(Panel, 'onTap')]} />
    </node>
    <node name="slider" y={-180} width={200} height={10}>
      <Slider handle={at('handle')} change={[call(Panel, 'onTap')]} />
      <node name="handle" width={40} height={40} />
    </node>
  </node>
) as NodeElement;

function open() {
  // The last tap of the test before is long over.
  step(1);
  const node = build(layout);
  scene.add(node);
  return { node, panel: node.need(Panel) };
}

function tap(x: number, y: number): void {
  touchStart(1, x, y);
  touchEnd(1, x, y);
}

beforeAll(() => show(scene));
afterEach(() => scene.destroyChildren());

test('a tap runs what is bound to the button, unless it ends elsewhere or the button does not react', () => {
  const { node, panel } = open();
  const button = node.at('ok', Button);
  const above: string[] = [];
  node.on('touchEnd', ({ target }) => above.push(target.name));
  tap(0, 0);
  expect(panel.taken()).toEqual(['ok a', 'ok b']);
  touchStart(1, 0, 0);
  touchEnd(1, 0, 60);
  touchStart(1, 0, 0);
  button.interactable = false;
  touchEnd(1, 0, 0);
  expect(panel.taken()).toEqual([]);
  // A button keeps its touches to itself as long as it reacts.
  expect(above).toEqual(['ok']);
  expect(node.at('ok', Sprite).grey).toBe(true);
  button.interactable = true;
  expect(node.at('ok', Sprite).grey).toBe(false);
});

test('a pressed button grows and shrinks back, however often and by whatever it ends', () => {
  const { node } = open();
  const ok = node.at('ok');
  ok.scaleX = -0.5;
  ok.scaleY = 0.5;
  const ends = [
    () => touchEnd(1, 0, 0),
    () => touchMove(1, 0, 300),
    () => Object.assign(ok, { active: false }),
    () => Object.assign(ok.need(Button), { interactable: false }),
  ];
  for (const end of ends) {
    touchStart(1, 0, 0);
    for (let frame = 0; frame < 4; frame += 1) step(0.03);
    expect([ok.scaleX, ok.scaleY]).toEqual([-0.55, 0.55]);
    end();
    for (let frame = 0; frame < 4; frame += 1) step(0.03);
    expect([ok.scaleX, ok.scaleY]).toEqual([-0.5, 0.5]);
    ok.active = true;
  }
});

test('a button that something else scales meanwhile stays as that leaves it', () => {
  const { node } = open();
  const ok = node.at('ok');
  ok.scale = 0.2;
  touchStart(1, 0, 0);
  step(0.03);
  ok.scale = 1;
  step(0.03);
  touchEnd(1, 0, 0);
  step(0.3);
  expect(ok.scale).toBe(1);
});

test('of a group one toggle is on; code sets it silently, a tap and `check` run what is bound', () => {
  const { node, panel } = open();
  const tabs = node.at('tabs', ToggleGroup);
  const marks = (): boolean[] => node.at('tabs').children.map((tab) => tab.at('mark').active);
  expect([tabs.chosen, marks()]).toEqual([0, [true, false, false]]);
  tap(100, 100);
  expect([tabs.chosen, marks()]).toEqual([1, [false, true, false]]);
  tap(100, 100);
  expect(panel.taken()).toEqual(['two ', 'now two']);
  tabs.chosen = 2;
  node.at('tabs/one', Toggle).on = true;
  expect([tabs.chosen, marks(), panel.taken()]).toEqual([0, [true, false, false], []]);
  node.at('tabs/three', Toggle).check();
  node.at('tabs/three', Toggle).check();
  expect([tabs.chosen, panel.taken()]).toEqual([2, ['three ', 'now three']]);
  expect(copy(node).at('tabs', ToggleGroup).chosen).toBe(2);
});

test('a toggle on its own is switched off by the next tap', () => {
  const { node, panel } = open();
  const sound = node.at('sound', Toggle);
  tap(0, -100);
  expect(sound.on).toBe(true);
  tap(0, -100);
  expect([sound.on, panel.taken()]).toEqual([false, ['sound ', 'sound ']]);
});

test('a slider follows the finger and tells of it; code moves it silently', () => {
  const { node, panel } = open();
  const slider = node.at('slider', Slider);
  slider.progress = 0.25;
  expect([node.at('slider/handle').x, panel.taken()]).toEqual([-50, []]);
  // On the handle, beside the track.
  touchStart(1, -50, -165);
  touchMove(1, 30, -100);
  touchMove(1, 300, -100);
  touchEnd(1, 300, -100);
  expect([slider.progress, panel.taken()]).toEqual([1, ['slider ', 'slider ']]);
});
