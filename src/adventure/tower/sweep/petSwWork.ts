import { Component, type DragonBones, Label, type Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { tables } from '../../../core/tables/tables';

/** How much of its flight height is left of a monster that is shown this small. */
const LOW_FLIGHT = 0.4;

const NO_MONSTER = { boneid: 0, flyspace: 0, scale: 1 };

/** The lines of `practiceRoomData` that adventurers and monsters say. */
const LINES = { adventurer: [11, 15], monster: [16, 20] } as const;

/** Somebody who walks, rests and cheers with the others, and says something now and then. */
export class petSwWork extends Component {
  dragonBones!: DragonBones;
  talkNode!: Node;

  /** Whom it shows: an adventurer or a kind of monster; nobody while it is hidden. */
  mid: number | null = null;
  _isZhujue = false;

  private orginY = 0;
  private _talkTime = 0;

  override onLoad(): void {
    this.orginY = this.node.y;
  }

  initData(id: number | null = null, isAdventurer = false): void {
    this.node.active = id !== null;
    if (id === this.mid) return;
    this.mid = id;
    if (id === null) return;
    this._isZhujue = isAdventurer;
    this.hush();
    const { boneid, flyspace, scale } = (!isAdventurer && tables.MonsterData[id]) || NO_MONSTER;
    this.node.y = this.orginY + (flyspace / scale) * LOW_FLIGHT;
    const folder = isAdventurer
      ? `seletePlayer/zhujue${tables.playerModelData[id] ? id : 1}`
      : `monster/${boneid}`;
    KovData._set_loader_dragonBones(this.dragonBones, folder, 'walk', true);
    this.addGragonBones();
  }

  /** What a newcomer does first. */
  addGragonBones(): void {
    this.stop();
  }

  walk(): void {
    this.play('walk');
  }

  stop(): void {
    this.play(this._isZhujue ? this.getZhujueAni() : 'wait');
  }

  win(): void {
    this.play(this._isZhujue ? this.getZhujueAni() : 'win');
  }

  private play(animation: string): void {
    if (this.node.active) this.dragonBones.play(animation, { loop: true });
  }

  /** Adventurers swing what they carry, one way or the other. */
  private getZhujueAni(): string {
    return CommonData.getRandomNum(1, 10) <= 5 ? 'jianyu1' : 'jianyu2';
  }

  // Words

  talk(seconds = 3): void {
    this._talkTime = seconds;
    this.talkNode.active = true;
    this.talkNode.getAllBelow(Label)[0]!.text = this.getRandTalk();
  }

  override update(seconds: number): void {
    if (this._talkTime <= 0) return;
    this._talkTime -= seconds;
    if (this._talkTime <= 0) this.hush();
  }

  getRandTalk(): string {
    const [first, last] = LINES[this._isZhujue ? 'adventurer' : 'monster'];
    return CommonData.set_lg_func(tables.practiceRoomData[CommonData.getRandomNum(first, last)]?.desId ?? 0);
  }

  hush(): void {
    this._talkTime = 0;
    this.talkNode.active = false;
  }
}
