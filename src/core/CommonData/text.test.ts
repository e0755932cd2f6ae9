import { expect, it } from 'vitest';
import { setClock } from '../../engine/time/clock';
import * as text from './text';

it('fills placeholders one after the other', () => {
  expect(text.replaceStr('{0}/{1} {0}+{2}', 3, '$&')).toBe('3/$& 3+{2}');
  // What a value brings in is filled by the next one.
  expect(text.replaceStr('{0}', 'for {1}', 5)).toBe('for 5');
});

it.each([
  [text.toThousands(999), '999'],
  [text.toThousands(1234567), '1,234,567'],
  [text.getValueStr(1234567), '1.2M'],
  [text.getValueStr(1000000), '1000K'],
  [text.getValueStr(12345), '12.34K'],
  [text.getValueStr(1500), '1.5K'],
  [text.getValueStr(1000), '1000'],
])('writes numbers: %s', (written, expected) => {
  expect(written).toBe(expected);
});

it('compares loosely where ids may be texts', () => {
  expect(text.isArrayContains(['1', 2], 1)).toBe(true);
  expect(text.isArrayContains(['1', 2], 3)).toBe(false);
  expect(text.checkTwoObjectIsSame({ a: 1 }, { a: 1, b: 2 })).toBe(true);
  expect(text.checkTwoObjectIsSame({ a: [] }, { a: [] })).toBe(false);
  expect(text.checkTwoObjectIsSame({}, null)).toBe(false);
});

it('throws dice that reach both ends', () => {
  const throwWith = (random: number): number => {
    setClock(Date.now, () => random);
    return text.getRandomNum(3, 5);
  };
  expect([0, 0.34, 0.999].map(throwWith)).toEqual([3, 4, 5]);
});
