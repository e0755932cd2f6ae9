import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js';

/** The batcher of pictures that cut others to their shape. */
export const CUT_OUT = 'cut-out';

/** What is transparent would else cut like any other part of a picture. */
const leaveOut = { name: 'leave-out', fragment: { end: 'if (finalColor.a < 0.5) discard;' } };

class CutOutBatcher extends DefaultBatcher {
  constructor({ maxTextures }: { maxTextures: number }) {
    super({ maxTextures });
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, leaveOut];
    const shader = new Shader({
      glProgram: compileHighShaderGlProgram({ name: CUT_OUT, bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
    Object.assign(this, { name: CUT_OUT, shader: Object.assign(shader, { maxTextures }) });
  }
}

extensions.add({ type: ExtensionType.Batcher, name: CUT_OUT, ref: CutOutBatcher });
