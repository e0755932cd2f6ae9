import { animate, by, copy, DragonBones, Label, Node, random, screen, to } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { fallingSun } from './fallingSun';
import type { sunCollectGround } from './sunCollectGround';
import { TappingGame } from './TappingGame';

declare module '../../../core/panels' {
  interface Panels {
    sunCollect: sunCollect;
  }
}

/** How many suns appear when so many seconds are left. */
const SHOWERS: Partial<Record<number, number>> = { 9: 6, 8: 6, 6: 11, 4: 16, 2: 16 };

/** Suns fall from the sky: catch as many as you can. */
export class sunCollect extends TappingGame {
  /** What the suns are copies of, and the room in which they fall. */
  sunItem!: Node;
  sunContent!: Node;
  sunCollectGround!: sunCollectGround;
  /** What the numbers over caught suns are copies of. */
  addNum!: Node;

  onClickSun(sun: Node): void {
    const { x, y } = sun;
    sun.destroy();
    this.flash(x, y);
    this.floatNumber(x, y + 20);
    AudioMng.running.playGoodsAudio();
    this.countTap();
  }

  protected override prepare(): void {
    this.sunContent.destroyChildren();
    this.sunCollectGround.Contacted.clear();
  }

  protected override begin(): void {
    AudioMng.running.playxrk();
  }

  protected override onTick(secondsLeft: number): void {
    for (let left = SHOWERS[secondsLeft] ?? 0; left > 0; left -= 1) this.addSun();
  }

  protected override finish(): void {
    AudioMng.running.stopxrk();
  }

  private addSun(): void {
    const side = Math.floor(this.sunContent.width / 2);
    const sun = copy(this.sunItem);
    sun.active = true;
    sun.moveTo(CommonData.getRandomNum(-side, side), screen.height / 2 + 100);
    const body = sun.need(fallingSun);
    body.weight = 0.1 + 0.2 * random();
    body.spin = CommonData.getRandomNum(100, 300);
    body.caught = () => this.onClickSun(sun);
    this.sunContent.add(sun);
  }

  private flash(x: number, y: number): void {
    const node = new Node('flash');
    node.moveTo(x, y);
    this.sunContent.add(node);
    const effect = node.attach(DragonBones);
    KovData._set_loader_dragonBones_listen(effect, 'allBones/xiangrikuiyg', 'huoqu', () => node.destroy());
  }

  private floatNumber(x: number, y: number): void {
    const number = copy(this.addNum);
    number.active = true;
    number.need(Label).text = `+${this.factor}`;
    number.moveTo(x, y);
    this.sunContent.add(number);
    animate(number, by(0.5, { y: 50 }), to(0.2, { opacity: 0 }), () => number.destroy());
  }
}
