import { expect, test } from 'vitest';
import { loadPrefab, RichText } from '#engine';
import { emptyScene } from '../../../test/empty-scene';
import { openStage } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import { newBigItem } from '../../ui/cells/newBigItem';
import { giftRecordViewCell } from './giftRecordViewCell';

test('a row tells what a gift holds, and how many, and refills its one cell', async () => {
  const player = await openStage({ 'Plain.scene.tsx': emptyScene });
  CommonData.initLanguageFunc(0);
  await player.opens('Plain');
  await player.during(whenTablesAreLoaded());
  const node = (await player.during(loadPrefab('prefabs/giftRecordViewCell'))).create();
  player.node('Canvas').add(node);
  const row = node.need(giftRecordViewCell);
  const gift = [
    { Id: 10004, Count: 3 },
    { Id: 10001, Count: 5 },
  ];
  for (const at of [0, 1, 1]) row.updateItem(at, gift);
  expect(node.getAllBelow(RichText).map(({ text }) => text)).toContain('钻石  X  <color=green>5</color>');
  const shown = node.getAllBelow(newBigItem).filter((cell) => cell.node.shown);
  expect(shown.map(({ count }) => count.node.active)).toEqual([false]);
  expect(gift[1]!.Count).toBe(5);

  row.updateItem(2, gift);
  expect(player.texts(node)).toEqual([]);
});
