import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { openBrowser } from '../test/browser/browser';
import type { Look } from './page';
import { viewOf } from './view';

declare global {
  var look: Look;
}

const help = `Logs the developer in, opens a scene or a panel, and writes a picture of it.

  npm run look NewPetScene en
  npm run look rewardedBox en initData '[{"Id":10004,"Count":5}]'
  npm run look -- BagScene --tap 装备 --tap Canvas/bag/sell --size 1280x720 --size 960x640

The language is zh, zh-tw or en. A panel's method and its values follow; without them it is initData().

  --tap WHAT       taps what has this path, or reads so, before the picture is taken; again for further taps
  --run CODE       runs code before the screen opens: 'look.CommonData._actPage = 2'
  --size 1280x720  the size of the window; again for further pictures
  --wait SECONDS   how long things move before the picture is taken (0.7)
  --out FOLDER     where the pictures go (.look)
`;

const print = (text: string): void => void process.stdout.write(`${text}\n`);

/** Gives the exit code: 1 where something went wrong on the way. */
export async function takePictures(words: string[]): Promise<number> {
  const { values: given, positionals } = parseArgs({
    args: words,
    allowPositionals: true,
    options: {
      tap: { type: 'string', multiple: true, default: [] },
      run: { type: 'string' },
      size: { type: 'string', multiple: true, default: ['1280x720'] },
      wait: { type: 'string', default: '0.7' },
      out: { type: 'string', default: '.look' },
      help: { type: 'boolean' },
    },
  });
  const view = viewOf(positionals);
  if (given.help || !view.name) {
    print(help);
    return 0;
  }
  const sizes = given.size.map(readSize);
  const { page, errors, close } = await openGame(sizes[0]!);
  try {
    await page.evaluate((wanted) => look.logIn(wanted), view);
    if (given.run) await page.evaluate(given.run);
    await page.evaluate((wanted) => look.open(wanted), view);
    const rest = (): Promise<void> => page.evaluate((seconds) => look.rest(seconds), Number(given.wait));
    await rest();
    for (const what of given.tap) {
      const { x, y } = await page.evaluate((wanted) => look.placeOf(wanted), what);
      await page.mouse.click(x, y, { delay: 50 });
      await rest();
    }
    mkdirSync(given.out, { recursive: true });
    for (const size of sizes) {
      await page.setViewportSize(size);
      await rest();
      const name = [view.name, view.language ?? 'zh', `${size.width}x${size.height}`].join('-');
      const path = resolve(given.out, `${name}.png`);
      await page.screenshot({ path });
      print(path);
    }
  } catch (error) {
    errors.push(String(error));
  } finally {
    await close();
  }
  for (const error of errors) print(`error: ${error}`);
  return errors.length > 0 ? 1 : 0;
}

interface Size {
  width: number;
  height: number;
}

function readSize(text: string): Size {
  const [width, height] = text.split('x').map(Number);
  if (!width || !height) throw new Error(`${text} is no size such as 1280x720`);
  return { width, height };
}

interface OpenGame {
  page: Page;
  errors: string[];
  close(): Promise<void>;
}

/** The game in a browser of its own, with a world of its own. */
async function openGame(size: Size): Promise<OpenGame> {
  const folder = mkdtempSync(join(tmpdir(), 'look-'));
  process.env.WORLD = join(folder, 'state.json');
  const [server, browser] = await Promise.all([
    createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } }),
    openBrowser(),
  ]);
  await server.listen();
  const page = await browser.newPage({ viewport: size });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? String(error)));
  page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
  // A few frames a second are enough, and leave the machine to others.
  await page.addInitScript(() => {
    const nextFrame = window.requestAnimationFrame.bind(window);
    window.requestAnimationFrame = (step) => window.setTimeout(() => nextFrame(step), 70);
  });
  await page.goto(server.resolvedUrls?.local[0] ?? '');
  await page.waitForFunction('globalThis.look', { timeout: 60_000 });
  const close = async (): Promise<void> => {
    await browser.close();
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  };
  return { page, errors, close };
}
