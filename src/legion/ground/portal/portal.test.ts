/*
 * Takes the portal window through its whole use with prepared replies: the full list, a search,
 * the way back, an empty list and a refused journey. The pauses between steps matter, because
 * searching and travelling share one guard against double taps.
 */
import { expect, test } from 'vitest';
import type { ScrollView } from '#engine';
import { successText } from '../../../../sandbox/protocol';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { PortalEntry } from '../records';

const BOX = 'Canvas/portalLayer/box';

function legion(GroupId: number, GroupName: string, AbbName = ''): PortalEntry {
  return { GroupId, GroupName, AbbName, ImgId: GroupId, LeaderName: '莉亚', CE: 1234567 };
}

test('the portal lists legions, finds them by name, and leads to one of them', async () => {
  const player = await arriveOnGround();
  const { Scut } = await import('../../../core/net/Scut');
  const legions = (action: 2206 | 2211, ...Items: PortalEntry[]) =>
    player.world.damage(action, successText(action, { Items }));
  const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
  const texts = () => player.texts(player.node(BOX));
  const room = () => player.component<ScrollView>(`${BOX}/list/scrollView`, 'ScrollView').content!.height;

  const all = [legion(1, '狼群', '狼'), legion(2, '熊窝'), legion(3, '鹰巢')];
  legions(2206, ...all);
  await player.during(Scut.send({ ActionId: 2206, Type: 0 }));
  expect(texts()).toEqual(expect.arrayContaining(['[狼]狼群', '熊窝', '1234567']));
  const roomForAll = room();

  legions(2211, legion(2, '熊窝'));
  await player.types(`${BOX}/search`, '熊');
  await player.tap(`${BOX}/find`);
  await player.tap(`${BOX}/find`);
  // Two quick taps send one search, with the name as percent-encoded UTF-8: 熊 becomes three bytes.
  expect(asked(2211).map(({ fields }) => fields)).toMatchObject([{ GroupIdName: '%E7%86%8A' }]);
  expect(texts()).toEqual(expect.arrayContaining(['返回', '熊窝']));
  expect(texts()).not.toContain('鹰巢');
  // The list adds a spare row, so it shrinks from four rows to two.
  expect(room()).toBeLessThan(roomForAll);
  await player.wait(0.6);

  legions(2206);
  // Going back empties the search field, so all legions are asked for with 2206.
  await player.tap('返回');
  expect(texts()).toContain('没有找到兵团');
  await player.wait(0.6);
  legions(2206, ...all);
  await player.tap(`${BOX}/find`);
  await player.wait(0.6);

  player.world.refuse(2207, '传送门累了');
  player.world.delay = 1;
  await player.tap('传送');
  await player.tap('传送');
  await player.sees('传送门累了');
  // Every row has this button; the one tapped belongs to the last legion.
  expect(asked(2207).map(({ fields }) => fields.GroupId)).toEqual(['3']);
  expect(texts()).toContain('鹰巢');
});
