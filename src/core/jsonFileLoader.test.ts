import { gzipSync } from 'node:zlib';
import { expect, it, vi } from 'vitest';
import { http } from '#engine';
import { readPackedJson } from './jsonFileLoader';

const asked = vi.spyOn(http, 'get');

/** Reads a file that holds this. */
function read(bytes: Uint8Array): Promise<unknown> {
  asked.mockResolvedValue({ status: 200, bytes: async () => bytes, text: async () => '' });
  return readPackedJson('resources/jsonconfig/SkipData.json');
}

const json = new TextEncoder().encode('{"name":"跳转"}');

it('reads packed and plain files alike', async () => {
  expect(await read(gzipSync(json))).toEqual({ name: '跳转' });
  expect(await read(json)).toEqual({ name: '跳转' });
  expect(asked).toHaveBeenCalledWith('resources/jsonconfig/SkipData.gz');
});

it('refuses an empty file and a damaged one', async () => {
  await expect(read(new Uint8Array())).rejects.toThrow(
    'Download text failed: resources/jsonconfig/SkipData.gz',
  );
  await expect(read(gzipSync(json).subarray(0, 20))).rejects.toThrow();
});
