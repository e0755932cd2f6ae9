import type { Container } from 'pixi.js';
import { log } from '../log';
import { guard } from '../tree/guard';
import type { Drawing } from './drawing';
import type { Painter } from './painter';
import { painterOf } from './painters';

/** Those that move by themselves. */
export const moving = new Set<Drawn>();

/** What one component shows. Its errors must not take the picture from the others. */
export class Drawn {
  private constructor(
    readonly drawing: Drawing,
    readonly painter: Painter<Drawing>,
    readonly view: Container,
  ) {
    if (painter.frame) moving.add(this);
  }

  /** Null where the component draws nothing, or nothing yet. */
  static of(drawing: Drawing): Drawn | null {
    const painter = painterOf(drawing);
    if (!painter) return null;
    try {
      return new Drawn(drawing, painter, painter.create(drawing));
    } catch (error) {
      log.error(`${drawing.node.path}: ${drawing.constructor.name} cannot be drawn`, error);
      return null;
    }
  }

  get fits(): boolean {
    return this.painter.fits?.(this.view, this.drawing) ?? true;
  }

  update(): void {
    const { drawing, painter, view } = this;
    guard(drawing, 'drawing', () => painter.update(view, drawing));
  }

  /** Tells whether it shows, and so may look different. */
  frame(): boolean {
    const { drawing, painter, view } = this;
    if (drawing.running) guard(drawing, 'drawing', () => painter.frame?.(view, drawing));
    return drawing.running;
  }

  end(): void {
    moving.delete(this);
    this.painter.destroy(this.view);
  }
}
