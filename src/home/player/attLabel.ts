import { Component, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { allRows } from '../../core/tables/tables';
import type { StatisticsEntry, StatisticsRow } from '../menu/records';

const isCount = ({ numType }: StatisticsRow): boolean => numType === 1;

/** One of the player's statistics: its name and its value. */
export class attLabel extends Component {
  label1!: Label;
  label2!: Label;

  initData({ Id, Count }: StatisticsEntry): void {
    const row = findStatistics(Id);
    if (!row) return;
    this.label1.text = CommonData.set_lg_func(row.nameId);
    this.label2.text = isCount(row) ? CommonData.toThousands(Count) : `${Count > 0 ? '+' : ''}${Count}%`;
  }
}

export function findStatistics(id: number): StatisticsRow | undefined {
  return allRows('InformationData').find((row) => row.rowid === id);
}
