import { keyed, type Rows, type Words, type WriteText } from './write';

/** From what friends do first to what only the best of them do. Screens never offer the last one. */
const kinds: Words[] = [
  ['喝杯果汁', '喝杯果汁', 'A glass of juice'],
  ['采野花', '採野花', 'Picking flowers'],
  ['喂小鸭子', '餵小鴨子', 'Feeding the ducks'],
  ['爬大树', '爬大樹', 'Climbing a tree'],
  ['堆沙堡', '堆沙堡', 'Building a sandcastle'],
  ['数星星', '數星星', 'Counting stars'],
];

export function yuihui(text: WriteText): Rows<'yuihui'> {
  const row = (name: Words, index: number) => ({
    Id: index + 1,
    close: 40 * index,
    cont: name[0],
    DesId: text(...name),
    tim: 10 * (index + 1),
  });
  return keyed('Id', kinds.map(row));
}
