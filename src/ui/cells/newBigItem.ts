import { type Label, log, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { ItemRow } from '../../core/tables/rows';
import { phrase } from '../../texts/phrases';
import { type CellEntry, ItemCell } from './Cell';
import { showPicture } from './refill';

/** The cell of an item: its picture in a frame of its quality, and how many there are. */
export class newBigItem extends ItemCell {
  bgSp!: Sprite;
  headerSp!: Sprite;
  count!: Label;
  SLabel!: Label;
  /** The frames by quality. */
  bgSpriteFrame: string[] = [];

  private _curDataCfg: ItemRow | null = null;

  initData({ Id = 0, Count = 1 }: CellEntry): void {
    const id = Number(Id);
    this.set_count(id, Count);
    this.show_Item_Btn(false);
    this.sitem = null;
    this._curDataCfg = this.findRow(id);
    const { value5 = 0, pic = '', SId = 0 } = this._curDataCfg ?? {};
    this.bgSp.image = this.bgSpriteFrame[isBought(id) ? 0 : value5] ?? '';
    showPicture(this.headerSp, pic);
    const corner = SId ? CommonData.set_lg_func(SId) : '';
    this.SLabel.text = corner;
    this.SLabel.node.active = corner !== '' && corner !== '0';
  }

  /** Shows the number in its short form. Numbers below 1 are for things that are shown without one. */
  set_count(id: number, count: number): void {
    this.content = id;
    this.count.text = CommonData.getValueStr(count);
    this.count.node.active = count >= 1;
  }

  /** Shows the number in full. */
  take_count_func({ Count = 0 }: CellEntry): void {
    this.count.text = Count;
    this.count.node.active = true;
  }

  override set_bg_hui(state: number): void {
    this.headerSp.grey = state === 1;
    this.bgSp.grey = state === 1;
  }

  /** Monster cells have something to hide here. */
  hiddenInfo(): void {}

  private findRow(id: number): ItemRow | null {
    const row = CommonData.getItemCfg(id);
    if (row && 'value5' in row) return row;
    log.info(phrase('AutoTrans.3dc2c50'), id);
    return null;
  }
}

/** What real money buys has no quality. */
function isBought(id: number): boolean {
  return id >= 1000 && id <= 1100;
}
