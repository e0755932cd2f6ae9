import { shareLoad } from '../resources/resources';
import { readFile } from './read-file';

const there = new Set<string>();

/**
 * Imports a part of the built program once its files are there; `importer` is the one that names them. Most browsers
 * never ask again for what a silent line has swallowed on its way to an import.
 */
export async function importPart<Part>(
  load: () => Promise<Part>,
  files: readonly string[] = [],
  importer = location.href,
): Promise<Part> {
  const urls = files.map((file) => new URL(file, importer).href);
  await Promise.all(urls.filter((url) => !there.has(url)).map(fetchFile));
  return load().catch((payload) => {
    dispatchEvent(Object.assign(new Event('vite:preloadError'), { payload }));
    throw payload;
  });
}

async function fetchFile(url: string): Promise<void> {
  await shareLoad(`part ${url}`, async () => {
    const answer = await fetch(url);
    // One that is gone for good is for the import to miss: the page begins anew then.
    if (answer.status >= 500) throw new Error(`${url} was answered with ${answer.status}`);
    await readFile(answer);
  });
  there.add(url);
}
