/*
 * Plays a two-step tutorial of the older kind from its first line to its last tap. The test puts
 * its own step and dialog rows into `tables`, switches the overlay on and starts step 1 by hand.
 * From then on taps alone drive it: they go through `GuidNode` to `GuidStepCommon`, which moves
 * from line to line and then to the ring. `Door` lies outside the overlay and records the touches
 * that the overlay passes on. The rows must be in place before the overlay becomes active, because
 * a part reads them when it is constructed.
 */
import { expect, test } from 'vitest';
import { at, Component, DragonBones, Label, Sprite } from '#engine';
import { enterWorld } from '../../../test/enter-world';
import { openStage } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { Canvas, Game } from '../../core/scene';
import { tables } from '../../core/tables/tables';
import { GuidNode } from './GuidNode';

const heard: string[] = [];

class Door extends Component {
  override onLoad(): void {
    for (const kind of ['touchStart', 'touchEnd'] as const) this.node.on(kind, () => void heard.push(kind));
  }
}

test('somebody speaks, and then a ring lets a tap through to what it lies around', async () => {
  const player = await openStage({
    'Old.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="door" x={200} width={100} height={100}>
              <Door />
            </node>
            <node name="guide" active={false} width={960} height={640}>
              <GuidNode
                touchNode={at('.')}
                userNode={at('user', DragonBones)}
                leaderNode={at('leader', DragonBones)}
                hint={at('hint', DragonBones)}
                dialogNode={at('dialog')}
                dialogLabel={at('dialog', Label)}
                fingerNode={at('finger')}
                ringNode={at('ring')}
                name1={at('name1', Label)}
                name2={at('name2', Label)}
                headSp={at('head', Sprite)}
                skipBtn={at('skip')}
                guidTalkNode={at('talk')}
                guidTalkLabel={at('talk', Label)}
              />
              {['user', 'leader', 'hint'].map((name) => (
                <node name={name}>
                  <DragonBones />
                </node>
              ))}
              {['dialog', 'name1', 'name2', 'talk'].map((name) => (
                <node name={name}>
                  <Label />
                </node>
              ))}
              <node name="head">
                <Sprite />
              </node>
              <node name="finger" active={false} />
              <node name="ring" active={false} width={120} height={120} />
              <node name="skip" active={false} />
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await enterWorld(player);
  // Both steps share a scene. The empty `touchNode` sends the tap to the very node that the ring
  // lies around, and `ringTime` 0 adds no delay.
  const step = {
    big: 7,
    sceneName: 'Old',
    ringNode: '',
    touchNode: '',
    ringTime: 0,
    savetype: 0,
    dialogs: '',
  };
  const line = { role: 1, action: 'talk', talkBg: '' };
  // Borrows two ids that exist in the texts, so that the expected words can be looked up instead
  // of written out.
  const [hello, go] = Object.keys(tables.globalData).map(Number);
  // The arrays have a hole at 0, so that a row's index equals its id: `doDialogStep` and
  // `initDialog` look rows up by id.
  Object.assign(tables, {
    UserGuidData: Object.assign([], {
      1: { ...step, id: 1, small: 1, type: 4, dialogs: '[1,2]' },
      2: { ...step, id: 2, small: 2, type: 1, ringNode: 'Canvas/door' },
    }),
    UserGuidDialogData: Object.assign([], {
      1: { ...line, DialogId: hello },
      2: { ...line, role: -1, action: '', DialogId: go },
    }),
  });
  CommonData.updateGuid(7, 3);
  await player.opens('Old');
  const overlay = player.node('Canvas/guide');
  overlay.active = true;
  await player.wait(0.2);
  expect(player.texts(overlay)).toEqual(['小石头:']);

  // Part 7 has two rows, so with 3 as `small` the tap in the ring finds no further row, and no
  // part 8 either, which closes the overlay.
  overlay.need(GuidNode).begin(7, 3).runStep(1);
  const said = (id: number | undefined) => CommonData.set_lg_func(id ?? 0);
  expect(player.texts(overlay)).toEqual([said(hello), '山羊村长']);
  await player.tapAt(480, 100);
  expect(player.texts(overlay)).toEqual([said(go), '小石头:']);
  // A touch that starts less than 500 ms after the last counted one is ignored, so each further
  // tap waits half a second.
  await player.wait(0.5);
  await player.tapAt(480, 100);
  await player.until('the ring', () => player.isShown('Canvas/guide/ring'));

  // This tap misses the ring and becomes "broken"; the next touch starts a new one.
  await player.wait(0.5);
  await player.tapAt(100, 100);
  expect(heard).toEqual([]);
  await player.wait(0.5);
  // The door's centre: 480 + 200 across the 960 wide canvas, and half of its height of 640.
  await player.tapAt(680, 320);
  expect(heard).toEqual(['touchStart', 'touchEnd']);
  // The last step is done.
  expect(overlay.shown).toBe(false);
});
