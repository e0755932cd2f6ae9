import { Texture } from 'pixi.js';
import type { PictureSource } from '../host';
import { log } from '../log';
import type { Picture } from '../resources/picture';
import { resources } from '../resources/resources';
import type { Drawing } from './drawing';
import { takeTexture } from './textures';

/**
 * The texture of a picture that a component draws. While the pixels are on their way it is the empty one,
 * and the component is drawn again when they are there. Leave it with `leaveTexture`.
 */
export function takePicture(picture: Picture, drawing: Drawing, grey = false): Texture {
  const { source } = picture;
  if (!source) {
    resources.loadPixels(picture).then(
      () => picture.source && drawing.redraw(),
      (error) => log.error(error),
    );
    return Texture.EMPTY;
  }
  return takeTexture(`${grey ? 'grey ' : ''}${picture.url}`, () => ({
    pixels: grey ? greyed(source) : source,
    density: source.width / picture.width,
  }));
}

function greyed(source: PictureSource): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = source.width;
  canvas.height = source.height;
  const brush = canvas.getContext('2d');
  if (!brush) throw new Error('no canvas can be drawn on');
  brush.drawImage(source, 0, 0);
  brush.globalCompositeOperation = 'saturation';
  brush.fillStyle = '#000';
  brush.fillRect(0, 0, canvas.width, canvas.height);
  // Filling also covered what was transparent.
  brush.globalCompositeOperation = 'destination-in';
  brush.drawImage(source, 0, 0);
  return canvas;
}
