import { action, type Motion, type Point } from '#engine';

/** Throws something from one point to another. The farther to the right, the higher it flies. */
export function ParabolyTo(
  seconds: number,
  begin: Point,
  end: Point,
  height: number,
  degrees: number,
): Motion<Point> {
  const middle = begin.x + (end.x - begin.x) / 2;
  const top = height + begin.y + Math.cos((degrees * Math.PI) / 180) * middle;
  return action(seconds, (thrown: Point) => (t) => {
    thrown.x = begin.x + (end.x - begin.x) * t;
    // The curve through all three points.
    thrown.y = (1 - t) * (1 - 2 * t) * begin.y + 4 * t * (1 - t) * top + t * (2 * t - 1) * end.y;
  });
}
