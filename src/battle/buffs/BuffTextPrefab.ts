import type { Clips, Sprite } from '#engine';
import { FloatingSign } from '../effects/FloatingSign';

/** The size in which the pictures show. */
export const SCALE = 0.75;

/** Tells of a buff by a picture. */
export class BuffTextPrefab extends FloatingSign {
  sp!: Sprite;
  ani!: Clips;

  init(picture: string, done: () => void): void {
    const { sp, ani } = this;
    sp.image = `battleBuffText/${picture}`;
    this.float(SCALE * sp.node.width, SCALE * sp.node.height);
    ani.play().then(done);
  }
}
