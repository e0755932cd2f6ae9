import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import bundled from '@sparticuz/chromium';
import type { LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

/** Browsers that lie in a known place of these systems. The one of our packages runs on Linux only. */
const INSTALLED: Partial<Record<NodeJS.Platform, string>> = { darwin: 'chrome', win32: 'msedge' };

const LIBRARIES = join(tmpdir(), 'chromium-libraries');

/** The one that the setting CHROMIUM names, or the system's, or the one of our packages. */
export async function findBrowser(): Promise<Pick<LaunchOptions, 'executablePath' | 'channel' | 'env'>> {
  const executablePath = process.env.CHROMIUM ?? onPath();
  if (executablePath) return { executablePath };
  const channel = INSTALLED[process.platform];
  if (channel) return { channel };
  unpackLibraries();
  return {
    executablePath: await bundled.executablePath(),
    env: { LD_LIBRARY_PATH: join(LIBRARIES, 'lib') },
  };
}

/** The package brings what a small Linux lacks, as in a container, but itself unpacks that only in one maker's cloud. */
function unpackLibraries(): void {
  if (existsSync(LIBRARIES)) return;
  const main = createRequire(import.meta.url).resolve('@sparticuz/chromium');
  const input = brotliDecompressSync(readFileSync(join(main, '../../../bin/al2023.tar.br')));
  mkdirSync(LIBRARIES);
  execFileSync('tar', ['-x', '-C', LIBRARIES], { input });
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
