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

/** Monday 0 to Sunday 6 by the calendar of this machine: players read by theirs, the same one, what a weekday brings. */
export function weekdayHere(time: number): number {
  return (new Date(time * 1000).getDay() + 6) % 7;
}
