export interface Point {
  x: number;
  y: number;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** How the places below a node are seen, measured from its anchor; see `Tilt`. */
export interface Lens {
  /** Where a place is seen. */
  project(place: Point): Point;
  /** The place that is seen at a point. */
  unproject(point: Point): Point;
}

export function clamp(value: number, least: number, most: number): number {
  return Math.min(most, Math.max(least, value));
}

/** Edges count as inside. */
export function contains(rect: Rect, x: number, y: number): boolean {
  return x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
}

/** Whether a point lies within the corners of a shape. */
export function insidePolygon(corners: readonly Point[], x: number, y: number): boolean {
  let inside = false;
  let last = corners.at(-1);
  for (const corner of corners) {
    // Each edge that a ray to the right crosses leads in or out.
    if (last && corner.y > y !== last.y > y) {
      const crossing = corner.x + ((y - corner.y) / (last.y - corner.y)) * (last.x - corner.x);
      if (x < crossing) inside = !inside;
    }
    last = corner;
  }
  return inside;
}

/** A flat transform: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export interface Transform {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

export function apply(transform: Transform, x: number, y: number): Point {
  return {
    x: transform.a * x + transform.c * y + transform.tx,
    y: transform.b * x + transform.d * y + transform.ty,
  };
}

/** The transform that does `inner` first and `outer` then. */
export function combine(outer: Transform, inner: Transform): Transform {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
    ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
  };
}

/** The way back; a flattened node (scale 0) has none, and everything falls on its origin. */
export function invert(transform: Transform): Transform {
  const { a, b, c, d, tx, ty } = transform;
  const size = a * d - b * c;
  if (size === 0) return { a: 0, b: 0, c: 0, d: 0, tx: 0, ty: 0 };
  return {
    a: d / size,
    b: -b / size,
    c: -c / size,
    d: a / size,
    tx: (c * ty - d * tx) / size,
    ty: (b * tx - a * ty) / size,
  };
}

/** The smallest upright rectangle around `rect` after the transform. */
export function bounds(transform: Transform, rect: Rect): Rect {
  const right = rect.x + rect.width;
  const top = rect.y + rect.height;
  const corners = [
    apply(transform, rect.x, rect.y),
    apply(transform, right, rect.y),
    apply(transform, rect.x, top),
    apply(transform, right, top),
  ];
  const xs = corners.map((corner) => corner.x);
  const ys = corners.map((corner) => corner.y);
  const x = Math.min(...xs);
  const y = Math.min(...ys);
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}
