import { resources } from '#engine';
import type { ConstantName, ConstantRow, GoodsText, Table, TableName, Tables } from './rows';

type DataTables = {
  [Name in TableName]: Name extends 'ConstantData' ? { [Key in ConstantName]?: ConstantRow } : Table<Name>;
};

/**
 * The data tables, by the names of their files: `tables.MonsterData[10001]`. Read-only, and empty until
 * `whenTablesAreLoaded`; a table that is missing stays so. A language switch replaces them whole.
 */
export const tables = new Proxy({} as DataTables, {
  get: (loaded, name) => Reflect.get(loaded, name) ?? [],
});

const folder = 'jsonconfig';

let areLoaded = false;
let loading: Promise<void> | null = null;
/** What was read ahead, for the next one who loads them. */
let ahead: Promise<void> | null = null;

/** Settles as soon as the tables can be read, and rejects where they cannot be loaded. Ask again to try again. */
export function whenTablesAreLoaded(): Promise<void> {
  return areLoaded ? Promise.resolve() : loadTables();
}

/** Reads them while the player looks at something else, for the login that will ask for new ones. */
export function loadTablesAhead(): void {
  ahead = loadTables();
  // Whoever needs them tries again.
  ahead.catch(() => {
    ahead = null;
  });
}

/** Reads all tables anew. Unless every one of them arrives, the present ones stay. */
export function loadTables(): Promise<void> {
  if (ahead) {
    const tables = ahead;
    ahead = null;
    return tables;
  }
  loading ??= replaceTables().finally(() => {
    loading = null;
  });
  return loading;
}

async function replaceTables(): Promise<void> {
  const loaded = await Promise.all(resources.list(folder, 'json').map(readTable));
  Object.assign(tables, Object.fromEntries(loaded));
  // Monsters of stages are found like all others.
  Object.assign(tables.MonsterData, tables.MonsterDataForCopy);
  areLoaded = true;
}

/** A file holds its rows by id: as a record, or as a list with null where an id is missing. */
async function readTable(path: string): Promise<[name: string, rows: object]> {
  const content = await resources.loadJson(path).catch((cause: unknown) => {
    throw new Error(`the data table ${path} cannot be read`, { cause });
  });
  if (typeof content !== 'object' || content === null) throw new Error(`the data table ${path} has no rows`);
  const rows = Object.entries(content).filter(([, row]) => row !== null);
  return [path.slice(folder.length + 1), Object.assign([], Object.fromEntries(rows))];
}

/** The rows of a table, in the order of their ids. */
export function allRows<Name extends TableName>(name: Name): Tables[Name][] {
  return Object.values(tables[name] as Table<Name>).flatMap((row) => row ?? []);
}

/** The entries of a field that holds the JSON text of a list. A single character, such as "0", stands for none. */
export function readList<Entry>(field: string | undefined): Entry[] {
  return field && field.length > 1 ? (JSON.parse(field) as Entry[]) : [];
}

/** The same for goods, whose keys may lack their quotes or have single ones, as people write them by hand. */
export function readGoods(field: string | undefined): GoodsText[] {
  return readList(field?.replace(/[\s'"]*([a-z0-9]+)[\s'"]*:/gi, '"$1":'));
}

/** The goods of several such fields together, each kind once. */
export function readAllGoods(fields: readonly (string | undefined)[]): GoodsText[] {
  return together(fields.flatMap(readGoods));
}

/** Each kind of goods once. */
export function together(goods: readonly { Id: number; Count?: number }[]): GoodsText[] {
  const counts = new Map<number, number>();
  for (const { Id, Count = 1 } of goods) counts.set(Id, (counts.get(Id) ?? 0) + Count);
  return Array.from(counts, ([Id, Count]) => ({ Id, Count }));
}
