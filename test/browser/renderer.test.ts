import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openBrowser, type Site, serveBuild, visit } from './browser';

let site: Site;
let browser: Browser;
let page: Page;
let errors: string[];

beforeAll(async () => {
  [site, browser] = await Promise.all([serveBuild('test/browser/stage'), openBrowser()]);
  ({ page, errors } = await visit(browser, site.address));
  await page.waitForFunction('globalThis.stage');
  await page.evaluate(() => stage.show('Meadow'));
});

afterAll(async () => {
  await browser?.close();
  await site?.close();
});

test('the picture returns each time that the graphics context is lost', async () => {
  const before = await photographWhenStill();
  // The second time, the new one is gone as soon as it is made.
  for (const more of [0, 1, 0]) {
    await page.evaluate((count) => stage.loseContext(count), more);
    await expect.poll(photograph, { timeout: 10_000 }).toBe(before);
  }
  expect(errors.splice(0)).toEqual([expect.stringContaining('lost already')]);
});

test('the picture returns when a page around the game has folded it up', async () => {
  const before = await photographWhenStill();
  const fold = (height: string): Promise<void> =>
    page.evaluate((size) => {
      document.querySelector('main')!.style.height = size;
      dispatchEvent(new Event('resize'));
    }, height);
  await fold('0');
  await fold('');
  await expect.poll(photograph, { timeout: 10_000 }).toBe(before);
});

test('fifty scene changes leave nothing behind', async () => {
  const before = await page.evaluate(() => stage.stats());
  for (let time = 0; time < 25; time += 1) {
    await page.evaluate(() => stage.show('Cave'));
    await page.evaluate(() => stage.show('Meadow'));
  }
  await expect.poll(() => page.evaluate(() => stage.stats()), { timeout: 20_000 }).toEqual(before);
  expect(errors).toEqual([]);
});

test('a scene that is left fades over the next one', async () => {
  const pictures = await page.evaluate(async () => {
    await stage.show('Cave');
    return document.querySelectorAll('canvas').length;
  });
  expect(pictures).toBe(2);
  await expect.poll(() => page.locator('canvas').count()).toBe(1);
  await page.evaluate(() => stage.show('Meadow'));
});

test('a text field lies in its place when it gets the focus: phones keep that clear of their keyboard', async () => {
  await page.evaluate(() => stage.show('Cave'));
  const places = await page.evaluateHandle(() => {
    const seen: unknown[] = [];
    const note = ({ target }: Event): void =>
      void seen.push((target as Element).getBoundingClientRect().toJSON());
    addEventListener('focus', note, true);
    return seen;
  });
  await page.mouse.click(480, 320);
  await page.keyboard.press('Tab');
  const size = { width: 200, height: 40 };
  expect(await places.jsonValue()).toMatchObject([
    { x: 380, y: 300, ...size },
    { x: 380, y: 350, ...size },
  ]);
  await page.evaluate(() => stage.show('Meadow'));
});

test('what was captured of a node cuts another to its shape', async () => {
  const [star, square] = await page.evaluate(() => stage.cut());
  expect(star).toBeGreaterThan(0.3);
  expect(star).toBeLessThan(0.8);
  expect(square).toBeCloseTo(star, 1);
});

test('a board lies at a slant: what is further away is smaller', async () => {
  const [far, near] = await page.evaluate(() => stage.tilt());
  // A square of 100 around the middle, seen at 60 degrees from a distance of 200, in windows of 200 by 100.
  expect(far).toBeCloseTo(0.094, 2);
  expect(near).toBeCloseTo(0.182, 2);
});

test('a camera that moves along a board draws on the texture that it has', async () => {
  expect(await page.evaluate(() => stage.travel())).toBe(0);
});

test('the picture stays sharp and fills the window on another screen, and when the player enlarges the page', async () => {
  const devtools = await page.context().newCDPSession(page);
  const canvas = page.locator('canvas');
  for (const [width, deviceScaleFactor] of [
    [960, 2],
    [960, 1],
    [768, 1.25],
    [1200, 0.8],
    [960, 1],
  ] as const) {
    const size = { width, height: width / 1.5 };
    await devtools.send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor, mobile: false });
    await expect.poll(() => canvas.getAttribute('width')).toBe(String(width * deviceScaleFactor));
    await expect.poll(() => canvas.boundingBox()).toMatchObject(size);
  }
});

async function photographWhenStill(): Promise<string> {
  await page.waitForFunction(() => !stage.isBusy());
  let last = '';
  for (let next = await photograph(); next !== last; next = await photograph()) {
    last = next;
    await page.waitForTimeout(500);
  }
  return last;
}

async function photograph(): Promise<string> {
  return (await page.screenshot()).toString('base64');
}
