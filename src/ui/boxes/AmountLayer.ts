import type { ProgressBar, Slider } from '#engine';
import { LayerCommon } from './LayerCommon';

/** A popup in which the player chooses how many: with a slider, or one by one. */
export abstract class AmountLayer extends LayerCommon {
  slider!: Slider;
  /** Lies under the slider, filled as far as its handle. */
  progressBar!: ProgressBar;

  protected count = 0;
  protected least = 1;
  protected most = 0;

  onSlider(): void {
    this.choose(Math.floor(this.slider.progress * this.most));
  }

  onAdd(): void {
    this.choose(this.count + 1);
  }

  onMinus(): void {
    this.choose(this.count - 1);
  }

  protected choose(count: number): void {
    this.count = Math.max(this.least, Math.min(this.most, count));
    const share = this.most > 0 ? this.count / this.most : 1;
    this.slider.progress = share;
    this.progressBar.progress = share;
    this.showCount();
  }

  protected abstract showCount(): void;
}
