import { phrase } from '../../texts/phrases';
import type { Table } from '../tables/rows';
import { allRows, tables } from '../tables/tables';
import { set_lg_func } from './language';
import { getCurrencyName } from './lookups';
import { state } from './state';
import { replaceStr } from './text';

// The tiles of the adventure boards

/** The tiles of a board, each at its id. */
export function getGridDataFromMapId(mapId: number): Table<'CopyGridData'> {
  const tiles: Table<'CopyGridData'> = [];
  for (const tile of allRows('CopyGridData')) if (tile.mapid === mapId) tiles[tile.Id] = tile;
  return tiles;
}

/** What a tile has to say, with values in red. A value like "20[10004]" names a currency by its id. */
export function getCopyGridStr(gridId: number, ...values: (string | number)[]): string {
  const kind = tables.GridInfoData[tables.CopyGridData[gridId]?.picid ?? 0];
  if (!kind) return '';
  return replaceStr(set_lg_func(kind.dialog), ...values.map((value) => inRed(nameCurrencies(String(value)))));
}

/** What a tile gives: the first amount that is not 0. */
export function getCopyGridStrRand(
  gridId: number,
  sun: number,
  experience: number,
  diamonds: number,
): string {
  const tile = tables.CopyGridData[gridId];
  const text = tile ? set_lg_func(tile.DesId) : '';
  const rewards = [
    { amount: sun, key: 'CopyGrid.Coin' },
    { amount: experience, key: 'CopyGrid.Exp' },
    { amount: diamonds, key: 'CopyGrid.Diamond' },
  ] as const;
  const reward = rewards.find(({ amount }) => amount);
  return reward ? text.replace('{0}', inRed(reward.amount)).replace('{1}', phrase(reward.key)) : text;
}

function nameCurrencies(text: string): string {
  return text.replace(/\[(\d+)\]/g, (whole, id) => getCurrencyName(Number(id)) ?? whole);
}

function inRed(value: string | number): string {
  return `<color=red>${value}</color>`;
}

/** Where the player stands on which board, for battles and the shop there. */
export function setCopyData(copyId: number | null, positionId: number, passed: number[]): void {
  state._curcopyId = copyId;
  state._curposId = positionId;
  state._passways = passed;
}
