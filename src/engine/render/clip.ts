import {
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  Texture,
  type WebGLRenderer,
} from 'pixi.js';
import type { Mask } from '../widgets/Mask';
import { CUT_OUT } from './cut-out';
import { takePicture } from './picture-texture';
import { PictureView } from './picture-view';
import { leaveTexture } from './textures';

const NOT_TURNED = 1e-4;

export const clips = new Set<Clip>();

/** Cuts off what a node's container draws outside the node's rectangle, or outside the shape of a picture in it. */
export class Clip {
  private readonly box: BoxEffect;
  /** In place of the box with a picture, and while the edges are not parallel to the screen's. */
  private shape: PictureView | null = null;

  constructor(
    private readonly mask: Mask,
    private readonly container: Container,
  ) {
    this.box = new BoxEffect(container);
    container.addEffect(this.box);
    clips.add(this);
  }

  /** Takes over the node's size, and the picture. */
  fit(): void {
    const { x, y, width, height } = this.mask.node.rect;
    Object.assign(this.box, { left: x, top: -y - height, right: x + width, bottom: -y });
    const { shape, mask } = this;
    if (!shape) return;
    shape.fill(x, -y - height, width, height);
    const last = shape.texture;
    shape.texture = mask.picture ? takePicture(mask.picture, mask) : Texture.WHITE;
    leaveTexture(last);
  }

  /** Chooses the way to cut for how the node stands now. */
  turn(): void {
    const { a, b, c, d } = this.mask.node.worldTransform;
    const isTurned = Math.abs(b) + Math.abs(c) > NOT_TURNED && Math.abs(a) + Math.abs(d) > NOT_TURNED;
    const needsShape = isTurned || this.mask.picture !== null;
    if (needsShape === (this.shape !== null)) return;
    if (needsShape) this.useShape();
    else this.useBox();
  }

  private useShape(): void {
    this.container.removeEffect(this.box);
    this.shape = new PictureView();
    this.shape.patch.batcherName = CUT_OUT;
    this.container.addChild(this.shape);
    this.container.mask = this.shape;
    this.fit();
  }

  private useBox(): void {
    this.dropShape();
    this.container.addEffect(this.box);
  }

  private dropShape(): void {
    if (!this.shape) return;
    this.container.mask = null;
    leaveTexture(this.shape.texture);
    this.shape.destroy();
    this.shape = null;
  }

  end(): void {
    clips.delete(this);
    this.dropShape();
    this.container.removeEffect(this.box);
  }
}

class BoxEffect implements Effect {
  readonly pipe = 'clip';
  readonly priority = 0;
  left = 0;
  top = 0;
  right = 0;
  bottom = 0;

  constructor(readonly container: Container) {}

  destroy(): void {}
}

interface ClipInstruction extends Instruction {
  boxes: readonly BoxEffect[];
}

/** Has the graphics card leave out all pixels outside of the boxes that are open at a time. */
class ClipPipe implements InstructionPipe<ClipInstruction> {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: 'clip' };

  private open: readonly BoxEffect[] = [];

  constructor(private readonly renderer: WebGLRenderer) {}

  push(box: Effect, _container: Container, instructions: InstructionSet): void {
    if (box instanceof BoxEffect) this.change([...this.open, box], instructions);
  }

  pop(_box: Effect, _container: Container, instructions: InstructionSet): void {
    this.change(this.open.slice(0, -1), instructions);
  }

  private change(boxes: readonly BoxEffect[], instructions: InstructionSet): void {
    this.open = boxes;
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: ClipInstruction = { renderPipeId: 'clip', canBundle: false, boxes };
    instructions.add(instruction);
  }

  execute({ boxes }: ClipInstruction): void {
    const { gl, resolution, canvas } = this.renderer;
    if (boxes.length === 0) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    let [left, top, right, bottom] = [0, 0, canvas.width, canvas.height];
    for (const box of boxes) {
      const { a, b, c, d, tx, ty } = box.container.worldTransform;
      const xs = [a * box.left + c * box.top + tx, a * box.right + c * box.bottom + tx];
      const ys = [b * box.left + d * box.top + ty, b * box.right + d * box.bottom + ty];
      left = Math.max(left, Math.round(Math.min(...xs) * resolution));
      right = Math.min(right, Math.round(Math.max(...xs) * resolution));
      top = Math.max(top, Math.round(Math.min(...ys) * resolution));
      bottom = Math.min(bottom, Math.round(Math.max(...ys) * resolution));
    }
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(left, canvas.height - bottom, Math.max(0, right - left), Math.max(0, bottom - top));
  }

  destroy(): void {}
}

extensions.add(ClipPipe);
