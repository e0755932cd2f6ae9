import type { TableName } from '../../src/core/tables/rows';
import type { ResourceSource } from '../resources/source';
import { type Rows, TextBook, type WriteText } from './write';

type Writers = { [Name in TableName]?: (text: WriteText) => Rows<Name> };

/** The files of this folder. The function that is named like its file writes the table of that name. */
const files = import.meta.glob<object>(['./*.ts', '!./*.test.ts'], { eager: true });

const texts = new TextBook();

const writers: Writers = { globalData: allTexts };
for (const [file, exported] of Object.entries(files)) {
  const name = file.slice('./'.length, -'.ts'.length);
  if (Object.hasOwn(exported, name)) Reflect.set(writers, name, Reflect.get(exported, name));
}

const written: { [Name in TableName]?: Rows<Name> } = {};

/** The rows of a table by their ids. */
export function rowsOf<Name extends TableName>(name: Name): Rows<Name> {
  const known = written[name];
  if (known) return known;
  const rows = writers[name]?.(texts.write) ?? {};
  Object.assign(written, { [name]: rows });
  return rows;
}

/** The texts of all other tables, which give them their words when they are written. */
function allTexts(): Rows<'globalData'> {
  for (const name of Object.keys(writers).filter(isTable)) {
    if (name !== 'globalData') rowsOf(name);
  }
  return texts.rows;
}

function isTable(name: string): name is TableName {
  return Object.hasOwn(writers, name);
}

const FILE = 'jsonconfig.json';

/** The data tables of the local world, all in one file: it is sooner there than a hundred small ones. */
export const tables: ResourceSource = {
  index() {
    return Object.fromEntries(
      Object.keys(writers).map((part) => [`jsonconfig/${part}`, { kind: 'json', file: FILE, part }]),
    );
  },
  file(path) {
    if (path !== FILE) return null;
    const all = Object.keys(writers).filter(isTable);
    return {
      type: 'application/json',
      body: JSON.stringify(Object.fromEntries(all.map((name) => [name, rowsOf(name)]))),
    };
  },
};
