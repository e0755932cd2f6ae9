import type { PictureSource } from '../host';
import { LONGEST_SIDE } from '../render/density';
import { windowScale } from '../screen';
import { readFile } from './read-file';

/** More than this is not seen, and costs memory. */
const MOST_PIXELS_PER_UNIT = 2;

/**
 * Reads a picture as a picture and nothing else: whatever else the file holds never runs. The browser does that beside
 * the game, which an image of the page would hold up when it is first drawn.
 */
export async function decodePicture(url: string): Promise<PictureSource> {
  const isDrawing = new URL(url, location.href).pathname.endsWith('.svg');
  try {
    return await (isDrawing ? drawLines(url) : readPixels(url));
  } catch (cause) {
    throw new Error(`${url} cannot be shown as a picture`, { cause });
  }
}

async function readPixels(url: string): Promise<ImageBitmap> {
  return createImageBitmap(await readFile(await fetch(url)));
}

/** A picture made of lines is drawn once, sharp in the largest window that the screen has room for. */
async function drawLines(url: string): Promise<ImageBitmap> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = url;
  await image.decode();
  const { naturalWidth, naturalHeight } = image;
  const { width, height } = globalThis.screen;
  const largest = windowScale(Math.max(width, height), Math.min(width, height)) * devicePixelRatio;
  const side = Math.max(naturalWidth, naturalHeight);
  const density = Math.min(largest, MOST_PIXELS_PER_UNIT, (LONGEST_SIDE - 1) / side);
  return createImageBitmap(image, {
    resizeWidth: Math.ceil(naturalWidth * density),
    resizeHeight: Math.ceil(naturalHeight * density),
  });
}
