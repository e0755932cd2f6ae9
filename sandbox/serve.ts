/*
 * Puts a world behind HTTP as a middleware. A request for one of the world's paths is read whole,
 * answered by the single world that all requests share, and sent back packed or as a 304 where
 * that is possible. The world gets its clock, chance, waiting and storage from here; its state is
 * read from one file and written back to it as a whole.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { dirname, resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { readState, type State } from './state';
import { ConnectionLost, isWorldPath, World, type WorldReply } from './world';

export interface ServeOptions {
  signKey: string;
  /** Lets the developers' console in. */
  developer?: boolean;
  /** Where the world's state is kept between runs. */
  file: string;
}

type Middleware = (
  request: IncomingMessage,
  response: ServerResponse,
  next: (error?: unknown) => void,
) => void;

/**
 * In bytes: 262,144, so a body of 300,000 gets a 413.
 */
const longestBody = 256 * 1024;

/** Serves a world over HTTP. What is not part of it goes on to the next one. */
export function serveWorld({ signKey, developer, file }: ServeOptions): Middleware {
  let world: World | undefined;
  const makeWorld = () =>
    new World({
      signKey,
      developer,
      now: Date.now,
      random: Math.random,
      wait: (seconds) => sleep(seconds * 1000),
      load: () => readKept(file),
      save: (text) => writeWhole(file, text),
    });

  return async (request, response, next) => {
    // The query is cut off first, so `/resources/ui/panel.svg?v=2` finds the same file as without
    // it.
    const path = request.url?.split('?')[0] ?? '/';
    if (!isWorldPath(path)) return next();
    try {
      // Made at the first request and then kept. If making it throws, the variable stays unset,
      // and the next request tries again.
      world ??= makeWorld();
      await answer(world, path, request, response);
    } catch (error) {
      next(error);
    }
  };
}

async function answer(world: World, path: string, request: IncomingMessage, response: ServerResponse) {
  const body = await readBody(request);
  if (body === null) return void response.writeHead(413).end();
  try {
    const { method = 'GET', headers } = request;
    const origin = `http://${headers.host}`;
    const reply = await world.answer({ method, path, body, origin, language: headers['accept-language'] });
    send(reply, request, response);
  } catch (error) {
    // A lost connection is played out for real: the socket is closed without a reply. Other errors
    // go on to `next`.
    if (!(error instanceof ConnectionLost)) throw error;
    request.destroy();
  }
}

/** As real servers do, it packs what can be packed, and sends no file anew that the browser has kept. */
function send(
  { status, type, body }: WorldReply,
  { method, headers }: IncomingMessage,
  response: ServerResponse,
) {
  response.setHeaders(
    new Map([
      ['content-type', type],
      ['cache-control', 'no-cache'],
    ]),
  );
  if (method === 'GET' && status === 200) {
    // The tag is made from the unpacked body, so it is the same whether or not the browser takes
    // gzip. With `no-cache` the browser asks each time, and an equal tag spares it the download.
    const tag = `"${createHash('md5').update(body).digest('hex')}"`;
    response.setHeader('etag', tag);
    if (headers['if-none-match'] === tag) return void response.writeHead(304).end();
  }
  const isPacked = /text|json|svg/.test(type) && headers['accept-encoding']?.includes('gzip');
  if (isPacked) response.setHeader('content-encoding', 'gzip');
  response.writeHead(status).end(isPacked ? gzipSync(body) : body);
}

/** Null when it is too long to be a request of the client. */
async function readBody(request: IncomingMessage): Promise<string | null> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    // Reading goes on past the limit, but the parts are dropped: memory stays bounded, and the
    // client can finish sending before it gets its 413.
    length += part.length;
    if (length <= longestBody) parts.push(part);
  }
  return length <= longestBody ? Buffer.concat(parts).toString() : null;
}

function readKept(file: string): State | null {
  // No file means a first run, which is no error; a file that cannot be read is one, so that it is
  // not silently replaced.
  if (!existsSync(file)) return null;
  try {
    return readState(readFileSync(file, 'utf8'));
  } catch (error) {
    const where = resolve(file);
    throw new Error(`The local world cannot read ${where}. Delete it to begin anew, or repair it: ${error}`);
  }
}

/** Never leaves half a file behind. */
function writeWhole(file: string, text: string): void {
  mkdirSync(dirname(file), { recursive: true });
  // The text goes to a file beside the old one, which is replaced only once the new one is
  // complete.
  writeFileSync(`${file}.new`, text);
  renameSync(`${file}.new`, file);
}
