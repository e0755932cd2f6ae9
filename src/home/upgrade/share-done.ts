/** How much of a work is done, from 0 to 1. One that takes no time is. */
export function shareDone(left: number, whole: number): number {
  return whole > 0 ? 1 - left / whole : 1;
}
