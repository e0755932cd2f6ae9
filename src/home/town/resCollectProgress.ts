import { Component, clock, type Sprite } from '#engine';

/** The ring round what a building has made: it closes while the building's store fills. */
export class resCollectProgress extends Component {
  ring!: Sprite;

  private begin = 0;
  private from = 0;
  private seconds = 0;

  /** From this share it takes so many seconds until the store is full. */
  initData(share: number, seconds: number): void {
    this.begin = clock.now();
    this.from = share;
    this.seconds = seconds;
    this.fill();
    this.every(1, this.fill);
  }

  private fill(): void {
    const passed = (clock.now() - this.begin) / 1000;
    const way = passed < this.seconds ? passed / this.seconds : 1;
    this.ring.share = this.from + (1 - this.from) * way;
    if (way === 1) this.stopTimer(this.fill);
  }
}
