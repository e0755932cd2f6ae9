import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';

test('a gain of power covers none of the sums, neither on a phone nor on a squarer screen', async () => {
  const player = await arriveHome();
  const { CommonData } = await import('../../core/CommonData');
  const { KovData } = await import('../../core/KovData');
  const { fitScreen } = await import('../../engine/screen');
  const { playerShowItem } = await import('../UIControls/playerShowItem');
  for (const scene of ['BagScene', 'NewLegionScene'] as const) {
    await player.during(CommonData.onNewShowNextScene(scene));
    for (const [width, height] of [
      [1280, 640],
      [960, 640],
      [960, 720],
    ] as const) {
      fitScreen(width, height);
      const canvas = player.node('Canvas');
      await player.during(KovData.panelLoadFunc(canvas, 'prefabs/aniFightCap', 'playAnimation', 0, 1234));
      await player.wait(1.5);
      const sums = canvas.getAllBelow(playerShowItem).filter(({ node }) => node.shown);
      expect(sums.length).toBeGreaterThan(3);
      const number = player.node('Canvas/loadNodeT/aniFightCap/content/number').worldBox;
      for (const { node } of sums) {
        const { x, y } = node.worldBox;
        expect(number.x + number.width <= x || number.y + number.height <= y).toBe(true);
      }
    }
  }
});
