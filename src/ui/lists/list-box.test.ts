import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';

const BOX = 'Canvas/loadNode/SlaveWorkSelectBox';

test('a captive gets the work that the player finds in the list', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const open = () =>
    player.during(
      KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/SlaveWorkSelectBox', 'initContent', {
        UserId: 7,
        Level: 1,
      }),
    );
  await open();
  await player.wait(0.5);
  await player.drag(`${BOX}/bg/scrollView`, 0, 150);
  await player.drag(`${BOX}/bg/scrollView`, 0, 150);
  await player.wait(2);
  const rows = player.node(`${BOX}/bg/scrollView/view/content`).children;
  const last = rows.find((row) => player.texts(row).includes('雕刻图腾'));
  const choose = () => player.tap(last!.at('ok'));

  player.world.refuse(2030, '他正在睡觉');
  await choose();
  await player.sees('他正在睡觉');
  expect(player.isShown(BOX)).toBe(true);

  // On a slow line he taps again, and then another one.
  player.world.delay = 1;
  await choose();
  await choose();
  await player.tap(rows.find((row) => row !== last && row.shown)!.at('ok'));
  await player.wait(1.5);
  expect(player.isShown(BOX)).toBe(false);
  const asked = player.world.requests.filter(({ ActionId }) => ActionId === 2030);
  expect(asked.map(({ fields }) => fields)).toMatchObject(Array(2).fill({ Id: '7', Work: '10' }));
  player.world.delay = 0;

  await open();
  expect(player.texts(player.node(BOX))).toContain('打扫');
});
