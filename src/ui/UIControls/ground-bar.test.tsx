import { expect, test } from 'vitest';
import { playerRecord } from '../../../sandbox/features/person';
import { openStage } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { Canvas, Game } from '../../core/scene';
import { loadTables } from '../../core/tables/tables';
import { playerInfomationForGround } from './playerInfomationForGround';
import { GroundBar } from './playerInfomationForGround.layout';

test('a currency is explained as long as a finger lies on it', async () => {
  const player = await openStage({
    'Ground.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <GroundBar />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  CommonData.initLanguageFunc(0);
  await player.during(loadTables());
  await player.opens('Ground');
  const bar = player.node('Canvas/playerInfomationForGround').need(playerInfomationForGround);
  bar.initData(playerRecord(player.world.settle('chief01', 'secret1', '小石头'), 0));
  await player.wait(0.1);

  const [sun] = bar.nodeList.children;
  await player.hold(sun!.at('tBoxNode'), () => player.sees('向日葵收集的阳光'));
  expect(player.texts()).toEqual(['5K', '2K', '2K', '102/102', '300']);
});
