/*
 * Draws the hexagonal tiles of the world's ground, a small map of the whole world, and the marks
 * and buildings that go on it. The list of ground colours ties it together: its index is the
 * number groundAt returns, it picks the fill on the small map, and the tile strip keeps the same
 * order. The tiles and the grid share one hexagon, so they fit on each other.
 */
import { groundAt, worldShape } from '../maps/world-ground';
import { ink } from './look';
import { flower, grass, hut, pine, stone, tree } from './nature';
import { type Pictures, picture } from './picture';
import { strip } from './tiles';

const [WIDTH, HEIGHT, SIDE] = [68, 60, 34];

/** A hexagon that stands on an edge. */
function hexagon(paint: string, edge = 0): string {
  // With 68 and 34 this is 17, so the corners lie at 17 and 51 on top and below, and at 0 and 68
  // halfway down. An edge of 2 moves the outline inwards, which keeps the whole 1.5 wide line of
  // the grid within the picture.
  const slope = (WIDTH - SIDE) / 2;
  const [right, low] = [WIDTH - edge, HEIGHT - edge];
  return `<path d="M${slope} ${edge}H${slope + SIDE}L${right} ${HEIGHT / 2}L${slope + SIDE} ${low}H${slope}L${edge} ${HEIGHT / 2}Z" ${paint}/>`;
}

const plain = (colour: string) => hexagon(`fill="${colour}"`);

/** The colours of the ground, in the order of its tiles. */
const grounds = ['#56b4de', '#ecd390', '#8ccb54', '#a2d765', '#5fa544', '#a9a89a'] as const;
const [water, sand, green, meadow, wood, rock] = grounds;

/** So many columns and rows are one spot of the small map. */
const SPOT = 12;

function smallLand(width: number, height: number): string {
  // In a world 1200 wide, a spot on a picture 432 wide would be 432 * 12 / 1200 = 4.32 wide.
  const [spotWidth, spotHeight] = [(width * SPOT) / worldShape.width, (height * SPOT) / worldShape.height];
  const paths = grounds.map(() => '');
  for (let y = 0; y < worldShape.height; y += SPOT) {
    // The loop has no step of its own: x jumps to the end of each run, so that neighbouring spots
    // of one ground become a single rectangle.
    for (let x = 0; x < worldShape.width; ) {
      const kind = groundAt(x, y);
      let end = x + SPOT;
      while (end < worldShape.width && groundAt(end, y) === kind) end += SPOT;
      const [left, top] = [(x / SPOT) * spotWidth, (y / SPOT) * spotHeight].map((place) => place.toFixed(1));
      // The extra 0.3 lets rectangles overlap a little, so that no fine gaps show between them.
      // Three spots of 4.32 give 13.3 instead of 13.0.
      paths[kind] +=
        `M${left} ${top}h${(((end - x) / SPOT) * spotWidth + 0.3).toFixed(1)}v${spotHeight + 0.3}H${left}`;
      x = end;
    }
  }
  return paths.map((path, kind) => `<path d="${path}" fill="${grounds[kind]}"/>`).join('');
}

/** The buildings of the map's editor, from the largest to the smallest and two of middle size. */
const buildings = [
  [300, ['#ffe08a', '#f0a93c', '#a8651c']],
  [210, ['#ffb3a1', '#e2604a', '#962f22']],
  [130, ['#bfe7ff', '#57aee0', '#2a6f9e']],
  [64, ['#e6d2ff', '#a67ce0', '#643f9c']],
  [200, ['#c9f2a0', '#6fbf45', '#3c7a25']],
  [120, ['#ffd3ea', '#e877b0', '#9c3a70']],
] as const;

export function pictures(): Pictures {
  const found: Pictures = {
    'hexmap/world_ground': strip(WIDTH, HEIGHT, [
      plain(water),
      plain(sand),
      plain(green) + grass(22, 38, 0.4),
      plain(meadow) + flower(40, 26, 0.3, '#fff'),
      plain(wood) + tree(24, 44, 0.2) + pine(46, 48, 0.2),
      plain(rock) + stone(34, 40, 0.42),
    ]),
    'hexmap/world_grid': strip(WIDTH, HEIGHT, [
      hexagon('fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"', 2),
    ]),
    'hexmap/world_fog': strip(WIDTH, HEIGHT, [plain('#dfe9f3')]),
  };
  // The land in small, as far as one can go.
  found['hexmap/mini'] = picture(432, 504, () => {
    // The land fills a full rectangle, so this octagon cuts off its corners and then serves twice
    // more as the frame.
    const corners = '75,12 357,12 417,80 417,424 357,492 75,492 15,424 15,80';
    return (
      `<clipPath id="land"><polygon points="${corners}"/></clipPath><g clip-path="url(#land)">${smallLand(432, 504)}</g>` +
      `<polygon points="${corners}" fill="none" stroke="${ink}" stroke-width="6"/>` +
      `<polygon points="${corners}" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="2"/>`
    );
  });
  found['hexmap/aim'] = picture(
    32,
    32,
    () =>
      `<path d="M16 2V10M16 22V30M2 16H10M22 16H30" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>` +
      '<path d="M16 2V10M16 22V30M2 16H10M22 16H30" stroke="#fff" stroke-width="3" stroke-linecap="round"/>',
  );
  // One of the six ways from a cell.
  found['hexmap/step'] = picture(
    56,
    56,
    () =>
      `<circle cx="28" cy="28" r="25" fill="#ffcb3a" stroke="${ink}" stroke-width="4"/>` +
      `<path d="M28 12L42 28H34V42H22V28H14Z" fill="#fff" stroke="${ink}" stroke-width="3.5" stroke-linejoin="round"/>`,
  );
  // The place in the list becomes part of the name, so a new order would give other sizes to the
  // same names.
  for (const [kind, [size, roof]] of buildings.entries()) {
    found[`hexmap/building_${kind}`] = picture(size, size, () => {
      const [light, main, dark] = roof;
      // All measures are shares of the size. The lowest plate ends at 0.75 + 0.24 = 0.99 of the
      // height, so it fits at every size.
      const plate = (y: number, width: number, look: string) =>
        `<ellipse cx="${size / 2}" cy="${size * y}" rx="${size * width}" ry="${size * width * 0.5}" ${look}/>`;
      return (
        plate(0.75, 0.48, `fill="${dark}" opacity=".35"`) +
        plate(0.73, 0.46, `fill="${main}" stroke="${ink}" stroke-width="${size / 80}"`) +
        plate(0.72, 0.38, `fill="${light}"`) +
        hut(size / 2, size * 0.8, size / 270)
      );
    });
  }
  return found;
}
