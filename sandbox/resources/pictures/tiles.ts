/*
 * Draws the ground and the barriers of the tile maps as two rows of equal cells. The gap between
 * cells comes from the map module, so that picture and map agree on where a tile begins. A tile's
 * place in its list is its place in the row, so new ones belong at the end.
 */
import { SPACING } from '../maps/drawn-map';
import { flower, grass, pine, stone, tree } from './nature';
import { type Pictures, picture } from './picture';

/** A hexagon with its points above and below, painted a little past its edges: no gap may show between two of them. */
function hexagon(width: number, height: number, side: number, colour: string): string {
  // What the upright sides leave of the height is shared by the two points: (118 - 60) / 2 = 29,
  // so the sides run from 29 to 89.
  const slope = (height - side) / 2;
  return `<path d="M${width / 2} 0L${width} ${slope}V${slope + side}L${width / 2} ${height}L0 ${slope + side}V${slope}Z" fill="${colour}"/>`;
}

/** Tiles in a row. */
export function strip(width: number, height: number, tiles: readonly string[]): Pictures[string] {
  const step = width + SPACING;
  // One gap stands before the first tile and one after each, so six tiles of 132 need 792 and
  // seven gaps.
  return picture(SPACING + tiles.length * step, height + 2 * SPACING, () =>
    tiles
      .map((tile, at) => `<g transform="translate(${SPACING + at * step} ${SPACING})">${tile}</g>`)
      .join(''),
  );
}

export function pictures(): Pictures {
  const [width, height, side] = [132, 118, 60];
  const plain = (colour: string) => hexagon(width, height, side, colour);
  const blades = grass(40, 70, 0.5) + grass(92, 48, 0.4);
  // The empty string among the barriers still takes up its cell, with nothing drawn in it.
  // Dropping it would make the row shorter.
  return {
    'tileMap/ground_tiles': strip(width, height, [
      plain('#8fcb55') + blades,
      plain('#86c34e') + grass(70, 84, 0.5),
      plain('#8fcb55') + flower(44, 46, 0.5, '#ff8fb0') + flower(86, 66, 0.6, '#fff') + grass(60, 90, 0.4),
      plain('#ecd28c') + stone(84, 74, 0.16),
      plain('#4fb2dd') + wave(34, 44) + wave(68, 74),
      plain('#a8b48c'),
    ]),
    'tileMap/ground_barriers': strip(128, 150, [
      pine(40, 104, 0.5) + tree(84, 112, 0.55) + tree(50, 132, 0.5),
      stone(52, 102, 0.8) + stone(84, 122, 0.7) + stone(44, 128, 0.45),
      '',
    ]),
  };
}

function wave(x: number, y: number): string {
  // The t mirrors the first bend, so the line goes up for 16 units and then down for 16.
  return `<path d="M${x} ${y}q8-8 16 0t16 0" fill="none" stroke="#c9efff" stroke-width="4" stroke-linecap="round" opacity=".8"/>`;
}
