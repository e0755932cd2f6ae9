import { Button, Component, type Label, type Node, type Prefab } from '#engine';
import { EntryState } from '../../../activities/records';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { readGoods } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { showGoods } from '../../../ui/information/show-goods';
import type { BladeMilestone, BladeMilestoneRow } from '../records';
import type { bladeExchange } from './bladeExchange';

/** With its row of `bladeExchangeData`. */
export interface Milestone extends BladeMilestone {
  cfg: BladeMilestoneRow;
}

/** What a place brings once the player has reached it, and its price. */
export class bladeExchangeItem extends Component {
  panel!: bladeExchange;
  RankTitle!: Label;
  /** The price, and its amount of blade coins. */
  iconSp!: Node;
  iconNum!: Label;
  btn!: Node;
  /** Says that it was claimed. */
  YLQSp!: Node;
  /** Holds the goods. */
  ItemsNode!: Node;
  Item!: Prefab;

  private milestone!: Milestone;

  initData(milestone: Milestone): void {
    const { State, cfg } = milestone;
    const isClaimed = State === EntryState.claimed;
    this.milestone = milestone;
    this.RankTitle.text = CommonData.replaceStr(phrase('AutoTrans.D3e46d58'), cfg.needRank);
    this.iconNum.text = cfg.needIcon;
    this.iconSp.active = !isClaimed;
    this.btn.active = !isClaimed;
    this.btn.need(Button).interactable = State !== EntryState.notMet;
    this.YLQSp.active = isClaimed;
    for (const cell of showGoods(this, this.ItemsNode, this.Item, readGoods(cfg.content), true)) {
      cell.scale = 0.78;
    }
  }

  onClickBack(): void {
    AudioMng.running.playButton();
    this.panel.claim(this.milestone.TaksId);
  }
}
