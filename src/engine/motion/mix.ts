export type Numbers<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

/** What of something can change little by little: its numbers, and its colours written "#rrggbb". */
export type Changing<T> = Numbers<T> & { [K in keyof T as K extends `${string}olor` ? K : never]?: string };

/** The value on the way from one to another: the first at 0, exactly the second at 1. */
export function mix(from: unknown, to: unknown, share: number): unknown {
  if (share === 1) return to;
  if (typeof from === 'number' && typeof to === 'number') return from + (to - from) * share;
  if (typeof from === 'string' && typeof to === 'string') return mixColors(from, to, share);
  return from;
}

function mixColors(from: string, to: string, share: number): string {
  const [start, end] = [Number.parseInt(from.slice(1), 16), Number.parseInt(to.slice(1), 16)];
  let mixed = 0;
  for (const shift of [16, 8, 0]) {
    const [one, other] = [(start >> shift) & 255, (end >> shift) & 255];
    // An ease may go past the end.
    const part = Math.min(255, Math.max(0, Math.round(one + (other - one) * share)));
    mixed |= part << shift;
  }
  return `#${mixed.toString(16).padStart(6, '0')}`;
}
