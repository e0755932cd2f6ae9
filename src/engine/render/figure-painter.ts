import { Container, type InstructionSet, type Renderer, type RenderLayer, type Texture } from 'pixi.js';
import type { Figure } from '../skeleton/figure';
import type { SkeletonDrawing } from '../skeleton/skeleton-drawing';
import type { Class } from '../tree/component';
import type { Painter } from './painter';
import { takePicture } from './picture-texture';
import { leaveTexture } from './textures';

/** What a figure looks like, drawn by the library of its format. */
export interface Look {
  container: Container;
  /** What the renderer draws it with. */
  pipe: { name: string; create(renderer: Renderer): object };
  /** The picture of its parts is there, or has come back. */
  wear(page: Texture): void;
  /** The figure may have moved. */
  follow(): void;
  end(): void;
}

/** Draws the skeletons of one format. */
export function figurePainter<F extends Figure>(
  type: Class<SkeletonDrawing<F>>,
  createLook: (figure: F) => Look,
): Painter<SkeletonDrawing<F>, FigureView<F>> {
  return {
    type,
    bare: true,
    create: ({ figure }) => new FigureView(figure, figure && createLook(figure)),
    fits: (view, { figure }) => view.figure === figure,
    update(view, skeleton) {
      view.tint = skeleton.node.color;
      if (skeleton.figure) view.wear(takePicture(skeleton.figure.data.page, skeleton));
    },
    frame: (view) => view.look?.follow(),
    destroy: (view) => view.end(),
  };
}

class FigureView<F extends Figure> extends Container {
  /** Null before the first one, since what others wore may be gone. */
  private page: Texture | null = null;

  constructor(
    readonly figure: F | null,
    readonly look: Look | null,
  ) {
    super({ children: look ? [look.container] : [] });
  }

  wear(page: Texture): void {
    if (this.page) leaveTexture(this.page);
    if (!this.look || page === this.page) return;
    this.page = page;
    this.look.wear(page);
    // PixiJS notices new textures only where something else is new too.
    this.addChild(this.look.container);
  }

  end(): void {
    if (this.page) leaveTexture(this.page);
    this.removeChildren();
    this.look?.end();
    this.destroy();
  }

  override collectRenderables(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    const { renderPipes } = renderer;
    // PixiJS gives it only to renderers that are made after its library has come.
    if (this.look && !(this.look.pipe.name in renderPipes)) {
      Object.assign(renderPipes, { [this.look.pipe.name]: this.look.pipe.create(renderer) });
    }
    super.collectRenderables(instructions, renderer, layer);
  }
}
