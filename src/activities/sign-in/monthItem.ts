import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { showItem } from '../../ui/cells/show-item';
import { EntryState } from '../records';
import { rowOf, type SignInDay, shownGoods } from './days';

/** A day of the month, with what signing in brings then. */
export class monthItem extends Component {
  bgImg!: Sprite;
  /** Its grounds, by the quality of the goods. */
  bgFrame: string[] = [];
  itemPrefab!: Prefab;
  itemNode!: Node;
  numLabel!: Label;
  /** Marks a day that was signed. */
  sp!: Node;
  /** Tells which VIPs are paid twice. */
  vipSp!: Node;
  VIPLabel!: Label;
  /** Glows around a day that waits: it can be signed, or its goods can be taken a second time. */
  spine!: Node;

  private day!: SignInDay;
  private choose: (day: SignInDay) => void = () => {};

  initData(day: SignInDay): void {
    const { value1 = 0, VipLevel = 0 } = rowOf(day) ?? {};
    this.day = day;
    this.numLabel.text = value1;
    this.showGoods();
    const canSign = day.State === EntryState.claimable;
    const isDoubleDue = day.VIPRewardState === 1;
    this.spine.active = canSign || isDoubleDue;
    this.sp.active = day.State === EntryState.claimed || (isDoubleDue && !canSign);
    this.vipSp.active = VipLevel > 0;
    const badge = phrase(['会员{0}\r\n双倍', '會員{0}\r\n雙倍', 'VIP{0}\r\n×2']);
    this.VIPLabel.text = CommonData.replaceStr(badge, VipLevel);
  }

  set_finish_fun(choose: (day: SignInDay) => void): void {
    this.choose = choose;
  }

  click_ok_button(): void {
    this.choose(this.day);
  }

  private showGoods(): void {
    const goods = shownGoods(this.day);
    this.itemNode.active = goods !== undefined;
    if (!goods) return;
    showItem(this.itemNode, this.itemPrefab, goods, true).set_bgSp_active();
    const row = CommonData.getItemCfg(goods.Id);
    this.bgImg.image = this.bgFrame[row && 'value5' in row ? row.value5 : 0] ?? '';
  }
}
