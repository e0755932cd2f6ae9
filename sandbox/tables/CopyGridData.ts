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
};

/**
 * The adventure boards, by map id from 1. "S" is where the player starts; the tile to its right is the first.
 * Tiles that touch, but not at corners, are neighbours.
 */
// biome-ignore format: the boards are drawings
export const boards: readonly (readonly string[])[] = [
  [
    '  rcr    ',
    'Srb hwbgX',
  ],
  [
    '   rgwv   ',
    'Srwb  bhrX',
    '   rcrf   ',
  ],
  [
    '    rcsqr    ',
    '    b   B    ',
    'Srnwr   rhrbX',
    '    g   d    ',
    '    rampr    ',
  ],
  [
    '  wrcrw  rgr ',
    '  b   B  v b ',
    'Srr   rsar hX',
    '  f   l      ',
    '  rqdrw      ',
  ],
  [
    '    wbrco    ',
    '  e r   r p  ',
    'Srrbt   Bhrbs',
    '  g r   r i X',
    '    fdaqw    ',
  ],
  [
    ' rcb  wgr  bhs ',
    ' w r  B e  r v ',
    'Sr lrnr ramr BX',
    ' w r  B d  r   ',
    ' rqb  ror  bpr ',
  ],
];

export function CopyGridData(text: WriteText): Rows<'CopyGridData'> {
  const rows: TileRow[] = [];
  for (const [board, lines] of boards.entries()) {
    for (const [posy, line] of lines.entries()) {
      for (const [posx, letter] of [...line].entries()) {
        if (letter === ' ') continue;
        const start = letter === 'S';
        const picid = start ? 101 : kinds[letter]!;
        const { event, name } = tileKinds[picid]!;
        rows.push({
          Id: rows.length + 1,
          mapid: board + 1,
          posx,
          posy,
          type: event,
          picid,
          GridType: start ? 1 : line[posx - 1] === 'S' ? 2 : 0,
          diatri: 0,
          NameId: text(...name),
          DesId: text('你获得了{0}{1}！', '你獲得了{0}{1}！', 'You got {0} {1}!'),
        });
      }
    }
  }
  return keyed('Id', rows);
}
