import { Texture, TextureSource } from 'pixi.js';
import { Sketch } from '../../widgets/Sketch';
import type { Painter } from '../painter';
import { PictureView } from '../picture-view';

class Canvas extends TextureSource<OffscreenCanvas> {
  override uploadMethodId = 'image';
}

/** Each has a canvas of its own. */
export const sketchPainter: Painter<Sketch, PictureView> = {
  type: Sketch,
  bare: true,

  create: () => new PictureView(),

  update(view, { node, density, paint }) {
    const { x, y, width, height } = node.rect;
    const canvas = canvasOf(view, Math.ceil(width * density), Math.ceil(height * density));
    const brush = canvas.resource.getContext('2d');
    if (!brush) throw new Error('no canvas can be drawn on');
    brush.reset();
    brush.scale(density, density);
    paint(brush);
    canvas.update();
    // The last pixels may reach past the edges.
    view.fill(x, -y - height, canvas.width / density, canvas.height / density);
  },

  destroy(view) {
    leave(view);
    view.destroy();
  },
};

function canvasOf(view: PictureView, width: number, height: number): Canvas {
  const { source } = view.texture;
  if (source instanceof Canvas && source.width === width && source.height === height) return source;
  leave(view);
  const canvas = new Canvas({ resource: new OffscreenCanvas(Math.max(1, width), Math.max(1, height)) });
  view.texture = new Texture({ source: canvas });
  return canvas;
}

function leave(view: PictureView): void {
  const { texture } = view;
  view.texture = Texture.EMPTY;
  if (texture !== Texture.EMPTY) texture.destroy(true);
}
