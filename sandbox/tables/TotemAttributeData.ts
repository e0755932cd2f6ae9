import { totemRow, totems } from './TotemData';
import { amountAt, columnOf } from './totem-attributes';
import { keyed, type Rows, range, type WriteText } from './write';

const levels = 15;

/** All totems of a quality grow alike. */
export function TotemAttributeData(text: WriteText): Rows<'TotemAttributeData'> {
  const rows = range(1, 5).flatMap((quality) => {
    const row = totemRow(text, totems.find((totem) => totem.quality === quality)!);
    return range(1, levels).map((level) => {
      const amount = (type: number) => [columnOf(type), amountAt(row, type, level)];
      return { Id: 100 * quality + level, ...Object.fromEntries(range(1, 8).map(amount)) };
    });
  });
  return keyed('Id', rows);
}
