/*
 * Tries out the tutorial's small panels. Two of them are built into a scene of the test's own and
 * called directly, the other two are loaded as prefabs through `KovData.panelLoadFunc`. One player
 * serves both tests, and the scene is opened before each.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { at, Clips, clip, DragonBones, Label, Sprite, scenes } from '#engine';
import { enterWorld } from '../../../test/enter-world';
import { openStage, type Player } from '../../../test/play';
import { AudioMng } from '../../core/AudioMng';
import { KovData } from '../../core/KovData';
import { Canvas, Game } from '../../core/scene';
import { FuncShowNode } from './FuncShowNode';
import { MarkAni } from './MarkAni';

let player: Player;

beforeAll(async () => {
  // `FuncShowNode` plays its clip by the name "ShowNode", and `MarkAni` takes the `AudioMng` from
  // its own node, so the scene has to supply both.
  player = await openStage({
    'Shows.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="feature" active={false} width={960} height={640}>
              <FuncShowNode icon={at('icon', Sprite)} bg={at('bg', Clips)} label={at('name', Label)} />
              <node name="icon">
                <Sprite />
              </node>
              <node name="bg">
                <Clips clips={[clip('ShowNode', { 0: { scale: 0 }, 1: { scale: 1 } })]} />
              </node>
              <node name="name">
                <Label />
              </node>
            </node>
            <node name="mark" active={false}>
              <MarkAni
                sprite={at('head', Sprite)}
                label={at('name', Label)}
                ani={at('finger', DragonBones)}
              />
              <AudioMng />
              <node name="head">
                <Sprite />
              </node>
              <node name="name">
                <Label />
              </node>
              <node name="finger" active={false}>
                <DragonBones path="allBones/anxia/anxia" />
              </node>
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await enterWorld(player);
});

beforeEach(() => player.opens('Shows'));

test('a new feature is presented, and a finger leaves its mark', async () => {
  const told: string[] = [];
  const feature = player.node('Canvas/feature');
  feature.need(FuncShowNode).init(3, () => told.push('shown'));
  await player.wait(0.2);
  expect(player.texts(feature)).toEqual(['怪兽孵化']);
  await player.until('its end', () => !feature.shown);
  // No row has this id, so no text shows, but the panel still runs to its end and calls back.
  feature.need(FuncShowNode).init(-1, () => told.push('nothing shown'));
  await player.wait(0.2);
  expect(player.texts(feature)).toEqual([]);
  await player.until('its end', () => !feature.shown);

  const mark = player.node('Canvas/mark').need(MarkAni);
  mark.showMark();
  mark.playAni(() => told.push('marked'));
  // The callback comes when the finger's animation has ended, which has to happen within these two
  // seconds. The list then proves the order, and that each callback came once.
  await player.wait(2);
  expect(told).toEqual(['shown', 'nothing shown', 'marked']);
});

test('a line of the story is typed, and read with two taps; the hint for the line-up goes on', async () => {
  // `open` starts the looping animation without waiting for it, so its promise can settle while
  // the hint goes on.
  await player.during(
    KovData.panelLoadFunc(scenes.running, 'prefabs/buzhenyindao', 'open', { x: 300, y: 200 }),
  );
  // The hand is moved in its parent's space, yet has to end up at the world position that was
  // passed in.
  expect(player.node('Canvas/loadNode/buzhenyindao/hand').toWorld()).toEqual({ x: 300, y: 200 });

  let isRead = false;
  // Not awaited, because it settles only after the taps below; the flag shows when that happens.
  KovData.panelLoadFunc(scenes.running, 'prefabs/storyTeller', 'open', 1).then(() => {
    isRead = true;
  });
  await player.wait(0.5);
  const shown = () => player.texts(player.node('Canvas/loadNode/storyTeller')).join('');
  const begun = shown();
  // The first tap only brings out more of the line. The pause after it gives the promise time to
  // settle, so that the check would notice a panel that closed too early.
  await player.tapAt(480, 320);
  expect(shown().length).toBeGreaterThan(begun.length);
  await player.wait(0.2);
  expect(isRead).toBe(false);
  // With the line fully out, the second tap closes the panel and settles its promise.
  await player.tapAt(480, 320);
  expect([isRead, player.isShown('Canvas/loadNode/storyTeller')]).toEqual([true, false]);
});
