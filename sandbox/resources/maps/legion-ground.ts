import type { HexShape, Tile } from '../../../src/engine/tiles/hexes';
import { type MapFile, objects, tilesets } from './drawn-map';

/**
 * The land on which legions meet: a letter for each tile. `.` grass, `,` flowers, `:` sand, and what nobody can walk
 * through: `T` trees, `^` rocks, `~` water. `C` the city, `P` the portal, `S` where newcomers stand, `B` the boss and `b`
 * the rest of his place.
 */
const land = [
  'TTTTT^^TTTTT~~~TTT',
  'T,....^.....~~..,T',
  'T..bb..,....:~:..T',
  'T.bBb....T..:::..T',
  'T..bb...TT...:...^',
  '^....,...T......^^',
  '^...........,....^',
  'T..T......^.....PT',
  'TT.T.,...^^......T',
  'T....T...^....,..T',
  'T,.......,...T...T',
  'T....~~.....TT...~',
  '~:..~~~:.....T..:~',
  '~::..~~:........:~',
  '~:......,.^......T',
  'T....T....^^..,..T',
  'T.C..TT.......T..T',
  'T.S...T..,.......T',
  'T,......T...,...,T',
  'TTTT^TTTTTT^^TTTTT',
];

export const groundShape: HexShape = {
  width: land[0]!.length,
  height: land.length,
  tilewidth: 128,
  tileheight: 114,
  hexsidelength: 58,
  staggeraxis: 'y',
  staggerindex: 'odd',
};

/** Places in the pictures of the ground and of what stands in the way. */
const grounds: Record<string, number> = { ',': 2, ':': 3, '~': 4, '^': 5 };
const barriers: Record<string, number> = { T: 0, '^': 1, '~': 2 };

const names: Record<string, string> = {
  C: 'zhucheng',
  P: 'chuansongmen',
  S: 'chushengdian',
  B: 'boss',
  b: 'boss0',
};

/** The tiles with one of these letters. */
export function tilesWith(letters: string): Tile[] {
  return land.flatMap((row, y) =>
    [...row].flatMap((letter, x) => (letters.includes(letter) ? [{ x, y }] : [])),
  );
}

/** Where one can walk, unless something stands there. */
export const openTiles = (): Tile[] => tilesWith('.,:S');

export function maps(): Record<string, () => MapFile> {
  return { 'tileMap/ground': ground };
}

function ground(): MapFile {
  const { file, first } = tilesets([
    { image: 'ground_tiles.png', tilewidth: 132, tileheight: 118, tilecount: 6, tileoffset: { x: -2, y: 2 } },
    { image: 'ground_barriers.png', tilewidth: 128, tileheight: 150, tilecount: 3 },
  ]);
  const [firstGround = 1, firstBarrier = 1] = first;
  const cells = land.flatMap((row, y) => [...row].map((letter, x) => ({ letter, x, y })));
  const layer = (name: string, data: number[]) => ({ type: 'tilelayer', name, visible: true, data });
  return {
    ...groundShape,
    orientation: 'hexagonal',
    tilesets: file,
    layers: [
      // Plain grass has two looks.
      layer(
        'layer',
        cells.map(({ letter, x, y }) => firstGround + (grounds[letter] ?? ((3 * x + 5 * y) % 7) % 2)),
      ),
      layer(
        'barrier',
        cells.map(({ letter }) => (letter in barriers ? firstBarrier + barriers[letter]! : 0)),
      ),
      {
        type: 'objectgroup',
        name: 'citys',
        objects: objects(
          groundShape,
          Object.entries(names).flatMap(([letter, name]) =>
            tilesWith(letter).map((tile): [string, Tile] => [name, tile]),
          ),
        ),
      },
    ],
  };
}
