import type { Rows, Words, WriteText } from './write';

/** Flowers for friends, by their goods id. */
const flowers: Record<number, [roses: number, item: number, buycount: number, name: Words]> = {
  4001: [9, 20301, 1, ['9朵玫瑰', '9朵玫瑰', '9 roses']],
  4002: [99, 20302, 3, ['99朵玫瑰', '99朵玫瑰', '99 roses']],
  4003: [999, 20303, 1, ['999朵玫瑰', '999朵玫瑰', '999 roses']],
};

export function ShopData(text: WriteText): Rows<'ShopData'> {
  return Object.fromEntries(
    Object.entries(flowers).map(([id, [Count, Id, buycount, name]]) => [
      id,
      { NameId: text(...name), content: JSON.stringify([{ Id, Count }]), buycount },
    ]),
  );
}
