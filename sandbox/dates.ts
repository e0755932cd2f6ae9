const chinaTime = 8 * 3600;

/** "2027-01-01 20:00:00", as servers write it. */
export function dateText(time: number): string {
  return new Date((time + chinaTime) * 1000).toISOString().slice(0, 19).replace('T', ' ');
}

/** The number of a week, and how many days of it have passed, by the number of a day. Weeks begin on Mondays. */
export function weekOf(day: number): number {
  return Math.floor((day + 3) / 7);
}
export function weekday(day: number): number {
  return (day + 3) % 7;
}
