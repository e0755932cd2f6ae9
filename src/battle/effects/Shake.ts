import { action, type Motion, type Point, random } from '#engine';

/** Shakes something, harder and harder, and leaves it where it was. Other moves of it go on meanwhile. */
export function Shake(seconds: number, strengthX: number, strengthY: number): Motion<Point> {
  return action(seconds, (target: Point) => {
    const offset = { x: 0, y: 0 };
    const push = (x: number, y: number): void => {
      target.x += x - offset.x;
      target.y += y - offset.y;
      Object.assign(offset, { x, y });
    };
    return (progress) => {
      if (progress === 1) push(0, 0);
      else push(Math.round(progress * swing(strengthX)), Math.round(progress * swing(strengthY)));
    };
  });
}

function swing(strength: number): number {
  return random() * (2 * strength + 1) - strength;
}
