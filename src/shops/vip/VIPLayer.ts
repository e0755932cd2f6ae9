import type { Label, Node, Prefab, ProgressBar, RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { GameReplies } from '../../core/records';
import type { GoodsText } from '../../core/tables/rows';
import { allRows, readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { btnContainsLabel } from '../../ui/controls/btnContainsLabel';
import { ItemNullLyaer } from '../../ui/information/ItemNullLyaer';
import type { infScrollView } from '../../ui/lists/infScrollView';
import type { Privilege } from './records';
import { VIPInfpItem } from './VIPInfpItem';

declare module '../../core/panels' {
  interface Panels {
    VIPLayer: VIPLayer;
  }
}

type Vip = GameReplies[2244];

/** What a coupon brings. */
const EXPERIENCE = 10;

/** The player's VIP level, and what each level brings, page by page. */
export class VIPLayer extends LayerCommon {
  VIPLv!: RichText;
  ExpText!: RichText;
  ExpText2!: Label;
  skillProgerss!: ProgressBar;
  czBtn!: btnContainsLabel;
  title1Label!: Label;
  title2Label!: Label;
  scrollView!: infScrollView<Privilege>;
  getgoodsNode!: infScrollView<GoodsText>;
  item!: Prefab;
  /** The arrows to the other pages. */
  less!: Node;
  more!: Node;

  /** The level whose page shows. */
  private CurPage = 1;

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, privilege) => row.need(VIPInfpItem).initData(privilege));
    this.getgoodsNode.setItemUpdateFunc((place, _index, goods) => place.need(ItemNullLyaer).initData(goods));
    super.onLoad();
  }

  initData(vip: Vip): void {
    this.node.active = true;
    this.VIPLv.text = `<color=#ffffff>Lv.${vip.VipLv}</color>`;
    const words = phrase([
      '<color=#ffffff>充值1点券可以获得</c><color=#ffff00>{0}</c><color=#ffffff>点会员经验</color>',
      '<color=#ffffff>儲值1點券可以獲得</c><color=#ffff00>{0}</c><color=#ffffff>點會員經驗</color>',
      '<color=#ffffff>Each coupon you buy brings </c><color=#ffff00>{0}</c><color=#ffffff> VIP experience</color>',
    ]);
    this.ExpText.text = CommonData.replaceStr(words, EXPERIENCE);
    this.showExperience(vip);
    this.czBtn.initData('BT_1');
    this.CurPage = vip.VipLv;
    this.upDataPage(vip.VipLv);
  }

  /** The way from nothing to the next level. */
  private showExperience({ VipLv, Exp }: Vip): void {
    const isTop = VipLv >= this.top;
    const needed = levels()
      .filter(({ rowid }) => rowid <= VipLv + 1)
      .reduce((sum, { value }) => sum + value, 0);
    this.ExpText2.text = isTop
      ? phrase(['已达到最高', '已達到最高', 'You have reached the top level'])
      : `${Exp}/${needed}`;
    this.skillProgerss.progress = isTop ? 1 : Math.min(1, Exp / needed);
  }

  /** Without any level the player sees what the first one brings. */
  upDataPage(level: number): void {
    const page = level || 1;
    const row = tables.VIPLevelData[page];
    if (!row) return;
    this.CurPage = page;
    this.less.active = page > 1;
    this.more.active = page < this.top;
    this.title1Label.text = titled(['{0}级会员特权', '{0}級會員特權', 'VIP {0}: privileges'], page);
    this.title2Label.text = titled(['{0}级会员礼包', '{0}級會員禮包', 'VIP {0}: gift'], page);
    const privileges = readList<Privilege>(row.infolist);
    refill(
      this.scrollView,
      privileges.toSorted((one, other) => Number(other.isnew === 1) - Number(one.isnew === 1)),
    );
    refill(this.getgoodsNode, readList<GoodsText>(row.getgoods));
  }

  onAddPageClick(): void {
    if (this.CurPage < this.top) this.upDataPage(this.CurPage + 1);
  }

  onLessPageClick(): void {
    if (this.CurPage > 1) this.upDataPage(this.CurPage - 1);
  }

  gotoShop(): void {
    CommonData.goToShop('coupons');
  }

  private get top(): number {
    return Math.max(0, ...levels().map(({ rowid }) => rowid));
  }
}

function levels() {
  return allRows('VIPLevelData');
}

function titled(words: [string, string, string], level: number): string {
  return CommonData.replaceStr(phrase(words), level);
}

/** Another page begins at its start. */
function refill<Entry>(list: infScrollView<Entry>, entries: readonly Entry[]): void {
  list.reload_data([]);
  list.initItems(entries);
}
