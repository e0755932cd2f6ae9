import { log } from '../log';
import { bring, bringIfPossible } from '../platform/bring';
import { host } from '../platform/current-host';
import { Picture } from './picture';
import type { ResourceEntry, ResourceIndex } from './resource-index';

/** A sound whose file is there. */
export interface SoundClip {
  path: string;
}

type TextReader = (url: string) => Promise<string>;

let index: ResourceIndex = {};
/** What lies in each folder and below. Found when first asked for: there are thousands of paths. */
let folders: Map<string, string[]> | null = null;
let readJson: TextReader = readPlain;
const pictures = new Map<string, Picture>();
const loading = new Map<string, Promise<unknown>>();
/** What is kept since the last change of scenes, and what was between it and the one before. */
let recent = new Set<object>();
let older = new Set<object>();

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
export function shareLoad<T>(key: string, load: () => Promise<T>, way = bring<T>): Promise<T> {
  const running = loading.get(key);
  if (running) return running as Promise<T>;
  const started = way(load).finally(() => loading.delete(key));
  loading.set(key, started);
  return started;
}

function findFolders(paths: string[]): Map<string, string[]> {
  const found = new Map<string, string[]>();
  for (const path of paths) {
    for (let end = path.lastIndexOf('/'); end > 0; end = path.lastIndexOf('/', end - 1)) {
      const folder = path.slice(0, end);
      const inside = found.get(folder);
      if (inside) inside.push(path);
      else found.set(folder, [path]);
    }
  }
  return found;
}

function pictureAt(path: string): Picture {
  const known = pictures.get(path);
  if (known) return known;
  const { file, width, height, border } = resources.entry(path, 'picture');
  const picture = new Picture(path, resources.url(file), width, height, border);
  pictures.set(path, picture);
  return picture;
}

/** Keeps what a scene needs until that has come, however long all the rest is on its way, and gone. */
export function keepForScene(thing: object): void {
  recent.add(thing);
}

/** Gives back the pixels that were loaded for the last scene and not for this one. Called at each change of scenes. */
export function releasePictures(): void {
  for (const thing of older) if (thing instanceof Picture && !recent.has(thing)) thing.release();
  older = recent;
  recent = new Set();
}

export const resources = {
  /** Reads which resources there are. Everything else here needs that. */
  async open(): Promise<void> {
    index = JSON.parse(await bring(() => readPlain(resources.url('index.json')))) as ResourceIndex;
    folders = null;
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
    folders ??= findFolders(Object.keys(index));
    return (folders.get(folder) ?? []).filter((path) => !kind || index[path]?.kind === kind);
  },

  /** What the index says of a path, where something of these kinds must be. */
  entry<Kind extends ResourceEntry['kind']>(
    path: string,
    ...kinds: Kind[]
  ): Extract<ResourceEntry, { kind: Kind }> {
    const entry = index[path];
    if (!entry) throw new Error(`there is no resource "${path}"`);
    if (!kinds.some((kind) => kind === entry.kind))
      throw new Error(`the resource "${path}" is a ${entry.kind}`);
    return entry as Extract<ResourceEntry, { kind: Kind }>;
  },

  /** The address of a file that the index names. */
  url(file: string): string {
    return host().resources + file;
  },

  /** The picture at a path, perhaps still without pixels; null where there is none. */
  picture(path: string): Picture | null {
    if (resources.has(path, 'picture')) return pictureAt(path);
    log.error(`there is no picture "${path}"`);
    return null;
  },

  async loadPicture(path: string): Promise<Picture> {
    const picture = pictureAt(path);
    await resources.loadPixels(picture);
    return picture;
  },

  async loadPixels(picture: Picture): Promise<void> {
    keepForScene(picture);
    const load = () => host().decodePicture(picture.url);
    // Those that are still there are held anew.
    picture.source = picture.source ?? (await shareLoad(`pixels ${picture.url}`, load));
  },

  /** A picture from an address on the web. Anything but http and https is refused. */
  async loadWebPicture(address: string): Promise<Picture> {
    const { protocol } = new URL(address);
    if (protocol !== 'https:' && protocol !== 'http:') throw new Error(`${address} is no address on the web`);
    const load = () => host().decodePicture(address);
    const source = await shareLoad(`pixels ${address}`, load, bringIfPossible);
    const picture = new Picture(address, address, source?.width ?? 0, source?.height ?? 0);
    picture.source = source;
    return picture;
  },

  async loadSound(path: string): Promise<SoundClip> {
    const { file } = resources.entry(path, 'sound');
    await host().sound.load(resources.url(file));
    return { path };
  },

  async loadJson(path: string): Promise<unknown> {
    const { file, part } = resources.entry(path, 'json');
    const content = await shareLoad(`json ${file}`, async () =>
      JSON.parse(await readText(resources.url(file))),
    );
    if (part === undefined) return content;
    if (!Object.hasOwn(Object(content), part)) throw new Error(`${file} has no part "${part}"`);
    return Reflect.get(Object(content), part);
  },
};
