import type { ConstantName, Table, TableName, Tables } from '../src/core/tables/rows';
import { rowsOf } from './tables';

const loaded: { [Name in TableName]?: Table<Name> } = {};

/** A data table as the client reads it: the servers go by the same rows. */
export function table<Name extends TableName>(name: Name): Table<Name> {
  if (!loaded[name]) Object.assign(loaded, { [name]: Object.assign([], rowsOf(name)) });
  return loaded[name] ?? [];
}

/** The rows of a data table without the gaps between them. */
export function allRows<Name extends TableName>(name: Name): Tables[Name][] {
  return Object.values(table(name)).flatMap((row) => row ?? []);
}

/** The same with their ids, for tables whose rows do not tell them. */
export function numberedRows<Name extends TableName>(name: Name): [id: number, row: Tables[Name]][] {
  return Object.entries(table(name)).flatMap(([id, row]) => (row ? [[Number(id), row]] : []));
}

export function constant(name: ConstantName): string {
  return rowsOf('ConstantData')[name]!.EnvValue;
}
