import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import bundled from '@sparticuz/chromium';
import type { LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/** Browsers that lie in a known place of these systems. The one of our packages runs on Linux only. */
const INSTALLED: Partial<Record<NodeJS.Platform, string>> = { darwin: 'chrome', win32: 'msedge' };

/** The one that the setting CHROMIUM names, or the system's, or the one of our packages. */
export async function findBrowser(): Promise<Pick<LaunchOptions, 'executablePath' | 'channel'>> {
  const executablePath = process.env.CHROMIUM ?? onPath();
  const channel = INSTALLED[process.platform];
  if (!executablePath && channel) return { channel };
  return { executablePath: executablePath ?? (await bundled.executablePath()) };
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
