import { Texture } from 'pixi.js';
import {
  type Armature,
  EventObject,
  type PixiArmatureDisplay,
  PixiFactory,
  PixiTextureData,
} from 'pixi-dragonbones-runtime';
import type { Picture } from '../resources/picture';
import type { Point } from '../tree/geometry';
import type { Figure, Happening, Order, SkeletonData } from './figure';

export class DragonBonesData implements SkeletonData<DragonBonesFigure> {
  /** The parts that the page is cut into. */
  readonly parts: Texture[];
  private readonly factory = new PixiFactory(null, false);
  private readonly armature: string;

  constructor(
    readonly page: Picture,
    skeleton: string,
    atlas: string,
  ) {
    const [armature] =
      this.factory.parseDragonBonesData(JSON.parse(skeleton), page.path)?.armatureNames ?? [];
    if (!armature) throw new Error(`${page.path} belongs to a skeleton without an armature`);
    this.armature = armature;
    // `Texture.EMPTY` would keep all parts that were ever cut out of it.
    const { textures } = this.factory.parseTextureAtlasData(JSON.parse(atlas), new Texture(), page.path);
    this.parts = Object.values(textures).flatMap((part) => {
      return part instanceof PixiTextureData && part.renderTexture ? [part.renderTexture] : [];
    });
  }

  create(): DragonBonesFigure {
    const armature = this.factory.buildArmature(this.armature, this.page.path);
    if (!armature) throw new Error(`${this.page.path} belongs to a broken skeleton`);
    return new DragonBonesFigure(this, armature);
  }
}

export class DragonBonesFigure implements Figure {
  /** What it looks like, drawn by the library itself. */
  readonly display: PixiArmatureDisplay;
  private happenings: Happening[] = [];
  private done?: () => void;

  constructor(
    readonly data: DragonBonesData,
    private readonly armature: Armature,
  ) {
    this.display = armature.display;
    this.display.addDBEventListener(EventObject.FRAME_EVENT, this.onEvent, this);
    this.display.addDBEventListener(EventObject.COMPLETE, this.onEnd, this);
  }

  private onEvent({ animationState, name }: EventObject): void {
    this.happenings.push({ animation: animationState.name, event: name });
  }

  private onEnd({ animationState }: EventObject): void {
    this.happenings.push({ animation: animationState.name, event: null, done: this.done });
  }

  get animations(): readonly string[] {
    return this.armature.animation.animationNames;
  }

  /** An empty name stands for the skeleton's default animation. */
  has(animation: string): boolean {
    return animation === '' || this.armature.animation.hasAnimation(animation);
  }

  play({ animation, loop, done }: Order): void {
    this.done = done;
    this.armature.animation.play(animation, loop ? 0 : 1);
  }

  advance(seconds: number): readonly Happening[] {
    this.armature.advanceTime(seconds);
    // The library keeps its events until its own clock moves.
    PixiFactory.advanceTime(0);
    const { happenings } = this;
    if (happenings.length > 0) this.happenings = [];
    return happenings;
  }

  bone(name: string): Point | null {
    const bone = this.armature.getBone(name);
    return bone && { x: bone.globalTransformMatrix.tx, y: -bone.globalTransformMatrix.ty };
  }

  end(): void {
    this.armature.dispose();
  }
}
