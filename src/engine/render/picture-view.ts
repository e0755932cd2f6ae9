import { type BoundsData, Sprite } from 'pixi.js';

/** Fills an area with a texture, whatever the texture's size. */
export class PictureView extends Sprite {
  private readonly area: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  override get visualBounds(): BoundsData {
    return this.area;
  }

  fill(x: number, y: number, width: number, height: number): void {
    const { area } = this;
    area.minX = x;
    area.minY = y;
    area.maxX = x + width;
    area.maxY = y + height;
    this.onViewUpdate();
  }
}
