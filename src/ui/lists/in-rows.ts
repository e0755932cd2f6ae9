/** Cuts a list into rows of so many entries. */
export function inRows<Entry>(entries: readonly Entry[], places: number): Entry[][] {
  const rows = Math.ceil(entries.length / places);
  return Array.from({ length: rows }, (_, row) => entries.slice(row * places, (row + 1) * places));
}
