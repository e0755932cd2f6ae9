import { Component, type Label, type Node, type Prefab, type Toggle } from '#engine';
import type { GoodsText } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { showGoods } from '../../../ui/information/show-goods';
import { type CurActItem, EntryState } from '../../records';

/** What a player gets for so much stamina of his own. */
export class actChiJiItem extends Component {
  label!: Label;
  /** Holds the reward. */
  awardList!: Node;
  /** Claimed, claimable. */
  btnStateToggle: readonly Toggle[] = [];
  itemFac!: Prefab;

  private entry: CurActItem | null = null;
  private claim: (entry: CurActItem) => void = () => {};

  updataItem(_index: number, entry: CurActItem | undefined): void {
    this.node.active = entry !== undefined;
    if (!entry) return;
    this.entry = entry;
    const row = tables.chiJiActData[entry.Id];
    this.label.text = row?.needSp ?? '';
    showGoods(this, this.awardList, this.itemFac, readList<GoodsText>(row?.getGoods));
    for (const { node } of this.btnStateToggle) node.active = entry.State !== EntryState.notMet;
    this.btnStateToggle[entry.State === EntryState.claimed ? 0 : 1]!.on = true;
  }

  set_finish_fun(claim: (entry: CurActItem) => void): void {
    this.claim = claim;
  }

  onClickBtn(): void {
    if (this.entry?.State === EntryState.claimable) this.claim(this.entry);
  }
}
