import type { PhoneShell } from './platform/shell';
import type { TextAlign } from './text/block';
import type { Rect } from './tree/geometry';
import type { Node } from './tree/node';

export interface RequestOptions {
  /** The media type of the body. */
  type?: string;
  /** Calls the request off, wherever it is. */
  signal?: AbortSignal;
}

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
  request(method: 'GET' | 'POST', url: string, body?: string, options?: RequestOptions): Promise<HttpAnswer>;
  /** All that is on its way fails at once, also files. Absent where nothing stays on its way for ever. */
  callOffRequests?(): void;
  /** Where the files of the resource index lie, with "/" at its end. */
  resources: string;
  /** Reads a picture's pixels; without a screen there is nothing to read. */
  decodePicture(url: string): Promise<PictureSource | null>;
  /** The width of a line of text in units. */
  measureText(text: string, font: Font): number;
  /** Lays the system's own text field over the screen. Absent where nobody can type on one. */
  openTextField?(options: TextFieldOptions): TextField;
  /** Lays a page of the web over the screen. Absent without a screen. */
  openFrame?(url: string): Overlay;
  /** Lays a video over the screen. Absent without a screen. */
  openVideo?(url: string, onEvent: (event: VideoEvent) => void): VideoOverlay;
  /** A square picture of what the screen shows, as a PNG file. Absent without a screen. */
  photograph?(side: number, scale: number): Promise<Uint8Array | null>;
  /** What a node shows now, with all below it, in the node's rectangle. Absent without a screen. */
  capture?(node: Node): PictureSource | null;
  /** What the screen shows, with a node that has just been hidden, fades over what comes next. Absent without a screen. */
  fadeOut?(hidden: Node): void;
  store: KeyValueStore;
  sound: SoundOutput;
  /** What only phone shells have; null in a browser. */
  shell: PhoneShell | null;
  /** The address of the page that the game was opened with. */
  address: string;
  /** The phone whose browser this is; null elsewhere, also in the phone app. */
  phoneBrowser: 'ios' | 'other' | null;
  /** The game speaks this language now: a tag such as "en". Servers hear of it too. Absent without a page. */
  speak?(language: string): void;
  /** Offers the player to keep the account that he has typed. Absent without a page. */
  offerToKeepAccount?(): void;
  /** Leads to another page: an address on the web. */
  openPage(url: string): void;
  /** Gives the player a text as a file. Absent where there are none. */
  saveFile?(name: string, text: string): void;
  /** Lets the player choose a text file; null when he chooses none. Browsers allow it only while a touch is answered. */
  chooseFile?(): Promise<string | null>;
}

export interface HttpAnswer {
  status: number;
  text(): Promise<string>;
  bytes(): Promise<Uint8Array>;
}

export type PictureSource = ImageBitmap | HTMLCanvasElement;

export interface Font {
  size: number;
  bold: boolean;
  italic: boolean;
}

export interface TextFieldOptions {
  text: string;
  kind: TextKind;
  /** The most signs that can be typed. */
  limit: number;
  font: Font;
  lineHeight: number;
  color: string;
  align: TextAlign;
  /** Units between its edges and its text. */
  insetX: number;
  insetY: number;
  /** Whether the return key does more than to end the editing. */
  goesOn: boolean;
  /** The player has come to it, as with the tab key. */
  onFocus(): void;
  /** Gets the whole text after each change, but none that an input method has not finished yet. */
  onType(text: string): void;
  onEnter(): void;
  /** The player has turned to something else. */
  onLeave(): void;
}

/** Something that lies above all that the game draws. */
export interface Overlay {
  /** Its lower-left corner in the world, and its size. */
  place(box: Rect): void;
  close(): void;
}

export interface VideoOverlay extends Overlay {
  play(): void;
}

/** What becomes of a video: it can be played, was paused or touched, or is over. */
export type VideoEvent = 'ready' | 'paused' | 'clicked' | 'completed';

/** What can be typed: one line of text, several lines, a whole number, or a part of an account. */
export type TextKind = 'text' | 'lines' | 'number' | 'account' | 'password' | 'newPassword';

export interface TextField {
  /** Shows what has become of the typed text, or a text that was set from outside. */
  show(text: string, limit: number): void;
  /** Its upper-left corner in the world, its size, and how much larger than that it appears. */
  place(x: number, y: number, width: number, height: number, scale: number): void;
  /** Lies over the game, and gets what is typed. Phones look where it lies by then, to keep it clear of their keyboard. */
  focus(): void;
  /** Lies unseen beneath the game, as at first. */
  rest(): void;
  close(): void;
}

/** Texts by key that outlive the run. An absent key gives null. */
export interface KeyValueStore {
  get(key: string): string | null;
  /** Throws where the device refuses. */
  set(key: string, text: string): void;
  remove(key: string): void;
}

export interface SoundOutput {
  /** Fetches a sound file: from then on it plays without delay. Rejects where that fails. */
  load(url: string): Promise<unknown>;
  /** Starts a sound file; the returned object answers for this one playing. */
  play(url: string, options: { loop: boolean; volume: number; onEnd?: () => void }): PlayingSound;
}

export interface PlayingSound {
  volume: number;
  pause(): void;
  resume(): void;
  stop(): void;
}
