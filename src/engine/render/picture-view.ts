import {
  ExtensionType,
  extensions,
  type InstructionSet,
  type RenderPipe,
  type Texture,
  ViewContainer,
  type WebGLRenderer,
} from 'pixi.js';
import type { Node } from '../tree/node';
import { type Border, Patch, type Quad } from './patch';

export const RADIANS = Math.PI / 180;

/** PixiJS's sign that a view and all above it are visible. */
const SHOWN = 7;

/**
 * Fills an area with a texture, whatever the texture's size. PixiJS has views for that too, but they take much
 * longer to make, and most of what a screen shows is pictures.
 */
export class PictureView extends ViewContainer {
  override readonly renderPipeId = 'picture';
  readonly batched = true;
  readonly patch = new Patch(this);
  private node: Node | null = null;

  constructor() {
    super({});
  }

  /** Stands where the node stands. That takes half the time of setting a place, and most of what moves is pictures. */
  follow(node: Node | null): void {
    this.node = node;
    this._onUpdate();
  }

  override updateLocalTransform(): void {
    if (!this.node) {
      super.updateLocalTransform();
      return;
    }
    const { x, y, angle, scaleX, scaleY, swell } = this.node;
    const cos = Math.cos(angle * RADIANS) * swell;
    const sin = Math.sin(angle * RADIANS) * swell;
    this.localTransform.set(cos * scaleX, -sin * scaleX, sin * scaleY, cos * scaleY, x, -y);
  }

  get texture(): Texture {
    return this.patch.texture;
  }
  set texture(texture: Texture) {
    this.patch.texture = texture;
    this.onViewUpdate();
  }

  /** With a border, the edges keep their size, and only what lies between them is stretched. */
  fill(x: number, y: number, width: number, height: number, border: Border | null = null): void {
    this.patch.fill(x, y, width, height, border);
    this.onViewUpdate();
  }

  /** The same with only a sector of it, from the top on. */
  fillShare(x: number, y: number, width: number, height: number, share: number): void {
    this.patch.fill(x, y, width, height, null);
    this.patch.cut(share);
    this.onViewUpdate();
  }

  /** Shows many parts of the texture at once. */
  fillMany(quads: readonly Quad[]): void {
    this.patch.fillMany(quads);
    this.onViewUpdate();
  }

  protected override updateBounds(): void {
    Object.assign(this._bounds, this.patch.bounds);
  }
}

class PicturePipe implements RenderPipe<PictureView> {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: 'picture' };

  constructor(private readonly renderer: WebGLRenderer) {}

  addRenderable({ patch }: PictureView, instructions: InstructionSet): void {
    patch.gathered = patch.attributeSize;
    this.renderer.renderPipes.batch.addToBatch(patch, instructions);
  }

  updateRenderable({ patch }: PictureView): void {
    patch._batcher.updateElement(patch);
  }

  /** Whether all has to be gathered anew: it has more or fewer points now, or a texture that none there has. */
  validateRenderable({ patch, globalDisplayStatus }: PictureView): boolean {
    if (globalDisplayStatus < SHOWN) return false;
    return (
      patch.gathered !== patch.attributeSize || !patch._batcher.checkAndUpdateTexture(patch, patch.texture)
    );
  }
}

extensions.add(PicturePipe);
