import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import bundled from '@sparticuz/chromium';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/** The file of a browser: the one that the setting CHROMIUM names, the system's, or the one of our packages. */
export async function findBrowser(): Promise<string> {
  return process.env.CHROMIUM ?? onPath() ?? (await bundled.executablePath());
}

function onPath(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => NAMES.map((name) => join(folder, name))).find(canRun);
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Runs once before all tests. Two files that unpack the browser at a time each take the other's half for a whole one. */
export default async function setUp(): Promise<void> {
  await findBrowser();
}
