import { FIRST_LETTER } from '../Buildings';
import type { Cell } from '../cells';
import type { mapMgr } from '../mapMgr';

/** A cell that is free, and one that is stopped. Others stand for the building whose own cell it is. */
const [FREE, STOPPED] = ['0', '1'];

/** All cells column by column, a character for each. */
export function writeMap(map: mapMgr): string {
  let text = '';
  for (const cell of cellsOf(map)) {
    const type = map.buildings.typeAt(cell);
    if (type !== undefined) text += String.fromCharCode(FIRST_LETTER + type);
    else text += map.checkGridStop(cell) ? STOPPED : FREE;
  }
  return text;
}

/** Whether most of a text can be cells: any file can be chosen by mistake, and it would clear the map. */
export function isMap(text: string): boolean {
  return text.replace(/[0-5A-F]/g, '').length < text.length / 2;
}

/** Puts the buildings of a file on an empty map. Those that do not fit any more are left out. */
export function readMap(map: mapMgr, text: string): void {
  map.removeAllBuilding();
  // Text editors like to break long lines.
  const characters = text.replace(/[\r\n]/g, '');
  let at = 0;
  for (const cell of cellsOf(map)) {
    const character = characters[at];
    at += 1;
    if (character === undefined) return;
    if (character !== FREE && character !== STOPPED) map.buildFunc(cell, character);
  }
}

function* cellsOf(map: mapMgr): Generator<Cell> {
  const { width, height } = map.gridMapSize;
  for (let column = 0; column < width; column += 1) {
    for (let row = 0; row < height; row += 1) yield map.gridPosConvert(column, row);
  }
}
