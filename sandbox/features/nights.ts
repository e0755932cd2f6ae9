/** The arenas pay at nine in the evening in China. */
const payTime = 13 * 3600;
const day = 86400;

/** How many times they have paid. */
export function nightOf(time: number): number {
  return Math.floor((time - payTime) / day);
}

/** When they pay next. */
export function nextNight(time: number): number {
  return (nightOf(time) + 1) * day + payTime;
}
