import { Component } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { PetGoodFriendWork } from './PetGoodFriendWork';

/** Units in a second. */
const PACE = 60;
/** How far they go to the left and to the right of where they began. */
const [LEFT, RIGHT] = [100, 500];

/** The monsters of a friend go up and down, and one after the other says something. */
export class PetGoodFriendWorking extends Component {
  petList: PetGoodFriendWork[] = [];

  private home: number | null = null;
  private speed = PACE;
  private count = 0;

  /** Kinds of monsters. */
  initData(monsters: readonly number[]): void {
    this.home ??= this.node.x;
    this.count = Math.min(monsters.length, this.petList.length);
    for (const [at, pet] of this.petList.entries()) pet.initData(monsters[at]);
    this.stopTimer(this.talk);
    if (this.count > 0) this.talk();
  }

  override update(seconds: number): void {
    const { node, home } = this;
    if (this.count === 0 || home === null) return;
    node.x += this.speed * seconds;
    if (node.x > home + RIGHT && this.speed > 0) this.turn(-PACE);
    else if (node.x <= home - LEFT && this.speed < 0) this.turn(PACE);
  }

  private turn(speed: number): void {
    this.speed = speed;
    for (const pet of this.petList) pet.flip(speed < 0);
  }

  private talk(): void {
    const seconds = CommonData.getRandomNum(1, 3);
    this.petList[CommonData.getRandomNum(0, this.count - 1)]?.talk(seconds);
    this.after(seconds, this.talk);
  }
}
