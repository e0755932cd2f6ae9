import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { openBrowser } from '../test/browser/browser';
import type { Look } from './photo';
import { type View, viewOf } from './view';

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
  --after CODE     runs code when it is open, before the taps: 'look.scenes.running.at("Canvas/box").active = true'
  --size 1280x720  the size of the window; again for further pictures
  --wait SECONDS   how long the game goes on before each tap and before the picture (1)
  --out FOLDER     where the pictures go (.look)
`;

/** How the game's log begins to tell of one. */
const REFUSAL = 'receive error source:';

const print = (text: string): void => void process.stdout.write(`${text}\n`);

/** For a page on a machine that is busy with other things. */
const LONGEST_WAIT = 5 * 60 * 1000;

/** Gives the exit code: 1 where the game has logged an error, or something else went wrong. */
export async function takePictures(words: string[]): Promise<number> {
  const { values: given, positionals } = parseArgs({
    args: words,
    allowPositionals: true,
    options: {
      tap: { type: 'string', multiple: true, default: [] },
      run: { type: 'string', default: '' },
      after: { type: 'string', default: '' },
      size: { type: 'string', multiple: true, default: ['1280x720'] },
      wait: { type: 'string', default: '1' },
      out: { type: 'string', default: '.look' },
      help: { type: 'boolean' },
    },
  });
  const view = viewOf(positionals);
  if (given.help || !view.name) {
    print(help);
    return 0;
  }
  const errors: string[] = [];
  const sizes = given.size.map(readSize);
  await inBrowser(async (page) => {
    page.on('pageerror', (error) => errors.push(error.stack ?? String(error)));
    page.on('console', (line) => {
      if (line.type() === 'error') errors.push(line.text());
      // The screen may not open because of it.
      else if (line.text().startsWith(REFUSAL)) print(line.text());
    });
    try {
      await page.setViewportSize(sizes[0]!);
      const { run: first, after: next, tap: taps } = given;
      await play(page, view, { first, next, taps, seconds: Number(given.wait) });
    } catch (error) {
      errors.push(String(error));
    }
    mkdirSync(given.out, { recursive: true });
    for (const size of sizes) {
      const name = [view.name, view.language ?? 'zh', `${size.width}x${size.height}`].join('-');
      const path = resolve(given.out, `${name}.png`);
      await page.setViewportSize(size);
      await page.evaluate(() => look.draw());
      await page.screenshot({ path });
      print(path);
    }
  });
  for (const error of errors) print(`error: ${error}`);
  return errors.length > 0 ? 1 : 0;
}

interface Steps {
  first: string;
  next: string;
  taps: string[];
  seconds: number;
}

async function play(page: Page, view: View, { first, next, taps, seconds }: Steps): Promise<void> {
  await page.evaluate((wanted) => look.logIn(wanted), view);
  await run(page, first);
  await page.evaluate((wanted) => look.open(wanted), view);
  await page.evaluate((time) => look.play(time), seconds);
  await run(page, next);
  await page.evaluate((time) => look.play(time), seconds);
  for (const what of taps) {
    await page.evaluate((wanted) => look.tap(wanted), what);
    await page.evaluate((time) => look.play(time), seconds);
  }
}

/** The game goes on while the developer's code waits for something. */
function run(page: Page, code: string): Promise<unknown> {
  return page.evaluate(`look.during(Promise.resolve(eval(${JSON.stringify(code)})))`);
}

function readSize(text: string): { width: number; height: number } {
  const [width, height] = text.split('x').map(Number);
  if (!width || !height) throw new Error(`${text} is no size such as 1280x720`);
  return { width, height };
}

/** Opens the game in a browser of its own, with a world of its own. */
async function inBrowser(visit: (page: Page) => Promise<void>): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'look-'));
  process.env.WORLD = join(folder, 'state.json');
  // The world may still answer, and save itself, when the browser has gone.
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  const [server, browser] = await Promise.all([
    createServer({
      logLevel: 'error',
      // Beside the one of `npm start`, which would make its own anew each time.
      cacheDir: 'node_modules/.vite/look',
      server: { port: 0, hmr: false, watch: null },
    }),
    openBrowser(),
  ]);
  try {
    await server.listen();
    const page = await browser.newPage();
    page.setDefaultTimeout(LONGEST_WAIT);
    await page.goto(`${server.resolvedUrls?.local[0]}look/photo.html`);
    await visit(page);
  } finally {
    await browser.close();
    await server.close();
  }
}
