import { AnimationState, AnimationStateData } from '@esotericsoftware/spine-core';
import { SpinePipe, Spine as SpineView } from '@esotericsoftware/spine-pixi-v8';
import { Spine } from '../../widgets/Spine';
import { figurePainter } from '../figure-painter';

export const spinePainter = figurePainter(Spine, (figure) => {
  const { skeleton, data } = figure;
  const view = new SpineView({ skeletonData: skeleton.data, autoUpdate: false });
  view.skeleton = skeleton;
  view.state = new NoAnimation(new AnimationStateData(skeleton.data));
  return {
    container: view,
    pipe: { name: 'spine', create: (renderer) => new SpinePipe(renderer) },
    wear(texture) {
      for (const region of data.regions) region.texture = { texture };
    },
    follow() {
      figure.pose();
      view.update(0);
    },
    end: () => view.destroy(),
  };
});

/** The figure moves by itself. */
class NoAnimation extends AnimationState {
  override update(): void {}
  override apply(): boolean {
    return false;
  }
}
