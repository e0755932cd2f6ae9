import { Component, type Label, type Node, type Sprite, scenes } from '#engine';
import { readSkillId } from '../../core/tables/read-skill';
import { showPicture } from '../../ui/cells/refill';
import type { Unit } from '../interfaces';
import { AutoBtn } from './AutoBtn';

/** A star skill that the player can have cast, its price in energy, and who casts it. */
export interface ReadySkill {
  SkillId: number;
  CostStar: number;
  Hero: Pick<Unit, '_coolTime' | '_isdead' | '_preStarSkill' | 'checkIsCanDoStarSkill' | 'doStarKill'>;
}

/** The button for the star skill of one of the own units. */
export class newMonsterTouchItem extends Component {
  starLabel!: Label;
  headSp!: Sprite;
  label!: Label;
  deadNode!: Node;
  darkNode!: Node;

  private _hero: ReadySkill['Hero'] | null = null;
  /** The tutorial waits until the first one is not grey. */
  _isgray = false;

  override onLoad(): void {
    this.every(0.1, this.onTimer);
  }

  setData({ SkillId, CostStar, Hero }: ReadySkill): void {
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
    if (this._isgray || this.autoButton()?.getIsAuto()) return;
    if (hero?.checkIsCanDoStarSkill()) this.cast(hero);
    this.onTimer();
  }

  protected autoButton(): AutoBtn | null {
    return scenes.running.find('Canvas/bottem/AutoBtn', AutoBtn);
  }

  protected cast(hero: ReadySkill['Hero']): void {
    hero.doStarKill();
  }
}
