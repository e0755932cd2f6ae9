import { Component, type Label, type Node, type Sprite, scenes } from '#engine';
import { readSkillId } from '../../core/tables/read-skill';
import { showPicture } from '../../ui/cells/refill';
import type { Unit } from '../interfaces';
import type { StarSkillItem } from '../records';
import { AutoBtn } from './AutoBtn';

/** The button for the star skill of one of the own units. */
export class newMonsterTouchItem extends Component {
  starLabel!: Label;
  headSp!: Sprite;
  label!: Label;
  deadNode!: Node;
  darkNode!: Node;

  private _hero: Unit | null = null;
  /** The tutorial waits until the first one is not grey. */
  _isgray = false;

  override onLoad(): void {
    this.every(0.1, this.onTimer);
  }

  setData({ SkillId, CostStar, Hero }: StarSkillItem): void {
    this._hero = Hero;
    showPicture(this.headSp, readSkillId(SkillId).icon);
    this.starLabel.text = String(CostStar);
    this.onTimer();
  }

  onTimer(): void {
    const { _hero: hero, label } = this;
    if (!hero) return;
    this._isgray = !hero.checkIsCanDoStarSkill();
    this.headSp.grey = this._isgray;
    label.text = String(Math.ceil(hero._coolTime / 10));
    label.node.active = hero._coolTime > 0;
    this.deadNode.active = hero._isdead;
    this.darkNode.active = hero._preStarSkill;
  }

  onClick(): void {
    const { _hero: hero } = this;
    if (this._isgray || scenes.running.find('Canvas/bottem/AutoBtn', AutoBtn)?.getIsAuto()) return;
    if (hero?.checkIsCanDoStarSkill()) hero.doStarKill();
    this.onTimer();
  }
}
