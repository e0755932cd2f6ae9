import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, type InlineConfig, preview } from 'vite';
import { findBrowser } from './find-browser';

/** Graphics without a graphics card; only what has to be drawn that way, for it is slow. */
const SOFTWARE_GRAPHICS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--disable-accelerated-2d-canvas',
  '--disable-gpu-rasterization',
  '--disable-gpu-compositing',
];

/** The strictest one under which browsers find fault with nothing. It also forbids to make code from text. */
const POLICY = [
  "default-src 'self'",
  "script-src 'self' 'unsafe-inline'",
  "style-src 'self' 'unsafe-inline'",
  "img-src 'self' data:",
  "font-src 'self' data:",
].join('; ');

/** A real browser without a window; `env` has settings of the system beside those of this process. */
export async function openBrowser(env: Record<string, string> = {}): Promise<Browser> {
  const place = findBrowser();
  try {
    return await chromium.launch({
      ...place,
      args: SOFTWARE_GRAPHICS,
      env: { ...process.env, ...place.env, ...env },
    });
  } catch (cause) {
    throw new Error(
      'No browser can be started. Install Chrome or Chromium (on Debian: apt-get install chromium), or name its file in CHROMIUM.',
      { cause },
    );
  }
}

export interface Site {
  address: string;
  close(): Promise<void>;
}

/** Builds the page in a folder the way players get it, and serves it with the local world behind it. */
export async function serveBuild(folder = '.'): Promise<Site> {
  const outDir = mkdtempSync(join(tmpdir(), 'vellomar-'));
  const config: InlineConfig = {
    root: resolve(folder),
    configFile: resolve('vite.config.ts'),
    logLevel: 'error',
    build: { outDir, emptyOutDir: true },
    // Browsers keep what they have, also what the README wants them to ask for again.
    preview: {
      cors: false,
      headers: {
        'cache-control': 'max-age=3600',
        'content-security-policy': POLICY,
      },
    },
  };
  await build(config);
  const server = await preview(config);
  const [address] = server.resolvedUrls?.local ?? [];
  if (!address) throw new Error('the built page is not served');
  return {
    address,
    async close() {
      await server.close();
      rmSync(outDir, { recursive: true });
    },
  };
}

/** Opens a page and collects what goes wrong on it. */
export async function visit(browser: Browser, address: string): Promise<{ page: Page; errors: string[] }> {
  const page = await browser.newPage({ viewport: { width: 960, height: 640 } });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
  await page.goto(address);
  return { page, errors };
}
