import type { ConstantName, Table, TableName } from '../src/core/tables/rows';
import { rowsOf } from './tables';

const loaded: { [Name in TableName]?: Table<Name> } = {};

/** A data table as the client reads it: the servers go by the same rows. */
export function table<Name extends TableName>(name: Name): Table<Name> {
  if (!loaded[name]) Object.assign(loaded, { [name]: Object.assign([], rowsOf(name)) });
  return loaded[name] ?? [];
}

export function constant(name: ConstantName): string {
  return rowsOf('ConstantData')[name]!.EnvValue;
}
