import { Component, type DragonBones, random, ScrollView, type Touch } from '#engine';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';

/** The road, from the lower edge of the town, and its ends. */
const ROAD = 98;
const WEST = 151;
const EAST = 1500;

/** Units a second. */
const WALK = 60;
const FALL = 100;

/** A monster that strolls through the town. The player can pick it up and drop it. */
export class monsterHomeAnimation extends Component {
  figure!: DragonBones;

  private state: 'walking' | 'resting' | 'carried' | 'falling' = 'walking';
  /** 1 to the right, -1 to the left. */
  private direction = 1;
  /** How far it has walked since it last thought of what to do next. */
  private walked = 0;
  private ground = ROAD;

  initData(monsterId: number): void {
    this.ground = tables.MonsterData[monsterId]?.flyspace || ROAD;
    this.node.moveTo(WEST + Math.floor(1200 * random()), this.ground);
    KovData._set_loader_dragonBones(this.figure, `monster/${monsterId}`, 'walk', true);
    this.turn();
  }

  override onLoad(): void {
    this.node.on('touchStart', this.onTouchStart, this);
    this.node.on('touchMove', this.onTouchMove, this);
    this.node.on('touchEnd', this.onTouchEnd, this);
    this.node.on('touchCancel', this.onTouchEnd, this);
  }

  override update(seconds: number): void {
    if (this.state === 'walking') this.walkOn(seconds * WALK);
    else if (this.state === 'falling') this.fall(seconds * FALL);
  }

  private walkOn(way: number): void {
    const { node } = this;
    node.x += way * this.direction;
    if (node.x > EAST) this.direction = -1;
    else if (node.x < WEST) this.direction = 1;
    node.scaleX = this.direction * node.scaleY;
    this.walked += way;
    if (this.walked > 200 + Math.floor(100 * random())) this.think();
  }

  private think(): void {
    this.walked = 0;
    this.turn();
    const idea = Math.floor(3 * random());
    if (idea === 1) this.rest('win');
    else if (idea === 2) this.rest('wait');
  }

  private turn(): void {
    this.direction = random() < 0.5 ? 1 : -1;
  }

  /** Cheers or looks round for a while. */
  private async rest(animation: 'win' | 'wait'): Promise<void> {
    this.state = 'resting';
    const times = 3 + Math.floor(7 * random());
    for (let time = 0; time < times; time += 1) await this.figure.play(animation);
    this.walk();
  }

  private walk(): void {
    this.state = 'walking';
    this.figure.play('walk', { loop: true });
  }

  private fall(way: number): void {
    this.node.y -= way;
    if (this.node.y > this.ground) return;
    this.node.y = this.ground;
    this.walk();
  }

  // In the player's hand. The town stays where it is meanwhile.

  private onTouchStart(touch: Touch): void {
    touch.stop();
    this.holdTown(true);
  }

  private onTouchMove(touch: Touch): void {
    touch.stop();
    const place = this.node.parent?.cornerFromWorld(touch.x, touch.y);
    if (!place) return;
    if (this.state !== 'carried') this.figure.play('fall', { loop: true });
    this.state = 'carried';
    this.node.moveTo(place.x, Math.max(this.ground, place.y));
    this.walked = 0;
  }

  private onTouchEnd(touch: Touch): void {
    touch.stop();
    this.holdTown(false);
    if (this.state === 'carried') this.state = 'falling';
  }

  private holdTown(isHeld: boolean): void {
    const map = this.node.parent?.parent?.parent?.get(ScrollView);
    if (map) map.draggable = !isHeld;
  }
}
