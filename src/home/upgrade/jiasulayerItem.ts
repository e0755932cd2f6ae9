import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { ItemRow } from '../../core/tables/rows';
import type { jiasulayer } from './jiasulayer';

export interface SpeedUpToolEntry {
  Cfg: ItemRow;
  /** How many the player has, and what one costs in diamonds. */
  Count: number;
  Price: number;
}

/** A tool that saves time. Those that the player has can be used, the others bought. */
export class jiasulayerItem extends Component {
  icon!: Node;
  nameLabel!: Label;
  desLabel!: Label;
  leftCount!: Label;
  buyCount!: Label;
  /** The buttons to use it, and the one to buy it. */
  nodeList: Node[] = [];

  private entry!: SpeedUpToolEntry;
  private layer!: jiasulayer;

  initData(entry: SpeedUpToolEntry, layer: jiasulayer): void {
    const { Cfg, Count, Price } = entry;
    this.entry = entry;
    this.layer = layer;
    this.icon.add(layer.createCell({ Id: Cfg.Id, Count: 0 }));
    this.nameLabel.text = CommonData.set_lg_func(Cfg.NameId);
    this.desLabel.text = CommonData.set_lg_func(Cfg.DesId);
    this.leftCount.text = String(Count);
    this.buyCount.text = String(Price);
    const [use, buy] = this.nodeList;
    use!.active = Count > 0;
    buy!.active = Count === 0;
  }

  onClickUse(): void {
    this.layer.use([{ Id: this.entry.Cfg.Id, Count: 1 }]);
  }

  onClickManyUse(): void {
    KovData.panelLoadFunc(this, 'prefabs/jiasuUseLayer', null, this.entry, this.layer);
  }

  onClickBuy(): void {
    this.layer.buy(this.entry.Cfg.Id, this.entry.Price);
  }
}
