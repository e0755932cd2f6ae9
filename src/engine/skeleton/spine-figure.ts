import {
  type Animation,
  AnimationState,
  AnimationStateData,
  AtlasAttachmentLoader,
  EventTimeline,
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

/** Seconds that sums of frames may fall short of a moment. */
const ROUNDING = 1e-6;

export class SpineData implements SkeletonData<SpineFigure> {
  /** Where the parts lie on the page. */
  readonly regions: readonly TextureAtlasRegion[];
  private readonly skeleton: SpineSkeletonData;
  private readonly moments = new Map<Animation, readonly number[]>();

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

  /** Seconds until a running animation ends or raises an event. */
  quietAfter({ animation, trackTime, loop }: TrackEntry): number {
    if (!animation) return Number.POSITIVE_INFINITY;
    const { duration } = animation;
    // One that has not begun may raise an event at once.
    const time = trackTime === 0 ? -ROUNDING : loop && duration > 0 ? trackTime % duration : trackTime;
    const next = this.momentsOf(animation).find((moment) => moment > time);
    if (next !== undefined) return next - time;
    return loop ? 0 : Number.POSITIVE_INFINITY;
  }

  /** When an animation raises events, and its end. */
  private momentsOf(animation: Animation): readonly number[] {
    const known = this.moments.get(animation);
    if (known) return known;
    const events = animation.timelines.filter((timeline) => timeline instanceof EventTimeline);
    const moments = [...events.flatMap(({ frames }) => [...frames]), animation.duration];
    moments.sort((one, other) => one - other);
    this.moments.set(animation, moments);
    return moments;
  }
}

export class SpineFigure implements Figure {
  readonly skeleton: Skeleton;
  private readonly state: AnimationState;
  private happenings: Happening[] = [];
  /** Its bones are where they belong now. That takes work, so it waits until somebody looks or something happens. */
  private isPosed = false;
  /** Seconds until an animation ends or raises an event. */
  private quietFor = 0;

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
    this.quietFor = Math.min(this.quietFor, this.data.quietAfter(entry));
  }

  advance(seconds: number): readonly Happening[] {
    this.state.update(seconds);
    this.skeleton.update(seconds);
    this.isPosed = false;
    this.quietFor -= seconds;
    if (this.quietFor < ROUNDING) this.pose();
    const { happenings } = this;
    if (happenings.length > 0) this.happenings = [];
    return happenings;
  }

  /** Brings its bones to where they belong now. */
  pose(): void {
    if (this.isPosed) return;
    this.isPosed = true;
    this.state.apply(this.skeleton);
    this.quietFor = Math.min(
      ...this.state.tracks.map((entry) => (entry ? this.data.quietAfter(entry) : Infinity)),
    );
  }

  bone(name: string): Point | null {
    const bone = this.skeleton.findBone(name);
    if (!bone) return null;
    this.pose();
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
