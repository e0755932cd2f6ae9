import type { Arrange, Label, Node, Prefab, RichText, ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { BattleResultReply } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import { fillRows } from '../lists/goods-rows';
import { newCopyTipsBox } from './newCopyTipsBox';

declare module '../../core/panels' {
  interface Panels {
    rankWinBox: rankWinBox;
  }
}

const RISE: Words = [
  '排名<color=#7EFF3B>{0}</color>提升至<color=#7EFF3B>{1}</color>',
  '排名<color=#7EFF3B>{0}</color>提升至<color=#7EFF3B>{1}</color>',
  'Up from rank <color=#7EFF3B>{0}</color> to <color=#7EFF3B>{1}</color>',
];

const SAME: Words = [
  '排名保持第<color=#7EFF3B>{0}</color>名',
  '排名保持第<color=#7EFF3B>{0}</color>名',
  'Still rank <color=#7EFF3B>{0}</color>',
];

/** The room of a reward. */
const REWARD_SIZE = 95;

/** Tells of a victory in the rank arena: the new rank and the rewards. */
export class rankWinBox extends newCopyTipsBox<BattleResultReply> {
  desLabel!: RichText;
  /** By how many ranks the player has risen. */
  upLabel!: Label;
  upArrow!: Node;
  itemSv!: ScrollView;
  /** What the rows of the rewards are copies of. */
  contentHor!: Node;
  /** The prefab that makes the cells. */
  itemFac!: Prefab;
  desLayout!: Arrange;
  divNode!: Node;

  private victory: BattleResultReply = {};

  override getAnimation(): string {
    return 'win';
  }

  override initData(victory: BattleResultReply): void {
    this.victory = victory;
    this.divNode.active = false;
    this.after(0.35, this.fill);
  }

  onClickTest(): void {
    this.open({
      BeforeRank: 447,
      EndRank: 120,
      GetGoods: [ItemId.diamonds, ItemId.bladeCoins].map((Id) => ({ Id, Count: 100 })),
    });
  }

  private fill(): void {
    const { BeforeRank = 0, EndRank = 0, GetGoods = [] } = this.victory;
    this.divNode.active = true;
    const hasRisen = BeforeRank !== EndRank;
    this.desLabel.text = CommonData.replaceStr(phrase(hasRisen ? RISE : SAME), BeforeRank, EndRank);
    this.upLabel.text = BeforeRank - EndRank;
    for (const node of [this.upLabel.node, this.upArrow]) node.active = hasRisen;
    this.desLayout.arrange();
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    const rewards = GetGoods.map((goods) => factory.createItem(goods));
    this.itemSv.content?.destroyChildren();
    fillRows(this.itemSv, this.contentHor, rewards, REWARD_SIZE);
    for (const [at, cell] of rewards.entries()) this._NodeScaleAppearAni(cell, 0.1 * at, 0.8);
    this.itemSv.scrollToTop();
  }
}
