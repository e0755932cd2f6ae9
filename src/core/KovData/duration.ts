/** Whole hours and minutes, at least a minute. Only from 61 minutes on there are hours. */
export function timeConversionFunc2(seconds: number): string {
  const minutes = Math.max(1, Math.floor(seconds / 60));
  if (minutes <= 60) return `${checkTime(minutes)}分`;
  return `${checkTime(Math.floor(minutes / 60))}时${checkTime(minutes % 60)}分`;
}

export function checkTime(number: number): string | number {
  return number < 10 ? `0${number}` : number;
}
