import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdtempSync, renameSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import type { LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/** Browsers that lie in a known place of these systems. The one of our packages runs on Linux only. */
const INSTALLED: Partial<Record<NodeJS.Platform, string>> = { darwin: 'chrome', win32: 'msedge' };

/** Where the one of our packages is unpacked, until `npm ci` clears it away. */
const UNPACKED = resolve('node_modules/.browser');

/**
 * The one that the setting CHROMIUM names, or the system's, or the one of our packages. An empty CHROMIUM passes over
 * those on the PATH.
 */
export function findBrowser(): Pick<LaunchOptions, 'executablePath' | 'channel' | 'env'> {
  const executablePath = process.env.CHROMIUM ?? onPath();
  if (executablePath) return { executablePath };
  const channel = INSTALLED[process.platform];
  if (channel) return { channel };
  if (!existsSync(UNPACKED)) unpack();
  return {
    executablePath: join(UNPACKED, 'chromium'),
    // A small Linux, as in a container, lacks libraries and letters: it finds these in `fonts` of the data folder.
    env: { LD_LIBRARY_PATH: join(UNPACKED, 'al2023/lib'), XDG_DATA_HOME: UNPACKED },
  };
}

/** What an interrupted run leaves behind never passes for a whole browser. */
function unpack(): void {
  const folder = mkdtempSync(`${UNPACKED}-`);
  const script = "import('@sparticuz/chromium').then(({ default: it }) => it.executablePath())";
  // The package unpacks into the temporary folder, and its libraries only where it finds this runtime.
  const env = { ...process.env, TMPDIR: folder, AWS_LAMBDA_JS_RUNTIME: 'nodejs20.x' };
  execFileSync(process.execPath, ['-e', script], { env });
  renameSync(folder, UNPACKED);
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

/** Runs once before all tests: their files would unpack the browser at the same time. */
export default function setUp(): void {
  findBrowser();
}
