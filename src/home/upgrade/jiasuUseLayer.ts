import type { Label, Node, Slider, Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { jiasulayer } from './jiasulayer';
import type { SpeedUpToolEntry } from './jiasulayerItem';

declare module '../../core/panels' {
  interface Panels {
    jiasuUseLayer: jiasuUseLayer;
  }
}

/** Asks how many of a tool the player wants to use. */
export class jiasuUseLayer extends LayerCommon {
  icon!: Sprite;
  nameLabel!: Label;
  desLabel!: Label;
  leftCount!: Label;
  sliderLabelCount!: Label;
  sliderLabelTotal!: Label;
  slider!: Slider;
  /** The part of the track up to the knob. */
  background!: Node;

  private entry!: SpeedUpToolEntry;
  private layer: jiasulayer | null = null;
  private _count = 1;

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
    this.choose(1);
  }

  onSlider(): void {
    this.choose(Math.floor(this.slider.progress * this.entry.Count));
  }

  onAdd(): void {
    this.choose(this._count + 1);
  }

  onMinus(): void {
    this.choose(this._count - 1);
  }

  onClickUse(): void {
    this.layer?.use([{ Id: this.entry.Cfg.Id, Count: this._count }]);
    this.onClose();
  }

  private choose(count: number): void {
    const { Count } = this.entry;
    this._count = Math.min(Count, Math.max(1, count));
    this.sliderLabelCount.text = String(this._count);
    this.slider.progress = this._count / Count;
    this.background.width = this.slider.node.width * this.slider.progress;
  }
}
