import { gzipSync } from 'node:zlib';
import { expect, it, vi } from 'vitest';
import { http } from '#engine';
import { readPackedJson } from './jsonFileLoader';

const asked = vi.spyOn(http, 'get');

/** Reads a file that holds this. */
function read(bytes: Uint8Array): Promise<string> {
  asked.mockResolvedValue({ status: 200, bytes: async () => bytes, text: async () => '' });
  return readPackedJson('resources/jsonconfig/SkipData.json');
}

const text = '{"name":"跳转"}';
const json = new TextEncoder().encode(text);

it('reads packed and plain files alike', async () => {
  expect(await read(gzipSync(json))).toBe(text);
  expect(await read(json)).toBe(text);
  expect(asked).toHaveBeenCalledWith('resources/jsonconfig/SkipData.gz');
});

it('refuses an empty file, and takes one that cannot be unpacked as it is', async () => {
  await expect(read(new Uint8Array())).rejects.toThrow(
    'Download text failed: resources/jsonconfig/SkipData.gz',
  );
  expect(await read(gzipSync(json).subarray(0, 20))).not.toBe(text);
});
