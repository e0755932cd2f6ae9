import { fileURLToPath } from 'node:url';
import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { addLayouts, type Layouts } from '../../src/engine/layout/layouts';
import { layouts } from '../../src/layouts';
import { openBrowser, type Site, serveBuild, visit } from './browser';

let site: Site;
let browser: Browser;

beforeAll(async () => {
  [site, browser] = await Promise.all([serveBuild(), openBrowser()]);
});

afterAll(async () => {
  await browser?.close();
  await site?.close();
});

/** New players are first asked to agree. */
async function comesToFirstPanel(page: Page): Promise<void> {
  await page.waitForEvent('console', {
    predicate: (line) => line.text().includes('prefabs/userAgreement'),
    timeout: 100_000,
  });
}

/** Neither the user agreement nor notices lie over it. */
async function openLogin(
  device: BrowserContextOptions = { viewport: { width: 960, height: 640 } },
): Promise<Page> {
  const page = await browser.newPage(device);
  await page.addInitScript(() => localStorage.setItem('userAgreementOpenFlag', '1'));
  await page.route('**/houtai/**', (route) => route.fulfill({ body: '{}' }));
  await page.goto(site.address);
  await page.locator('[autocomplete=username]').waitFor();
  return page;
}

test('the built game comes to its first panel without an error', async () => {
  const { page, errors } = await visit(browser, site.address);
  await comesToFirstPanel(page);
  // The file of an empty picture is far smaller.
  const pictureSize = async (): Promise<number> => (await page.screenshot()).length;
  await expect.poll(pictureSize, { timeout: 15_000 }).toBeGreaterThan(50_000);
  await page.waitForTimeout(2000);
  expect(errors).toEqual([]);
});

/** What each scene and panel is made of. */
async function readLayouts(files: Layouts): Promise<Record<string, string>> {
  const texts: Record<string, string> = {};
  const plain = (_key: string, value: unknown): unknown => {
    if (typeof value === 'function') return value.name;
    // Browsers and Node differ in the last digit of a sine.
    return typeof value === 'number' ? Math.fround(value) : value;
  };
  for (const [file, load] of Object.entries(files)) {
    const name = file.replace(/.*\/|\.tsx$/g, '');
    texts[name] = JSON.stringify((await load()).default, plain, 1);
  }
  return texts;
}

test('the build, which loads modules in another order, changes no scene and no panel', async () => {
  const page = await browser.newPage({ viewport: { width: 96, height: 64 } });
  // The game keeps their list to itself, but goes through it as it starts.
  await page.addInitScript(() => {
    const { entries } = Object;
    Object.entries = (list: object) => {
      if ('Login.scene' in list) Object.assign(globalThis, { layouts: list });
      return entries(list);
    };
  });
  await page.goto(site.address);
  const built = await page.waitForFunction<Layouts>('globalThis.layouts');
  addLayouts(layouts);
  const [found, expected] = await Promise.all([page.evaluate(readLayouts, built), readLayouts(layouts)]);
  expect(found).toEqual(expected);
});

test('a page whose program does not come asks for it again once the server is back', async () => {
  const page = await browser.newPage();
  await page.route('**/assets/index-*.js', (route) => route.fulfill({ status: 503 }), { times: 1 });
  await page.goto(site.address);
  await page.route(site.address, (route) => route.fulfill({ status: 503 }), { times: 2 });
  await comesToFirstPanel(page);
});

test('the built game speaks the language that the player chooses', async () => {
  const page = await openLogin();
  await page.mouse.click(854, 43);
  await page.waitForTimeout(1000);
  await page.mouse.click(690, 325);
  await expect.poll(() => page.evaluate(() => document.documentElement.lang)).toBe('en');
});

test('a browser can fill in an account that it keeps, and hears of one that is right, but not of a wrong one', async () => {
  const page = await openLogin();
  const account = page.locator('[autocomplete=username]');
  const isTyping = (): Promise<boolean> => page.evaluate(() => document.activeElement !== document.body);
  // As it fills in a field, it speaks of a focus.
  await account.dispatchEvent('focus');
  expect(await isTyping()).toBe(false);
  let offers = 0;
  page.on('framenavigated', () => (offers += 1));
  const keyboard = await page.context().newCDPSession(page);
  const logIn = async (password: string): Promise<void> => {
    await account.fill('developer');
    const field = page.locator('[autocomplete=current-password]');
    await field.fill('');
    // As phones do, it still composes the word when the return key comes.
    await keyboard.send('Input.imeSetComposition', { text: password, selectionStart: 9, selectionEnd: 9 });
    const reply = page.waitForResponse('**/login/**');
    await field.press('Enter');
    await reply;
  };
  await logIn('mistake');
  await page.waitForTimeout(500);
  expect(offers).toBe(0);
  await logIn('developer');
  await expect.poll(() => offers, { timeout: 15_000 }).toBe(1);
  // By then the choice of a server covers the login.
  await page.keyboard.press('Tab');
  expect(await isTyping()).toBe(false);
});

