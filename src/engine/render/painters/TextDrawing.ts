import { Texture } from 'pixi.js';
import type { TextBlock } from '../../text/block';
import { cssFont } from '../../text/font';
import { TextDrawing } from '../../text/text-drawing';
import { pixelsPerUnit } from '../density';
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
  const density = pixelsPerUnit();
  return takeTexture(`text ${density} ${block.key}`, () => ({ source: paint(block, density), density }));
}

function paint({ width, height, margin, runs }: TextBlock, density: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil((width + 2 * margin) * density));
  canvas.height = Math.max(1, Math.ceil((height + 2 * margin) * density));
  const brush = canvas.getContext('2d');
  if (!brush) throw new Error('no canvas can be drawn on');
  brush.scale(density, density);
  brush.translate(margin, margin);
  brush.lineJoin = 'round';
  for (const { text, x, baseline, style } of runs) {
    if (!style.outlineColor) continue;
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
  return canvas;
}
