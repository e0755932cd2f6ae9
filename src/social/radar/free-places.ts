import { type Point, type Rect, random } from '#engine';

/** Blips are further apart than this, sideways or upwards. */
const GAP = { x: 130, y: 130 };

/** Where a radar is full, a blip takes the last place that was tried. */
const TRIES = 300;

/** Chooses places for so many blips, clear of each other as long as there is room. */
export function freePlaces(count: number, room: Rect): Point[] {
  const places: Point[] = [];
  while (places.length < count) {
    let place = somewhere(room);
    for (let tries = 1; tries < TRIES && places.some((other) => isNear(other, place)); tries += 1) {
      place = somewhere(room);
    }
    places.push(place);
  }
  return places;
}

function somewhere({ x, y, width, height }: Rect): Point {
  return { x: x + random() * width, y: y + random() * height };
}

function isNear(one: Point, other: Point): boolean {
  return Math.abs(one.x - other.x) <= GAP.x && Math.abs(one.y - other.y) <= GAP.y;
}
