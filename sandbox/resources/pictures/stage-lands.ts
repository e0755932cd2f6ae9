/*
 * Draws the wide lands behind the stages, their red-moon versions, the small chapter cards and the
 * landmark buttons, and collects them by name. A land grows out of its theme: the stage places
 * become a smooth path, the landmark takes the roomiest spot beside it, then ponds and plants fill
 * what is left. These steps share one list of taken spots and one source of numbers, so their
 * order matters. What they return are strings of SVG, joined from back to front.
 */
import { chapterCount, type Place, pageSize, wayThrough } from '../../../src/adventure/stages/places';
import { chance, grass, hills, sky, sun, totem } from './nature';
import { type Pictures, picture } from './picture';
import { horizon, type Theme, themes } from './stage-themes';

// The lands of the stage map, seen from a hill. The way through them leads past every stage.

const { width, height } = pageSize;

/** From the middle of a page to its upper left corner. */
const drawn = ([x, y]: Place): Place => [x + width / 2, height / 2 - y];

/** A soft way through the stages, from the edge of the land to where the next one begins. */
function wayPoints(chapter: number): Place[] {
  // Places count from the middle with y upwards, so [0, 0] lands at half the width and half the
  // height, and a place 50 higher gets a y that is 50 smaller.
  const stages = wayThrough(chapter).map(drawn);
  // Needs at least one stage; with a single one, both names hold the same place.
  const [first, last] = [stages[0]!, stages.at(-1)!];
  // The way leaves through the side nearer to the stage. Forty units outside the picture hide the
  // round ends of the road, which is at most 36 thick.
  const outwards = (x: number) => (x < width / 2 ? -40 : width + 40);
  const from: Place = [outwards(first[0]), first[1] + 30];
  const to: Place = [outwards(last[0]), last[1] - 20];
  return [from, ...stages, to];
}

/** Points close to each other on the curve through all of them. */
function smooth(points: readonly Place[]): Place[] {
  return points.slice(0, -1).flatMap((from, at) => {
    const to = points[at + 1]!;
    // The two ends of the list lack a neighbour, so the end point itself stands in for it.
    const [before, after] = [points[at - 1] ?? from, points[at + 2] ?? to];
    // Here t runs from 0 to 13/14. The next stretch begins where t would be 1, so no joint comes
    // twice; four points give 3 * 14 = 42.
    return Array.from({ length: 14 }, (_, step): Place => {
      const t = step / 14;
      const mix = (axis: 0 | 1) => {
        // A Catmull-Rom curve: at t = 0 the sum leaves just b, at t = 1 just c, so the way passes
        // through the stages themselves, while a and d only bend it.
        const [a, b, c, d] = [before[axis], from[axis], to[axis], after[axis]];
        return (
          0.5 *
          (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3)
        );
      };
      return [mix(0), mix(1)];
    });
  });
}

function line(points: readonly Place[]): string {
  return `M${points.map(([x, y]) => `${x.toFixed()} ${y.toFixed()}`).join('L')}`;
}

/** Things near the horizon are small. */
function sizeAt(y: number): number {
  // This gives 0.34 at the horizon, 0.59 halfway down and 0.84 at the lower edge.
  return 0.34 + (0.5 * (y - horizon)) / (height - horizon);
}

/** How far a point is from the next one of a list; heights count more, since things stand up. */
function distance([x, y]: Place, others: readonly Place[]): number {
  // Ten units sideways count as 10, ten units up or down as 13. An empty list gives Infinity, so
  // nothing is ever too close to it.
  return Math.min(...others.map(([a, b]) => Math.hypot(x - a, 1.3 * (y - b))));
}

/** Where the largest thing has its room: within sight, and far from the way. */
function clearing(way: readonly Place[]): Place {
  const spots: Place[] = [];
  // The margins take 600 of the width; on a narrower page no spot would be found and the reduce
  // below would throw.
  for (let x = 300; x <= width - 300; x += 20) {
    // Buttons lie in the lower corners.
    const lowest = Math.abs(x - width / 2) > 260 ? 440 : 560;
    for (let y = 300; y <= lowest; y += 20) spots.push([x, y]);
  }
  // Measures at the foot and at three heights, so that the top of the landmark keeps clear of the
  // way too. The factor 1.45 has to match the one in land: at size 0.6, 200 becomes 174 units up.
  const room = ([x, y]: Place) =>
    Math.min(...[0, 70, 140, 200].map((up) => distance([x, y - up * sizeAt(y) * 1.45], way)));
  // On equal room the earlier spot stays, that is the one further left, then the higher one.
  return spots.reduce((best, spot) => (room(spot) > room(best) ? spot : best));
}

