import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import type { Mercenary } from '../records';
import { MercenaryCell } from './MercenaryCell';

/** A mercenary with its name. */
export class allYbOfItem extends MercenaryCell {
  nickName!: Label;

  override initData(mercenary: Mercenary): void {
    super.initData(mercenary);
    const row = tables.MonsterData[mercenary.MonsterId];
    this.nickName.text = row ? CommonData.set_lg_func(row.NameId) : '';
  }
}
