const chinaTime = 8 * 3600;

/** "2027-01-01 20:00:00", as servers write it. */
export function dateText(time: number): string {
  return new Date((time + chinaTime) * 1000).toISOString().slice(0, 19).replace('T', ' ');
}
