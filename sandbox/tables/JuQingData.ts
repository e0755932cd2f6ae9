import { keyed, type Rows, type Words, type WriteText } from './write';

const player: Words = ['{0}', '{0}', '{0}'];
const bear: Words = ['石爪', '石爪', 'Stonepaw'];

/** A talk before the first adventure: who speaks, the head of a monster (0 is the player), the words. */
// biome-ignore format: one line of the talk in each line
const lines: readonly (readonly [Words, number, Words])[] = [
  [bear, 10001, ['前面的路，我一个人走不了。', '前面的路，我一個人走不了。', 'I cannot walk the road ahead alone.']],
  [player, 0, ['那就一起走！骰子带了吗？', '那就一起走！骰子帶了嗎？', 'Then we go together! Have you brought the die?']],
  [bear, 10001, ['当然。掷出去，看看命运怎么说。', '當然。擲出去，看看命運怎麼說。', 'Of course. Roll it, and let us see what fate says.']],
];

export function JuQingData(text: WriteText): Rows<'JuQingData'> {
  const rows = lines.map(([name, headid, words], index) => ({
    id: index + 1,
    NameId: text(...name),
    TalkId: text(...words),
    headid,
  }));
  return keyed('id', rows);
}
