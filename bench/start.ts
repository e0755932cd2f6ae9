import type { Browser, CDPSession, Page } from 'playwright-core';
import { developerAccount } from '../sandbox/settings';

/** What a player has in his hand. */
export interface Device {
  /** Milliseconds to the server and back. */
  latency: number;
  /** Million bits a second. */
  speed: number;
  /** How many times slower than this machine it is. */
  slowness: number;
}

/** How a new player gets into the game. All times in seconds. */
export interface Start {
  /** Until he is asked to agree to the terms. */
  firstPanel: number;
  /** From "start" until the home shows with its menu. */
  home: number;
  /** How many requests before the logo had to wait for each other. */
  chain: number;
  /** Until the first panel. */
  requests: number;
  kilobytes: number;
  programKilobytes: number;
}

interface Request {
  url: string;
  begin: number;
  end: number;
  bytes: number;
}

/** Milliseconds. */
const LONGEST_WAIT = 300_000;

/** Places in a window of 960 × 640. */
const places = {
  agree: [480, 520],
  closeNotices: [866, 84],
  account: [510, 299],
  password: [510, 365],
  logIn: [583, 449],
  start: [480, 420],
} as const;

/** Starts the built game with nothing kept from before, and plays until the home with its menu shows. */
export async function measureStart(browser: Browser, address: string, device: Device): Promise<Start> {
  const context = await browser.newContext({ viewport: { width: 960, height: 640 } });
  const page = await context.newPage();
  page.setDefaultTimeout(LONGEST_WAIT);
  await page.addInitScript(() => localStorage.setItem('autoUserAgreement', '1'));
  const session = await context.newCDPSession(page);
  const requests = await slowDown(session, device);

  const begin = Date.now();
  await Promise.all([opening(page, 'userAgreement'), page.goto(address)]);
  const firstPanel = secondsSince(begin);
  const all = requests();
  await logIn(page);
  const menu = opening(page, 'mainUI_Scene');
  const tap = await enter(page);
  await menu;
  const home = secondsSince(tap);
  await context.close();

  const program = all.filter(({ url }) => /\.js$|\/$/.test(url));
  return {
    ...{ firstPanel, home, chain: chainOf(beforeLogo(all)), requests: all.length },
    ...{ kilobytes: sizeOf(all), programKilobytes: sizeOf(program) },
  };
}

const secondsSince = (time: number): number => (Date.now() - time) / 1000;

/** Notes all requests from now on. */
async function slowDown(session: CDPSession, { latency, speed, slowness }: Device): Promise<() => Request[]> {
  const known = new Map<string, Request>();
  session.on('Network.requestWillBeSent', ({ requestId, request: { url }, timestamp }) => {
    known.set(requestId, { url, begin: timestamp, end: Number.POSITIVE_INFINITY, bytes: 0 });
  });
  session.on('Network.loadingFinished', ({ requestId, timestamp, encodedDataLength }) => {
    Object.assign(known.get(requestId) ?? {}, { end: timestamp, bytes: encodedDataLength });
  });
  await session.send('Network.enable');
  // Players have Chinese letters, and need not wait for those that this machine may lack.
  await session.send('Network.setBlockedURLs', {
    urlPatterns: [{ urlPattern: '*://*:*/*.css', block: true }],
  });
  const throughput = (speed * 1e6) / 8;
  await session.send('Network.emulateNetworkConditions', {
    ...{ offline: false, latency, downloadThroughput: throughput, uploadThroughput: throughput / 2 },
  });
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  return () => [...known.values()].filter(({ end }) => end < Number.POSITIVE_INFINITY);
}

/** The game logs each panel that it opens. */
function opening(page: Page, panel: string): Promise<unknown> {
  const predicate = (line: { text(): string }) => line.text().includes(`prefabs/${panel}`);
  return page.waitForEvent('console', { predicate });
}

/** The player has to agree first. The notices come some time later, and take the field away in which he types. */
async function logIn(page: Page): Promise<void> {
  const { UserName, Pwd } = developerAccount;
  await goOnUntil(page, /login\/Service/, async () => {
    await type(page, 'account', 'input:not([type])', UserName);
    await type(page, 'password', 'input[type=password]', Pwd);
    await click(page, 'logIn');
  });
}

/** Taps "start" as soon as that is possible, and tells when it was. */
function enter(page: Page): Promise<number> {
  return goOnUntil(page, /game\/Service/, () => click(page, 'start'));
}

/** Does something again, below whatever covers it, until the game asks a server. Tells when that was. */
async function goOnUntil(page: Page, server: RegExp, act: () => Promise<unknown>): Promise<number> {
  let time = 0;
  page.waitForRequest(server).then(() => {
    time = Date.now();
  });
  while (time === 0) {
    for (const cover of ['agree', 'closeNotices'] as const) await click(page, cover);
    await act();
  }
  return time;
}

async function type(page: Page, place: keyof typeof places, selector: string, text: string): Promise<void> {
  await click(page, place);
  const field = page.locator(selector);
  // It may be gone by now, as the player is in.
  if ((await field.count()) > 0) await field.fill(text, { timeout: 5000 }).catch(() => {});
}

async function click(page: Page, place: keyof typeof places): Promise<void> {
  const [x, y] = places[place];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // A tap is as long as a frame at least.
  await page.waitForTimeout(100);
  await page.mouse.up();
}

function beforeLogo(all: Request[]): Request[] {
  const logo = all.find(({ url }) => url.includes('/logo/logo_page'));
  if (!logo) throw new Error('the logo was not loaded');
  return all.filter(({ end }) => end <= logo.end);
}

/** The most requests of which each one began when the one before was answered. */
function chainOf(requests: Request[]): number {
  let length = 0;
  let last = Number.NEGATIVE_INFINITY;
  for (const { begin, end } of requests.toSorted((one, other) => one.end - other.end)) {
    if (begin < last) continue;
    length += 1;
    last = end;
  }
  return length;
}

const sizeOf = (requests: Request[]): number => requests.reduce((sum, { bytes }) => sum + bytes, 0) / 1024;
