/*
 * Works out the stats at level 100, with the growth of the last star, for monsters with ids below
 * 40000.
 */
import { monsters } from '../monsters';
import { monsterRow } from './MonsterData';
import { growth } from './MonsterGrowData';
import { keyed, type Rows, type WriteText } from './write';

const lastLevel = 100;

/** What players see of a monster that has grown as far as it can. */
export function MonsterMAXData(text: WriteText): Rows<'MonsterMAXData'> {
  const owned = [...monsters.values()].filter(({ id }) => id < 40000);
  return keyed(
    'Id',
    owned.map((monster) => {
      const row = monsterRow(text, monster);
      // Rows hold hundredths, growth ten-thousandths. A base of 10050 with 500 a level gives 10050
      // + 100 × 2.3 × 500 = 125050, so 1250 after rounding down.
      const grown = (base: number, perLevel: number) =>
        Math.floor((base + lastLevel * (growth.at(-1)! / 10000) * perLevel) / 100);
      const hp = grown(row.hp, row.hplvadd);
      const fattack = grown(row.fattack, row.fattacklvadd);
      const mattack = grown(row.mattack, row.mattacklvadd);
      const fdef = grown(row.fdef, row.fdeflvadd);
      const mdef = grown(row.mdef, row.mdeflvadd);
      // Health counts a tenth in `CE`, the other stats in full.
      return {
        Id: monster.id,
        CE: Math.round(hp / 10 + fattack + mattack + fdef + mdef),
        hp,
        fattack,
        mattack,
        fdef,
        mdef,
      };
    }),
  );
}
