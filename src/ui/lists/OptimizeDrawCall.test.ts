/*
 * Builds a board of tiles whose parts name a container, runs the grouping on it and checks where
 * the parts end up.
 */
import { expect, test } from 'vitest';
import { Node } from '#engine';
import { OptimizeDrawCall } from './OptimizeDrawCall';
import { optDrawCallItem } from './optDrawCallItem';

function tile(x: number, order: number, isHidden = false): Node {
  const item = Object.assign(new Node('tile'), { x, scale: 2, active: !isHidden });
  const part = Object.assign(new Node('ground'), { x: 10 });
  item.add(part);
  item.attach(optDrawCallItem, {
    optNodeList: [part],
    optContainerName: 'grounds',
    optContainerZIndex: order,
  });
  item.attach(optDrawCallItem, { optNodeList: [new Node()] });
  return item;
}

test('like parts of all items come together, where and as they were seen', () => {
  const board = new Node('board');
  for (const item of [tile(100, -1), tile(200, 5, true)]) board.add(item);
  const grouping = board.attach(OptimizeDrawCall);
  grouping.do();
  // The second run finds the parts already in their container and skips them.
  grouping.do();
  const [grounds] = board.children;
  expect([grounds?.name, grounds?.order, board.children.length]).toEqual(['grounds', -1, 3]);
  // A part keeps its place on the board: 100 + 2 * 10 = 120. The second stays unseen because its
  // tile was hidden, and the order -1 comes from the first tile, which made the container.
  expect(grounds?.children.map(({ x, active }) => [x, active])).toEqual([
    [120, true],
    [220, false],
  ]);

  // A board that is hidden while it is built does not lose its parts.
  board.active = false;
  board.add(tile(300, 0));
  grouping.do();
  expect(grounds?.children.map(({ active }) => active)).toEqual([true, false, true]);
});
