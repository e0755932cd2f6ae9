import {
  type Batch,
  type BatchableElement,
  type Batcher,
  type BoundsData,
  type Matrix,
  Texture,
} from 'pixi.js';
import type { PictureView } from './picture-view';

/** The widths of the left, top, right and bottom edge, in the texture's own units. */
export type Border = readonly [left: number, top: number, right: number, bottom: number];

/** Two triangles for each of the nine fields between four times four points. */
const NINE_FIELDS = [0, 1, 2, 4, 5, 6, 8, 9, 10].flatMap((at) => [at, at + 1, at + 5, at, at + 5, at + 4]);

/** The triangles of a sector, round its first point. */
const FAN = [1, 2, 3, 4, 5].flatMap((at) => [0, at, at + 1]);

/** Two triangles for each of many rectangles. */
const squares: number[] = [];

/** A rectangle, and the part of the texture that it shows, as shares of its width and height. */
export interface Quad {
  x: number;
  y: number;
  width: number;
  height: number;
  u: number;
  v: number;
  uWidth: number;
  vHeight: number;
}

/** The corners of a rectangle as parts of the way round, from the middle of the upper edge on. */
const CORNERS = [1, 3, 5, 7].map((eighth) => eighth / 8);

/** The points of one picture, as PixiJS gathers them with those of others: four, sixteen with a border, or a sector. */
export class Patch implements BatchableElement {
  batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly roundPixels = 0;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  indices = NINE_FIELDS;
  readonly bounds: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  readonly positions: number[] = [];
  readonly uvs: number[] = [];
  texture = Texture.EMPTY;
  packAsQuad = true;
  attributeSize = 4;
  indexSize = 6;
  /** How many points it had when all were last gathered. */
  gathered = 0;

  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  readonly transform: Matrix;

  constructor(private readonly view: PictureView) {
    this.transform = view.groupTransform;
  }

  get blendMode(): Batch['blendMode'] {
    return this.view.groupBlendMode;
  }
  get color(): number {
    return this.view.groupColorAlpha;
  }

  fill(x: number, y: number, width: number, height: number, border: Border | null): void {
    const { bounds, texture } = this;
    bounds.minX = x;
    bounds.minY = y;
    bounds.maxX = x + width;
    bounds.maxY = y + height;
    this.packAsQuad = border === null;
    this.indices = NINE_FIELDS;
    this.attributeSize = border ? 16 : 4;
    this.indexSize = border ? NINE_FIELDS.length : 6;
    if (!border) return;
    const [left, top, right, bottom] = border;
    // Where there is not even room for the edges, they shrink in proportion.
    const scale = Math.min(1, width / (left + right), height / (top + bottom));
    const xs = [x, x + left * scale, x + width - right * scale, x + width];
    const ys = [y, y + top * scale, y + height - bottom * scale, y + height];
    const us = [0, left / texture.width, 1 - right / texture.width, 1];
    const vs = [0, top / texture.height, 1 - bottom / texture.height, 1];
    for (let point = 0; point < 16; point += 1) {
      const column = point % 4;
      const row = point >> 2;
      this.positions[2 * point] = xs[column]!;
      this.positions[2 * point + 1] = ys[row]!;
      this.uvs[2 * point] = us[column]!;
      this.uvs[2 * point + 1] = vs[row]!;
    }
  }

  /** Leaves of what was filled last, without a border, only this share: a sector from the top on, clockwise. */
  cut(share: number): void {
    const { minX, minY, maxX, maxY } = this.bounds;
    this.packAsQuad = false;
    this.indices = FAN;
    this.attributeSize = 7;
    this.indexSize = FAN.length;
    const ways = [0, ...CORNERS.map((corner) => Math.min(corner, share)), share];
    const points = [[0.5, 0.5], ...ways.map(edgePoint)];
    for (const [at, [u = 0, v = 0]] of points.entries()) {
      this.positions[2 * at] = minX + (maxX - minX) * u;
      this.positions[2 * at + 1] = minY + (maxY - minY) * v;
      this.uvs[2 * at] = u;
      this.uvs[2 * at + 1] = v;
    }
  }

  /** Many parts of the texture at once, each with a place of its own. */
  fillMany(quads: readonly Quad[]): void {
    const { bounds, positions, uvs } = this;
    Object.assign(bounds, { minX: Infinity, minY: Infinity, maxX: -Infinity, maxY: -Infinity });
    this.packAsQuad = false;
    this.indices = squares;
    this.attributeSize = 4 * quads.length;
    this.indexSize = 6 * quads.length;
    for (let at = (2 * squares.length) / 3; at < this.attributeSize; at += 4) {
      squares.push(at, at + 1, at + 2, at, at + 2, at + 3);
    }
    let at = 0;
    for (const { x, y, width, height, u, v, uWidth, vHeight } of quads) {
      const [right, low] = [x + width, y + height];
      positions[at] = positions[at + 6] = x;
      positions[at + 1] = positions[at + 3] = y;
      positions[at + 2] = positions[at + 4] = right;
      positions[at + 5] = positions[at + 7] = low;
      uvs[at] = uvs[at + 6] = u;
      uvs[at + 1] = uvs[at + 3] = v;
      uvs[at + 2] = uvs[at + 4] = u + uWidth;
      uvs[at + 5] = uvs[at + 7] = v + vHeight;
      at += 8;
      bounds.minX = Math.min(bounds.minX, x);
      bounds.minY = Math.min(bounds.minY, y);
      bounds.maxX = Math.max(bounds.maxX, right);
      bounds.maxY = Math.max(bounds.maxY, low);
    }
  }
}

/** The point on the edge of a square of length 1 that lies in a direction from its middle. */
function edgePoint(way: number): [u: number, v: number] {
  const x = Math.sin(2 * Math.PI * way);
  const y = -Math.cos(2 * Math.PI * way);
  const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
  return [0.5 + x * reach, 0.5 + y * reach];
}
