/** The board of the trial, which belongs to no chapter. */
export const TRIAL = 9999;

/** Two boards of ten have the same land. */
const LANDS = [1, 1, 2, 2, 3, 3, 4, 4, 5, 5];

export function landOf(copy: number): number {
  return copy === TRIAL ? 1 : (LANDS[(copy + 9) % 10] ?? 1);
}
