import { Texture, TextureSource } from 'pixi.js';
import type { PictureSource } from '../host';

/**
 * Textures that views share. One that no view uses any more is given back a little later, since texts and
 * pictures often return at once.
 */
interface Shared {
  key: string;
  texture: Texture;
  users: number;
  /** Seconds that nobody has used it. */
  idle: number;
}

export interface TextureContent {
  pixels: PictureSource | ImageData;
  /** Its pixels per unit. */
  density: number;
}

class Pixels extends TextureSource<TextureContent['pixels']> {
  override uploadMethodId = 'image';
  /** Leaves the graphics card while only hidden nodes use it. */
  override autoGarbageCollect = true;
}

const SECONDS_KEPT = 5;

const byKey = new Map<string, Shared>();
const byTexture = new Map<Texture, Shared>();

/** The texture known by a key, made when there is none. Whoever takes it leaves it with `leaveTexture`. */
export function takeTexture(key: string, make: () => TextureContent): Texture {
  let shared = byKey.get(key);
  if (!shared) {
    const { pixels, density } = make();
    const texture = new Texture({ source: new Pixels({ resource: pixels, resolution: density }) });
    shared = { key, texture, users: 0, idle: 0 };
    byKey.set(key, shared);
    byTexture.set(texture, shared);
  }
  shared.users += 1;
  shared.idle = 0;
  return shared.texture;
}

/** Textures that were not taken, such as the empty one, may be left too. */
export function leaveTexture(texture: Texture): void {
  const shared = byTexture.get(texture);
  if (shared) shared.users -= 1;
}

/** Gives back what has not been used for a while. Tells whether there was anything. */
export function sweepTextures(seconds: number): boolean {
  let swept = false;
  for (const shared of byKey.values()) {
    if (shared.users > 0) continue;
    shared.idle += seconds;
    if (shared.idle < SECONDS_KEPT) continue;
    forget(shared);
    swept = true;
  }
  return swept;
}

export function dropTextures(): void {
  for (const shared of byKey.values()) forget(shared);
}

function forget({ key, texture }: Shared): void {
  byKey.delete(key);
  byTexture.delete(texture);
  texture.destroy(true);
}

export function textureCount(): number {
  return byKey.size;
}
