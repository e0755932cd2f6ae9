import type { ConstantName, ConstantRow, Table, TableName } from '../src/core/tables/rows';
import { tables } from './tables';

const loaded: { [Name in TableName]?: Table<Name> } = {};
let constants: Record<ConstantName, ConstantRow> | undefined;

/** A data table as the client reads it: the servers go by the same rows. */
export function table<Name extends TableName>(name: Name): Table<Name> {
  if (!loaded[name]) Object.assign(loaded, { [name]: Object.assign([], parse(name)) });
  return loaded[name] ?? [];
}

export function constant(name: ConstantName): string {
  const rows: Record<ConstantName, ConstantRow> = constants ?? parse('ConstantData');
  constants = rows;
  return rows[name].EnvValue;
}

function parse(name: TableName) {
  const entry = tables.index()[`jsonconfig/${name}`];
  const file = entry && tables.file(entry.file);
  if (!file) throw new Error(`There is no table ${name}`);
  return JSON.parse(String(file.body));
}
