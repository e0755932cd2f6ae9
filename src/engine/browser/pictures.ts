import type { PictureSource } from '../host';
import { LONGEST_SIDE } from '../render/density';
import { windowScale } from '../screen';

/** More than this is not seen, and costs memory. */
const MOST_PIXELS_PER_UNIT = 2;

/** Reads a picture as a picture and nothing else: whatever else the file holds never runs. */
export async function decodePicture(url: string): Promise<PictureSource> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = url;
  try {
    await image.decode();
  } catch {
    throw new Error(`${url} cannot be shown as a picture`);
  }
  return new URL(image.src).pathname.endsWith('.svg') ? drawLines(image) : image;
}

/** A picture made of lines is drawn once, sharp in the largest window that the screen has room for. */
function drawLines(image: HTMLImageElement): HTMLCanvasElement {
  const { width, height } = globalThis.screen;
  const largest = windowScale(Math.max(width, height), Math.min(width, height)) * devicePixelRatio;
  const side = Math.max(image.naturalWidth, image.naturalHeight);
  const density = Math.min(largest, MOST_PIXELS_PER_UNIT, (LONGEST_SIDE - 1) / side);
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(image.naturalWidth * density);
  canvas.height = Math.ceil(image.naturalHeight * density);
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas;
}
