import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { md5 } from './md5';

test('texts and bytes of every length around a block have the known digest', () => {
  expect(md5('')).toBe('d41d8cd98f00b204e9800998ecf8427e');
  expect(md5('The quick brown fox jumps over the lazy dog')).toBe('9e107d9d372bb6826bd81d3542a419d6');
  for (let length = 50; length < 130; length += 1) {
    const text = '怪z'.repeat(length).slice(0, length);
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
    const bytes = Uint8Array.from({ length }, (_, at) => (at * 37) % 256);
    expect(md5(bytes)).toBe(createHash('md5').update(bytes).digest('hex'));
  }
});
