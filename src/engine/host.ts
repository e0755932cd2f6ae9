import type { PhoneShell } from './platform/shell';

/**
 * What the layer needs of the place it runs in. The browser (and the phone shells around it) give one,
 * tests give another; nothing else touches the world outside.
 */
export interface Host {
  /** Milliseconds since 1970. */
  now(): number;
  /** From 0 up to, not including, 1. */
  random(): number;
  /** Settles with any answer, whatever its status; rejects where there was none. */
  request(method: 'GET' | 'POST', url: string, body?: string): Promise<HttpAnswer>;
  /** Where the files of the resource index lie, with "/" at its end. */
  resources: string;
  /** Reads a picture's pixels; without a screen there is nothing to read. */
  decodePicture(url: string): Promise<PictureSource | null>;
  /** The width of a line of text in units. */
  measureText(text: string, font: Font): number;
  store: KeyValueStore;
  sound: SoundOutput;
  /** What only phone shells have; null in a browser. */
  shell: PhoneShell | null;
  /** Leads to another page: an address on the web. */
  openPage(url: string): void;
}

export interface HttpAnswer {
  status: number;
  text(): Promise<string>;
  bytes(): Promise<Uint8Array>;
}

export type PictureSource = HTMLImageElement | ImageBitmap | HTMLCanvasElement;

export interface Font {
  size: number;
  bold: boolean;
  italic: boolean;
}

/** Texts by key that outlive the run. An absent key gives null. */
export interface KeyValueStore {
  get(key: string): string | null;
  /** Throws where the device refuses. */
  set(key: string, text: string): void;
  remove(key: string): void;
}

export interface SoundOutput {
  /** Starts a sound file; the returned object answers for this one playing. */
  play(url: string, options: { loop: boolean; volume: number; onEnd?: () => void }): PlayingSound;
}

export interface PlayingSound {
  volume: number;
  pause(): void;
  resume(): void;
  stop(): void;
}
