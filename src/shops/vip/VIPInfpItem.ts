import { Component, type Label, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { Privilege } from './records';

/** How the number of a privilege is shown, and what it counts. */
const Shown = { bare: 0, percent: 2 } as const;
const Unit = { none: 0, minutes: 2 } as const;

/** A privilege of a VIP level. */
export class VIPInfpItem extends Component {
  /** Marks what the level below does not have. */
  sp!: Sprite;
  label1!: Label;
  label2!: Label;
  frame = '';

  initData({ privilege, value, isnew }: Privilege): void {
    const row = tables.VIPInfoData[privilege];
    this.label1.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.label2.text = row ? amountText(value, row.value, row.value2) : '';
    this.sp.image = isnew === 1 ? this.frame : '';
    this.sp.node.active = isnew === 1;
  }
}

function amountText(amount: number, shown: number, unit: number): string {
  if (shown === Shown.bare) return '';
  const minutes = phrase(['分钟', '分鐘', ' min']);
  const times = phrase(['次', '次', '']);
  const counted = unit === Unit.none ? '' : unit === Unit.minutes ? minutes : times;
  return `+${amount}${counted}${shown === Shown.percent ? '%' : ''}`;
}
