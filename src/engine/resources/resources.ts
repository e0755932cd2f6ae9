import { log } from '../log';
import { track } from '../platform/busy';
import { host } from '../platform/current-host';
import { Picture } from './picture';
import type { ResourceEntry, ResourceIndex } from './resource-index';

/** A sound file, ready to be played. */
export interface SoundClip {
  path: string;
  url: string;
}

type TextReader = (url: string) => Promise<string>;

let index: ResourceIndex = {};
let readJson: TextReader = readPlain;
const pictures = new Map<string, Picture>();
const loading = new Map<string, Promise<unknown>>();

/** Reads a text file of the resources. */
export function readText(url: string): Promise<string> {
  return url.endsWith('.json') ? readJson(url) : readPlain(url);
}

async function readPlain(url: string): Promise<string> {
  const answer = await host().request('GET', url);
  if (answer.status !== 200) throw new Error(`${url} was answered with ${answer.status}`);
  return answer.text();
}

/** All who ask for the same thing while it loads share one load; a load that failed can be tried again. */
export function shareLoad<T>(key: string, load: () => Promise<T>): Promise<T> {
  const running = loading.get(key);
  if (running) return running as Promise<T>;
  const started = track(load()).finally(() => loading.delete(key));
  loading.set(key, started);
  return started;
}

function need<Kind extends ResourceEntry['kind']>(
  path: string,
  ...kinds: Kind[]
): Extract<ResourceEntry, { kind: Kind }> {
  const entry = index[path];
  if (!entry) throw new Error(`there is no resource "${path}"`);
  if (!kinds.some((kind) => kind === entry.kind))
    throw new Error(`the resource "${path}" is a ${entry.kind}`);
  return entry as Extract<ResourceEntry, { kind: Kind }>;
}

export const resources = {
  /** Reads which resources there are. Everything else here needs that. */
  async open(): Promise<void> {
    index = JSON.parse(await readPlain(`${host().resources}index.json`)) as ResourceIndex;
  },

  /** Phone shells pack their JSON files; they put in a reader of their own. */
  setJsonReader(reader: TextReader): void {
    readJson = reader;
  },

  /** Whether there is something at a path, of one kind if given. */
  has(path: string, kind?: ResourceEntry['kind']): boolean {
    return path in index && (!kind || index[path]?.kind === kind);
  },

  /** The paths in a folder and in the folders below it, of one kind if given. */
  list(folder: string, kind?: ResourceEntry['kind']): string[] {
    const inside = Object.entries(index).filter(([path]) => path.startsWith(`${folder}/`));
    return inside.filter(([, entry]) => !kind || entry.kind === kind).map(([path]) => path);
  },

  entry<Kind extends ResourceEntry['kind']>(
    path: string,
    ...kinds: Kind[]
  ): Extract<ResourceEntry, { kind: Kind }> {
    return need(path, ...kinds);
  },

  /** The picture at a path, perhaps still without pixels; null where there is none. */
  picture(path: string): Picture | null {
    const known = pictures.get(path);
    if (known) return known;
    const entry = index[path];
    if (entry?.kind !== 'picture') {
      log.error(`there is no picture "${path}"`);
      return null;
    }
    const picture = new Picture(path, host().resources + entry.file, entry.width, entry.height, entry.border);
    pictures.set(path, picture);
    return picture;
  },

  async loadPicture(path: string): Promise<Picture> {
    need(path, 'picture');
    const picture = resources.picture(path);
    if (!picture) throw new Error(`there is no picture "${path}"`);
    await resources.loadPixels(picture);
    return picture;
  },

  async loadPixels(picture: Picture): Promise<void> {
    if (picture.source) return;
    picture.source = await shareLoad(`pixels ${picture.url}`, () => host().decodePicture(picture.url));
  },

  /** A picture from an address on the web. Anything but http and https is refused. */
  async loadWebPicture(address: string): Promise<Picture> {
    const { protocol } = new URL(address);
    if (protocol !== 'https:' && protocol !== 'http:') throw new Error(`${address} is no address on the web`);
    const source = await shareLoad(`pixels ${address}`, () => host().decodePicture(address));
    const picture = new Picture(address, address, source?.width ?? 0, source?.height ?? 0);
    picture.source = source;
    return picture;
  },

  async loadJson(path: string): Promise<unknown> {
    const { file } = need(path, 'json');
    return shareLoad(`json ${path}`, async () => JSON.parse(await readText(host().resources + file)));
  },

  async loadSound(path: string): Promise<SoundClip> {
    const { file } = need(path, 'sound');
    return { path, url: host().resources + file };
  },
};
