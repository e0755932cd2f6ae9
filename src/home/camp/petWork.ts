import { Component, type DragonBones, Label, type Node, type Prefab, type Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';
import { SubHpLabel } from '../../ui/effects/SubHpLabel';

/** The ends of the yard, the front of its ground, and how deep that is. */
const EDGE = 300;
const GROUND = -150;
const DEPTH = 45;

/** Units a second, at its slowest and at its fastest. */
const PACE = [30, 60] as const;

const CHEERING = 3;

/** A monster in training: it walks through the yard, rests, talks, and cheers when it has learnt something. */
export class petWork extends Component {
  dragonBones!: Spine;
  /** Light that rises around it. */
  upBones!: DragonBones;
  /** What it says, above its head. */
  talk!: Node;
  /** A number that floats up. */
  prefab!: Prefab;

  /** Units a second, to the left below 0. */
  private speed = 0;
  private state: 'walking' | 'resting' | 'cheering' = 'resting';
  /** How long it goes on with that. */
  private seconds = 0;

  initDataPet(monsterId: number): void {
    const row = tables.MonsterData[monsterId];
    if (!row) return;
    // Who walks further back is hidden by those in front.
    const depth = CommonData.getRandomNum(0, DEPTH);
    this.node.order = -depth;
    this.node.moveTo(CommonData.getRandomNum(-EDGE, EDGE), GROUND + depth + row.flyspace);
    this.dragonBones.node.scale = row.scale;
    this.talk.y = row.hpheight + 20;
    KovData._set_loader_monsterSpine(this.dragonBones, monsterId, 'walk', true);
  }

  override update(seconds: number): void {
    if (this.state === 'cheering') return;
    this.seconds -= seconds;
    if (this.seconds <= 0) this.changeState();
    if (this.state === 'walking') this.monsterMove(seconds);
  }

  /** What it has learnt: a part of a level, or a whole one. */
  setWinState(exp: number, isLevelUp: boolean): void {
    const { upBones } = this;
    const light = isLevelUp ? 'shengji' : 'weishengji';
    KovData._set_loader_dragonBones_listen(upBones, 'allBones/upLevelTX', light, () => {
      upBones.node.active = false;
    });
    this.addExp(exp);
    this.state = 'cheering';
    this.dragonBones.play('win', { loop: true });
    this.after(CHEERING, this.changeState);
  }

  addExp(exp: number): void {
    if (exp === 0) return;
    this.talk.active = false;
    const number = this.prefab.create();
    number.y = this.talk.y;
    this.node.add(number);
    number.need(SubHpLabel).init2(exp);
  }

  private changeState(): void {
    if (this.state === 'walking') this.rest();
    else this.walk();
  }

  /** Practises its blow and takes breath. Who goes on at once says nothing. */
  private async rest(): Promise<void> {
    this.state = 'resting';
    this.seconds = CommonData.getRandomNum(1, 3);
    if (this.seconds > 1) this.say(this.getRandTalk());
    await this.dragonBones.play('attack');
    this.dragonBones.play('wait', { loop: true });
  }

  private say(words: string): void {
    this.talk.active = true;
    this.talk.at('label', Label).text = words;
  }

  private getRandTalk(): string {
    const row = tables.practiceRoomData[CommonData.getRandomNum(1, 10)];
    return row ? CommonData.set_lg_func(row.desId) : '';
  }

  private walk(): void {
    this.state = 'walking';
    this.seconds = CommonData.getRandomNum(3, 6);
    this.talk.active = false;
    this.dragonBones.play('walk', { loop: true });
    const pace = CommonData.getRandomNum(...PACE);
    this.turn(CommonData.getRandomNum(1, 10) <= 5 ? -pace : pace);
  }

  private monsterMove(seconds: number): void {
    this.node.x += seconds * this.speed;
    if (Math.abs(this.node.x) > EDGE) this.turn(-PACE[1] * Math.sign(this.node.x));
  }

  private turn(speed: number): void {
    this.speed = speed;
    const { node } = this.dragonBones;
    node.scaleX = node.scaleY * Math.sign(speed);
  }
}
