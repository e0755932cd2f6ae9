import { shareLoad } from '../resources/resources';
import { readFile } from './read-file';

const there = new Set<string>();

/**
 * Has the browser get files of the program before it imports them. Most browsers never ask again for a part that a silent
 * line has swallowed on its way to an import.
 */
export async function fetchParts(list: string): Promise<void> {
  const files = list.match(/[^,]+/g) ?? [];
  await Promise.all(files.filter((file) => !there.has(file)).map(fetchPart));
}

async function fetchPart(file: string): Promise<void> {
  await shareLoad(`part ${file}`, async () => {
    const answer = await fetch(file);
    // One that is gone for good is for the import to miss: the page begins anew then.
    if (answer.status >= 500) throw new Error(`${file} was answered with ${answer.status}`);
    await readFile(answer);
  });
  there.add(file);
}