test('a browser hears of an account that the player has registered', async () => {
  const page = await openLogin();
  await page.mouse.click(372, 449);
  const passwords = page.locator('[autocomplete=new-password]');
  await passwords.first().fill('stone11');
  await passwords.last().fill('stone11');
  await page.locator('[autocomplete=username]').fill('stone11');
  const offer = page.waitForEvent('framenavigated');
  await page.mouse.click(583, 517);
  await offer;
});

test.runIf(process.platform === 'linux')(
  'where the system has no letters, the game brings some',
  async () => {
    const fonts = fileURLToPath(new URL('./no-fonts.conf', import.meta.url));
    const bare = await openBrowser({ FONTCONFIG_FILE: fonts });
    const page = await bare.newPage();
    await page.goto(site.address);
    await comesToFirstPanel(page);
    const width = await page.evaluate(() => {
      const brush = document.createElement('canvas').getContext('2d')!;
      brush.font = '24px "Noto Sans SC Variable"';
      return brush.measureText('一').width;
    });
    expect(width).toBe(24);
    await bare.close();
  },
);

test('on a phone that is held upright, the game lies across, and each finger hits', async () => {
  const page = await openLogin({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true });
  const account = page.locator('[autocomplete=username]');
  expect(await account.boundingBox()).toMatchObject({
    x: expect.closeTo(194, -1),
    y: expect.closeTo(334, -1),
  });
  await page.touchscreen.tap(208, 430);
  await expect.poll(() => account.evaluate((field) => field === document.activeElement)).toBe(true);
  const place = await account.boundingBox();
  // As browsers do for the keyboard.
  await account.evaluate((field) => field.scrollIntoView());
  expect(await account.boundingBox()).toEqual(place);
});

test('on a tablet, the game stays upright also in a narrow window beside another app', async () => {
  const page = await browser.newPage({
    viewport: { width: 507, height: 768 },
    screen: { width: 1024, height: 768 },
    isMobile: true,
    hasTouch: true,
  });
  await page.goto(site.address);
  expect(await page.evaluate(() => document.body.clientWidth)).toBe(507);
});

test('a browser that cannot draw tells the player what to try', async () => {
  const page = await browser.newPage();
  await page.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null }));
  await page.goto(site.address);
  await page.getByText('hardware acceleration').waitFor();
});

test('the game begins anew where a part of the program stays gone, as after an update, but only once for each', async () => {
  const { page } = await visit(browser, site.address);
  const loadsAnewWithout = async (part: string, timeout: number): Promise<boolean> => {
    const visited = page.waitForEvent('framenavigated', { timeout }).then(
      () => true,
      () => false,
    );
    await page.evaluate((address) => {
      const payload = new Error(`a part of the program is gone: ${address}`);
      dispatchEvent(Object.assign(new Event('vite:preloadError', { cancelable: true }), { payload }));
    }, part);
    return visited;
  };
  const part = `${site.address}assets/gone.js`;
  // Whoever has gone on to another scene before the server answers is left alone.
  const panel = comesToFirstPanel(page);
  await page.route(site.address, (route) => panel.then(() => route.continue()));
  expect([await loadsAnewWithout(part, 100), await loadsAnewWithout(part, 100)]).toEqual([false, false]);
  await panel;
  // Whoever types keeps what he has typed.
  await page.evaluate(() => document.body.appendChild(document.createElement('input')).focus());
  expect(await loadsAnewWithout(part, 3000)).toBe(false);
  await page.evaluate(() => document.activeElement!.remove());
  expect(await loadsAnewWithout(part, 60_000)).toBe(true);
  await comesToFirstPanel(page);
  expect([await loadsAnewWithout(part, 1000), await loadsAnewWithout(part, 3000)]).toEqual([false, false]);
  const other = `${site.address}assets/gone-too.js`;
  expect([await loadsAnewWithout(other, 1000), await loadsAnewWithout(other, 60_000)]).toEqual([false, true]);
});

test('parts of the program that a silent line has swallowed are asked for again, and the page stays', async () => {
  const page = await browser.newPage();
  // Each frame brings as much time as one can.
  await page.addInitScript(() => {
    const next = requestAnimationFrame;
    globalThis.requestAnimationFrame = (run) => next((now) => run(10 * now));
  });
  const swallowed = new Set<string>();
  await page.route('**/assets/folder_*.js', (route) => {
    const address = route.request().url();
    if (swallowed.has(address)) return route.continue();
    swallowed.add(address);
  });
  const arrival = page.waitForEvent('requestfinished', {
    predicate: (request) => swallowed.has(request.url()),
    timeout: 110_000,
  });
  await page.goto(site.address);
  let isNew = false;
  page.on('framenavigated', () => (isNew = true));
  await arrival;
  // The player may be typing his name.
  await page.waitForTimeout(3000);
  expect(isNew).toBe(false);
});
