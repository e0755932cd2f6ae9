import {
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
} from '@esotericsoftware/spine-core';
import type { Picture } from '../resources/picture';
import type { Point } from '../tree/geometry';
import type { Figure, Happening, Order, SkeletonData } from './figure';

/** Seconds that sums of frames may fall short of a moment. */
const ROUNDING = 1e-6;

/** What an animation has come to at a time: an event, or null for its end, which is the last one. */
interface Moment {
  time: number;
  event: string | null;
}

/** A running animation. */
interface Run extends Order {
  moments: readonly Moment[];
  /** The one that comes next. */
  next: number;
  /** Seconds since it began, or began again. */
  time: number;
}

export class SpineData implements SkeletonData<SpineFigure> {
  /** Where the parts lie on the page. */
  readonly regions: readonly TextureAtlasRegion[];
  private readonly skeleton: SpineSkeletonData;
  private readonly moments = new Map<string, readonly Moment[]>();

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

  /** All that an animation comes to, in order. */
  momentsOf(name: string): readonly Moment[] {
    const known = this.moments.get(name);
    if (known) return known;
    const { timelines = [], duration = 0 } = this.skeleton.findAnimation(name) ?? {};
    const events = timelines.filter((timeline) => timeline instanceof EventTimeline);
    const moments: Moment[] = events.flatMap((timeline) =>
      timeline.events.map(({ time, data }) => ({ time, event: data.name })),
    );
    moments.sort((one, other) => one.time - other.time);
    moments.push({ time: duration, event: null });
    this.moments.set(name, moments);
    return moments;
  }
}

export class SpineFigure implements Figure {
  readonly skeleton: Skeleton;
  private readonly state: AnimationState;
  /** By their tracks. */
  private readonly runs: Run[] = [];
  /** Seconds since its bones were last brought to where they belong. That takes work, so it waits until somebody looks. */
  private unposed = 0;
  private isPosed = false;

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

  play(order: Order): void {
    this.catchUp();
    this.isPosed = false;
    this.state.setAnimation(order.track, order.animation, order.loop);
    this.runs[order.track] = { ...order, moments: this.data.momentsOf(order.animation), next: 0, time: 0 };
  }

  advance(seconds: number): readonly Happening[] {
    this.unposed += seconds;
    const happenings: Happening[] = [];
    for (const run of this.runs) if (run) advanceRun(run, seconds, happenings);
    return happenings;
  }

  /** Brings its bones to where they belong now. */
  pose(): void {
    if (this.isPosed && this.unposed === 0) return;
    this.catchUp();
    this.isPosed = true;
    this.state.apply(this.skeleton);
  }

  private catchUp(): void {
    this.state.update(this.unposed);
    this.skeleton.update(this.unposed);
    this.unposed = 0;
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

/** Adds what happens on the way. However often a short animation begins anew meanwhile, its end is told once. */
function advanceRun(run: Run, seconds: number, happenings: Happening[]): void {
  const { animation, moments, loop, done } = run;
  run.time += seconds;
  for (let left = moments.length; left > 0; left -= 1) {
    const moment = moments[run.next];
    if (!moment || moment.time > run.time + ROUNDING) return;
    happenings.push({ animation, event: moment.event, done });
    run.next += 1;
    if (moment.event !== null || !loop) continue;
    run.next = 0;
    run.time = moment.time > 0 ? Math.max(0, run.time - moment.time) % moment.time : 0;
  }
}
