import type { Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readList, tables } from '../../core/tables/tables';
import { TowerBox } from './TowerBox';

/** The tower whose rewards change from day to day. */
const CHANGING = 1;

/** Tells what a tower is about. */
export class towerInfoBox extends TowerBox {
  countLabel!: Label;

  initData(tower: number): void {
    const row = tables.TestTowerData[tower];
    if (!row) return;
    this.show();
    this.describe(tower);
    this.titleLabel.text = CommonData.set_lg_func(row.NameId);
    this.countLabel.text = row.ac;
    const rewards = readList<number[]>(row.wp)[tower === CHANGING ? CommonData.getWeek() - 1 : 0] ?? [];
    for (const item of rewards) this.addReward(item, false);
    for (const { id } of readList<{ id: number }>(row.zr)) this.addMonster(id).hiddenInfo();
  }
}
