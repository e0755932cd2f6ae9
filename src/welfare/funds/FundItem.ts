import { Component, type Label, type Node, type Prefab, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readList } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showGift } from '../goods';
import { type FundRow, GiftState } from '../records';
import type { welfareLayer } from '../welfareLayer';

export interface FundEntry<Row extends FundRow> {
  Id: number;
  State: number;
  cfg: Row;
  GrowUpFundLv: number;
}

/** A row that a fund pays out. */
export abstract class FundItem<Row extends FundRow> extends Component {
  sceneLayer!: welfareLayer;
  titleName!: Label;
  Item1!: Node;
  btn!: Node;
  ylq!: Label;
  FactoryItem!: Prefab;

  protected abstract readonly tab: number;
  /** What the row waits for, with "{0}" for its value. */
  protected abstract readonly condition: TextKey;
  private id = 0;

  initData({ Id, State, cfg }: FundEntry<Row>): void {
    this.id = Id;
    this.titleName.text = CommonData.replaceStr(phrase(this.condition), cfg.value);
    showGift(this.Item1, this.FactoryItem, readList(cfg.getgoods), State === GiftState.claimed);
    const canClaim = State === GiftState.claimable;
    this.btn.active = canClaim;
    this.ylq.node.active = !canClaim;
    this.ylq.text = phrase(
      State === GiftState.claimed ? ['已领取', '已領取', 'Claimed'] : ['未达成', '未達成', 'Not yet'],
    );
  }

  onBtnClick(): void {
    this.sceneLayer.claim(this.tab, this.id);
  }
}
