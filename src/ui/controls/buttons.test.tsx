import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { openStage, type Player } from '../../../test/play';
import { Canvas, Game } from '../../core/scene';
import type { Button } from '../../engine/widgets/Button';
import { Label } from '../../engine/widgets/Label';
import { Text, TextButton } from '../look';
import { EvenLetters } from './EvenLetters';
import type { SwitchBtnItem } from './SwitchBtnItem';
import tab from './SwitchBtnItem.prefab';
import type { slideBtn } from './slideBtn';
import { SlideSwitch } from './slideBtn.layout';
import { WhyNot } from './WhyNot';

let player: Player;

beforeAll(async () => {
  const places = [{ text: 'one' }, { text: 'two' }, { text: 'three' }];
  player = await openStage({
    'Buttons.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <SlideSwitch width={300} places={places} bare y={100} />
            <SlideSwitch name="stretching" active={false} width={300} places={places} bare y={-100} />
            {tab}
            <TextButton name="button" x={300}>
              <WhyNot reason={['还早', '還早', 'Too early']} />
            </TextButton>
            <node name="captions" y={200}>
              <EvenLetters />
              <Text text="short" size={20} width={100} height={30} />
              <Text text="a caption that is much too long" size={20} width={100} height={30} />
              <Text text="mark" size={12} width={100} height={30} />
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
});

beforeEach(async () => {
  await player.opens('Buttons');
});

test('a slide switch tells each new place that its knob comes to rest on', async () => {
  const slide = player.component<slideBtn>('Canvas/slideBtn', 'slideBtn');
  const told = vi.fn();
  slide.onToggleFunc = (value) => told(value);
  const news = (): unknown[] => told.mock.calls.splice(0).flat();

  expect(slide.checkInPos(0)).toBe(true);
  await player.tap('one');
  await player.wait(0.5);
  expect(news()).toEqual([]);

  await player.tap('three');
  await player.wait(0.5);
  expect(news()).toEqual(['2']);

  // Let go between two places, the knob goes on to the one under its middle.
  await player.drag('three', -130, 0);
  await player.wait(0.5);
  expect(news()).toEqual(['1']);
  expect(slide.checkInPos(1)).toBe(true);

  slide.onClickFunc = (_place, value) => told(`tapped ${value}`);
  await player.tap('one');
  await player.wait(0.5);
  expect(news()).toEqual(['tapped 0']);
  expect(slide.checkInPos(1)).toBe(true);
});

test('a tab calls back when it is selected, but not for its first state', async () => {
  const item = player.component<SwitchBtnItem>('Canvas/SwitchBtnItem', 'SwitchBtnItem');
  const callback = vi.fn();
  item.setData(2, 'tab', true, callback);
  await player.tap('tab');
  expect(callback).not.toHaveBeenCalled();
  item.setState(false);
  await player.tap('tab');
  await player.tap('tab');
  expect(callback.mock.calls).toEqual([[2]]);
});

test('on its way between two places the ground of a knob goes from one width to the other', async () => {
  const node = player.node('Canvas/stretching');
  const slide = node.need<slideBtn>('slideBtn');
  const widths = [80, 120, 100];
  for (const [index, place] of slide.brkPos.children.entries()) place.width = widths[index]!;
  slide.bgScaleEffect = true;
  node.active = true;
  const ground = slide.btnSp.node;

  slide.scrollToPos(1, 0.5);
  await player.wait(0.1);
  expect(ground.width).toBeGreaterThan(80);
  expect(ground.width).toBeLessThan(120);
  await player.wait(1);
  expect(ground.width).toBeCloseTo(120);
});

test('a button that rests tells why, but not after the tap that made it rest', async () => {
  const button = player.component<Button>('Canvas/button', 'Button');
  button.click = [() => Object.assign(button, { interactable: false })];
  await player.tap(button.node);
  await player.wait(0.2);
  expect(player.texts()).not.toContain('还早');
  await player.tap(button.node);
  await player.sees('还早');
});

test('captions side by side have letters as small as the longest of them needs', async () => {
  const captions = player.node('Canvas/captions').getAllBelow(Label);
  const sizes = () => captions.map(({ block }) => block?.runs[0]?.style.size);
  const [short, long, mark] = sizes();
  expect(short).toBeLessThan(20);
  expect(long).toBe(short);
  expect(mark).toBe(12);

  captions[1]!.text = 'long';
  await player.wait(0.1);
  expect(sizes()).toEqual([20, 20, 12]);
});
