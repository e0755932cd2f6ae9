/*
 * Builds a row of advice for each totem set, pairing the set's name with the hint at the same
 * place in `uses`.
 */
import { totemSets } from './TotemData';
import type { Rows, Words, WriteText } from './write';

/** What each set is good for. */
const uses: readonly Words[] = [
  ['适合站在前排的输出怪兽。', '適合站在前排的輸出怪獸。', 'For attackers in the front line.'],
  ['适合收割残血敌人的怪兽。', '適合收割殘血敵人的怪獸。', 'For those who finish off the wounded.'],
  ['适合先手进攻的怪兽。', '適合先手進攻的怪獸。', 'For those who strike first.'],
  ['适合战斗到最后的怪兽。', '適合戰鬥到最後的怪獸。', 'For those who fight to the last.'],
  ['适合扰乱敌阵的怪兽。', '適合擾亂敵陣的怪獸。', 'For those who spread confusion.'],
  ['适合控制敌人的怪兽。', '適合控制敵人的怪獸。', 'For those who hold the enemy back.'],
  ['适合承受攻击的怪兽。', '適合承受攻擊的怪獸。', 'For those who take the blows.'],
  ['适合保护自己的怪兽。', '適合保護自己的怪獸。', 'For those who must hold out.'],
];

export function totemSuggestData(text: WriteText): Rows<'totemSuggestData'> {
  // Ids count from 1, so the set at index 0 gets row 1. `uses` needs an entry for each set, since
  // spreading undefined would throw.
  return Object.fromEntries(
    totemSets.map((name, index) => [
      index + 1,
      { TotemNameId: text(...name), DesId: text(...uses[index]!), title: name[0] },
    ]),
  );
}
