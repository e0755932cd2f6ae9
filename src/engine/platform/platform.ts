import { Picture } from '../resources/picture';
import type { Node } from '../tree/node';
import { host } from './current-host';
import type { PhoneShell } from './shell';

let captured = 0;

/** What the game may ask about the place it runs in. */
export const platform = {
  /** The phone app around the game; null in browsers. */
  get shell(): PhoneShell | null {
    return host().shell;
  },
  /** Hands objects to the phone app, which calls their methods by these global names. */
  publish(objects: Record<string, object>): void {
    Object.assign(globalThis, objects);
  },
  /** A square picture of the running scene in the PNG format, with so many pixels for a unit; null without a screen. */
  async photograph(side: number, scale: number): Promise<Uint8Array | null> {
    return (await host().photograph?.(side, scale)) ?? null;
  },
  /** What a node shows now, with all below it, as a picture of its own; null without a screen. */
  capture(node: Node): Picture | null {
    const source = host().capture?.(node);
    if (!source) return null;
    captured += 1;
    const picture = new Picture('', `captured ${captured}`, node.width, node.height);
    picture.source = source;
    return picture;
  },
  /** What the screen shows fades over what comes next: call it when a node has just been hidden. */
  fadeOut(hidden: Node): void {
    host().fadeOut?.(hidden);
  },
  /** Tells the page, and with it the servers, which language the game speaks. */
  speak(language: string): void {
    host().speak?.(language);
  },
  /** Browsers offer the player to keep the account that he has typed. Call it when that has turned out right. */
  offerToKeepAccount(): void {
    host().offerToKeepAccount?.();
  },
  /** Gives the player a text as a file, where there are files. */
  saveFile(name: string, text: string): void {
    host().saveFile?.(name, text);
  },
  /** The text of a file that the player chooses, or null. To be called at once when he has tapped. */
  async chooseFile(): Promise<string | null> {
    return (await host().chooseFile?.()) ?? null;
  },
  /** The address of the page that the game was opened with. */
  get address(): string {
    return host().address;
  },
  /** The phone whose browser this is; null elsewhere, also in the phone app. */
  get phoneBrowser(): 'ios' | 'other' | null {
    return host().phoneBrowser;
  },
};
