import { pageHost } from '../../src/engine/browser/page-host';
import { setHost } from '../../src/engine/platform/current-host';
import { openRenderer } from '../../src/engine/render/renderer';
import { Picture } from '../../src/engine/resources/picture';
import { show } from '../../src/engine/tree/life';
import { scenes } from '../../src/engine/tree/scenes';

/** Small, since the graphics card is not what is measured. */
const SIDE = 4;

let isOpen = false;

/** Has the layer draw its empty first scene. */
export async function openScreen(): Promise<void> {
  if (isOpen) return;
  isOpen = true;
  const frame = document.createElement('div');
  frame.style.cssText = 'width: 480px; height: 320px';
  document.body.append(frame);
  setHost(pageHost());
  await openRenderer(frame);
  show(scenes.running);
}

export function drawSquare(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = SIDE;
  canvas.height = SIDE;
  canvas.getContext('2d')?.fillRect(0, 0, SIDE, SIDE);
  return canvas;
}

export function drawPicture(border: Picture['border'] = null): Picture {
  const picture = new Picture(`square ${border}`, `square ${border}`, SIDE, SIDE, border);
  picture.source = drawSquare();
  return picture;
}
