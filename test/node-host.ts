import type { Font, Host, KeyValueStore, Overlay, PlayingSound } from '../src/engine/host';
import type { PhoneShell } from '../src/engine/platform/shell';

/** A sound that the game has started, as a test sees it. */
export interface HeardSound extends PlayingSound {
  url: string;
  loop: boolean;
  state: 'playing' | 'paused' | 'stopped';
}

export interface NodeHostOptions {
  now(): number;
  random(): number;
  request: Host['request'];
  /** What an earlier run left on the device. */
  stored?: Record<string, string>;
  shell?: PhoneShell | null;
  address?: string;
  phoneBrowser?: Host['phoneBrowser'];
}

// The player of DragonBones skeletons asks for it as soon as it loads. Newer versions of Node have one.
if (!('navigator' in globalThis)) Object.assign(globalThis, { navigator: { userAgent: 'node' } });

/** The game's place in a test: no screen, no loudspeaker, all else as on a device. */
export class NodeHost implements Host {
  readonly resources = 'resources/';
  readonly now: Host['now'];
  readonly random: Host['random'];
  readonly request: Host['request'];
  readonly shell: PhoneShell | null;
  readonly address: string;
  readonly phoneBrowser: Host['phoneBrowser'];
  readonly stored: Map<string, string>;
  readonly heard: HeardSound[] = [];
  readonly openedPages: string[] = [];
  /** Pages of the web that lie over the screen. */
  readonly frames = new Set<string>();

  constructor(options: NodeHostOptions) {
    this.now = options.now;
    this.random = options.random;
    this.request = options.request;
    this.shell = options.shell ?? null;
    this.address = options.address ?? 'https://game.example/';
    this.phoneBrowser = options.phoneBrowser ?? null;
    this.stored = new Map(Object.entries(options.stored ?? {}));
  }

  async decodePicture(): Promise<null> {
    return null;
  }

  /** Chinese signs are as wide as high; the others about half of that. */
  measureText(text: string, font: Font): number {
    let width = 0;
    for (const sign of text) width += sign > '\u2e80' ? 1 : 0.55;
    return width * font.size;
  }

  readonly store: KeyValueStore = {
    get: (key) => this.stored.get(key) ?? null,
    set: (key, text) => void this.stored.set(key, text),
    remove: (key) => void this.stored.delete(key),
  };

  readonly sound: Host['sound'] = {
    load: async () => {},
    play: (url, { loop, volume }) => {
      const sound: HeardSound = {
        url,
        loop,
        volume,
        state: 'playing',
        pause: () => {
          sound.state = 'paused';
        },
        resume: () => {
          sound.state = 'playing';
        },
        stop: () => {
          sound.state = 'stopped';
        },
      };
      this.heard.push(sound);
      return sound;
    },
  };

  openFrame(url: string): Overlay {
    this.frames.add(url);
    return { place() {}, close: () => void this.frames.delete(url) };
  }

  openPage(url: string): void {
    this.openedPages.push(url);
  }
}