function land(chapter: number): string {
  const theme = themes[chapter - 1]!;
  const next = chance(chapter + 60);
  const way = smooth(wayPoints(chapter));
  const [markX, markY] = clearing(way);
  const mark = { y: markY, body: theme.landmark(markX, markY, 1.45 * sizeAt(markY)) };
  // Since distance measures to points, four of them stand for the breadth and height of the
  // landmark.
  const taken: Place[] = [
    [markX - 70, markY],
    [markX, markY],
    [markX + 70, markY],
    [markX, markY - 70],
  ];
  // Must run before the things are placed, because it adds the ponds to taken. It also draws from
  // next first, so a change in its number of calls moves the plants.
  const water = pools(theme, way, taken, next);
  // These are tries, not things: a spot too near to the way or to something else yields nothing.
  const things = Array.from({ length: 420 }).flatMap((_, i) => {
    // The power crowds things slightly towards the horizon: 0.5 becomes about 0.44.
    const y = horizon + 26 + next() ** 1.2 * (height - horizon - 20);
    const spot: Place = [next() * width, y];
    const size = sizeAt(y);
    // What is tall must not hide the way behind it.
    const top: Place = [spot[0], y - 90 * size];
    // At size 0.5 the foot must keep 52 units from the way, and the point 45 units above it 23.
    if (distance(spot, way) < 30 + 44 * size || distance(top, way) < 46 * size) return [];
    if (distance(spot, taken) < 112 * size) return [];
    taken.push(spot);
    // The kind follows the number of the try, not of the things placed, so a theme that lists a
    // kind twice offers it twice as often.
    const draw = theme.grows[i % theme.grows.length]!;
    return [{ y, body: draw(spot[0], y, size * (0.8 + next() * 0.3)) }];
  });
  // Later strings cover earlier ones, so the road lies over the ponds and below all that stands.
  // Sorting by y lets nearer things cover those behind them, the landmark included.
  return (
    sky(width, 300, theme.sky) +
    sun(theme.sun[0], 92, theme.sun[1], theme.sun[2]) +
    theme.far +
    hills(width, height, horizon + 6, 16, chapter + 4, theme.ridge) +
    hills(width, height, horizon + 26, 9, chapter + 9, theme.ground) +
    meadows(theme, next) +
    water +
    road(theme, way) +
    [...things, mark]
      .sort((one, other) => one.y - other.y)
      .map(({ body }) => body)
      .join('')
  );
}

/** Lighter and darker places, and tufts of what grows low. */
function meadows({ ground: [light, dark] }: Theme, next: () => number): string {
  const patches = Array.from({ length: 26 }, (_, i) => {
    const y = horizon + 50 + next() * (height - horizon - 60);
    // Half the breadth shrinks with distance: a draw of 0.5 at size 0.5 gives 115 * 0.5 * 1.6 =
    // 92.
    const half = (60 + next() * 110) * sizeAt(y) * 1.6;
    return `<ellipse cx="${(next() * width).toFixed()}" cy="${y.toFixed()}" rx="${half.toFixed()}" ry="${(half * 0.2).toFixed()}" fill="${i % 2 ? light : dark}" opacity="${i % 2 ? 0.3 : 0.14}"/>`;
  });
  const tufts = Array.from({ length: 60 }, () => {
    const y = horizon + 60 + next() * (height - horizon - 60);
    return grass(next() * width, y, sizeAt(y) * 0.9, dark);
  });
  return patches.join('') + tufts.join('');
}

function pools({ pool }: Theme, way: readonly Place[], taken: Place[], next: () => number): string {
  // Returns before any number is drawn, so a land without ponds leaves next untouched.
  if (!pool) return '';
  const [main, light, edge] = pool;
  return Array.from({ length: 60 })
    .flatMap(() => {
      const spot: Place = [next() * width, horizon + 90 + next() * (height - horizon - 130)];
      const half = 92 * sizeAt(spot[1]);
      // At size 0.5 half is 46, so the middle must lie 80 from the way and 96 from taken spots.
      if (distance(spot, way) < half + 34 || distance(spot, taken) < half + 50) return [];
      // A pond is wide and flat; the two extra points keep later things off its sides as well as
      // its middle.
      taken.push(spot, [spot[0] - half * 0.7, spot[1]], [spot[0] + half * 0.7, spot[1]]);
      const [x, y] = spot.map(Math.round);
      return `<ellipse cx="${x}" cy="${y! + 3}" rx="${half + 6}" ry="${half * 0.3 + 5}" fill="${edge}" opacity=".55"/><ellipse cx="${x}" cy="${y}" rx="${half}" ry="${half * 0.3}" fill="${main}"/><path d="M${x! - half * 0.6} ${y! - 3}h${half * 0.5}M${x! + half * 0.05} ${y! + 6}h${half * 0.45}" stroke="${light}" stroke-width="4" stroke-linecap="round" opacity=".85"/>`;
    })
    .slice(0, 5)
    .join('');
}

