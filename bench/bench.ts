import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { openBrowser, serveBuild, visit } from '../test/browser/browser';
import { longBattle, measureBattle } from './battle';
import { measureStart } from './start';
import { measureSteps } from './steps';

/** Prints the figures by which the game is judged. Seconds count on a quiet machine only. */
async function bench(): Promise<void> {
  // Not the developer's own tribe.
  process.env.WORLD = join(mkdtempSync(join(tmpdir(), 'bench-')), 'state.json');
  print('steps of a scene of 500 nodes in Node', `${measureSteps(500).toFixed(0)} a second`);
  print('a battle of ten units and 90 seconds in Node', `${ms(await measureBattle())} (aim: under 90 ms)`);
  const browser = await openBrowser();
  await benchDrawing(browser);
  await benchStart(browser);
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

const devices = {
  'a cheap phone on slow 4G': { latency: 150, speed: 1.6, slowness: 4, aim: 10 },
  'a good one on 4G': { latency: 60, speed: 9, slowness: 1, aim: 5 },
};

async function benchStart(browser: Browser): Promise<void> {
  const site = await serveBuild();
  const seconds = (time: number): string => `${time.toFixed(1)} s`;
  // The local world makes its files when they are first asked for; real servers have them.
  await measureStart(browser, site.address, { latency: 0, speed: 1000, slowness: 1 });
  for (const [name, { aim, ...device }] of Object.entries(devices)) {
    const start = await measureStart(browser, site.address, device);
    const { firstPanel, home, chain, requests, kilobytes, programKilobytes } = start;
    print(`the first panel on ${name}`, `${seconds(firstPanel)} (aim: ${seconds(aim)})`);
    print('  from "start" to the home with its menu', `${seconds(home)} (aim: 6 s)`);
    print('  requests before the logo that wait for each other', `${chain} (aim: at most 4)`);
    print('  all until the first panel', `${requests} requests, ${kilobytes.toFixed(0)} KB`);
    print('  the program in it', `${programKilobytes.toFixed(0)} KB (aim: under 350 KB)`);
  }
  await site.close();
}

const ms = (time: number): string => `${time.toFixed(2)} ms`;

function print(what: string, figure: string): void {
  process.stdout.write(`${what}: ${figure}\n`);
}

await bench();
