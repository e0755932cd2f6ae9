import { contains, type Point, type Rect, random } from '#engine';

/** Blips are further apart than this, sideways or upwards. */
const GAP = { x: 130, y: 130 };

/** Where a radar is full, a blip takes the last place that was tried. */
const TRIES = 300;

/** Chooses places for so many blips, clear of each other as long as there is room. `corner` is the upper left one. */
export function freePlaces(count: number, room: Rect, corner?: Rect): Point[] {
  const places: Point[] = [];
  while (places.length < count) {
    let place = somewhere(room, corner);
    for (let tries = 1; tries < TRIES && places.some((other) => isNear(other, place)); tries += 1) {
      place = somewhere(room, corner);
    }
    places.push(place);
  }
  return places;
}

/** What would lie in the corner lies below it. */
function somewhere(room: Rect, corner?: Rect): Point {
  const x = room.x + random() * room.width;
  const y = room.y + random() * room.height;
  return corner && contains(corner, x, y) ? { x, y: y - corner.height } : { x, y };
}

function isNear(one: Point, other: Point): boolean {
  return Math.abs(one.x - other.x) <= GAP.x && Math.abs(one.y - other.y) <= GAP.y;
}
