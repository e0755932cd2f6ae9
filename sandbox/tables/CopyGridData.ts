import type { TileRow } from '../../src/core/tables/rows';
import { tileKinds } from './GridInfoData';
import { keyed, type Rows, type WriteText } from './write';

/** What the letters of the drawings below stand for: kinds of `GridInfoData`. */
const kinds: Record<string, number> = {
  r: 101,
  c: 102,
  o: 104,
  s: 105,
  t: 106,
  b: 108,
  B: 109,
  X: 110,
  m: 111,
  f: 112,
  h: 114,
  v: 115,
  a: 116,
  q: 119,
  d: 122,
  g: 201,
  e: 202,
  w: 203,
  i: 204,
  l: 205,
  p: 206,
  n: 207,
  R: 101,
  u: 106,
  T: 118,
  L: 124,
  y: 125,
  z: 126,
  k: 127,
};

/**
 * The adventure boards, by map id from 1. "S" is where the player starts; the tile to its right is the first. Tiles that
 * touch, but not at corners, are neighbours. Nobody walks over a tile twice, so no way may lead back to another one: it
 * ends at the boss or at a portal. A portal "t" leads to the next island on the right, which begins at "R"; "u" leads
 * back to the crossroads "k".
 */
// biome-ignore format: the boards are drawings
export const boards: readonly (readonly string[])[] = [
  [
    'Srwrb      ',
    '    c grbX ',
    '    rwh    ',
  ],
  [
    '   rct       ',
    'Srwb   Rrhr  ',
    '   rgft   bwX',
  ],
  [
    '    rcst     ',
    '    b    RrqB',
    'Srnwr       r',
    '    e    Xbhd',
    '    ramt     ',
  ],
  [
    '   gru       ',
    '   w      rbv',
    'SrrkrbqTt R h',
    '   y        B',
    '   ebu     Xr',
  ],
  [
    '    brt   zwt      ',
    '    w     q        ',
    'Srbrr   RoB   RhbsX',
    '    g     l        ',
    '    idt   nft      ',
  ],
  [
    '   cwu     Brt        ',
    '   r       a          ',
    'SrbkLrBqt Rrmrt  RvbhX',
    '   r       y          ',
    '   nbu     pgt        ',
  ],
  // The last one is for the tutorial.
  [
    'Srwcr      ',
    '    y rrwr ',
    '    rrr  bX',
  ],
];

interface Cell {
  id: number;
  board: number;
  x: number;
  y: number;
  letter: string;
}

const cells: readonly Cell[] = boards
  .flatMap((lines, index) =>
    lines.flatMap((line, y) => [...line].map((letter, x) => ({ board: index + 1, x, y, letter }))),
  )
  .filter(({ letter }) => letter !== ' ')
  .map((cell, index) => ({ id: index + 1, ...cell }));

/** Where a portal leads, by the ids of the tiles. */
export const portals: ReadonlyMap<number, number> = new Map(
  cells.flatMap((portal) => {
    const goal = goalOf(portal);
    return goal ? [[portal.id, goal.id]] : [];
  }),
);

function goalOf({ board, x, letter }: Cell): Cell | undefined {
  const others = cells.filter((cell) => cell.board === board);
  if (letter === 'u') return others.find((cell) => cell.letter === 'k');
  if (letter !== 't') return undefined;
  return others.filter((cell) => cell.letter === 'R' && cell.x > x).sort((one, other) => one.x - other.x)[0];
}

export function CopyGridData(text: WriteText): Rows<'CopyGridData'> {
  const rows = cells.map(({ id, board, x, y, letter }): TileRow => {
    const picid = letter === 'S' ? 101 : kinds[letter]!;
    const { event, name } = tileKinds[picid]!;
    return {
      Id: id,
      mapid: board,
      posx: x,
      posy: y,
      type: event,
      picid,
      GridType: letter === 'S' ? 1 : boards[board - 1]![y]![x - 1] === 'S' ? 2 : 0,
      diatri: 0,
      NameId: text(...name),
      DesId: text('你获得了{0}{1}！', '你獲得了{0}{1}！', 'You got {0} {1}!'),
    };
  });
  return keyed('Id', rows);
}
