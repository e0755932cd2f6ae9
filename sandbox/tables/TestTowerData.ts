import { towers } from './tower-floors';
import { type Rows, range, type WriteText } from './write';

/** Victories in a day that cost nothing. */
export const freeTries = 10;

/** What the first tower adds, from Monday on: the runes by turns, and on Sunday the heart of a relic. */
const week = [21001, 21002, 21003, 21004, 21005, 21006, 21010];

export function TestTowerData(text: WriteText): Rows<'TestTowerData'> {
  const rows = towers.map(({ name, about, guards, finds }, index) => ({
    NameId: text(...name),
    DesId: text(...about),
    xc: '1',
    ac: String(freeTries),
    wp: JSON.stringify(index === 0 ? week.map((rune) => [10004, ...finds, rune]) : [[10004, ...finds]]),
    zr: JSON.stringify(guards.slice(0, 5).map((id) => ({ id }))),
  }));
  return Object.fromEntries(range(1, rows.length).map((tower) => [tower, rows[tower - 1]!]));
}
