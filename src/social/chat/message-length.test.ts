/*
 * Checks that shorten cuts by width and between whole characters.
 */
import { expect, test } from 'vitest';
import { shorten } from './message-length';

// The number counts UTF-16 units, as slice does. The family is 10 wide, so 72 + 10 passes 80 and
// it is left out whole.
test.each([
  ['forty Chinese characters', '好'.repeat(41), 40],
  ['letters beside them', `${'a'.repeat(79)}好`, 79],
  ['narrow signs of Japan', 'ｶ'.repeat(81), 80],
  ['no half of a family', `${'a'.repeat(72)}👨‍👩‍👧`, 72],
])('a message has room for %s', (_what, text, length) => {
  expect(shorten(text)).toBe(text.slice(0, length));
});
