import { ListLayer } from '../../ui/lists/ListLayer';
import type { TechRow } from './records';
import { type Tech, techRows } from './techs';

/** A level in the table of a tech's levels. */
export interface TechLevelEntry {
  row: TechRow;
  /** The tech has it. */
  isCurrent: boolean;
}

/** Tells what each level of a tech brings. */
export class skillDetailLayer extends ListLayer<TechLevelEntry> {
  initData({ Type, TypeId, Level }: Tech): void {
    this.node.active = true;
    const rows = techRows().filter(
      ({ bigtype, index, level }) => bigtype === Type && index === TypeId && level > 0,
    );
    this.setAllMonster(rows.map((row) => ({ row, isCurrent: row.level === Level })));
  }
}
