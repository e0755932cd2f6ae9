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
  type TrackEntry,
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
  /** What poses the skeleton for it, from the first time that somebody looks. */
  entry: TrackEntry | null;
}

export class SpineData implements SkeletonData<SpineFigure> {
  /** Where the parts lie on the page. */
  readonly regions: readonly TextureAtlasRegion[];
  private readonly skeleton: SpineSkeletonData;
  /** Those of figures that have ended: to make one takes its time. */
  private readonly free: Skeleton[] = [];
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
    return new SpineFigure(this, this.free.pop() ?? new Skeleton(this.skeleton));
  }

  takeBack(skeleton: Skeleton): void {
    this.free.push(skeleton);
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
  private readonly state: AnimationState;
  /** By their tracks. */
  private readonly runs: Run[] = [];
  /** Seconds since its bones were last brought to where they belong. That takes work, so it waits until somebody looks. */
  private unposed = 0;
  private isPosed = false;
  private isPlaced = false;

  constructor(
    readonly data: SpineData,
    readonly skeleton: Skeleton,
  ) {
    skeleton.setupPose();
    this.state = new AnimationState(new AnimationStateData(skeleton.data));
  }

  get animations(): readonly string[] {
    return this.skeleton.data.animations.map(({ name }) => name);
  }

  has(animation: string): boolean {
    return this.skeleton.data.findAnimation(animation) !== null;
  }

  play({ animation, loop, track, done }: Order): void {
    const moments = this.data.momentsOf(animation);
    this.runs[track] = { animation, loop, track, done, moments, next: 0, time: 0, entry: null };
    this.isPosed = false;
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
    const { state, skeleton, runs } = this;
    // The animations before these have had their last say.
    state.update(0);
    skeleton.update(this.unposed);
    this.unposed = 0;
    for (const run of runs) {
      if (!run) continue;
      run.entry ??= state.setAnimation(run.track, run.animation, run.loop);
      run.entry.trackTime = run.time;
    }
    state.apply(skeleton);
    this.isPosed = true;
    this.isPlaced = false;
  }

  bone(name: string): Point | null {
    const bone = this.skeleton.findBone(name);
    if (!bone) return null;
    this.pose();
    if (!this.isPlaced) this.skeleton.updateWorldTransform(Physics.pose);
    this.isPlaced = true;
    const { worldX, worldY } = bone.appliedPose;
    // The renderer's part of the library turns all skeletons upside down.
    return { x: worldX, y: Skeleton.yDown ? -worldY : worldY };
  }

  /** Shows one of the skeleton's pictures in a slot. */
  attach(slot: string, picture: string): void {
    this.skeleton.setAttachment(slot, picture);
  }

  end(): void {
    this.data.takeBack(this.skeleton);
  }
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
