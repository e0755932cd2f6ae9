import {
  Buffer,
  BufferUsage,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  Geometry,
  GlProgram,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  Matrix,
  RenderTexture,
  Shader,
  State,
  Texture,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import type { Tilt } from '../widgets/Tilt';
import { LONGEST_SIDE } from './density';

/** Has the children of a container drawn flat into a texture, and that as the camera sees it. */
export class TiltEffect implements Effect {
  readonly pipe = 'tilt';
  readonly priority = 0;
  /** What the camera sees of the board, lying flat. */
  readonly flat = RenderTexture.create({});

  constructor(
    readonly tilt: Tilt,
    readonly container: Container,
  ) {
    container.addEffect(this);
  }

  /** Makes the texture as large as needed to be sharp where things are nearest. Whole pixels of it are what counts. */
  fit(width: number, height: number, density: number): void {
    this.flat.resize(width, height, Math.min(density, LONGEST_SIDE / Math.max(width, height)));
  }

  destroy(): void {
    this.container.removeEffect(this);
    this.flat.destroy(true);
  }
}

interface TiltInstruction extends Instruction {
  effect: TiltEffect;
  begins: boolean;
}

const vertex = `
in vec3 aCorner;
in vec2 aPlace;
out vec2 vPlace;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
void main() {
  vec3 point = uProjectionMatrix * uWorldTransformMatrix * vec3(aCorner.xy, 1.0);
  gl_Position = vec4(point.xy * aCorner.z, 0.0, aCorner.z);
  vPlace = aPlace;
}`;

const fragment = `
in vec2 vPlace;
out vec4 finalColor;
uniform sampler2D uTexture;
void main() {
  finalColor = texture(uTexture, vPlace);
}`;

class TiltPipe implements InstructionPipe<TiltInstruction> {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: 'tilt' };

  private readonly corners = new Float32Array(12);
  private readonly buffer = new Buffer({
    data: this.corners,
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
  });
  private readonly geometry = new Geometry({
    attributes: {
      /** The place of a corner of the board, and how far away it is. */
      aCorner: { buffer: this.buffer, format: 'float32x3' },
      aPlace: { buffer: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]), format: 'float32x2' },
    },
    indexBuffer: new Uint32Array([0, 1, 2, 0, 2, 3]),
  });
  private readonly shader = new Shader({
    glProgram: GlProgram.from({ vertex, fragment, name: 'tilt' }),
    resources: { uTexture: Texture.EMPTY.source, uSampler: Texture.EMPTY.source.style },
  });
  private readonly state = State.for2d();

  constructor(private readonly renderer: WebGLRenderer) {}

  push(effect: Effect, _container: Container, instructions: InstructionSet): void {
    this.add(effect, true, instructions);
  }

  pop(effect: Effect, _container: Container, instructions: InstructionSet): void {
    this.add(effect, false, instructions);
  }

  private add(effect: Effect, begins: boolean, instructions: InstructionSet): void {
    if (!(effect instanceof TiltEffect)) return;
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: TiltInstruction = { renderPipeId: 'tilt', canBundle: false, effect, begins };
    instructions.add(instruction);
  }

  execute({ effect, begins }: TiltInstruction): void {
    if (begins) this.begin(effect);
    else this.end(effect);
  }

  private begin(effect: TiltEffect): void {
    const { renderTarget, globalUniforms, resolution } = this.renderer;
    const { tilt, container } = effect;
    const { x, y, width, height } = tilt.view;
    const { a, d, tx, ty } = this.wayToTarget(container);
    const density = resolution * tilt.sizeAt(y);
    effect.fit(width * a + 1, height * d + 1, density);
    renderTarget.push({ target: effect.flat, clear: true });
    globalUniforms.push({ offset: { x: x * a + tx, y: ty - (y + height) * d } });
  }

  private end({ tilt, container, flat }: TiltEffect): void {
    const { renderTarget, globalUniforms, encoder } = this.renderer;
    renderTarget.pop();
    globalUniforms.pop();
    this.place(tilt, container, flat.source);
    const { shader, geometry, state } = this;
    shader.resources.uTexture = flat.source;
    shader.resources.uSampler = flat.source.style;
    shader.groups[100] = globalUniforms.bindGroup;
    encoder.draw({ geometry, shader, state });
    // The board may be gone before the next draw.
    shader.resources.uTexture = Texture.EMPTY.source;
    shader.resources.uSampler = Texture.EMPTY.source.style;
  }

  /** From the container to the screen, or to the picture that is taken of it. */
  private wayToTarget({ groupTransform }: Container): Matrix {
    const { worldTransformMatrix } = this.renderer.globalUniforms.globalUniformData;
    return new Matrix().appendFrom(groupTransform, worldTransformMatrix);
  }

  /** Puts the corners of the texture to where the camera sees them. */
  private place(tilt: Tilt, container: Container, flat: TextureSource): void {
    const { x: left, y: bottom, height } = tilt.view;
    const { a, d } = this.wayToTarget(container);
    const top = bottom + height;
    const [right, low] = [left + flat.width / a, top - flat.height / d];
    const { groupTransform } = container;
    const corners = [
      { x: left, y: top },
      { x: right, y: top },
      { x: right, y: low },
      { x: left, y: low },
    ];
    for (const [index, corner] of corners.entries()) {
      const seen = tilt.project(corner);
      const { x, y } = groupTransform.apply({ x: seen.x, y: -seen.y });
      this.corners.set([x, y, 1 / tilt.sizeAt(corner.y)], 3 * index);
    }
    this.buffer.update();
  }

  destroy(): void {}
}

extensions.add(TiltPipe);
