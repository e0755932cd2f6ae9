import { Component, type Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readList } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showGift } from '../goods';
import type { OnlineGiftRow } from '../records';
import type { welfareLayer } from '../welfareLayer';

export interface OnlineGift {
  cfg: OnlineGiftRow;
  isClaimed: boolean;
}

/** A gift for so many minutes online. */
export class onlineItem extends Component {
  sceneLayer!: welfareLayer;
  label1!: Label;
  goodsItem!: Node;
  btn!: Node;
  label2!: Label;
  newItems!: Prefab;

  private gift: OnlineGift | null = null;

  initData(gift: OnlineGift, seconds: number): void {
    this.gift = gift;
    this.label1.text = CommonData.replaceStr(
      phrase(['在线\n{0}分钟', '線上\n{0}分鐘', 'Online for\n{0} minutes']),
      gift.cfg.value,
    );
    showGift(this.goodsItem, this.newItems, readList(gift.cfg.getgoods), gift.isClaimed);
    this.updateLabel(seconds);
  }

  /** After so many seconds online. */
  updateLabel(seconds: number): void {
    if (!this.gift) return;
    const canClaim = isReached(this.gift, seconds) && !this.gift.isClaimed;
    this.btn.active = canClaim;
    this.label2.node.active = !canClaim;
    this.label2.text = phrase(
      this.gift.isClaimed ? ['已领取', '已領取', 'Claimed'] : ['未领取', '未領取', 'Not yet'],
    );
  }

  onClickBtn(): void {
    if (this.gift) this.sceneLayer.claim(2, this.gift.cfg.rowid);
  }
}

export function isReached({ cfg }: OnlineGift, seconds: number): boolean {
  return cfg.value * 60 <= seconds;
}
