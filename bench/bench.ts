import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Response } from 'playwright-core';
import { openBrowser, serveBuild, visit } from '../test/browser/browser';
import { longBattle, measureBattle } from './battle';
import { measureSteps } from './steps';

/** Prints the figures by which the scene layer and the battle are judged. */
async function bench(): Promise<void> {
  // Not the developer's own tribe.
  process.env.WORLD = join(mkdtempSync(join(tmpdir(), 'bench-')), 'state.json');
  print('steps of a scene of 500 nodes in Node', `${measureSteps(500).toFixed(0)} a second`);
  print('a battle of ten units and 90 seconds in Node', `${ms(await measureBattle())} (aim: under 90 ms)`);
  const browser = await openBrowser();
  await benchDrawing(browser);
  await benchSize(browser);
  await browser.close();
}

async function benchDrawing(browser: Browser): Promise<void> {
  const site = await serveBuild('bench/page');
  const { page } = await visit(browser, site.address);
  await page.waitForFunction('globalThis.measureInPage');

  const { layer, plain } = await page.evaluate(() => measureInPage.pictures(3000));
  print('a frame of 3000 moving pictures', `${ms(layer)}, with PixiJS alone ${ms(plain)}`);
  print('that is', `${(layer / plain).toFixed(2)} times the work (aim: at most 1.2)`);

  const { first, hide, again } = await page.evaluate(() => measureInPage.panel(500));
  print('a panel of 500 nodes', `shows in ${ms(first)}, hides in ${ms(hide)}, shows again in ${ms(again)}`);

  const town = await page.evaluate(() => measureInPage.town());
  print('a frame of a full town with the main menu', `${ms(town)} (aim: under 4 ms)`);

  const battle = await page.evaluate((data) => measureInPage.battle(data), longBattle());
  print('a frame of a battle of ten at double speed', `${ms(battle)} (aim: under 6 ms)`);
  await site.close();
}

/** What comes over the net until a new player sees the first panel, compressed. */
async function benchSize(browser: Browser): Promise<void> {
  const site = await serveBuild();
  const { page } = await visit(browser, 'about:blank');
  const answers: Response[] = [];
  page.on('response', (answer) => answers.push(answer));
  await page.goto(site.address);
  await page.waitForResponse(/userAgreement\.prefab/, { timeout: 100_000 });
  const sizeOf = async (type: RegExp): Promise<string> => {
    const ofType = answers.filter((answer) => type.test(answer.headers()['content-type'] ?? ''));
    const sizes = await Promise.all(ofType.map(async (answer) => gzipSync(await answer.body()).length));
    return `${(sizes.reduce((sum, size) => sum + size, 0) / 1024).toFixed(0)} KB`;
  };
  print('the program until the first panel', `${await sizeOf(/html|script|css/)} (aim: under 350 KB)`);
  print('the tables, layouts of skeletons and lists', await sizeOf(/json/));
  await site.close();
}

const ms = (time: number): string => `${time.toFixed(2)} ms`;

function print(what: string, figure: string): void {
  process.stdout.write(`${what}: ${figure}\n`);
}

await bench();
