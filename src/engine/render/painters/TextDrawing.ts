import { Texture } from 'pixi.js';
import type { TextBlock } from '../../text/block';
import { cssFont } from '../../text/font';
import { TextDrawing } from '../../text/text-drawing';
import { LONGEST_SIDE, pixelsPerUnit } from '../density';
import type { Painter } from '../painter';
import { PictureView } from '../picture-view';
import { leaveTexture, takeTexture } from '../textures';

export const textPainter: Painter<TextDrawing, PictureView> = {
  type: TextDrawing,
  bare: true,

  create: () => new PictureView(),

  update(view, { node, block, corner }) {
    const last = view.texture;
    view.texture = block ? takeText(block) : Texture.EMPTY;
    leaveTexture(last);
    view.tint = node.color;
    if (!block) return;
    // As large as it was painted, so that no pixel is stretched.
    const { width, height } = view.texture;
    view.fill(corner.x - block.margin, corner.y - block.margin, width, height);
  },

  destroy(view) {
    leaveTexture(view.texture);
    view.destroy();
  },
};

function takeText(block: TextBlock): Texture {
  const side = Math.max(block.width, block.height) + 2 * block.margin;
  const density = Math.min(pixelsPerUnit(), (LONGEST_SIDE - 1) / side);
  return takeTexture(`text ${density} ${block.key}`, () => ({ pixels: paint(block, density), density }));
}

/** One canvas serves for all: each new one would have to learn the letters again. */
const canvas = document.createElement('canvas');
const brush = canvas.getContext('2d', { willReadFrequently: true });

function paint({ width, height, margin, runs }: TextBlock, density: number): ImageData {
  if (!brush) throw new Error('no text can be drawn');
  const columns = Math.max(1, Math.ceil((width + 2 * margin) * density));
  const rows = Math.max(1, Math.ceil((height + 2 * margin) * density));
  if (canvas.width < columns) canvas.width = columns;
  if (canvas.height < rows) canvas.height = rows;
  brush.resetTransform();
  brush.clearRect(0, 0, columns, rows);
  brush.scale(density, density);
  brush.translate(margin, margin);
  brush.lineJoin = 'round';
  // At whole pixels, letters would close the gaps between words in small windows.
  brush.textRendering = 'geometricPrecision';
  for (const { text, x, baseline, style } of runs) {
    // A brush ignores a width of 0, and keeps the last one.
    if (!style.outlineColor || !style.outlineWidth) continue;
    brush.font = cssFont(style);
    brush.strokeStyle = style.outlineColor;
    brush.lineWidth = 2 * style.outlineWidth;
    brush.strokeText(text, x, baseline);
  }
  for (const { text, x, baseline, style } of runs) {
    brush.font = cssFont(style);
    brush.fillStyle = style.color;
    brush.fillText(text, x, baseline);
  }
  return brush.getImageData(0, 0, columns, rows);
}
