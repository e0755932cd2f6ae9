import { GlMeshAdaptor, MeshPipe } from 'pixi.js';
import 'pixi.js/mesh';
import { DragonBones } from '../../widgets/DragonBones';
import { figurePainter } from '../figure-painter';

export const dragonBonesPainter = figurePainter(DragonBones, ({ display, data }) => ({
  container: display,
  pipe: { name: 'mesh', create: (renderer) => new MeshPipe(renderer, new GlMeshAdaptor()) },
  wear({ source }) {
    for (const part of data.parts) {
      part.source = source;
      part.update();
    }
  },
  // Its display moves with it and ends with it.
  follow() {},
  end() {},
}));
