import type { Font, Host, HttpAnswer, KeyValueStore, RequestOptions } from '../host';
import type { PhoneShell } from '../platform/shell';
import { capture, fadeOut, photograph } from '../render/renderer';
import { cssFont } from '../text/font';
import { chooseFile, saveFile } from './files';
import { openFrame, openVideo } from './overlays';
import { phoneOf } from './phone';
import { decodePicture } from './pictures';
import { readFile } from './read-file';
import { soundOutput } from './sounds';
import { offerToKeepAccount, openTextField } from './text-field';

declare global {
  /** Put there by the app around the page. */
  var phoneShell: PhoneShell | undefined;
}

/** The game's place in a browser, also in the one inside a phone's shell. */
export function pageHost(): Host {
  return {
    now: Date.now,
    random: Math.random,
    request,
    resources: 'resources/',
    decodePicture,
    measureText,
    openTextField,
    openFrame,
    openVideo,
    photograph,
    capture,
    fadeOut,
    store,
    sound: soundOutput(),
    shell: globalThis.phoneShell ?? null,
    address: location.href,
    phoneBrowser: globalThis.phoneShell ? null : phoneOf(navigator),
    speak: (language) => {
      document.documentElement.lang = language;
    },
    offerToKeepAccount,
    openPage: (url) => location.assign(url),
    saveFile,
    chooseFile,
  };
}

async function request(
  method: 'GET' | 'POST',
  url: string,
  body?: string,
  { type, signal }: RequestOptions = {},
): Promise<HttpAnswer> {
  const headers = new Headers({ 'accept-language': document.documentElement.lang });
  if (type) headers.set('content-type', type);
  const answer = await fetch(url, { method, body, headers, signal });
  // Replies of servers say nothing about files that are on their way.
  const read = () => (method === 'GET' ? readFile(answer) : answer.blob());
  return {
    status: answer.status,
    text: async () => (await read()).text(),
    bytes: async () => new Uint8Array(await (await read()).arrayBuffer()),
  };
}

const ruler = document.createElement('canvas').getContext('2d');

function measureText(text: string, font: Font): number {
  if (!ruler) throw new Error('no text can be measured');
  // As they are painted.
  ruler.textRendering = 'geometricPrecision';
  ruler.font = cssFont(font);
  return ruler.measureText(text).width;
}

const store: KeyValueStore = {
  get: (key) => localStorage.getItem(key),
  set: (key, text) => localStorage.setItem(key, text),
  remove: (key) => localStorage.removeItem(key),
};
