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

  await choose();
  await player.wait(0.5);
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2030, fields: { Id: '7', Work: '10' } });
  expect(player.isShown(BOX)).toBe(false);

  await open();
  expect(player.texts(player.node(BOX))).toContain('打扫');
});
