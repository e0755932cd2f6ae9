import { http, log } from '#engine';

/** The text of a JSON file of the phone app, which ships them under names in ".gz": most packed, some plain. */
export async function readPackedJson(url: string): Promise<string> {
  const file = url.replace('.json', '.gz');
  const answer = await http.get(file);
  const text = answer.status === 200 ? await textOf(await answer.bytes(), file) : '';
  if (!text) throw new Error(`Download text failed: ${file}`);
  return text;
}

async function textOf(bytes: Uint8Array, file: string): Promise<string> {
  if (bytes[0] === 0x1f && bytes[1] === 0x8b) {
    try {
      return await unpack(bytes);
    } catch (error) {
      log.error(`${file} cannot be unpacked`, error);
    }
  }
  return new TextDecoder().decode(bytes);
}

function unpack(bytes: Uint8Array): Promise<string> {
  const unpacked = new Blob([bytes.slice()]).stream().pipeThrough(new DecompressionStream('gzip'));
  return new Response(unpacked).text();
}
