import {
  animate,
  type Button,
  Component,
  type Label,
  type Node,
  type Prefab,
  repeat,
  sequence,
  stopMotions,
  to,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { GoodsEntry } from '../../../core/records';
import { allRows } from '../../../core/tables/tables';
import { showItem } from '../../../ui/cells/show-item';
import { tellAbout } from '../../../ui/information/tell-about';
import { celebrate } from '../../../ui/rewards/celebrate';
import type { SpinReply } from '../records';

/** What a wheel shows. */
export interface Wheel {
  needSp: number;
  /** Spins that the player has left. */
  hvae: number;
  /** The group of its prizes. */
  Type: number;
}

/** Seconds between two steps: at first, at full speed, and while it looks for its place. */
const START = 1;
const FAST = 0.01;
const SLOW = 0.3;
const BLINKS = 8;

/** A wheel of prizes. A light runs round it and stops at what the server has drawn. */
export class RouletteLayer extends Component {
  /** The places of the prizes, clockwise. */
  item: readonly Node[] = [];
  /** Its lamps, which shine in turns. */
  bg_deng1!: Node;
  bg_deng2!: Node;
  needSp!: Label;
  haveNum!: Label;
  /** Grey while no spin is left. */
  button!: Button;
  itemP!: Prefab;

  private wheel: Wheel | null = null;
  private spin = (): void => {};
  /** The place that lights up next. */
  private fumu = 0;
  private runnum = 0;
  /** After so many steps it looks for its place. */
  private maxNum = 0;
  private xuanzhongNum = 0;
  private isRuning = false;
  /** Whether the running spin still counts among those that the player has left. */
  private isCounted = false;
  private getGoods: readonly GoodsEntry[] = [];

  override onLoad(): void {
    this.bg_deng2.active = false;
    this.every(0.5, this.switchLamps);
    for (const place of this.item) place.at('xuanz').active = false;
  }

  initData(wheel: Wheel): void {
    this.wheel = wheel;
    this.isCounted = false;
    this.needSp.text = wheel.needSp;
    this.showSpins(wheel);
    this.showPrizes(wheel.Type);
  }

  set_func(spin: () => void): void {
    this.spin = spin;
  }

  onClickBtn(): void {
    if (this.wheel && this.wheel.hvae > 0) this.spin();
  }

  getIsRuning(): boolean {
    return this.isRuning;
  }

  Open({ Id, GetGoods }: SpinReply): void {
    const places = this.item.length;
    // A place that there is none of must not let it run on for ever.
    this.xuanzhongNum = Math.abs(Math.trunc(Id)) % places;
    this.getGoods = GetGoods;
    this.isRuning = true;
    this.isCounted = true;
    this.maxNum = CommonData.getRandomNum(3 * places, 4 * places - 3);
    this.after(START, this.step);
  }

  /** Jumps to the end of the running spin. */
  finish(): void {
    if (!this.isRuning) return;
    this.stopTimer(this.step);
    this.fumu = this.xuanzhongNum || this.item.length;
    this.runnum = this.fumu;
    for (const place of this.item.keys()) {
      const light = this.light(place);
      stopMotions(light);
      Object.assign(light, { active: place === this.fumu - 1, opacity: 255 });
    }
    this.present();
  }

  private step(): void {
    const places = this.item.length;
    this.fumu %= places;
    this.light(this.fumu).active = true;
    this.light((this.fumu + places - 1) % places).active = false;
    this.fumu += 1;
    this.runnum += 1;
    if (this.runnum < this.maxNum) this.after(Math.max(FAST, 1 - 0.5 * this.runnum), this.step);
    else if (this.runnum % places !== this.xuanzhongNum) this.after(SLOW, this.step);
    else this.stop();
  }

  private async stop(): Promise<void> {
    this.runnum = this.fumu;
    const blink = sequence<Node>(to(0.1, { opacity: 0 }), to(0.1, { opacity: 255 }));
    // The reward would cover the prize.
    await animate(this.light(this.fumu - 1), repeat(BLINKS, blink));
    this.present();
  }

  private present(): void {
    this.isRuning = false;
    this.takeOff();
    celebrate(this, this.getGoods);
  }

  /** What a wheel was filled with meanwhile knows of the spin already. */
  private takeOff(): void {
    if (!this.wheel || !this.isCounted) return;
    this.isCounted = false;
    this.wheel.hvae -= 1;
    this.showSpins(this.wheel);
  }

  private showSpins({ hvae }: Wheel): void {
    this.haveNum.text = hvae;
    this.button.interactable = hvae > 0;
  }

  private showPrizes(group: number): void {
    const prizes = allRows('actKData')
      .filter((row) => row.Type === group)
      .sort((one, other) => one.value1 - other.value1);
    if (prizes.length < this.item.length) return;
    for (const [index, place] of this.item.entries()) {
      const { Item, Count }: { Item: number; Count: number } = JSON.parse(prizes[index]!.value3);
      showItem(place.at('prize'), this.itemP, { Id: Item, Count }).set_finish_fun((id) =>
        tellAbout(this, id),
      );
    }
  }

  private light(place: number): Node {
    return this.item[place]!.at('xuanz');
  }

  private switchLamps(): void {
    for (const lamps of [this.bg_deng1, this.bg_deng2]) lamps.active = !lamps.active;
  }
}
