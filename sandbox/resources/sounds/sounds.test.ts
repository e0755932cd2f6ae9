/*
 * Checks the sound index against the files behind it and against the skill table: each entry must
 * lead to a WAV file of limited size and moderate loudness, and each sound a skill names must have
 * an entry.
 */
import { expect, test } from 'vitest';
import { rowsOf } from '../../tables';
import { sounds } from './index';

test('every sound of the index can be played, and none is loud or heavy', () => {
  for (const [path, entry] of Object.entries(sounds.index())) {
    const body = entry.kind === 'sound' && sounds.file(entry.file)?.body;
    if (!(body instanceof Uint8Array)) throw new Error(`${path} has no file`);
    expect(body.length, path).toBeLessThan(3_500_000);
    // The samples begin after the 44 bytes of header. Dividing by 32768 brings them to a range of
    // 0 to 1, so 8192 counts as 0.25.
    const samples = new Int16Array(body.buffer, 44);
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0) / 32768;
    expect(peak, path).toBeGreaterThan(0.15);
    expect(peak, path).toBeLessThan(0.5);
  }
});

test('skills sound like something that is there', () => {
  const named = Object.values(rowsOf('monsterNewSkillData')).flatMap(({ sound, soundxl }) => [
    sound,
    soundxl,
  ]);
  const missing = [...new Set(named)].filter((name) => name && !sounds.index()[`BattleEffect/${name}`]);
  expect(missing).toEqual([]);
});
