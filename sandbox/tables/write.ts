import type { GoodsText, TableName, Tables, TextId, TextRow } from '../../src/core/tables/rows';

/** Simplified Chinese, traditional Chinese, English. */
export type Words = readonly [chinese: string, ft: string, english: string];

/** Gives a text its id. One text alone serves all three languages. */
export interface WriteText {
  (chinese: string, ft: string, english: string): TextId;
  (text: string): TextId;
}

/** The rows of a table by their ids. */
export type Rows<Name extends TableName> = Record<number | string, Tables[Name]>;

/** Collects the texts of the tables. Equal words share an id, which depends on nothing but them. */
export class TextBook {
  readonly rows: Record<TextId, TextRow> = {};
  private readonly ids = new Map<string, TextId>();

  readonly write: WriteText = (chinese: string, ft: string = chinese, english: string = chinese) => {
    const words = `${chinese}\n${ft}\n${english}`;
    const known = this.ids.get(words);
    if (known) return known;
    const id = digest(words);
    const other = this.rows[id];
    if (other) throw new Error(`"${chinese}" and "${other.chinese}" have the same id: change a word of one.`);
    this.ids.set(words, id);
    this.rows[id] = { chinese, ft, english };
    return id;
  };
}

/** A number from 1 on that tells texts apart. */
function digest(text: string): number {
  let hash = 0x811c9dc5;
  for (let at = 0; at < text.length; at++) {
    hash = Math.imul(hash ^ text.charCodeAt(at), 0x01000193);
  }
  return (hash >>> 1) + 1;
}

/** Orders rows by the field that holds their id. */
export function keyed<Field extends string, Row extends Record<Field, number>>(
  field: Field,
  rows: Iterable<Row>,
): Record<number, Row> {
  const byId: Record<number, Row> = {};
  for (const row of rows) {
    if (byId[row[field]]) throw new Error(`Two rows have the ${field} ${row[field]}.`);
    byId[row[field]] = row;
  }
  return byId;
}

/** The numbers from one to another, both included. */
export function range(from: number, to: number): number[] {
  return Array.from({ length: to - from + 1 }, (_, step) => from + step);
}

/** A text with its amount in place of "{0}". */
export function filled([chinese, ft, english]: Words, amount: number): Words {
  const fill = (line: string) => line.replace('{0}', String(amount));
  return [fill(chinese), fill(ft), fill(english)];
}

/** How many of each item. */
export type Goods = Record<number, number>;

export function goodsList(goods: Goods): GoodsText[] {
  return Object.entries(goods).map(([id, Count]) => ({ Id: Number(id), Count }));
}

/** Goods as tables hold them: the JSON of their list. */
export function goodsText(goods: Goods): string {
  return JSON.stringify(goodsList(goods));
}
