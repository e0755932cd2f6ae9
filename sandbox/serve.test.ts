/*
 * Runs the world's middleware behind a real HTTP server and talks to it with fetch, so that
 * headers, packing and status codes are tested along with the replies. Each test gets its own
 * temporary folder and a server on a free port, kept in the shared `folder`, `server` and
 * `address`. A test can close and open the server in between: the world in memory is then gone,
 * and only the state file carries over.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { LoginReply } from '../src/core/records';
import { Line, testKey } from './line';
import { serveWorld } from './serve';
import type { WorldReply, WorldRequest } from './world';

let folder: string;
let server: Server;
let address: string;

const stateFile = () => join(folder, 'state', 'world.json');

/**
 * Port 0 lets the system pick a free port, so the address is known only once the server listens,
 * and may differ after a restart. What the middleware passes on becomes visible as a status: 418
 * for a path that is not its own, 500 with the text for an error.
 */
async function open(): Promise<void> {
  const middleware = serveWorld({ signKey: testKey, file: stateFile() });
  server = createServer((request, response) =>
    middleware(request, response, (error) => response.writeHead(error ? 500 : 418).end(String(error))),
  );
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

const close = () => new Promise((done) => server.close(done));

/** The world as it is reached over HTTP. */
const served = {
  async answer({ method, path, body }: WorldRequest): Promise<WorldReply> {
    // The body is left out for GET, as fetch throws when a GET has one.
    const response = await fetch(address + path, { method, ...(method === 'POST' && { body }) });
    const type = response.headers.get('content-type') ?? '';
    return { status: response.status, type, body: await response.text() };
  },
};

const get = (path: string) => served.answer({ method: 'GET', path, body: '' });

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'world-'));
  await open();
});

afterEach(async () => {
  // The server has to stop before its folder goes, since a request still running could save the
  // state there again.
  await close();
  rmSync(folder, { recursive: true });
});

test('a served world outlives a restart', async () => {
  const account = { UserName: 'stone1', Pwd: 'secret1' };
  await new Line(served, 'login').ask(1005, account);
  await close();
  // The second server makes a new world, so the login below works only if the account was written
  // to the file.
  await open();
  const login = await new Line(served, 'login').open<LoginReply>(1004, account);
  expect(login.ServerItem[0].ServerUrl).toBe(`${address}/game/Service.aspx`);
  // A leftover `world.json.new` would show up here.
  expect(readdirSync(join(folder, 'state'))).toEqual(['world.json']);
});

test('a state that cannot be read is named, and the world begins anew without it', async () => {
  mkdirSync(join(folder, 'state'));
  // The text breaks off inside the array, so parsing it throws.
  writeFileSync(stateFile(), '{"players":[');
  const { status, body } = await get('/resources/index.json');
  expect([status, body]).toEqual([500, expect.stringContaining(`cannot read ${stateFile()}. Delete it`)]);
  // The same server goes on: a world that could not be made is not kept, and the next request
  // tries again.
  rmSync(stateFile());
  expect(await get('/resources/index.json')).toMatchObject({ status: 200 });
});

test('it tells players in their own language why it refuses something', async () => {
  const body = new Line(served, 'login').encode(1004, { UserName: 'nobody1', Pwd: 'secret1' });
  const reason = async (language: string) => {
    const headers = { 'accept-language': language };
    const answer = await fetch(`${address}/login/Service.aspx`, { method: 'POST', body, headers });
    return JSON.parse(await answer.text()).ErrorInfo;
  };
  expect(await reason('en')).toBe('The account or the password is wrong');
  expect(await reason('zh-tw')).toBe('帳號或密碼錯誤');
  // A language without texts of its own gets simplified Chinese.
  expect(await reason('fr')).toBe('账号或密码错误');
});

test('browsers keep its files until they change', async () => {
  const file = `${address}/resources/ui/panel.svg`;
  const first = await fetch(file);
  expect(first.headers.get('content-encoding')).toBe('gzip');
  const again = (tag: string) => fetch(file, { headers: { 'if-none-match': tag } });
  expect(await again(first.headers.get('etag') ?? '')).toMatchObject({ status: 304 });
  // Fetch unpacks gzip by itself, so both texts compared here are the plain ones.
  expect(await (await again('"another"')).text()).toBe(await first.text());
});

test('it answers for its own paths and leaves the others to the next', async () => {
  expect(await get('/index.html')).toMatchObject({ status: 418 });
  expect(await get('/resources/ui/panel.svg?v=2')).toMatchObject({ status: 200, type: 'image/svg+xml' });
  // The encoded slashes keep fetch from resolving the dots, so the path reaches the server as
  // written.
  expect(await get('/resources/..%2F..%2Fpackage.json')).toMatchObject({ status: 404 });
  expect(await get('/houtai/public/api/demo')).toMatchObject({ status: 200, type: 'application/json' });
  const long = { method: 'POST', path: '/game/Service.aspx', body: 'x'.repeat(300_000) };
  expect(await served.answer(long)).toMatchObject({ status: 413 });
});
