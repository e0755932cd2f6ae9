import { expect, test } from 'vitest';
import { openStage } from '../../../test/play';
import type { RedItems } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { loadTables } from '../../core/tables/tables';
import { gameUIToRigthUP } from './gameUIToRigthUP';
import { SideStrip } from './gameUIToRigthUP.layout';

test('a strip of buttons is pulled out by its first and pushed back by its last', async () => {
  const player = await openStage({
    'Strip.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <SideStrip name="edge" />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  await player.during(loadTables());
  await player.opens('Strip');
  const strip = player.node('Canvas/edge/gameUIToRigthUP').need(gameUIToRigthUP);
  const opened: number[] = [];
  for (const feature of [2, 5, 19]) {
    strip.getAddBtn(feature, { IsHecDb: true } as RedItems).set_finish_fun((id) => opened.push(id));
  }
  const [first, , last] = strip.nodeList.children;
  const seen = () => [first!.worldBox.x, first!.at('head').active, last!.at('tail').active];
  await player.wait(0.1);
  expect([...seen(), first!.at('sp').active]).toEqual([905, true, false, true]);

  // A second tap on the way has no effect.
  await player.tap(first!.at('head'));
  await player.tap(first!.at('head'));
  await player.wait(0.6);
  expect(seen()).toEqual([576, false, true]);
  await player.tap(last!);
  expect(opened).toEqual([19]);

  await player.tap(last!.at('tail'));
  await player.wait(0.6);
  expect(seen()).toEqual([905, true, false]);
});
