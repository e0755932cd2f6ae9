import { Component, type Label, type ProgressBar, type Sprite, type Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { GoodsText } from '../../../core/tables/rows';
import { phrase } from '../../../texts/phrases';
import type { piliangConfig } from './piliangConfig';
import { tierCaptions } from './tiers';

/** How many captives are to pay in one resource, and how much each. */
export class piliangConfigItem extends Component {
  icon!: Sprite;
  totolCount!: Label;
  /** What they pay together. */
  getLabel!: Label;
  progressBar!: ProgressBar;
  /** What the tiers ask. */
  lableList!: Label[];

  count = 0;
  tier = 0;
  private tiers: readonly GoodsText[] = [];
  private limit = 0;
  private box!: piliangConfig;

  /** The tier stays as it was chosen last. */
  initData(tiers: readonly GoodsText[], limit: number, box: piliangConfig): void {
    this.tiers = tiers;
    this.limit = limit;
    this.box = box;
    this.count = 0;
    KovData._set_loader_photo(this.icon, `goods/ui_${tiers[0]?.Id}`);
    for (const [tier, caption] of tierCaptions(tiers).entries()) this.lableList[tier]!.text = caption;
    this.updateData();
  }

  updateData(): void {
    const { count, limit } = this;
    const gain = count * (this.tiers[this.tier]?.Count ?? 0);
    this.totolCount.text = CommonData.replaceStr('{0}({1}/{2})', phrase('AutoTrans.3db9a28'), count, limit);
    this.getLabel.text = CommonData.replaceStr(
      phrase(['{0}:{1}', '{0}:{1}', '{0}: {1}']),
      phrase('AutoTrans.3dd4c50'),
      gain,
    );
    this.progressBar.progress = count / limit;
  }

  onClickToggle(_toggle: Toggle, tier: string): void {
    this.tier = Number(tier);
    this.updateData();
  }

  onClickMinus(): void {
    if (this.count > 0) this.choose(this.count - 1);
  }

  onClickAdd(): void {
    if (this.box.isCanAdd()) this.choose(this.count + 1);
  }

  /** Those who already pay in this resource count as taken, too. */
  onClickMax(): void {
    this.choose(this.box.getMaxCount());
  }

  private choose(count: number): void {
    AudioMng.running.playButton();
    this.count = count;
    this.updateData();
  }
}
