import type { DragonBonesFigure } from '../skeleton/dragon-bones-figure';
import { SkeletonDrawing } from '../skeleton/skeleton-drawing';
import { dragonBones } from '../skeleton/skeletons';

/** A skeleton in the DragonBones format. `play('')` plays its default animation; one that loops never ends. */
export class DragonBones extends SkeletonDrawing<DragonBonesFigure> {
  protected override readonly skeletons = dragonBones;
}
