import type { DnaCost, DnaRow, DnaValue } from '../../src/monsters/tables';
import { keyed, type Rows, range, type Words, type WriteText } from './write';

export const dnaStages = 3;

/** The nodes of a page: their names, what they raise, and by how many percent a level does on the first page. */
const nodes: readonly { name: Words; raises: Words; percent: number }[] = [
  { name: ['力量基因', '力量基因', 'Gene of strength'], raises: ['攻击', '攻擊', 'Attack'], percent: 2 },
  { name: ['生命基因', '生命基因', 'Gene of life'], raises: ['生命', '生命', 'Health'], percent: 2 },
  {
    name: ['坚甲基因', '堅甲基因', 'Gene of armour'],
    raises: ['物防', '物防', 'Physical defence'],
    percent: 3,
  },
  { name: ['灵盾基因', '靈盾基因', 'Gene of wards'], raises: ['魔防', '魔防', 'Magic defence'], percent: 3 },
  {
    name: ['始祖基因', '始祖基因', 'Ancestral gene'],
    raises: ['全属性', '全屬性', 'All stats'],
    percent: 10,
  },
];

const genes = [5, 10, 20, 30, 50];
/** What the big node of each page eats: defenders, then attackers, then supporters. */
const food = [2, 1, 3];

/** Names the kind of a node by its page and its place there, both from 1 on. */
export function dnaKind(page: number, place: number): number {
  return 100 * page + place;
}

export function monsterJinHuaData(text: WriteText): Rows<'monsterJinHuaData'> {
  const rows = range(1, dnaStages).flatMap((page) =>
    nodes.map(({ name, raises, percent }, index): DnaRow => {
      const levels = index < 4 ? 5 : 1;
      const values = range(0, levels).map((Lv): DnaValue => ({ Lv, Value: Lv * page * percent, Type: 2 }));
      const costs = genes.map((cost): DnaCost => ({ Cost: cost * page }));
      const meals: DnaCost[] = [{ Cost: 300 * page }, { Cost: 0 }];
      return {
        jinId2: dnaKind(page, index + 1),
        NameId: text(...name),
        desValue1Id: text(...raises),
        desValue1: JSON.stringify(values),
        needexpList: JSON.stringify(costs),
        needexpList2: JSON.stringify(meals),
        needtype: food[page - 1]!,
      };
    }),
  );
  return keyed('jinId2', rows);
}