function road({ way: [main, edge] }: Theme, way: readonly Place[]): string {
  const path = line(way);
  const stroke = (colour: string, thick: number, more = '') =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${thick}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
  // The darker edge, 4 wider and 5 lower, shows below the main stroke like the side of a path.
  // Dashes of length 1 with round caps become dots, set 32 and 44 apart so that the two rows don't
  // fall into step.
  return (
    `<g transform="translate(0 5)">${stroke(edge, 36, 'opacity=".75"')}</g>${stroke(main, 32)}` +
    stroke('#fff', 4, 'opacity=".28" transform="translate(0 -11)"') +
    stroke(edge, 5, 'stroke-dasharray="1 31" opacity=".5" transform="translate(4 5)"') +
    stroke(edge, 4, 'stroke-dasharray="1 43" opacity=".4" transform="translate(-5 -3)"')
  );
}

/** The elite side lies in the light of a red moon. */
function bewitched(body: string): string {
  // The matrix dims red and green and lifts blue: white turns to about .76 red, .57 green and full
  // blue. The moon comes after the filtered group, so it keeps its own colour.
  return (
    '<filter id="night" color-interpolation-filters="sRGB"><feColorMatrix values=".62 0 .08 0 .06 0 .5 .06 0 .01 .06 .22 .6 0 .13 0 0 0 1 0"/></filter>' +
    `<g filter="url(#night)">${body}</g>${sun(1010, 84, 40, '#ff9a7a')}`
  );
}

/** The land of a chapter, as its card shows it. */
function card(chapter: number): string {
  const theme = themes[chapter - 1]!;
  const [across, tall] = [214, 300];
  const grow = (index: number) => theme.grows[index % theme.grows.length]!;
  // The window is 149.8 by 210, the same shape as the card, so it scales by 300 / 210 and the
  // horizon at 168 comes out at 240. It starts at 860 or 200, depending on the side of the sun.
  return (
    `<svg width="${across}" height="${tall}" viewBox="${theme.sun[0] > 700 ? 860 : 200} 0 ${(across * 210) / tall} 210">` +
    `${sky(width, 300, theme.sky)}${sun(theme.sun[0], 92, theme.sun[1], theme.sun[2])}${theme.far}${hills(width, height, horizon, 12, chapter, theme.ridge)}</svg>` +
    hills(across, tall, 214, 9, chapter + 2, theme.ground) +
    grow(0)(28, 226, 0.5) +
    grow(1)(188, 230, 0.5) +
    theme.landmark(107, 248, 0.8) +
    `<path d="M84 300Q92 276 74 262T100 246H118Q112 262 130 274T140 300Z" fill="${theme.way[0]}"/>` +
    grow(2)(30, 284, 0.56) +
    grow(3)(186, 288, 0.6)
  );
}

export function pictures(): Pictures {
  const found: Pictures = {};
  for (let chapter = 1; chapter <= chapterCount; chapter += 1) {
    // The loop gives each round its own chapter, so the functions handed to picture keep the right
    // one. Elite lands have 100 added: chapter 3 is land_3 and land_103.
    found[`newStageCopy/land_${chapter}`] = picture(width, height, () => land(chapter));
    found[`newStageCopy/land_${100 + chapter}`] = picture(width, height, () => bewitched(land(chapter)));
    found[`newStageCopy/zj_${chapter}`] = picture(214, 300, () => card(chapter));
  }
  // The buttons that lead to adventures; the trial has a totem.
  for (let place = 1; place <= 10; place += 1) {
    // Takes the first ten themes, so their order decides these buttons as well as the chapters.
    found[`Copy/fuben/${place}`] = picture(200, 180, () => themes[place - 1]!.landmark(100, 164, 0.66));
  }
  found['Copy/fuben/0'] = picture(200, 180, () => totem(100, 164, 0.66));
  return found;
}
