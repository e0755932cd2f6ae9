import type { Label, Node, Prefab, RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { AmountLayer } from '../../ui/boxes/AmountLayer';
import { showItem } from '../../ui/cells/show-item';
import type { BagGoods } from './records';

declare module '../../core/panels' {
  interface Panels {
    itemMultiUse: itemMultiUse;
  }
}

interface Choice {
  Id: number;
  Count: number;
}

/** Asks how many of an item the player wants to use. */
export class itemMultiUse extends AmountLayer {
  prefabItem!: Prefab;
  /** Holds the item's cell. */
  itemNode!: Node;
  nameLabel!: Label;
  desLabel!: Label;
  /** How many there are, and how many are to be used. */
  countLabel!: RichText;
  useLabel!: RichText;

  private item!: BagGoods;
  private settle = { resolve: (_choice: Choice): void => {}, reject: (): void => {} };

  /** Settles with the player's choice; fails if he closes the box. */
  initData(item: BagGoods): Promise<Choice> {
    this.node.active = true;
    this.item = item;
    showItem(this.itemNode, this.prefabItem, item, true);
    const row = tables.PropsItemsData[item.Id];
    this.nameLabel.text = CommonData.set_lg_func(row?.NameId ?? 0);
    this.desLabel.text = CommonData.set_lg_func(row?.DesId ?? 0);
    this.countLabel.text = CommonData.replaceStr(
      '<color=#ededed>{0}</c><color=#81ff3d>{1}</color>',
      phrase(['当前持有:', '當前持有:', 'You have: ']),
      item.Count,
    );
    this.most = item.Count;
    this.choose(item.Count);
    return new Promise((resolve, reject) => {
      this.settle = { resolve, reject };
    });
  }

  onClickUse(): void {
    this.node.active = false;
    this.settle.resolve({ Id: this.item.Id, Count: this.count });
  }

  onClickClose(): void {
    this.node.active = false;
    this.settle.reject();
  }

  protected showCount(): void {
    this.useLabel.text = CommonData.replaceStr(
      '<color=#ededed>{0}</c><color=#81ff3d>{1}</c><color=#ededed>/{2}</color>',
      phrase('AutoTrans.D3e4cf20'),
      this.count,
      this.most,
    );
  }
}
