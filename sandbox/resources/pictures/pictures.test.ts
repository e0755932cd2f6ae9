import { expect, test } from 'vitest';
import { pictures } from './index';

test('every picture of the index can be drawn, in the size that the index tells', () => {
  for (const [path, entry] of Object.entries(pictures.index())) {
    if (entry.kind !== 'picture') throw new Error(`${path} is no picture`);
    const file = pictures.file(entry.file);
    expect(file?.body, path).toContain(
      `width="${entry.width}" height="${entry.height}" viewBox="0 0 ${entry.width} ${entry.height}">`,
    );
    expect(file?.body, path).not.toMatch(/undefined|NaN|<text|<image/);
    const [left, top, right, bottom] = entry.border ?? [0, 0, 0, 0];
    expect(left + right < entry.width && top + bottom < entry.height, `${path}: borders leave a middle`).toBe(
      true,
    );
  }
});

test('only pictures of the index are files', () => {
  for (const name of ['ui/panel', 'ui/nothing.svg', 'constructor.svg', '../ui/panel.svg']) {
    expect(pictures.file(name), name).toBeNull();
  }
});
