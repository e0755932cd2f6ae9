import type { Label, Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { AmountLayer } from '../../ui/boxes/AmountLayer';
import type { jiasulayer } from './jiasulayer';
import type { SpeedUpToolEntry } from './jiasulayerItem';

declare module '../../core/panels' {
  interface Panels {
    jiasuUseLayer: jiasuUseLayer;
  }
}

/** Asks how many of a tool the player wants to use. */
export class jiasuUseLayer extends AmountLayer {
  icon!: Sprite;
  nameLabel!: Label;
  desLabel!: Label;
  leftCount!: Label;
  sliderLabelCount!: Label;
  sliderLabelTotal!: Label;

  private entry!: SpeedUpToolEntry;
  private layer: jiasulayer | null = null;

  initData(entry: SpeedUpToolEntry, layer: jiasulayer): void {
    const { Cfg, Count } = entry;
    this.entry = entry;
    this.layer = layer;
    // All tools of a kind share the picture of the first.
    KovData._set_loader_photo(this.icon, `goods/ui_${String(Cfg.Id).slice(0, 4)}1`);
    this.nameLabel.text = CommonData.set_lg_func(Cfg.NameId);
    this.desLabel.text = CommonData.set_lg_func(Cfg.DesId);
    this.leftCount.text = String(Count);
    this.sliderLabelTotal.text = String(Count);
    this.most = Count;
    this.choose(1);
  }

  onClickUse(): void {
    this.layer?.use([{ Id: this.entry.Cfg.Id, Count: this.count }]);
    this.onClose();
  }

  protected showCount(): void {
    this.sliderLabelCount.text = String(this.count);
  }
}
