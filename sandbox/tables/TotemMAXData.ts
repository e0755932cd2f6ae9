import type { GrownTotemRow } from '../../src/monsters/tables';
import { totemRow, totems } from './TotemData';
import { amountAt, attributesOf, columnOf } from './totem-attributes';
import { keyed, type Rows, type WriteText } from './write';

const lastLevel = 15;

export function TotemMAXData(text: WriteText): Rows<'TotemMAXData'> {
  return keyed(
    'Id',
    totems.map((totem): GrownTotemRow => {
      const row = totemRow(text, totem);
      const amounts = attributesOf(row).map((type) => [columnOf(type), amountAt(row, type, lastLevel)]);
      return { Id: totem.id, ...Object.fromEntries(amounts) };
    }),
  );
}
