import {
  AnimationState,
  AnimationStateData,
  AtlasAttachmentLoader,
  Physics,
  Skeleton,
  SkeletonJson,
  type SkeletonData as SpineSkeletonData,
  TextureAtlas,
  type TextureAtlasRegion,
  type TrackEntry,
} from '@esotericsoftware/spine-core';
import type { Picture } from '../resources/picture';
import type { Point } from '../tree/geometry';
import type { Figure, Happening, Order, SkeletonData } from './figure';

export class SpineData implements SkeletonData<SpineFigure> {
  /** Where the parts lie on the page. */
  readonly regions: readonly TextureAtlasRegion[];
  private readonly skeleton: SpineSkeletonData;

  constructor(
    readonly page: Picture,
    skeleton: string,
    atlas: string,
  ) {
    const parts = new TextureAtlas(atlas);
    this.regions = parts.regions;
    this.skeleton = new SkeletonJson(new AtlasAttachmentLoader(parts)).readSkeletonData(skeleton);
  }

  create(): SpineFigure {
    return new SpineFigure(this, this.skeleton);
  }
}

export class SpineFigure implements Figure {
  readonly skeleton: Skeleton;
  private readonly state: AnimationState;
  private happenings: Happening[] = [];

  constructor(
    readonly data: SpineData,
    skeleton: SpineSkeletonData,
  ) {
    this.skeleton = new Skeleton(skeleton);
    this.skeleton.setupPose();
    this.state = new AnimationState(new AnimationStateData(skeleton));
  }

  get animations(): readonly string[] {
    return this.skeleton.data.animations.map(({ name }) => name);
  }

  has(animation: string): boolean {
    return this.skeleton.data.findAnimation(animation) !== null;
  }

  play({ animation, loop, track, done }: Order): void {
    const tell = (event: string | null) => this.happenings.push({ animation, event, done });
    const entry: TrackEntry = this.state.setAnimation(track, animation, loop);
    entry.listener = {
      event: (_entry, event) => tell(event.data.name),
      complete: () => tell(null),
    };
  }

  advance(seconds: number): readonly Happening[] {
    this.state.update(seconds);
    this.state.apply(this.skeleton);
    this.skeleton.update(seconds);
    const { happenings } = this;
    if (happenings.length > 0) this.happenings = [];
    return happenings;
  }

  bone(name: string): Point | null {
    const bone = this.skeleton.findBone(name);
    if (!bone) return null;
    this.skeleton.updateWorldTransform(Physics.pose);
    const { worldX, worldY } = bone.appliedPose;
    // The renderer's part of the library turns all skeletons upside down.
    return { x: worldX, y: Skeleton.yDown ? -worldY : worldY };
  }

  /** Shows one of the skeleton's pictures in a slot. */
  attach(slot: string, picture: string): void {
    this.skeleton.setAttachment(slot, picture);
  }

  end(): void {}
}
