import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';

const BOX = 'Canvas/loadNode/teachBox';
const CONFIRM = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

test('a date is counted down from when the server has agreed to it, and paid once', async () => {
  const player = await arriveHome();
  const [tribe] = player.world.state.players;
  tribe!.friends.all = [{ id: 1, close: 70, dates: 0, flowers: 0 }];
  tribe!.person.FriendlyValue = 100;
  await player.opens('GoodFriendsMain');
  await player.sees('1/50');
  const [row] = player.node('Canvas/GoodFriendsMainScene/panel/scrollView/view/content').children;
  const { KovData } = await import('../../core/KovData');
  const friend = { Id: 1, Close: 70 };
  const panel = 'prefabs/teachBox';
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), panel, 'initContent', friend, 1, row));
  await player.wait(0.5);
  const kinds = player.node(`${BOX}/bg/scrollView/view/content`).children;
  expect(kinds.map((kind) => player.texts(kind))).toEqual([
    ['一起钓鱼', '00:10:00'],
    ['草地野餐', '00:30:00'],
  ]);

  player.world.refuse(2043, '服务器繁忙');
  await player.tap(kinds[0]!);
  await player.sees('是否消耗15友情值');
  await player.tap(CONFIRM);
  await player.sees('服务器繁忙');
  expect(player.isShown(BOX)).toBe(true);
  expect(player.texts(row)).not.toContain('00:10:00');

  await player.wait(0.5);
  player.world.delay = 2;
  for (let time = 0; time < 2; time += 1) {
    await player.tap(kinds[0]!);
    await player.wait(0.3);
    await player.tap(CONFIRM);
    await player.wait(0.5);
  }
  await player.until('the date', () => !player.isShown(BOX));
  expect(player.texts(row).some((text) => text.startsWith('00:09:5') || text === '00:10:00')).toBe(true);
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2043)).toHaveLength(2);
});
