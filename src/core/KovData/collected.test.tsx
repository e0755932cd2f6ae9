import { expect, test } from 'vitest';
import { at, Component, type Node, type Picture, Sprite, scenes } from '#engine';
import { openStage } from '../../../test/play';
import { Canvas } from '../scene';
import { KovData } from '.';

// Stand-ins for the home's upper bar and for the flight.
const Bar = class playerInfomationForMain extends Component {
  layoutNode!: Node;
};
const Flight = class aniResCollection extends Component {
  flown: unknown[] = [];
  playAnimation(x: number, y: number, { name }: Picture, text: string): void {
    this.flown = [x, y, name, text];
  }
};

const counter = (image: string, x: number) => (
  <node name="counter" x={x} y={300}>
    <node name="icon">
      <Sprite image={image} />
    </node>
  </node>
);

test('what was collected flies from its building to its counter, and is gone after five seconds', async () => {
  const player = await openStage({
    'playerInfomationForMain.prefab.tsx': async () => ({
      default: (
        <node name="playerInfomationForMain">
          <Bar layoutNode={at('row')} />
          <node name="row">
            {counter('goods/ui_10004', 100)}
            {counter('goods/ui_10014', 200)}
          </node>
        </node>
      ),
    }),
    'aniResCollection.prefab.tsx': async () => ({
      default: (
        <node name="flight" active={false}>
          <Flight />
        </node>
      ),
    }),
    'Home.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="Home_amphibious_scene">
              <node name="view">
                <node name="contentFirst" x={-40} y={-100}>
                  <node name="13" x={10} />
                </node>
              </node>
            </node>
          </Canvas>
        </node>
      ),
    }),
  });
  await player.opens('Home');
  const flying = KovData.panelLoadFunc(
    scenes.running,
    'prefabs/aniResCollection',
    null,
    13,
    'goods/ui_10014',
    '+5',
  );
  await player.during(flying);
  await player.wait(0.2);
  const flight = player.node('Canvas/flight');
  expect([flight.x, flight.y]).toEqual([-30, -100]);
  expect(flight.need<Component & { flown: unknown[] }>('aniResCollection').flown).toEqual([
    230,
    400,
    'ui_10014',
    '+5',
  ]);
  await player.wait(5);
  expect(flight.exists).toBe(false);
});
