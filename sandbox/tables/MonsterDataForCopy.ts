/*
 * Writes the rows of the boss twins: the plain row under another id, larger, with double health
 * and no evolution.
 */
import { monsters } from '../monsters';
import { bossOf, monsterRow } from './MonsterData';
import { keyed, type Rows, type WriteText } from './write';

export function MonsterDataForCopy(text: WriteText): Rows<'MonsterDataForCopy'> {
  // `bossOf` gives ids from 20000 on back unchanged, so these have no twin; 10019 gets 20019.
  const twins = [...monsters.values()].filter(({ id }) => bossOf(id) !== id);
  return keyed(
    'Id',
    twins.map((monster) => {
      const plain = monsterRow(text, monster);
      return {
        ...plain,
        Id: bossOf(monster.id),
        scale: 1.5,
        hpheight: 244,
        heroWidth: 12,
        hp: 2 * plain.hp,
        hplvadd: 2 * plain.hplvadd,
        isEvol: 0,
        EvolIds: '',
      };
    }),
  );
}
