import { random } from '#engine';

/** Fills "{0}", "{1}" and so on, one after the other; placeholders without a value stay. */
export function replaceStr(format: string, ...values: (string | number)[]): string {
  return values.reduce<string>((text, value, at) => text.replaceAll(`{${at}}`, () => String(value)), format);
}

/** "1,234,567" */
export function toThousands(value: number): string {
  return String(Math.trunc(value)).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** "1.2M", "12.34K" or the number itself; cut, not rounded. */
export function getValueStr(value: number): string {
  if (value > 1_000_000) return `${Math.floor(value / 100_000) / 10}M`;
  if (value > 1000) return `${Math.floor(value / 10) / 100}K`;
  return String(value);
}

/** Whether the second has all that the first has, the same lists and records included. */
export function checkTwoObjectIsSame(first?: object | null, second?: object | null): boolean {
  if (!first || !second) return false;
  return Object.entries(first).every(([field, value]) => Reflect.get(second, field) === value);
}

/** A number and its text count as equal. */
export function isArrayContains(list: readonly (string | number)[], value: string | number): boolean {
  return list.some((element) => String(element) === String(value));
}

/** A whole number from low to high, both included. */
export function getRandomNum(low: number, high: number): number {
  return low + Math.floor(random() * (high - low + 1));
}

/** Any number from low up to, not including, high + 1. */
export function getRandomFloat(low: number, high: number): number {
  return low + random() * (high - low + 1);
}
