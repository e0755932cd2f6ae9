import type { Label, RichText, Spine, Sprite } from '#engine';
import { harmless } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { PlayerRecord, RosesRecord } from '../../../core/records';
import type { GoodsText } from '../../../core/tables/rows';
import { readList, tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { showHead } from '../../../ui/cells/refill';

declare module '../../../core/panels' {
  interface Panels {
    flowerBox: flowerBox;
  }
}

/** Roses from another player. The home opens it again as long as there are others. */
export class flowerBox extends BoxLayer {
  /** Who sends them, and the player. */
  fHeader!: Sprite;
  mHeader!: Sprite;
  richText!: RichText;
  /** Falling petals. */
  floweBones!: Spine;
  titleLable!: Label;
  flowerNum!: Label;

  private roses!: RosesRecord;

  initData(roses: RosesRecord, player: PlayerRecord): void {
    this.show();
    this.roses = roses;
    showHead(this.fHeader, roses);
    showHead(this.mHeader, player);
    const goods = tables.ShopData[roses.GoodsId];
    const [bunch] = readList<GoodsText>(goods?.content ?? '[]');
    this.titleLable.text = goods ? CommonData.set_lg_func(goods.NameId) : '';
    this.richText.text = CommonData.replaceStr(
      phrase([
        '<color=#ffc13d>{1}</c><color=#ffffff> 送给你 </c><color=#81ff3d>{0}</c><color=#ffffff> 朵 </c><color=#ffc13d>玫瑰</c>',
        '<color=#ffc13d>{1}</c><color=#ffffff> 送給你 </c><color=#81ff3d>{0}</c><color=#ffffff> 朵 </c><color=#ffc13d>玫瑰</c>',
        '<color=#ffc13d>{1}</c><color=#ffffff> sends you </c><color=#81ff3d>{0}</c><color=#ffc13d> roses</c>',
      ]),
      bunch?.Count ?? 0,
      harmless(roses.Name),
    );
    this.flowerNum.node.active = roses.Num > 1;
    this.flowerNum.text = `x${roses.Num}`;
    this.floweBones.play('animation');
  }

  click_ok_btn(): void {
    this.leave(() => Scut.send({ ActionId: 2091, Id: this.roses.Id }));
  }
}
