import { animate, by, copy, Label, type Node, parallel, type Spine, stopMotions, to } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { TappingGame } from './TappingGame';

declare module '../../../core/panels' {
  interface Panels {
    eatBaozi: eatBaozi;
  }
}

/** After so many taps the crumbs fly. */
const FRENZY = 25;

/** A bun is eaten: tap as often as you can, with as many fingers as you like. */
export class eatBaozi extends TappingGame {
  /** Who eats, and the bun. */
  baoBones!: Spine;
  baoziBones!: Spine;
  /** What the numbers that float up are copies of, and the room in which they do. */
  upNumItem!: Node;
  numLayer!: Node;

  override onLoad(): void {
    super.onLoad();
    // A release is too late for quick fingers.
    this.node.on('touchStart', this.onClickGame, this);
  }

  onClickGame(): void {
    if (!this.countTap()) return;
    this.floatNumber();
    this.squeeze();
    if (this.taps > FRENZY) this.baoziBones.play('baozi1', { loop: true });
  }

  protected override prepare(): void {
    this.numLayer.destroyChildren();
    this.baoBones.play('chibaozi');
    this.baoziBones.play('baozi3', { loop: true });
    this.baoBones.speed = 0;
    this.baoziBones.speed = 0;
  }

  protected override begin(): void {
    this.baoBones.speed = 1;
    this.baoziBones.speed = 1;
    AudioMng.running.playebz();
    this.baoBones.play('chibaozi').then(() => {
      this.baoBones.play('chibaozixuhuan', { loop: true });
      this.baoziBones.play('baozi2', { loop: true });
    });
  }

  protected override finish(): void {
    AudioMng.running.stopebz();
  }

  private floatNumber(): void {
    const { width, height } = this.numLayer;
    const number = copy(this.upNumItem);
    number.active = true;
    number.need(Label).text = `+${this.factor}`;
    number.moveTo(
      CommonData.getRandomFloat(-width / 2, width / 2),
      CommonData.getRandomFloat(-height / 2, height / 2),
    );
    this.numLayer.add(number);
    animate(number, parallel(by(0.5, { y: 50 }), to(0.5, { opacity: 0 })), () => number.destroy());
  }

  private squeeze(): void {
    const bun = this.baoziBones.node;
    stopMotions(bun);
    bun.scaleX = 1.12;
    bun.scaleY = 0.86;
    animate(bun, to(0.2, { scaleX: 1, scaleY: 1 }, 'backOut'));
  }
}
